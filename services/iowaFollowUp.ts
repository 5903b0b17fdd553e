/** What supervisors and nurses add to reports of ICF and HCBS programs: each section is saved as a whole. */
import type { Answers, IowaReportDetail, IowaReportNotification } from '../src/incidents/icfHcbs/detail';
import { isoMinute } from './clock';
import { Refusal } from './http/answer';
import {
  type Check,
  flag,
  id,
  list,
  loose,
  matching,
  nullable,
  number,
  oneOf,
  optional,
  type Read,
  record,
  text,
} from './http/checks';
import { type Call, del, get, post, put, type Route } from './http/routes';
import { fullName, programTree } from './seeds/people';
import type { StoredIowaReport } from './seeds/iowaReports';
import type { State } from './state';

type Family = StoredIowaReport['family'];

const minute = (state: State) => isoMinute(state.clock.now());

/**
 * The family has to match as well, so the id of an ICF report is not found through an HCBS path.
 */
function find(state: State, family: Family, reportId: number): StoredIowaReport {
  const report = state.iowaReports.find((one) => one.family === family && one.id === reportId);
  if (!report) throw new Refusal(404, 'there is no such report');
  return report;
}

// What a body may hold. A form leaves out what its report lacked.
const longText: Check<string> = (value, name) => {
  // text runs first, so length is read from a real string. Exactly 4000 characters still pass.
  if (text(value, name).length > 4000) throw new Refusal(400, `${name} is too long`);
  return value as string;
};
const words = loose(longText);
const answer = loose(flag);
/**
 * Takes an hour of one or two digits, whereas longTime below insists on two: '03/05/2024 7:30'
 * passes here but not there.
 */
const time = nullable(matching(/^\d\d\/\d\d\/\d{4} \d{1,2}:\d\d$/, 'MM/DD/YYYY and a time'));
const longTime = nullable(matching(/^\d\d\/\d\d\/\d{4} \d\d:\d\d$/, 'MM/DD/YYYY HH:mm'));
/**
 * Accepts the choice as a number or as text, and 0 only as a number. The value is handed on in the
 * form it came.
 */
const nature: Check<number | string> = (value, name) =>
  typeof value === 'string' ? oneOf('1', '2')(value, name) : oneOf(0, 1, 2)(value as number, name);

/**
 * Both families share these fields. They have no place of their own in the detail, so submit files
 * them under additionalInfo.
 */
const supervisorTexts = {
  incidentCause: words,
  actionStepsTaken: words,
  staffInterviews: words,
  residentInterviews: words,
  environmentalReview: words,
  incidentNature: loose(nature),
};
/**
 * The notification types of the sections do not overlap: 1 and 2 come from filing, 3 to 9 from the
 * administrative section, 10 or 11 from the supervisor's. submit replaces by type, so an overlap
 * would let one section wipe out another's entries.
 */
const icfSupervisorAction = record({
  ...supervisorTexts,
  notifications: list(
    record({
      staffId: loose(id),
      typeId: oneOf(11),
      notificationDate: nullable(matching(/^\d{4}-\d\d-\d\dT00:00:00Z$/, 'a day at midnight')),
      notificationTime: longTime,
    }),
  ),
});
/**
 * Holds responses as well, which the ICF form sends in its nursing section instead. submit merges
 * them into the answers the report already has.
 */
const hcbsSupervisorAction = record({
  ...supervisorTexts,
  requireFurtherFollowUp: answer,
  restrictiveMeasuresUsed: answer,
  whatRestrictiveMeasures: words,
  responses: record({
    incidentPersonInfoId: oneOf(1),
    firstAidTreatment: answer,
    whatFirstAid: words,
    nurseCalled: nullable(flag),
    nurseTime: time,
    nurseName: nullable(text),
    was911Called: answer,
    date911Called: words,
    when911Called: time,
    date911Arrived: words,
    when911Arrived: time,
    guardianCalled: answer,
    guardianCallDate: words,
    guardianCallTime: time,
    guardianName: words,
    physicainCalled: answer,
    physicainCalledDate: words,
    phyCalledTime: time,
    physicianName: words,
    requireTreatement: answer,
    describeTreatement: words,
  }),
  notifications: list(
    record({ staffId: oneOf(2), typeId: oneOf(10), notificationDate: nullable(text), notificationTime: time }),
  ),
});

/**
 * Parses only to see whether it works and returns the original text. The catch also covers the
 * refusal from text, so a value that is no string gets the same message.
 */
