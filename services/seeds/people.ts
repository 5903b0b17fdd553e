/** The people served, their homes and the staff around them. Everybody here is invented. */
import type { ProgramNode } from '../../src/core/types/people';

/**
 * Needs just the two name fields, so it fits residents, staff and the signed-in user alike. The
 * middle name of a resident is left out.
 */
export const fullName = ({ firstName, lastName }: { firstName: string; lastName: string }) => `${firstName} ${lastName}`;

export interface Program {
  id: number;
  title: string;
  /**
   * 0 puts a program at the top. Any other value has to be the id of a program in the same list,
   * or `programTree` can't reach this one from its default start.
   */
  parentId: number;
  hasResidents: boolean;
  /** Id in the table of time zones that the app knows; 16 is the agency's own. */
  timeZoneId: number;
  /**
   * Follows `hasResidents` unless a seed overrides it: Willow Court has residents and yet has this
   * switched off.
   */
  allowsQrAttendance: boolean;
  /** 4: no department. */
  typeId?: number;
  /** People who live elsewhere and come for the day. */
  visitors?: number[];
}

export interface Resident {
  id: number;
  firstName: string;
  middleName: string;
  lastName: string;
  /** 1 male, 2 female. */
  gender: number;
  /**
   * Year, month and day with leading zeros, the form that `many` builds as well.
   */
  dob: string;
  hasPhoto: boolean;
  /**
   * The one program where the person lives. Day visits are listed on the other side, in the
   * `visitors` of a program, so Grace Lee (12) belongs to 7 and also turns up at 46.
   */
  programId: number;
  note: string;
}

interface StaffMember {
  id: number;
  firstName: string;
  lastName: string;
  /**
   * Matches an id in `roles`. The job title is separate: a driver and a job coach both have role
   * 3.
   */
  roleId: number;
  jobTitle: string;
  cellPhone: string;
  isActive: boolean;
  /** Left long ago; old records still name them. */
  isDeleted: boolean;
}

/**
 * Covers the usual case. Seeds that differ spread the result and put their own values after it,
 * because a later property wins over an earlier one.
 */
const program = (id: number, title: string, parentId: number, hasResidents = true): Program => ({
  id, title, parentId, hasResidents, timeZoneId: 16, allowsQrAttendance: hasResidents,
});

/**
 * Builds new objects on each call, so a state that changes its programs leaves the next one
 * untouched.
 */
export const programs = (): Program[] => [
  program(1, 'Harbor Region', 0, false),
  program(7, 'Maple House', 1),
  { ...program(9, 'Willow Court', 1), allowsQrAttendance: false },
  { ...program(2, 'Day Services', 0, false), typeId: 4 },
  program(44, 'Birch Day Center', 2),
  // In Chicago's time.
  { ...program(46, 'Lakeside Day Center', 2), timeZoneId: 12, visitors: [12, 19, 20] },
];

/**
 * `note` comes before `hasPhoto`, so a person without a photo needs an explicit note, as Theo has.
 */
const resident = (
  id: number, firstName: string, middleName: string, lastName: string, gender: number, dob: string, programId: number,
  note = '', hasPhoto = true,
): Resident => ({ id, firstName, middleName, lastName, gender, dob, programId, note, hasPhoto });

/**
 * Other seeds name these people by id: tasks point to 12 and 13, trainings to 12, 15 and 22.
 * Renumbering here means renumbering there.
 */
const known = (): Resident[] => [
  resident(11, 'Walter', 'J.', 'Abernathy', 1, '1951-04-12', 7, 'Likes to be called Walt.'),
  resident(12, 'Grace', '', 'Lee', 2, '1963-09-30', 7, 'Hard of hearing on the left side.'),
  resident(13, 'Dominic', 'A.', 'Ferraro', 1, '1978-01-22', 7),
  resident(14, 'Imani', '', 'Brooks', 2, '1990-11-05', 7, 'Uses a communication board.'),
  resident(15, 'Henrik', '', 'Solberg', 1, '1946-07-17', 9, 'Fall risk. Walks with a frame.'),
  resident(16, 'Rosa', 'M.', 'Delgado', 2, '1958-02-28', 9),
  resident(17, 'Theo', '', 'Papadakis', 1, '1984-06-09', 9, '', false),
  resident(18, 'Mei', '', 'Tanaka', 2, '1971-12-19', 9),
  resident(19, 'Samuel', 'K.', 'Adeyemi', 1, '1995-03-03', 44, 'Loves trains.'),
  resident(20, 'Bridget', '', "O'Hara", 2, '1969-08-14', 44),
  resident(21, 'Lucas', '', 'Moreau', 1, '1999-10-27', 44),
  resident(22, 'Evelyn', 'R.', 'Lee', 2, '1949-05-01', 44, 'Diabetic. Check before meals.'),
];

/**
 * 13 first names and 11 last names share no divisor, so taking both in turn gives 13 × 11 = 143
 * different pairs before the first one returns.
 */
const FIRST = ['Ada', 'Boris', 'Clara', 'Dario', 'Edith', 'Farid', 'Greta', 'Hugo', 'Ines', 'Jonas', 'Kira', 'Leon', 'Mona'];
const LAST = ['Archer', 'Bianchi', 'Carver', 'Dietrich', 'Ekwueme', 'Fisher', 'Grant', 'Holm', 'Iqbal', 'Jansen', 'Kowalski'];

