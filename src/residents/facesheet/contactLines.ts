/*
 * Builds the texts of a contact's detail sheet.
 */
import type { FacesheetContact } from '../../core/types/facesheet';
import type { Id } from '../../core/userInfo';

/** Two agencies have words of their own for what a contact is to the resident. */
const words: Record<string, { usual: string; [agency: string]: string }> = {
  'Power Of Attorney': { usual: 'POA/Legal', 161: 'Substitute Decision Maker' },
  'Other Contact': { usual: 'Other Contact', 149: 'Guardian', 161: 'Support Network' },
};

/**
 * A type listed in words takes the agency's entry or else the usual one; other types are shown as
 * they came. Number(null) is 0 and Number(undefined) is NaN, and neither is a key, so no agency
 * also gives the usual word.
 */
export function relationshipLine({ relationship, contactType }: FacesheetContact, agency?: Id | null): string {
  const own = contactType ? words[contactType] : undefined;
  return `${relationship ?? ''} (${own ? (own[Number(agency)] ?? own.usual) : (contactType ?? '')})`;
}

/**
 * The word "null" sent as text counts as missing too.
 */
const isThere = (text: unknown) => Boolean(text) && text !== 'null';

export const orDashes = (text: string | null | undefined): string => (isThere(text) ? String(text) : '---');

export const addressLine = ({ address, city, state, zip }: FacesheetContact): string[] => [
  isThere(address) ? `${address} ` : '---',
  orDashes(city),
  isThere(state) ? `, ${state} ` : '---',
  orDashes(zip),
];
