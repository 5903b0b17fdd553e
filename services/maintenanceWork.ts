/** The work on maintenance requests: who is given it, how it goes on, and who is told. */
import type { Assignee, Assignment } from '../src/maintenance/types';
import { isoMinute, isoMoment } from './clock';
import { Refusal } from './http/answer';
import {
  anything,
  emptyList,
  filled,
  flag,
  id,
  list,
  matching,
  nullable,
  number,
  oneOf,
  optional,
  record,
  text,
} from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { changed, findRequest, plannedMoment, REFERENCE_TYPE, wallMoment } from './maintenance';
import { staffName } from './programs';
import type { Work } from './seeds/maintenance';
import { fullName } from './seeds/people';
import type { State, User } from './state';

/**
 * Many fields take one fixed value, so a form that strays from it is refused rather than half
 * understood. What really varies is who is assigned, the kind, the due date and the ids.
 */
const task = record({
  aAddress: nullable(() => null),
  assignedto: list(id),
  assigntype: oneOf(1, 2, 3),
  description: nullable(() => null),
  duedate: nullable(plannedMoment),
  id,
  locIdList: list(id),
  location_Id: oneOf(0),
  pattern: oneOf('5', 5),
  referenceType_Id: oneOf(REFERENCE_TYPE),
  reference_Id: id,
  resIdList: emptyList,
  resident_Id: oneOf(0),
  schedule: list(record({ isDueBy: oneOf(false), pattern: oneOf(5) })),
  isDueBy: oneOf(false),
  showOnCareTracker: oneOf(1),
  timetype: oneOf(0),
  title: oneOf('Maintenance Request'),
  isTask: flag,
  servicePrompts: emptyList,
  serviceReadings: emptyList,
  service_ProivedBy: oneOf(1),
  servicesToBeProvided: emptyList,
  support_Id: oneOf(0),
});

/**
 * Hands out the work of a request, or hands it out anew. Both come through the same route and
 * differ in whether the request has work already.
 */
function assign({ state, user, body, id: idOf }: Call<ReturnType<typeof task>>): { id: number } {
  const request = findRequest(state, body.reference_Id);
  const before = request.work;
  // The id in the path, the one in the body and the stored one must agree, with 0 standing for no
  // task yet. Once the work has id 41, a screen that still sends 0 is refused instead of replacing
  // that work unawares.
  if (idOf('task') !== body.id || body.id !== (before?.id ?? 0)) throw new Refusal(400, 'this is another task');
  if (body.assignedto.length === 0) throw new Refusal(400, 'nobody is assigned');
  const now = isoMinute(state.clock.now());
  // Id, schedule and log survive a new assignment, so logWork and takeBackWork still find the
  // steps already taken. Kind, assignees and due date are replaced as a whole; without a duedate
  // the old one is dropped.
  const own: Work = {
    id: before?.id ?? state.nextId(),
    scheduleId: before?.scheduleId ?? state.nextId(),
    kind: body.assigntype,
    assignees: body.assignedto,
    dueDate: body.duedate ? isoMoment(body.duedate) : '',
    log: before?.log ?? [],
    by: fullName(user),
    on: now,
  };
  request.work = own;
  // Spreading a null adds no keys, so each entry holds just the pair that fits its kind: for role
  // 7, roleId and roleName and nothing of users or vendors.
  const assignments = assignees(state, own).map(
    ({ staffName: userName, userId, roleId, roleName, vendorId, vendorName }) => ({
      ...(userId && { userId, userName: userName! }),
      ...(roleId && { roleId, roleName: roleName! }),
      ...(vendorId && { vendorId, vendorName: vendorName! }),
    }),
  );
  // Turns "2024-03-05T14:30:00" into "2024-03-05 14:30". An empty due date stays empty.
  const adhocDate = own.dueDate.slice(0, 16).replace('T', ' ');
  if (before) changed(state, user, request, 'TaskReAssignmentEvent', { newAssignments: assignments, adhocDate });
  else changed(state, user, request, 'TaskAssignmentEvent', { assignments, adhocDate });
  return { id: own.id };
}

/**
 * Each row carries the full set of keys, with null in those that don't fit the kind. Both the
 * history entry in assign and the answer of assignment are built on this.
 */
function assignees(state: State, { kind, assignees: ids }: Work): Assignee[] {
  const nobody = {
    roleId: null,
    userId: null,
    vendorId: null,
    vendorTypeId: null,
    staffName: null,
    roleName: null,
    vendorName: null,
  };
  return ids.map((one) => {
    if (kind === 1) return { ...nobody, userId: one, staffName: staffName(state, one) };
    if (kind === 2) return { ...nobody, roleId: one, roleName: state.roles.find(({ id }) => id === one)?.text ?? '' };
    // Reached for vendors, the remaining kind. The vendor must exist in the state, since there is
    // no fallback as there is for a role's name.
    const { vendorTypeId, vendorName } = state.vendors.find(({ id }) => id === one)!;
    return { ...nobody, vendorId: one, vendorTypeId, vendorName };
  });
}

function assignment({ state, id: idOf }: Call<undefined>): Assignment {
  // The path holds the id of the work, not that of the request, so the requests are searched by
  // their work.
  const work = state.maintenanceRequests.find((one) => one.work?.id === idOf('task'))?.work;
  if (!work) throw new Refusal(404, 'there is no such task');
  // Gives the ids to the one list that fits the kind and leaves the other two empty.
  const of = (kind: number) => (work.kind === kind ? work.assignees : []);
  return {
    assignedto: assignees(state, work),
    assignedtoRole: of(2),
    assignedtoUser: of(1),
    assignedtoVendor: of(3),
    schedule: work.dueDate ? [{ dueDate: work.dueDate }] : [],
    updateByName: work.by,
    updatedOn: work.on,
  };
}

