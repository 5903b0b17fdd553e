/*
 * Checks ages, gender words and photo addresses against a fixed clock.
 */
import { calculateAge, genderWord, photoOf } from './people';

// Month 2 is March, so today is 5 March 2026: someone born on 1990-03-05 is 36, and a day later
// still 35.
beforeAll(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 9) });
});
afterAll(() => jest.useRealTimers());

test.each([
  ['1990-03-05', '36'],
  ['1990-03-06', '35'],
  ['1990-03-05T00:00:00', '36'],
  ['1990-03-05T00:00:00-10:00', '36'],
  ['0001-01-01T00:00:00', ''],
  ['', ''],
  [null, ''],
  ['unknown', ''],
])('born %s, the age is "%s"', (dob, age) => {
  expect(calculateAge(dob)).toBe(age);
});

// "Unknown" is for a missing or blank code; an unnamed one such as 9 stays empty.
test.each([
  [2, true, 'Female'],
  ['2', false, 'Female'],
  [null, true, 'Unknown'],
  [' ', true, 'Unknown'],
  [null, false, ''],
  [9, true, ''],
])('gender %s, profile seen: %s', (code, seesProfile, word) => {
  expect(genderWord(code, seesProfile)).toBe(word);
});

test('the text "null" is no photo', () => {
  expect(photoOf('null')).toBeNull();
});
