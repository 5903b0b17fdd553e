type Listener = (event: { preventDefault(): void }) => void;

/** As much of a screen's navigation as its pages see differently. */
export interface PageNavigation {
  isFocused(): boolean;
  addListener(event: string, listener: Listener): () => void;
}

/**
 * A screen's navigation as one of its pages sees it: a page that isn't shown has no focus. So a screen works as a page,
 * and `onReturn` tells it when it is shown again.
 */
export function pageNavigation<Navigation extends PageNavigation>(navigation: Navigation, isFirst: boolean) {
  let isShown = isFirst;
  const listeners = new Set<[event: string, listener: Listener]>();
  const own: PageNavigation = {
    isFocused: () => isShown && navigation.isFocused(),
    addListener(event, listener) {
      if (event !== 'focus' && event !== 'blur') return navigation.addListener(event, listener);
      const entry: [string, Listener] = [event, listener];
      listeners.add(entry);
      const stop = navigation.addListener(event, (told) => isShown && listener(told));
      return () => {
        stop();
        listeners.delete(entry);
      };
    },
  };
  return {
    navigation: Object.assign(Object.create(navigation) as Navigation, own),
    /** Tells the page when it comes to the front or leaves it; nothing when it stays where it is. */
    show(next: boolean) {
      if (next === isShown) return;
      isShown = next;
      const event = next ? 'focus' : 'blur';
      for (const [wanted, listener] of [...listeners]) if (wanted === event) listener({ preventDefault() {} });
    },
  };
}
