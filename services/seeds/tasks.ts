/** Tasks around the services' present, one of each kind of schedule. Everything here is invented. */
import { at, type Clock, DAY, isoMinute, later } from '../clock';
import { KIND, type Kind } from './care';

/**
 * One date on which a task is due, with what was logged for it. `due` is a real date to calculate
 * with, while `updatedOn` in the logs is already text.
 */
interface Occurrence {
  schedule_Id: number;
  due: Date;
  logs: { id: number; statusId: number; updatedBy: number; updatedByUser: string; updatedOn: string }[];
}

export interface Task {
  id: number;
  title: string;
  description: string;
  typeId: number;
  /**
   * Set together with `reference_Id` or left null together with it: the type says where to look,
   * the id which record there.
   */
  referenceType_Id: number | null;
  reference_Id: number | null;
  residentId: number | null;
  programId: number;
  createdBy: number;
  markDoneOption: boolean;
  kind: Kind;
  /**
   * A named person has a `userId` and role 0. A whole role is the reverse, `userId` 0 with the
   * role's id, as in `everybody`.
   */
  staff: { userId: number; roleId: number; staffName: string }[];
  occurrences: Occurrence[];
}

const nora = { userId: 12, roleId: 0, staffName: 'Nora Whitfield' };
const tobias = { userId: 13, roleId: 0, staffName: 'Tobias Kern' };
const priya = { userId: 15, roleId: 0, staffName: 'Priya Raman' };
const everybody = { userId: 0, roleId: 3, staffName: 'Staff' };


/**
 * Reads the clock once, so all the dates below are counted from the same moment.
 */
export function tasks(clock: Clock): Task[] {
  const now = clock.now();
  // Moves by days first and sets the time of day afterwards; negative days lie in the past.
  const due = (days: number, time: string) => at(later(now, days * DAY), time);
  // `rest` is spread last and replaces the defaults, `occurrences` included. Task 910 uses that:
  // it passes no days, so `due` isn't called, and brings an occurrence of its own. Occurrences
  // made here share one `schedule_Id`, 9050 for all three days of task 905, so it takes the due
  // date as well to tell them apart.
  const task = (id: number, title: string, kind: Kind, days: number[], time: string, rest: Partial<Task> = {}): Task => ({
    id,
    title,
    description: '',
    typeId: 1,
    referenceType_Id: null,
    reference_Id: null,
    residentId: null,
    programId: 7,
    createdBy: 14,
    markDoneOption: false,
    kind,
    staff: [nora],
    occurrences: days.map((day) => ({ schedule_Id: id * 10, due: due(day, time), logs: [] })),
    ...rest,
  });
  // Adds a log to the first occurrence and hands back the same task, so it can wrap an entry in
  // the list. The task needs at least one day, or there is no occurrence to write to.
  const logged = (statusId: number, by: typeof nora, one: Task): Task => {
    // The id joins task and person: 904 logged by Tobias (13) gives 90413. It stays unique while
    // user ids are below 100 and each person logs a task once.
    const log = { id: one.id * 100 + by.userId, statusId, updatedBy: by.userId, updatedByUser: by.staffName };
    one.occurrences[0].logs.push({ ...log, updatedOn: isoMinute(due(0, '05:40')) });
    return one;
  };
  // The numbers in brackets are days from today, and several of them make several occurrences.
  // Task 904 has two people but a log from Tobias alone, so it is done for him and still open for
  // Nora.
  return [
    task(901, 'Check the first-aid kit', KIND.weekdays, [-1], '17:00', {
      description: 'Bandages, gloves, burn gel. Write down what is running low.',
    }),
    task(902, 'Call the pharmacy about the refill', KIND.once, [0], '15:00', {
      description: 'The blister packs for next week are not here yet.', residentId: 12,
    }),
    task(903, 'Test the smoke alarms', KIND.monthDay, [0], '18:00', { typeId: 3, referenceType_Id: 37, reference_Id: 4101 }),
    logged(1, tobias, task(904, 'Read the new lifting guide', KIND.once, [0], '20:00', {
      markDoneOption: true, staff: [nora, tobias], description: 'Everybody confirms it for themselves.',
    })),
    logged(1, nora, task(905, 'Restock the glove boxes', KIND.everyDays, [0, 2, 4], '08:00')),
    task(906, 'Water the plants in the hall', KIND.asNeeded, [0], '00:00'),
    task(907, 'Write down what the witness said', KIND.once, [1], '12:00', { referenceType_Id: 5, reference_Id: 5201, residentId: 13 }),
    task(908, 'Renew the fire safety certificate', KIND.yearly, [6], '12:00', { referenceType_Id: 6, reference_Id: 6101 }),
    task(909, 'Bring the van to the workshop', KIND.once, [3], '09:00', { referenceType_Id: 8, reference_Id: 8101, programId: 9 }),
    // Found only by those who scroll on into the past.
    task(910, 'Return the borrowed wheelchair', KIND.once, [], '', {
      occurrences: [{ schedule_Id: 9100, due: later(now, -15.5 * DAY), logs: [] }],
    }),
    task(911, 'File the old visitor lists', KIND.once, [-19], '10:00'),
    task(912, 'Check the fridge temperatures', KIND.weekdays, [0, 1], '19:00', { staff: [everybody] }),
    task(913, 'Order new blood pressure cuffs', KIND.once, [0], '16:00', { staff: [priya], createdBy: 12 }),
  ];
}

/** A task given out about a record: an alert, a logged call. */
export interface FollowUp {
  /** What kind of record, and which one. */
  kind: number;
  /**
   * Read together with `kind`, which is a plain number for the sort of record here and not the
   * schedule `Kind` of a `Task`.
   */
  recordId: number;
  service_Id: number;
  title: string;
  description: string;
  /** What was noted when it was done. */
  comments: string;
  createdOn: string;
  /**
   * Carries the role's name as text, where the staff of a `Task` carry its id.
   */
  serviceStaff: { userId: number; staffName: string; roleName: string }[];
  /** `cT_Id` is the log that says it was done. */
  serviceSchedule: { schedule_Id: number; dueDate: string; cT_Id: number | null; cT_StaffName: string | null }[];
}

/** Comments by section, as the comment service keeps them. */
export const threads = () => [
  {
    ThreadId: 701, section: 'myWrokTasks-902', Name: 'Priya Raman', Details: 'They close at six today.',
    PostedDate: '03/05/2024 09:05 PM',
  },
];
