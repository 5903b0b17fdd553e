/*
 * Checks the rules of both families on plain values, without drawing a screen: what the list asks
 * for, what a new report sends, and what the menu offers and opens. Most cases are rows of a table
 * that state just the fields they are about. The menu cases pass in their own rights check, so
 * rights can be granted or refused without a server.
 */
import { type RightKind, TYPE } from '../../core/constants';
import { NO_PROGRAM_NODE } from '../../core/programs/tree';
import type { IowaReportDetail } from './detail';
import { restoredIowaFilter } from './filter/iowaFilter';
import { iowaReportBody } from './form/newReport';
import { blankIowaRecord, nobodyNotified } from './form/record';
import { menuItems, wayTo } from './list/actionMenu';
import { iowaListRequest } from './list/listRequest';
import type { IowaReportListRow } from './types';
import { HCBS, ICF } from './variant';

describe('the list asks', () => {
  const type = { value: 3, text: 'Fall' };
  // Each row gives a name, the filter, the part of the body it decides, and whether the list
  // counts as narrowed. Type 3 is sent only beside a group whose value is 0: with group 7 or no
  // group at all it becomes null, and the list is not narrowed.
  test.each([
    ['a group of types', { irGroup: { value: 7 }, irType: { value: 0 } }, { IncidentTypeId: null }, false],
    ['a type', { irGroup: { value: 0 }, irType: type }, { IncidentTypeId: 3 }, true],
    ['a type without a group', { irType: type }, { IncidentTypeId: null }, false],
    ['no program', { selectedLocation: NO_PROGRAM_NODE }, { ProgramId: undefined }, false],
    ['a stage, no nature', { selectedStage: { id: 4 }, selectedNature: { id: '' } }, { ReportStage: 4 }, true],
    [
      'another family’s classification',
      { selectedClassification: { id: 3, text: 'Reportable' } },
      { ReportableStatus: 'Reportable' },
      true,
    ],
  ])('with %s chosen', (_what, filter, body, isNarrowed) => {
    // The nature is null in every row. In the stage row its id is an empty text, which `Number`
    // turns into 0, so it passes the range check and is made null only afterwards. `ShowPrivate`
    // and `skip` are no criteria and do not narrow the list.
    expect(iowaListRequest(filter as never, false, 2)).toMatchObject({
      body: { ...body, IncidentNatureId: null, ShowPrivate: false, skip: 2 },
      isNarrowed,
    });
  });

  test('and a record of the general lists is stored without the fields that it lacks', () => {
    // The round trip through JSON drops fields that are undefined but keeps those that are null.
    // So `toDate` survives as null, while the three fields below disappear.
    const stored = JSON.parse(JSON.stringify(restoredIowaFilter({ fromDate: '03/01/2024' })));
    expect(stored).toMatchObject({ fromDate: '03/01/2024', toDate: null });
    expect(stored).toMatchObject({ selectedClassification: { text: 'Select Classification' } });
    for (const field of ['selectedStage', 'selectedNature', 'individualsInvolved']) {
      expect(stored).not.toHaveProperty(field);
    }
  });
});

test('a notification has a time only with its date, and another place only without a program', () => {
  // Starts from an entry for a supervisor, type 1, and sets just the date and time under test.
  const told = (date: string | null, time: string | null) => ({
    ...nobodyNotified(1),
    notificationDate: date,
    notificationTime: time,
  });
  const record = { ...blankIowaRecord(), dateOfIncidentOccurred: '03/15/2024', otherLocation: 'The park' };
  // The first entry has a date without a time and keeps the date. The second has a time without a
  // date, so 9:05 AM is not sent.
  const body = iowaReportBody(HCBS, record, [told('03/15/2024', null), told(null, '9:05 AM')], true);
  expect(body).toMatchObject({
    IncidentReport: { IncidentDate: '2024-03-15', LocationId: null, otherLocation: 'The park' },
    staffResponsible: '',
    Notifications: [
      { NotificationDate: '2024-03-15', NotificationTime: null },
      { NotificationDate: null, NotificationTime: null },
    ],
  });
  // For ICF the field is missing altogether, not just empty as in the HCBS body above.
  expect(iowaReportBody(ICF, record, [], true)).not.toHaveProperty('staffResponsible');
});

