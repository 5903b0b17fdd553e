/** The browser asks, in its own words, before its reload button or a closed tab throws away what was entered. */
export function askBeforeClosing(isBegun: () => boolean): () => void {
  const ask = (event: BeforeUnloadEvent) => {
    if (isBegun()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}
