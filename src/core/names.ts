/** Every run of white space as one blank, none at the ends. What is no text counts as empty. */
export const tidyText = (text: unknown): string => (typeof text === 'string' ? text.replace(/\s+/g, ' ').trim() : '');

/** A part that is missing, or not there yet, leaves its place empty. */
export const joinedName = (parts: readonly unknown[], by = ' '): string => parts.map(tidyText).join(by);
