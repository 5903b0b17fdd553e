/** Reports of ICF and HCBS programs: their lists, and filing one. */
import type { IowaReportDetail } from '../src/incidents/icfHcbs/detail';
import type { IowaReportListRow } from '../src/incidents/icfHcbs/types';
import { isoDay } from './clock';
import { Refusal } from './http/answer';
import { flag, id, list, matching, nullable, number, oneOf, optional, type Read, record, text } from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { withChildren } from './programs';
import type { StoredIowaReport } from './seeds/iowaReports';

type Family = StoredIowaReport['family'];

// The lists
const day = nullable(matching(/^(\d\d\/\d\d\/\d{4})?$/, 'MM/DD/YYYY or empty'));
/**
 * null in a filter means that it is not used. StaffId can only be null, because oneOf has no
 * choices there, and the page size is fixed at 10.
 */
const listQuery = record({
  FromDate: day,
  ToDate: day,
  ProgramId: optional(nullable(id)),
  ReportStage: nullable(oneOf(1, 2, 3, 4, 5, 6)),
  ReportableStatus: nullable(text),
  ResidentId: nullable(id),
  IncidentTypeId: nullable(id),
  IncidentNatureId: nullable(oneOf(1, 2)),
  StaffId: nullable(oneOf()),
  ShowPrivate: flag,
  take: oneOf(10),
  skip: number,
});

/**
 * Called once for each family while the routes are built; the function it returns answers the
 * requests.
 */
const rowsOf =
  (family: Family) =>
  ({ state, body }: Call<Read<typeof listQuery>>): IowaReportListRow[] => {
    const programs = body.ProgramId ? withChildren(state.programs, body.ProgramId) : undefined;
    // A filter that is null, empty or absent passes everything. Dates are cut to ten characters
    // because a stored incident date may be a plain day or a full moment, so both limits include
    // their whole day. A report without a location counts as program 0 when a program is asked
    // for.
    const matches = ({ family: own, residentId, typeIds, detail }: StoredIowaReport) =>
      own === family &&
      (!programs || programs.has(Number(detail.locationId))) &&
      (!body.FromDate || detail.incidentDate.slice(0, 10) >= isoDay(body.FromDate)) &&
      (!body.ToDate || detail.incidentDate.slice(0, 10) <= isoDay(body.ToDate)) &&
      (!body.ReportStage || detail.reportStage === body.ReportStage) &&
      (!body.ReportableStatus || detail.classification === body.ReportableStatus) &&
      (!body.ResidentId || residentId === body.ResidentId) &&
      (!body.IncidentTypeId || typeIds.includes(body.IncidentTypeId)) &&
      (!body.IncidentNatureId || detail.additionalInfo?.incidentNature === body.IncidentNatureId) &&
      (body.ShowPrivate || !detail.isPrivate);
    // filter makes a new array, so sorting newest first, with the higher id first among equal
    // times, does not reorder the state.
    const found = state.iowaReports
      .filter(matches)
      .sort((a, b) => b.detail.incidentDate.localeCompare(a.detail.incidentDate) || b.id - a.id);
    // Here skip counts pages: skip 2 with take 10 starts at index 20. The list in
    // services/incidents.ts counts rows instead, so the two cannot be swapped.
    const first = body.skip * body.take;
    return found.slice(first, first + body.take).map((report) => ({
      id: report.id,
      residentId: report.residentId,
      irLogId: report.irLogId,
      documentId: report.documentId,
      firstName: report.detail.firstName,
      lastName: report.detail.lastName,
      incidentDate: report.detail.incidentDate,
      reportStage: Number(report.detail.reportStage),
      reportableStatus: (report.detail.classification ?? null) as IowaReportListRow['reportableStatus'],
      isPrivate: report.detail.isPrivate === true,
      counts: found.length,
    }));
  };

// Filing a report
const occasion = matching(/^\d{4}-\d\d-\d\d(T\d\d:\d\d:00Z)?$/, 'a day, or a moment with a Z');
/**
 * ResidentIds decides how many reports are stored, one for each person, and the other fields are
 * repeated in each of them. StaffPresent may be '' or ids such as '4,17'.
 */
const incidentReport = record({
  ResidentIds: list(number),
  IncidentTypes: list(number),
  IncidentDate: occasion,
  ReportedDate: occasion,
  isPrivate: flag,
  LocationId: nullable(number),
  otherLocation: nullable(text),
  PlaceofIncident: text,
  StaffPresent: matching(/^(\d+(,\d+)*)?$/, 'ids joined by commas'),
  StaffInitialResponse: text,
  Description: text,
  staffOptionType: nullable(oneOf(1, 2, 3)),
  unknownStaffReason: text,
});
/**
 * Who and when may be null, but the entry itself may not be left out, since file wants both types
 * in each request.
 */
