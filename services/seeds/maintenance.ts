/** What is broken in the homes, and what became of it. Everything here is invented. */
import type { HistoryLogEntry, MrDocument } from '../../src/maintenance/types';
import { at, type Clock, DAY, isoMinute, isoTime, later } from '../clock';
import type { Size } from './people';

/**
 * The task that grows out of a request. The work() helper in maintenanceRequests derives its ids
 * from the request's id, so request 303 has task 3030 and schedule 3031.
 */
export interface Work {
  id: number;
  scheduleId: number;
  /** 1 staff, 2 roles, 3 vendors. */
  kind: 1 | 2 | 3;
  /**
   * Which list these ids belong to depends on kind: 12 and 13 are staff, 3 is a role, and 71 and
   * 73 are entries of vendors(). Read kind before looking an id up.
   */
  assignees: number[];
  dueDate: string;
  /** The newest step first. */
  log: { id: number; statusId: number }[];
  by: string;
  on: string;
}

/**
 * One request as the seeds store it. Two date styles live side by side: requestedDate, neededDate
 * and scheduleDate are written by isoTime, while changedOn and the history use isoMinute, which
 * has a space between day and time.
 */
export interface MaintenanceRequest {
  id: number;
  programId: number;
  requestedDate: string;
  requestedBy: number;
  requestType: number;
  priority: number;
  neededDate: string | null;
  area: string | null;
  description: string;
  lockBoxCode: string;
  requestNumber: string | null;
  requestorMobile: string | null;
  /** 0 approved, 6 rejected, anything else open. */
  status: number | null;
  /**
   * Absent until somebody is assigned. Approval alone does not bring it: request 302 has status 0
   * and no work.
   */
  work?: Work;
  /** The archive's entries for the task and for its schedule. */
  archive?: { id: number; scheduleId: number };
  changedBy: string;
  changedOn: string;
  reasonForDelay: string | null;
  scheduleDate: string | null;
  documents: MrDocument[];
  history: HistoryLogEntry[];
}

/**
 * Each call builds a new list, so a caller that changes its copy leaves the others alone. The ids
 * are the values that requestType takes.
 */
export const requestTypes = () => [
  { id: 1, title: 'Electrical' },
  { id: 2, title: 'Heating' },
  { id: 3, title: 'Doors and Locks' },
  { id: 4, title: 'Plumbing' },
  { id: 5, title: 'Other' },
];

/**
 * vendorTypeId uses the ids of requestTypes(), so the locksmiths with 3 belong to Doors and Locks.
 * One vendor has no email address, which a reader of the list has to cope with.
 */
export const vendors = () => [
  { id: 71, vendorName: 'Granite State Plumbing', vendorTypeId: 4, vendorEmail: 'office@granite-plumbing.example' },
  { id: 72, vendorName: 'Harbor Locksmiths', vendorTypeId: 3, vendorEmail: 'call@harbor-locks.example' },
  { id: 73, vendorName: 'Old Mill Heating', vendorTypeId: 2, vendorEmail: null },
];

/** Everything that a history can tell. */
function wholeHistory(on: (day: number, time: string) => string): HistoryLogEntry[] {
  const prefix = 'MaintenanceRequest';
  const documents = [{ docTitle: 'broken-lock.jpg' }];
  const assigned = (userId: number, userName: string) => [{ userId, userName }];
  // The prefix goes in front of the name and nothing is added behind it, so 'Reviewed' becomes
  // 'MaintenanceRequestReviewed' with no "Event" at the end. Leaving out the second argument gives
  // an empty object, but an explicit null stays null, because a default stands in for undefined
  // only. OnAddEvent relies on that.
  const event = (actionType: string, integrationEvent: HistoryLogEntry['integrationEvent'] = {}) => ({
    actionType: prefix + actionType,
    integrationEvent,
  });
  // The order matters: dates are given by position afterwards, so the first entry becomes the
  // latest event and OnAddEvent, the beginning of the story, has to stay last. A new kind of event
  // belongs where it would fall in time, read backwards.
  const events = [
    event('TaskUnArchiveEvent'),
    event('TaskArchiveEvent'),
    event('TaskStatusUndoEvent', { statusId: 2 }),
    ...[1, 10, 11].map((statusId) => event('TaskStatusUndoEvent', { statusId })),
    ...[1, 10, 11].map((statusId) => event('TaskStatusChangeEvent', { statusId })),
    event('ReasonForDelayEditEvent'),
    event('ReasonForDelayAddEvent'),
    event('ScheduleDateEditEvent'),
    event('ScheduleDateAddEvent'),
    event('OnEmailSentToVendorsEvent', { vendors: [{ name: 'Harbor Locksmiths' }, { name: 'Old Mill Heating' }] }),
    event('OnDocumentDownloadEvent', { document: { filePath: 'broken-lock|1709550000000.5|.jpg|app' } }),
    event('OnDocumentsDeleteEvent', { documents }),
    event('OnDocumentsAddEvent', { documents }),
    event('TaskReAssignmentEvent', { newAssignments: assigned(12, 'Nora Whitfield'), adhocDate: on(-1, '17:00') }),
    event('TaskAssignmentEvent', { assignments: assigned(16, 'Colin Marsh'), adhocDate: on(-2, '17:00') }),
    ...[0, 6, -1, 10].map((statusId) => event('StatusChangeEvent', { statusId })),
    event('OnEditEvent'),
    event('Reviewed'),
    event('OnAddEvent', null),
  ];
  // Entry 0 happened yesterday at 09:30 and each further one a day earlier, so no two share a date
  // and sorting by date gives the same order.
  return events.map((one, index) => ({ ...one, createdByName: 'Ingrid Vasquez', createdOn: on(-1 - index, '09:30') }));
}

