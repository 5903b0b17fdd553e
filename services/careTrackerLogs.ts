/** What was charted. One saved log is told in three shapes: under its schedule, in full, and as the form reads it back. */
import type { EditLog, LogDetail, LoggedReading, LogRow } from '../src/core/types/careTracker';
import { logBody, type LogRequest, type SavedLog } from './careLogBody';
import { DAY, hoursMinutes, isoTime, later, startOfDay, twelveHour, type Wall } from './clock';
import { Refusal } from './http/answer';
import { id } from './http/checks';
import { type Call, del, get, post, type Route } from './http/routes';
import { isTimed, type Occurrence, type Window } from './schedules';
import type { State } from './state';

/** Logs of a planned time belong to that very occurrence; others to the day on which they were provided. */
function logsOf({ careLogs }: State, { schedule, moment: planned }: Occurrence, { from, to }: Window): SavedLog[] {
  // The end is exclusive and lies at the midnight after the last day. A window that closes on 7
  // March at 10:00 still takes in a log of 23:30 that evening.
  const ends = later(startOfDay(to), DAY);
  // For a timed schedule ServiceDate must equal the planned time as text, such as
  // "2025-03-07T14:05:00"; the same moment written otherwise does not match. ServiceTime, when the
  // work was really done, plays no part there.
  return careLogs.filter(
    ({ request }) =>
      request.ScheduleId === schedule.id &&
      (isTimed(schedule)
        ? request.ServiceDate === isoTime(planned)
        : request.ServiceTime >= startOfDay(from) && request.ServiceTime < ends),
  );
}

export const isLogged = (state: State, occurrence: Occurrence, span: Window) =>
  logsOf(state, occurrence, span).length > 0;

/**
 * The lookahead matches the spot before AM or PM without consuming it, so "02:05PM" becomes "02:05
 * PM".
 */
const clockText = (wall: Wall) => twelveHour(hoursMinutes(wall)).replace(/(?=[AP]M)/, ' ');

/**
 * The texts status and charted_service_status are fragments that begin with a space, as in " at
 * 02:05 PM" and " by " with the name.
 */
export const logRows = (state: State, occurrence: Occurrence, span: Window): LogRow[] =>
  logsOf(state, occurrence, span).map(({ id: logId, request, by }) => ({
    id: logId,
    statusId: request.StatusId,
    status: ` at ${clockText(request.ServiceTime)}`,
    charted_service_status: ` by ${by.firstName} ${by.lastName}`,
    type_Id: request.ServiceType_Id,
    updatedBy: by.loginId,
    recordedAsAdhoc: request.RecordedAsAdhoc,
    serviceTime: isoTime(request.ServiceTime),
  }));

/**
 * Adds a log or replaces one, depending on careTrackerId. The checks come first, so a refused
 * request leaves the state untouched.
 */
function save({ state, body, user }: Call<LogRequest>) {
  const service = state.careServices.find((one) => one.id === body.ServiceId && one.residentId === body.Resident_Id);
  if (!service) throw new Refusal(400, 'Resident_Id has no service with this ServiceId');
  // logsOf finds logs by schedule id alone, so a log saved with a schedule of another service
  // would show up under that one.
  if (!service.schedules.some((one) => one.id === body.ScheduleId))
    throw new Refusal(400, 'ScheduleId is not of this service');
  const edited = state.careLogs.find((one) => one.id === body.careTrackerId);
  // An id of 0 means a new log; any other must belong to a saved one.
  if (body.careTrackerId && !edited) throw new Refusal(400, 'careTrackerId is unknown');
  // An edited log keeps its id and its place in the list, while the request is replaced whole, not
  // merged, and the editor takes the place of the earlier author.
  if (edited) Object.assign(edited, { request: body, by: user });
  else state.careLogs.push({ id: state.nextId(), request: body, by: user });
  return true;
}

/**
 * The position is the unit's code: 3 is "Fl. Oz". Codes outside the list and an absent unit come
 * out as empty text in detail.
 */
const UNITS = ['', 'Oz', 'Grams', 'Fl. Oz', 'CM', 'MM', 'ML', 'Simple Count'];

/**
 * Gives undefined when either the log or its service cannot be found, so callers need a single
 * test for both.
 */
function find(state: State, logId: number) {
  const log = state.careLogs.find((one) => one.id === logId);
  const service = state.careServices.find((one) => one.id === log?.request.ServiceId);
  return log && service ? { log, service } : undefined;
}

/**
 * A request to send an alert is not an observation, so sendAlert alone does not make a record.
 * Marks of false and empty values do not count either.
 */
const hasMarks = (bowel: Record<string, unknown>) =>
  Object.keys(bowel).some((key) => key !== 'sendAlert' && bowel[key]);
const bowelOf = ({ bMRecord }: LogRequest) => bMRecord as EditLog['bmRecord'][number];

