/*
 * Shows the reported staff choice as a row of up to three radio buttons, for reading only. The
 * first option is drawn regardless, the other two by their flags. Every button but the selected
 * one is disabled, so a null selection leaves none of them enabled.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../core/ui';
import { RadioButton } from '../form/RadioButton';
import { STAFF_OPTIONS } from '../form/record';

interface Props {
  selectedOption?: number | null;
  /**
   * A missing flag hides its option just as false does, even if that option is the selected one.
   */
  UnknownPermission?: boolean;
  NoStaffPresentPermission?: boolean;
}

/** How the staff present were reported; only to be read. */
export const RadioButtonGroup = ({ selectedOption, UnknownPermission, NoStaffPresentPermission }: Props) => (
  <View role="radiogroup" aria-label="Staff Present" style={styles.row}>
    {[
      { label: 'Select Staff', value: STAFF_OPTIONS.select, isShown: true },
      { label: 'Unknown', value: STAFF_OPTIONS.unknown, isShown: UnknownPermission },
      { label: 'No Staff Present', value: STAFF_OPTIONS.none, isShown: NoStaffPresentPermission },
    ].map(
      ({ isShown, ...option }) =>
        isShown && (
          <RadioButton
            key={option.value}
            {...option}
            selected={selectedOption}
            disabled={option.value !== selectedOption}
          />
        ),
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg },
});
