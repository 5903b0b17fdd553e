/** What happened to people, from the first report to its last review. */
import type { IncidentDocument, IncidentTypeGroup, ReportLog } from '../../src/incidents/types';
import { type Clock, DAY, HOUR, isoMinute, isoTime, later } from '../clock';
import type { Resident, Size } from './people';

/** One person's part of a report: each is classified and followed up by itself. */
export interface StoredLog extends ReportLog {
  residentId: number;
  /**
   * 1 while the report is new; the seeds give higher stages to those that have been classified.
   */
  reportStage: number;
  reportStatus: number;
  /**
   * Null until the report is classified, then one of CLASSIFICATIONS.
   */
  reportableStatus: string | null;
  isPrivate: boolean;
}
export interface StoredReport {
  id: number;
  /** As the detail tells it, in wall-clock time without a zone. */
  form: { incidentDate: string; incidentTypes: string; locationId: number | null; [field: string]: unknown };
  logs: StoredLog[];
  userName: string;
  /** "YYYY-MM-DD HH:mm" */
  updatedOn: string;
}
/**
 * Documents hang on one person's log, not on the whole report.
 */
export interface StoredDocument extends IncidentDocument {
  reportLogId: number;
}

/**
 * The id appears as both value and typeId. The last two arguments stay 0 except for the medication
 * types: "Wrong dose" sets both to 1, "Missed dose" sets only the first, to 2.
 */
const type = (value: number, text: string, groupId: number, medicationFieldVisibility = 0, staffResponsibleVisiblity = 0) => ({
  text, value, groupD: null, groupId, irType: 1, reportType: 1, selected: false, typeD: null, typeId: value,
  medicationFieldVisibility, staffResponsibleVisiblity,
});
/**
 * Repeats the group's id and name under a second pair of keys. The groupId of each type inside
 * must be the same number.
 */
const group = (value: number, text: string, incidentReportTypes: IncidentTypeGroup['incidentReportTypes']) => ({
  text, value, groupId: value, groupName: text, irType: 1, reportType: 1, incidentReportTypes,
});

/** The last group is for those who may add to the reporting centre. */
export const incidentTypes = (): IncidentTypeGroup[] => [
  group(7, 'Injury', [type(3, 'Fall', 7), type(8, 'Bruise or cut', 7), type(12, 'Choking', 7)]),
  group(9, 'Medication', [type(21, 'Missed dose', 9, 2), type(22, 'Wrong dose', 9, 1, 1)]),
  group(11, 'Behavior', [type(31, 'Aggression', 11), type(32, 'Missing person', 11), type(33, 'Property damage', 11)]),
  group(13, 'State reportable', [type(41, 'Suspected neglect', 13), type(42, 'Unexpected hospital visit', 13)]),
];

/** Type ids, what happened, and the staff's first response. */
const STORIES: [string, string, string][] = [
  ['3', 'Slipped on the wet floor beside the shower and sat down hard. No loss of consciousness, complained of a sore hip.', 'Helped up with two staff, ice on the hip, nurse informed.'],
  ['8', 'Caught a finger in the kitchen drawer while helping with breakfast. Small cut, stopped bleeding quickly.', 'Cleaned the cut and put on a plaster.'],
  ['31,33', 'Upset after the bus came late. Threw a cup against the wall and pushed a chair over. Nobody was hurt.', 'Gave space, spoke quietly, offered the sensory room.'],
  ['21', 'The evening dose was still in the box the next morning.', 'Called the nurse, who said to go on with the next dose.'],
  ['3,8', 'Tripped over the threshold to the garden and grazed the left knee.', 'Cleaned the graze. Walked well afterwards.'],
  ['32', 'Left the day center through the side door and was found at the bus stop twelve minutes later.', 'Two staff searched, one stayed with the group.'],
];
/**
 * The last two close a report, and they are compared by their exact text further down.
 */
const CLASSIFICATIONS = ['Reportable', 'Internal Investigation', 'Not Applicable', 'Internally Reviewed'];
const AUTHORS = ['Nora Whitfield', 'Tobias Kern', 'Colin Marsh', 'Yusuf Demir'];

