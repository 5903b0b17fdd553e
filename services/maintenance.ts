/** Maintenance requests: raised, approved, handed out, worked on. What one screen does shows on all others. */
import type { HistoryLogEntry, MrDetails, MrRow } from '../src/maintenance/types';
import { isoDay, isoMinute, isoMoment, isoTime } from './clock';
import { Refusal } from './http/answer';
import {
  type Check,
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
  twoForms,
} from './http/checks';
import { type Call, del, get, post, type Route } from './http/routes';
import { contactOf, homeOf, withChildren } from './programs';
import type { MaintenanceRequest } from './seeds/maintenance';
import { fullName } from './seeds/people';
import type { State, User } from './state';

/**
 * The list body must ask for exactly this many rows, so requestList can cut its pages by the
 * constant and ignore recordsPerPage.
 */
const PAGE = 20;
/** Of maintenance requests, among tasks and reviews of many kinds. */
export const REFERENCE_TYPE = 8;
/**
 * Approved is 0 and so falsy, while an undecided request has null. Compare a status with ===,
 * since a test for truth would mix the two up.
 */
const APPROVED = 0;
const REJECTED = 6;

/**
 * Returns the stored object itself, not a copy: callers change a request by assigning to what they
 * get here.
 */
export function findRequest(state: State, requestId: number): MaintenanceRequest {
  const found = state.maintenanceRequests.find((one) => one.id === requestId);
  if (!found) throw new Refusal(404, 'there is no such request');
  return found;
}

/** Each change stands in the history, the newest first. */
export function changed(
  { clock }: State,
  user: User,
  request: MaintenanceRequest,
  event: string,
  integrationEvent: HistoryLogEntry['integrationEvent'] = {},
) {
  // The stamp goes onto the request first and is then copied into the entry, so the details and
  // the newest history entry name the same person and minute. The default for integrationEvent
  // applies to undefined alone; the null that addRequest passes stays null.
  request.changedBy = fullName(user);
  request.changedOn = isoMinute(clock.now());
  request.history.unshift({
    actionType: `MaintenanceRequest${event}`,
    createdByName: request.changedBy,
    createdOn: request.changedOn,
    integrationEvent,
  });
}

/** The codes by which the list is filtered. */
function shownStatus({ status, work }: MaintenanceRequest): number {
  // A rejection outranks any work already handed out, and a status that is neither approval nor
  // rejection, null included, is shown as -1.
  if (status === REJECTED) return REJECTED;
  if (status !== APPROVED) return -1;
  if (!work) return APPROVED;
  // The log has its newest step first, so index 0 is the current one. A log with status ids 10,
  // then 1, gives 3. An empty log, or an id outside the map, falls back to 2: handed out, with
  // none of the mapped steps as its latest.
  return { 10: 3, 1: 4, 11: 5 }[work.log[0]?.statusId] ?? 2;
}

/**
 * The assignees are bare ids whose meaning depends on the kind: 1 for users, 2 for roles. With
 * kind 2 and assignee 7 the row is userId 0, roleId 7; with any other kind both are 0. A request
 * without work gives an empty list.
 */
const taskOf = ({ work }: MaintenanceRequest): MrRow['objService'] =>
  work
    ? [
        {
          service_Id: work.id,
          serviceStaff: work.assignees.map((one) => ({
            userId: work.kind === 1 ? one : 0,
            roleId: work.kind === 2 ? one : 0,
          })),
          serviceSchedule: [{ schedule_Id: work.scheduleId, careTrackerLog: work.log }],
        },
      ]
    : [];

/**
 * The part that list rows and the full record have in common. Names and titles are looked up at
 * each reading, so a renamed staff member shows in old requests too, and a missing one gives empty
 * text.
 */
function shared(state: State, request: MaintenanceRequest) {
  const requester = state.staff.find((one) => one.id === request.requestedBy);
  const { id: requestId, programId, requestedDate, priority, description, requestNumber, status } = request;
  return {
    id: requestId,
    programId,
    requestedDate,
    reqFirstName: requester?.firstName ?? '',
    reqLastName: requester?.lastName ?? '',
    requestTypeName: state.requestTypes.find((one) => one.id === request.requestType)?.title ?? '',
    priority,
    description,
    requestNumber,
    status,
    isArchivedTask: Boolean(request.archive),
    objService: taskOf(request),
  };
}

/**
 * The assertion relies on stored requests naming existing programs. addRequest checks this before
 * it stores one; seeded requests must keep to it as well.
 */
