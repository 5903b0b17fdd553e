/** The on-call log's records as the servers give and take them. Misspelled names are the servers' own. */
import type { Id } from '../core/userInfo';

export interface OnCallLogRecord {
  id: number;
  /** The name of the program. */
  title: string;
  programId: number;
  /** As the clock on the wall showed it. */
  logDateTime: string;
  staffId: number;
  staffName: string;
  typeId: number;
  type: string;
  /** 0 for none. */
  subTypeId: number;
  subType: string | null;
  /** "11,12"; "0" for a call that is about nobody. */
  perSupportedIds: string | number;
  perSupportedNames: string;
  des: string | null;
  action: string | null;
  managerId: number;
  managerName: string | null;
  /** Who saved it last, and when by the server's clock. */
  userName: string;
  updatedBy: number;
  updatedOn: string;
}

/** A row of the list, with the number of all calls that match. */
export type OnCallLogRow = OnCallLogRecord & { count: number };

export interface OnCallLogQuery {
  skip: number;
  recordsPerPage: 10;
  DateFilterType: 1;
  ohId: Id;
  typeId: Id;
  subTypeId: Id;
  fromDate: string | null;
  toDate: string | null;
  perSupportedIds: Id;
  staffId: Id;
  managerId: Id;
}

export interface OnCallLogBody {
  id: Id;
  action: string;
  des: string;
  staffId: Id;
  programId: Id;
  perSupportedIds: string | number;
  typeId: Id;
  subTypeId: Id;
  logDateTime: string | null;
  managerId: Id;
  desMenIds: '';
  actionMenIds: '';
  items: [];
  selectedItems: [];
  actionArr: [];
}

export interface SavedCall {
  isSuccessful: boolean;
  result: OnCallLogRecord;
}

export interface StaffListRow {
  id: number;
  firstName: string;
  lastName: string;
  isActive: boolean | string;
}

export interface AssignedResidentRow {
  residentId: number;
  residentName?: string;
  firstName?: string | null;
  lastName?: string | null;
}

export interface CallTypeItem {
  id: number;
  title: string;
  /** Withdrawn: old calls still have it. */
  isDeleted: boolean;
  /** On types. */
  previousID?: Id | null;
  /** On sub types: the type that it belongs to. */
  parentID?: number;
}
export interface CallTypeTree {
  parent: CallTypeItem[];
  child: CallTypeItem[];
}

export interface OnCallFileRecord {
  id: number;
  /** The call that it belongs to. */
  documentId: number;
  /** As it is stored. */
  fileName: string;
  /** As it was picked. */
  fileTitle: string;
  updatedOn: string;
}

/** Something to be done about a call. */
export interface CoreTask {
  service_Id: number;
  title: string;
  description: string;
  /** Written when it was done. */
  comments: string | null;
  createdOn: string;
  serviceStaff: { userId?: number | null; staffName?: string | null; roleName?: string | null }[] | null;
  /** Only the first counts. `cT_Id` above 0 says that it was done. */
  serviceSchedule:
    { schedule_Id: number; dueDate: string | null; cT_Id?: number | null; cT_StaffName?: string | null }[] | null;
}

export interface OnCallFollowUpBody {
  title: string;
  description: string;
  pattern: 5;
  /** "YYYY-MM-DD" */
  duedate: string;
  timetype: 0;
  assignedto: number[];
  /** 1 for people, 2 for roles. */
  assigntype: 1 | 2;
  reference_Id: Id;
  referenceType_Id: number;
  schedule: { isDueBy: false; pattern: 5 }[];
  showOnCareTracker: false;
  resident_Id: null;
}

export interface TaskTrackerLog {
  TaskId: number;
  ScheduleId: number;
  /** "MM/DD/YYYY" */
  TaskDate: string;
  /** "MM/DD/YYYY h:mm A" */
  TaskTime: string;
  StatusId: 1;
  Notes: string;
  /** In minutes. */
  TimeTaken: number | '';
}

/** What the signed-in person may do here. The list finds it out and hands it on. */
export interface OCLPermissions {
  viewAttachment: boolean;
  uploadAttachment: boolean;
  deleteAttachment: boolean;
  addOnCallLogsPermission: boolean;
  editOnCallLogsPermission: boolean;
  deletOnCallLogsPermission: boolean;
}