export function incidentReports(size: Size, residents: Resident[], clock: Clock): StoredReport[] {
  if (size === 'empty') return [];
  // Log ids run on through all reports in the order they are built. The first is 901, for resident
  // 12, and the document below points at it, so report 0 has to be built first. Report 1 has three
  // people and takes 902 to 904.
  let lastLog = 900;
  const known = new Map(residents.map((one) => [one.id, one]));
  // Everything in a report follows from its number, so the same size and clock give the same
  // reports. The changes go onto each person's log, not onto the form.
  const report = (at: number, people: number[], stage: number, changes: Partial<StoredLog> = {}): StoredReport => {
    const [types, description, staffInitialResponse] = STORIES[at % STORIES.length];
    // The first happened 3 hours ago, each further one 0.7 days earlier: number 10 lies 7 days and
    // 3 hours back.
    const happened = later(clock.now(), -(3 * HOUR + at * 0.7 * DAY));
    // The place is the program of the first person named, or 7 if that person isn't among the
    // residents.
    const home = known.get(people[0])?.programId ?? 7;
    // Changes with every third report: number 21 gives 7 % 4 = 3, "Internally Reviewed", and
    // number 24 gives 8 % 4 = 0, "Reportable". Stage 1 has none.
    const classification = stage > 1 ? CLASSIFICATIONS[Math.floor(at / 3) % CLASSIFICATIONS.length] : null;
    const isClosed = classification === 'Not Applicable' || classification === 'Internally Reviewed';
    // Status is 1 at stage 1, 6 when closed, and otherwise runs from 1 to 5. When at % 5 is 3,
    // staffPresent is null and the option type is 3. Injury and wound come from looking for the
    // character "8" in the type string, which fits as long as no other id used in STORIES contains
    // an 8. Medication is filled only when "21" is the sole type. A log takes the first of several
    // types, so "31,33" gives "31".
    return {
      id: 41 + at,
      userName: AUTHORS[at % AUTHORS.length],
      updatedOn: isoMinute(later(happened, HOUR)),
      form: {
        description, staffInitialResponse,
        incidentTypes: types,
        incidentDate: isoTime(happened),
        reportedDate: isoTime(later(happened, HOUR / 2)),
        locationId: home,
        placeofIncident: '12 Harbor Street, Portsmouth',
        otherLocation: null, departmentId: null, noneStaffNames: '', unknownStaffReason: '',
        staffOptionType: at % 5 === 3 ? 3 : 1,
        staffPresent: at % 5 === 3 ? null : '12,16',
        residentIds: people.join(','),
      },
      logs: people.map((residentId) => ({
        id: ++lastLog,
        residentId,
        reportStage: stage,
        reportStatus: stage === 1 ? 1 : isClosed ? 6 : (at % 5) + 1,
        reportableStatus: classification,
        isPrivate: false,
        supervisorFollowUp: stage > 1 ? 'Read and talked through with the team.' : null,
        incidentTypeId: types.split(',')[0],
        crmIncidentTimeReport: description,
        statusOfIndividual: 'Awake and talking.',
        isInjured: types.includes('8'),
        woundArray: types.includes('8') ? [{ f: 0, lx: 0, ly: 0, r: 4, sw: 5, type: 0, x: 118, y: 205 }] : [],
        medicationList: types === '21' ? [{ medicationName: 'Metformin', medicationDosage: '500 mg' }] : [],
        ...changes,
      })),
    };
  };
  // Steps through residents 11 to 22 in jumps of five, which reaches all twelve before repeating:
  // 1 gives 16, 2 gives 21, 3 gives 14. Number 0 is set to 12 by hand, since the formula would
  // give 11.
  const person = (at: number) => (at === 0 ? 12 : 11 + ((at * 5) % 12));
  // 23 people in reports that are new, 20 in classified ones, and two more whose reports are private.
  const fresh = Array.from({ length: 21 }, (_, at) =>
    report(at, at === 1 ? [12, 15, 16] : [person(at)], 1, at === 4 ? { isPrivate: true } : {}),
  );
  // Leaves one new report with no types on its form. Its log was built before this and still has
  // incidentTypeId "32".
  fresh[5].form.incidentTypes = '';
  // Numbers go on from 21, so report ids follow the new ones without a gap, from 62 to 83. Stages
  // run from 2 to 5. Numbers 6 and 17 within this batch are private.
  const classified = Array.from({ length: 22 }, (_, at) =>
    report(21 + at, [person(at)], 2 + (at % 4), at % 11 === 6 ? { isPrivate: true } : {}),
  );
  // Starts at 43, the 21 and 22 reports before it, so that ids stay unique. The stages here run
  // from 1 to 5, so new reports are among them.
  const more = size === 'large' ? Array.from({ length: 4000 }, (_, at) => report(43 + at, [person(at)], 1 + (at % 5))) : [];
  return [...fresh, ...classified, ...more];
}

/** Under the report of Grace Lee. */
export const incidentDocuments = (clock: Clock): StoredDocument[] => [
  {
    id: 951, reportLogId: 901, sectionId: 1, fileTitle: 'Photo of the bathroom floor', firstName: 'Colin', lastName: 'Marsh',
    updatedOn: isoTime(later(clock.now(), -2 * HOUR)).slice(0, 16).replace('T', ' '),
  },
];
