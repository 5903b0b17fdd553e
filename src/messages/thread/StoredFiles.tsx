import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Icon, spacing, Text, touchTarget, type } from '../../core/ui';

interface Props {
  names: readonly (string | null)[] | null | undefined;
  /** Without it the names are only read. */
  onOpen?: (name: string) => void;
}

/** The attachments of what was written, by the names under which they are stored. */
export const StoredFiles = ({ names, onOpen }: Props) =>
  names
    ?.filter((name): name is string => Boolean(name))
    .map((name, index) => (
      <Pressable
        key={index}
        accessibilityRole={onOpen && 'link'}
        disabled={!onOpen}
        onPress={() => onOpen?.(name)}
        style={styles.file}
      >
        <Icon name="attachment" size={22} color={colors.textFaint} />
        <View style={styles.name}>
          <Text style={styles.text}>{name}</Text>
        </View>
      </Pressable>
    ));

const styles = StyleSheet.create({
  file: { minHeight: touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
  text: { ...type.body, color: colors.accent },
});
