/** Small helpers that belong to no feature. */
import { residentWord } from './agencyWords';
import type { Id, UserInfo } from './userInfo';

/** True for nothing, null, NaN, a list or record without members (a date counts as one) and a text of blanks. 0 and false are values. */
export const isEmpty = (value: unknown): boolean =>
  value === undefined ||
  value === null ||
  Number.isNaN(value) ||
  (typeof value === 'object' && Object.keys(value).length === 0) ||
  (typeof value === 'string' && value.trim() === '');

/** True for the empty text and for everything that counts as false. A text of blanks is not empty here. */
export const isEmptyString = (value: unknown): boolean => !value;

/** Ids come as numbers and as texts. No id, and the 0 that stands for none, match nothing. */
export const sameId = (one: Id | null | undefined, other: Id | null | undefined): boolean =>
  one !== undefined && Number(one) !== 0 && String(one) === String(other);

/** A count as it may be shown: a number, or a text of digits. Whatever else a server gives is no count. */
export function countOf(value: unknown): number | undefined {
  if (typeof value === 'string' && /^\d+$/.test(value)) return Number(value);
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
}

interface Resettable {
  reset: (state: { index: number; routes: { name: string; params?: object }[] }) => void;
}

/** Replaces the whole stack by one route, so that "back" can't return to where the user was. */
export function resetAndGo(navigation: Resettable | null | undefined, route: string, data?: unknown): void {
  if (!navigation || isEmptyString(route)) return;
  navigation.reset({ index: 0, routes: [{ name: route, params: { data } }] });
}

/** The agency's word for the people served, as written and in small letters. Kind 0 is the plural. */
export function resLabel(kind: number, profile?: UserInfo | null): { resLabelU: string; resLabelL: string } {
  const word = residentWord(profile ?? undefined, kind);
  return { resLabelU: word, resLabelL: word.toLowerCase() };
}

/** What the agency calls its medication order form. */
export function getPmofLabel(agency: Id | null | undefined, short = true): string {
  if (!agency) return '';
  if (Number(agency) === 161) return 'Order Form';
  if (Number(agency) === 268) return short ? 'POS' : 'Physician Order Sheet';
  return short ? 'PMOF' : 'Physician/Provider Medication Order Form';
}

export const validationMessage = (text: string, minimum: number): true | undefined =>
  text.length >= minimum ? true : undefined;

/** The ids as one text, "3,5". */
export const getInvolvedList = (records?: readonly { id: Id }[] | null): string =>
  (records ?? []).map(({ id }) => id).join(',');

/** The ids of the picked records. The flag's spelling is the records' own. */
export const getSelectedItems = (records?: readonly { id: Id; isSelecetd?: boolean }[] | null): Id[] =>
  (records ?? []).filter(({ isSelecetd }) => isSelecetd === true).map(({ id }) => id);
