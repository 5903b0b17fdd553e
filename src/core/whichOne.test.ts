/*
 * Checks that `whichOne` joins its parts, skips null, false and blanks, strips markup, and cuts
 * long text between words.
 */
import { whichOne } from './whichOne';

test.each([
  [['MR# 302', 'Tap drips'], 'MR# 302, Tap drips'],
  [['Lee, Grace', false, null, ' ', 7], 'Lee, Grace, 7'],
  [['<p>BP &lt; 90</p><p>at\nnight</p>'], 'BP < 90 at night'],
  [[`The kitchen tap ${'drips '.repeat(20)}`], `The kitchen tap ${'drips '.repeat(6)}drips…`],
])('%j is known as "%s"', (parts, line) => {
  expect(whichOne(...parts)).toBe(line);
});
