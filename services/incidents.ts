/** Incident reports: their lists, filing one, classifying it, and its documents. */
import type { IncidentTypeGroup, IRListRow, ReportDetail, SavedReport, StaffRoleJob } from '../src/incidents/types';
import { isoMinute, isoTime } from './clock';
import { Refusal } from './http/answer';
import {
  anything,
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
  record,
  text,
} from './http/checks';
import { type Call, del, get, post, type Route } from './http/routes';
import { photo, signaturePicture } from './pictures';
import { contactOf, programsOf, withChildren } from './programs';
import { moment } from './schedules';
import type { StoredLog, StoredReport } from './seeds/incidents';
import { fullName } from './seeds/people';
import type { State } from './state';

type Fields = Record<string, unknown>;
/**
 * Empty input must be caught first: ''.split(',') gives [''], and Number('') is 0, so "no ids"
 * would become the id 0. '3,17' gives [3, 17].
 */
const idsIn = (value: unknown) => (value ? String(value).split(',').map(Number) : []);
/**
 * 'LocationId' becomes 'locationId'. The name must not be empty, because name[0] would then be
 * undefined.
 */
const lowerFirst = (name: string) => name[0].toLowerCase() + name.slice(1);

// Who and what
const minute = (state: State) => isoMinute(state.clock.now());

/**
 * Walks the groups rather than the ids, so the result has the order of the groups, whatever order
 * the ids came in. Groups without a chosen type are left out, and an id that no group knows simply
 * yields nothing. Option values go through Number because the ids were made numbers by idsIn.
 */
function typesOf(groups: IncidentTypeGroup[], incidentTypes: unknown): IRListRow['irType'] {
  const ids = idsIn(incidentTypes);
  return groups
    .map(({ text: group, incidentReportTypes }) => ({
      group,
      types: incidentReportTypes.filter(({ value }) => ids.includes(Number(value))).map((one) => ({ type: one.text })),
    }))
    .filter(({ types }) => types.length > 0);
}

/**
 * Finds a report together with one person's part of it. Without residentId the first part is
 * taken. A report that exists but has no part for that person is refused just like an unknown
 * report, so callers can rely on both results.
 */
function find(state: State, reportId: number, residentId?: number): { report: StoredReport; log: StoredLog } {
  const report = state.incidentReports.find((one) => one.id === reportId);
  const log = report?.logs.find((one) => residentId === undefined || one.residentId === residentId);
  if (!report || !log) throw new Refusal(404, 'there is no such report');
  return { report, log };
}

// The lists
const day = matching(/^(\d{1,2}\/\d{1,2}\/\d{4})?$/, 'M/D/YYYY or empty');
/**
 * Turns '' into 0, which is falsy, so rows can test for "no filter" with a plain truth check.
 */
const idOrNone: Check<number> = (value, name) => (value === '' ? 0 : id(value, name));
const blank = oneOf('');
/**
 * Filters checked with blank accept nothing but the empty text. That way a request that really
 * uses one is refused instead of getting a list that quietly ignores it.
 */
const listQuery = record({
  fromDate: day,
  fromDateDue: blank,
  fromDateHrc: blank,
  fromDatePcis: blank,
  irTypeId: matching(/^((group|type):\d+)?$/, 'a group or a type'),
  programId: optional(idOrNone),
  recordsPerPage: number,
  reportStages: matching(/^[1-5](,[1-5])*$/, 'stages'),
  reportStatuses: matching(/^[1-5](,[1-5])*$/, 'statuses'),
  reportableStatus: idOrNone,
  residentId: blank,
  skip: number,
  staffId: blank,
  status: text,
  toDate: day,
  toDateDue: blank,
  toDateHrc: blank,
  toDatePcis: blank,
  typeGroupId: id,
  typeId: idOrNone,
  isPrivate: flag,
});

/** The text by which the app asks for all; it has no number for reports that are closed without further steps. */
const EVERY_STATUS = '1,2,3,4,5';
/**
 * Date.UTC counts months from 0, hence month - 1. '3/5/2024' becomes '2024-03-05', and the padding
 * to two digits is what lets rows compare days as text.
 */
const dayOf = (slashed: string) => {
  const [month, date, year] = slashed.split('/').map(Number);
  return isoTime(new Date(Date.UTC(year, month - 1, date))).slice(0, 10);
};