const programOf = (state: State, programId: number) => state.programs.find((one) => one.id === programId)!;

function asRecord(state: State, request: MaintenanceRequest): MrDetails {
  const program = programOf(state, request.programId);
  const [firstName, lastName] = request.changedBy.split(' ');
  return {
    ...shared(state, request),
    title: program.title,
    ...contactOf(program),
    requestedBy: request.requestedBy,
    requestType: request.requestType,
    neededDate: request.neededDate,
    area: request.area,
    lockBoxCode: request.lockBoxCode,
    requestorMobile: request.requestorMobile,
    isArchived: Boolean(request.archive),
    taskArchiveId: request.archive?.id ?? null,
    updatedOn: request.changedOn,
    firstName,
    lastName,
    reasonForDelay: request.reasonForDelay,
    scheduleDate: request.scheduleDate,
    documentsList: request.documents,
  };
}

/**
 * Empty text passes and means that this side of the date range is open.
 */
const day = matching(/^(\d\d\/\d\d\/\d{4})?$/, 'a day or empty');
const chosen: Check<number | ''> = (value, name) => (value === '' ? '' : id(value, name));

const listBody = record({
  DateFilterType: oneOf(1, 2),
  Priority: oneOf('', '3', '1'),
  fromDate: day,
  ohId: chosen,
  recordsPerPage: oneOf(PAGE),
  requestedBy: chosen,
  skip: number,
  toDate: day,
  urgent: oneOf(''),
  roleId: id,
  staffId: id,
  RequestType: optional(id),
  Status: optional(matching(/^-?\d(,-?\d)*$/, 'codes with commas between')),
  Statuses: optional(list(number)),
  showArchived: optional(flag),
});

/**
 * A request must meet every criterion that is set. The order of the stored list is kept, which
 * puts newly added requests first.
 */
function requestList({ state, body }: Call<ReturnType<typeof listBody>>): MrRow[] {
  const { DateFilterType, Priority, fromDate, toDate, ohId, requestedBy, roleId, staffId, Statuses, skip } = body;
  // The same codes come twice, as text and as a list, and must agree in order too: "3,4" fits [3,
  // 4] but not [4, 3]. Leaving out both is fine.
  if ((body.Status ?? '') !== (Statuses ?? []).join()) throw new Refusal(400, 'Status and Statuses differ');
  // Worked out once, ahead of the filter. It stays undefined when no program is chosen, which lets
  // requests of all programs through below.
  const programs = ohId ? withChildren(state.programs, ohId) : undefined;
  // The kind has to match as well as the id, because role 5 and staff member 5 look the same among
  // the assignees.
  const has = ({ work }: MaintenanceRequest, kind: number, one: number) =>
    work?.kind === kind && work.assignees.includes(one);
  const found = state.maintenanceRequests.filter((request) => {
    // Filter type 1 looks at the day of the request, type 2 at the day the work is due. Cut to ten
    // characters, both compare as plain text in the year-month-day form. No work or no due date
    // gives empty text.
    const date = (DateFilterType === 1 ? request.requestedDate : request.work?.dueDate)?.slice(0, 10) ?? '';
    // Both bounds include their own day. Empty text sorts before any date, so the lower bound
    // drops undated requests by itself, but the upper bound would let them in without its extra
    // test. A missing Statuses filters nothing, whereas an empty list matches no request.
    return (
      (!Priority || request.priority === Number(Priority)) &&
      (!fromDate || date >= isoDay(fromDate)) &&
      (!toDate || (date !== '' && date <= isoDay(toDate))) &&
      (programs?.has(request.programId) ?? true) &&
      (!requestedBy || request.requestedBy === requestedBy) &&
      (!roleId || has(request, 2, roleId)) &&
      (!staffId || has(request, 1, staffId)) &&
      (!body.RequestType || request.requestType === body.RequestType) &&
      (!Statuses || Statuses.includes(shownStatus(request))) &&
      (body.showArchived || !request.archive)
    );
  });
  // The row count is that of all matches, not of the page, so the caller can tell how many pages
  // there are. A skip past the end gives an empty page.
  return found.slice(skip, skip + PAGE).map((request) => ({
    ...shared(state, request),
    orgTitle: programOf(state, request.programId).title,
    taskArchiveScheduleId: request.archive?.scheduleId ?? null,
    rowscount: found.length,
  }));
}

/**
 * Day and month need two digits but the hour may have one, as in "03/05/2024 9:05 AM".
 */
