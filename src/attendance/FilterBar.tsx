/*
 * Shows the filters in force as a bar: day and time, a chip for each filter that is set, and the
 * address. It changes nothing itself; each tap goes to one of the callbacks, and new filters come
 * back in as props. Behind everything lies a surface that opens the filters, so a tap between the
 * chips counts as well. Until filters are there, that surface and the filter button are all there
 * is.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { tidyText } from '../core/names';
import { colors, Icon, IconButton, type IconName, layout, radius, spacing, Text, touchTarget, type } from '../core/ui';
import { type AttendanceFilters, type FilterKind, hasProgram, hasStream } from './filters';

interface Props {
  /** Nothing but the bar until the stored record has been read. */
  filters?: AttendanceFilters;
  /**
   * An empty string means that there is no place to show, and its chip is left out.
   */
  address: string;
  /** A tap on the bar and on a chip. */
  onOpen: () => void;
  /** A tap on day and time. */
  onDay: () => void;
  /**
   * Gets the kind of the chip whose cross was pressed; the chip stays until the filters that come
   * in have changed.
   */
  onRemove: (kind: FilterKind) => void;
  /**
   * A tap on the address refreshes the location and does not open the filters.
   */
  onLocate: () => void;
}

/** For which day, program and funding stream a screen works. */
export function FilterBar({ filters, address, onOpen, onDay, onRemove, onLocate }: Props) {
  // Gives false when nothing is left of the text after tidying, and React draws nothing for false.
  // The kind serves as the key, so each kind can stand here once. With the text "Ann" the first
  // name chip shows "First Name: Ann" and is read as "Ann First Name selected, press to change".
  const chip = (kind: FilterKind, text: string | undefined, label: string, icon: IconName, before = '') =>
    tidyText(text) !== '' && (
      <Chip
        key={kind}
        label={label}
        before={before}
        text={tidyText(text)}
        icon={icon}
        onPress={onOpen}
        onRemove={() => onRemove(kind)}
        kind={kind}
      />
    );
  // The order of the children matters: the surface comes first and so lies at the bottom, and the
  // filter button comes last and stays on top. The views around the lines and chips are box-none,
  // which means that they take no touches themselves; without it they would cover the surface and
  // a tap in a gap would do nothing. The surface is kept from keyboard and screen reader, because
  // the filter button does the same for them.
  return (
    <View style={styles.bar}>
      <View style={styles.column}>
        {/* It lies behind what can be tapped for itself: a browser would follow both. */}
        <Pressable
          accessible={false}
          focusable={false}
          tabIndex={-1}
          onPress={onOpen}
          style={StyleSheet.absoluteFill}
        />
        {filters && (
          <View pointerEvents="box-none" style={styles.lines}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`${filters.date1}, ${filters.fromTime} to ${filters.toTime}`}
              onPress={onDay}
              style={({ pressed }) => [styles.day, pressed && styles.pressed]}
            >
              <Icon name="event" size={22} color={colors.accent} />
              <Text style={styles.date}>{filters.date1}</Text>
              <Text style={styles.time}>{`${filters.fromTime} - ${filters.toTime}`}</Text>
            </Pressable>
            <View pointerEvents="box-none" style={styles.chips}>
              {chip('first name', filters.selectedFirstName, 'First Name', 'person', 'First Name: ')}
              {chip('last name', filters.selectedLastName, 'Last Name', 'person', 'Last Name: ')}
              {hasProgram(filters) && chip('program', filters.selectedLocation.label, 'program', 'home')}
              {hasStream(filters) &&
                chip('funding stream', filters.selectedFundingStream.title, 'Funding stream', 'payments')}
              {address !== '' && (
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={`${address}, press to refresh the location`}
                  onPress={onLocate}
                  style={({ pressed }) => [styles.chip, styles.place, pressed && styles.pressed]}
                >
                  <Icon name="location-on" size={18} color={colors.textSoft} />
                  <Text numberOfLines={1} style={styles.chipText}>
                    {address}
                  </Text>
                  <Icon name="refresh" size={18} color={colors.textSoft} />
                </Pressable>
              )}
            </View>
          </View>
        )}
        <View style={styles.open}>
          <IconButton label="Open Filters" onPress={onOpen}>
            <Icon name="filter-list" size={26} color={colors.accent} />
          </IconButton>
        </View>
      </View>
    </View>
  );
}

interface ChipProps {
  /**
   * Shown in front of the text but left out of the spoken label, which names the filter by label
   * instead. Empty for program and funding stream.
   */
  kind: FilterKind;
  /** Says what the text is. */
  before: string;
  text: string;
  label: string;
  icon: IconName;
  onPress: () => void;
  onRemove: () => void;
}

/**
 * Body and cross are siblings, not one inside the other, so a press on the cross removes the
 * filter without opening the filters as well.
 */
const Chip = ({ kind, before, text, label, icon, onPress, onRemove }: ChipProps) => (
  <View style={[styles.chip, styles.filter]}>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${text} ${label} selected, press to change`}
      onPress={onPress}
      style={styles.chipBody}
    >
      <Icon name={icon} size={18} color={colors.accentPressed} />
      <Text numberOfLines={1} style={[styles.chipText, styles.filterText]}>
        {before + text}
      </Text>
    </Pressable>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Remove ${kind}`}
      onPress={onRemove}
      style={({ pressed }) => [styles.cross, pressed && styles.pressed]}
    >
      <Icon name="close" size={18} color={colors.accentPressed} />
    </Pressable>
  </View>
);

/**
 * The column keeps 56 of height, so the bar does not collapse while there are no filters. The
 * lines start at the left and are only as wide as their content, which leaves the rest of the row
 * to the surface behind. The chip text may shrink and the cross has a fixed width, so a long name
 * is shortened before the cross is pushed out.
 */
const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: colors.border, backgroundColor: colors.surface },
  column: { ...layout.column, minHeight: 56 },
  open: { position: 'absolute', top: spacing.xs, right: spacing.sm },
  lines: { alignItems: 'flex-start', gap: spacing.xs, padding: spacing.xs, paddingHorizontal: spacing.lg },
  pressed: { opacity: 0.5 },
  /** Wraps before it comes under the button for the filters. */
  day: {
    minHeight: touchTarget,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: spacing.sm,
    marginRight: 36,
  },
  date: type.bodyStrong,
  time: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
  chips: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, paddingBottom: spacing.xs },
  chip: {
    maxWidth: '100%',
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.round,
  },
  filter: { backgroundColor: colors.accentSoft },
  place: {
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  chipBody: {
    minHeight: touchTarget,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingLeft: spacing.md,
  },
  chipText: { ...type.label, flexShrink: 1 },
  filterText: { color: colors.accentPressed },
  cross: { width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
});
