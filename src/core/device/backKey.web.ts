/** A browser has no such key; its back button leaves a screen as a gesture does. */
export const onBackKey = (_action: () => void) => () => {};
