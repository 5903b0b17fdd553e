/*
 * Draws choices as a row of chips that scrolls sideways. The shape of `selected` sets the mode: a
 * single key makes the chips tabs, a list makes them switches. The caller holds the choice and
 * changes it in `onPick`. Each chip reports where it was laid out, and with a single choice the
 * row uses that to scroll the chosen chip into view.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';
import { Icon, type IconName } from '../theme/icons';
import { colors, layout, radius, spacing, touchTarget, type } from '../theme/tokens';

export interface Chip<Key extends string | number> {
  key: Key;
  label: string;
  /** A second, fainter line. */
  note?: string;
  icon?: IconName;
  /**
   * Can't be tapped. It is faded only while off; a chosen one keeps its full colour.
   */
  disabled?: boolean;
}

export interface ChipRowProps<Key extends string | number> {
  items: readonly Chip<Key>[];
  /** A list lets several be on, each switched by itself. */
  selected: Key | readonly Key[] | undefined;
  /**
   * Also called for a chip that is already on, so the caller decides whether that switches it off.
   */
  onPick: (key: Key) => void;
  /**
   * Fills the chips that are on. Their text is drawn in `colors.onAccent`, which has to be
   * readable on it.
   */
  color?: string;
  /** What is chosen here, for screen readers. */
  label?: string;
  /** The same, to be seen in front of the choices. */
  title?: string;
}

/** A few choices, side by side. */
export function ChipRow<Key extends string | number>(props: ChipRowProps<Key>) {
  const { items, selected, onPick, color = colors.accent, label, title } = props;
  const isMany = Array.isArray(selected);
  const row = useRef<ScrollView>(null);
  // The left edge of each chip by its key as a string. Chips report one by one, so each report is
  // added to the latest known ones; a plain overwrite would lose the others.
  const [places, setPlaces] = useState<Partial<Record<string, number>>>({});
  // Undefined until the chosen chip has been laid out, and with a list, where no single chip could
  // be scrolled to.
  const place = isMany ? undefined : places[String(selected)];

  // What is chosen for the user may lie beyond the edge.
  useEffect(() => {
    // Stops a little short of the chip, so that part of the one before it shows. With a gap of 32,
    // a chip at 300 scrolls to 268, and one at 10 to 0 instead of -22.
    if (place !== undefined) row.current?.scrollTo({ x: Math.max(0, place - spacing.xxl), animated: false });
  }, [place]);

  return (
    <ScrollView
      ref={row}
      horizontal
      role={isMany ? 'group' : 'tablist'}
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {title && <Text style={styles.title}>{title}</Text>}
      {items.map(({ key, label: text, note, icon, disabled }) => {
        // Compared without conversion: the number 1 does not mark a chip whose key is "1".
        const isOn = isMany ? selected.includes(key) : key === selected;
        const ink = isOn ? colors.onAccent : colors.textSoft;
        return (
          <Pressable
            key={key}
            accessibilityRole={isMany ? 'switch' : 'tab'}
            aria-selected={isMany ? undefined : isOn}
            aria-checked={isMany ? isOn : undefined}
            disabled={disabled}
            onPress={() => onPick(key)}
            onLayout={({ nativeEvent: { layout } }) => setPlaces((known) => ({ ...known, [key]: layout.x }))}
            style={({ pressed }) => [
              styles.chip,
              note !== undefined && styles.tall,
              isOn && { backgroundColor: color, borderColor: color },
              disabled && !isOn && styles.disabled,
              pressed && styles.pressed,
            ]}
          >
            {icon && <Icon name={icon} size={18} color={ink} />}
            <View>
              <Text numberOfLines={1} style={[styles.text, { color: ink }]}>
                {text}
              </Text>
              {note !== undefined && <Text style={[styles.note, { color: ink }]}>{note}</Text>}
            </View>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { ...layout.column, flexGrow: 0, flexShrink: 0 },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  chip: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.round,
    backgroundColor: colors.surface,
  },
  title: { ...type.label, alignSelf: 'center' },
  tall: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs, borderRadius: radius.md },
  disabled: { opacity: 0.5 },
  pressed: { opacity: 0.75 },
  text: type.label,
  note: { ...type.small, fontSize: 13 },
});
