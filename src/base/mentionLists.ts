/** Who is mentioned in a note, and the text of a comment. */
import type { Id } from '../core/userInfo';

/** A colleague, role or group as the mention field hands it back. */
export interface Mention {
  type?: string;
  id?: Id | null;
  text?: string;
}

export interface MentionedPeople {
  /** The ids joined by commas. */
  staff: string;
  roles: Id[];
  groups: Id[];
}

export function mentionedPeople(mentions?: readonly Mention[] | null): MentionedPeople {
  const ids = (wanted: string) =>
    (Array.isArray(mentions) ? mentions : []).flatMap(({ type, id }: Mention) => (type === wanted && id ? [id] : []));
  return { staff: ids('staff').join(','), roles: ids('role'), groups: ids('group') };
}

/** The ids of the suggestions whose name stands in the text, in any letter case. */
export function mentionedInText(text: string | null | undefined, suggestions: readonly Mention[]): Id[] {
  if (!text || text.length < 2) return [];
  const searched = text.toLowerCase();
  return suggestions.flatMap(({ id, text: name }) => (id && name && searched.includes(name.toLowerCase()) ? [id] : []));
}

/** "(title) - text" as plain text. A "<" that opens no tag is part of what was written: "pulse <60". */
export const commentText = (title: string, text: string | null | undefined): string =>
  [title && `(${title})`, text]
    .filter(Boolean)
    .join(' - ')
    .replace(/<[a-z/][^>]*>/gi, '')
    .trim()
    .replace(/&#160|&nbsp/gi, ' ');