const json: Check<string> = (value, name) => {
  try {
    JSON.parse(text(value, name));
    return value as string;
  } catch {
    throw new Refusal(400, `${name} must be JSON as text`);
  }
};
const told = { notificationDate: words, notificationTime: optional(time) };
/**
 * Chooses the record by typeId: 5, 6 and 7 must bring additionalinfo, the others have no such
 * field. An entry that is null or has no typeId counts as 0 and goes to the second record, which
 * refuses it.
 */
const office: Check<{ typeId: number; additionalinfo?: string }> = (value, name) =>
  [5, 6, 7].includes((value as { typeId?: number } | null)?.typeId ?? 0)
    ? record({ ...told, typeId: oneOf(5, 6, 7), additionalinfo: json })(value, name)
    : record({ ...told, typeId: oneOf(3, 4, 8, 9) })(value, name);
/** Always all of them, in the order of their types. */
const offices =
  (last: number): Check<Read<typeof office>[]> =>
  (value, name) => {
    const given = list(office)(value, name);
    // Counts from 3 up to last: for last = 8 the length is 6 and the types are 3 to 8, for last =
    // 9 they are 3 to 9.
    const wanted = Array.from({ length: last - 2 }, (_, at) => at + 3);
    // Comparing the joined text checks number and order at once. '3,4,5,6,7,8' passes for ICF,
    // while a missing, doubled or swapped type does not.
    if (given.map(({ typeId }) => typeId).join() !== wanted.join()) {
      throw new Refusal(400, `${name} must hold the types ${wanted.join(', ')}`);
    }
    return given;
  };

/**
 * The classification from here replaces the one in the report's detail, which the list of reports
 * filters by.
 */
const classified = {
  classification: oneOf('Major', 'Minor'),
  programDisabilityProfessional: words,
  directorComment: words,
};
const icfNotifications = record({ ...classified, notifications: offices(8) });
/**
 * The cast only satisfies the type checker; at run time 1 and '1' are both accepted and stay as
 * they are.
 */
const preventionType: Check<number | string> = (value, name) => oneOf(1, 2, '1', '2')(value as number, name);
const hcbsNotifications = record({ ...classified, preventionType: loose(preventionType), notifications: offices(9) });

/**
 * Has neither classification nor notifications, so submit leaves both of them as the earlier
 * sections set them.
 */
const nursingSection = record({
  responses: record({
    firstAidTreatment: answer,
    whatFirstAid: words,
    was911Called: answer,
    when911Called: time,
    when911Arrived: time,
    guardianCalled: answer,
    guardianCallTime: time,
    guardianName: words,
    guardianPhone: words,
    guardianAddress: words,
    physicainCalled: answer,
    phyCalledTime: time,
    physicianName: words,
    requireTreatement: answer,
    describeTreatement: words,
  }),
  requireNursingFollowUp: answer,
  nursingFollowUpComments: words,
  nursingFollowUp: words,
  nursingFollowUpDate: words,
  nursingFollowUpTime: time,
  nextDayNursingFollowUp: words,
  nextDayNursingFollowUpDate: words,
  nextDayNursingFollowUpTime: time,
});

/**
 * The common shape in which submit sees every section. Whatever is not one of the three named
 * fields falls under the index signature and ends up in additionalInfo.
 */
interface Section {
  classification?: string;
  responses?: object;
  notifications?: { typeId: number; additionalinfo?: string }[];
  [answer: string]: unknown;
}

/** What was sent comes back in the report's detail: the newest notification of a type takes the older one's place. */
function submit({ state, user, body, id: idOf }: Call<Section>, family: Family, sectionId: number) {
  const { detail } = find(state, family, idOf('report'));
  // The defaults make one function fit all sections: without a classification the stored one
  // stays, and without notifications no type is replaced.
  const { classification = detail.classification, responses, notifications = [], ...answers } = body;
  const newTypes = notifications.map(({ typeId }) => typeId);
  // The minute is read once, so at a section's first save its created and updated times are equal.
  const now = { lastUpdatedOn: minute(state), updatedByName: fullName(user) };
  const begun = { sectionId, createdOn: now.lastUpdatedOn, createdByName: now.updatedByName };
  const trail = detail.auditTrail ?? [];
  // Everything is worked out before the detail changes. responses and additionalInfo are merged
  // one level deep: a field that was sent wins, one that was not sent keeps its old value, and a
  // stored null spreads to nothing. The request's additionalinfo is stored as additionalInfo, ''
  // if absent. A section's first save adds an entry to the audit trail; later ones renew just its
  // last name and time, so the creator stays.
  const changes: Partial<IowaReportDetail> = {
    classification,
    responses: responses ? { ...detail.responses, ...(responses as Answers) } : detail.responses,
    additionalInfo: { ...detail.additionalInfo, ...(answers as Answers) },
    notifications: [
      ...(detail.notifications ?? []).filter(({ typeId }) => !newTypes.includes(typeId)),
      ...notifications.map(({ additionalinfo = '', ...entry }): IowaReportNotification => ({
        ...entry,
        additionalInfo: additionalinfo,
      })),
    ],
    auditTrail: trail.some((one) => one.sectionId === sectionId)
      ? trail.map((one) => (one.sectionId === sectionId ? { ...one, ...now } : one))
      : [...trail, { ...begun, ...now }],
  };
  // detail is the object held in state, so assigning to it is what saves the section.
  Object.assign(detail, changes);
  return true;
}

