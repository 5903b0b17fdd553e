/*
 * Pins down how loose typing is told from real markup, in both directions: removing tags, escaping
 * and unescaping, and turning text or chat markers into HTML. Most rows are near misses, where a
 * bracket or marker must stay as typed.
 */
import { asHtml, escaped, fromMarkers, hasTags, unescaped, withoutTags } from './markup';

test.each([
  ['Call <b>now</b>', 'Call now'],
  ['x <P>', 'x '],
  ['BP < 90, call the nurse', 'BP < 90, call the nurse'],
  ['BP <90 and <i>falling</i>', 'BP <90 and falling'],
  ['a <b and c</i>', 'a <b and c'],
  ['<!-- note -->5 > 3', '5 > 3'],
  ['<> alone', '<> alone'],
])('%j without its tags reads %j', (text, plain) => {
  expect(withoutTags(text)).toBe(plain);
  // Ties the two functions together: a text has tags exactly when removing them changes it.
  expect(hasTags(text)).toBe(text !== plain);
});

// Passing undefined brings in the default set, so the apostrophe becomes a reference too; the
// second row leaves it out and it stays.
test.each([
  [undefined, '&amp;lt; &lt; &gt; &quot; &#39;'],
  ['&<>"', "&amp;lt; &lt; &gt; &quot; '"],
])('typed text is escaped once, in %s', (which, html) => {
  expect(escaped('&lt; < > " \'', which)).toBe(html);
  expect(unescaped(html)).toBe('&lt; < > " \'');
});

test('typed text is read as it was typed', () => {
  expect(unescaped('BP &lt;90 &amp; &quot;falling&quot; &amp;lt; O&#39;Hara &nbsp;')).toBe(
    'BP <90 & "falling" &lt; O\'Hara &nbsp;',
  );
});

// In the second row the first "<i " meets another "<" before any ">", so it opens no tag and is
// escaped.
test.each([
  ['a < b <b>c</b> <d', 'a &lt; b <b>c</b> &lt;d'],
  ['<i <i>x</i>', '&lt;i <i>x</i>'],
])('%s keeps its loose brackets as text', (text, html) => expect(asHtml(text)).toBe(html));

// Markers run in the order bold, italic, struck through: "*_both_*" is first "<b>_both_</b>", and
// the ">" before "_" is no letter, so italic still applies.
test.each([
  ['*call* the nurse', '<b>call</b> the nurse'],
  ['*a* _b_ ~c~ *d*', '<b>a</b> <i>b</i> <s>c</s> <b>d</b>'],
  ['*_both_*, then', '<b><i>both</i></b>, then'],
  ['5*3 mg and 2*4 mg', '5*3 mg and 2*4 mg'],
  ['~ 3 ml, * see note, a_b_c', '~ 3 ml, * see note, a_b_c'],
])('%s becomes %s', (text, html) => expect(fromMarkers(text)).toBe(html));
