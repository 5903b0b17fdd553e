/*
 * Tests the rules behind the follow-up sections without drawing a screen: what stored values look
 * like, what a form starts with, what keeps it from being saved and what it sends. Many cases go
 * round in a circle: a report becomes a form, the form a body, and the body must match what was
 * stored. Bodies pass through JSON first, so answers that are undefined drop out as they would on
 * the way to the servers. The clock stands still on 14 June 2024, which is why picked times are
 * expected with the day 06/14/2024.
 */
import type { IowaReportDetail } from '../detail';
import { dayText, smallTimeText, timeText } from './answers';
import { getFormattedTypes, isValidDateTime, programName } from './communication';
import {
  emptyNotifications,
  missingAnswers,
  notificationsBody,
  notificationsOf,
  notificationsProblem,
  type NotificationAnswers,
} from './notifications';
import { emptyNursingSection, nursingSectionBody, nursingSectionOf } from './nursing';
import {
  administrativeProblem,
  caseManagerProblem,
  startOfSupervisorAction,
  supervisorActionBody,
  type SupervisorAnswers,
} from './supervisorAction';

/** How the servers can write that there is none. */
const NO_DATE = '0001-01-01T00:00:00';

/** Friday noon, on a phone that may be anywhere. */
beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 5, 14, 12) }));
// The frozen clock serves every test here, so it is given back after the last one.
afterAll(() => jest.useRealTimers());

/**
 * The cast lets a test name just the fields it is about; the others are undefined at run time, as
 * in a report that lacks them.
 */
const report = (follow: Partial<IowaReportDetail> = {}) => follow as IowaReportDetail;
/** As the servers would read it. */
const sent = (body: object) => JSON.parse(JSON.stringify(body));

// Day and time are read apart from each other: a date of the year 1 has no day to show, but its
// 14:30 still gives 02:30 PM. Offsets are not applied, so 23:10 at -04:00 stays 11:10 PM of the
// same day. Text that can't be read is shown as it is.
describe('what details show', () => {
  test.each([
    ['2024-05-05T00:00:00Z', '05/05/2024', '12:00 AM'],
    ['05/05/2024 3:05', '05/05/2024', '03:05 AM'],
    ['2024-05-05T23:10:00-04:00', '05/05/2024', '11:10 PM'],
    ['at dawn', 'at dawn', 'at dawn'],
    [null, '', ''],
    [NO_DATE, '', ''],
    ['0001-01-01T14:30:00', '', '02:30 PM'],
  ])('%s', (stored, day, time) => expect([dayText(stored), timeText(stored)]).toEqual([day, time]));
  // The stored hour is on the 24-hour clock, so 14:05 becomes 02:05, with a small "pm".
  test('nursing times are written small', () => expect(smallTimeText('03/15/2024 14:05')).toBe('02:05 pm'));
});

