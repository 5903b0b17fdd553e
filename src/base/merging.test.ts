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
const people = (...ids: (number | string)[]) => ({ people: ids.map((id) => ({ id, text: `${id}` })) });
const PARTS: FormParts<Trip> = {
  together: [['start', 'end']],
  lists: { people: 'id' },
  counts: { end: (value) => Number(value) || '' },
};

type Case = [
  what: string,
  now: Partial<Trip>,
  mine: Partial<Trip>,
  form: Partial<Trip>,
  both?: string[],
  sent?: Partial<Trip>,
];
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
  jest.mocked(confirm).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  expect(await ask(read)).toBeUndefined();
  expect(await ask(read)).toEqual(mine);
  expect(confirm).toHaveBeenCalledWith(
    'Warning',
    'Nora Whitfield has changed this meanwhile. Replace it?',
    expect.objectContaining({ about: 'Ending Location' }),
  );
  expect(await ask(async () => undefined)).toBe(mine);
  expect(await ask(() => Promise.reject(new Error('offline')))).toBe(mine);
  expect(confirm).toHaveBeenCalledTimes(2);
});
