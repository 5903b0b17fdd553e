/** A charted service as it is filed, and the shift it is filed under. */
import { SCHEDULE } from '../core/constants';
import { convertTime12to24, getDateToday, minutesOfDay } from '../core/datetime';
import { escaped } from '../core/markup';
import type { ServiceDetail, ServiceScheduleEntry, Shift } from '../core/types/careTracker';
import type { Id, UserInfo } from '../core/userInfo';
import { type Mention, mentionedPeople } from './mentionLists';

type Typed = string | null;

/** What the charting form holds when it is saved. */
export interface ServiceLogForm {
  /** The day on which the service started. */
  jumpdate?: string;
  servicestarttime: string;
  serviceendtime: string;
  selectedSchedule?: ServiceScheduleEntry;
  serviceDetail?: ServiceDetail;
  careTrackerId: number;
  isRefuse: boolean;
  selectedReason?: { Id: Id };
  selectedStatus?: { id: Id };
  serviceTags: { option_Id: number }[];
  servicePrompts: { id: number }[];
  serviceReadings: object[];
  selectedTriggers?: Id[];
  selectedWarnings?: Id[];
  blood_sugar?: Typed;
  insulin_units?: Typed;
  specifySite?: { Name: string };
  specifySiteSubcat?: string;
  SystolicBP?: Typed;
  diastolicBP?: Typed;
  temperature?: Typed;
  pulse?: Typed;
  o2Level?: Typed;
  weight?: Typed;
  bMRecord?: object;
  skinPoints?: object[];
  notesText: string;
  selectedMentions?: Mention[];
  locationId: Id | null;
  locationName: string;
  isOtherLocation: boolean;
  notifyInFuture: boolean;
  /** In an edited log, while this form was open: after each the same form goes out anew. */
  colleagueChanges?: number;
  LoginUserInfo: UserInfo | never[];
  /** The resident. */
  fName?: string | string[];
  lName?: string | string[];
}

export interface ServiceShift {
  shiftId: number | '';
  shiftName: string;
}
export const NO_SHIFT: ServiceShift = { shiftId: '', shiftName: '' };

const PROVIDED = 9;
const LAST_MINUTE = 23 * 60 + 59;

/** The shift that a schedule names itself; nothing when it has to be looked up by its time. */
export function ownShift({ schTypeId, shift_Id, shiftName }: ServiceScheduleEntry): ServiceShift | undefined {
  if (Number(schTypeId) === SCHEDULE.AS_NEEDED) return NO_SHIFT;
  return shift_Id > 0 ? { shiftId: shift_Id, shiftName } : undefined;
}

/** The first shift around the schedule's time of day. A time on a shift's bound is in neither of its neighbours. */
export function shiftAround(schedule: ServiceScheduleEntry, shifts: Shift[]): ServiceShift {
  const isAdHoc = Number(schedule.schTypeId) === SCHEDULE.AD_HOC;
  const time = minutesOfDay(isAdHoc ? schedule.adhocDate?.slice('YYYY-MM-DD '.length) : schedule.scheduleTime);
  const isBetween = (start: number, end: number) => start < time && time < end;
  const shift = shifts.find(({ startTime, endTime }) => {
    const [start, end] = [minutesOfDay(startTime), minutesOfDay(endTime)];
    return start > end ? isBetween(start, LAST_MINUTE) || isBetween(0, end) : isBetween(start, end);
  });
  return shift ? { shiftId: shift.id, shiftName: shift.name } : NO_SHIFT;
}

const in24Hours = (time: string) => (/ [AP]M$/.test(time) ? convertTime12to24(time) : time);

/** Colleagues read the subject as HTML, so whatever people typed must stay text. */
const plain = (text: unknown) => escaped(String(text ?? ''), '&<>');

