/**
 * In a browser only what has the focus is read out, and the keyboard goes on from there. This is for what is no button: a
 * late Enter would press it.
 */
export function focusOn(element: HTMLElement): void {
  element.tabIndex = -1;
  element.style.outline = 'none';
  // Left, it is no stop any more: a window's keys would go round to it instead of to its last button.
  element.onblur = () => {
    if (document.activeElement !== element) element.removeAttribute('tabindex');
  };
  // Nor does it scroll when a window that closes hands the focus back: the reader may be further down by then.
  element.focus = () => HTMLElement.prototype.focus.call(element, { preventScroll: true });
  element.focus();
}