/**
 * Filters in two steps: matches looks at the form that all people of a report share, shows at each
 * person's own part. A report on three people can therefore give three rows, or fewer if some
 * parts have another stage or are private.
 */
function rows({ state, body }: Call<ReturnType<typeof listQuery>>): IRListRow[] {
  // undefined stands for "any program" and is turned into a pass by the ?? true in matches.
  const programs = body.programId ? withChildren(state.programs, body.programId) : undefined;
  // Collects the type ids that will do, from the group and the single type together: a group with
  // types 4 and 5 plus typeId 9 accepts a report with any of 4, 5 and 9. When typeId is 0, concat
  // gets an empty array and adds nothing. An empty result means that types are not filtered.
  const wanted = state.incidentTypes
    .filter(({ value }) => value === body.typeGroupId)
    .flatMap(({ incidentReportTypes }) => incidentReportTypes.map(({ value }) => Number(value)))
    .concat(body.typeId || []);
  // Both date limits include their own day, since only the first ten characters of the incident
  // date are compared. A report without a location counts as program 0 when a program is asked
  // for.
  const matches = ({ form }: StoredReport) =>
    (programs?.has(form.locationId ?? 0) ?? true) &&
    (!wanted.length || idsIn(form.incidentTypes).some((one) => wanted.includes(one))) &&
    (!body.fromDate || form.incidentDate.slice(0, 10) >= dayOf(body.fromDate)) &&
    (!body.toDate || form.incidentDate.slice(0, 10) <= dayOf(body.toDate));
  // Asking for all statuses skips the status test entirely, so parts whose status lies outside 1
  // to 5 are shown as well. The stage is tested in any case, and private parts appear only when
  // isPrivate is set.
  const shows = (log: StoredLog) =>
    idsIn(body.reportStages).includes(log.reportStage) &&
    (body.reportStatuses === EVERY_STATUS || idsIn(body.reportStatuses).includes(log.reportStatus)) &&
    (!body.status || log.reportableStatus === body.status) &&
    (body.isPrivate || !log.isPrivate);
  // Newest incident first, and for equal times the higher report id first, so that paging stays
  // stable. The sort works on the new array from filter and flatMap and leaves the order in state
  // alone.
  const found = state.incidentReports
    .filter(matches)
    .flatMap((report) => report.logs.filter(shows).map((log) => ({ report, log })))
    .sort((a, b) => b.report.form.incidentDate.localeCompare(a.report.form.incidentDate) || b.report.id - a.report.id);
  // Here skip counts rows, not pages: skip 20 with recordsPerPage 10 starts at the 21st row. Each
  // row carries the total before paging in count, so a page past the end brings no total with it.
  return found.slice(body.skip, body.skip + body.recordsPerPage).map(({ report, log }) => {
    // Relies on every part naming a known resident, which file makes sure of before it stores a
    // report.
    const { firstName, lastName } = state.residents.find((one) => one.id === log.residentId)!;
    return {
      irId: report.id,
      irLogId: log.id,
      residentId: log.residentId,
      firstName,
      lastName,
      irDate: report.form.incidentDate,
      isPrivate: log.isPrivate,
      reportableStatus: log.reportableStatus,
      reportStage: log.reportStage,
      reportStatus: log.reportStatus,
      count: found.length,
      irType: typesOf(state.incidentTypes, report.form.incidentTypes),
      userName: report.userName,
      updatedOn: report.updatedOn,
    };
  });
}

/**
 * The shared form is spread first so that the ids set after it win. residentsArray names everybody
 * in the report, while residentObj holds just the part of the person in the path, whose field
 * names classify later expects to get back.
 */
function detail({ state, origin, id: idOf }: Call): ReportDetail {
  const { report, log } = find(state, idOf('report'), idOf('resident'));
  const people = report.logs.map(({ residentId }) => state.residents.find((one) => one.id === residentId)!);
  const formObj = {
    ...report.form,
    id: report.id,
    residentId: log.residentId,
    residentsArray: people.map(({ firstName, lastName }) => ({ firstName, lastName })),
    imagePath: photo(origin, log.residentId),
    residentObj: log,
  };
  return { formObj } as unknown as ReportDetail;
}

// Filing a report
const answer = loose(flag);
const words = loose(text);
/**
 * For dates that may be left blank, such as OccuredDate: '' is passed on before moment has to read
 * it. IncidentDate and ReportedDate have no such way out, and the lists depend on the incident
 * date for sorting.
 */
