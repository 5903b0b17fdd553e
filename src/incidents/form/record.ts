/** What a person enters in the report form. The record is whole from the start: the updaters never add a key. */
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../../core/programs/tree';
import type { SkinPoint } from '../../core/skin/skinPoints';
import type { Id } from '../../core/userInfo';

export interface ChosenPerson {
  residentId: Id;
  name: string;
  checked: true;
}
export interface ChosenType {
  value: Id;
  text: string;
  selected: true;
  /** 1 shows the medication fields, 2 asks for at least one medication. */
  medicationFieldVisibility?: number;
  staffResponsibleVisiblity?: number;
}
export interface ChosenStaff {
  id: Id;
  name: string;
  checked: true;
  act?: boolean;
}
export interface Medication {
  medicationName: string;
  medicationDosage: string;
}

export const STAFF_OPTIONS = { select: 1, unknown: 2, none: 3 } as const;
export type StaffOption = (typeof STAFF_OPTIONS)[keyof typeof STAFF_OPTIONS];

const NO_DEPARTMENT: ProgramTreeNode = { ...NO_PROGRAM_NODE, label: 'Select Department' };

/** Dates are "MM/DD/YYYY", times "h:mm A". Yes and no are true and false, null before an answer. */
const blankStaffResponse = () => ({
  firstAidTreatment: null as boolean | null,
  whatFirstAid: '',
  nurseCalled: null as boolean | null,
  nurseTime: '',
  nurseName: '',
  C911Called: null as boolean | null,
  C911CallTime: '',
  C911ArrivalTime: '',
  guardianCalled: null as boolean | null,
  guardianCallTime: '',
  guardianName: '',
  guardianPhone: '',
  guardianAddress: '',
  physicainCalled: null as boolean | null,
  phyCalledTime: '',
  physicianName: '',
  orderRecivied: false,
  whatOrders: '',
  requireTreatement: null as boolean | null,
  describeTreatement: '',
  fireDepartmentCalled: null as boolean | null,
  fireDepartmentCallTime: '',
  restrainstUsed: null as boolean | null,
  /** An empty text until it is first ticked. */
  isInjured: '' as boolean | '',
  /** 1 yes, 2 no, 3 not applicable. */
  policeCalled: null as 1 | 2 | 3 | null,
  policeReportNo: '',
  policeOfficerName: '',
  policeJurisdiction: '',
  policemanlikeDate: null as string | null,
  policemanlikeTime: null as string | null,
});
export type StaffResponse = ReturnType<typeof blankStaffResponse>;

export const blankRecord = () => ({
  dateOfIncidentOccurred: null as string | null,
  timeOfIncidentOccurred: null as string | null,
  dateOfIncidentDiscovery: null as string | null,
  timeOfIncidentDiscovery: null as string | null,
  dateOfIncidentReported: null as string | null,
  timeOfIncidentReported: null as string | null,
  departmentId: NO_DEPARTMENT,
  selectedLocation: NO_PROGRAM_NODE,
  otherLocation: '',
  address: '',
  individualsInvolved: [] as ChosenPerson[],
  numberOfIndividualsPresent: null as string | null,
  typeOfIncidents: [] as ChosenType[],
  medicationList: [] as Medication[],
  staffOptionType: null as StaffOption | null,
  stafPresent: [] as ChosenStaff[],
  unknownStaffReason: '',
  numberOfStaffPresent: null as string | null,
  personstatus: '',
  nonStaff: '',
  descriptionOfIncident: '',
  staffInitialResponse: '',
  skinPoints: [] as SkinPoint[],
  staffResponseDetailed: blankStaffResponse(),
});
export type ReportRecord = ReturnType<typeof blankRecord>;

/** What is sent besides: copies from the detailed staff response, and whether the report is private. */
export type SaveRecord = ReportRecord &
  Pick<StaffResponse, 'policeCalled' | 'policeReportNo' | 'policeOfficerName' | 'policeJurisdiction'> & {
    policemanlike: string | null;
    isPrivate: boolean;
  };

export function saveRecord(record: ReportRecord, isPrivate: boolean): SaveRecord {
  const { policeCalled, policeReportNo, policeOfficerName, policeJurisdiction, policemanlikeDate, policemanlikeTime } =
    record.staffResponseDetailed;
  return {
    ...record,
    policeCalled,
    policeReportNo,
    policeOfficerName,
    policeJurisdiction,
    policemanlike: policemanlikeDate && policemanlikeTime ? `${policemanlikeDate} ${policemanlikeTime}` : null,
    isPrivate,
  };
}
