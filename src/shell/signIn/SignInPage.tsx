import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, spacing } from '../../core/ui';
import { RefreshScrollView } from '../../core/ui/RefreshScrollView';

interface SignInPageProps {
  refreshing: boolean;
  onRefresh: () => void;
  children: ReactNode;
}

/** One calm column, in the middle of whatever is wider than a phone. */
export function SignInPage({ refreshing, onRefresh, children }: SignInPageProps) {
  const { top } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      <RefreshScrollView
        refreshing={refreshing}
        onRefresh={onRefresh}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: top + spacing.xl }]}
      >
        <View style={styles.column}>{children}</View>
      </RefreshScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
  column: { width: '100%', maxWidth: 420, gap: spacing.xl },
});
