/*
 * Checks how a form is merged with what colleagues have saved meanwhile. The table drives
 * `withColleagues` alone, each row giving its versions as changes to one common trip. The tests
 * after it run `mergedWithColleagues` with a mocked `confirm`, so that they decide both the answer
 * and what the server holds while the question stands. They share that mock: the first counts its
 * calls from zero, and the later ones reset it before they begin.
 */
import { storeToken } from '../core/storage/records';
import { confirm } from '../core/ui/over/dialogs';
import { type FormParts, mergedWithColleagues, withColleagues } from './merging';

jest.mock('../core/ui/over/dialogs');

interface Trip {
  place: string | null;
  start: number | string;
  end: number | string;
  people?: { id: number | string; text: string }[];
}
const began: Trip = { place: 'Maple House', start: 5, end: '' };
/**
 * Ids come as numbers or as texts, since entries are matched by their written form: 1 and "1" are
 * one person.
 */
const people = (...ids: (number | string)[]) => ({ people: ids.map((id) => ({ id, text: `${id}` })) });
/**
 * Start and end stand or fall together, people are merged one by one, and an end counts by its
 * number, so that "09" equals 9.
 */
const PARTS: FormParts<Trip> = {
  together: [['start', 'end']],
  lists: { people: 'id' },
  counts: { end: (value) => Number(value) || '' },
};

/**
 * `now` is what the server has, `mine` what this person has in the form, `form` what should go
 * out. `sent` is a version that this person sent earlier, and `both` names the fields to ask
 * about.
 */
type Case = [
  what: string,
  now: Partial<Trip>,
  mine: Partial<Trip>,
  form: Partial<Trip>,
  both?: string[],
  sent?: Partial<Trip>,
];
// In the last row the server has 2 and 4, this person 1 and 2. Person 4 was in what they sent and
// is gone from their form, so 4 is dropped. Person 1 was there from the beginning and is gone from
// the server, so 1 isn't added again. That leaves 2.
test.each<Case>([
  ['what only a colleague changed comes in', { place: 'Clinic' }, {}, { place: 'Clinic' }],
  ['what only this person changed stays', {}, { place: 'Clinic' }, { place: 'Clinic' }],
  ['an emptied text stays empty', {}, { place: '' }, { place: '' }],
  ['each changed another field', { end: 9 }, { place: 'Clinic' }, { place: 'Clinic', end: 9 }],
  ['both wrote the same, as number and as text', { end: 9 }, { end: '9' }, { end: '9' }],
  [
    'both meant the same',
    { end: 9, place: 'Clinic' },
    { end: '09', place: 'Clinic ' },
    { end: '09', place: 'Clinic ' },
  ],
  ['both changed one field', { place: 'Bank' }, { place: 'Clinic' }, { place: 'Clinic' }, ['place']],
  ['what belongs together is one field', { start: 6 }, { end: 9 }, { start: 5, end: 9 }, ['start', 'end']],
  [
    'nothing and an empty text are the same',
    { place: null },
    { place: 'Clinic' },
    { place: 'Clinic' },
    [],
    { place: '' },
  ],
  [
    'what was sent before is no colleague’s',
    { place: 'Bank' },
    { place: 'Clinic' },
    { place: 'Clinic' },
    [],
    { place: 'Bank' },
  ],
  ['nor does it come back once it is taken back', { place: 'Bank' }, {}, {}, [], { place: 'Bank' }],
  ['both added somebody', people(1, 2), people('1', 3), people(1, 2, 3), [], people(1)],
  ['whom one took out stays out', people(2, 4), people(1, 2), people(2), [], people(1, 2, 4)],
])('%s', (_what, now, mine, form, both = [], sent) => {
  // The sent version follows the one it began with. A field counts as a colleague's change only
  // where the server differs from both.
  const own = [{ ...began, ...people(1) }, ...(sent ? [{ ...began, ...people(1), ...sent }] : [])] as [Trip, ...Trip[]];
  const full = (change: Partial<Trip>) => ({ ...began, ...people(1), ...change });
  expect(withColleagues({ own, now: full(now), mine: full(mine) }, PARTS)).toEqual({ form: full(form), both });
});