const written: Check<string> = (value, name) => (value === '' ? '' : isoTime(moment(value, name)));
/**
 * At least one id is needed: '4' and '4,17' pass, while '' and '4,' do not. StaffPresent uses a
 * wider pattern that also takes ''.
 */
const ids = matching(/^\d+(,\d+)*$/, 'ids joined by commas');
const medications = list(record({ medicationName: text, medicationDosage: text }));
/**
 * The outer fields become the form that all people share, and each entry of Residents becomes one
 * person's part. Stage and status can only be 1 in both places, so a new report starts there and
 * moves on through classify.
 */
const newReport = record({
  AlfId: oneOf(0),
  OccuredDate: written,
  IncidentDate: (value, name) => isoTime(moment(value, name)),
  ReportedDate: (value, name) => isoTime(moment(value, name)),
  DiscoveryDate: written,
  policeCalled: nullable(oneOf(1, 2, 3)),
  policemanlike: words,
  policeCallTime: words,
  policeOfficerName: words,
  policeJurisdiction: words,
  policeReportNo: words,
  Description: text,
  IncidentTypes: ids,
  IsDDALicensed: flag,
  LocationId: nullable(number),
  NoneStaffNames: text,
  PlaceofIncident: text,
  ResidentId: id,
  ResidentIds: ids,
  Residents: list(
    record({
      C911ArrivalTime: words,
      C911CallTime: words,
      C911Called: answer,
      IncidentTypes: ids,
      ResidentId: id,
      crmIncidentTimeReport: text,
      describeTreatement: words,
      fireDepartmentCallTime: words,
      fireDepartmentCalled: answer,
      firstAidTreatment: answer,
      guardianCallTime: words,
      guardianCalled: answer,
      guardianName: words,
      guardianPhone: words,
      guardianAddress: words,
      incidentTypeId: ids,
      initialReportDate: (value, name) => isoTime(moment(value, name)),
      // An unanswered question arrives as '' and is kept as null, so it stays distinct from a yes
      // or no.
      isInjured: (value, name) => (value === '' ? null : answer(value, name)),
      nurseCalled: answer,
      nurseName: words,
      nurseTime: words,
      orderRecivied: answer,
      phyCalledTime: words,
      physicainCalled: answer,
      physicianName: words,
      reportStage: oneOf(1),
      reportStatus: oneOf(1),
      requireTreatement: answer,
      restrainstUsed: answer,
      statusOfIndividual: text,
      whatFirstAid: words,
      whatOrders: words,
      witnesses: list(anything),
      woundArray: list(
        record({ f: number, lx: number, ly: number, r: number, sw: number, type: number, x: number, y: number }),
      ),
      individualPresent: words,
      staffPresent: words,
      medicationList: medications,
      isPrivate: flag,
    }),
  ),
  ServiceTypes: blank,
  StaffInitialResponse: text,
  StaffPresent: matching(/^(\d+(,\d+)*)?$/, 'ids joined by commas'),
  Updatedby: oneOf(0),
  UpdatedbyName: blank,
  departmentId: nullable(matching(/^\d+$/, 'an id as text')),
  otherLocation: words,
  reportStage: oneOf(1),
  reportStatus: oneOf(1),
  numberOfStaffPresent: words,
  numberOfIndividualsPresent: words,
  medicationResponses: medications,
  staffOptionType: nullable(oneOf(1, 2, 3)),
  unknownStaffReason: text,
});

/**
 * Splits the body into the shared form and one log for each person, then stores them as one
 * report. The answer lists the ids of the parts, not the id of the report itself.
 */
function file({ state, user, body }: Call<ReturnType<typeof newReport>>): SavedReport {
  const { Residents, ...given } = body;
  // Stored forms use names with a small first letter: rows reads incidentDate and locationId,
  // which arrive as IncidentDate and LocationId.
  const form = Object.fromEntries(Object.entries(given).map(([name, value]) => [lowerFirst(name), value]));
  // The two null fields have to exist as keys from the start, because classify compares field
  // names and asks for every stored one back, apart from those in NOT_SENT_BACK.
  const logs = Residents.map(({ ResidentId, ...log }): StoredLog => ({
    ...log,
    id: state.nextId(),
    residentId: ResidentId,
    reportableStatus: null,
    supervisorFollowUp: null,
  }));
  // Checked before the push, so a refused report leaves nothing in the lists, although the ids
  // drawn for its parts are used up.
  const known = new Set(state.residents.map((one) => one.id));
  if (logs.some(({ residentId }) => !known.has(residentId))) throw new Refusal(400, 'ResidentIds holds a stranger');
  state.incidentReports.push({
    id: state.nextId(),
    form: form as StoredReport['form'],
    logs,
    userName: fullName(user),
    updatedOn: minute(state),
  });
  return { incidentReportLogs: logs.map(({ id: logId, residentId }) => ({ id: logId, residentId })) };
}

