/*
 * Pins the exact text of whole and partial addresses, with their commas, blanks and line breaks.
 */
import { conditioncheck } from './address';

const no = null;

// With all three town parts there, the town gets its full line. With one of them null, two street
// lines push the town out entirely, while a single street line keeps only the first town part, as
// in "8 Mill Street,\n Nyack".
test.each([
  [['8 Mill Street', 'Rear', 'Nyack', 'NY', '10960'], '8 Mill Street,\n Rear,\n Nyack , NY 10960'],
  [['8 Mill Street', '', 'Nyack', 'NY', '10960'], '8 Mill Street,\n ,\n Nyack , NY 10960'],
  [['8 Mill Street', no, 'Nyack', 'NY', '10960'], '8 Mill Street,\n Nyack , NY 10960'],
  [[no, 'Rear', 'Nyack', 'NY', '10960'], 'Rear,\n Nyack , NY 10960'],
  [['8 Mill Street', 'Rear', 'Nyack', no, no], '8 Mill Street,\nRear'],
  [['8 Mill Street', no, 'Nyack', 'NY', no], '8 Mill Street,\n Nyack'],
  [['8 Mill Street', no, no, 'NY', '10960'], '8 Mill Street,\n NY'],
  [[no, 'Rear', no, no, '10960'], 'Rear,\n 10960'],
  [[no, no, 'Nyack', 'NY', '10960'], 'Nyack , NY 10960'],
  [[no, no, 'Nyack', no, '10960'], 'Nyack , 10960'],
  [[no, no, no, 'NY', '10960'], 'NY 10960'],
  [[no, no, no, no, '10960'], '10960'],
  [[no, no, no, no, no], '--'],
] as [Parameters<typeof conditioncheck>, string][])('%j', (parts, text) => {
  expect(conditioncheck(...parts)).toBe(text);
});
