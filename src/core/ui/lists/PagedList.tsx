import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, FlatList, RefreshControl, StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import { Icon, type IconName } from '../theme/icons';
import { Loader } from '../basics/loaders';
import { LoadFailed } from '../page/LoadFailed';
import { RefreshButton } from './RefreshButton';
import { Text } from '../basics/Text';
import { colors, layout, spacing, touchTarget, type } from '../theme/tokens';

/** What stands in place of rows. A list that could not be loaded must never read as "there are none". */
export interface EmptyList {
  /** Said when there are none; something drawn stands there as it is. */
  text: string | ReactElement;
  icon?: IconName;
  /** The rows are all there is. */
  isKnown: boolean;
  /** Asks for the list again. */
  onRetry: () => void;
  /** Said when it isn't known, in place of "The list could not be loaded." */
  lost?: string;
}

export interface PagedListProps<Item> {
  rows: readonly Item[] | null | undefined;
  keyOf: (item: Item, index: number) => string;
  renderRow: (item: Item, index: number) => ReactElement | null;
  /** What the rows show beside their item, as a rule the screen's state: they are drawn anew when it changes. */
  drawnFrom: unknown;
  /** The first page is on its way. */
  loading?: boolean;
  refreshing?: boolean;
  hasMore?: boolean;
  onRefresh?: () => void;
  /** Asked for when the end comes near; not while a page is loading. */
  onMore?: () => void;
  loadingMore?: boolean;
  /** How near the end comes before the next page is asked for, in lengths of the window. */
  ahead?: number;
  /** Drawn at once; the others follow. High rows need few. */
  firstRows?: number;
  /** Rows stay drawn so many windows around the one in view. Few for rows that are pages of their own. */
  keptWindows?: number;
  empty: EmptyList;
  header?: ReactElement | null;
  /** A floating button stands over the list: its last row can be scrolled clear of it. */
  underButton?: boolean;
  /** Stays above the rows, with what refreshes them at its end: their number, filters. */
  bar?: ReactElement | null;
}

/** A list that draws only the rows near the window, with refresh, further pages and an empty notice. */
export function PagedList<Item>(props: PagedListProps<Item>) {
  const { rows, keyOf, renderRow, loading = false, refreshing = false, hasMore = false, loadingMore = false } = props;
  const { onRefresh, onMore, ahead = 0.6, empty, header, bar, underButton = false } = props;
  const refresh = onRefresh && <RefreshButton refreshing={refreshing} onRefresh={onRefresh} isSmall={Boolean(bar)} />;
  const top = (
    <>
      {!bar && refresh}
      {header}
    </>
  );
  const list =
    loading && !rows?.length ? (
      <>
        <View style={styles.column}>{top}</View>
        <Loader onRetry={empty.onRetry} />
      </>
    ) : (
      <FlatList
        data={rows}
        extraData={props.drawnFrom}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => renderRow(item, index)}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={colors.accent} />
        }
        initialNumToRender={props.firstRows}
        windowSize={props.keptWindows}
        onEndReachedThreshold={ahead}
        onEndReached={() => {
          if (hasMore && !loadingMore && !refreshing) onMore?.();
        }}
        ListHeaderComponent={top}
        ListEmptyComponent={<EmptyNotice {...empty} />}
        // As high while loading as before: a changing height would ask for a lost page again and again.
        ListFooterComponent={
          hasMore && rows?.length ? (
            <View style={styles.footer}>
              {loadingMore || refreshing ? (
                <ActivityIndicator color={colors.accent} />
              ) : (
                // After a lost page the end may be in view already, with nothing left to scroll.
                <Button type="clear" title="Show more" onPress={onMore} />
              )}
            </View>
          ) : null
        }
        style={styles.list}
        contentContainerStyle={[styles.rows, underButton && styles.underButton]}
      />
    );
  return (
    <View style={styles.list}>
      {bar && (
        <View style={styles.bar}>
          <View aria-live="polite" style={styles.barContents}>
            {bar}
          </View>
          {refresh}
        </View>
      )}
      {list}
    </View>
  );
}

function EmptyNotice({ text, icon = 'search-off', isKnown, onRetry, lost }: EmptyList): ReactNode {
  if (!isKnown) return <LoadFailed text={lost} onRetry={onRetry} />;
  if (typeof text !== 'string') return text;
  return (
    <View role="status" style={styles.empty}>
      <Icon name={icon} size={56} color={colors.borderStrong} />
      <Text style={styles.emptyText}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  column: layout.column,
  bar: {
    ...layout.column,
    minHeight: touchTarget + spacing.sm,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.lg,
    paddingRight: spacing.xs,
    paddingVertical: spacing.xs,
  },
  barContents: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  rows: { ...layout.column, paddingBottom: spacing.xl },
  underButton: { paddingBottom: 96 },
  footer: { height: 72, alignItems: 'center', justifyContent: 'center' },
  empty: { alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.xl, paddingTop: 72 },
  emptyText: { ...type.body, textAlign: 'center', color: colors.textSoft },
});
