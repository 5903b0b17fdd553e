import { FieldRow, PickerSheet } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import type { CallTypeItem } from '../types';

interface FieldProps {
  /** What screen readers call it. */
  label?: string;
  placeholder?: string;
  value?: string | null;
  onPress?: () => void;
}

/** Shows a choice. Whoever has it opens the picker. */
export const DropdownField = ({ label, placeholder = 'Select', value, onPress = () => {} }: FieldProps) => (
  <FieldRow label={label} text={value || placeholder} isPrompt={!value || value === placeholder} onPress={onPress} />
);

interface ModalProps {
  showModal: boolean;
  listFTOfItem?: readonly CallTypeItem[];
  selectedValue?: Id | null;
  loader?: boolean;
  onClose: () => void;
  onSuccess: (type: CallTypeItem) => void;
}

/** The sub types of a type of call. It closes only when told to. */
export const DropdownModal = ({ showModal, listFTOfItem, selectedValue, loader, onClose, onSuccess }: ModalProps) => (
  <PickerSheet
    open={showModal}
    stays
    title="Select Sub Type of Call"
    items={loader ? [] : listFTOfItem}
    loading={loader}
    emptyText="No Type Found"
    keyOf={({ id }) => String(id)}
    labelOf={({ title }) => title}
    isSelected={({ id, title }) => selectedValue === id || selectedValue === title}
    onClose={onClose}
    onPick={onSuccess}
  />
);