export const wallMoment = matching(/^\d\d\/\d\d\/\d{4} \d{1,2}:\d\d [AP]M$/, 'a date with its time');
/** Forms leave the blank behind a date that has no time yet. */
export const plannedMoment = matching(/^\d\d\/\d\d\/\d{4} (\d{1,2}:\d\d [AP]M)?$/, 'a date, with or without a time');

/**
 * The id must be 0 here, because addRequest draws the real one from the state.
 */
const newRequest = record({
  id: oneOf(0),
  programId: id,
  requestedDate: nullable(wallMoment),
  requestedBy: id,
  isUrgent: oneOf(false),
  priority: oneOf(3, 1),
  requestType: id,
  area: optional(text),
  description: filled,
  lockBoxCode: text,
  neededDate: nullable(matching(/^\d\d\/\d\d\/\d{4}$/, 'a day')),
  requestNumber: text,
  requestorMobile: optional(matching(/^(\(\d{3}\)\d{3}-\d{4})?$/, 'a number with ten digits')),
  Mode: oneOf('RequestAdd'),
});

function addRequest({ state, user, body }: Call<ReturnType<typeof newRequest>>): MrDetails {
  if (!state.programs.some((one) => one.id === body.programId)) throw new Refusal(400, 'there is no such program');
  // The body is spread first so that the fields after it win: the 0 gives way to a new id and the
  // form's dates to ISO ones. Without a requestedDate the current time is taken, and an empty
  // requestNumber is stored as null.
  const request: MaintenanceRequest = {
    ...body,
    id: state.nextId(),
    requestedDate: body.requestedDate ? isoMoment(body.requestedDate) : isoTime(state.clock.now()),
    neededDate: body.neededDate && `${isoDay(body.neededDate)}T00:00:00`,
    area: body.area ?? null,
    requestNumber: body.requestNumber || null,
    requestorMobile: body.requestorMobile ?? null,
    status: null,
    changedBy: '',
    changedOn: '',
    reasonForDelay: null,
    scheduleDate: null,
    documents: [],
    history: [],
  };
  // This fills changedBy and changedOn, left empty above, and so has to come before asRecord reads
  // them.
  changed(state, user, request, 'OnAddEvent', null);
  state.maintenanceRequests.unshift(request);
  return asRecord(state, request);
}

/**
 * A null Status takes a decision back. It has to come with the Mode requestMarkApproved, since
 * saveRequest accepts requestMarkRejected for status 6 alone.
 */
const statusChange = record({
  Id: id,
  Status: nullable(oneOf(APPROVED, REJECTED)),
  Mode: oneOf('requestMarkApproved', 'requestMarkRejected'),
});
const delay = record({
  Id: id,
  Mode: oneOf('requestMarkedone'),
  ReasonForDelay: nullable(text),
  ScheduleDate: nullable(plannedMoment),
  isNewRequest: oneOf(false),
});

/**
 * Serves two forms, told apart by the presence of the Status key, just as twoForms picks the check
 * on the route. The casts hold only as long as both use the same key.
 */
function saveRequest({ state, user, body, id: idOf }: Call<Record<string, unknown>>): true {
  const request = findRequest(state, idOf('request'));
  if (body.Id !== request.id) throw new Refusal(400, 'Id is another request');
  if ('Status' in body) {
    const { Status, Mode } = body as ReturnType<typeof statusChange>;
    if ((Mode === 'requestMarkRejected') !== (Status === REJECTED)) throw new Refusal(400, 'Mode does not fit Status');
    request.status = Status;
    // A decision taken back is noted as -1, the code under which shownStatus lists such a request.
    changed(state, user, request, 'StatusChangeEvent', { statusId: Status ?? -1 });
    return true;
  }
  const { ReasonForDelay, ScheduleDate } = body as ReturnType<typeof delay>;
  // Looks at the value held before the change: nothing there makes it an AddEvent, otherwise an
  // EditEvent. That is why changed runs ahead of each assignment below; the other way round, a
  // first entry would be noted as an edit.
  const kindOf = (before: string | null) => (before ? 'EditEvent' : 'AddEvent');
  const scheduled = ScheduleDate && isoMoment(ScheduleDate);
  // The stored date is already converted, so the new one is compared in converted form. A null or
  // unchanged date writes no history and leaves the old one standing.
  if (scheduled && scheduled !== request.scheduleDate) {
    changed(state, user, request, `ScheduleDate${kindOf(request.scheduleDate)}`);
    request.scheduleDate = scheduled;
  }
  // Null and empty text count as the same, so saving an untouched empty field leaves no entry.
  // Emptying a reason that was there does count, and is noted as an edit. If the date changed too,
  // one call adds two entries, the reason on top.
  if ((ReasonForDelay ?? '') !== (request.reasonForDelay ?? '')) {
    changed(state, user, request, `ReasonForDelay${kindOf(request.reasonForDelay)}`);
    request.reasonForDelay = ReasonForDelay;
  }
  return true;
}

