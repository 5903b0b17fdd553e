/** What the lists ask for, and the words and choices that go with it. */
import { filterSwitches } from './filterSwitches';
import { getIrText, noFilter, ofGroup, ofType, restoredFilter } from './filter/reportFilter';
import { checkTimeIsValid, timeFormatfromTimestamp, transformString, transformStrigToMarland } from './helpers';
import { afterTap } from './list/choices';
import { classifiedRequest, type StoredReportFilter, unclassifiedRequest } from './listRequest';
import type { IncidentTypeGroup } from './types';

/**
 * The least a request needs; the cases below add a filter or stages to it.
 */
const request = { skip: 0, isPrivate: false };

describe('a request for reports', () => {
  test('has every field in its order, also when nothing is chosen', () => {
    // Compared as text, since an object comparison would not notice a changed order. A field that
    // became undefined would be missing from the text and fail here too.
    expect(JSON.stringify(classifiedRequest(request))).toBe(
      '{"fromDate":"","fromDateDue":"","fromDateHrc":"","fromDatePcis":"","irTypeId":"","programId":"",' +
        '"recordsPerPage":10,"reportStages":"2,3,4,5","reportStatuses":"1,2,3,4,5","reportableStatus":"",' +
        '"residentId":"","skip":0,"staffId":"","status":"","toDate":"","toDateDue":"","toDateHrc":"","toDatePcis":"",' +
        '"typeGroupId":0,"typeId":"","isPrivate":false}',
    );
  });

  const group = { value: 7 };
  const type = { value: 12 };
  // Each row gives a name, the filter and the fields it must lead to; toMatchObject leaves the
  // other fields unchecked. A type counts only beside an irGroup whose value is empty: without
  // irGroup the same type 12 is ignored. An empty selectedLocation gives an undefined programId,
  // not the empty text of an unfiltered request. "BDS Reportable" goes out as "Reportable", in the
  // servers' words.
  test.each<[string, StoredReportFilter, object]>([
    [
      'a group counts more than a type',
      { irGroup: group, irType: type },
      { irTypeId: 'group:7', typeGroupId: 7, typeId: '' },
    ],
    ['a type', { irGroup: { value: '' }, irType: type }, { irTypeId: 'type:12', typeGroupId: 0, typeId: 12 }],
    ['a type of another family', { irType: type }, { irTypeId: '', typeGroupId: 0, typeId: '' }],
    ['no program', { selectedLocation: {} }, { programId: undefined }],
    ['a program', { selectedLocation: { id: 7 } }, { programId: 7 }],
    ['dates never chosen', { fromDate: null, toDate: null }, { fromDate: '', toDate: '' }],
    [
      'a classification',
      { selectedClassification: { id: 3, text: 'BDS Reportable' } },
      { reportableStatus: 3, status: 'Reportable' },
    ],
    [
      'none',
      { selectedClassification: { id: '', text: 'Select Classification' } },
      { reportableStatus: '', status: '' },
    ],
  ])('%s', (_case, filter, fields) => expect(classifiedRequest({ ...request, filter })).toMatchObject(fields));

  test('for new ones knows no classification, and always has the private ones', () => {
    const filter = { selectedClassification: { id: 3, text: 'Reportable' } };
    // The classification in the filter is dropped, the stage is fixed at 1, and isPrivate is true
    // although the caller never gave it.
    expect(unclassifiedRequest({ skip: 10, filter, statuses: [1, 3] })).toMatchObject({
      ...{ skip: 10, reportStages: '1', reportStatuses: '1,3', reportableStatus: '', status: '', isPrivate: true },
    });
  });

  // No stages, an empty list and [0] all come to the default four. A real choice is sent in the
  // order in which it was made: [5, 3] becomes "5,3".
  test.each([
    [undefined, '2,3,4,5'],
    [[], '2,3,4,5'],
    [[0], '2,3,4,5'],
    [[5, 3], '5,3'],
  ])('stages %j', (stages, sent) => expect(classifiedRequest({ ...request, stages }).reportStages).toBe(sent));
});

// 0 stands for no particular choice and is never kept beside another id. Tapping 4 on [0] gives
// [4], tapping the last chosen id again falls back to [0], and tapping 0 clears the rest.
test.each([
  [[0], 4, [4]],
  [[4], 2, [4, 2]],
  [[4, 2], 4, [2]],
  [[2], 2, [0]],
  [[4, 2], 0, [0]],
  [[0], 0, [0]],
])('%j and a tap on %i', (chosen, id, next) => expect(afterTap(chosen, id)).toEqual(next));

test('an agency that has chosen its filters shows those; any other shows them all', () => {
  const stage = { accessLevel: 2 };
  // Once customFilters is on, only the filters named in the settings come back; here that is the
  // stage, whose access level 2 gives false.
  expect(filterSwitches({ customFilters: { valueBit: true }, stage })).toEqual({ stageFilterCheck: false });
  // Without customFilters, or with it off, the stage setting has no effect and all six switches
  // are on.
  for (const settings of [{}, { customFilters: { valueBit: false }, stage }]) {
    expect(Object.values(filterSwitches(settings))).toEqual([true, true, true, true, true, true]);
  }
});

test('a filter holds a group or a type, and forgets what only other families have', () => {
  const fall = { value: 3, text: 'Fall' };
  const injury = { value: 7, text: 'Injury', incidentReportTypes: [fall] } as IncidentTypeGroup;
  // An empty filter reads the same as noFilter, so a stored filter without a type still gets the
  // prompt as its text.
  const texts = [noFilter, ofGroup(injury), ofType(fall), {}].map(getIrText);
  expect(texts).toEqual(['Select Incident Type', 'Injury', 'Fall', 'Select Incident Type']);
  // The null date and the stage must both go: what comes back is noFilter with nothing but
  // fromDate changed.
  const stored = { fromDate: '06/01/2024', toDate: null as unknown as string, selectedStage: { id: 2 } };
  expect(restoredFilter(stored)).toEqual({ ...noFilter, fromDate: '06/01/2024' });
});

test('classifications in the words of Indiana and back', () => {
  const words = ['Reportable', 'Internal Investigation', 'Not Applicable', 'Internally Reviewed'];
  const shown = words.map((word) => transformString(word, true));
  // Indiana has no word for "Internally Reviewed". The empty text is what makes classifications
  // leave it out of the choices.
  expect(shown).toEqual(['BDS Reportable', 'Internally Reportable', 'Not Applicable', '']);
  // The way back restores the first three words; the empty text stays empty.
  expect(shown.map(transformStrigToMarland)).toEqual([...words.slice(0, 3), '']);
  expect(words.map((word) => transformString(word, false))).toEqual(words);
});

test('times of day', () => {
  // A date passes as well as a time, with or without a space and in either case. Empty, null and a
  // plain word do not.
  expect(['10:30 AM', '9:05 pm', '09:05PM', '06/03/2024', '', null, 'soon'].map(checkTimeIsValid)).toEqual([
    ...[true, true, true, true, false, false, false],
  ]);
  // Spaces around a time are cut off; otherwise the text stays as it is, with its leading zero.
  expect([' 7:45 PM ', '09:15AM'].map(timeFormatfromTimestamp)).toEqual(['7:45 PM', '09:15AM']);
  // Months count from zero, so 5 is June. The date is built from local parts, and half past
  // midnight must read 12:30, not 0:30.
  expect(timeFormatfromTimestamp(new Date(2024, 5, 3, 0, 30).getTime())).toBe('12:30 AM');
});
