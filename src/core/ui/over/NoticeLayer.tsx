import type { PropsWithChildren } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/** A window of its own: on iOS an open modal would cover a plain view. */
export function NoticeLayer({ children }: PropsWithChildren) {
  return <FullWindowOverlay>{children}</FullWindowOverlay>;
}
