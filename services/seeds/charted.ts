/** What colleagues have charted earlier today, so that the lists show a day under way. */
import { at, type Clock, isoTime, type Wall } from '../clock';
import type { LogRequest, SavedLog } from '../careLogBody';
import type { CareService } from './care';

/** A log as the app sends it, with nothing filled in but what is always there. */
function logRequest(service: CareService, planned: Wall, changes: Partial<LogRequest> = {}): LogRequest {
  // Characters 11 to 15 of an ISO time are "HH:mm". The log starts and ends at this same minute,
  // although MinsTakenToComplete is 15.
  const time = isoTime(planned).slice(11, 16);
  // Measurements that were not taken are null and not 0 or an empty string, so they can't pass for
  // values.
  const empty = { bloodSugar: null, insulinUnits: null, SystolicBP: null, DiastolicBP: null, Temperature: null, Pulse: null };
  // The log is tied to the service's first schedule, so the service needs at least one: with an
  // empty list, reading schedules[0].id throws. The changes are spread last and win over the
  // defaults, for example StatusId 8 over 9.
  return {
    ServiceId: service.id, Resident_Id: service.residentId, programId: service.programId, ServiceType_Id: service.typeId,
    ServiceSubType_Id: service.subTypeId, ScheduleId: service.schedules[0].id, ServiceDate: isoTime(planned),
    ServiceTime: planned, ServiceName: service.title, ShiftId: '', ShiftName: '', StatusId: 9, ...empty,
    insulinInjSubSite: '', insulinInjSite: '', Notes: '', ServiceStartTime: time, ServiceEndTime: time,
    MinsTakenToComplete: 15, IsTask: false, ServiceOption: [], RecordedAsAdhoc: false, readings: [], prompts: [],
    bMRecord: {}, skin: [], customTriggers: '', customWarnings: '', Tags: '', groups: [], roles: [], LoggedInUserName: '',
    Subject: '', scheduleTypeId: service.schedules[0].kind, careTrackerId: 0, O2: null, location: '', isOtherLocation: false,
    notifyInFuture: false, weight: null,
    ...changes,
  };
}

const tobias = { loginId: 13, firstName: 'Tobias', lastName: 'Kern' };

/**
 * Keyed by service id as build computes it: 1204 is resident 12's fourth service, blood pressure
 * and pulse. Reading 1025 is the first reading of option 102.
 */
const charted: Record<number, Partial<LogRequest>> = {
  1101: { ServiceOption: [101, 103], Notes: 'In a good mood, sang along with the radio.' },
  1201: { ServiceOption: [101, 102], readings: [{ id: 1025, unit: 3, value: '8', optionId: 102 }] },
  1204: { SystolicBP: '128', DiastolicBP: '82', Pulse: '71', Temperature: '97.9', O2: '97' },
  1501: { StatusId: 8, Notes: 'Wanted to sleep longer.' },
};

/**
 * Keeps the services that have an entry above and whose first schedule lies before now. Early in
 * the day the list is therefore empty: 1204 is planned for 07:30, the others for 08:00. nextId is
 * called after both filters, so no id is spent on a service that is dropped.
 */
export const earlierToday = (services: CareService[], clock: Clock, nextId: () => number): SavedLog[] =>
  services
    .filter(({ id }) => id in charted)
    .map((service) => ({ service, planned: at(clock.now(), service.schedules[0].time) }))
    .filter(({ planned }) => planned < clock.now())
    .map(({ service, planned }) => ({ id: nextId(), request: logRequest(service, planned, charted[service.id]), by: tobias }));
