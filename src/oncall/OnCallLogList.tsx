/*
 * Draws the calls as a paged list of cards and keeps no state: the parent supplies rows, flags and
 * handlers, and gets back the row that was tapped.
 */
import { StyleSheet, View } from 'react-native';
import { shownText } from '../base/rows';
import { FiltersNote, PagedList, spacing, Text, type } from '../core/ui';
import { ListingCard } from './ListingCard';
import type { OnCallLogRow } from './types';

interface Props {
  /** What the agency calls the log. */
  name: string;
  rows: OnCallLogRow[];
  isLoading: boolean;
  hasMore: boolean;
  /** The rows are all there is. */
  isKnown: boolean;
  isFiltered: boolean;
  onRefresh: () => void;
  onMore: () => void;
  onOpen: (call: OnCallLogRow) => void;
  onMenu: (call: OnCallLogRow) => void;
}

/**
 * The same isLoading feeds both the first load and the loading of further pages, so the two are
 * not told apart here. isKnown goes with the empty text, because no rows can also mean that the
 * list is not there yet or could not be loaded; retrying then is the same as refreshing.
 */
export function OnCallLogList({ name, rows, isLoading, isFiltered, ...list }: Props) {
  return (
    <PagedList
      rows={rows}
      drawnFrom={null}
      keyOf={({ id }) => String(id)}
      renderRow={(call) => (
        <View style={styles.row}>
          <ListingCard isListing data={call} onPress={() => list.onOpen(call)} onMenu={() => list.onMenu(call)} />
        </View>
      )}
      loading={isLoading}
      loadingMore={isLoading}
      hasMore={list.hasMore}
      ahead={0.5}
      onRefresh={list.onRefresh}
      onMore={list.onMore}
      bar={<Text style={type.label}>{shownText(rows, ({ count }) => count)}</Text>}
      header={isFiltered ? <FiltersNote missing="every call" /> : null}
      empty={{ text: `No ${name} Found.`, isKnown: list.isKnown, onRetry: list.onRefresh }}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
});