// Covers supervisorActionBody with isIcf true, where the section carries one administrative
// notification and no responses.
describe('supervisor action, ICF', () => {
  // The stored form of 9:05 AM on 5 May 2024: the date is midnight marked with Z, the time repeats
  // the day before a two-digit hour.
  const entry = { typeId: 11, notificationDate: '2024-05-05T00:00:00Z', notificationTime: '05/05/2024 09:05' };
  // Begins with a first follow-up, so staffId is null, the texts are empty and the nature is 0
  // unless a test changes them.
  const told = (changes: object): SupervisorAnswers => {
    const form = startOfSupervisorAction(report(), false);
    return { ...form, AdministrativeNotification: { ...form.AdministrativeNotification, ...changes } };
  };
  // A first follow-up sends its five texts as empty strings, not as null, and nothing drops out of
  // the body.
  const texts = Object.fromEntries(
    ['incidentCause', 'actionStepsTaken', 'staffInterviews', 'residentInterviews', 'environmentalReview'].map(
      (name) => [name, ''],
    ),
  );

  // Guards against drift: a body that is stored, opened and saved again without a change must come
  // out the same.
  test('is sent as entered, and the same again once it is stored', () => {
    const form = { ...told({ notificationDate: '05/05/2024', notificationTime: '9:05 AM' }), activeTab: 2 };
    const body = { ...texts, incidentNature: 2, notifications: [{ staffId: null, ...entry }] };
    expect(sent(supervisorActionBody(form, true))).toEqual(body);
    // The stored entry has no staffId; the form turns that into null, which is what the first body
    // held as well.
    const stored = report({ additionalInfo: { ...texts, incidentNature: 2 }, notifications: [entry] });
    expect(sent(supervisorActionBody(startOfSupervisorAction(stored, true), true))).toEqual(body);
  });
  // Nature 1 asks for no administrative notification, but one that is stored must not get lost on
  // saving. The four texts that the report lacks become undefined and vanish in JSON, and the
  // nature stays the text '1'.
  test('a stored notification goes back whatever the nature is, and so does what the form lacks', () => {
    const stored = report({
      additionalInfo: { incidentNature: '1', residentInterviews: 'Said nothing' },
      notifications: [{ ...entry, staffId: 17 }],
    });
    expect(sent(supervisorActionBody(startOfSupervisorAction(stored, true), true))).toEqual({
      residentInterviews: 'Said nothing',
      incidentNature: '1',
      notifications: [{ ...entry, staffId: 17 }],
    });
  });

  // A picked time ends in AM or PM and is dropped when there is no day; a stored one doesn't and
  // goes back unchanged. With a readable day the two are joined, so 12:05 AM on 03/05/2024 becomes
  // 03/05/2024 00:05. Beside an unreadable day a picked time falls back on the day of saving.
  test.each([
    ['a picked time without a day', { notificationTime: '9:05 AM' }, [null, null]],
    ['a stored time without a day', { notificationTime: '05/05/2024 09:05' }, [null, '05/05/2024 09:05']],
    [
      'midnight',
      { notificationDate: '03/05/2024', notificationTime: '12:05 AM' },
      ['2024-03-05T00:00:00Z', '03/05/2024 00:05'],
    ],
    ['what can’t be read', { notificationDate: 'May', notificationTime: 'noon' }, ['May', 'noon']],
    [
      'a time beside an unreadable day',
      { notificationDate: 'May', notificationTime: '1:05 PM' },
      ['May', '06/14/2024 13:05'],
    ],
  ])('%s', (_case, changes, [notificationDate, notificationTime]) => {
    // The nature is still 0 here: what is sent doesn't depend on whether the notification was
    // required.
    const { notifications } = sent(supervisorActionBody(told(changes), true));
    expect(notifications).toMatchObject([{ notificationDate, notificationTime }]);
  });

  // Date and time are required for nature 2 alone, as a number or as text, and the date is asked
  // for first. NO_DATE is a filled string but has no day to show, so it counts as missing.
  test.each([
    [0, {}, undefined],
    [2, {}, 'Please provide a Administrative Notification Date.'],
    [2, { notificationDate: NO_DATE }, 'Please provide a Administrative Notification Date.'],
    ['2', { notificationDate: '05/05/2024' }, 'Please provide a Administrative Notification Time.'],
    [2, { notificationDate: '05/05/2024', notificationTime: '9:05 AM' }, undefined],
  ])('nature %p with %j', (activeTab, changes, problem) =>
    expect(administrativeProblem({ ...told(changes), activeTab })).toBe(problem),
  );
});

