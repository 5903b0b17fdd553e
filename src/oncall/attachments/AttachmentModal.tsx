/*
 * Offers a sheet on which a photo, video or document is picked for attaching. Both buttons run
 * through one function that awaits the picker, checks the size and hands the file to the parent.
 * The sheet doesn't close itself after a pick; the parent decides that through `visible`.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { pickDocument, type PickedFile as Picked, pickPhoto } from '../../core/files/picking';
import { Button, colors, Icon, type IconName, Sheet, showMessage, spacing, Text, type } from '../../core/ui';
import { DOCUMENTS, LARGEST_FILE, nameWithExtension, type PickedFile } from './pickedFiles';

interface Props {
  visible: boolean;
  /** Said below the choices, such as how many are chosen by now. */
  note?: string;
  onClose: () => void;
  /** The sheet stays open: whoever wants one file only closes it. */
  onSelect: (file: PickedFile) => void;
}

/** Where a file to attach comes from. */
export function AttachmentModal({ visible, note, onClose, onSelect }: Props) {
  // Set by the photo picker's onChosen and cleared once the picker is done. Meanwhile both choices
  // and Cancel are disabled.
  const [isPreparing, setPreparing] = useState(false);

  const pick = async (kind: PickedFile['type'], choose: () => Promise<Picked | undefined>) => {
    // An error is logged and becomes undefined, so a failed pick ends quietly, just like one
    // without a file.
    const file = await choose().catch((error) => void console.log(error));
    // Must stand before the early returns, or the buttons would remain disabled after a pick that
    // brought nothing.
    setPreparing(false);
    if (!file) return;
    // A file of exactly LARGEST_FILE still passes. For a larger one the sheet closes first, so the
    // warning doesn't come up while it is open.
    if (file.size > LARGEST_FILE) {
      onClose();
      showMessage({ message: 'Warning', description: 'File size exceeds the 100 MB limit', type: 'warning' });
      return;
    }
    // Videos from the photo picker are of kind 'image' too, so their names also go through
    // nameWithExtension with the MIME type.
    const name = kind === 'image' ? nameWithExtension(file.name, file.type) : file.name;
    onSelect({ type: kind, name, uri: file.uri, mimeType: file.type });
  };
  const onChosen = () => setPreparing(true);
  const pickImage = () => void pick('image', () => pickPhoto({ videos: true, maxWidth: 700, onChosen }));
  const pickFile = () => void pick('file', () => pickDocument(DOCUMENTS));

  const choice = (title: string, icon: IconName, onPress: () => void) => (
    <Button
      type="outline"
      title={title}
      icon={<Icon name={icon} color={colors.accent} />}
      disabled={isPreparing}
      onPress={onPress}
      containerStyle={styles.choice}
    />
  );
  return (
    <Sheet
      open={visible}
      stays
      title="Please Choose Attachments"
      action={<Button type="clear" title="Cancel" disabled={isPreparing} onPress={onClose} />}
      onClose={onClose}
    >
      <View style={styles.choices}>
        {choice('Photos', 'photo-library', pickImage)}
        {choice('Files', 'insert-drive-file', pickFile)}
      </View>
      {isPreparing ? (
        <ActivityIndicator accessibilityLabel="Preparing the file" color={colors.accent} />
      ) : (
        Boolean(note) && <Text style={styles.note}>{note}</Text>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: spacing.md, padding: spacing.lg },
  choice: { flex: 1 },
  note: { ...type.small, paddingHorizontal: spacing.lg, textAlign: 'center', color: colors.textSoft },
});