describe('the menu', () => {
  const report = { id: 41, residentId: 12, documentId: 9 } as IowaReportListRow;
  const everything = () => true;
  // Builds a rights check that grants exactly the listed pairs; module and kind must both match,
  // so VIEW on a module does not grant EDIT.
  const only =
    (...rights: [number, RightKind][]) =>
    (module: number, kind: RightKind) =>
      rights.some(([own, ownKind]) => own === module && ownKind === kind);

  test('shows the sections that somebody may see', () => {
    const titles = (route: string, may: typeof everything | ReturnType<typeof only>) =>
      menuItems(route, may).map(({ title }) => title);
    expect(titles('icfIncidentReports', everything)).toEqual([
      ...['Incident Communication', 'Supervisor Action', 'Supervisor Reviews', 'PC /  QIDP Follow Up'],
      'Nursing Section',
    ]);
    expect(titles('HCBSIncidentReports', everything)).toEqual([
      ...['Incident Communication', 'Supervisor Action', 'Supervisor Reviews', 'Administrative Notifications'],
    ]);
    // One review right brings up the reviews, and communication needs none.
    expect(titles('HCBSIncidentReports', only([1934, TYPE.VIEW]))).toEqual([
      'Incident Communication',
      'Supervisor Reviews',
    ]);
  });

  // Columns: family, section, stage, ids of the saved sections, expected route, and the parameters
  // peculiar to it. In ICF stage 4 the supervisor's form opens with nothing saved, but with 2
  // saved the details do. A saved 2 does not close the notifications, which look for their own id.
  test.each([
    // A submitted report with nothing saved: only ICF programs close it.
    ['icf', 'supervisorAction', 3, [], 'ICFSupervisorDetails', { isFromEditScreen: false }],
    ['HCBS', 'supervisorAction', 3, [], 'HCBSSupervisorAction', { isEditable: false }],
    ['icf', 'supervisorAction', 4, [], 'icfSupervisorAction', { isEditable: false }],
    ['icf', 'supervisorAction', 4, [2], 'ICFSupervisorDetails', { isFromEditScreen: false }],
    ['HCBS', 'supervisorAction', 1, [2], 'HCBSSupervisorActionDetails', {}],
    ['icf', 'notifications', 1, [2], 'icfPCQIDPFollowUp', {}],
    ['icf', 'notifications', 6, [], 'ICFPCQIDPFollowUpDetails', { isEditable: false, isFromEditScreen: false }],
    ['HCBS', 'notifications', 6, [], 'HCBSPCQIDPFollowUp', { isEditable: false }],
    ['HCBS', 'notifications', 1, [3], 'HCBSPCQIDPFollowUpDetails', {}],
    ['icf', 'nursing', 1, [], 'icfNursingSection', { isView: false }],
    ['icf', 'nursing', 3, [], 'icfNursingSectionDetails', { isView: false }],
    ['icf', 'nursing', 3, [4], 'icfNursingSectionDetails', { isView: true }],
  ] as const)('%s: %s in stage %i with sections %j opens %s', (family, section, reportStage, saved, route, own) => {
    const detail = {
      reportStage,
      auditTrail: saved.map((sectionId) => ({ sectionId })),
    } as unknown as IowaReportDetail;
    // All rights are granted here, so stage and saved sections alone decide between form and
    // details.
    const way = wayTo(`${family}IncidentReports`, section, report, everything, detail);
    // The nursing screens are not given the resident.
    const ids = section === 'nursing' ? { irId: 41 } : { irId: 41, residentId: 12 };
    // Compares the whole set of parameters, so an extra flag with a value fails the row as well.
    expect(way).toEqual({ route, params: { ...ids, report, repordDetail: detail, ...own } });
    // Whoever may not fill it in reads what is there.
    expect(wayTo(`${family}IncidentReports`, section, report, () => false, detail).route).toMatch(/Details$/);
  });
});