// Covers the body with isIcf false, where the staff's response takes the place of the
// administrative notification.
describe('supervisor action, HCBS', () => {
  // The report is empty, so each answer begins as null or undefined and a test sees just what it
  // changed itself.
  const withResponse = (changes: object): SupervisorAnswers => {
    const form = startOfSupervisorAction(report(), false);
    return { ...form, responseSelected: { ...form.responseSelected, ...changes } };
  };

  // The picked time gets 06/14, the day of saving, although the call was on 06/13. Its hour stays
  // 3, without the leading zero that the ICF notification has.
  test('dates stay, picked times get the day of saving, stored ones go back as they came', () => {
    const given = { was911Called: true, date911Called: '06/13/2024' };
    const picked = sent(supervisorActionBody(withResponse({ ...given, when911Called: '3:05 AM' }), false));
    expect(picked.responses).toMatchObject({ date911Called: '06/13/2024', when911Called: '06/14/2024 3:05' });
    // Opening what was just sent must not date the time anew: it already carries a day and goes
    // back as it is.
    const stored = startOfSupervisorAction(report({ responses: picked.responses }), true);
    expect(sent(supervisorActionBody(stored, false)).responses).toEqual(picked.responses);
  });

  // Null means that the question is still open, false that it was answered with "No". An entry
  // without a usable day counts as "No", since that is how a "No" is sent.
  test.each([
    ['nobody has answered', undefined, null],
    ['the entry has no day', [{ typeId: 10 }], false],
    ['the day is null', [{ typeId: 10, notificationDate: null }], false],
    ['the day is one of the year 1', [{ typeId: 10, notificationDate: NO_DATE }], false],
    ['the day is there', [{ typeId: 10, notificationDate: '06/12/2024' }], true],
  ])('case manager, %s', (_case, notifications, answer) =>
    expect(startOfSupervisorAction(report({ notifications }), false).responseSelected.caseManagerNotified).toBe(answer),
  );
  // The time alone is not enough: the first case has 1:05 PM but no date and is held back.
  test('the case manager needs a day, and after "No" none is sent', () => {
    const yes = { caseManagerNotified: true, caseManagerNotifiedTime: '1:05 PM' };
    expect(caseManagerProblem(withResponse(yes))).toBe('Please select case manager notified date');
    const dated = { ...yes, caseManagerNotifiedDate: '06/12/2024' };
    expect(caseManagerProblem(withResponse(dated))).toBeUndefined();
    const entry = (changes: object) => sent(supervisorActionBody(withResponse(changes), false)).notifications;
    // The date stays the chosen 06/12, while the time 1:05 PM becomes 13:05 on the day of saving.
    const told = { notificationDate: '06/12/2024', notificationTime: '06/14/2024 13:05' };
    expect(entry(dated)).toEqual([{ staffId: 2, typeId: 10, ...told }]);
    const none = { notificationDate: null, notificationTime: null };
    // The form still holds the date and time after "No". The entry goes out all the same with both
    // set to null, so that it reads as "No" when the report is opened again.
    expect(entry({ ...dated, caseManagerNotified: false })).toEqual([{ staffId: 2, typeId: 10, ...none }]);
  });
  // A key that is missing and a key with null are different things here: firstAidTreatment keeps
  // the undefined it was read with and drops out, whatFirstAid is turned into null at the start
  // and is sent.
  test('questions that the report lacks are left out, other answers are null', () => {
    const body = sent(supervisorActionBody(withResponse({}), false));
    expect(body).not.toHaveProperty('restrictiveMeasuresUsed');
    expect(body.responses).not.toHaveProperty('firstAidTreatment');
    expect(body.responses).toMatchObject({ incidentPersonInfoId: 1, nurseName: null, whatFirstAid: null });
  });
});

describe('others who were told', () => {
  // Classification and the professional's text are filled in, so a test that expects a problem has
  // to cause it by its own changes.
  const form = (changes: Partial<NotificationAnswers> = {}): NotificationAnswers => ({
    ...emptyNotifications(),
    classification: 'Minor',
    programDisabilityProfessional: 'Seen',
    ...changes,
  });
  // Already in the form in which it is sent, with a day before the time, so it must come through
  // unchanged.
  const at = { notificationDate: '06/12/2024', notificationTime: '06/14/2024 9:05' };

  // The prevention type belongs to the HCBS body and is absent from the ICF one.
  test('an ICF report sends six, an HCBS report seven; an extra value is JSON', () => {
    const body = sent(notificationsBody(form({ chiefProgramsOfficerNotified: { typeId: 3, ...at } }), true));
    expect(body).not.toHaveProperty('preventionType');
    expect(body.notifications.map(({ typeId }: { typeId: number }) => typeId)).toEqual([3, 4, 5, 6, 7, 8]);
    expect(body.notifications[0]).toEqual({ typeId: 3, ...at });
    // The third entry has type 5. Its extra value travels as JSON text under "additionalinfo",
    // while stored entries are read from "additionalInfo".
    expect(body.notifications[2].additionalinfo).toBe('{"reportNumber":null}');
    expect(sent(notificationsBody(form({ preventionType: 2 }), false))).toMatchObject({ preventionType: 2 });
    expect(notificationsBody(form(), false).notifications).toHaveLength(7);
  });
  // The broken JSON of type 7 must not throw; it is sent as an empty object, as for type 6, which
  // the report lacks. Types 3 and 4 carry no extra value and go out with their type alone.
  test('a stored section goes back as it came; what it lacked is left out', () => {
    const entry = { typeId: 5, ...at, additionalInfo: '{"reportNumber":"A-7"}' };
    const broken = { typeId: 7, notificationDate: null, additionalInfo: '{' };
    const detail = report({
      classification: 'Major',
      additionalInfo: { preventionType: '2', directorComment: null },
      notifications: [entry, broken],
    });
    // Sent as an HCBS report, so the prevention type is included, still as the text '2' that was
    // stored.
    const body = sent(notificationsBody(notificationsOf(detail), false));
    expect(body).toMatchObject({ classification: 'Major', preventionType: '2', directorComment: null });
    expect(body).not.toHaveProperty('programDisabilityProfessional');
    expect(body.notifications.slice(0, 5)).toEqual([
      { typeId: 3 },
      { typeId: 4 },
      { typeId: 5, ...at, additionalinfo: '{"reportNumber":"A-7"}' },
      { typeId: 6, additionalinfo: '{}' },
      { typeId: 7, notificationDate: null, additionalinfo: '{}' },
    ]);
  });

  // The names come back in a fixed order, which toEqual compares as well. The same blanks are no
  // problem in a minor incident, and a text of one space counts as no answer.
  test('a major ICF incident needs everybody’s date and time, and two of the extra values', () => {
    const major = form({ classification: 'Major', directorComment: 'Read' });
    const offices = ['chiefProgramsOfficerNotified', 'chiefExecutiveOfficerNotified', 'departmentInspectionsAppeal'];
    const all = [...offices, 'reportNumber', 'managedCareOriganization', 'managedCareNotifiedTo'];
    expect(missingAnswers(major)).toEqual(all);
    expect(missingAnswers({ ...major, classification: 'Minor' })).toEqual([]);
    expect(missingAnswers(form({ classification: null, programDisabilityProfessional: ' ' }))).toEqual([
      'classification',
      'programDisabilityProfessional',
    ]);
  });
  // The classification is asked for first; the prevention type matters once it is "Major".
  // Undefined means that nothing stands in the way of saving.
  test.each([
    [null, null, 'Select the classification of this Incident is required'],
    ['Major', null, 'Select the Prevention Type of this Incident is required'],
    ['Major', 2, undefined],
    ['Minor', null, undefined],
  ])('HCBS, %s with prevention %p: %p', (classification, preventionType, problem) =>
    expect(notificationsProblem(form({ classification, preventionType }), false)).toBe(problem),
  );
});

