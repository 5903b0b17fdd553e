/** What the servers say about maintenance requests. */
import type { ProgramTreeNode } from '../core/programs/tree';

/** One step of the work. The first of a schedule's log tells how it stands. */
export interface WorkLog {
  id: number;
  /** 10 in progress, 11 deferred, 1 completed. */
  statusId: number;
}

/** The work on a request, once somebody is to do it. */
export interface CoreTask {
  service_Id: number;
  serviceStaff: { userId: number | null; roleId: number | null }[];
  serviceSchedule?: { schedule_Id: number; careTrackerLog?: WorkLog[] | null }[] | null;
}

interface MrCore {
  id: number;
  programId: number;
  requestedDate: string;
  reqFirstName: string;
  reqLastName: string;
  requestTypeName: string;
  /** 3 normal, 1 urgent. */
  priority: number;
  description: string;
  requestNumber: string | null;
  /** 0 approved, 6 rejected, anything else open. */
  status: number | null;
  isArchivedTask: boolean;
  /** Only the first counts. */
  objService: CoreTask[];
}

/** A row of the list. Its program and its archive entry have other names than in the record. */
export interface MrRow extends MrCore {
  orgTitle: string;
  taskArchiveScheduleId: number | null;
  /** Of all requests that match. */
  rowscount: number;
}

/** The request itself. */
export interface MrDetails extends MrCore {
  title: string;
  address: string;
  phone: string;
  requestedBy: number;
  requestType: number;
  neededDate: string | null;
  area: string | null;
  lockBoxCode: string;
  requestorMobile: string | null;
  isArchived: boolean;
  taskArchiveId: number | null;
  updatedOn: string;
  firstName: string;
  lastName: string;
  reasonForDelay: string | null;
  scheduleDate: string | null;
  documentsList?: MrDocument[];
}

export interface MrDocument {
  documentId: number;
  docTitle: string;
  /** Stem, key and extension, with bars between. */
  filePath: string;
  createdon: string;
}

export interface RequestType {
  id: number | '';
  title: string;
}

export interface VendorOption {
  id: number;
  vendorName: string;
  vendorTypeId: number;
  vendorEmail: string | null;
}

/** Whom a request is assigned to. What doesn't belong to the kind is null. */
export interface Assignee {
  roleId: number | null;
  userId: number | null;
  vendorId: number | null;
  vendorTypeId: number | null;
  staffName: string | null;
  roleName: string | null;
  vendorName: string | null;
}

/** The work as its own service tells it. */
export interface Assignment {
  assignedto: Assignee[];
  /** Whichever holds something names the kind. */
  assignedtoRole: unknown[];
  assignedtoUser: unknown[];
  assignedtoVendor: unknown[];
  schedule: { dueDate: string }[];
  updateByName: string;
  updatedOn: string;
}

export interface HistoryAssignment {
  roleId?: number | null;
  roleName?: string;
  userId?: number | null;
  userName?: string;
  vendorId?: number | null;
  vendorName?: string;
}

export interface HistoryLogEntry {
  actionType: string;
  createdByName: string | null;
  createdOn: string;
  integrationEvent?: {
    statusId?: number | null;
    adhocDate?: string;
    assignments?: HistoryAssignment[];
    newAssignments?: HistoryAssignment[];
    vendors?: { name: string }[];
    documents?: { docTitle: string }[] | null;
    document?: { filePath: string };
  } | null;
}

export interface RequestThread {
  ThreadId: number;
  Details: string;
  Name: string;
  PostedDate: string;
  Attachments?: { name: string; key: string }[];
}

/** The pickers' choices. */
export interface SelectedRole {
  roleId: number;
  checked: true;
  name: string;
}
export interface SelectedUser {
  userId: number;
  checked: true;
  name: string;
}
export interface SelectedVendor {
  vendorId: number;
  checked: true;
  name: string;
  vendorTypeId: number | null;
  /** Missing until it was looked up. */
  vendorEmail?: string | null;
}

export interface FilterPerson {
  id: number | '';
  firstName: string;
  lastName: string;
}

/** What the filter screen keeps on the phone. */
export interface MrFilter {
  fromDate: string;
  toDate: string;
  selectedLocation: ProgramTreeNode;
  selectedRole: { id: number | ''; text: string };
  selectedUser: FilterPerson;
  selectedRequestedBy: FilterPerson;
  selectedType: RequestType;
  /** 1 by the request's date, 2 by the due date. */
  DateFilterType: number;
  selectedStatusArry: { id: number; text: string }[];
  showArchived: boolean;
}
