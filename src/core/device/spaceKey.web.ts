const PRESSED = new Set(['checkbox', 'radio', 'switch', 'tab', 'option']);

/** By itself Space presses only buttons: boxes and choices would scroll the page instead. */
export function pressBySpace(): void {
  document.addEventListener('keydown', (event) => {
    const { key, target, repeat } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !PRESSED.has(target.getAttribute('role') ?? '')) return;
    event.preventDefault();
    if (!repeat) target.click();
  });
}
