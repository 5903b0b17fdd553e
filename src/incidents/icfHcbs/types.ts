/** What only the lists and forms of these families know. */
import type { Id } from '../../core/userInfo';

/** Each person of a report has a row with an `id` of its own; all of them share the `documentId`. */
export interface IowaReportListRow {
  id: number;
  residentId: number;
  irLogId: number;
  documentId?: number | null;
  firstName: string;
  lastName: string;
  /** Wall-clock time, whatever letter follows. */
  incidentDate: string;
  /** 1 open, 2 classified, 3 submitted, 4 reopened, 5 resubmitted, 6 closed. */
  reportStage: number;
  reportableStatus: 'Major' | 'Minor' | null;
  isPrivate: boolean;
  /** All rows that match. */
  counts: number;
}

/** Who was told of the incident, and when. */
export interface NotificationEntry {
  staffId: Id | null;
  /** Not sent. */
  staffName?: string;
  /** 1 a supervisor, 2 a nurse. */
  typeId: 1 | 2;
  /** "MM/DD/YYYY" */
  notificationDate: string | null;
  /** "h:mm A" */
  notificationTime: string | null;
}
