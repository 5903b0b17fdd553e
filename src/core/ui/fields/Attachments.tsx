import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import { Text } from '../basics/Text';
import { IconButton } from '../page/ScreenHeader';
import { Icon, type IconName } from '../theme/icons';
import { colors, radius, spacing, touchTarget, type } from '../theme/tokens';

interface Way {
  title: string;
  icon?: IconName;
  onPress: () => void;
}

interface Props {
  /** Shown by name, in their order. What is stored already can't be taken away. */
  files: readonly { name: string; isStored?: boolean }[];
  /** By the place in the list: the same file can have been chosen twice. */
  onRemove: (index: number) => void;
  /** How files are chosen, such as a picture or a document. With none, the list alone shows. */
  ways: readonly Way[];
  /** A chosen file is being made ready, and will be in the list soon. */
  isPreparing?: boolean;
}

/** Files chosen but not sent yet. Pick them with `core/files/picking`, send them with `core/files/uploads`. */
export const Attachments = ({ files, onRemove, ways, isPreparing = false }: Props) => (
  <View style={styles.field}>
    {(files.length > 0 || isPreparing) && (
      <View role="list" aria-label="Attachments" style={styles.files}>
        {files.map(({ name, isStored }, index) => (
          <View key={index} role="listitem" style={[styles.file, index > 0 && styles.next]}>
            <Icon name="attach-file" size={20} color={colors.textSoft} />
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
            {isStored ? (
              <Icon name="check" size={24} color={colors.success} accessibilityLabel="Stored" style={styles.stored} />
            ) : (
              <IconButton label={`Remove ${name}`} onPress={() => onRemove(index)}>
                <Icon name="delete-outline" size={24} color={colors.danger} />
              </IconButton>
            )}
          </View>
        ))}
        {isPreparing && (
          <View style={[styles.file, files.length > 0 && styles.next]}>
            <ActivityIndicator color={colors.accent} accessibilityLabel="Preparing the file" />
          </View>
        )}
      </View>
    )}
    {ways.length > 0 && (
      <View style={styles.ways}>
        {ways.map(({ title, icon, onPress }) => (
          <Button
            key={title}
            type="outline"
            title={title}
            icon={icon && <Icon name={icon} size={20} color={colors.accent} />}
            disabled={isPreparing}
            onPress={onPress}
            containerStyle={styles.way}
          />
        ))}
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.md },
  files: { borderWidth: 1, borderColor: colors.border, borderRadius: radius.md, backgroundColor: colors.surface },
  file: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingLeft: spacing.md,
  },
  next: { borderTopWidth: 1, borderColor: colors.border },
  name: { ...type.body, flex: 1, marginVertical: spacing.sm },
  stored: { paddingHorizontal: spacing.md },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  way: { flexGrow: 1 },
});
