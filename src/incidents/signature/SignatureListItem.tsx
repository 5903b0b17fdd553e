/*
 * Draws the card of a kept signature, with its picture, signer, role and date, and a pale card of
 * the same build for the time of loading.
 */
import { StyleSheet, View } from 'react-native';
import { formatDateTimeToString, toDateOrNull } from '../../core/datetime';
import { colors, Icon, IconButton, layout, shadows, spacing, Text, type, ViewablePicture } from '../../core/ui';
import type { LocalSignatureRecord } from './heldSignature';

interface Props {
  item: LocalSignatureRecord;
  /**
   * Left out when the person may not delete, and then there is no delete button.
   */
  onRemove?: () => void;
}

/**
 * eSignature lacks the "data:" in front, so it is added here: "image/png;base64,…" becomes a
 * complete image address. The date may be a Date or a text read back from the phone, so it is
 * tried with toDateOrNull first, and one that gives null shows as "--" instead of being formatted.
 */
export const SignatureListItem = ({ item, onRemove }: Props) => (
  <View style={styles.card}>
    <ViewablePicture
      source={{ uri: `data:${item.eSignature}` }}
      title={`Signature of ${item.name}`}
      resizeMode="contain"
      style={styles.image}
    />
    <View style={styles.facts}>
      <Text style={type.bodyStrong}>{item.name}</Text>
      <Text style={styles.soft}>{item.roleName ? `(${item.roleName})` : '-- -- --'}</Text>
      <Text style={styles.soft}>{toDateOrNull(item.date) ? formatDateTimeToString(item.date) : '--'}</Text>
    </View>
    {onRemove && (
      <IconButton label="Delete Signature" onPress={onRemove}>
        <Icon name="delete" size={22} color={colors.danger} />
      </IconButton>
    )}
  </View>
);

/** Its place while it is being read. */
export const ShimmerSignature = () => (
  <View style={[styles.card, styles.pale]}>
    <View style={[styles.bar, styles.barImage]} />
    <View style={styles.facts}>
      {[0, 1, 2].map((line) => (
        <View key={line} style={styles.bar} />
      ))}
    </View>
  </View>
);

/**
 * barImage stands after bar in the style list, so its width and height win while the colour and
 * corners of bar remain. Its size is close to that of image, which keeps the card from jumping
 * much when the signature arrives.
 */
const styles = StyleSheet.create({
  card: {
    ...layout.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginBottom: spacing.md,
    boxShadow: shadows.resting,
  },
  image: { width: 100, height: 72 },
  facts: { flex: 1, gap: spacing.xs },
  soft: { ...type.small, color: colors.textSoft },
  pale: { opacity: 0.3 },
  bar: { width: '86%', height: 15, borderRadius: 3, backgroundColor: colors.borderStrong },
  barImage: { width: 110, height: 70 },
});
