import type { PropsWithChildren } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/**
 * A window of its own: on iOS an open modal would cover a plain view. It takes nothing: a screen reader still reaches
 * the screen beneath.
 */
export function NoticeLayer({ children }: PropsWithChildren) {
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>;
}
