/*
 * Checks how a section's answers are merged when a colleague has saved the same section meanwhile.
 * For each case three sheets are laid over one empty form: what this person began with, what is
 * stored now, and what this person has entered. withColleagues compares them by the rules of the
 * section's own sheet object, and the case states which answers both have changed in different
 * ways. The merged form has to hold this person's entries in any case. A last test reads forms
 * into sheets and writes them back, and expects nothing to be added or lost.
 */
import { withColleagues } from '../../../base/merging';
import type { IowaReportDetail } from '../detail';
import { notificationsSheet, nursingSheet, type Sheet, type SheetOf, supervisorSheet } from './comparing';
import { notificationsOf } from './notifications';
import { emptyNursingSection } from './nursing';
import { startOfSupervisorAction } from './supervisorAction';

/**
 * An empty report is enough to build the starting forms, so a case names only the answers that
 * differ from them.
 */
const detail = {} as IowaReportDetail;
const sheets = {
  supervisor: supervisorSheet.read(startOfSupervisorAction(detail, true)),
  nursing: nursingSheet.read({ responseSelected: emptyNursingSection() }),
  notifications: notificationsSheet.read(notificationsOf(detail)),
};
const parts = { supervisor: supervisorSheet, nursing: nursingSheet, notifications: notificationsSheet };

/**
 * The date is the same for both sides, so two of these can differ in nothing but the time.
 */
const told = (notificationTime: string) => ({ typeId: 3, notificationDate: '05/05/2024', notificationTime });
const called = { was911Called: true, when911Called: '05/05/2024 3:05' };

type Case = [what: string, section: keyof typeof sheets, now: Sheet, mine: Sheet, both: string[], began?: Sheet];
test.each<Case>([
  [
    'only the time of day counts',
    'notifications',
    { chiefProgramsOfficerNotified: told('05/06/2024 9:05') },
    { chiefProgramsOfficerNotified: told('9:05 AM') },
    [],
  ],
  [
    'a date goes with its time',
    'notifications',
    { chiefProgramsOfficerNotified: told('05/06/2024 9:05') },
    { chiefProgramsOfficerNotified: told('9:10 AM') },
    ['chiefProgramsOfficerNotified'],
  ],
  [
    'a number is an answer of its own',
    'notifications',
    { reportNumber: { reportNumber: 'A-7' } },
    { departmentInspectionsAppeal: told('9:05 AM') },
    [],
  ],
  [
    'a classification goes with its prevention type',
    'notifications',
    { classification: 'Major', preventionType: 1 },
    { classification: 'Major', preventionType: 2 },
    ['classification', 'preventionType'],
  ],
  ['what a "No" hides doesn’t count', 'supervisor', { was911Called: false }, { ...called, was911Called: false }, []],
  [
    'a "Yes" goes with what it opens',
    'supervisor',
    { ...called, when911Called: '3:20 AM' },
    called,
    ['was911Called', 'date911Called', 'when911Called', 'date911Arrived', 'when911Arrived'],
  ],
  ['an open question is stored as a "No"', 'supervisor', { caseManagerNotified: false }, {}, []],
  [
    'each nurse writes a follow-up',
    'nursing',
    { requireNursingFollowUp: true, nextDayNursingFollowUp: 'Walks' },
    { nursingFollowUp: 'Rests' },
    [],
    { requireNursingFollowUp: true },
  ],
])('%s', (_what, section, now, mine, both, began = {}) => {
  // The order counts: the case's changes come last and win over what was begun, which wins over
  // the empty sheet.
  const full = (changes: Sheet) => ({ ...sheets[section], ...began, ...changes });
  const found = withColleagues({ own: [full({})], now: full(now), mine: full(mine) }, parts[section]);
  expect(found.both).toEqual(both);
  expect(found.form).toMatchObject(mine);
});

test('a form read answer by answer is the same when it is put together again', () => {
  // toStrictEqual also tells a missing key from one that is undefined, so write must not add
  // "additionalinfo" to an office that has no extra answer.
  const same = <Form extends object>(sheet: SheetOf<Form>, form: Form) =>
    expect(sheet.write(sheet.read(form), form)).toStrictEqual(form);
  same(supervisorSheet, startOfSupervisorAction(detail, true));
  same(notificationsSheet, notificationsOf(detail));
  same(nursingSheet, { responseSelected: emptyNursingSection() });
});
