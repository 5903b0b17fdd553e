/** Incidents in ICF homes and HCBS centers, with their follow-up as far as it has come. */
import type { Answers, AuditEntry, IowaReportDetail, SupervisorReview } from '../../src/incidents/icfHcbs/detail';
import { type Clock, DAY, HOUR, isoDate, isoMinute, isoTime, later, type Wall } from '../clock';
import type { Resident, Size } from './people';

/** One person's part of a report. The parts of one report share a document. */
export interface StoredIowaReport {
  family: 'icf' | 'hcbs';
  id: number;
  /**
   * Each family has its own range for each sort of id: ICF has ids from 3001, log ids from 5001
   * and document ids from 7001; HCBS has 4001, 6001 and 8001. With 26 reports each, none of them
   * meet.
   */
  irLogId: number;
  documentId: number;
  residentId: number;
  typeIds: number[];
  /** As the report's screens get it; dates and times stand as they were sent. */
  detail: IowaReportDetail;
}

/**
 * Reports take people from these lists in turn. Resident 12 or 19 stands at every second place, so
 * that one person in each family has many reports. Every id here must exist among the residents.
 */
const PEOPLE = { icf: [13, 12, 14, 12, 11, 12, 15, 12, 16], hcbs: [20, 19, 21, 19, 22, 19] };
const PLACES = { icf: '12 Harbor Street, Portsmouth', hcbs: '4 Station Road, Portsmouth' };
/** Submitted and closed reports are among them; the first ones are new. */
const STAGES = [1, 4, 3, 6, 1, 2, 5, 2];

/**
 * The order matters: reportsOf picks by at % 4 and uses the same remainder to add medication to
 * the missed dose (1) and to leave the wound out for the aggression (2).
 */
const STORIES: [typeIds: number[], type: string, description: string, response: string][] = [
  [[3], 'Fall', 'Slipped beside the bath and sat down hard. Complained of a sore hip.', 'Helped up with two staff, ice on the hip.'],
  [[21], 'Missed dose', 'The evening dose was still in the box the next morning.', 'Called the nurse, who said to go on with the next dose.'],
  [[31], 'Aggression', 'Threw a cup against the wall after the bus came late. Nobody was hurt.', 'Gave space and spoke quietly.'],
  [[8], 'Bruise or cut', 'Caught a finger in the kitchen drawer. Small cut.', 'Cleaned the cut and put on a plaster.'],
];

/** As long as a text may be before it is cut, and one character more. */
const FITS = 'Everybody who was there was asked, first alone and then together, what they had seen, heard and done since that morning.';
/**
 * Differs from the text above only at the end, "before that evening." with 20 characters against
 * "since that morning." with 19. A change to either must keep that difference of one.
 */
const TOO_LONG = 'Everybody who was there was asked, first alone and then together, what they had seen, heard and done before that evening.';

/**
 * Turns 2024-06-07 into 06/07/2024.
 */
const slashed = (wall: Wall) => isoDate(wall).replace(/(\d+)-(\d+)-(\d+)/, '$2/$3/$1');

