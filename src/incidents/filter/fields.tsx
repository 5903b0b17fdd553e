/** The fields of the filter screens. */
import { StyleSheet, View } from 'react-native';
import { colors, DatePickerComponentWithPlaceHolder, Icon, PickerField, spacing, Field } from '../../core/ui';
import type { IncidentType, IncidentTypeGroup } from '../types';
import { type Classification, classifications, getIrText, ofGroup, ofType, type ReportFilter } from './reportFilter';

interface Props {
  filter: ReportFilter;
  /**
   * Carries only the keys that change, so the receiver has to merge it into the filter. A group
   * and a type must travel together in one change, or both could be set at once.
   */
  onChoose: (change: Partial<ReportFilter>) => void;
}

/**
 * An empty id means that nothing is chosen. The text shown comes from the filter and not from the
 * items, because the same id reads differently by agency: 1 is "Internally Reportable" for Indiana
 * and "Internal Investigation" elsewhere.
 */
export const ClassificationField = ({ filter, onChoose, isIndiana }: Props & { isIndiana: boolean }) => (
  <Field title="Classification">
    <PickerField<Classification>
      title="Select Classification"
      label="Classification"
      text={filter.selectedClassification.text || 'Select Classification'}
      isPrompt={filter.selectedClassification.id === ''}
      items={classifications(isIndiana)}
      labelOf={({ text }) => text}
      isSelected={({ id }) => id === filter.selectedClassification.id}
      onPick={(selectedClassification) => onChoose({ selectedClassification })}
    />
  </Field>
);

/**
 * One line of the picker; without a type it stands for the group itself. A group with two types
 * gives three rows. Picking the type with value 3 sets irType.value to 3 and irGroup.value to 0,
 * so the row of its group, say with value 7, is not marked as chosen.
 */
type Row = { group: IncidentTypeGroup; type?: IncidentType };

interface TypeProps extends Props {
  /**
   * Undefined counts as an empty list, so the field can be drawn before the groups have come.
   */
  groups: readonly IncidentTypeGroup[] | undefined;
  loading?: boolean;
  onRetry?: () => void;
}

/** Each group with its types below it; both can be chosen. */
export const IncidentTypeField = ({ filter, onChoose, groups = [], loading, onRetry }: TypeProps) => (
  <Field title="Select Incident Type">
    <PickerField<Row>
      title="Incident Type"
      text={getIrText(filter)}
      isPrompt={!Number(filter.irType.value) && !filter.irGroup.value}
      loading={loading}
      onRetry={onRetry}
      items={groups.flatMap((group): Row[] => [
        { group },
        ...(group.incidentReportTypes ?? []).map((type) => ({ group, type })),
      ])}
      labelOf={({ group, type }) => (type ?? group).text}
      isSelected={({ group, type }) =>
        type ? type.value === filter.irType.value : group.value === filter.irGroup.value
      }
      rowMark={({ type }) => (
        <View style={type && styles.below}>
          <Icon name="bookmark-border" size={20} color={colors.accent} />
        </View>
      )}
      onPick={({ group, type }) => onChoose(type ? ofType(type) : ofGroup(group))}
    />
  </Field>
);

interface DateProps extends Props {
  /** Later days are not offered. */
  latest?: () => Date;
}

/**
 * Each picker reports only its own end of the range, and the other end stays as it is in the
 * filter. The limit, if there is one, holds for both.
 */
export const DateRangeFields = ({ filter, onChoose, latest }: DateProps) => (
  <>
    <Field title="From">
      <DatePickerComponentWithPlaceHolder
        title="From"
        dateValue={filter.fromDate}
        maximumDate={latest}
        onDateChange={(fromDate) => onChoose({ fromDate })}
      />
    </Field>
    <Field title="To">
      <DatePickerComponentWithPlaceHolder
        title="To"
        dateValue={filter.toDate}
        maximumDate={latest}
        onDateChange={(toDate) => onChoose({ toDate })}
      />
    </Field>
  </>
);

/**
 * Indents the mark of a type, so that it reads as belonging to the group above it.
 */
const styles = StyleSheet.create({ below: { paddingLeft: spacing.lg + spacing.xs } });
