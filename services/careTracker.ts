/** The lists of the care tracker: who is due for something, what it is, and each service in full. */
import type {
  BowelMovementWarning,
  CareTrackerResidents,
  LocationTime,
  ServiceDetail,
  ServiceRow,
  ServiceScheduleEntry,
  ServiceTiming,
} from '../src/core/types/careTracker';
import { isLogged, logRows } from './careTrackerLogs';
import { hoursMinutes, isoDate, isoTime, startOfDay, twelveHour } from './clock';
import { Refusal } from './http/answer';
import { flag, id, loose, matching, oneOf, record, twoForms } from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { photo } from './pictures';
import { programsOf, withChildren } from './programs';
import { daysOf, moment, type Occurrence, occurrencesOf, rangeOf, startOf, type Window } from './schedules';
import { type CareService, KIND } from './seeds/care';
import { readingRange, requiredFields } from './seeds/care';
import type { State, User } from './state';

const date = matching(/^\d{1,2}\/\d{1,2}\/\d{4}$|^\d{4}-\d{1,2}-\d{1,2}$/, 'a date');
const window = { dateFrom: moment, dateTo: moment, shiftId: id };
const page = { pageNo: id, pageSize: id, unAssignedProgramAccess: loose(flag) };
const filters = { programId: id, assignedTo: id };
/**
 * A field checked with this can only be 0, which wantedServices takes as a filter that is switched
 * off.
 */
const none = oneOf(0);

/**
 * The forms differ in one key: the first carries jumpDate, the second a serviceId that narrows the
 * list to one group activity.
 */
const residentsBody = twoForms(
  'jumpDate',
  record({ ...window, ...page, ...filters, jumpDate: date, residentId: id }),
  record({ ...window, ...page, ...filters, residentId: id, serviceId: id }),
);

const listOptions = {
  ...window,
  jumpDate: date,
  residentId: id,
  showUpcoming: none,
  loadAsAdhoc: none,
  unAssignedProgramAccess: loose(flag),
};
/**
 * The first form holds its filters at 0 and names no program; the second brings real values for
 * program, assignment and group activity.
 */
const servicesBody = twoForms(
  'service_Id',
  record({ ...listOptions, service_Id: none, assignedTo: none }),
  record({ ...listOptions, ...filters, serviceId: id }),
);

const detailBody = record({
  jumpDate: date,
  startDate: moment,
  endDate: moment,
  serviceId: id,
  assignedTo: none,
  shiftId: id,
  residentId: id,
});

/**
 * The request forms carry different subsets of these fields, so all are optional. A missing field
 * and a 0 both leave that filter open.
 */
interface Wanted {
  programId?: number;
  assignedTo?: number;
  /** The group activity. */
  serviceId?: number;
  /**
   * When true, the limit to the person's own programs is lifted; null, false and a missing value
   * keep it.
   */
  unAssignedProgramAccess?: boolean | null;
}

/**
 * Codes 1, 2, 3 and 6 ask for services assigned to the person, to their role, to either, or to
 * neither. For a service whose staff names role 7 but not the login of a user with role 7, code 1
 * gives false, 2 and 3 give true, and 6 gives false.
 */
function isAssigned({ staff }: CareService, { loginId, roleId }: User, assignedTo: number): boolean {
  const toMe = staff.some((one) => one.userId === loginId);
  const toRole = staff.some((one) => one.roleId === roleId);
  // The fallback is reached only by codes that the table lacks, which let the service pass; a
  // false from the table stays false.
  return { 1: toMe, 2: toRole, 3: toMe || toRole, 6: !toMe && !toRole }[assignedTo] ?? true;
}

/** A test of services for one request: by the filters, and by the programs the person may see. */
function wantedServices({ state, user }: Call<unknown>, wanted: Wanted): (service: CareService) => boolean {
  const { programId, assignedTo, serviceId, unAssignedProgramAccess } = wanted;
  // Both program sets are built once per request, outside the returned test, which then runs for
  // one service after another.
  const chosen = programId ? withChildren(state.programs, programId) : undefined;
  const own = unAssignedProgramAccess ? undefined : programsOf(state, user);
  // A set that was not built yields undefined and so true, which leaves its filter open. A service
  // must pass all four conditions, so choosing a program outside one's own finds nothing unless
  // the limit is lifted.
  return (service) =>
    (chosen?.has(service.programId) ?? true) &&
    (own?.has(service.programId) ?? true) &&
    (!serviceId || service.groupActivityId === serviceId) &&
    (!assignedTo || isAssigned(service, user, assignedTo));
}

/**
 * Equal ends are allowed. A shiftId of 0 stands for no shift and skips the lookup; any other must
 * exist in the state.
 */
const windowOf = (state: State, from: Date, to: Date, shiftId: number): Window => {
  if (to < from) throw new Refusal(400, 'the window ends before it starts');
  if (shiftId && !state.shifts.some((one) => one.id === shiftId)) throw new Refusal(400, 'the shift is unknown');
  return { from, to };
};

