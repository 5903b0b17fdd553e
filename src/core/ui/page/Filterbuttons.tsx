/*
 * Draws three buttons side by side, for going back, resetting and applying, and hands each press
 * to the caller's handler. It neither knows nor keeps any filter values. Sizes and colours come
 * from `commonstyles`, shared with other code.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import { Icon } from '../theme/icons';
import { Text } from '../basics/Text';
import { commonstyles } from '../theme/textStyles';

export interface FilterbuttonsProps {
  prevScreen: () => void;
  reset: () => void;
  apply: () => void;
}

/** The bar at the bottom of the filter screens. */
export function Filterbuttons({ prevScreen, reset, apply }: FilterbuttonsProps) {
  // The shared width goes to each button's container, and `wide` comes last so that the button
  // fills it. Otherwise a width in percent would count twice: 30% of 30% is 9%.
  return (
    <View style={commonstyles.applayFilter}>
      <Button
        accessibilityLabel="Back"
        onPress={prevScreen}
        icon={<Icon name="chevron-left" size={commonstyles.backArrow.fontSize} color={commonstyles.backArrow.color} />}
        containerStyle={{ width: commonstyles.backfilterBtn.width }}
        buttonStyle={[commonstyles.backfilterBtn, styles.wide]}
      />
      <Button
        accessibilityLabel="Reset"
        onPress={reset}
        title={<Label text="Reset" style={commonstyles.resetfilterBtnTxt} />}
        containerStyle={{ width: commonstyles.resetfilterBtn.width }}
        buttonStyle={[commonstyles.resetfilterBtn, styles.wide]}
      />
      <Button
        accessibilityLabel="Apply Filter"
        onPress={apply}
        title={<Label text="Apply Filter" style={commonstyles.filterBtnTxt} />}
        containerStyle={{ width: commonstyles.filterBtn.width }}
        buttonStyle={[commonstyles.filterBtn, styles.wide]}
      />
    </View>
  );
}

/**
 * One line without font scaling, because the buttons around it have set widths.
 */
const Label = ({ text, style }: { text: string; style: object }) => (
  <Text allowFontScaling={false} numberOfLines={1} style={style}>
    {text}
  </Text>
);

const styles = StyleSheet.create({ wide: { width: '100%', minHeight: 48, paddingHorizontal: 4 } });
