/*
 * Checks how a stored call, the lookups and the person's edits combine into form fields, a list of
 * what is missing and the body to send. Most cases vary one shared call and one shared set of
 * lookups. Edits are carried by hand as the form would do it: fields are computed, a change
 * function turns them into new edits, and those go into the next computation.
 */
import {
  callBody,
  type CallEdits,
  callFields,
  type Known,
  lacksPerson,
  missingIn,
  withPeople,
  withProgram,
  withType,
} from './callFields';
import { NOBODY } from './callRules';
import type { OnCallLogRecord } from './types';

/**
 * About 11 and 19, while the lookups below know only 11 and 12. So 19 plays the person who lives
 * elsewhere and is never shown in the field.
 */
const call = {
  id: 811,
  title: 'Maple House',
  programId: 7,
  logDateTime: '2024-03-05T21:05:00',
  staffId: 16,
  staffName: 'Colin Marsh',
  typeId: 501,
  type: 'Medical',
  subTypeId: 511,
  subType: 'Fall',
  perSupportedIds: '11,19',
  des: 'Both fell.',
  action: null,
  managerId: 15,
} as OnCallLogRecord;

const person = (residentId: number) => ({ residentId, residentName: `Person ${residentId}` });
const type = (id: number, previousID = 0) => ({ id, title: `Type ${id}`, isDeleted: false, previousID });
/**
 * Type 501 has a sub type in use, 502 has only a deleted one and 67700 has none, so only 501 asks
 * for a sub type.
 */
const known: Known = {
  staff: [{ id: 16, firstName: 'Colin', lastName: 'Marsh', isActive: true }],
  residents: [11, 12].map(person),
  offered: [11, 12].map(person),
  types: {
    parent: [type(501), type(502), type(67700)],
    child: [
      { id: 511, title: 'Fall', isDeleted: false, parentID: 501 },
      { id: 521, title: 'Gone', isDeleted: true, parentID: 502 },
    ],
  },
  programs: [{ id: 7, label: 'Maple House', data: { currentId: 7 } }],
};
const elsewhere = { id: 9, label: 'Willow Court', data: { currentId: 9 } };

const fieldsOf = (edits: CallEdits = {}, changed: Partial<OnCallLogRecord> = {}, lookups = known) =>
  callFields({ ...call, ...changed }, lookups, edits);
/**
 * The edits go in twice because callBody needs their flags too: without hasNewPeople it sends the
 * stored people, whatever the fields show.
 */
const sent = (edits: CallEdits = {}, changed: Partial<OnCallLogRecord> = {}, lookups = known) => {
  const record = { ...call, ...changed };
  return callBody(record, callFields(record, lookups, edits), lookups, edits, { loginId: 12 });
};

test('an untouched call is sent as it was stored, also when every lookup was lost', () => {
  const asStored = {
    id: 811,
    des: 'Both fell.',
    action: '',
    staffId: 16,
    programId: 7,
    perSupportedIds: '11,19',
    typeId: 501,
    subTypeId: 511,
    logDateTime: '03/05/2024 09:05 PM',
    managerId: 15,
  };
  // The empty object stands for lookups that all failed; the fields are then built from the ids
  // and names in the call itself.
  for (const lookups of [known, {}]) {
    expect(sent({}, {}, lookups)).toMatchObject(asStored);
    expect(missingIn(call, fieldsOf({}, {}, lookups), lookups, {})).toEqual([]);
  }
  // Program 61 is not among the known ones, so the field shows no choice, yet the body falls back
  // to the call's own programId.
  expect(sent({}, { programId: 61 })).toMatchObject({ programId: 61 });
  expect(fieldsOf({}, { programId: 61 }).program).toEqual({ id: null, label: 'Select Program' });
});

// Chosen people come first and those elsewhere after them: 11 and 12 chosen, with 19 kept, gives
// "11,12,19". Choosing NOBODY or moving to program 9 drops 19.
test.each<[string, (edits: CallEdits) => CallEdits, string]>([
  ['the same people are handed back', () => withPeople(fieldsOf(), [person(11)]), '11,19'],
  ['one more is chosen', () => withPeople(fieldsOf(), [11, 12].map(person)), '11,12,19'],
  ['only who lives elsewhere is left', () => withPeople(fieldsOf(), []), '19'],
  ['it is about nobody after all', () => withPeople(fieldsOf(), [NOBODY]), '0'],
  [
    'it moves to another program',
    () => ({ ...withProgram(fieldsOf(), elsewhere), ...withPeople(fieldsOf(), [person(12)]) }),
    '12',
  ],
  ['the same program is chosen again', () => withProgram(fieldsOf(), known.programs![0]), '11,19'],
])('a call about somebody who lives elsewhere, when %s', (_, change, people) => {
  const edits = change({});
  expect(sent(edits).perSupportedIds).toBe(people);
  // With the field emptied by hand, 19 alone still counts as somebody, so nothing is missing.
  expect(missingIn(call, fieldsOf(edits), known, edits)).toEqual([]);
});

