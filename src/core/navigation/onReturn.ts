interface FocusEvents {
  addListener(event: 'blur' | 'focus', listener: () => void): () => void;
}

/** Calls back each time the user returns to a screen, not when it first opens. Gives the way to stop. */
export function onReturn(navigation: FocusEvents, action: () => void): () => void {
  let wasLeft = false;
  const stops = [
    navigation.addListener('blur', () => {
      wasLeft = true;
    }),
    navigation.addListener('focus', () => {
      if (wasLeft) action();
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
