/** What the app sends when a service is charted. */
import {
  anything,
  filled,
  flag,
  id,
  list,
  loose,
  matching,
  nullable,
  number,
  oneOf,
  optional,
  type Read,
  record,
  text,
} from './http/checks';
import { moment } from './schedules';
import type { User } from './seeds/agency';

const measured = loose(text);
const time = matching(/^\d{1,2}:\d{2}$/, 'a time such as 14:05');
/**
 * Empty text passes as no ids at all and "12,7" passes, while "12," and "12, 7" are refused. The
 * numbers function of careTrackerLogs relies on this shape when it splits at the commas.
 */
const ids = matching(/^(\d+(,\d+)*)?$/, 'ids with commas between');
const point = record({ x: number, y: number, lx: number, ly: number, r: number, sw: number, f: number, type: number });
/**
 * The empty text is answered before id sees it, so a log may name no shift.
 */
const shiftId = (value: unknown, name: string) => (value === '' ? '' : id(value, name));
const bowelMovement = (value: unknown, name: string) => {
  const kinds = ['small', 'medium', 'large', 'extraLarge', 'soft', 'hard', 'loose', 'diarrhea', 'no_BM', 'unknownBM'];
  const mark = optional(oneOfMarks);
  // Object.fromEntries loses the names of the kinds, so the result is cast to a plain record and
  // hasMarks goes over its keys at run time.
  return record({
    ...Object.fromEntries(kinds.map((kind) => [kind, mark])),
    bristolStoolType: optional(number),
    bristolStoolDesc: optional(text),
    sendAlert: optional(anything),
  })(value, name) as Record<string, unknown>;
};
/**
 * A mark is the boolean false or the text 'True'. False returns first because oneOf here knows
 * only the text; hasMarks later tells the two apart by truthiness.
 */
function oneOfMarks(value: unknown, name: string) {
  return value === false ? value : oneOf('True')(value, name);
}

/**
 * ServiceDate stays text while ServiceTime becomes a moment, and logsOf depends on both: it
 * compares the former letter for letter with a planned time and the latter as a point in time.
 */
export const logBody = record({
  ServiceId: id,
  Resident_Id: id,
  programId: nullable(id),
  ServiceType_Id: number,
  ServiceSubType_Id: loose(number),
  ScheduleId: id,
  ServiceDate: filled,
  ServiceTime: moment,
  ServiceName: text,
  ShiftId: shiftId,
  ShiftName: text,
  StatusId: number,
  bloodSugar: measured,
  insulinUnits: measured,
  insulinInjSubSite: text,
  insulinInjSite: text,
  SystolicBP: measured,
  DiastolicBP: measured,
  Temperature: measured,
  Pulse: measured,
  Notes: text,
  ServiceStartTime: time,
  ServiceEndTime: time,
  MinsTakenToComplete: nullable(number),
  IsTask: flag,
  ServiceOption: list(id),
  RecordedAsAdhoc: flag,
  readings: list(record({ id, unit: loose(anything), value: text, optionId: loose(id) })),
  prompts: list(id),
  bMRecord: bowelMovement,
  skin: list(point),
  customTriggers: ids,
  customWarnings: ids,
  Tags: ids,
  groups: list(id),
  roles: list(id),
  LoggedInUserName: text,
  Subject: text,
  scheduleTypeId: number,
  careTrackerId: id,
  O2: measured,
  location: text,
  isOtherLocation: flag,
  notifyInFuture: flag,
  weight: measured,
});
export type LogRequest = Read<typeof logBody>;

export interface SavedLog {
  id: number;
  request: LogRequest;
  by: Pick<User, 'loginId' | 'firstName' | 'lastName'>;
}
