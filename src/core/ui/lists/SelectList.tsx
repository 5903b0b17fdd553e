import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { wordStartSearch } from '../../search';
import type { Id } from '../../userInfo';
import { Badge } from '../basics/Badge';
import { Button } from '../basics/Button';
import { Text } from '../basics/Text';
import { Checkbox } from '../fields/Checkbox';
import { type Picked, PickedChips, ScrolledChips } from '../fields/PickedChips';
import { SearchBar } from '../fields/SearchBar';
import { Sheet } from '../over/Sheet';
import { ScreenHeader } from '../page/ScreenHeader';
import { colors, layout, spacing, touchTarget, type } from '../theme/tokens';
import { type EmptyList, PagedList, type PagedListProps } from './PagedList';

type Paging = Partial<
  Pick<PagedListProps<unknown>, 'loading' | 'refreshing' | 'onRefresh' | 'hasMore' | 'loadingMore' | 'onMore'>
>;

interface Props<Row extends object> extends Paging {
  title: string;
  rows: readonly Row[] | null | undefined;
  /** The fields that tell the rows apart and name them. */
  idField: keyof Row;
  textField: keyof Row;
  /** In the order of choice. The list marks them, and shows them as chips. */
  chosen: readonly Picked[];
  /** A tap on a row, marked or not. */
  onTap: (row: Row) => void;
  /** A tap on a chip. Without it there are no chips. */
  onRemove?: (id: Id) => void;
  /** Shown in the search line; without it there is none. */
  searchPlaceholder?: string;
  /** Finds beginnings of words unless told; `anywhereSearch` is the other that is ready. */
  search?: (rows: readonly Row[], wanted: string, field: keyof Row) => readonly Row[];
  /** Lists from which one tap chooses need no "Done". */
  onDone?: () => void;
  doneTitle?: string;
  /** What is chosen is being worked out or saved: "Done" has to wait. */
  isBusy?: boolean;
  /** Above the list, such as fields that narrow it. */
  above?: ReactNode;
  /** For long choices: beside the list's title a link opens them, in place of the chips above the list. */
  inSheet?: { listTitle: string; link: string };
  onBack: () => void;
  /** Its text is also said when a search finds nothing. */
  empty: EmptyList;
}

/** A whole screen to choose people, roles or the like from. Who shows it holds the choice. */
export function SelectList<Row extends object>(props: Props<Row>) {
  const { title, idField, textField, chosen, onRemove, onDone, searchPlaceholder, search = wordStartSearch } = props;
  const { doneTitle = 'Done', isBusy = false, inSheet } = props;
  const [wanted, setWanted] = useState('');
  const rows = props.rows ?? [];
  const found = search(rows, wanted, textField);
  const marked = new Set(chosen.map(({ id }) => String(id)));
  const isSearched = searchPlaceholder !== undefined && rows.length > 0;
  const Chips = inSheet ? PickedChips : ScrolledChips;
  const chips = onRemove && chosen.length > 0 && <Chips rows={chosen} onRemove={onRemove} />;
  return (
    <View style={styles.screen}>
      <ScreenHeader
        align="left"
        left="back"
        onLeft={props.onBack}
        title={title}
        right={onDone && <Button type="clear" title={doneTitle} disabled={isBusy} onPress={onDone} />}
      />
      {props.above}
      {(isSearched || chips || inSheet) && (
        <View style={styles.top}>
          {inSheet ? (
            <View style={styles.titles}>
              <Text accessibilityRole="header" style={type.heading}>
                {inSheet.listTitle}
              </Text>
              {chips && (
                <ChosenSheet title={inSheet.link} count={chosen.length}>
                  {chips}
                </ChosenSheet>
              )}
            </View>
          ) : (
            chips
          )}
          {isSearched && <SearchBar value={wanted} placeholder={searchPlaceholder} onChangeText={setWanted} />}
        </View>
      )}
      <PagedList
        rows={found}
        drawnFrom={chosen}
        keyOf={(row) => String(row[idField])}
        renderRow={(row) => (
          <Checkbox
            checked={marked.has(String(row[idField]))}
            title={String(row[textField] ?? '')}
            checkedIcon="dot-circle-o"
            uncheckedIcon="circle-o"
            // One of several stays a check box for a screen reader.
            accessibilityRole={onDone ? 'checkbox' : 'radio'}
            onPress={() => props.onTap(row)}
            style={styles.row}
          />
        )}
        loading={props.loading}
        refreshing={props.refreshing}
        onRefresh={props.onRefresh}
        hasMore={props.hasMore}
        loadingMore={props.loadingMore}
        onMore={props.onMore}
        empty={rows.length > 0 ? { ...props.empty, isKnown: true } : props.empty}
      />
    </View>
  );
}

/** Some of the chosen may be out of sight: their number is always there. */
function ChosenSheet({ title, count, children }: { title: string; count: number; children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <View style={styles.link}>
        <Badge label={count} backgroundColor={colors.accent} style={styles.count} />
        <Button type="clear" title={title} onPress={() => setOpen(true)} buttonStyle={styles.linkText} />
      </View>
      <Sheet open={isOpen} title={`${title} List`} height="half" onClose={() => setOpen(false)}>
        <ScrollView contentContainerStyle={styles.chosen}>{children}</ScrollView>
      </Sheet>
    </>
  );
}

/**
 * The chosen entries after a tap on one: taken out when it is among them, else added at the end. The one with the id
 * `alone`, such as "N/A", stands with no other.
 */
export function toggled<Entry extends object>(
  chosen: readonly Entry[],
  entry: Entry,
  idField: keyof Entry,
  alone?: Id,
): Entry[] {
  const isAlone = (one: Entry) => alone !== undefined && String(one[idField]) === String(alone);
  const others = chosen.filter((other) => String(other[idField]) !== String(entry[idField]));
  if (others.length < chosen.length) return others;
  return isAlone(entry) ? [entry] : [...others.filter((other) => !isAlone(other)), entry];
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  top: { ...layout.column, gap: spacing.md, padding: spacing.lg, paddingBottom: spacing.sm },
  titles: { minHeight: touchTarget, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  link: { flexDirection: 'row', alignItems: 'center' },
  count: { alignSelf: 'center' },
  linkText: { paddingHorizontal: spacing.sm },
  chosen: { padding: spacing.lg },
  row: {
    minHeight: 52,
    marginHorizontal: spacing.lg,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
});
