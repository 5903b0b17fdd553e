import { colors, type SwipeAction } from '../../core/ui';

/** What lies behind a card of a trip or a ride, as far as the person may. */
export const rowOptions = (onEdit?: () => void, onDelete?: () => void): SwipeAction[] => [
  ...(onEdit ? [{ title: 'Edit', icon: 'edit', onPress: onEdit } as const] : []),
  ...(onDelete ? [{ title: 'Delete', icon: 'delete', color: colors.danger, onPress: onDelete } as const] : []),
];
