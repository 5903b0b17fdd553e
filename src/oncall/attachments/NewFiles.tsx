/*
 * Shows the attachment field for files whose list belongs to the parent. Without files there is a
 * dashed box to press, otherwise a table that can add more, and both open the same modal. The one
 * state kept here is whether that modal is open; what is chosen or removed goes up through the
 * callbacks.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors, Field, Icon, radius } from '../../core/ui';
import { AttachmentModal } from './AttachmentModal';
import { FileTable } from './fileTables';
import type { PickedFile } from './pickedFiles';

interface Props {
  files: readonly PickedFile[];
  onSelect: (file: PickedFile) => void;
  onRemove: (file: PickedFile) => void;
}

/** Files for a call that is not stored yet: they are kept until it is. */
export function NewFiles({ files, onSelect, onRemove }: Props) {
  const [isOpen, setOpen] = useState(false);
  const open = () => setOpen(true);
  // Two files give "2 attached", none gives an empty note.
  const note = files.length > 0 ? `${files.length} attached` : '';
  return (
    <Field title="Attacment">
      {files.length > 0 ? (
        <FileTable files={files} onRemove={onRemove} onAddMore={open} />
      ) : (
        <Pressable accessibilityRole="button" accessibilityLabel="Attach a file" onPress={open} style={styles.box}>
          <Icon name="attach-file" size={28} color={colors.accent} />
        </Pressable>
      )}
      <AttachmentModal visible={isOpen} note={note} onClose={() => setOpen(false)} onSelect={onSelect} />
    </Field>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.borderStrong,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
});