const notification = record({
  StaffId: nullable(number),
  TypeId: oneOf(1, 2),
  NotificationDate: nullable(matching(/^\d{4}-\d\d-\d\d$/, 'YYYY-MM-DD')),
  NotificationTime: nullable(matching(/^\d\d\/\d\d\/\d{4} \d\d:\d\d$/, 'MM/DD/YYYY HH:mm')),
});
const common = {
  IncidentReport: incidentReport,
  woundDetailArray: list(
    record({ f: number, lx: number, ly: number, r: number, sw: number, type: number, x: number, y: number }),
  ),
  medicationResponses: list(record({ medicationName: text, medicationDosage: text })),
  Notifications: list(notification),
};
const newIcfReport = record(common);
/**
 * The pattern also takes '', which file treats like an absent value and stores as no
 * additionalInfo at all.
 */
const newHcbsReport = record({ ...common, staffResponsible: matching(/^\d*$/, 'an id as text') });

/**
 * staffResponsible is optional here so that one file function can take the bodies of both
 * families.
 */
type NewReport = Read<typeof newIcfReport> & { staffResponsible?: string };

/** Each person gets a part with an id of its own; they share the document. */
const file =
  (family: Family) =>
  ({ state, body }: Call<NewReport>) => {
    const { IncidentReport: given, Notifications, staffResponsible } = body;
    // Only type 1 followed by type 2 gives '1,2'; a missing, doubled or swapped entry is refused.
    if (Notifications.map(({ TypeId }) => TypeId).join() !== '1,2') {
      throw new Refusal(400, 'Notifications must hold the types 1 and 2');
    }
    // An unknown id turns into undefined, which includes then finds. The test stands before the
    // first nextId and the first push, so a refused request uses no ids and never stores just some
    // of the people.
    const people = given.ResidentIds.map((one) => state.residents.find(({ id: known }) => known === one));
    if (people.length === 0 || people.includes(undefined)) throw new Refusal(400, 'ResidentIds holds a stranger');
    // Gives the names for the detail, in the order of the known types rather than of the request.
    const types = state.incidentTypes
      .flatMap(({ incidentReportTypes }) => incidentReportTypes)
      .filter(({ value }) => given.IncidentTypes.includes(Number(value)));
    // Drawn once, outside the loop, because this is the id that the people's reports have in
    // common.
    const documentId = state.nextId();
    for (const person of people) {
      // Built anew for each person, because submit in services/iowaFollowUp.ts changes a detail in
      // place, and a shared one would carry one person's follow-up over to the others. The stage
      // starts at 1 without a classification. Medications are numbered from 1 by their position.
      const detail: IowaReportDetail = {
        firstName: person!.firstName,
        lastName: person!.lastName,
        isPrivate: given.isPrivate,
        incidentDate: given.IncidentDate,
        reportedDate: given.ReportedDate,
        locationId: given.LocationId,
        otherLocation: given.otherLocation,
        address: given.PlaceofIncident,
        staffOptionType: given.staffOptionType,
        staffPresent: given.StaffPresent,
        unknownStaffReason: given.unknownStaffReason,
        description: given.Description,
        staffInitialResponse: given.StaffInitialResponse,
        incidentTypesDetail: [{ types: types.map((one) => ({ type: one.text })) }],
        medicationResponses: body.medicationResponses.map((one, at) => ({ id: at + 1, ...one })),
        woundDetailArray: body.woundDetailArray,
        classification: null,
        reportStage: 1,
        notifications: Notifications.map((one) => ({
          typeId: one.TypeId,
          staffId: one.StaffId,
          notificationDate: one.NotificationDate,
          notificationTime: one.NotificationTime,
        })),
        responses: null,
        additionalInfo: staffResponsible ? { staffResponsible } : null,
        auditTrail: [],
      };
      // Each person takes two ids besides the common one, so a report on two people uses five in
      // all.
      const ids = { id: state.nextId(), irLogId: state.nextId(), documentId, residentId: person!.id };
      state.iowaReports.push({ family, ...ids, typeIds: given.IncidentTypes, detail });
    }
    // The caller gets the document's id. The ids of the single reports come with the list rows,
    // next to the same documentId.
    return { id: documentId };
  };

/** The people of a service live or spend their days in the programs below this one. */
const SERVICES: [path: string, program: number][] = [
  ['/main/api/oh/get-residents-by-serviceId/1', 1],
  ['/main/api/oh/get-residents-by-serviceId/2', 2],
];

/**
 * The list and filing routes come in pairs, one for each family, with the check that fits its
 * form. The two service routes differ only in the program whose residents they return.
 */
export const iowaReportRoutes: Route[] = [
  post('/main/api/ir/icf/list', listQuery, rowsOf('icf')),
  post('/main/api/ir/hcbs/list', listQuery, rowsOf('hcbs')),
  post('/main/api/ir/icf/report', newIcfReport, file('icf')),
  post('/main/api/ir/hcbs/report', newHcbsReport, file('hcbs')),
  ...SERVICES.map(([path, program]) =>
    get(path, ({ state }) => {
      const programs = withChildren(state.programs, program);
      return state.residents
        .filter((one) => programs.has(one.programId))
        .map((one) => ({ residentId: one.id, residentName: `${one.lastName}, ${one.firstName}` }));
    }),
  ),
];
