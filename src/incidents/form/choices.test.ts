/*
 * Checks the rules of a new report without drawing a form: where it happened, who of the staff was
 * there, which medication stays, how it may be saved and what is sent. The helpers under test take
 * a record or plain values and return a result, so no screen, server or mock is needed. The tests
 * share one blank record, which works because those helpers copy the record they are given and
 * leave it unchanged.
 */
import { medicationAfter } from './medication';
import { withoutProgram, withProgram } from './place';
import { blankRecord, saveRecord } from './record';
import { saveWays } from './saveWays';
import { holdsInactive, staffOptions, withStaffOption } from './staffPresent';
import { missingFields } from './staffResponseQuestions';

/**
 * Tests spread this record and override a few keys, so whatever they don't name keeps its blank
 * value.
 */
const blank = blankRecord();
const program = { label: 'Maple House', data: { currentId: 7 } };
const type = (value: number) => ({ value, text: `Type ${value}`, selected: true }) as const;
const staff = (id: number, act: boolean) => ({ id, name: `Staff ${id}`, checked: true, act }) as const;

test('a program and another place take each other’s stead', () => {
  const elsewhere = { ...blank, otherLocation: 'The park', address: 'Park Row 1' };
  expect(withProgram(elsewhere, program)).toMatchObject({ selectedLocation: program, otherLocation: '' });
  expect(withoutProgram({ ...elsewhere, selectedLocation: program })).toMatchObject({
    selectedLocation: { label: 'Select Program' },
    address: '',
  });
});

test('another way to say who was there begins anew', () => {
  // The count of '2' is there to show that it falls to '0' with "nobody" but outlives a change to
  // option 1.
  const entered = { ...blank, stafPresent: [staff(40, true)], unknownStaffReason: 'Dark', numberOfStaffPresent: '2' };
  const nobody = withStaffOption(entered, 3);
  expect(nobody).toMatchObject({ stafPresent: [], unknownStaffReason: '', numberOfStaffPresent: '0' });
  // The '0' was set by the choice of nobody, not typed, so leaving that choice empties it.
  expect(withStaffOption(nobody, null)).toMatchObject({ staffOptionType: null, numberOfStaffPresent: '' });
  expect(withStaffOption(entered, 1).numberOfStaffPresent).toBe('2');
  expect([holdsInactive([staff(40, true)]), holdsInactive([staff(40, true), staff(90, false)])]).toEqual([false, true]);
});

test.each([
  [true, true, [1, 2, 3]],
  [false, true, [1, 3]],
  [true, false, [1, 2]],
  [false, false, []],
])('staff options with unknown %s and nobody %s', (unknown, nobody, values) => {
  expect(staffOptions(unknown, nobody).map(({ value }) => value)).toEqual(values);
});

// Types are compared by their sorted ids: 3, 8 and 8, 3 both give "3,8" and keep the rows. An
// empty new choice keeps them too, but the next choice is then compared with nothing and drops
// them.
test.each([
  ['the same', [type(3), type(8)], [type(8), type(3)], true],
  ['others', [type(3)], [type(3), type(8)], false],
  ['none', [type(3)], [], true],
  ['the first after none', [], [type(3)], false],
])('medication after choosing %s', (_what, before, now, stays) => {
  const rows = [{ medicationName: 'Ibuprofen', medicationDosage: '200 mg' }];
  expect(medicationAfter(before, now, rows)).toEqual(stays ? rows : []);
});

const rights = { signs: false, mayBePrivate: true, onlyPrivate: false, isOwner: false };
test.each([
  [rights, 'Save', true],
  [{ ...rights, mayBePrivate: false }, 'Save', false],
  [{ ...rights, onlyPrivate: true }, 'Save As Private', false],
  [{ ...rights, onlyPrivate: true, isOwner: true }, 'Save', true],
  [{ ...rights, onlyPrivate: true, signs: true }, 'Signature', false],
])('ways to save with %j', (held, title, alsoPrivate) => {
  expect(saveWays(held)).toMatchObject({ title, alsoPrivate });
});

test('only what a "Yes" asked for is missing', () => {
  const response = { ...blank.staffResponseDetailed, nurseCalled: true, nurseName: ' ', C911Called: false };
  // The blank nurse name counts as missing, and the unanswered time comes first because the result
  // follows the order of the questions.
  expect(missingFields(response)).toEqual(['nurseTime', 'nurseName']);
  expect(missingFields({ ...response, nurseCalled: false })).toEqual([]);
  expect(missingFields({ ...response, nurseCalled: false, policeCalled: 3 })).toEqual([]);
  // Law enforcement has five follow-ups, and the report number is given, so four remain.
  expect(missingFields({ ...response, nurseCalled: false, policeCalled: 1, policeReportNo: '7' })).toHaveLength(4);
});

test('the police were told at a moment, or at none', () => {
  // Without the const the 1 would widen to number, which the record's type refuses.
  const called = { ...blank.staffResponseDetailed, policeCalled: 1 as const, policemanlikeDate: '06/03/2024' };
  const told = { ...called, policemanlikeTime: '9:05 PM' };
  expect(saveRecord({ ...blank, staffResponseDetailed: called }, true)).toMatchObject({
    policemanlike: null,
    policeCalled: 1,
    isPrivate: true,
  });
  expect(saveRecord({ ...blank, staffResponseDetailed: told }, false).policemanlike).toBe('06/03/2024 9:05 PM');
});