// Classifying it
const CHANGED_BY_SUPERVISOR = ['supervisorFollowUp', 'reportableStatus', 'reportStage', 'reportStatus'];
/** The app sends one person's part back whole, but for these. */
const NOT_SENT_BACK = ['medicationList', 'guardianPhone', 'guardianAddress'];
/**
 * Names that may come with a part although the stored one lacks them. Any other new name makes
 * classify refuse the request, so a field added to the app's request has to be added here too.
 */
const ADDED = ['updateBy', 'updatedOn', 'residentId', 'Reportable', ...CHANGED_BY_SUPERVISOR];

/**
 * Tests that the listed fields are there and passes the body on as it came, other fields included.
 * null counts as missing, but '', 0 and false do not. A body that is itself null fails on the
 * first field, 'id', thanks to the ?. in the search.
 */
const classification: Check<Fields & { Residents: Fields[] }> = (value, name) => {
  const given = value as Fields & { Residents: Fields[] };
  const fields = ['id', 'ReportId', 'reportableStatus', 'Reportable', 'Description', 'IncidentDate', 'IncidentTypes'];
  const missing = [...fields, 'ReportedDate', 'ResidentId', 'ResidentIds', 'StaffPresent', 'StaffInitialResponse'].find(
    (field) => given?.[field] === undefined || given[field] === null,
  );
  if (missing || given.Residents?.length !== 1) throw new Refusal(400, `${name} has no ${missing ?? 'Residents'}`);
  // Called only for the refusal it raises on another text; the value it returns is not needed.
  oneOf(
    'Not Applicable',
    'Internal Investigation',
    'Internally Reviewed',
    'Reportable',
  )(given.Reportable, 'Reportable');
  return given;
};

/**
 * Serves both the plain save and the follow-up. It finds the part by resident, makes sure that the
 * sent part has the same id and the same set of fields, and then takes over just the fields in
 * CHANGED_BY_SUPERVISOR. Different values in other fields are accepted but not stored.
 */
function classify({ state, user, body }: Call<Fields & { Residents: Fields[] }>, reportId: number) {
  const [sent] = body.Residents;
  const { report, log } = find(state, reportId, id(sent.residentId, 'residentId'));
  if (sent.id !== log.id) throw new Refusal(400, 'Residents names another part of the report');
  // Compares names in both directions, not values. If the stored part has nurseName and the sent
  // one does not, the request is refused with "Residents has lost nurseName".
  const lost = Object.keys(log).find((field) => !(field in sent) && !NOT_SENT_BACK.includes(field));
  const unknown = Object.keys(sent).find((field) => !(field in log) && !ADDED.includes(field));
  if (lost || unknown)
    throw new Refusal(400, `Residents has ${lost ? `lost ${lost}` : `the unknown field ${unknown}`}`);
  // Writes straight into the stored part. All refusals come earlier, so a refused request changes
  // nothing.
  for (const field of CHANGED_BY_SUPERVISOR) log[field] = sent[field];
  // Replaces the name and time set at filing, so the list shows who touched the report last.
  Object.assign(report, { userName: fullName(user), updatedOn: minute(state) });
  return true;
}

/**
 * 'scan|12.5|.pdf|ash' is a FilePath that passes: four pieces, the second of digits and dots, the
 * third starting with a dot. The route that saves a document keeps the part's id, the title and
 * the section from this body and takes the name from the user.
 */
const newDocument = record({
  FilePath: matching(/^[^|]*\|[\d.]+\|\.[^|]*\|ash$/, 'stem, key, extension and "ash"'),
  fileTitle: text,
  id: oneOf(0),
  incidentDate: matching(/^\d{1,2}\/\d{1,2}\/\d{4}$/, 'M/D/YYYY'),
  reportId: id,
  reportLogId: id,
  residentId: id,
  sectionId: oneOf(1, 2),
  subSectionId: oneOf(0),
});

