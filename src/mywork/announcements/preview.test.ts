/*
 * Runs stripHtml over pairs of markup and expected text, with null and bare tags among them.
 */
import { stripHtml } from './preview';

// Only the first smile is dropped; a second one reads [EMOJI].
test.each([
  ['<p>The <b>nurse</b> is here</p>\n\n<p>until 12</p>', 'The nurse is here until 12'],
  ['&#128522;Hi &#128522;', 'Hi [EMOJI]'],
  ['Sunny ☀ day\u00A0off', 'Sunny [EMOJI] day off'],
  ['O&#39;Hara &amp; Lee &#99999999;', "O'Hara &amp; Lee \uFFFD"],
  ['Don&#146;t', 'Don\u2019t'],
  ['BP < 90, call', 'BP < 90, call'],
  ['<br><hr>', ''],
  [null, ''],
])('%j reads %j', (html, text) => expect(stripHtml(html)).toBe(text));
