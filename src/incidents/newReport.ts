/** A filled-in report form as the server takes it. The spelling of the fields is the server's. */
import { writeDate } from '../core/datetime';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { SaveRecord } from './form/record';
import { isEmpty } from './helpers';

/** The time fields give a text; a moment is written like one. */
export const timeText = (time: string | Date | null) => (time instanceof Date ? writeDate(time, 'hh:mm A') : time);
/**
 * Joins date and time with one space: '03/04/2024' and '02:15 PM' give '03/04/2024 02:15 PM'. The
 * date decides alone: when it is empty the time is dropped and the result is '', which callers can
 * test as falsy.
 */
const moment = (date: string | null, time: string | Date | null) => (isEmpty(date) ? '' : `${date} ${timeText(time)}`);

/** Nothing for the entry that stands for "none chosen". */
export const chosenId = ({ data }: ProgramTreeNode) =>
  typeof data.currentId === 'number' && data.currentId >= 0 ? data.currentId : null;

/**
 * Maps one form to one request without changing the form. What belongs to the event stands at the
 * top, and `Residents` repeats the shared answers once for each person. People 15 and 16 with
 * types 3 and 22 give `ResidentIds` '15,16', `ResidentId` 15 and two rows, each with
 * `IncidentTypes` '3,22' and `incidentTypeId` '3'.
 */
export function newReportBody(form: SaveRecord) {
  const { staffResponseDetailed: response, policemanlike, medicationList } = form;
  // This may be '' when only the discovery is known. `IncidentDate` then falls back on
  // `discovered` through `||`, while `OccuredDate` stays ''.
  const occurred = moment(form.dateOfIncidentOccurred, form.timeOfIncidentOccurred);
  const discovered = moment(form.dateOfIncidentDiscovery, form.timeOfIncidentDiscovery);
  const reported = moment(form.dateOfIncidentReported, form.timeOfIncidentReported);
  // The order matters: the first type also goes out alone, as `incidentTypeId` in each person's
  // row. The type picker appends, so that is the earliest one still chosen.
  const types = form.typeOfIncidents.map(({ value }) => value);
  const people = form.individualsInvolved.map(({ residentId }) => residentId);
  // Null here is what lets `otherLocation` through; with a real program the typed place is sent as
  // null. Both this and the department are compared with null and not tested for truth, because
  // `chosenId` lets an id of 0 pass as a real choice.
  const program = chosenId(form.selectedLocation);
  const department = chosenId(form.departmentId);
  // `staffOptionType` keeps whatever the form holds, even 0, since `??` gives way only to null and
  // undefined. Without a value it becomes 1 when staff are named and null when none are.
  return {
    AlfId: 0,
    OccuredDate: occurred,
    IncidentDate: occurred || discovered,
    ReportedDate: reported,
    DiscoveryDate: discovered,
    policeCalled: form.policeCalled,
    policemanlike,
    policeCallTime: policemanlike,
    policeOfficerName: form.policeOfficerName,
    policeJurisdiction: form.policeJurisdiction,
    policeReportNo: form.policeReportNo,
    Description: form.descriptionOfIncident,
    IncidentTypes: types.join(','),
    IsDDALicensed: false,
    LocationId: program,
    NoneStaffNames: form.nonStaff,
    PlaceofIncident: form.address,
    ResidentId: people[0],
    ResidentIds: people.join(','),
    Residents: people.map((ResidentId) => ({
      C911ArrivalTime: response.C911ArrivalTime,
      C911CallTime: response.C911CallTime,
      C911Called: response.C911Called,
      IncidentTypes: types.join(','),
      ResidentId,
      crmIncidentTimeReport: form.descriptionOfIncident,
      describeTreatement: response.describeTreatement,
      fireDepartmentCallTime: response.fireDepartmentCallTime,
      fireDepartmentCalled: response.fireDepartmentCalled,
      firstAidTreatment: response.firstAidTreatment,
      guardianCallTime: response.guardianCallTime,
      guardianCalled: response.guardianCalled,
      guardianName: response.guardianName,
      guardianPhone: response.guardianPhone,
      guardianAddress: response.guardianAddress,
      incidentTypeId: String(types[0]),
      initialReportDate: reported,
      isInjured: response.isInjured,
      nurseCalled: response.nurseCalled,
      nurseName: response.nurseName,
      nurseTime: response.nurseTime,
      orderRecivied: response.orderRecivied,
      phyCalledTime: response.phyCalledTime,
      physicainCalled: response.physicainCalled,
      physicianName: response.physicianName,
      reportStage: 1,
      reportStatus: 1,
      requireTreatement: response.requireTreatement,
      restrainstUsed: response.restrainstUsed,
      statusOfIndividual: form.personstatus,
      whatFirstAid: response.whatFirstAid,
      whatOrders: response.whatOrders,
      witnesses: [],
      woundArray: form.skinPoints,
      individualPresent: form.numberOfIndividualsPresent,
      staffPresent: form.numberOfStaffPresent,
      medicationList,
      isPrivate: form.isPrivate,
    })),
    ServiceTypes: '',
    StaffInitialResponse: form.staffInitialResponse,
    StaffPresent: form.stafPresent.map(({ id }) => id).join(','),
    Updatedby: 0,
    UpdatedbyName: '',
    departmentId: department === null ? null : String(department),
    otherLocation: program === null ? form.otherLocation : null,
    reportStage: 1,
    reportStatus: 1,
    numberOfStaffPresent: form.numberOfStaffPresent,
    numberOfIndividualsPresent: form.numberOfIndividualsPresent,
    medicationResponses: medicationList,
    staffOptionType: form.staffOptionType ?? (form.stafPresent.length > 0 ? 1 : null),
    unknownStaffReason: form.unknownStaffReason,
  };
}
