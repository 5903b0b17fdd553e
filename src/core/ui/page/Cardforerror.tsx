import { StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';

/** Stands in place of a screen that can't draw itself. */
export const Cardforerror = ({ msg }: { msg: string }) => (
  <View role="alert" style={styles.card}>
    <Text style={styles.message}>{msg}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { flex: 1, marginHorizontal: 12, marginTop: 20, marginBottom: 30, backgroundColor: '#f4f8fd' },
  message: { marginTop: '20%', fontSize: 24, textAlign: 'center' },
});
