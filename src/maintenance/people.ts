/** Who can be given a request, and how the list of them is narrowed to roles. */
import { compareBy } from '../base/rows';
import type { StaffName } from '../core/types/people';

/** The active staff of one role, by last name. */
export const staffOfRole = (all: readonly StaffName[], roleId: number | ''): StaffName[] =>
  roleId === ''
    ? [...all]
    : all.filter(({ role_Id, isActive }) => isActive && String(role_Id) === String(roleId)).sort(compareBy('lastName'));

/** Only who has a sign-in to this app can be given work. */
const canBeAssigned = ({ isActive, isTlvUser }: StaffName): boolean => isActive && isTlvUser;

/** Role after role, in the order in which they were chosen; everybody without one. */
export const staffOfRoles = (all: readonly StaffName[], roles: readonly { roleId: number }[]): StaffName[] =>
  (roles.length ? roles.flatMap(({ roleId }) => staffOfRole(all, roleId)) : all).filter(canBeAssigned);
