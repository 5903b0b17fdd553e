import type { ReactNode } from 'react';

export interface DateTimePickerProps {
  kind: 'date' | 'time';
  label: string;
  /** What the row shows, for screen readers. */
  valueText?: string;
  value: Date;
  /** Whether the field shows that value, and not its prompt. */
  isShown: boolean;
  min?: Date;
  max?: Date;
  disabled: boolean;
  /** A position of the wheel, while the picker stays open. */
  onTurn: (date: Date) => void;
  /** "Confirm" on the wheel's sheet. */
  onConfirm: () => void;
  /** A choice that closes the picker. Gives whether it was taken. */
  onPick: (date: Date) => boolean;
  /** Closed by "Cancel" or a tap outside. */
  onCancel: () => void;
  /** Before the picker shows; tells where it opens, and the latest choice as of now. */
  onOpen: () => { start: Date; max?: Date };
  /** The field's row, which opens the picker. */
  children: ReactNode;
}