const email = record({
  MaintenanceRequestId: id,
  Description: oneOf('MR Assigned Alert'),
  Area: nullable(text),
  Priority: oneOf('Normal'),
  LockBoxCode: text,
  NeededBy: nullable(text),
  RequestNumber: oneOf(0),
  ProgramId: id,
  ProgramName: filled,
  ProgramAddress: filled,
  RequestedBy: filled,
  EmailIds: list(nullable(filled)),
  vendors: list(record({ vendorId: id, name: filled, email: nullable(filled) })),
  DocumentsList: optional(list(anything)),
});

/**
 * A plain object rather than a finished check, so that the routes below can spread it and add
 * fields of their own.
 */
const push = {
  id,
  programId: id,
  program: filled,
  description: filled,
  requestType: id,
  requestTypeName: text,
  priority: number,
  neededBy: nullable(text),
  requestedOn: filled,
  requestedById: id,
  requestedBy: filled,
  updatedOn: filled,
  updatedBy: filled,
};
/**
 * Follows the rows that assignees gives out, with the vendor's email and type in addition.
 */
const assignee = record({
  roleId: nullable(id),
  userId: nullable(id),
  vendorId: nullable(id),
  vendorTypeId: nullable(id),
  staffName: nullable(filled),
  roleName: nullable(filled),
  vendorName: nullable(filled),
  vendorEmail: optional(nullable(filled)),
  vendorType: nullable(() => null),
});

/** A step of the work, sent to the tasks' own log. Gives nothing when the task is no maintenance request's. */
export function logWork(
  state: State,
  user: User,
  { TaskId, ScheduleId, StatusId }: { TaskId: number; ScheduleId: number; StatusId: number },
): { id: number } | undefined {
  const request = state.maintenanceRequests.find(({ work }) => work?.id === TaskId);
  if (!request?.work) return undefined;
  // A known task with a foreign schedule is refused, unlike an unknown task, which may belong to
  // somebody else and is left to the caller.
  if (request.work.scheduleId !== ScheduleId) throw new Refusal(400, 'the task has no such schedule');
  const step = { id: state.nextId(), statusId: StatusId };
  // The new step goes to the front, because shownStatus and takeBackWork read the current status
  // from index 0.
  request.work.log = [step, ...request.work.log];
  changed(state, user, request, 'TaskStatusChangeEvent', { statusId: StatusId });
  return step;
}

/** Tells whether there was such a step. */
export function takeBackWork(state: State, user: User, logId: number): boolean {
  const request = state.maintenanceRequests.find(({ work }) => work?.log.some((one) => one.id === logId));
  if (!request?.work) return false;
  request.work.log = request.work.log.filter((one) => one.id !== logId);
  // The step taken back need not be the newest, so the status is read afresh from what is left.
  // With the log empty it is 2, the same fallback as in shownStatus.
  changed(state, user, request, 'TaskStatusUndoEvent', { statusId: request.work.log[0]?.statusId ?? 2 });
  return true;
}

/**
 * The invoke2 routes check what they are sent and answer true; they change nothing in the state.
 */
export const maintenanceWorkRoutes: Route[] = [
  post('/main/api/maintenance-request/send-email-to-vendor', email, ({ state, user, body }) => {
    // Joining writes a null as nothing, so a vendor without an address still holds its place:
    // [null, "a"] gives ",a" on both sides. The order must be the same too.
    if (body.EmailIds.join() !== body.vendors.map((one) => one.email).join())
      throw new Refusal(400, 'EmailIds and vendors differ');
    const request = findRequest(state, body.MaintenanceRequestId);
    // No mail goes out from here. The history entry is the whole effect, and it keeps the vendors'
    // names without their addresses.
    changed(state, user, request, 'OnEmailSentToVendorsEvent', { vendors: body.vendors.map(({ name }) => ({ name })) });
    return true;
  }),
  post('/main/api/core-task/check-duplicate-and-create/:task/1', task, assign),
  get('/main/api/core-task/view/:task', assignment),
  post('/main/api/task-tracker/undo/:archive/:schedule', optional(anything), ({ state, user, id: idOf }) => {
    // Both ids have to fit the same archive entry.
    const request = state.maintenanceRequests.find(
      ({ archive }) => archive?.id === idOf('archive') && archive.scheduleId === idOf('schedule'),
    );
    if (!request) throw new Refusal(404, 'the archive has no such entries');
    // With the entry gone, the request is back in lists that leave out archived ones.
    request.archive = undefined;
    changed(state, user, request, 'TaskUnArchiveEvent');
    return true;
  }),
  post('/main/api/invoke2/mr-status-change/', record({ ...push, status: oneOf(0, 10, 11) }), () => true),
  post(
    '/main/api/invoke2/mr-marked-done/',
    record({ ...push, comments: text, completedOnDate: filled, completedOnTime: wallMoment }),
    () => true,
  ),
  post('/main/api/invoke2/mr-assigned/:program', record({ ...push, assignedto: list(assignee) }), () => true),
  post('/main/api/invoke2/mr-urgent/:program', record(push), () => true),
  post(
    '/main/api/invoke2/commentmention',
    record({ body: filled, notify: matching(/^\d+(,\d+)*$/, 'ids with commas between'), subject: filled }),
    () => true,
  ),
];