const root = '/main/api/maintenance-request';

/**
 * Several handlers return the stored arrays themselves, such as the request types, the vendors and
 * a request's history, so whatever handles the answers must not alter them.
 */
export const maintenanceRoutes: Route[] = [
  post(`${root}/list`, listBody, requestList),
  get(`${root}/detail/:request`, ({ state, id: idOf }) => asRecord(state, findRequest(state, idOf('request')))),
  post(`${root}/save/0`, newRequest, addRequest),
  post(`${root}/save/:request`, twoForms('Status', statusChange, delay), saveRequest),
  get(`${root}/delete/:request`, ({ state, id: idOf }) => {
    const request = findRequest(state, idOf('request'));
    // Compares by identity and puts a new array in place of the old one. The documents and the
    // history go with the request, as they live inside it.
    state.maintenanceRequests = state.maintenanceRequests.filter((one) => one !== request);
    return true;
  }),
  get(`${root}/get-request-types`, ({ state, query }) => {
    // Called for its refusal of any other value; the result is not used.
    oneOf('true')(query('fetchWithDefault'), 'fetchWithDefault');
    return state.requestTypes;
  }),
  get(`${root}/vendors-list`, ({ state }) => state.vendors),
  post(
    `${root}/get-maintenance-requests-documents/:request`,
    record({}),
    ({ state, id: idOf }) => findRequest(state, idOf('request')).documents,
  ),
  post(
    `${root}/upload-document`,
    record({
      MaintenanceRequestId: id,
      ActionType: oneOf('edit'),
      Documents: list(
        record({
          filePath: matching(/^[^|]*\|[\d.]+\|\.[^|]+\|app$/, 'a stored name with four fields'),
          docTitle: filled,
        }),
      ),
    }),
    ({ state, user, body }) => {
      const request = findRequest(state, body.MaintenanceRequestId);
      const createdon = isoMinute(state.clock.now());
      // Document ids come from the state's common counter, which lets delete-document find one
      // without being told its request. All documents of one upload share the same minute.
      request.documents.push(...body.Documents.map((one) => ({ ...one, documentId: state.nextId(), createdon })));
      changed(state, user, request, 'OnDocumentsAddEvent', { documents: body.Documents });
      return true;
    },
  ),
  del(`${root}/delete-document/:document`, ({ state, user, id: idOf }) => {
    const isIt = ({ documentId }: { documentId: number }) => documentId === idOf('document');
    // The path names the document alone, so the requests are searched for the one that holds it.
    const request = state.maintenanceRequests.find(({ documents }) => documents.some(isIt));
    if (!request) throw new Refusal(404, 'there is no such document');
    // The entry takes the document out of the list while it is still there. After the next line
    // the filter would find nothing to note.
    changed(state, user, request, 'OnDocumentsDeleteEvent', { documents: request.documents.filter(isIt) });
    request.documents = request.documents.filter((one) => !isIt(one));
    return true;
  }),
  get(`${root}/get-maintenance-request-history/:request`, ({ state, id: idOf }) => {
    return findRequest(state, idOf('request')).history;
  }),
  get('/main/api/staff/list-by-parent-oh/short/:program', ({ state, id: idOf }) => {
    const programs = withChildren(state.programs, idOf('program'));
    // Staff who are no longer active stay in the list, marked by isActive; deleted ones are left
    // out.
    return state.staff
      .filter((one) => !one.isDeleted && programs.has(homeOf(state, one.id)))
      .map(({ id: staffId, firstName, lastName, isActive }) => ({ id: staffId, firstName, lastName, isActive }));
  }),
  post(
    '/main/api/Utilities/save-data-review',
    record({ dataType: oneOf(REFERENCE_TYPE), dataId: id, reviewedOn: wallMoment }),
    ({ state, user, body }) => {
      // A review leaves its trace in the history and in the request's changed-by fields. The
      // reviewedOn that was sent is checked for its form but not kept: the entry bears the time of
      // the services' own clock.
      changed(state, user, findRequest(state, body.dataId), 'Reviewed');
      return true;
    },
  ),
];