const troubles = [
  'The tap in the kitchen drips', 'A hallway light flickers', 'The back gate does not close', 'The dryer smells of dust',
  'The shower runs cold after five minutes', 'A window handle in the lounge is loose', 'The doorbell is silent',
];

/** One of them is hidden in the archive. */
const DEFAULT = 58;
/**
 * A total, like DEFAULT: the hand-written requests count towards it, and only the remainder is
 * generated.
 */
const LARGE = 3000;

/**
 * Builds the list with the newest request first: twelve written by hand, each showing another
 * state, then generated ones to fill the list up to the size asked for. Nothing is kept between
 * calls, so each call returns fresh objects.
 */
export function maintenanceRequests(size: Size, clock: Clock): MaintenanceRequest[] {
  if (size === 'empty') return [];
  // Read once, so that all the dates of the requests count from the same moment.
  const now = clock.now();
  // Moves by whole days and then sets the time of day; negative days lie in the past. due(2,
  // '00:00') is midnight at the start of the day after tomorrow.
  const due = (days: number, time: string) => isoTime(at(later(now, days * DAY), time));
  const on = (days: number, time: string) => isoMinute(at(later(now, days * DAY), time));
  // A plumbing request by staff member 13 that nobody has decided on yet. What is passed in rest
  // is spread last and replaces whole fields: a history given there takes the place of the single
  // OnAdd entry and is not added to it.
  const request = (id: number, description: string, days: number, rest: Partial<MaintenanceRequest> = {}) => ({
    id,
    programId: 7,
    requestedDate: due(days, '08:15'),
    requestedBy: 13,
    requestType: 4,
    priority: 3,
    neededDate: null,
    area: null,
    description,
    lockBoxCode: '',
    requestNumber: null,
    requestorMobile: null,
    status: null,
    changedBy: 'Tobias Kern',
    changedOn: on(days, '08:15'),
    reasonForDelay: null,
    scheduleDate: null,
    documents: [],
    history: [
      { actionType: 'MaintenanceRequestOnAddEvent', createdByName: 'Tobias Kern', createdOn: on(days, '08:15') },
    ],
    ...rest,
  });
  // The steps are passed with the newest first, as log wants them. work(307, ..., 11, 10) gives
  // the log entries 30700 with status 11 and 30701 with status 10, so the lower id is the newer
  // step. Without steps the log is empty. Inside the map, at is the position and hides the
  // imported function of that name.
  const work = (id: number, kind: Work['kind'], assignees: number[], dueDate: string, ...steps: number[]): Work => ({
    id: id * 10,
    scheduleId: id * 10 + 1,
    kind,
    assignees,
    dueDate,
    log: steps.map((statusId, at) => ({ id: id * 100 + at, statusId })),
    by: 'Ingrid Vasquez',
    on: on(-1, '10:20'),
  });
  // Spread ahead of the other fields of a request, so that these can still override it. Being
  // approved means both a status of 0 and the name of the person who decided.
  const approved = { status: 0, changedBy: 'Ingrid Vasquez' };
  // The days never rise from one entry to the next, which keeps the newest on top. Other seeds
  // lean on these ids: the comments in requestThreads hang on 303, so renumbering it would leave
  // them without their request.
  const known = [
    request(301, 'The radiator in the lounge stays cold', 0, {
      priority: 1, requestType: 2, area: 'Lounge', neededDate: due(2, '00:00'), lockBoxCode: '4471',
      requestorMobile: '(603)555-0113',
      documents: [{ documentId: 801, docTitle: 'radiator.jpg', filePath: 'radiator|1709721000000.25|.jpg|app', createdon: on(0, '08:20') }],
    }),
    request(302, 'The front door sticks and has to be pushed hard', -1, { ...approved, requestType: 3, area: 'Entrance' }),
    request(303, 'Two sockets in the kitchen are dead', -1, {
      ...approved, priority: 1, requestType: 1, requestNumber: '1', work: work(303, 1, [12], due(1, '12:00')),
    }),
    request(304, 'The stair light burns all day', -2, {
      ...approved, requestType: 1, work: work(304, 2, [3], due(-5, '17:00')),
    }),
    request(305, 'The boiler bangs when it starts', -2, {
      ...approved, programId: 9, requestType: 2, requestNumber: '0', reasonForDelay: 'A part is on order',
      scheduleDate: due(-1, '09:00'), work: work(305, 3, [71, 73], due(0, '17:00')),
    }),
    request(306, 'The washing machine leaks at the door', -3, {
      ...approved, requestNumber: '2217', work: work(306, 1, [12, 13], due(-1, '17:00'), 10),
    }),
    request(307, 'Repaint the garden bench', -4, {
      ...approved, requestType: 5, work: work(307, 1, [12], due(-1, '17:00'), 11, 10),
    }),
    request(308, 'The bathroom tap dripped', -5, { ...approved, work: work(308, 1, [12], due(-3, '17:00'), 1, 10) }),
    request(309, 'A second television for the lounge', -5, { status: 6, requestType: 5, changedBy: 'Ingrid Vasquez' }),
    request(310, 'The cellar door has no handle', -6, {
      ...approved, programId: 9, requestType: 3, work: work(310, 1, [16], due(-4, '17:00'), 10),
      archive: { id: 9310, scheduleId: 9311 },
    }),
    request(311, 'The ramp light is out', -6, { programId: 46, requestType: 1, requestedBy: 12, changedBy: 'Nora Whitfield' }),
    request(312, 'The lock of the medication room is worn', -7, {
      ...approved, requestType: 3, work: work(312, 1, [12], due(-1, '17:00')), history: wholeHistory(on),
    }),
  ];
  // Subtracting the twelve known ones makes the total come out right: 58 leaves 46, with ids from
  // 300 down to 255. Their days start at -8, just behind request 312 at -7. Every fourth is
  // approved but has no work; for the others the spread of false adds nothing, so they stay open.
  // The number in brackets tells repeated troubles apart.
  const older = Array.from({ length: (size === 'large' ? LARGE : DEFAULT) - known.length }, (_, index) =>
    request(300 - index, `${troubles[index % troubles.length]} (${index + 1})`, -8 - index, {
      programId: [7, 9, 44][index % 3],
      ...(index % 4 === 0 && approved),
    }),
  );
  return [...known, ...older];
}

/** More than one page of comments on a request. */
export const requestThreads = (clock: Clock) =>
  Array.from({ length: 27 }, (_, index) => {
    // All the comments date from yesterday. The date is taken apart here because PostedDate wants
    // month/day/year.
    const [year, month, day] = isoTime(later(clock.now(), -DAY)).slice(0, 10).split('-');
    // Nine comments to the hour, five minutes apart: index 8 is 08:40, index 9 is 09:00 and the
    // last, 26, is 10:40. All fall before noon, which is why a fixed AM is right; from index 36 on
    // it would no longer be.
    return {
      ThreadId: 7300 + index,
      section: 'mr-303',
      Name: index % 2 ? 'Tobias Kern' : 'Ingrid Vasquez',
      Details: `Note ${index + 1}: ${index % 2 ? 'still dead this morning.' : 'the fuse is fine.'}`,
      PostedDate: `${month}/${day}/${year} ${String(8 + Math.floor(index / 9)).padStart(2, '0')}:${String((index % 9) * 5).padStart(2, '0')} AM`,
      Attachments: index === 2 ? [{ name: 'socket|1709640000000.5|.jpg', key: 'socket.jpg' }] : [],
    };
  });
