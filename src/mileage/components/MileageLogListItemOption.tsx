import type { ReactNode } from 'react';
import { colors, type SwipeAction, SwipeRow } from '../../core/ui';

interface Props {
  /** Which trip or ride it is. */
  about: string;
  /** Left out where the person may not. */
  onEdit?: () => void;
  onDelete?: () => void;
  isDeleting: boolean;
  children: ReactNode;
}

/** What lies behind the card of a trip or a ride. */
export function MileageLogListItemOption({ about, onEdit, onDelete, isDeleting, children }: Props) {
  const actions: SwipeAction[] = [];
  if (onEdit) actions.push({ title: 'Edit', icon: 'edit', onPress: onEdit });
  if (onDelete) actions.push({ title: 'Delete', icon: 'delete', color: colors.danger, onPress: onDelete });
  return (
    <SwipeRow about={about} width={60} actions={actions} busy={isDeleting}>
      {children}
    </SwipeRow>
  );
}
