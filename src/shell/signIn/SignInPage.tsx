/*
 * Lays out sign-in content as one centred column inside a pull-to-refresh scroll view, wrapped so
 * that the keyboard pushes it up instead of covering it.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { layout, spacing } from '../../core/ui';
import { RefreshScrollView } from '../../core/ui/lists/RefreshScrollView';

interface SignInPageProps {
  refreshing: boolean;
  onRefresh: () => void;
  children: ReactNode;
}

/** One calm column that begins at the same height, so that nothing jumps when a message or a list appears. */
export function SignInPage({ refreshing, onRefresh, children }: SignInPageProps) {
  const { top } = useSafeAreaInsets();
  // The padding set from this replaces the top part of `padding` in styles.content. A window 800
  // high with a top inset of 40 gives 40 + 80 = 120, whatever the children's height, because the
  // content is not centred vertically.
  const { height } = useWindowDimensions();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      <RefreshScrollView
        refreshing={refreshing}
        onRefresh={onRefresh}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: top + height * 0.1 }]}
      >
        <View style={styles.column}>{children}</View>
      </RefreshScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: layout.screen,
  content: { flexGrow: 1, alignItems: 'center', padding: spacing.xl },
  column: { width: '100%', maxWidth: 420, gap: spacing.xl },
});