test('only another type empties people and sub type; a look at the types does not', () => {
  // An empty choice leaves the field blank but remembers 501 as lastType. Choosing 501 again then
  // compares equal and keeps the people; 502 differs and clears them.
  const looked = withType(fieldsOf(), {}, []);
  const back = { ...looked, ...withType(fieldsOf(looked), looked, [type(501)]) };
  expect(fieldsOf(back)).toMatchObject({ individuals: [person(11)], subTypeOfCall: { id: 511 } });
  const other = { ...looked, ...withType(fieldsOf(looked), looked, [type(502)]) };
  expect(fieldsOf(other)).toMatchObject({ individuals: null, subTypeOfCall: null });
  expect(missingIn(call, fieldsOf(other), known, other)).toEqual(['individuals']);
  // A new call's people stay when its first type is chosen after them.
  const people = { individuals: [person(11)] };
  expect(withType(callFields(undefined, known, people), people, [type(501)])).not.toHaveProperty('individuals');
});

// Person 31 is in no lookup, so the call keeps them until a new sub type is chosen. The text "0"
// counts as stored, an empty text does not.
test.each<[string, Partial<OnCallLogRecord>, CallEdits, string[]]>([
  ['nobody known is kept', { perSupportedIds: '31' }, {}, []],
  ['nobody known, but another sub type', { perSupportedIds: '31' }, { hasNewSubType: true }, ['individuals']],
  ['nobody at all, as a text', { perSupportedIds: '0' }, {}, []],
  ['nobody stored', { perSupportedIds: '' }, {}, ['individuals']],
  ['a type that has sub types', { subTypeId: 0 }, {}, ['subTypeOfCall']],
  ['a type whose sub types are withdrawn', { typeId: 502, subTypeId: 0 }, {}, []],
  ['a time that can’t be read', { logDateTime: '' }, {}, ['date', 'time']],
])('missing in a call with %s', (_, changed, edits, missing) => {
  expect(missingIn({ ...call, ...changed }, fieldsOf(edits, changed), known, edits)).toEqual(missing);
});

test('a new call needs everything; personal support is for somebody', () => {
  const empty = callFields(undefined, known, {});
  // No sub type is asked for here, since without a type there is nothing that could need one.
  expect(missingIn(undefined, empty, known, {})).toEqual([
    'date',
    'time',
    'program',
    'staffCalling',
    'typeOfCall',
    'individuals',
  ]);
  const withTypeAnd = (one: object, individuals = [NOBODY]) =>
    lacksPerson(undefined, { ...empty, typeOfCall: [one as never], individuals }, known, {});
  // Ids are compared as texts, and either the type's own id or its previousID is enough: "67700"
  // and previousID "27" match, 501 does not.
  expect([{ id: '67700' }, { id: 8, previousID: '27' }, { id: 501 }].map((one) => withTypeAnd(one))).toEqual([
    true,
    true,
    false,
  ]);
  expect(withTypeAnd({ id: 67700 }, [person(11) as typeof NOBODY])).toBe(false);
});

test('a stored call about nobody can be changed, but not into personal support', () => {
  const lacks = (typeId: number, edits: CallEdits) => {
    const stored = { ...call, typeId, perSupportedIds: '0' };
    return lacksPerson(stored, callFields(stored, known, edits), known, edits);
  };
  const toSupport = withType(fieldsOf(), {}, [type(67700)]);
  // The first call moves from 501 to 67700 with "0" still stored, so it lacks a person. The second
  // already has that type and changes only its text, so it passes.
  expect([lacks(501, toSupport), lacks(67700, { description: 'More' })]).toEqual([true, false]);
  // The type is as stored, but the people were chosen anew, and that alone brings the check back.
  expect(lacks(67700, { hasNewPeople: true, individuals: [NOBODY] })).toBe(true);
});
