/** Calls that came in at night, their types, and what is still to be done about them. Everything here is invented. */
import { type Clock, DAY, HOUR, isoMinute, isoTime, later } from '../clock';
import type { Size } from './people';
import type { FollowUp } from './tasks';

/**
 * One call as stored. Its typeId and subTypeId point into the parent and child lists of
 * callTypes(), and a subTypeId of 0 means that no subtype was chosen.
 */
export interface Call {
  id: number;
  programId: number;
  /**
   * Has a T and ends in :00 seconds, whereas updatedOn is written by isoMinute with a space, so
   * the two cannot be compared as strings.
   */
  logDateTime: string;
  staffId: number;
  typeId: number;
  subTypeId: number;
  /**
   * Ids of the residents concerned, joined by commas as in '11,19'. A single '0' stands for
   * nobody.
   */
  perSupportedIds: string;
  des: string;
  action: string;
  managerId: number;
  updatedBy: number;
  updatedOn: string;
}

/**
 * A file that belongs to a call; documentId is the id of that call.
 */
interface CallFile {
  id: number;
  documentId: number;
  fileName: string;
  fileTitle: string;
  updatedOn: string;
}

/**
 * Only type 67700 carries a previousID, 27; for the others it is 0.
 */
const type = (id: number, title: string, isDeleted = false, previousID = 0) => ({ id, title, isDeleted, previousID });
/**
 * parentID has to be the id of one of the types, as 501 is for all three subtypes.
 */
const subType = (id: number, title: string, parentID: number, isDeleted = false) => ({ id, title, isDeleted, parentID });

/**
 * Deleted entries stay in the lists with isDeleted set, so whoever offers types for a new call has
 * to filter them out.
 */
export const callTypes = () => ({
  parent: [type(501, 'Medical'), type(502, 'Staffing'), type(503, 'Pager test', true), type(67700, 'Personal Support', false, 27)],
  child: [subType(511, 'Fall', 501), subType(512, 'Missed dose', 501), subType(513, 'Fax sent', 501, true)],
});

/** Closed since; nobody finds it in their programs. */
export const CLOSED_PROGRAM = { id: 61, title: 'Harbor Annex' };

/**
 * These are laid over the newest calls by position, the first over call 812. Fields not named here
 * keep the values that calls() gives them. CLOSED_PROGRAM is read while the module loads, so it
 * has to be declared above.
 */
const NIGHTS: Partial<Call>[] = [
  { perSupportedIds: '12', typeId: 501, subTypeId: 511, des: 'Grace slipped in the bathroom. No pain, no bruise.', action: 'Checked her together by phone. Look again in two hours.' },
  { perSupportedIds: '11,19', typeId: 501, subTypeId: 512, des: 'Evening doses of both were found in the tray.', action: 'Nurse called. Not to be given late.' },
  { perSupportedIds: '0', typeId: 502, des: 'Nobody came for the night shift.', action: 'Colin stays until 7 AM.' },
  { programId: CLOSED_PROGRAM.id, perSupportedIds: '14', typeId: 501, des: 'The alarm at the old house rang.', action: 'Fire brigade was there. False alarm.' },
  { programId: 9, perSupportedIds: '15', typeId: 501, subTypeId: 511, des: 'Henrik fell beside his bed.', action: '911 was called; he stays in hospital until the morning.' },
  { programId: 9, perSupportedIds: '16,17', typeId: 67700, des: 'Both are upset after a visit.', action: 'Talked with them for half an hour.' },
];

/** The newest first, one about every nine hours. Call 812 has what the others lack: a file and follow-ups. */
export function calls(size: Size, clock: Clock): Call[] {
  if (size === 'empty') return [];
  return Array.from({ length: size === 'large' ? 4000 : 23 }, (_, at): Call => {
    // The newest call came in 6 hours ago, the next 15 hours ago, and the last of the 23 is 204
    // hours old.
    const time = later(clock.now(), -(at * 9 + 6) * HOUR);
    // The spread at the end overrides the plain shift call above it. The first six take their
    // entry from NIGHTS. After them each position divisible by four, such as 8 or 12, repeats the
    // first entry, action included, with another description and no subtype; the rest spread false
    // and stay as they are.
    return {
      id: 812 - at,
      programId: 7,
      logDateTime: `${isoTime(time).slice(0, 16)}:00`,
      staffId: [16, 13, 88][at % 3],
      typeId: 502,
      subTypeId: 0,
      perSupportedIds: '0',
      des: 'A shift had to be covered.',
      action: '',
      managerId: [15, 22, 12][at % 3],
      updatedBy: [15, 22, 12][at % 3],
      updatedOn: isoMinute(later(time, HOUR / 2)),
      ...(at < NIGHTS.length ? NIGHTS[at] : at % 4 === 0 && { ...NIGHTS[0], des: 'Grace could not sleep.', subTypeId: 0 }),
    };
  });
}

/**
 * Between the first two bars of fileName stands the number under which callFileBytes stores the
 * content, in a folder named after the call. The number and 812 have to agree in both places, or
 * the file cannot be found.
 */
export const callFiles = (clock: Clock): CallFile[] => [
  { id: 4401, documentId: 812, fileName: 'bathroom floor|1709700000000.5|.png|app', fileTitle: 'bathroom floor.png', updatedOn: isoMinute(later(clock.now(), -5 * HOUR)) },
];

const FLOOR = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 30"><path fill="#cfd8dc" d="M0 0h40v30H0z"/><path fill="#81b5d6" d="M9 17q9-9 20-2t-6 9T9 17z"/></svg>';

/** The bytes of those files, by their place in the storage. */
export const callFileBytes = (): [string, Buffer][] => [['files:244/Facility/OnCallLogs/812/1709700000000.5', Buffer.from(FLOOR)]];

/**
 * Two follow-ups of call 812, one done and one open, so that both states can be seen.
 */
export function callFollowUps(clock: Clock): FollowUp[] {
  const now = clock.now();
  // Makes an open task. It is addressed to a role and not to a person, hence userId 0 and an empty
  // name, and the cT_ fields are null because nobody has completed it. It falls due at 23:59 on
  // the day reached, so 0 days means the end of today. Task 4501 has schedule 45010.
  const task = (service_Id: number, title: string, description: string, days: number): FollowUp => ({
    kind: 25,
    recordId: 812,
    service_Id,
    title,
    description,
    comments: '',
    createdOn: isoTime(later(now, -5 * HOUR)),
    serviceStaff: [{ userId: 0, staffName: '', roleName: 'Nurse' }],
    serviceSchedule: [{ schedule_Id: service_Id * 10, dueDate: `${isoTime(later(now, days * DAY)).slice(0, 10)}T23:59:00`, cT_Id: null, cT_StaffName: null }],
  });
  // Starts as an open task and is then filled in; this affects no other task, since task() returns
  // new objects each time.
  const done = task(4501, 'Look at Grace again', 'Pupils, pulse, and whether she is in pain.', 0);
  done.serviceStaff = [{ userId: 16, staffName: 'Colin Marsh', roleName: '' }];
  done.comments = 'She is asleep. Pulse 68.';
  // Changes the one schedule entry in place, so that its schedule_Id and dueDate are kept.
  Object.assign(done.serviceSchedule[0], { cT_Id: 4601, cT_StaffName: 'Colin Marsh' });
  return [done, task(4502, 'Order a bath mat', 'One that does not slip.', 2)];
}