describe('nursing section', () => {
  // JSON would drop an answer that is undefined, so finding 15 keys shows that each has a value,
  // be it null or an empty string.
  test('an empty one sends every answer', () => {
    const body = sent(nursingSectionBody(emptyNursingSection()));
    expect(Object.keys(body.responses)).toHaveLength(15);
    expect(body.responses).toMatchObject({
      was911Called: null,
      whatFirstAid: null,
      guardianName: '',
      physicianName: '',
    });
    expect(body).toMatchObject({ requireNursingFollowUp: null, nursingFollowUpComments: null, nursingFollowUp: null });
  });
  // The stored 3:05 keeps its single digit, while the picked 3:20 AM becomes 06/14/2024 03:20.
  // C911ArrivalTime is the form's name for what is sent as when911Arrived.
  test('a stored one goes back as it came, picked times with two digits and the day of saving', () => {
    const responses = { was911Called: true, when911Called: '06/13/2024 3:05', guardianName: '' };
    const detail = report({ responses, additionalInfo: { nursingFollowUpComments: 'See chart' } });
    const body = sent(nursingSectionBody({ ...nursingSectionOf(detail), C911ArrivalTime: '3:20 AM' }));
    // An empty guardian's name that was stored goes back as null, unlike in a new section, which
    // sends an empty string.
    expect(body.responses).toMatchObject({ ...responses, guardianName: null, when911Arrived: '06/14/2024 03:20' });
    expect(body.responses).not.toHaveProperty('whatFirstAid');
    // Not all gaps are treated alike: the missing follow-up date is sent as null, whereas
    // nursingFollowUp is left out.
    expect(body).toMatchObject({ nursingFollowUpComments: 'See chart', nursingFollowUpDate: null });
    expect(body).not.toHaveProperty('nursingFollowUp');
  });
});

// A type is named by whichever of its fields has text; a group without types and a type with an
// empty title add nothing, not even a comma. Midnight counts as a date without a time.
test('the report as filed names its types, its place and the time, each if there is one', () => {
  const groups = [{ types: [{ type: 'Fall' }, { name: 'Injury' }] }, { types: null }, { types: [{ title: '' }] }];
  expect([getFormattedTypes(groups), getFormattedTypes(null)]).toEqual(['Fall, Injury', '']);
  const times = ['2025-03-01T14:30:00Z', '2025-03-01T00:00:00', '2025-03-01', null];
  expect(times.map(isValidDateTime)).toEqual([true, false, false, false]);
  // Region carries 7 as its currentId and Maple House as its own id; the child's own id must win,
  // for the number as for the text '7'.
  const tree = [{ id: 1, label: 'Region', data: { currentId: 7 }, children: [{ id: 7, label: 'Maple House' }] }];
  expect([7, '7', 1, 9, null].map((id) => programName(tree, id))).toEqual([
    'Maple House',
    'Maple House',
    'Region',
    undefined,
    undefined,
  ]);
  // Without a child that has the id, the node whose currentId matches gives the name.
  expect(programName([{ id: 1, label: 'Region', data: { currentId: 7 } }], 7)).toBe('Region');
});
