/** What a person may do to a maintenance request. */
import type { Constants } from './constants';
import { sameId } from './helpers';
import type { Id, UserInfo } from './userInfo';

interface Rights {
  permissionsPassed?: boolean;
  /** Right flags by module id and kind. */
  permArrInfo?: Record<number, Record<string, boolean | undefined> | undefined>;
}
type Tables = Pick<typeof Constants, 'APP' | 'TYPE' | 'ROLES'>;

const holds = ({ permissionsPassed, permArrInfo }: Rights, module: number, kind: string): boolean =>
  permissionsPassed === true && permArrInfo?.[module]?.[kind] === true;

/** What may be done to a request, as the rights number it. The log of the work has numbers of its own. */
export const STEP = { open: -1, approve: 0, assign: 2, begin: 3, complete: 4, defer: 5, reject: 6 } as const;

interface Settings {
  /** Rejecting counts as an action. */
  canReject?: boolean;
}

/** Every action but assigning also needs the right to change the status. */
export function havePermission(
  action: Id,
  mode: string,
  rights: Rights,
  { APP, TYPE }: Tables,
  { canReject = false }: Settings = {},
): boolean {
  const modules = new Map<number, number>([
    [STEP.open, APP.MAINTENANCE_REQUEST_OPEN],
    [STEP.approve, APP.MAINTENANCE_REQUEST_APPROVE],
    [STEP.assign, APP.MAINTENANCE_REQUEST_ASSIGN],
    [STEP.begin, APP.MAINTENANCE_REQUEST_IN_PROGRESS],
    [STEP.complete, APP.MAINTENANCE_REQUEST_COMPLETED],
    [STEP.defer, APP.MAINTENANCE_REQUEST_DEFERRED],
    ...(canReject ? [[STEP.reject, APP.MAINTENANCE_REQUEST_REJECT] as const] : []),
  ]);
  const module = modules.get(Number(action));
  if (module === undefined || (mode !== TYPE.VIEW && mode !== TYPE.EDIT)) return false;
  const mayChange = Number(action) === STEP.assign || holds(rights, APP.MAINTENANCE_REQUEST_CHANGE_STATUS, TYPE.EDIT);
  return mayChange && holds(rights, module, mode);
}

/** A request is assigned either to people or to roles; the first assignee tells which. */
export function showMarkDone(
  assignees: { userId?: number | null; roleId?: number | null }[] | null | undefined,
  rights: Rights,
  { APP, TYPE, ROLES }: Tables,
  profile: UserInfo,
): boolean {
  const mayChange = profile.roleId === ROLES.Owner || holds(rights, APP.MAINTENANCE_REQUEST_CHANGE_STATUS, TYPE.EDIT);
  if (!mayChange || !assignees?.length) return false;
  return Number(assignees[0].userId) > 0
    ? assignees.some(({ userId }) => sameId(userId, profile.loginId))
    : assignees.some(({ roleId }) => sameId(roleId, profile.roleId));
}
