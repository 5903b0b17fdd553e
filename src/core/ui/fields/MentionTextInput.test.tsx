/*
 * Checks the text functions behind "@" mentions with tables of strings, then the box itself by
 * typing, tapping names and moving the focus. In the tables for keywords and completion a "|"
 * marks the cursor and is taken out before the call. The tests of the box draw it through `open`,
 * which waits until the fetched names have arrived, because before that an "@" has nobody to
 * offer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { draw } from '../../../testing/draw';
import { completeMention, keywordAt, mentionedItems } from './mentions';
import { MentionTextInput, type MentionTextInputProps } from './MentionTextInput';

const nurse = { id: 1, text: 'Nurse' };
const aide = { id: 2, text: 'Nurse Aide', type: 'role' };
const driver = { id: 3, text: 'Driver' };
const people = [nurse, aide, driver];

test.each([
  ['Hi @Nurse Aide', [1, 2]],
  ['@Driver and again @Driver', [3]],
  ['@driver', []],
  ['', []],
])('%p mentions %p', (text, ids) => expect(mentionedItems(text, people).map(({ id }) => id)).toEqual(ids));

// An empty keyword still is a mention being typed; `undefined` means there is none, as after a
// full name and a space or for an "@" inside a word.
test.each([
  ['@|', ''],
  ['Hello @dr|', 'dr'],
  ['Hello @dr| is late', 'dr'],
  ['See @Nurse Ai|', 'Nurse Ai'],
  ['Hello @Driver |', undefined],
  ['nora@home|', undefined],
  ['Hello|', undefined],
])('typing at %p is looking for %p', (marked, keyword) => {
  expect(keywordAt(marked.replace('|', ''), marked.indexOf('|'))).toBe(keyword);
});

// A space behind the keyword is taken over rather than doubled; before a comma one is put in. The
// cursor lands behind it.
test.each([
  ['Hello @dr|', 'Hello @Driver |'],
  ['See @Nurse and @dr|', 'See @Nurse and @Driver |'],
  ['Ask @dr| about the 9:00 dose', 'Ask @Driver |about the 9:00 dose'],
  ['@dr|, then @Nurse', '@Driver |, then @Nurse'],
])('a tap on Driver at %p gives %p', (marked, expected) => {
  expect(completeMention(marked.replace('|', ''), marked.indexOf('|'), 'Driver')).toEqual({
    text: expected.replace('|', ''),
    cursor: expected.indexOf('|'),
  });
});

type Props = Partial<MentionTextInputProps<(typeof people)[number]>>;
const open = async (props: Props = {}) => {
  const fetchMentionList = async () => people;
  draw(<MentionTextInput accessibilityLabel="Notes" fetchMentionList={fetchMentionList} {...props} />);
  await act(async () => {});
};
const offered = () => screen.queryAllByRole('button');
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Notes'), text);

test('a mention is offered while it is typed, and handed back whole', async () => {
  const onChangeText = jest.fn();
  const onMentionSelect = jest.fn();
  await open({ onChangeText, onMentionSelect });
  type('Hello @');
  expect(offered()).toHaveLength(3);
  type('Hello @dr');
  expect(offered()).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: 'Driver' }));
  expect(screen.getByLabelText('Notes')).toHaveDisplayValue('Hello @Driver ');
  expect(onChangeText.mock.calls).toEqual([['Hello @'], ['Hello @dr'], ['Hello @Driver ']]);
  expect(onMentionSelect.mock.calls).toEqual([
    ['Hello @', null, [], []],
    ['Hello @dr', null, [], []],
    ['Hello @Driver ', 3, [3], [driver]],
  ]);
  expect(offered()).toHaveLength(0);
});

test('names that did not come are asked for again with the next mention', async () => {
  const fetchMentionList = jest.fn(async () => people).mockResolvedValueOnce(null as never);
  await open({ fetchMentionList });
  // The null answer belongs to the first call. "Hello " asks for nothing, the first "@" makes the
  // second call, and the later ones find the names there.
  for (const text of ['Hello ', 'Hello @', 'Hello @d', 'Hello @', 'Hello @@']) {
    type(text);
    await act(async () => {});
  }
  expect(fetchMentionList).toHaveBeenCalledTimes(2);
  type('Hello @dr');
  expect(offered()).toHaveLength(1);
});

test('the text behind the cursor outlives a tapped suggestion', async () => {
  const onMentionSelect = jest.fn();
  await open({ value: 'Ask  about the dose', onMentionSelect });
  fireEvent(screen.getByLabelText('Notes'), 'selectionChange', { nativeEvent: { selection: { start: 4, end: 4 } } });
  type('Ask @dr about the dose');
  fireEvent.press(screen.getByRole('button', { name: 'Driver' }));
  expect(onMentionSelect).toHaveBeenLastCalledWith('Ask @Driver about the dose', 3, [3], [driver]);
});

test('names are offered to whoever is typing, not over a box that was opened or left', async () => {
  jest.useFakeTimers();
  await open({ value: 'Seen by @Driver' });
  const box = screen.getByLabelText('Notes');
  fireEvent(box, 'focus');
  expect(offered()).toHaveLength(0);
  type('Seen by @Dr');
  // Leaving starts a timer of 250 ms, and the names stay until it runs out; focus on a name clears
  // it.
  fireEvent(box, 'blur');
  expect(offered()).toHaveLength(1);
  // In a browser a name takes the focus before it counts as tapped.
  fireEvent(offered()[0], 'focus');
  act(() => jest.runAllTimers());
  expect(offered()).toHaveLength(1);
  fireEvent(offered()[0], 'blur');
  act(() => jest.runAllTimers());
  expect(offered()).toHaveLength(0);
});

test('a colleague without a name is not offered', async () => {
  await open({ fetchMentionList: async () => [{ id: 4, text: null }, nurse] });
  type('@');
  expect(offered()).toHaveLength(1);
});

test.each([
  ['an answer that holds the list', async () => ({ data: people }), true, 3],
  ['an answer without one', async () => ({ data: null }), true, 0],
  ['a request that fails', async () => Promise.reject(new Error('offline')), false, 0],
])('%s', async (_case, fetchMentionList, isAxios, count) => {
  await open({ fetchMentionList, isAxios });
  type('@');
  // Where no list came, the "@" has asked once more; that answer has to settle before the count.
  await act(async () => {});
  expect(offered()).toHaveLength(count);
});