test('a person is asked once, by name, and may look again; a record that can’t be had holds up nobody', async () => {
  const mine = { ...began, place: 'Clinic' };
  const read = async () => ({ form: { ...began, place: 'Bank' }, who: 'Nora Whitfield' });
  const titleOf = () => 'Ending Location';
  const ask = (from: () => Promise<{ form: Trip; who: string } | undefined>) =>
    mergedWithColleagues<Trip>({ own: [began], mine, read: from, titleOf });
  // The refusal must send nothing. After the consent the record is read once more and, being what
  // was just asked about, raises no further question, which makes two in all.
  jest.mocked(confirm).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  expect(await ask(read)).toBeUndefined();
  expect(await ask(read)).toEqual(mine);
  expect(confirm).toHaveBeenCalledWith(
    'Warning',
    'Nora Whitfield has changed this meanwhile. Replace it?',
    expect.objectContaining({ about: 'Ending Location' }),
  );
  // Without a record there is nothing to merge, so the very same object comes back: `toBe`, not
  // `toEqual`.
  expect(await ask(async () => undefined)).toBe(mine);
  expect(await ask(() => Promise.reject(new Error('offline')))).toBe(mine);
  expect(confirm).toHaveBeenCalledTimes(2);
});

test('what a colleague saves while the question stands comes in, and only what is new is asked about', async () => {
  // The answers below change this record while the question stands. `read` hands out copies, or
  // the version already asked about would change along with it and the new change would go
  // unnoticed.
  const server: Trip = { ...began, place: 'Bank' };
  const cover = jest.fn();
  const mine = { ...began, place: 'Clinic' };
  const merged = (answers: (() => boolean)[]) => {
    jest.mocked(confirm).mockReset();
    answers.forEach((answer) => jest.mocked(confirm).mockImplementationOnce(async () => answer()));
    const textOf = (field: keyof Trip, theirs: Trip) => (field === 'place' ? String(theirs.place) : undefined);
    return mergedWithColleagues<Trip>({
      own: [began],
      mine,
      read: async () => ({ form: { ...server } }),
      titleOf: (field) => field,
      textOf,
      cover,
    });
  };
  // A colleague enters an end while the question about the place stands. This person hasn't
  // touched the end, so 9 comes in without a second question.
  const written = () => {
    server.end = 9;
    return true;
  };
  expect(await merged([written])).toEqual({ ...mine, end: 9 });
  // The form is uncovered for the question and covered again before the second look at the server.
  expect(cover.mock.calls).toEqual([[false], [true]]);
  const about = (call: number) => jest.mocked(confirm).mock.calls[call][2]?.about;
  expect(about(0)).toBe('place: “Bank”');

  // This time the field in question itself changes again. The consent was given for "Bank" only,
  // so a second question must follow.
  const rewritten = () => {
    server.place = 'x'.repeat(400);
    return true;
  };
  expect(await merged([rewritten, () => true])).toEqual({ ...mine, end: 9 });
  // With one field in question the whole share of 300 letters is its own: 299 of the 400 and the
  // ellipsis.
  expect(about(1)).toHaveLength('place: “”'.length + 300);
});

test('a question never comes up over the next person’s sign-in', async () => {
  jest.mocked(confirm).mockReset();
  await storeToken('Bearer T-staff');
  // Somebody else signs in while the record is being read. The token is compared after the merge
  // and before the question, so nothing is asked and nothing is sent.
  const read = async () => {
    await storeToken('Bearer T-owner');
    return { form: { ...began, place: 'Bank' } };
  };
  expect(await mergedWithColleagues<Trip>({ own: [began], mine: { ...began, place: 'Clinic' }, read })).toBeUndefined();
  expect(confirm).not.toHaveBeenCalled();
});
