/*
 * Draws attached files as rows with an icon for their kind, the name, a note if there is one, and
 * buttons to open or remove. It keeps no state: a press hands the file and its index to the
 * caller, who has to pass a changed list for a row to go away.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';
import { IconButton } from '../page/ScreenHeader';
import { Icon, type IconName } from '../theme/icons';
import { colors, spacing, touchTarget, type } from '../theme/tokens';

export interface Attachment {
  name: string;
  /** A line below the name, such as when it was added. */
  note?: string;
  /** As in "image/jpeg". */
  type?: string;
}

/**
 * `File` is the caller's own type, so the handlers get back any further fields it has. Leaving out
 * a handler leaves out its button.
 */
export interface AttachmentRowsProps<File extends Attachment> {
  files: readonly File[];
  onOpen?: (file: File, index: number) => void;
  onRemove?: (file: File, index: number) => void;
}

/**
 * The stated type or the ending of the name is enough, as either may be missing: "scan.JPG"
 * without a type is an image, and so is "scan" with "image/png". Images are tested first, so
 * "a.jpg" with "video/mp4" still gets the image icon.
 */
const iconOf = ({ type: kind = '', name }: Attachment): IconName => {
  if (kind.startsWith('image/') || /\.(jpe?g|png|gif|heic|webp|bmp)$/i.test(name)) return 'image';
  if (kind.startsWith('video/') || /\.(mp4|mov|webm|mkv)$/i.test(name)) return 'movie';
  return 'insert-drive-file';
};

/** Attached files, one below the other. */
export function AttachmentRows<File extends Attachment>({ files, onOpen, onRemove }: AttachmentRowsProps<File>) {
  // Rows are keyed by place, so two files of the same name don't clash. State kept inside a row
  // would pass to the next file after a removal.
  return (
    <View role="list">
      {files.map((file, index) => (
        <View key={index} role="listitem" style={[styles.row, index > 0 && styles.divided]}>
          <Icon name={iconOf(file)} size={24} color={colors.textSoft} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={type.body}>
              {file.name}
            </Text>
            {Boolean(file.note) && <Text style={styles.note}>{file.note}</Text>}
          </View>
          {onOpen && (
            <IconButton label={`Open ${file.name}`} onPress={() => onOpen(file, index)}>
              <Icon name="visibility" size={24} color={colors.accent} />
            </IconButton>
          )}
          {onRemove && (
            <IconButton label={`Remove ${file.name}`} onPress={() => onRemove(file, index)}>
              <Icon name="delete-outline" size={24} color={colors.danger} />
            </IconButton>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: touchTarget,
    paddingVertical: spacing.xs,
  },
  divided: { borderTopWidth: 1, borderColor: colors.border },
  texts: { flex: 1 },
  note: { ...type.small, color: colors.textSoft },
});
