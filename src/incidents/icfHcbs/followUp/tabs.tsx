/** A choice between two, which can be changed but not taken back. */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, radius, Text, touchTarget, type } from '../../../core/ui';
import { KNOWN, MAJOR, MINOR, UNKNOWN } from './constants';

/**
 * What both choices take from the form that holds the answer; they keep no state of their own.
 */
interface TabProps<Value> {
  /**
   * Unknown because it comes from the form or from a stored report: a number, a text or nothing.
   */
  activeTab: unknown;
  onChangeEvent: (value: Value) => void;
}
/**
 * Value ties the choices to the callback, so onChangeEvent gets a value of the choices' type even
 * where the stored one was a text.
 */
interface TwoProps<Value> extends TabProps<Value> {
  label: string;
  /**
   * Each value must be different, as it is the key in the list and decides which choice is marked.
   */
  choices: readonly { value: Value; title: string }[];
}

/** Numbers come back as texts from some servers. */
const Two = <Value extends string | number>({ label, choices, activeTab, onChangeEvent }: TwoProps<Value>) => (
  <View role="radiogroup" aria-label={label} style={styles.row}>
    {choices.map(({ value, title }, at) => {
      // Compared as texts, so a stored '2' marks the choice 2. Null becomes 'null' and 0 becomes
      // '0', which match neither number, so nothing is marked until somebody chooses.
      const isChosen = String(activeTab) === String(value);
      return (
        <Pressable
          key={value}
          accessibilityRole="radio"
          aria-checked={isChosen}
          onPress={() => onChangeEvent(value)}
          style={({ pressed }) => [
            styles.choice,
            at > 0 && styles.next,
            isChosen && styles.chosen,
            pressed && styles.pressed,
          ]}
        >
          <Text style={[styles.title, isChosen && styles.chosenTitle]}>{title}</Text>
        </Pressable>
      );
    })}
  </View>
);

/** Whether the cause of an incident is known. */
export const ActiveTab = (props: TabProps<number>) => (
  <Two
    {...props}
    label="Incident Nature"
    choices={[
      { value: KNOWN, title: 'Known' },
      { value: UNKNOWN, title: 'Unknown' },
    ]}
  />
);

/**
 * The values are the titles themselves, so a stored classification has to match in upper and lower
 * case to be marked.
 */
export const ClassificationTab = (props: TabProps<string>) => (
  <Two
    {...props}
    label="Classification"
    choices={[
      { value: MAJOR, title: MAJOR },
      { value: MINOR, title: MINOR },
    ]}
  />
);

/**
 * The row clips its content so that the colour of a chosen half doesn't cover the rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: radius.md,
    overflow: 'hidden',
  },
  choice: {
    flex: 1,
    minHeight: touchTarget + 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
  },
  next: { borderLeftWidth: 1, borderColor: colors.borderStrong },
  chosen: { backgroundColor: colors.success },
  pressed: { opacity: 0.8 },
  title: type.bodyStrong,
  chosenTitle: { color: colors.onAccent },
});
