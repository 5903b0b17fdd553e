import { hasTags, unescaped, withoutTags } from './markup';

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
  expect(hasTags(text)).toBe(text !== plain);
});

test('typed text is read as it was typed', () => {
  expect(unescaped('BP &lt;90 &amp; &quot;falling&quot; &amp;lt; O&#39;Hara &nbsp;')).toBe(
    'BP <90 & "falling" &lt; O\'Hara &nbsp;',
  );
});
