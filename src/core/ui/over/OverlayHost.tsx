/*
 * Draws what `useOverlays` holds in two groups: entries with the place `screen` stand directly in
 * the host, while those with `notice` share one column inside a `NoticeLayer`. Each node is keyed
 * by its `id`, so it keeps its state when others come or go.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NoticeLayer } from './NoticeLayer';
import { useOverlays } from './overlays';
import { spacing } from '../theme/tokens';

/** Laid once over the root view; alerts, menus, toasts and banners are drawn here. */
export function OverlayHost() {
  const overlays = useOverlays();
  // The larger side inset is used on both sides, which keeps the notices centred: with 0 at the
  // left and 44 at the right, both get 44 plus the spacing.
  const insets = useSafeAreaInsets();
  // With none of them the `NoticeLayer` is not mounted at all.
  const notices = overlays.filter(({ place }) => place === 'notice');
  return (
    <>
      {overlays.map(({ id, place, node }) => place === 'screen' && <Fragment key={id}>{node}</Fragment>)}
      {notices.length > 0 && (
        <NoticeLayer>
          <View
            pointerEvents="box-none"
            style={[
              styles.notices,
              {
                paddingHorizontal: Math.max(insets.left, insets.right) + spacing.md,
                paddingTop: insets.top + spacing.sm,
                paddingBottom: insets.bottom + spacing.xxl,
              },
            ]}
          >
            {notices.map(({ id, node }) => (
              <Fragment key={id}>{node}</Fragment>
            ))}
          </View>
        </NoticeLayer>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  notices: { flex: 1, alignItems: 'center' },
});
