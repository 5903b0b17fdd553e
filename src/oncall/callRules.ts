/** What calls, people and types mean to the log. */
import { getNonDeletedItems } from '../core/onCallLog/helpers';
import type { Id } from '../core/userInfo';
import type { AssignedResidentRow, CallTypeItem, CallTypeTree, StaffListRow } from './types';

/** Stands for a call that is about none of the people served. */
export const NOBODY: AssignedResidentRow & { residentName: string } = { residentId: 0, residentName: 'N/A' };

/** Some answers give the mark as a text. */
export const getActiveStaffList = (staff?: readonly StaffListRow[] | null): StaffListRow[] =>
  (staff ?? []).filter(({ isActive }) => isActive === true || isActive === 'true');

/** All that belong to a type, withdrawn ones too: old calls have them. */
export const subTypesOf = (tree: CallTypeTree | null | undefined, type?: CallTypeItem): CallTypeItem[] =>
  type ? (tree?.child ?? []).filter(({ parentID }) => parentID === type.id) : [];

/** A type whose sub types are all withdrawn asks for none. */
export const needsSubType = (tree: CallTypeTree | null | undefined, type?: CallTypeItem): boolean =>
  getNonDeletedItems(subTypesOf(tree, type)).length > 0;

const PERSONAL_SUPPORT = { id: '67700', previousID: '27' };

/** Others are told of such a call at once, and it is always about somebody. */
export const isPersonalSupport = (type?: { id: Id; previousID?: Id | null }): boolean =>
  type !== undefined &&
  (String(type.id) === PERSONAL_SUPPORT.id || String(type.previousID) === PERSONAL_SUPPORT.previousID);

/** "11, 19" as ids. Nobody has none. */
export const peopleIn = (ids: string | number | null | undefined): string[] =>
  String(ids ?? '')
    .split(',')
    .map((id) => id.trim())
    .filter((id) => id !== '' && id !== String(NOBODY.residentId));
