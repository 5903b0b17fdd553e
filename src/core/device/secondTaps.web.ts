const controlOf = (target: EventTarget | null) =>
  target instanceof Element ? (target.closest('[role],[tabindex],a,button,input,textarea') ?? target) : target;

/**
 * In a browser a screen is gone at once: the second tap on "Save" would press what has come up in its place. A tap
 * counts only on the control on which its row of quick taps began.
 */
export function ignoreSecondTaps(): void {
  let last: EventTarget | null = null;
  const judge = (event: MouseEvent) => {
    const control = controlOf(event.target);
    if (event.detail > 1 && control !== last) {
      event.preventDefault();
      event.stopPropagation();
    } else last = control;
  };
  document.addEventListener('click', judge, true);
}
