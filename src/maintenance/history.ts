/** What the entries of a request's history say. */
import { tidyText } from '../core/names';
import type { HistoryAssignment, HistoryLogEntry } from './types';

/**
 * The empty one means that nobody is named.
 */
type AssignmentType = 'Role' | 'User' | 'Vendor' | '';

/**
 * The first id found decides, in the order role, user, vendor: an entry with both a role and a
 * user reads as "Role". An id of 0 counts as none.
 */
export function getAssignmentType(assignment?: HistoryAssignment): AssignmentType {
  if (assignment?.roleId) return 'Role';
  if (assignment?.userId) return 'User';
  return assignment?.vendorId ? 'Vendor' : '';
}

/**
 * Typed by the kind, so a new kind without a way to its name does not compile.
 */
const nameOf: Record<AssignmentType, (one: HistoryAssignment) => string | undefined> = {
  Role: ({ roleName }) => roleName,
  User: ({ userName }) => userName,
  Vendor: ({ vendorName }) => vendorName,
  '': () => undefined,
};

/**
 * The empty kind is itself the result, so no names give an empty text. Two roles give "Manager,
 * Nurse"; an entry without a name leaves its place between the commas empty.
 */
export const commaSeparateAssignments = (kind: AssignmentType, assignments: readonly HistoryAssignment[]): string =>
  kind && assignments.map((one) => nameOf[kind](one) ?? '').join(', ');

/**
 * The first entry sets the kind for all. In a list that starts with a role, an entry with only a
 * user adds an empty name.
 */
const names = (assignments: readonly HistoryAssignment[] | null | undefined) =>
  commaSeparateAssignments(getAssignmentType(assignments?.[0]), assignments ?? []);

/**
 * Not in the tables below: only an undo leads back to it, and it has a text of its own there.
 */
const ASSIGNED = 2;
/**
 * A status not listed here gives an empty text in `told`.
 */
const work: Record<number, string | undefined> = {
  11: 'Marked Deferred',
  10: 'Marked In-Progress',
  1: 'Marked Completed',
};
/**
 * Holds all of `work` as well, so a StatusChangeEvent with 10 also reads "Marked In-Progress". The
 * key -1 is quoted because a bare negative number can't be a key.
 */
const approval: Record<number, string | undefined> = {
  '-1': 'Marked Open',
  0: 'Request Approved',
  6: 'Request Rejected',
  ...work,
};
/** Those that say no more than their own name. */
const plain: Record<string, string | undefined> = {
  Reviewed: 'Request Reviewed',
  TaskArchiveEvent: 'Request Archived',
  TaskUnArchiveEvent: 'Request Un-Archived',
  ScheduleDateAddEvent: 'Schedule Date added',
  ScheduleDateEditEvent: 'Schedule Date changed',
  ReasonForDelayAddEvent: 'Reason For Delay added',
  ReasonForDelayEditEvent: 'Reason For Delay changed',
  OnAddEvent: 'Request Created',
  OnEditEvent: 'Request Changed',
};

/**
 * "MaintenanceRequestOnAddEvent" and "OnAddEvent" both give "OnAddEvent". A missing type gives an
 * empty text, which matches no event.
 */
const eventOf = ({ actionType }: HistoryLogEntry) => (actionType ?? '').replace(/^MaintenanceRequest/, '');

/** Once a request was given to others, or taken back, the assignments before read as initial ones. */
export const hasReassignment = (history: readonly HistoryLogEntry[]): boolean =>
  history.some((entry) => {
    const event = eventOf(entry);
    // An undo counts only when it leads back to "assigned"; one that leads back to, say, 10 leaves
    // the assignments as they were.
    const isTakenBack = event === 'TaskStatusUndoEvent' && entry.integrationEvent?.statusId === ASSIGNED;
    return event === 'TaskReAssignmentEvent' || isTakenBack;
  });

interface Told {
  /** What happened. */
  status: string;
  /**
   * Absent where the status says it all.
   */
  details?: string;
}

/** `dateOf` writes a due date in the program's time. */
export function told(entry: HistoryLogEntry, isReassigned: boolean, dateOf: (date?: string) => string): Told {
  const actor = tidyText(entry.createdByName);
  const event = entry.integrationEvent ?? {};
  const { statusId } = event;
  const documents = event.documents ?? [];
  // NaN is in no table, so a missing status gives an empty text. With 0 in its place it would read
  // "Request Approved".
  const status = statusId ?? NaN;
  // A function, so that `dateOf` is called only for the two events that name a due date.
  const due = () => ` with a Due Date of ${dateOf(event.adhocDate)}`;
  switch (eventOf(entry)) {
    case 'StatusChangeEvent':
      return { status: approval[status] ?? '' };
    case 'TaskStatusChangeEvent':
      return { status: work[status] ?? '' };
    case 'TaskStatusUndoEvent':
      // Any other status reads as the one returned to: an undo with 1 says "Marked Completed".
      return status === ASSIGNED
        ? { status: 'Assigned', details: 'Request status reset to Assigned after Undo.' }
        : { status: work[status] ?? '' };
    case 'TaskReAssignmentEvent':
      return { status: 'Request Reassignment', details: `Reassignment to ${names(event.newAssignments)}${due()}` };
    // The word depends on the whole history, not on this entry: the caller passes what
    // `hasReassignment` found. If true, the status is "Initial Assignment", else "Request
    // Assignment".
    case 'TaskAssignmentEvent': {
      const initial = isReassigned ? 'Initial' : '';
      return {
        status: `${initial || 'Request'} Assignment`,
        details: `Request ${initial} Assigned to ${names(event.assignments)}${due()}`,
      };
    }
    case 'OnEmailSentToVendorsEvent': {
      const vendors = (event.vendors ?? []).map(({ name }) => tidyText(name)).join(', ');
      return { status: 'Notified via Email', details: `Email(s) sent to ${vendors}` };
    }
    case 'OnDocumentsAddEvent':
      return { status: 'Added Attachment(s)', details: `${actor} added ${documents.length} attachment(s)` };
    case 'OnDocumentsDeleteEvent':
      // Names the first document only, even if the entry holds several.
      return {
        status: 'Document Removed',
        details: `${actor} removed attachment, "${documents[0]?.docTitle ?? ''}"`,
      };
    case 'OnDocumentDownloadEvent': {
      // Only the part before the first "|" is shown: "plan.pdf|7" gives "plan.pdf".
      const title = event.document?.filePath?.split('|')[0] ?? '';
      return { status: 'Downloaded Attachment', details: `${actor} downloaded an attachment, "${title}"` };
    }
    default:
      // An event unknown here gets an empty status instead of an error.
      return { status: plain[eventOf(entry)] ?? '' };
  }
}

/** Mails to vendors come from the system, whoever asked for them. */
export const actorOf = (entry: HistoryLogEntry): string =>
  eventOf(entry) === 'OnEmailSentToVendorsEvent' ? 'tLV' : (entry.createdByName ?? '');
