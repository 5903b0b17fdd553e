/*
 * Checks how facesheet values are cleaned and written, and when they fall back to "--".
 */
import { dayText, genderText, livingSituation, renderText, renderTextInfo, withoutMarkup } from './texts';

// Neighbouring block tags give one line break together, and a "<" that opens no tag must survive,
// or a limit such as "BP < 90" would be lost.
test.each([
  ['<p>Max 1</p><p>2 staff</p>', 'Max 1\n2 staff'],
  ['<p>Call when BP < 90 or > 160.</p>', 'Call when BP < 90 or > 160.'],
  ['Fluids <1500 ml<br/>No <b>grapefruit</b>&nbsp;juice', 'Fluids <1500 ml\nNo grapefruit juice'],
  ['<table><tr><td>Left</td><td class="wide">Right</td></tr></table>', 'Left\nRight'],
  ['<!-- old --><p></p>', ''],
  ['Watch for <pain', 'Watch for <pain'],
])('%s', (markup, text) => {
  expect(withoutMarkup(markup)).toBe(text);
});

// renderTextInfo drops digits, so "12" ends up empty and reads "--". dayText keeps the day as
// written, whatever the offset.
test.each([
  [renderTextInfo, 'Brown/Grey', 'BrownGrey'],
  [renderTextInfo, ' Scar, left arm ', 'Scar left arm'],
  [renderTextInfo, '12', '--'],
  [renderTextInfo, 'null', '--'],
  [renderText, ` 5' 0" `, `5' 0"`],
  [renderText, null, '--'],
  [renderText, 62, '62'],
  [dayText, '2024-06-07', 'Jun 07 2024'],
  [dayText, '1963-09-30T00:00:00+02:00', 'Sep 30 1963'],
  [dayText, '0001-01-01T00:00:00', '--'],
  [dayText, '', '--'],
  [genderText, '2', 'Female'],
  [genderText, '0', ''],
  [genderText, null, '--'],
  [livingSituation, '18', 'Community Living Group Home'],
  [livingSituation, '19', '--'],
])('a value is written for people to read', (write: (value: never) => string, value, text) => {
  // The writers take different types, so the casts let one test call them all.
  expect(write(value as never)).toBe(text);
});