/**
 * Services are tallied per resident first, and residents are picked and paged afterwards, because
 * a page can only be cut once it is known who has something due.
 */
function residentsDue(call: Call<ReturnType<typeof residentsBody>>): CareTrackerResidents {
  const { state, body, origin } = call;
  const isWanted = wantedServices(call, body);
  const span = windowOf(state, body.dateFrom, body.dateTo, body.shiftId);
  const today = state.clock.now();
  const counts = new Map<number, { services: number; asNeeded: number; planned: number }>();
  for (const service of state.careServices) {
    // A residentId of 0 takes in everyone.
    if ((body.residentId && service.residentId !== body.residentId) || !isWanted(service)) continue;
    const due = occurrencesOf(service, span, today, state.shifts);
    // Without an occurrence in the window a service adds nothing, so a resident with no other due
    // service stays off the list.
    if (!due.length) continue;
    const count = counts.get(service.residentId) ?? { services: 0, asNeeded: 0, planned: 0 };
    const asNeeded = due.filter(({ schedule }) => schedule.kind === KIND.asNeeded).length;
    // This counts services, the next two count occurrences: a service with one as-needed and two
    // other occurrences adds 1 here, 1 to asNeeded and 2 to planned.
    count.services += 1;
    count.asNeeded += asNeeded;
    count.planned += due.length - asNeeded;
    // Needed for a resident's first service, whose fresh count is not in the map yet.
    counts.set(service.residentId, count);
  }
  // Filtering the residents, rather than walking the map, keeps the order of the state, so pages
  // do not depend on the order of the services.
  const rows = state.residents.filter((one) => counts.has(one.id));
  // Pages are numbered from 1, and 0 is read as 1. Page 3 with 20 to a page starts at index 40 and
  // ends at 59.
  const first = (Math.max(body.pageNo, 1) - 1) * body.pageSize;
  // The count is taken before the page is cut, so it covers all pages.
  return {
    count: rows.length,
    residents: rows.slice(first, first + body.pageSize).map((one) => {
      // The entry must exist, since rows holds only residents found in counts.
      const { services, asNeeded, planned } = counts.get(one.id)!;
      const { firstName, lastName, gender, dob } = one;
      return {
        residentId: one.id,
        firstName,
        lastName,
        gender,
        dob,
        imagePath: one.hasPhoto ? photo(origin, one.id) : null,
        servicesCount: services,
        asNeededCount: asNeeded,
        total: planned,
      };
    }),
  };
}

/** What the list and the detail both tell of an occurrence. */
function planOf(state: State, { schedule, moment: planned }: Occurrence) {
  const today = state.clock.now();
  // The range is worked out from today, not from the planned moment; schedules of other kinds have
  // none and report null for both ends.
  const range = schedule.kind === KIND.range ? rangeOf(today) : undefined;
  // Only a range can forbid charting, and it does so until the planned day begins. Whole days are
  // compared: planned for 10 March, it is closed on 9 March at 23:00 and open from midnight.
  return {
    adhocDate: schedule.kind === KIND.once ? isoTime(planned).replace('T', ' ') : null,
    isDueBy: schedule.kind === KIND.once,
    isChartingAllowed: !range || startOfDay(planned) <= startOfDay(today),
    scheduleRangeStart: range ? isoTime(range.start) : null,
    scheduleRangeEnd: range ? isoTime(range.end) : null,
  };
}

const programTitle = (state: State, programId: number) =>
  state.programs.find(({ id: one }) => one === programId)?.title ?? '';

/**
 * Gives one row per service with its occurrences nested as timings. Here residentId must match
 * exactly, without the open 0 of residentsDue, and services with no timing in the window are
 * dropped at the end.
 */
function services(call: Call<ReturnType<typeof servicesBody>>): ServiceRow[] {
  const { state, body } = call;
  const isWanted = wantedServices(call, body);
  const span = windowOf(state, body.dateFrom, body.dateTo, body.shiftId);
  // An empty serviceTime is passed on as it is, because twelveHour needs hours and minutes to
  // split; "14:05" becomes "02:05PM". The span goes along to isLogged, which needs it for
  // schedules without a planned time.
  const timing = (occurrence: Occurrence): ServiceTiming => ({
    ...planOf(state, occurrence),
    scheduleType: occurrence.schedule.kind,
    serviceTime: occurrence.schedule.time && twelveHour(occurrence.schedule.time),
    serviceShift: state.shifts.find((one) => one.id === occurrence.schedule.shiftId)?.name ?? '',
    isProvided: isLogged(state, occurrence, span),
  });
  return state.careServices
    .filter((service) => service.residentId === body.residentId && isWanted(service))
    .map((service) => ({
      id: service.id,
      title: service.title,
      typeName: service.typeName,
      typeId: service.typeId,
      outcomeTypeId: service.outcomeTypeId,
      locationId: service.programId,
      locationName: programTitle(state, service.programId),
      timings: occurrencesOf(service, span, state.clock.now(), state.shifts).map(timing),
    }))
    .filter(({ timings }) => timings.length > 0);
}

