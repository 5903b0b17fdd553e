/** A mention's subject holds the record that was commented on and, behind a marker, the comment. */
import { unescaped, withoutTags } from '../../core/markup';

const COMMENT = /<div class=(?:'myWorkCommentsContainer'|"myWorkCommentsContainer")>/;
const NONE = '--';

const plain = (html: string) => unescaped(withoutTags(html, ' '));

/** One line, for the list. */
export const mentionTitle = (subject?: string | null): string =>
  unescaped(withoutTags((subject ?? '').replace(COMMENT, ' ')));

export function mentionParts(subject?: string | null): { title: string; subject: string; comment: string } {
  if (!subject) return { title: '', subject: NONE, comment: NONE };
  const title = plain(subject);
  if (!subject.includes('hey @')) return { title, subject: title, comment: NONE };
  const [about, comment] = subject.split(COMMENT);
  return { title, subject: plain(about), comment: comment === undefined ? NONE : plain(comment) };
}
