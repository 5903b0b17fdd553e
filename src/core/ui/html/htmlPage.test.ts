import { createHash } from 'node:crypto';
import { cleanHtml } from './cleanHtml';
import { editReport, heightReport, htmlPage, linkReport } from './htmlPage';

test.each([
  ['<b>Hi</b><script>X</script>', '<b>Hi</b>'],
  ['<img src=x onerror=X>', '<img>'],
  ['<img src="https://files.example/a.png" width="20">', '<img src="https://files.example/a.png" width="20">'],
  ['<a href="javascript:X">l</a>', '<a>l</a>'],
  ['<a href=" java\nscript:X">l</a>', '<a>l</a>'],
  ['<a href="&#106;avascript:X">l</a>', '<a>l</a>'],
  ['<a href="tel:555">l</a><a href="//x.example">m</a>', '<a href="tel:555">l</a><a>m</a>'],
  ['<iframe srcdoc="<script>X</script>">in</iframe>after', 'after'],
  ['<svg><a href="https://x.example"><text>t</text></a></svg>after', 'after'],
  ['<object data=x><embed src=x></object><meta http-equiv=refresh content="0;url=https://x.example">after', 'after'],
  ['<base href="https://x.example"><form action=x><button>Send</button></form>', '<div>Send</div>'],
  ['<p title="a&quot; onclick=X b">1 &lt; 2 &amp; 3</p>', '<p title="a&quot; onclick=X b">1 &lt; 2 &amp; 3</p>'],
  ['<p onclick="X" style="color:red">kept</p>', '<p style="color:red">kept</p>'],
  ['<scr<script>ipt>X</scr</script>ipt>', 'ipt&gt;Xipt&gt;'],
])('%s becomes %s', (html, body) => expect(cleanHtml(html).body).toBe(body));

test('a whole page keeps its styles, its viewport and the look of its body', () => {
  const page = htmlPage({
    htmlContent: 'not this',
    source: {
      html: '<html><head><meta name="viewport" content="width=600"><style>p > b { color: red }</style></head><body bgcolor="#fff" onload="X"><p>Hi</p></body></html>',
    },
  });
  expect(page).toContain('<meta name="viewport" content="width=600">');
  expect(page).toContain('<style>p > b { color: red }</style>');
  expect(page).toContain('<body bgcolor="#fff"><p>Hi</p><script>');
  expect(page).not.toMatch(/not this|onload/);
});

test('a style cannot end early and go on as a page of its own', () => {
  const hostile = '<style><<//style><meta http-equiv=refresh content="0;url=http://evil.test/"></style>';
  expect(htmlPage({ source: { html: hostile } })).not.toMatch(/<meta http-equiv=refresh/);
});

test('the page lets its own scripts run and no other', () => {
  const hash = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`;
  expect(htmlPage({})).toContain(`script-src ${hash(heightReport)}"`);
  for (const script of [linkReport, editReport])
    expect(htmlPage({}, '', script)).toContain(`script-src ${hash(heightReport)} ${hash(script.code)}"`);
});
