import type { ReactNode } from 'react';
import { colors, type SwipeAction, SwipeRow } from '../../core/ui';

interface Props {
  /** Left out where the person may not. */
  onEdit?: () => void;
  onDelete?: () => void;
  isDeleting: boolean;
  children: ReactNode;
}

/** What lies behind the card of a trip or a ride. */
export function MileageLogListItemOption({ onEdit, onDelete, isDeleting, children }: Props) {
  const actions: SwipeAction[] = [];
  if (onEdit) actions.push({ title: 'Edit', icon: 'edit', onPress: onEdit });
  if (onDelete) actions.push({ title: 'Delete', icon: 'delete', color: colors.danger, onPress: onDelete });
  return (
    <SwipeRow width={60} actions={actions} busy={isDeleting}>
      {children}
    </SwipeRow>
  );
}
