import { unescaped, withoutTags } from './markup';
import { tidyText } from './names';

const LONGEST = 60;

/** The first words of a text, which may hold markup. */
function begin(text: unknown): string {
  const plain = tidyText(typeof text === 'string' ? unescaped(withoutTags(text, ' ')) : text);
  return plain.length > LONGEST ? `${plain.slice(0, LONGEST).replace(/\s+\S*$/, '')}…` : plain;
}

/** Tells records apart in one line, for menus and questions: "MR# 302, Tap drips". What is missing is left out. */
export const whichOne = (...parts: readonly unknown[]): string => parts.map(begin).filter(Boolean).join(', ');
