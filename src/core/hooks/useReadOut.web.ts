import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { focusOn } from './focusOn';

const elementOf = (ref: RefObject<View | null>) => ref.current as unknown as HTMLElement | null;

/** Whether somebody is at a field or button, and not just anywhere on the page. */
const isSomewhere = (around: HTMLElement) => !document.activeElement?.contains(around);

/** A new window. Its backdrop has the focus unless a field in it has taken it. */
export function useWindowReadOut(
  isShown: boolean,
  backdrop: RefObject<View | null>,
  panel: RefObject<View | null>,
): void {
  useEffect(() => {
    if (!isShown || !backdrop.current || document.activeElement !== elementOf(backdrop)) return;
    const named = elementOf(panel)?.querySelector<HTMLElement>('[role=dialog],[role=alertdialog],[role=menu],h1');
    if (named) focusOn(named);
  }, [isShown, backdrop, panel]);
}

const headingShown = () =>
  [...document.querySelectorAll('h1')].find((one) => one.getClientRects().length > 0 && !one.closest('[inert]'));

/** How often and how long the heading is waited for: the code, the data or a closing menu can hold it up. */
const EVERY = 100;
const LONGEST = 10_000;

/** A screen that has come to the front, unless somebody has gone on meanwhile. */
export function useScreenReadOut(isShown: boolean): void {
  useEffect(() => {
    if (!isShown) return;
    const stop = () => {
      clearInterval(look);
      clearTimeout(end);
      document.removeEventListener('keydown', stop, true);
      document.removeEventListener('pointerdown', stop, true);
    };
    const look = setInterval(() => {
      const heading = headingShown();
      if (!heading || isSomewhere(heading)) return;
      stop();
      focusOn(heading);
    }, EVERY);
    const end = setTimeout(stop, LONGEST);
    document.addEventListener('keydown', stop, true);
    document.addEventListener('pointerdown', stop, true);
    return stop;
  }, [isShown]);
}

/** The next step of a form: the button that led to it is gone. */
export function useStepReadOut(step: number, marker: RefObject<View | null>): void {
  const last = useRef(step);
  useEffect(() => {
    if (last.current === step) return;
    last.current = step;
    const element = elementOf(marker);
    if (element && !isSomewhere(element)) focusOn(element);
  }, [step, marker]);
}
