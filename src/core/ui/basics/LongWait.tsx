import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLate } from '../../hooks/useLate';
import { Button } from './Button';
import { Text } from './Text';
import { colors, spacing, type } from '../theme/tokens';

/** Below a loader: on a dead network it would turn without end, and there is no list yet that could be pulled. */
export function LongWait({ onRetry }: { onRetry: () => void }) {
  const [attempt, setAttempt] = useState(0);
  const isLate = useLate(true, attempt);
  if (!isLate) return null;
  const retry = () => {
    setAttempt(attempt + 1);
    onRetry();
  };
  return (
    <View role="alert" style={styles.late}>
      <Text style={styles.text}>This takes longer than usual.</Text>
      <Button type="outline" title="Try again" onPress={retry} />
    </View>
  );
}

const styles = StyleSheet.create({
  late: { alignItems: 'center', gap: spacing.md, padding: spacing.xxl },
  text: { ...type.body, textAlign: 'center', color: colors.textSoft },
});
