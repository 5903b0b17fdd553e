/*
 * Checks which settings get a row and how a ratio text is split.
 */
import type { StaffingRatio } from '../../core/types/facesheet';
import { ratiosOf } from './ratios';

/**
 * minRatio starts as false because true makes ratiosOf return an empty list, whatever the ratios
 * say.
 */
const record = (changes: Partial<StaffingRatio>) => ({ minRatio: false, ...changes }) as StaffingRatio;

test('each setting with a ratio has its counts, in their order', () => {
  expect(ratiosOf(record({ overNight: ':3', atHome: '2:5', atCenter: '' }))).toEqual([
    { title: 'At Home', staff: '2', individuals: '5' },
    { title: 'Overnight Staffing Ratio ', staff: '0', individuals: '3' },
  ]);
  expect(ratiosOf(record({ minRatio: true, atHome: '2:5' }))).toEqual([]);
});

// A third piece is ignored, and a missing or non-numeric piece becomes "0".
test.each([
  ['4', '4', '0'],
  ['1:2:3', '1', '2'],
  ['a:b', '0', '0'],
])('"%s"', (atHome, staff, individuals) => {
  expect(ratiosOf(record({ atHome }))).toEqual([{ title: 'At Home', staff, individuals }]);
});
