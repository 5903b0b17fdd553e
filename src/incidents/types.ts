/** Incident reports as the servers give them. */
import type { FacilitySettings } from '../base/agencySettings';
import type { SkinPoint } from '../core/skin/skinPoints';
import type { SignatureRecord } from '../core/types/signatures';
import type { Id } from '../core/userInfo';

/** Settings by name: `valueBit` switches, an `accessLevel` of 1 shows. */
export type IRFacilitySettings = FacilitySettings;

/** A report has a row for each person in it, all with the same `irId`. */
export interface IRListRow {
  irId: number;
  /** The part of the report that is this person's. */
  irLogId: number;
  residentId: number;
  firstName: string;
  lastName: string;
  /** Wall-clock time at the agency, shown as it stands. */
  irDate: string;
  isPrivate: boolean;
  /** What a supervisor classified it as, in the servers' words. */
  reportableStatus: string | null;
  /** 1 new, 2 supervisor action, 3 initial report, 4 further report, 5 final review. */
  reportStage: number;
  reportStatus: number;
  /** All rows that match, on every row. */
  count: number;
  irType: { group: string; types: { type: string }[] }[] | null;
  /** Who changed it last, and when. */
  userName: string;
  updatedOn: string;
}

/** One person's part of a report. The fields that are only passed on are named in `classification.ts`. */
export interface ReportLog {
  id: number;
  supervisorFollowUp?: string | null;
  reportableStatus?: string | null;
  crmIncidentTimeReport?: string | null;
  statusOfIndividual?: string | null;
  woundArray?: SkinPoint[] | null;
  medicationList?: { medicationName: string; medicationDosage: string }[] | null;
  [field: string]: unknown;
}

export interface ReportForm {
  description: string;
  staffInitialResponse: string;
  /** 1 chosen staff, 2 unknown, 3 nobody. */
  staffOptionType: number | null;
  /** Ids joined by commas, like the next two lists. */
  staffPresent: string | null;
  residentIds: string;
  incidentTypes: string;
  unknownStaffReason: string | null;
  residentsArray: { firstName: string; lastName: string }[];
  imagePath: string | null;
  residentId: number;
  incidentDate: string;
  reportedDate: string;
  residentObj: ReportLog;
  [field: string]: unknown;
}
export interface ReportDetail {
  formObj: ReportForm;
}

export interface IncidentType {
  value: Id;
  text: string;
  typeId?: Id;
  groupId?: Id;
  irType?: number;
  reportType?: number;
  selected?: boolean;
  /** 1 shows the medication fields, 2 asks for at least one medication. */
  medicationFieldVisibility?: number;
  staffResponsibleVisiblity?: number;
}
export interface IncidentTypeGroup {
  value: Id;
  text: string;
  groupId?: Id;
  groupName?: string;
  incidentReportTypes: IncidentType[];
}

export interface AssignedResident {
  residentId: number;
  residentName: string;
}

export interface StaffRow {
  id: number;
  /** "Last, First" */
  text: string;
  firstName: string;
  lastName: string;
  /** False: no longer active. */
  act?: boolean;
  isDeleted?: boolean;
}

export interface GeneralReportSettings {
  /** 1: one person a report. */
  irSelectMultiResidents?: Id;
  /** 1: one type a report. */
  irSelectMultiTypes?: number;
  /** Anything but 0 shows the skin observation. */
  irWoundChart?: number;
  showExternalTypes?: number;
}

/** 1 lies under the report itself, 2 under the supervisor's action. */
export interface IncidentDocument {
  id: number;
  sectionId: 1 | 2;
  fileTitle: string;
  firstName: string;
  lastName: string;
  updatedOn: string;
}

/** A signature with the address under which its image can be shown for a while. */
export interface ReportSignature extends SignatureRecord {
  signaturePath?: string | 403 | false;
}

export interface StaffRoleJob {
  /** The login id. */
  staffId: number;
  roleName: string;
  /** "image/png;base64," and the image; "" for somebody who has none on file. */
  eSignature: string;
}

/** The signature given with a new report. */
export interface NewReportSignature {
  /** The image as text, with or without what stands before its comma. */
  result: string;
  alfId: Id;
  /** "100", the section of the report itself. */
  moduleValue: string;
  name: string;
  title: string;
  /** There is one to store. */
  saveSignature: boolean;
  isPullSignature: boolean;
  userId: Id;
}

/** What the server made of a new report: one log for each person. */
export interface SavedReport {
  incidentReportLogs?: { id: number; residentId: number }[];
}
