/*
 * Checks which messages a form gets for a given set of flags, and how the flags themselves are
 * picked from the agency's settings. Small builders make the services, options and readings, and
 * the messages helper switches on the named flags, so a case shows the effect of those flags
 * alone. Messages are compared as whole lists, so an extra one or another order fails too.
 */
import type { RequiredFields } from '../../core/types/careTracker';
import type { ChartingForm, RequiredFlag } from './form';
import { getRequiredFieldsForService, missingFields } from './required';
import { form, service } from './testForm';

/**
 * The flags are written after the given fields, so a requiredField among those would be replaced.
 */
const messages = (given: Partial<ChartingForm>, ...flags: RequiredFlag[]) =>
  missingFields(form({ ...given, requiredField: Object.fromEntries(flags.map((flag) => [flag, true])) })).map(
    ({ message }) => message,
  );

const reading = (id: number) => ({ id, readingText: `Reading ${id}`, unit: 1 });
const prompt = (id: number) => ({ id, promptId: id, promptText: `Prompt ${id}`, checked: false });
const option = (option_Id: number, prompts: number[], readings: number[] = []) => ({
  option_Id,
  optionText: '',
  prompts: prompts.map(prompt),
  readings: readings.map(reading),
});
const chosen = (...ids: number[]) => ids.map((option_Id) => ({ option_Id, option_text: '', checked: true as const }));
/**
 * Type 2 is the one whose subtypes decide what is measured: 1 is blood sugar, 2 vital signs, 8
 * bowel movement.
 */
const measured = (subType_Id: number) => service({ type_Id: 2, subType_Id });
const value = (id: number, text: string) => ({ id, unit: 1, value: text });

test('nothing is required without a setting', () => expect(messages({ serviceDetail: measured(1) })).toEqual([]));

test('a refusal needs its reason and, when required, notes', () => {
  // The service has an option and nothing is ticked, yet with 'stbp' on no message about it may
  // come: a refusal is asked for its reason and notes only.
  const refusal = { isRefuse: true, serviceDetail: service({ stbp: [option(1, [])] }) };
  expect(messages(refusal, 'stbp', 'notes', 'timeTaken')).toEqual(['Please Select Reason', 'Notes is required']);
  // The positive Id makes the reason count; its empty Name is not looked at.
  expect(messages({ ...refusal, selectedReason: { Id: 8, Name: '' } }, 'stbp')).toEqual([]);
});

// Zero is judged by field: a reading of '0' is filled because its text is not blank, while a blood
// sugar of '0' is missing because it must be above zero. For the option prompts, option 2 has its
// prompt 12 but option 1 lacks 11, and one message covers both. An unreadable end arrives as NaN,
// which fails the test for zero or more.
test.each<[string, Partial<ChartingForm>, RequiredFlag, string[]]>([
  ['no option', { serviceDetail: service({ stbp: [option(1, [])] }) }, 'stbp', ['Services to be provided is required']],
  ['a service without options', {}, 'stbp', []],
  [
    'a cleared reading',
    {
      serviceDetail: service({ serviceReadings: [reading(1), reading(2)] }),
      serviceReadings: [value(1, '5'), value(2, '')],
    },
    'readings',
    ['Reading is Required'],
  ],
  [
    'all readings',
    { serviceDetail: service({ serviceReadings: [reading(1)] }), serviceReadings: [value(1, '0')] },
    'readings',
    [],
  ],
  ['no prompt', { serviceDetail: service({ servicePrompts: [prompt(1)] }) }, 'prompt', ['Prompts is Required']],
  [
    'an option without its prompt',
    {
      serviceDetail: service({ stbp: [option(1, [11]), option(2, [12])] }),
      serviceTags: chosen(1, 2),
      servicePrompts: [{ id: 12, promptText: '' }],
    },
    'prompt',
    ['Service Prompt Required'],
  ],
  [
    'a cleared reading of an option',
    { serviceDetail: service({ stbp: [option(1, [], [5])] }), serviceTags: chosen(1), serviceReadings: [value(5, '')] },
    'readings',
    ['Service Reading Required'],
  ],
  ['blood sugar of 0', { serviceDetail: measured(1), blood_sugar: '0' }, 'bloodSugar', ['Blood Sugar is required']],
  ['blood sugar of 0.5', { serviceDetail: measured(1), blood_sugar: '0.5' }, 'bloodSugar', []],
  ['no site without insulin', { serviceDetail: measured(1), insulin_units: '' }, 'injectionSite', []],
  [
    'insulin without a site',
    { serviceDetail: measured(1), insulin_units: '4', specifySite: { Id: '', Name: '-Select-' } },
    'injectionSite',
    ['Injection Site is required'],
  ],
  ['no pulse', { serviceDetail: measured(2) }, 'pulse', ['Pulse  is required']],
  [
    'no bowel movement kind',
    { serviceDetail: measured(8), bMRecord: { small: false } },
    'bmType',
    ['BM Type is required'],
  ],
  [
    'a stool without its type',
    { serviceDetail: measured(8), bMRecord: { small: 'True' } },
    'bristolStool',
    ['Bristol Stool Type is Required'],
  ],
  ['no stool', { serviceDetail: measured(8), bMRecord: { no_BM: 'True' } }, 'bristolStool', []],
  ['no time taken', {}, 'timeTaken', ['Time Taken is required']],
  ['an unreadable end', { selectedHourshours: NaN, selectedMinutesminutes: NaN }, 'timeEnd', ['End Time is required']],
  ['another location without its name', { isOtherLocation: true }, 'location', ['Location is required']],
  ['notes of blanks', { notesText: '  ' }, 'notes', ['Notes is required']],
])('%s', (_, given, flag, expected) => expect(messages(given, flag)).toEqual(expected));

test('a status is required only where it can be chosen, and "Not Completed" is one', () => {
  // The id 0 is falsy, so this choice shows that the status object is tested and not its id.
  const choice = { id: 0, title: 'Not Completed', isActivity: false };
  const given = { serviceDetail: service({ customStatus: '1' }), serviceProvideOptionsList: [choice] };
  // Without 'showStatus' the person has no status to pick, so none may be demanded.
  expect(messages(given, 'svStatus')).toEqual([]);
  expect(messages(given, 'svStatus', 'showStatus')).toEqual(['Status is required']);
  expect(messages({ ...given, selectedStatus: choice }, 'svStatus', 'showStatus')).toEqual([]);
});

test("a service's flags come from its type and subtype, the required ones over the hidden ones", () => {
  // The hidden fields say true for weight each time, so a false weight in the result can come from
  // the required ones only.
  const entry = (typeId: number, subTypeId: number | null, weight: boolean): RequiredFields => ({
    typeId,
    subTypeId,
    isHiddenFields: { showStatus: true, weight: true },
    requiredFields: { weight },
  });
  // Two entries share type 2, so the subtype has to tell them apart.
  const settings = [entry(2, 1, true), entry(2, 3, false), entry(90, null, true), entry(203, 7, true)];
  expect(getRequiredFieldsForService(settings, 2, 3)).toEqual({ showStatus: true, weight: false });
  // Type 100 has no entry here and uses the one of 90.
  expect(getRequiredFieldsForService(settings, 100, null)?.weight).toBe(true);
  // The entry is for subtype 7, but type 203 is matched without its subtype, so 4 finds it too.
  expect(getRequiredFieldsForService(settings, 203, 4)?.weight).toBe(true);
  expect(getRequiredFieldsForService(settings, 7, null)).toBeNull();
});