/** A big agency: the known people and thousands around them. */
const many = (count: number): Resident[] =>
  Array.from({ length: count }, (_, at) => {
    const years = 1935 + (at % 70);
    // Days stop at 28 so that each month has them, February too. For `at` 30 this gives
    // 1965-07-03: 1935 + 30, month 30 % 12 + 1, day 30 % 28 + 1.
    const day = `${years}-${String((at % 12) + 1).padStart(2, '0')}-${String((at % 28) + 1).padStart(2, '0')}`;
    // From the second round on, a number keeps the names apart: 0 is Ada Archer, 143 is Ada Archer
    // 1, 286 is Ada Archer 2.
    const lastName = `${LAST[at % LAST.length]}${at >= 143 ? ` ${Math.floor(at / 143)}` : ''}`;
    // Ids from 1000 up stay clear of the known people's 11 to 22. One in four has no photo, and
    // the three homes take turns.
    return resident(1000 + at, FIRST[at % FIRST.length], '', lastName, (at % 2) + 1, day, [7, 9, 44][at % 3], '', at % 4 > 0);
  });

export type Size = 'default' | 'empty' | 'large';
const LARGE = 5000;

export const residents = (size: Size): Resident[] => {
  if (size === 'empty') return [];
  // 5000 is the total: with 12 known people, `many` adds 4988, and the last id is 5987. The known
  // ones come first, so whatever refers to them works in both sizes.
  return size === 'large' ? [...known(), ...many(LARGE - known().length)] : known();
};

/** The others' have seven digits. */
const wholeNumbers: Record<number, string | undefined> = { 12: '+1 603-555-0112', 22: '(603) 555-0122' };

const member = (id: number, fullName: string, roleId: number, jobTitle: string, isActive = true, isDeleted = false): StaffMember => {
  // Takes the first two words and drops the rest, so a name must be exactly one first and one last
  // name with a single space between.
  const [firstName, lastName] = fullName.split(' ');
  // The short form is built from the id: 13 becomes 555-0113. It has seven digits as long as the
  // id has at most two.
  const cellPhone = wholeNumbers[id] ?? `555-01${String(id).padStart(2, '0')}`;
  return { id, firstName, lastName, roleId, jobTitle, isActive, isDeleted, cellPhone };
};

/**
 * Staff and residents are numbered apart, and the ranges overlap: 12 is Nora here and Grace Lee
 * among the residents. Petra is inactive but not deleted, Rolf is both.
 */
export const staff = (): StaffMember[] => [
  member(12, 'Nora Whitfield', 3, 'Direct Support Professional'),
  member(13, 'Tobias Kern', 3, 'Direct Support Professional'),
  member(14, 'Adaeze Okonjo', 2, 'Owner'),
  member(15, 'Priya Raman', 11, 'Registered Nurse'),
  member(16, 'Colin Marsh', 3, 'Driver'),
  member(17, 'Yusuf Demir', 24, 'House Manager'),
  member(18, 'Hanna Lindqvist', 11, 'Licensed Practical Nurse'),
  member(19, 'Marco Bellini', 3, 'Direct Support Professional'),
  member(22, 'Ingrid Vasquez', 24, 'House Manager'),
  member(88, 'Jasmin Torres', 3, 'Job Coach'),
  member(89, 'Oskar Novak', 24, 'Program Manager'),
  member(90, 'Petra Vance', 3, 'Direct Support Professional', false),
  member(91, 'Rolf Haase', 3, 'Driver', false, true),
];

/**
 * Covers each `roleId` used in `staff`. Marketing is the archived one, and nobody in `staff` holds
 * it.
 */
export const roles = () => [
  { id: 2, text: 'Owner', isActive: true, isArchived: false },
  { id: 3, text: 'Staff', isActive: true, isArchived: false },
  { id: 11, text: 'Nurse', isActive: true, isArchived: false },
  { id: 24, text: 'Program Manager', isActive: true, isArchived: false },
  { id: 17, text: 'Marketing', isActive: false, isArchived: true },
];

export const staffGroups = () => [
  { groupId: 7, groupName: 'Maple House evenings', staffList: [12, 13, 19], facilityId: 244 },
  { groupId: 8, groupName: 'Nurses on call', staffList: [15, 18], facilityId: 244 },
];

/** A heading without a program of its own. */
export const closedPrograms: ProgramNode = {
  id: 0, label: 'Closed Programs', children: [],
  data: { currentId: 0, programId: 0, parentId: 0, hasResidents: false, allowQrCodeAttendance: false },
};

/**
 * Each call picks the direct children of `parentId` from the whole list and calls itself for
 * theirs, ending where a program has none. From 0 it finds 1 with 7 and 9 below, and 2 with 44 and
 * 46. A program must not be its own ancestor on a path reached from the start, or the calls would
 * not end.
 */
export function programTree(all: Program[], parentId = 0): ProgramNode[] {
  return all
    .filter((one) => one.parentId === parentId)
    .map(({ id, title, hasResidents, allowsQrAttendance: allowQrCodeAttendance, typeId }) => ({
      id,
      label: title,
      data: { currentId: id, programId: id, parentId, hasResidents, allowQrCodeAttendance, typeId },
      children: programTree(all, id),
    }));
}
