import type { ReactElement } from 'react';
import { colors, type EmptyList, PagedList, SwipeRow } from '../../core/ui';
import type { Id } from '../../core/userInfo';

interface Props<Item> {
  data: readonly Item[];
  /** Rows offer to be deleted. */
  allowDeleteFunc: boolean;
  /** How far a row opens. */
  space?: number;
  /** Whom a row is about, for its menu. */
  nameOf: (id: Id) => string;
  onDeleteAction: (id: Id, residentId: Id) => void;
  onRefreshFunc?: () => void;
  onRefreshing?: boolean;
  renderItem: (item: Item) => ReactElement;
  empty: EmptyList;
}

/** A list whose rows can be deleted from beneath them. */
export const SwipeList = <Item extends { id: Id; residentId: Id }>(props: Props<Item>) => (
  <PagedList
    rows={props.data}
    drawnFrom={props}
    keyOf={({ id }) => String(id)}
    refreshing={props.onRefreshing}
    onRefresh={props.onRefreshFunc}
    empty={props.empty}
    renderRow={(item) => (
      <SwipeRow
        about={props.nameOf(item.id)}
        enabled={props.allowDeleteFunc}
        width={props.space ?? 136}
        actions={[
          {
            title: 'Unassign',
            icon: 'close',
            color: colors.danger,
            onPress: () => props.onDeleteAction(item.id, item.residentId),
          },
        ]}
      >
        {props.renderItem(item)}
      </SwipeRow>
    )}
  />
);
