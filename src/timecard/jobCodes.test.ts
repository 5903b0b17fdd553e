/*
 * Checks which job codes each tab offers, when an individual and a funding stream are asked for,
 * and which trainings go with a code. The offered codes are taken from the seed records, so a
 * change to those can alter the first table's results. The other two tables carry their own input.
 */
import { jobCodes } from '../../services/seeds/timecard';
import { askedFor, offeredJobCodes, trainingAsked } from './jobCodes';

test.each([
  ['regularWork', false, ['DSP', 'NIGHT']],
  ['regularWork', true, ['DSP', 'NIGHT', 'MEAL']],
  ['training', false, ['DSP', 'TRAIN', 'TRAINING']],
  ['training', true, ['TRAIN', 'TRAINING', 'ADMIN']],
] as const)('%s, time sheets %s: %j', (use, isTimeSheetOpen, expected) => {
  // Filtering keeps the order of the seeds, so the expected codes stand in that order too.
  expect(offeredJobCodes(jobCodes, use, isTimeSheetOpen).map(({ value }) => value)).toEqual(expected);
});

describe('an individual and a funding stream', () => {
  const setting = {
    programId: 7,
    jobCodeIds: [31],
    showIndividual: true,
    isIndividualRequired: true,
    showFundingStream: true,
    isFundingStreamRequired: true,
  };
  const all = { individual: true, isIndividualRequired: true, fundingStream: true, isFundingStreamRequired: true };
  // Also expected when only the individual is hidden: the stream depends on it, although its own
  // two settings are still true.
  const none = { individual: false, isIndividualRequired: false, fundingStream: false, isFundingStreamRequired: false };
  test.each([
    ['are asked for by the setting', setting, 7, 31, all],
    ['not with another job code', setting, 7, 32, none],
    ['not in another program', setting, 9, 31, none],
    ['not without an individual', { ...setting, showIndividual: false }, 7, 31, none],
    [
      'a hidden stream is not required',
      { ...setting, showFundingStream: false },
      7,
      31,
      { ...none, individual: true, isIndividualRequired: true },
    ],
  ])('%s', (_, one, program, code, expected) => {
    // Both settings are for program 7, and only the first one found counts. Code 32 is listed in
    // the second alone, so it asks for nothing.
    expect(askedFor([one, { ...setting, jobCodeIds: [31, 32] }], program, code)).toEqual(expected);
  });
});

test.each([
  ['TRAIN', 'In-House', false, 'trainer-trainings'],
  ['TRAIN', 'General', true, 'trainer-trainings'],
  ['TRAINING', 'General', true, 'assigned-trainings'],
  ['TRAINING', 'In-House', true, 'inhouse'],
  ['DSP', 'In-House', false, 'inhouse'],
  ['ADMIN', 'General', true, undefined],
  [undefined, 'General', false, undefined],
] as const)('%s, %s, time sheets %s: %s', (code, kind, isTimeSheetOpen, expected) => {
  // 'TRAIN' is decided before the title type and the time sheets are looked at. With time sheets
  // open, of the other codes only 'TRAINING' leads to a list.
  expect(trainingAsked(code, kind, isTimeSheetOpen)).toBe(expected);
});
