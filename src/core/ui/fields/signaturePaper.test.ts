import { onPaper, shrunk } from './signaturePaper';

const paper = { width: 300, height: 200 };

test.each([
  ['the pad as it was', { x: 30, y: 50 }, paper, { x: 30, y: 50 }],
  [
    'half as high: the drawing stands in the middle',
    { x: 150, y: 50 },
    { width: 300, height: 100 },
    { x: 150, y: 100 },
  ],
  ['half as high, at the drawing’s corner', { x: 75, y: 0 }, { width: 300, height: 100 }, { x: 0, y: 0 }],
  ['larger', { x: 600, y: 400 }, { width: 600, height: 400 }, { x: 300, y: 200 }],
])('%s', (_name, touch, pad, place) => expect(onPaper(touch, pad, paper)).toEqual(place));

test('a stored image is never larger than asked for, and a small one stays', () => {
  expect(shrunk({ width: 361, height: 240 }, 200)).toEqual({ width: 200, height: 132 });
  expect(shrunk({ width: 100, height: 50 }, 200)).toEqual({ width: 100, height: 50 });
});
