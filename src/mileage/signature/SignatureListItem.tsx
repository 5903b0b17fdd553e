/*
 * Draws one signature as a card: the signer's name and title, the picture below, and a delete
 * button if the caller allows it. It keeps no state and hands the id to the caller, who asks for
 * confirmation and deletes.
 */
import { StyleSheet, View } from 'react-native';
import { tidyText } from '../../core/names';
import { colors, Icon, IconButton, layout, spacing, Text, type, ViewablePicture } from '../../core/ui';
import type { TripSignature } from '../types';

interface Props {
  item: TripSignature;
  isDeleteAllowed: boolean;
  deleteSignature: (id: number) => void;
}

export const SignatureListItem = ({ item, isDeleteAllowed, deleteSignature }: Props) => {
  // Tidied once, because the text, the delete button's label and the picture's title all use it.
  const name = tidyText(item.name);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text style={type.bodyStrong}>{name}</Text>
          <Text style={styles.title}>{item.title ? `(${item.title})` : 'No title found'}</Text>
        </View>
        {isDeleteAllowed && (
          <IconButton label={`Delete the signature of ${name}`} onPress={() => deleteSignature(item.id!)}>
            <Icon name="delete" size={26} color={colors.danger} />
          </IconButton>
        )}
      </View>
      <ViewablePicture
        source={item.signedPath ? { uri: item.signedPath } : undefined}
        title={`Signature of ${name}`}
        resizeMode="contain"
        style={styles.image}
      />
    </View>
  );
};

/**
 * The picture has a fixed height, so cards keep their size while images are loading or when an
 * address is missing.
 */
const styles = StyleSheet.create({
  card: { ...layout.card, gap: spacing.md, marginHorizontal: spacing.md, marginTop: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  title: { ...type.body, color: colors.textSoft },
  image: { width: '100%', minWidth: 250, height: 250 },
});