/**
 * The family is fixed when the table is built and decides the path, the check and which reports
 * find can see. The numbers 2 and 3 are the sections' ids in the audit trail; the nursing section,
 * which only ICF has, uses 4.
 */
const routesOf = (family: Family): Route[] => [
  get(`/main/api/ir/${family}/detail/:report/:document`, ({ state, id: idOf }): IowaReportDetail => {
    const report = find(state, family, idOf('report'));
    if (report.documentId !== idOf('document')) throw new Refusal(404, 'the report has another document');
    return report.detail;
  }),
  put(
    `/main/api/ir/${family}/submit-supervisor-action/:report`,
    (family === 'icf' ? icfSupervisorAction : hcbsSupervisorAction) as Check<Section>,
    (call) => submit(call, family, 2),
  ),
  put(
    `/main/api/ir/${family}/submit-administrative-notifications/:report`,
    (family === 'icf' ? icfNotifications : hcbsNotifications) as Check<Section>,
    (call) => submit(call, family, 3),
  ),
];

const reviewTexts = {
  staffInterviews: words,
  residentInterviews: words,
  incidentCause: words,
  actionStepsTaken: words,
  environmentalReview: words,
};
/** A new one, or a stored one as it came with other texts. */
const review = record({
  ...reviewTexts,
  incidentPersonInfoId: id,
  staffId: id,
  id: optional(number),
  reviewByName: optional(text),
  createdOn: optional(text),
  updatedByName: optional(text),
  updatedOn: optional(text),
});

export const iowaFollowUpRoutes: Route[] = [
  ...routesOf('icf'),
  ...routesOf('hcbs'),
  put('/main/api/ir/icf/submit-nursing-section/:report', nursingSection as Check<Section>, (call) =>
    submit(call, 'icf', 4),
  ),
  get('/main/api/oh/get-by-service/2', ({ state }) => programTree(state.programs).filter((one) => one.id === 2)),

  get('/main/api/ir/iowa/supervisor-review/list/:report', ({ state, id: idOf }) =>
    state.supervisorReviews.filter((one) => one.incidentPersonInfoId === idOf('report')),
  ),
  post('/main/api/ir/iowa/supervisor-review/save', review, ({ state, user, body }) => {
    // Whether an id was sent decides between changing a stored review and adding a new one.
    const { id: reviewId, ...texts } = body;
    const changed = { updatedByName: fullName(user), updatedOn: minute(state) };
    if (reviewId !== undefined) {
      const stored = state.supervisorReviews.find((one) => one.id === reviewId);
      if (!stored) throw new Refusal(404, 'there is no such review');
      // changed comes last, so the name and time set here win over those that were sent along with
      // the review.
      Object.assign(stored, texts, changed);
      return stored;
    }
    // A new review has to carry the login id of the user who saves it.
    if (texts.staffId !== user.loginId) throw new Refusal(400, 'staffId is somebody else');
    // The sent texts are spread first, so the id, names and times made here replace any in the
    // body.
    const created = {
      ...texts,
      id: state.nextId(),
      reviewByName: fullName(user),
      createdOn: minute(state),
      ...changed,
    };
    state.supervisorReviews.push(created);
    return created;
  }),
  del('/main/api/ir/iowa/supervisor-review/delete/:review/:report', ({ state, id: idOf }) => {
    // Both ids from the path must fit. The same test serves to find the review and to leave it
    // out, so the two steps cannot disagree.
    const isMeant = (one: { id: number; incidentPersonInfoId: unknown }) =>
      one.id === idOf('review') && one.incidentPersonInfoId === idOf('report');
    if (!state.supervisorReviews.some(isMeant)) throw new Refusal(404, 'there is no such review');
    state.supervisorReviews = state.supervisorReviews.filter((one) => !isMeant(one));
    return true;
  }),
];
