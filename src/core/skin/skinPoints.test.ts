/*
 * Checks the marks that addPoint builds and how readPoints treats empty, "null" and broken text.
 */
import { addPoint, readPoints } from './skinPoints';

test('each mark remembers where the one before it lies', () => {
  const first = addPoint([], 12.5, 40);
  const second = addPoint(first, 12.5, 40);
  // Compared as text because that also fixes the order of the members, which toEqual would ignore.
  expect(JSON.stringify(second)).toBe(
    '[{"f":0,"lx":0,"ly":0,"r":4,"sw":5,"type":0,"x":12.5,"y":40},' +
      '{"f":0,"lx":12.5,"ly":40,"r":4,"sw":5,"type":0,"x":12.5,"y":40}]',
  );
  // With the second mark cut off, the new one refers to the first.
  expect(addPoint(second.slice(0, 1), 1, 2)[1]).toMatchObject({ lx: 12.5, ly: 40 });
});

test('saved marks are read from their text', () => {
  expect(readPoints('[{"x":1,"y":2}]')).toEqual([{ x: 1, y: 2 }]);
  expect(readPoints('')).toEqual([]);
  expect(readPoints('null')).toEqual([]);
  expect(() => readPoints('{broken')).toThrow();
});
