/*
 * Shows the links to a training's materials in a sheet, or in their place a loader or a failure
 * with a way to retry. Loading, opening and closing are up to the caller, which passes the current
 * state in and gets the presses back. Each link is drawn by ListItem, which also shows who changed
 * it last and when.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDateByTimeZone } from '../core/hooks/useDateByTimeZone';
import { Badge, Button, colors, layout, Loader, LoadFailed, Sheet, spacing, Text, tones, type } from '../core/ui';
import type { MaterialLink } from './types';

interface Props {
  showModal: boolean;
  /** Missing when they could not be loaded. */
  listFTOfItem?: MaterialLink[];
  loader?: boolean;
  onRetry: () => void;
  onClose: () => void;
  /**
   * Gets the whole link whose View Detail button was pressed.
   */
  onSuccess: (link: MaterialLink) => void;
}

/** What there is to read and watch for a training. */
export function MaterialModal({ showModal, listFTOfItem: links, loader, onRetry, onClose, onSuccess }: Props) {
  // The order of the checks matters. The loader comes first, so a retry doesn't leave the old
  // failure standing while it runs. Then a missing list counts as failed, and only a list that is
  // there but empty says that nothing was found.
  return (
    <Sheet open={showModal} title="Material Links" height="half" stays onClose={onClose} style={styles.sheet}>
      {loader ? (
        <Loader />
      ) : !links ? (
        <LoadFailed text="The materials could not be loaded." onRetry={onRetry} />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          {links.length === 0 && <Text style={styles.none}>No Material Links Found</Text>}
          {links.map((link) => (
            <ListItem key={link.id} item={link} openLinks={onSuccess} />
          ))}
        </ScrollView>
      )}
    </Sheet>
  );
}

/**
 * A component of its own because it calls a hook: hooks can't be called inside the map above,
 * where their number would change with the list.
 */
function ListItem({ item, openLinks }: { item: MaterialLink; openLinks: (link: MaterialLink) => void }) {
  // A null id becomes undefined here, and a date that gives no text leaves its side of the dash
  // below empty.
  const changed = useDateByTimeZone({ date: item.updatedOn, staffId: item.updatedById ?? undefined });
  return (
    <View style={styles.row}>
      <View style={styles.top}>
        <View style={styles.words}>
          <Text numberOfLines={1} style={type.bodyStrong}>
            {item.title}
          </Text>
          <Badge label={item.vendorName?.trim() || 'ZMT'} {...tones.blue} />
        </View>
        <Button
          title="View Detail"
          accessibilityLabel={`View Detail, ${item.title}`}
          onPress={() => openLinks(item)}
          buttonStyle={styles.open}
        />
      </View>
      <Text style={styles.changed}>{`${item.updatedByUserName ?? ''} - ${changed || ''}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.background },
  list: { ...layout.column, padding: spacing.lg, gap: spacing.md },
  none: { ...type.body, padding: spacing.xl, textAlign: 'center', color: colors.textSoft },
  row: { ...layout.card, gap: spacing.sm },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  words: { flex: 1, gap: spacing.xs },
  open: { backgroundColor: colors.success },
  changed: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