/** What mentioned colleagues are told. The markup is what the servers and their readers know. */
function mentionSubject(form: ServiceLogForm, residentId: Id, label: string): string {
  const { firstName, lastName } = form.LoginUserInfo as UserInfo;
  const { typeName, title } = form.serviceDetail ?? {};
  const person = `${plain(form.lName)} ${plain(form.fName)}`;
  return [
    `${plain(firstName)} ${plain(lastName)} mentioned you in <a href='#' ng-click='goToUrl("ct", ${residentId})'> `,
    `${plain(label)} While providing (${plain(typeName)}) ${plain(title)} for ${person} </a> `,
    form.locationName ? `at ${plain(form.locationName)}` : '',
    ` <div class='myWorkCommentsContainer'> ${plain(form.notesText)} </div>`,
  ].join('');
}

interface LoggedService {
  hours: number | string;
  minutes: number | string;
  serviceId: Id;
  residentId: Id;
  typeId: Id;
  subTypeId: Id | null;
  schedule: ServiceScheduleEntry;
  service: ServiceDetail;
  shift: ServiceShift;
  /** What the agency calls the care tracker. */
  label: string;
}

/**
 * One occurrence of a service: what may be charted for it already, whichever form sent it. Only the day of `adminDate`
 * counts: without a fixed time it begins with the shift that was chosen.
 */
export const chartingOf = (
  residentId: Id,
  serviceId: Id,
  { schedule_Id, adminDate, scheduleTime }: Pick<ServiceScheduleEntry, 'schedule_Id' | 'adminDate' | 'scheduleTime'>,
): string => {
  const day = adminDate?.slice(0, 'YYYY-MM-DD'.length);
  return `charting ${[residentId, serviceId, schedule_Id, day, scheduleTime].join(' ')}`;
};

export function serviceLogRecord(form: ServiceLogForm, logged: LoggedService) {
  const { residentId, schedule, shift } = logged;
  const { firstName, lastName } = form.LoginUserInfo as UserInfo;
  const start = in24Hours(form.servicestarttime);
  const mentioned = mentionedPeople(form.selectedMentions);
  const status = form.isRefuse ? form.selectedReason?.Id : (form.selectedStatus?.id ?? PROVIDED);
  return {
    ServiceId: logged.serviceId,
    Resident_Id: residentId,
    programId: form.locationId,
    ServiceType_Id: logged.typeId,
    ServiceSubType_Id: logged.subTypeId,
    ScheduleId: schedule.schedule_Id,
    ServiceDate: form.selectedSchedule?.adminDate,
    ServiceTime: `${form.jumpdate || getDateToday()} ${start}`,
    ServiceName: logged.service.title,
    ShiftId: shift.shiftId,
    ShiftName: shift.shiftName,
    StatusId: parseInt(String(status), 10),
    bloodSugar: form.blood_sugar,
    insulinUnits: form.insulin_units,
    insulinInjSubSite: form.specifySiteSubcat || '',
    insulinInjSite: form.specifySite?.Name || '',
    SystolicBP: form.SystolicBP,
    DiastolicBP: form.diastolicBP,
    Temperature: form.temperature,
    Pulse: form.pulse,
    Notes: form.notesText || '',
    ServiceStartTime: start,
    ServiceEndTime: in24Hours(form.serviceendtime),
    MinsTakenToComplete: parseInt(String(logged.hours), 10) * 60 + parseInt(String(logged.minutes), 10),
    IsTask: false,
    ServiceOption: form.serviceTags.map(({ option_Id }) => option_Id),
    RecordedAsAdhoc: false,
    readings: form.serviceReadings,
    prompts: form.servicePrompts.map(({ id }) => id),
    bMRecord: form.bMRecord,
    skin: form.skinPoints,
    customTriggers: (form.selectedTriggers ?? []).join(','),
    customWarnings: (form.selectedWarnings ?? []).join(','),
    Tags: mentioned.staff,
    groups: mentioned.groups,
    roles: mentioned.roles,
    LoggedInUserName: `${firstName} ${lastName}`,
    Subject: form.notesText ? mentionSubject(form, residentId, logged.label) : '',
    scheduleTypeId: form.selectedSchedule?.schTypeId,
    careTrackerId: form.careTrackerId,
    O2: form.o2Level,
    location: form.locationName,
    isOtherLocation: form.isOtherLocation,
    notifyInFuture: form.notifyInFuture,
    weight: form.weight,
  };
}
export type CareTrackerLogRequest = ReturnType<typeof serviceLogRecord>;
