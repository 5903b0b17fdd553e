/** Two taps of one finger lie nearer to each other than two controls ever do, and follow faster than anybody aims. */
const NEAR = 24;
const SOON = 350;

const controlOf = (target: EventTarget | null) =>
  target instanceof Element ? (target.closest('[role],[tabindex],a,button,input,textarea') ?? target) : target;

/** Browsers count the clicks of a mouse, but most of them no taps. */
const isRepeated = (first: PointerEvent, next: PointerEvent) =>
  next.pointerType === 'touch'
    ? next.timeStamp - first.timeStamp < SOON &&
      Math.hypot(next.clientX - first.clientX, next.clientY - first.clientY) < NEAR
    : next.detail > 1;

/**
 * In a browser a screen is gone at once: the second tap on "Save" would press what has come up in its place. A quick
 * second tap on the same spot counts only when it meets the same control.
 */
export function ignoreSecondTaps(): void {
  let last: { event: PointerEvent; control: EventTarget | null } | undefined;
  const judge = (event: PointerEvent) => {
    const control = controlOf(event.target);
    if (last && control !== last.control && isRepeated(last.event, event)) {
      event.preventDefault();
      event.stopPropagation();
    } else last = { event, control };
  };
  document.addEventListener('click', judge as (event: MouseEvent) => void, true);
}

export const SECOND_TAPS_ARRIVE = false;
export const noteUncovered = (): void => {};
export const isSecondTap = (): boolean => false;
