/*
 * Checks how a saved log is turned back into form fields. A case lays a partial log over a test
 * form, and restoreLog gets both together with the refusal reasons for the word "Resident". The
 * service's type and subtype in the form decide which measured values are expected back.
 */
import type { EditLog } from '../../core/types/careTracker';
import { refuseReasons } from './outcomes';
import { restoreLog } from './restore';
import { form, service } from './testForm';

/**
 * The cast lets a case leave out the log's other fields; only id and statusId are filled in by
 * default.
 */
const saved = (given: Partial<EditLog>) => ({ id: 31, statusId: 9, ...given }) as EditLog;
const restore = (given: Parameters<typeof form>[0], log: Partial<EditLog>) =>
  restoreLog(form(given), saved(log), refuseReasons('Resident'));

test('options come back with their prompts and readings, as they were stored', () => {
  const prompts = [{ id: 7, promptId: 70, promptText: 'Verbal', checked: false }];
  const stbp = [1, 2].map((option_Id) => ({ option_Id, optionText: `Option ${option_Id}`, prompts, readings: [] }));
  // Two decimals could not be typed into a reading, but a stored value has to come back unchanged.
  const readings = [{ readingId: 5, readingValue: '12.25', readingUnit: 1, optionId: 2 }];
  // The log names prompts by promptId: 70 is found under option 2 and becomes id 7, while 8
  // matches nothing and stays as it is.
  const restored = restore({ serviceDetail: service({ stbp }) }, { optionIds: [2], prompts: [70, 8], readings });
  expect(restored).toMatchObject({
    careTrackerId: 31,
    serviceTags: [{ option_Id: 2, option_text: 'Option 2', checked: true }],
    // The second belongs to an option that is not ticked any more.
    servicePrompts: [{ id: 7, promptText: 'Verbal' }, { id: 8 }],
    serviceReadings: [{ id: 5, unit: 1, value: '12.25', optionId: 2 }],
  });
});

// A stored pulse of '0' comes back as undefined. Of the skin observations, '{' cannot be parsed
// and '[]' has no points, so the middle one is expected.
test.each([
  [
    'blood sugar',
    1,
    { bloodSugar: '120', insulinInjSite: 'Arm', insulinInjSubSite: 'Left Lower' },
    { blood_sugar: '120', specifySite: { Id: 2, Name: 'Arm' }, specifySiteSubcat: 'Left Lower' },
  ],
  ['vital signs', 2, { systolicBP: '120', pulse: '0' }, { SystolicBP: '120', pulse: undefined }],
  ['a weight', 3, { weight: '150.5' }, { weight: '150.5' }],
  [
    'a bowel movement',
    8,
    { bmRecord: [{ small: 'True', soft: 'False', bristolStoolType: '4', bristolStoolDesc: 'Smooth' }] },
    { bMRecord: { small: 'True', bristolStoolType: '4', bristolStoolDesc: 'Smooth' } },
  ],
  [
    'the last readable skin observation',
    11,
    { skinObservation: [{ observation: '[]' }, { observation: '[{"x":1}]' }, { observation: '{' }] },
    { skinPoints: [{ x: 1 }] },
  ],
])('%s', (_, subType_Id, log, expected) =>
  expect(restore({ serviceDetail: service({ type_Id: 2, subType_Id }) }, log)).toMatchObject(expected),
);

test("times, notes and the place come back; a log without times keeps the form's", () => {
  // The end is null, so the 14:00 expected below is the test form's own; the stored start turns
  // from 14:05 into 02:05 PM.
  const log = {
    serviceStartTime: '2025-03-07T14:05:00',
    serviceEndTime: null,
    notes: 'Slept well',
    location: 'Park',
    isOtherLocation: true,
  };
  expect(restore({}, log)).toMatchObject({
    servicestarttime: '02:05 PM',
    serviceendtime: '14:00',
    notesText: 'Slept well',
    locationName: 'Park',
    isOtherLocation: true,
  });
});

// The reason is found by the log's status id, here 16.
test('a refusal comes back with its reason', () =>
  expect(restore({ isRefuse: true }, { statusId: 16 }).selectedReason?.Name).toBe('Physically Not Able To'));
