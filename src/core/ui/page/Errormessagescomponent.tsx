import { StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';
import { colors } from '../theme/tokens';

/** The red line in a screen's own layout; nothing while there is no text. */
export function Errormessagescomponent({ errormessageshow }: { errormessageshow?: string | false | null }) {
  if (!errormessageshow) return null;
  return (
    <View role="alert" style={styles.box}>
      <Text style={styles.text}>{errormessageshow}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 10 },
  text: { fontSize: 15, lineHeight: 21, color: colors.danger },
});
