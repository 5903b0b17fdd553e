/*
 * Sends one run of loads through `decidingTime`; their order matters, since the module remembers
 * the last choice between calls.
 */
import { decidingTime } from './nightChosen';

test('a night stays the one that was chosen while work goes on', () => {
  const asked: [string, string][] = [
    ['12/23 night', '23:10:00'],
    ['12/23 night', '02:15:00'],
    ['12/23 night', '07:05:00'],
    ['12/23 night', '15:00:00'],
    ['12/24 night', '00:30:00'],
    ['12/23 night', '00:31:00'],
    ['12/25 night', '00:05:00'],
    ['12/25 night', '08:55:00'],
    ['12/25 night', '15:30:00'],
  ];
  // At 15:00 the last load lies 475 minutes back, beyond the pause of 120, so that time decides
  // anew.
  expect(asked.map(([choice, now]) => decidingTime(choice, now, '07:00:00'))).toEqual([
    '23:10:00',
    '23:10:00',
    '23:10:00',
    '15:00:00',
    '00:30:00',
    '00:31:00',
    '00:05:00',
    '00:05:00',
    '15:30:00',
  ]);
});
