/** A filled-in form as the server takes it. The spelling of the fields is the server's. */
import { readDate, writeDate } from '../../../core/datetime';
import { chosenId, timeText } from '../../newReport';
import { isEmpty } from '../../helpers';
import { convertTimeToDateObject as momentSent } from '../../reportTimes';
import type { NotificationEntry } from '../types';
import type { Variant } from '../variant';
import type { IowaRecord } from './record';

const dateSent = (date: string) => writeDate(readDate(date, 'MM/DD/YYYY'), 'YYYY-MM-DD');

/** "06/03/2024" as "2024-06-03"; with a time behind it as the wall time "2024-06-03T21:30:00Z". */
export const convertTimeToDateObject = (text: string): string =>
  /^\d{2}\/\d{2}\/\d{4}$/.test(text) ? dateSent(text) : momentSent(text);

const occasion = (date: string | null, time: string | null) =>
  convertTimeToDateObject(isEmpty(time) ? `${date}` : `${date} ${timeText(time)}`);

function notification({ staffId, typeId, notificationDate: date, notificationTime: time }: NotificationEntry) {
  const isTimed = !isEmpty(date) && !isEmpty(time);
  return {
    StaffId: staffId ?? null,
    TypeId: typeId,
    NotificationDate: isEmpty(date) ? null : dateSent(date!),
    NotificationTime: isTimed ? `${date} ${writeDate(readDate(time!, 'h:mm A'), 'HH:mm')}` : null,
  };
}

const idsOf = (staff: readonly { id: unknown }[]) => staff.map(({ id }) => id).join(',');

export function iowaReportBody(
  { isIcf }: Variant,
  record: IowaRecord,
  notifications: readonly NotificationEntry[],
  isPrivate: boolean,
) {
  const LocationId = chosenId(record.selectedLocation);
  return {
    IncidentReport: {
      ResidentIds: record.individualsInvolved.map(({ residentId }) => residentId),
      IncidentTypes: record.typeOfIncidents.map(({ value }) => value),
      IncidentDate: occasion(record.dateOfIncidentOccurred, record.timeOfIncidentOccurred),
      ReportedDate: occasion(record.dateOfIncidentReported, record.timeOfIncidentReported),
      isPrivate,
      LocationId,
      otherLocation: LocationId === null ? record.otherLocation : null,
      PlaceofIncident: record.address,
      StaffPresent: idsOf(record.stafPresent),
      StaffInitialResponse: record.staffInitialResponse,
      Description: record.descriptionOfIncident,
      staffOptionType: record.staffOptionType,
      unknownStaffReason: record.unknownStaffReason,
    },
    ...(!isIcf && { staffResponsible: idsOf(record.stafPresentResonsibleError) }),
    woundDetailArray: record.skinPoints,
    medicationResponses: record.medicationList,
    Notifications: notifications.map(notification),
  };
}
