/*
 * Checks how markup becomes runs of text. Two tables join the text of all runs and compare the
 * words alone, first with line feeds in the source read as blanks, then with them kept. The last
 * test compares whole runs, with their looks and links.
 */
import { richText } from './textRuns';

const plain = (html: string, keepsLines?: boolean) =>
  richText(html, keepsLines)
    .map(({ text }) => text)
    .join('');

// The "Insulin 1" rows hold the rule that a removed tag must leave a gap: without one, "1" and
// "0.5 ml" would join and read as 10.5 ml.
test.each([
  ['pain <moderate, <b>call</b> the nurse', 'pain <moderate, call the nurse'],
  ['<p>One</p><p>Two</p>', 'One\nTwo'],
  ['One<br>Two', 'One\nTwo'],
  ['<ul><li>Tea</li><li>Milk</li></ul>after', '• Tea\n• Milk\nafter'],
  ['a &amp; b&nbsp;&lt;c', 'a & b\u00a0<c'],
  ['<script>steal()</script>safe<img src=x onerror=steal()>', 'safe'],
  ['  much \n space  ', 'much space'],
  ['Insulin 1<img src=x>0.5 ml', 'Insulin 1 0.5 ml'],
  ...['center', 'address', 'header', 'form', 'fieldset', 'figure'].map((tag) => [
    `Insulin 1<${tag}>0.5 ml</${tag}>2`,
    'Insulin 1\n0.5 ml\n2',
  ]),
  ['<dl><dt>Insulin 1<dd>0.5 ml</dl>', 'Insulin 1\n0.5 ml'],
])('%s reads %s', (html, text) => expect(plain(html)).toBe(text));

test.each([
  ['<p>Insulin 1\n0.5 ml</p>', 'Insulin 1\n0.5 ml'],
  ['<p>Insulin 1</p>\n <p>0.5 ml</p>', 'Insulin 1\n0.5 ml'],
  ['<p>BP &lt;\n\n90</p><br><br>', 'BP <\n\n90'],
  ['<p><br></p>\nCall <b>me</b>\nnow', 'Call me\nnow'],
])('%j, typed in lines, reads %j', (html, text) => expect(plain(html, true)).toBe(text));

// The script link keeps its word "d" and loses just its address.
test('looks pile up, and only harmless links stay', () => {
  expect(richText('<b>a<i>b</i></b><a href="https://x.example">c</a><a href="javascript:x">d</a>')).toEqual([
    { text: 'a', bold: true },
    { text: 'b', bold: true, italic: true },
    { text: 'c', link: 'https://x.example' },
    { text: 'd' },
  ]);
});
