import type { StyleProp, ViewStyle } from 'react-native';
import { PickerField } from './PickerField';

type Item = object | string | number | null;

export interface SelectSingleItemModalProps<T extends Item> {
  /** What the field shows: the chosen item's label or a prompt. */
  placeholderText?: string;
  listOfItem?: readonly T[] | null;
  /** The member of a record shown as its label. */
  labelKey?: string;
  modalHeaderText?: string;
  onPressAction?: (item: T) => void;
  loading?: boolean;
  /** The items could not be loaded; set, it asks for them again. */
  onRetry?: () => void;
  styleProps?: StyleProp<ViewStyle>;
  feildStyle?: StyleProp<ViewStyle>;
  modalStyleProps?: StyleProp<ViewStyle>;
}

const labelOf = (item: Item, key: string): string => {
  if (typeof item === 'string' || typeof item === 'number') return String(item);
  const label = (item as Record<string, unknown> | null)?.[key];
  return label || label === 0 ? String(label) : '';
};

export function SelectSingleItemModal<T extends Item>({
  placeholderText = '',
  listOfItem,
  labelKey = '',
  modalHeaderText = '',
  onPressAction,
  loading,
  onRetry,
  styleProps,
  feildStyle,
  modalStyleProps,
}: SelectSingleItemModalProps<T>) {
  return (
    <PickerField
      items={listOfItem}
      labelOf={(item) => labelOf(item, labelKey)}
      isSelected={(item) => labelOf(item, labelKey) === placeholderText}
      text={placeholderText}
      title={modalHeaderText}
      loading={loading}
      onRetry={onRetry}
      onPick={(item) => onPressAction?.(item)}
      containerStyle={styleProps}
      fieldStyle={feildStyle}
      sheetStyle={modalStyleProps}
    />
  );
}
