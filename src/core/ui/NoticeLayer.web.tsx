/*
 * Fixes its children over the whole window, above the modals; clicks pass through wherever a child
 * does not set `pointerEvents` itself.
 */
import type { PropsWithChildren } from 'react';

/** The browser's modals lie at 9999. */
export function NoticeLayer({ children }: PropsWithChildren) {
  return (
    <div style={{ position: 'fixed', inset: 0, zIndex: 10000, display: 'flex', flexDirection: 'column', pointerEvents: 'none' }}>
      {children}
    </div>
  );
}
