/*
 * Asks which staff were present, by a choice of options, a list of people, or both. The caller
 * owns the record and changes it through the three handlers, so what is shown follows from the
 * record and the options at each drawing. A reason is asked for only when the staff are unknown.
 */
import { StyleSheet, View } from 'react-native';
import { Checkbox, FieldRow, spacing } from '../../core/ui';
import { AnswerField } from './AnswerField';
import { RadioButton } from './RadioButton';
import { type ChosenStaff, STAFF_OPTIONS, type StaffOption } from './record';
import type { staffOptions } from './staffPresent';
import { ReportField } from './ReportField';

interface Props {
  title: string;
  required?: boolean;
  /** Without any there is only the choice of people. */
  options: ReturnType<typeof staffOptions>;
  /**
   * Only these three fields are needed, so records of different reports can be passed as long as
   * they have them.
   */
  record: { staffOptionType: StaffOption | null; stafPresent: ChosenStaff[]; unknownStaffReason: string };
  /** Not every report may name staff who have left. */
  inactive?: { checked: boolean; locked: boolean; onToggle: () => void };
  onOption: (option: StaffOption | null) => void;
  onSelect: () => void;
  onReason: (text: string) => void;
}

/**
 * The rest parameter gathers the handlers as on.onOption, on.onSelect and on.onReason.
 */
export function StaffPresentFields({ title, required, options, record, inactive, ...on }: Props) {
  // With options on offer, nothing chosen and no staff, only the radio buttons show. With nothing
  // chosen but two people in the record, the list shows too. Under the unknown option it is hidden
  // even if the record still holds people. With no options at all it shows in every case.
  const { staffOptionType: option, stafPresent: staff } = record;
  // Who was chosen before the rights brought the options must stay in view: the report names them.
  const asksForPeople = option === STAFF_OPTIONS.select || options.length === 0 || (!option && staff.length > 0);
  return (
    <>
      <ReportField title={title} required={required}>
        {options.length > 0 && (
          <View role="radiogroup" aria-label={title} style={styles.options}>
            {options.map((one) => (
              <RadioButton key={one.value} {...one} selected={option} onPress={on.onOption} />
            ))}
          </View>
        )}
        {asksForPeople && (
          <>
            <FieldRow
              label="Staff Present"
              text={staff.length > 0 ? staff.map(({ name }) => name).join('\n') : 'Select Staff'}
              isPrompt={staff.length === 0}
              lines={0}
              onPress={on.onSelect}
            />
            {inactive && (
              <Checkbox
                title="Include InActive Staff"
                checked={inactive.checked}
                disabled={inactive.locked}
                onPress={inactive.onToggle}
              />
            )}
          </>
        )}
      </ReportField>
      {option === STAFF_OPTIONS.unknown && (
        <AnswerField
          placeholder="Explain Reason"
          multiline
          limit={1000}
          showsLimit
          value={record.unknownStaffReason}
          onChange={on.onReason}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg },
});