/**
 * Tells one occurrence in full, so a schedule that occurs three times in the window yields three
 * entries with the same schedule_Id and different adminDate values.
 */
function scheduleEntry(state: State, occurrence: Occurrence, span: Window): ServiceScheduleEntry {
  const { schedule, moment: planned } = occurrence;
  const today = state.clock.now();
  const shift = state.shifts.find((one) => one.id === schedule.shiftId);
  // A one-time schedule leaves scheduleTime blank, its moment being told by adhocDate from planOf.
  // The shift texts fall back to empty when the schedule's shift is not found, and omissionsLog
  // holds one entry at most.
  return {
    ...planOf(state, occurrence),
    schedule_Id: schedule.id,
    schTypeId: schedule.kind,
    scheduleTime: schedule.kind === KIND.once ? '' : schedule.time,
    schTime: '',
    shift_Id: schedule.shiftId,
    shiftName: shift?.name ?? '',
    shiftStartTime: shift?.startTime ?? '',
    shiftEndTime: shift?.endTime ?? '',
    adminDate: isoTime(planned),
    startedOn: isoTime(startOf(schedule, today)),
    stoppedOn: '0001-01-01T00:00:00',
    serviceDay: daysOf(schedule, today),
    omissionsLog: schedule.omitted
      ? [
          {
            id: schedule.id,
            initial_Omitted: 'HL',
            updatedOn: `${isoDate(planned)} 06:40`,
            reason: schedule.omitted,
            service_All: false,
          },
        ]
      : [],
    careTrackerLog: logRows(state, occurrence, span),
  };
}

function serviceDetail({ state, body }: Call<ReturnType<typeof detailBody>>): ServiceDetail {
  // Both ids must match, so a service that belongs to another resident is answered with 404 just
  // like an unknown one.
  const service = state.careServices.find((one) => one.id === body.serviceId && one.residentId === body.residentId);
  if (!service) throw new Refusal(404, 'this person has no such service');
  const span = windowOf(state, body.startDate, body.endDate, body.shiftId);
  const { title, description, typeName, isTask, notify, protocol, customStatus } = service;
  // Unlike the list, the detail is still given when nothing falls in the window; serviceSchedule
  // is then empty.
  return {
    title,
    description,
    typeName,
    isTask,
    notify,
    protocol,
    customStatus,
    service_Id: service.id,
    resident_Id: service.residentId,
    type_Id: service.typeId,
    subType_Id: service.subTypeId,
    location_Id: service.programId,
    locationName: programTitle(state, service.programId),
    serviceFundingStreams: service.fundingStream ? [{ fStream_Title: service.fundingStream }] : [],
    serviceStaff: service.staff,
    stbp: service.options,
    servicePrompts: service.prompts,
    serviceReadings: service.readings,
    customTriggers: service.triggers,
    customWarnings: service.warnings,
    serviceSchedule: occurrencesOf(service, span, state.clock.now(), state.shifts).map((one) =>
      scheduleEntry(state, one, span),
    ),
  };
}

export const careTrackerRoutes: Route[] = [
  get('/main/api/facility/shifts/', ({ state }) => state.shifts),
  get('/main/api/location/:location/currentdatetime', ({ state, id: idOf }): LocationTime => {
    // Called for its check alone; the answer is the same for every location, and both times come
    // from the one clock.
    idOf('location');
    const now = `${isoDate(state.clock.now())} ${hoursMinutes(state.clock.now())}`;
    return { locationDateTime: now, serverDateTime: now };
  }),
  get('/main/api/caretracker/setting', () => ({ assignedTo: 0 })),
  get('/main/api/v2/resident/reading-range/:resident', ({ id: idOf }) => readingRange(idOf('resident'))),
  post('/caretracker/api/v2/caretracker/residents', residentsBody, residentsDue),
  post('/caretracker/api/v2/caretracker/res-services', servicesBody, services),
  post('/caretracker/api/v2/caretracker/service-details', detailBody, serviceDetail),
  get('/caretracker/api/caretracker/setting/get-required-fields', () => requiredFields()),
  get('/caretracker/api/group-activity/list-short', ({ state }) => state.groupActivities),
  get('/caretracker/api/tracker-stats/bm-alert-status/:resident/', ({ id: idOf, query }): BowelMovementWarning => {
    // The date has to be present, but its value does not change the answer.
    if (!query('logDate')) throw new Refusal(400, 'logDate is empty');
    return idOf('resident') === 15 ? { bmWarn: true, bmWarnVal: 3 } : { bmWarn: false, bmWarnVal: 0 };
  }),
];
