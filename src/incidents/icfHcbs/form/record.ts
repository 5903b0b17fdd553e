/** What a person enters in the report form. The record is whole from the start: the updaters never add a key. */
import type { Id } from '../../../core/userInfo';
import { blankRecord, type ChosenStaff } from '../../form/record';
import type { NotificationEntry } from '../types';

export function blankIowaRecord() {
  const blank = blankRecord();
  return {
    individualsInvolved: blank.individualsInvolved,
    dateOfIncidentOccurred: blank.dateOfIncidentOccurred,
    timeOfIncidentOccurred: blank.timeOfIncidentOccurred,
    dateOfIncidentReported: blank.dateOfIncidentReported,
    timeOfIncidentReported: blank.timeOfIncidentReported,
    selectedLocation: blank.selectedLocation,
    otherLocation: blank.otherLocation,
    address: blank.address,
    staffOptionType: blank.staffOptionType,
    stafPresent: blank.stafPresent,
    unknownStaffReason: blank.unknownStaffReason,
    typeOfIncidents: blank.typeOfIncidents,
    medicationList: blank.medicationList,
    /** At most one. Only HCBS programs name them. */
    stafPresentResonsibleError: [] as ChosenStaff[],
    descriptionOfIncident: blank.descriptionOfIncident,
    staffInitialResponse: blank.staffInitialResponse,
    skinPoints: blank.skinPoints,
    numberOfStaffPresent: blank.numberOfStaffPresent,
  };
}
export type IowaRecord = ReturnType<typeof blankIowaRecord>;

export const nobodyNotified = <T extends NotificationEntry['typeId']>(typeId: T) => ({
  staffId: null as Id | null,
  typeId,
  notificationDate: null as string | null,
  notificationTime: null as string | null,
});
