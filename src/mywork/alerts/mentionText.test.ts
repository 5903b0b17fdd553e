/*
 * Checks how a mention's HTML is split into subject and comment, and how the list flattens it to
 * one line.
 */
import { mentionParts, mentionTitle } from './mentionText';

const marker = "<div class='myWorkCommentsContainer'>";

// In the parts each tag becomes one space: `<b>BP</b>` between spaces leaves two on either side,
// and the closing div leaves the one at the end.
test.each([
  [`hey @Nora <b>BP</b> of Lee${marker}BP &lt;90 &amp; falling</div>`, 'hey @Nora  BP  of Lee', 'BP <90 & falling '],
  [`hey @Nora${marker.replace(/'/g, '"')}Please look</div>`, 'hey @Nora', 'Please look '],
  [`hey @Nora${marker}one</div>${marker}two</div>`, 'hey @Nora', 'one '],
  ['hey @Nora <i>look</i>', 'hey @Nora  look ', '--'],
  [`Note on Lee${marker}look</div>`, 'Note on Lee look ', '--'],
  ['', '--', '--'],
  [null, '--', '--'],
])('%j', (text, subject, comment) => {
  expect(mentionParts(text)).toMatchObject({ subject, comment });
});

test('the list shows a subject without its markup', () => {
  expect(mentionTitle(`<b>Hey</b> BP &lt; 90${marker}BP < 90</div>`)).toBe('Hey BP < 90 BP < 90');
});