/**
 * Two routes end in classify: save-ir takes the report id from the path, set-followup from the
 * body after some checks of its own. For facilitytype, kind 0 gets every group of types and any
 * other kind gets all but the last, so the order of the groups in state matters.
 */
export const incidentRoutes: Route[] = [
  post('/main/api/IR/list/', listQuery, rows),
  get('/main/api/ir/view/:report/:resident/0', detail),
  get('/main/api/IR/facilitytype/:kind', ({ state, id: idOf }) =>
    idOf('kind') === 0 ? state.incidentTypes : state.incidentTypes.slice(0, -1),
  ),
  get('/main/api/user/assigned-residents', ({ state, user }) => {
    const own = programsOf(state, user);
    return state.residents
      .filter((one) => own.has(one.programId))
      .map((one) => ({ residentId: one.id, residentName: `${one.lastName}, ${one.firstName}` }));
  }),
  get('/main/api/oh/detail/:program', ({ state, id: idOf }) => {
    const program = state.programs.find((one) => one.id === idOf('program'));
    if (!program) throw new Refusal(404, 'there is no such program');
    return contactOf(program);
  }),

  post('/main/api/ir/save-ir/0/', newReport, file),
  post('/main/api/ir/save-ir/:report', classification, (call) => {
    // reportLogId marks a follow-up request, which belongs to the route below.
    if ('reportLogId' in call.body) throw new Refusal(400, 'only the follow-up names the part of the report');
    return classify(call, call.id('report'));
  }),
  post('/main/api/IR/set-followup', classification, (call) => {
    const { body, query } = call;
    oneOf('Classification')(query('stage'), 'stage');
    // Residents[0] is sure to exist, because the classification check demands exactly one entry.
    // classify then compares that entry's id with the stored part, which ties reportLogId to it as
    // well.
    if (body.reportLogId !== body.Residents[0].id) throw new Refusal(400, 'reportLogId is another part of the report');
    // Query values are text, so the number from the body is made text before comparing.
    if (query('residentid') !== String(body.ResidentId)) throw new Refusal(400, 'residentid is another person');
    return classify(call, id(body.ReportId, 'ReportId'));
  }),

  get('/main/api/staff/get-role-n-job/:staff', ({ state, id: idOf }): StaffRoleJob => {
    const staff = state.staff.find((one) => one.id === idOf('staff'));
    if (!staff) throw new Refusal(404, 'there is no such staff member');
    const roleName = state.roles.find((one) => one.id === staff.roleId)?.text ?? '';
    // Tobias Kern has none on file.
    const eSignature = staff.id === 13 ? '' : `image/png;base64,${signaturePicture(staff.id).toString('base64')}`;
    // The signature starts at 'image/png;base64,' without the 'data:' that a complete data URL
    // has.
    return { staffId: staff.id, roleName, eSignature };
  }),
  get('/main/api/IR/document-list/:resident/:log', ({ state, id: idOf }) =>
    state.incidentDocuments
      .filter(({ reportLogId }) => reportLogId === idOf('log'))
      .map(({ reportLogId: _, ...document }) => document),
  ),
  post('/main/api/IR/document-save', newDocument, ({ state, user, body }) => {
    // Looking up by report and resident and then comparing the part's id makes sure that the three
    // ids in the body belong together before anything is stored.
    const { report, log } = find(state, body.reportId, body.residentId);
    if (log.id !== body.reportLogId) throw new Refusal(400, 'reportLogId is another part of the report');
    const { reportLogId, fileTitle, sectionId } = body;
    const { firstName, lastName } = user;
    const updatedOn = minute(state);
    state.incidentDocuments.push({
      id: state.nextId(),
      reportLogId,
      sectionId: sectionId as 1 | 2,
      fileTitle,
      firstName,
      lastName,
      updatedOn,
    });
    // This is the id of the report, not of the new document, whose id shows up in the document
    // list.
    return { id: report.id };
  }),
  del('/main/api/IR/document-delete/:document', ({ state, id: idOf }) => {
    // An unchanged length means that nothing matched. The state is replaced only after that test.
    const rest = state.incidentDocuments.filter((one) => one.id !== idOf('document'));
    if (rest.length === state.incidentDocuments.length) throw new Refusal(404, 'there is no such document');
    state.incidentDocuments = rest;
    return true;
  }),
];
