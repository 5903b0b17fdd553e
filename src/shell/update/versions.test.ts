/*
 * Checks the comparison and the choice of row. Missing numbers count as 0: 1.2 equals 1.2.0 but is
 * older than 1.2.1.
 */
import { isOlder, publishedVersion } from './versions';

test.each([
  ['9.9', '10.0', true],
  ['10.0', '9.9', false],
  ['1.2', '1.2.0', false],
  ['1.2', '1.2.1', true],
  ['', '1.0', true],
])('%s before %s: %s', (installed, published, expected) => expect(isOlder(installed, published)).toBe(expected));

test('the last row of the phone’s own name counts', () => {
  const rows = [
    { keyname: 'IOSVersion', keyvalue: '2.0' },
    { keyname: 'AndriodVersion', keyvalue: '9.0' },
    { keyname: 'IOSVersion', keyvalue: '3.0' },
  ];
  expect(publishedVersion(rows, 'IOSVersion')).toBe('3.0');
  // Only the Android row is left here, and another phone's version must not count.
  expect(publishedVersion(rows.slice(1, 2), 'IOSVersion')).toBeUndefined();
});
