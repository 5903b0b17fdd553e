import type { PropsWithChildren } from 'react';

/** A popover is above everything in the page, open modals too. */
export function NoticeLayer({ children }: PropsWithChildren) {
  return (
    <div
      popover="manual"
      ref={(layer) => layer?.showPopover?.()}
      style={{
        position: 'fixed',
        inset: 0,
        width: '100%',
        height: '100%',
        display: 'flex',
        flexDirection: 'column',
        padding: 0,
        border: 0,
        background: 'none',
        pointerEvents: 'none',
      }}
    >
      {children}
    </div>
  );
}