/** Everything that the sections ask for, answered by a supervisor who tells Petra Vance, who has left since. */
function followedUp(family: StoredIowaReport['family'], happened: Wall): Partial<IowaReportDetail> {
  const day = slashed(happened);
  // The time repeats the date and has a one-digit hour, "9:05", whereas other entries have
  // "09:05"; readers of these reports must cope with both. Extra facts travel as JSON inside a
  // string, which stays empty when there are none.
  const dated = (typeId: number, extra?: object) => ({
    typeId,
    staffId: null,
    notificationDate: day,
    notificationTime: `${day} 9:05`,
    additionalInfo: extra ? JSON.stringify(extra) : '',
  });
  // Made one hour after the incident and updated an hour later. The trail has an entry for each
  // follow-up section: 2 and 3 for both families, and 4 for ICF alone.
  const audit = (sectionId: number): AuditEntry => ({
    sectionId,
    createdOn: isoMinute(later(happened, HOUR)),
    createdByName: 'Ingrid Vasquez',
    lastUpdatedOn: isoMinute(later(happened, 2 * HOUR)),
    updatedByName: 'Yusuf Demir',
  });
  // Shared by both families. The hours again come with and without a leading zero, and a call that
  // wasn't made has a null time and an empty name.
  const answers: Answers = {
    firstAidTreatment: true, whatFirstAid: 'Ice on the hip', was911Called: true, when911Called: `${day} 3:05`,
    when911Arrived: `${day} 03:20`, guardianCalled: true, guardianCallTime: `${day} 08:10`, guardianName: 'Ruth Ferraro',
    physicainCalled: false, phyCalledTime: null, physicianName: '', requireTreatement: true, describeTreatement: FITS,
  };
  const texts: Answers = {
    incidentNature: 2, incidentCause: TOO_LONG, actionStepsTaken: FITS, staffInterviews: 'Both had just left the room.',
    residentInterviews: 'Did not want to talk about it.', environmentalReview: 'A mat has been laid.',
    programDisabilityProfessional: 'Read with the team.', directorComment: 'Agreed.',
  };
  // Notification types 3 to 8, which both families have. Type 7 passes an object with an empty
  // number, so its additionalInfo is a JSON text and not the empty string that types 3, 4 and 8
  // get.
  const offices = [
    dated(3), dated(4), dated(5, { reportNumber: 'DIA-204' }), dated(6, { managedCareNotifiedTo: 'Elm Care' }),
    dated(7, { abuseNumber: '' }), dated(8),
  ];
  // HCBS keeps the date of each call in a field of its own beside the time, adds the restrictive
  // measures, and has notification types 9 and 10.
  if (family === 'hcbs') {
    return {
      classification: 'Major',
      responses: { ...answers, date911Called: day, date911Arrived: day, guardianCallDate: day, physicainCalledDate: null },
      additionalInfo: {
        ...texts, preventionType: 2, restrictiveMeasuresUsed: false, whatRestrictiveMeasures: '', requireFurtherFollowUp: true,
      },
      notifications: [...offices, dated(9), { ...dated(10), staffId: 2 }],
      auditTrail: [audit(2), audit(3)],
    };
  }
  // ICF has the guardian's phone and address, the nursing follow-up and notification type 11
  // instead. That last date is a full ISO time with a Z, unlike the slashed dates of the others.
  return {
    classification: 'Major',
    responses: { ...answers, guardianPhone: '555-0142', guardianAddress: '8 Mill Lane, Dover' },
    additionalInfo: {
      ...texts, requireNursingFollowUp: true, nursingFollowUpComments: 'On the old form.', nursingFollowUp: TOO_LONG,
      nursingFollowUpDate: day, nursingFollowUpTime: `${day} 14:05`, nextDayNursingFollowUp: 'Walks as before.',
      nextDayNursingFollowUpDate: null, nextDayNursingFollowUpTime: null,
    },
    notifications: [
      ...offices,
      { typeId: 11, staffId: 90, notificationDate: `${isoDate(happened)}T00:00:00Z`, notificationTime: `${day} 09:05` },
    ],
    auditTrail: [audit(2), audit(3), audit(4)],
  };
}

