/*
 * Asks which kinds of bowel movement took place and, once the record counts as having stool, which
 * Bristol type it was. Each question is a row that opens a sheet, and the sheet's rows call the
 * actions straight away. The record comes in through the props and is never changed here; the
 * component itself remembers only which sheet is open. What the rows show is worked out from the
 * record at every render.
 */
import { memo, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { bristolStoolTypes, listOfBMTypes } from '../../../core/constants';
import { colors, Field, FieldRow, IconFontAwesome, spacing, Text, type } from '../../../core/ui';
import { markedBowelMovements } from '../../bowelMovement';
import type { ChartingActions } from '../actions';
import { type BowelRecord, hasStool } from '../form';
import { ChoiceRow, ChoiceSheet } from './ChoiceSheet';
import { stoolPictures } from './stoolPictures';

/**
 * The two questions have their own required flag and error, because the second is drawn only while
 * `hasStool` holds for the record.
 */
interface BowelSectionProps {
  /**
   * A kind is marked by the text 'True' under its model name, not by a boolean, so a check has to
   * compare with exactly that text.
   */
  record: BowelRecord;
  disabled: boolean;
  kindRequired: boolean;
  stoolRequired: boolean;
  kindError?: string;
  stoolError?: string;
  actions: ChartingActions;
}

/**
 * Memoised, so it draws again only when a prop or its own state changes. That relies on the record
 * being replaced on a change and not altered in place.
 */
export const BowelSection = memo(function BowelSection(props: BowelSectionProps) {
  const { record, disabled, actions } = props;
  // One value for both sheets, so they can't be open together; undefined means both are closed.
  const [openList, setOpenList] = useState<'kinds' | 'stools'>();
  const close = () => setOpenList(undefined);
  // The stored type goes through Number before it is compared, so a type held as the text '4'
  // ticks the row with id 4. An undefined type becomes NaN, which equals no id, and no row is
  // ticked.
  return (
    <>
      <Field title="BM Types" name="bmTypes" required={props.kindRequired} error={props.kindError}>
        <FieldRow
          label="BM Types"
          text={markedBowelMovements(record).join(', ') || 'Select BM Types'}
          isPrompt={markedBowelMovements(record).length === 0}
          lines={0}
          disabled={disabled}
          onPress={() => setOpenList('kinds')}
        />
        <ChoiceSheet open={openList === 'kinds'} title="BM Types" done="Done" onClose={close}>
          {listOfBMTypes.map(({ model, title }) => (
            <ChoiceRow
              key={model}
              title={title}
              checked={record[model] === 'True'}
              onPress={() => actions.bMTypeValuesToggle(model)}
            />
          ))}
        </ChoiceSheet>
      </Field>
      {hasStool(record) && (
        <Field title="Bristol Stool Type" name="stool" required={props.stoolRequired} error={props.stoolError}>
          <FieldRow
            label="Bristol Stool Type"
            text={record.bristolStoolDesc || 'Select Bristol Stool Types'}
            isPrompt={!record.bristolStoolDesc}
            lines={0}
            disabled={disabled}
            onPress={() => setOpenList('stools')}
          />
          <ChoiceSheet open={openList === 'stools'} title="Bristol Stool Chart" done="Done" onClose={close}>
            {bristolStoolTypes.map((stool) => (
              <StoolRow
                key={stool.id}
                {...stool}
                checked={Number(record.bristolStoolType) === stool.id}
                onPress={() => actions.bristolStoolTypeValueAdd(stool)}
              />
            ))}
          </ChoiceSheet>
        </Field>
      )}
    </>
  );
});

/**
 * Works as a radio button: the chosen row has no press handler, so a second tap neither clears the
 * choice nor sends it again.
 */
function StoolRow(props: { id: number; title: string; checked: boolean; onPress: () => void }) {
  const { id, title, checked, onPress } = props;
  const text = `Type ${id}: ${title}`;
  // Pictures are found by position, `id - 1`: type 1 takes the picture at index 0, type 7 the one
  // at index 6. The ids must therefore run from 1 without gaps, in the same order as the pictures.
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={text}
      accessibilityState={{ checked }}
      onPress={checked ? undefined : onPress}
      style={styles.row}
    >
      <Image source={stoolPictures[id - 1]} style={styles.picture} />
      <View style={styles.text}>
        <Text style={[styles.title, checked && styles.chosen]}>{text}</Text>
      </View>
      <IconFontAwesome
        name={checked ? 'dot-circle-o' : 'circle-o'}
        size={24}
        color={checked ? colors.success : colors.textFaint}
      />
    </Pressable>
  );
}

/**
 * The text takes all the width left between picture and icon, so a long title wraps instead of
 * pushing the icon out. The row's minimum of 68 leaves space around the 48 high picture.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  picture: { width: 72, height: 48 },
  text: { flex: 1 },
  title: { ...type.body, color: colors.textSoft },
  chosen: { ...type.bodyStrong, color: colors.success },
});
