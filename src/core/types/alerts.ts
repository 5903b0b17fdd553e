/** Alerts, the notes on them and the people they concern, as the servers give them. */

/** A row of the alert and notification lists. */
export interface NotificationRecord {
  id: number;
  subject: string;
  createdOn: string;
  hasRead: boolean;
}

export interface NotificationDetail {
  subject: string;
  /** HTML. */
  body: string;
  /** The alert that follow-ups and notes belong to. */
  ncId: number;
}

export interface AlertNote {
  id: number;
  /** Who wrote it. */
  name: string;
  note: string;
}

/** One resident may come in several rows, one a program. */
export interface AssignedResident {
  residentId: number;
  residentName: string;
  DIFF: number;
}