function reportsOf(family: StoredIowaReport['family'], residents: Resident[], clock: Clock): StoredIowaReport[] {
  const first = family === 'icf' ? 3001 : 4001;
  return Array.from({ length: 26 }, (_, at): StoredIowaReport => {
    const residentId = PEOPLE[family][at % PEOPLE[family].length];
    // Taking the fields apart throws if the resident isn't in the list, so both families' people
    // must be seeded first.
    const { firstName, lastName, programId } = residents.find((one) => one.id === residentId)!;
    // The first happened 4 hours ago, each further one 0.8 days earlier.
    const happened = later(clock.now(), -(4 * HOUR + at * 0.8 * DAY));
    const [typeIds, type, description, staffInitialResponse] = STORIES[at % STORIES.length];
    // The date is written as 2024-06-07 here, but the time holds the slashed form, "06/07/2024
    // 09:05".
    const told = { notificationDate: isoDate(happened), notificationTime: `${slashed(happened)} 09:05`, additionalInfo: '' };
    const reportStage = STAGES[at % STAGES.length];
    // New reports have no follow-up, and neither has every third one from number 2 on, whatever
    // its stage. Number 1 (stage 4) is followed up; number 2 (stage 3) is not.
    const follow = reportStage > 1 && at % 3 !== 2 ? followedUp(family, happened) : {};
    // The null classification and responses must stand before the follow-up, which replaces them.
    // additionalInfo and notifications come after it and would overwrite it, so they merge its
    // values in by hand. An HCBS missed dose gets staffResponsible even without follow-up: number
    // 5 has that field alone. Types 1 and 2 are in every report, but for HCBS type 2 is still
    // unanswered, with nulls.
    return {
      family,
      id: first + at,
      irLogId: first + 2000 + at,
      documentId: first + 4000 + at,
      residentId,
      typeIds,
      detail: {
        firstName, lastName, description, staffInitialResponse, reportStage,
        isPrivate: at % 9 === 7,
        incidentDate: isoTime(happened),
        reportedDate: `${isoDate(happened)}T00:00:00`,
        locationId: programId,
        otherLocation: null,
        address: PLACES[family],
        staffOptionType: at % 5 === 3 ? 2 : 1,
        staffPresent: at % 5 === 3 ? '' : '12,16',
        unknownStaffReason: at % 5 === 3 ? 'Nobody was in the room.\nThe door was open.' : '',
        incidentTypesDetail: [{ types: [{ type }] }],
        medicationResponses: at % 4 === 1 ? [{ id: 1, medicationName: 'Metformin', medicationDosage: '500 mg' }] : [],
        woundDetailArray: at % 4 !== 2 ? [{ f: 0, lx: 0, ly: 0, r: 4, sw: 5, type: 0, x: 118, y: 205 }] : [],
        classification: null,
        responses: null,
        auditTrail: [],
        ...follow,
        additionalInfo: family === 'hcbs' && at % 4 === 1 ? { ...follow.additionalInfo, staffResponsible: '13' } : (follow.additionalInfo ?? null),
        notifications: [
          { typeId: 1, staffId: 17, ...told },
          family === 'icf'
            ? { typeId: 2, staffId: 15, ...told }
            : { typeId: 2, staffId: null, notificationDate: null, notificationTime: null },
          ...(follow.notifications ?? []),
        ],
      },
    };
  });
}

/**
 * Any size but "empty" gives the same 52 reports, 26 per family, with ICF first.
 */
export const iowaReports = (size: Size, residents: Resident[], clock: Clock): StoredIowaReport[] =>
  size === 'empty' ? [] : [...reportsOf('icf', residents, clock), ...reportsOf('hcbs', residents, clock)];

/** Two people have reviewed the second report of each family. */
export const supervisorReviews = (clock: Clock): SupervisorReview[] =>
  [3002, 4002].flatMap((incidentPersonInfoId) =>
    [
      { staffId: 17, name: 'Yusuf Demir', staffInterviews: TOO_LONG },
      { staffId: 22, name: 'Ingrid Vasquez', staffInterviews: FITS },
    ].map(({ staffId, name, staffInterviews }, at) => {
      // The first review is 5 hours old, the second 10. The report they belong to happened about
      // 23 hours ago, so both come after it.
      const writtenOn = isoMinute(later(clock.now(), -(at + 1) * 5 * HOUR));
      // Review ids are the report's id times ten plus the position, such as 30020 and 30021. The
      // cause, steps and environment are added for the HCBS report only: for the other the
      // condition is false, and spreading false adds nothing, so those fields are absent.
      return {
        id: incidentPersonInfoId * 10 + at,
        incidentPersonInfoId,
        staffId,
        staffInterviews,
        residentInterviews: 'Says that the floor was wet.',
        ...(incidentPersonInfoId === 4002 && {
          incidentCause: 'A wet floor', actionStepsTaken: 'A mat has been laid.', environmentalReview: '',
        }),
        reviewByName: name, createdOn: writtenOn, updatedByName: name, updatedOn: writtenOn,
      };
    }),
  );