function detail({ state, query }: Call<undefined>): LogDetail {
  const found = find(state, id(query('logId'), 'logId'));
  if (!found) throw new Refusal(404, 'there is no such log');
  const { log, service } = found;
  const { request, by } = log;
  // Runs once for the service and once per chosen option, each time with the readings known there;
  // a charted reading unknown to that list is dropped, so it appears only where it belongs.
  const readings = (known: { id: number; readingText: string }[]): LoggedReading[] =>
    request.readings.flatMap((one) => {
      const reading = known.find((other) => other.id === one.id);
      return reading
        ? [{ readingText: reading.readingText, value: one.value, unit: UNITS[Number(one.unit)] ?? '' }]
        : [];
    });
  // Texts follow the order of the service's own prompts, whereas readings follow the order in the
  // request.
  const prompts = (known: { id: number; promptText: string }[]) =>
    known.filter((one) => request.prompts.includes(one.id)).map((one) => one.promptText);
  return {
    id: log.id,
    options: service.options
      .filter((one) => request.ServiceOption.includes(one.option_Id))
      .map((one) => ({ optionText: one.optionText, readings: readings(one.readings), prompts: prompts(one.prompts) })),
    readings: readings(service.readings),
    prompts: prompts(service.prompts),
    notes: request.Notes,
    timeTaken: request.MinsTakenToComplete,
    bmLog: hasMarks(request.bMRecord) ? bowelOf(request) : null,
    skin: request.skin.length ? JSON.stringify(request.skin) : null,
    status: `Charted by ${by.firstName} ${by.lastName} for ${clockText(request.ServiceTime)}`,
  };
}

/** The end lies on the next day when it is earlier than the start. */
function endOf({ ServiceTime, ServiceEndTime }: LogRequest): Wall {
  const [hour, minute] = ServiceEndTime.split(':').map(Number);
  // With a start on 7 March at 23:50 and an end of "00:20", this gives 7 March 00:20, which
  // precedes the start and so moves to 8 March. An end equal to the start stays on its day.
  const end = later(startOfDay(ServiceTime), (hour * 60 + minute) * 60_000);
  return end < ServiceTime ? later(end, DAY) : end;
}

/**
 * Splitting empty text would give one empty piece, which Number turns into 0, so it is caught
 * first.
 */
const numbers = (joined: string) => (joined ? joined.split(',').map(Number) : []);

function editRecord({ id: logId, request }: SavedLog): EditLog {
  // Only null and undefined become null; an empty text that was charted stays empty.
  const kept = (value: string | null | undefined) => value ?? null;
  return {
    id: logId,
    statusId: request.StatusId,
    optionIds: request.ServiceOption,
    prompts: request.prompts,
    readings: request.readings.map((one) => ({
      readingId: one.id,
      readingValue: one.value,
      readingUnit: Number(one.unit) || 0,
      optionId: one.optionId ?? null,
    })),
    triggers: numbers(request.customTriggers),
    warnings: numbers(request.customWarnings),
    bloodSugar: kept(request.bloodSugar),
    insulinUnit: kept(request.insulinUnits),
    insulinInjSite: request.insulinInjSite,
    insulinInjSubSite: request.insulinInjSubSite,
    systolicBP: kept(request.SystolicBP),
    diastolicBP: kept(request.DiastolicBP),
    temperature: kept(request.Temperature),
    pulse: kept(request.Pulse),
    o2: kept(request.O2),
    weight: kept(request.weight),
    skinObservation: request.skin.length ? [{ observation: JSON.stringify(request.skin) }] : [],
    bmRecord: hasMarks(request.bMRecord) ? [bowelOf(request)] : [],
    notifyInFuture: request.notifyInFuture,
    serviceStartTime: isoTime(request.ServiceTime),
    serviceEndTime: isoTime(endOf(request)),
    notes: request.Notes,
    isOtherLocation: request.isOtherLocation,
    location: request.location,
    location_Id: request.programId ?? 0,
  };
}

function undo({ state, id: idOf }: Call<undefined>): boolean {
  const before = state.careLogs.length;
  state.careLogs = state.careLogs.filter((one) => one.id !== idOf('log'));
  // A shorter list means that a log was removed; an unknown id leaves the length as it was and
  // gives false.
  return state.careLogs.length < before;
}

export const careTrackerLogRoutes: Route[] = [
  post('/caretracker/api/v2/caretracker/log', logBody, save),
  get('/caretracker/api/v2/caretracker/log', detail),
  del('/caretracker/api/v2/caretracker/undo-log/:log', undo),
  get('/caretracker/api/caretracker/get-ctservice-provided-log/:log/:resident', ({ state, id: idOf }) => {
    const found = find(state, idOf('log'));
    // The log must belong to the resident in the path. A missing log gives undefined, which equals
    // no id, so both cases answer null.
    return found?.log.request.Resident_Id === idOf('resident') ? editRecord(found.log) : null;
  }),
  get('/caretracker/api/v2/caretracker/charting-status/:log', undo),
];
