/** A report of the ICF or HCBS programs with its follow-up, as the servers give it. What nobody has written may be missing. */
import type { SkinPoint } from '../../core/skin/skinPoints';
import type { Id } from '../../core/userInfo';

/** Somebody or some office that was told, and when. */
export interface IowaReportNotification {
  typeId: number;
  staffId?: Id | null;
  notificationDate?: string | null;
  /** "MM/DD/YYYY HH:mm"; only the time counts. */
  notificationTime?: string | null;
  /** JSON with the one extra value of some types. */
  additionalInfo?: string | null;
}

/** One for each section that has been saved. Times are the server's own. */
export interface AuditEntry {
  /** 2 the supervisor action, 3 the administrative notifications, 4 the nursing section. */
  sectionId: number;
  createdOn?: string | null;
  createdByName?: string | null;
  lastUpdatedOn?: string | null;
  updatedByName?: string | null;
}

/** A section's answers by name. */
export type Answers = Record<string, string | number | boolean | null | undefined>;

export interface IowaReportDetail {
  firstName: string;
  lastName: string;
  isPrivate?: boolean;
  /** Wall-clock time, whatever letter follows. */
  incidentDate: string;
  reportedDate: string;
  locationId?: Id | null;
  otherLocation?: string | null;
  address?: string | null;
  /** 1 chosen staff, 2 unknown, 3 nobody. */
  staffOptionType?: number | null;
  /** Ids joined by commas. */
  staffPresent?: string | null;
  unknownStaffReason?: string | null;
  description?: string | null;
  staffInitialResponse?: string | null;
  incidentTypesDetail?: { types?: { type?: string; name?: string; title?: string }[] | null }[] | null;
  medicationResponses?: { id: number; medicationName: string; medicationDosage: string }[] | null;
  woundDetailArray?: SkinPoint[] | null;
  classification?: string | null;
  /** 3 submitted, 6 closed. */
  reportStage?: Id | null;
  notifications?: IowaReportNotification[] | null;
  responses?: Answers | null;
  additionalInfo?: Answers | null;
  auditTrail?: AuditEntry[] | null;
}

/** What one supervisor found. Each may write one for a report. */
export interface SupervisorReview {
  id: number;
  incidentPersonInfoId: Id;
  staffId: Id;
  staffInterviews?: string | null;
  residentInterviews?: string | null;
  /** The last three are asked for in HCBS programs only. */
  incidentCause?: string | null;
  actionStepsTaken?: string | null;
  environmentalReview?: string | null;
  reviewByName?: string | null;
  createdOn?: string | null;
  updatedByName?: string | null;
  updatedOn?: string | null;
}
export type NewReview = Omit<SupervisorReview, 'id'>;

/** Who may be told: role ids joined by commas. */
export interface NotifiedRoles {
  supervisorRoles?: { valueString?: string | null } | null;
  nurseRoles?: { valueString?: string | null } | null;
}
