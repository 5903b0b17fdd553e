import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';
import { Icon } from '../theme/icons';
import { colors, spacing, touchTarget, type } from '../theme/tokens';
import { LoadFailed } from './LoadFailed';
import { NotAllLoaded } from './NotAllLoaded';
import { IconButton } from './ScreenHeader';

export interface StoredDocument {
  key: string;
  title: string;
  /** Below the title, as when it was uploaded. */
  note?: string;
  /** A tap on the row, for a menu of what can be done with it. */
  onOptions?: () => void;
  /** An eye at the row's end. */
  onOpen?: () => void;
  /** A bin at the row's end. */
  onDelete?: () => void;
}

interface Props {
  documents: readonly StoredDocument[];
  /** Said when there is none. */
  none: string;
  /** The list did not come: what is shown may not be all. */
  isLost?: boolean;
  onRetry: () => void;
}

/** The files that are stored with a record. */
export function StoredDocuments({ documents, none, isLost = false, onRetry }: Props) {
  if (documents.length === 0) {
    if (isLost) return <LoadFailed text="The documents could not be loaded." onRetry={onRetry} />;
    return <Text style={styles.none}>{none}</Text>;
  }
  return (
    <View>
      {isLost && <NotAllLoaded onRetry={onRetry} />}
      {documents.map(({ key, ...document }, index) => (
        <DocumentRow key={key} {...document} isFirst={index === 0} />
      ))}
    </View>
  );
}

interface RowProps extends Omit<StoredDocument, 'key'> {
  isFirst: boolean;
}

const DocumentRow = ({ title, note, isFirst, onOptions, onOpen, onDelete }: RowProps) => (
  <View style={[styles.row, !isFirst && styles.line]}>
    <Pressable
      accessibilityRole={onOptions && 'button'}
      accessibilityHint={onOptions && 'Shows what can be done with it'}
      disabled={!onOptions}
      onPress={onOptions}
      style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
    >
      <Text numberOfLines={2} style={type.bodyStrong}>
        {title}
      </Text>
      {Boolean(note) && <Text style={styles.note}>{note}</Text>}
    </Pressable>
    {onOptions && <Icon name="more-vert" size={22} color={colors.textSoft} />}
    {onOpen && (
      <IconButton label={`Open ${title}`} onPress={onOpen}>
        <Icon name="visibility" color={colors.success} />
      </IconButton>
    )}
    {onDelete && (
      <IconButton label={`Delete ${title}`} onPress={onDelete}>
        <Icon name="delete-outline" color={colors.danger} />
      </IconButton>
    )}
  </View>
);

const styles = StyleSheet.create({
  none: { ...type.body, padding: spacing.xl, textAlign: 'center', color: colors.textSoft },
  row: { minHeight: touchTarget + spacing.md, flexDirection: 'row', alignItems: 'center' },
  line: { borderTopWidth: 1, borderColor: colors.border },
  texts: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingVertical: spacing.sm },
  pressed: { opacity: 0.6 },
  note: { ...type.small, color: colors.textSoft },
});
