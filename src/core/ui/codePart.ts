/** Code that is read when it is first needed. On a bad connection that can fail, and be tried again. */
import { useSyncExternalStore } from 'react';
import { startAnew } from '../device/startAnew';
import { errorText } from '../errorText';
import { useLate } from '../hooks/useLate';
import { confirm } from './over/dialogs';

interface Reading<Code> {
  code?: Code;
  isLost: boolean;
}

/** All who need the same part wait for it together. */
export function codePart<Code>(load: () => Promise<Code>) {
  let now: Reading<Code> = { isLost: false };
  let tries = 0;
  const waiting = new Set<() => void>();
  const change = (next: Reading<Code>) => {
    now = next;
    waiting.forEach((draw) => draw());
  };
  const read = () => {
    tries += 1;
    if (now.isLost) change({ isLost: false });
    load().then(
      (code) => change({ code, isLost: false }),
      (error) => {
        console.log('A part of the app could not be loaded:', errorText(error));
        if (!now.code) change({ isLost: true });
      },
    );
  };
  return {
    now: () => now,
    follow: (draw: () => void) => {
      if (!now.code && (tries === 0 || (now.isLost && waiting.size === 0))) read();
      waiting.add(draw);
      return () => void waiting.delete(draw);
    },
    /** What fails twice may have been replaced on the server by newer code, which only a new start brings. */
    retry: async () => {
      const mayStart = () => confirm('Load the app anew?', 'What you have typed but not saved will be lost.');
      if (tries < 2 || !(await startAnew(mayStart))) read();
    },
  };
}

export type CodePart<Code> = ReturnType<typeof codePart<Code>>;

/** The code once it is there. Nobody waits for it without end. */
export function useCodePart<Code>({ follow, now, retry }: CodePart<Code>) {
  const { code, isLost } = useSyncExternalStore(follow, now, now);
  const isLate = useLate(!code && !isLost);
  return { code, isLost: !code && (isLost || isLate), retry };
}
