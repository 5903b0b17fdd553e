/*
 * Runs both searches over one small list of titles and compares what comes back, order included.
 */
import { anywhereSearch, wordStartSearch } from './search';

const rows = ['Evening bath', 'Bath assist', 'Birdbath', 'bath (cold)', 'C++ club', 'Évora trip', 'Lee, Élodie'].map(
  (title, id) => ({
    id,
    title,
  }),
);

// Sorting goes by character code, so capitals come before "bath (cold)" and É comes after Z.
// "Birdbath" is missing because its "bath" begins no word.
test.each([
  ['bath', ['Bath assist', 'Evening bath', 'bath (cold)']],
  ['BATH A', ['Bath assist']],
  ['C++', ['C++ club']],
  ['(cold', []],
  ['.*', []],
  ['é', ['Lee, Élodie', 'Évora trip']],
  ['', ['Evening bath', 'Bath assist', 'Birdbath', 'bath (cold)', 'C++ club', 'Évora trip', 'Lee, Élodie']],
])('looking for "%s"', (wanted, found) => {
  expect(wordStartSearch(rows, wanted, 'title').map(({ title }) => title)).toEqual(found);
});

test('anywhere in the text, in the order of the rows', () => {
  expect(anywhereSearch(rows, 'BATH', 'title').map(({ id }) => id)).toEqual([0, 1, 2, 3]);
});
