/*
 * Checks until when a time in the previous pay period may still be entered, depending on the
 * rights of the person. The first table tries each limit at its last minute and one minute later,
 * then times around the period. The second takes single values out of the profile and expects that
 * nothing is refused.
 */
import { APP } from '../core/constants';
import { isClockInAllowed } from './previousPeriod';

/**
 * The period ends on 1 March, so the limits of 2, 4 and 6 days fall on 3 March 10:00, 5 March
 * 10:00 and 7 March 15:00. The end has a Z and the start none, yet both are expected to be read as
 * the same clock.
 */
const profile = {
  prevPayPeriodStartDate: '2025-02-16T00:00:00',
  prevPayPeriodEndDate: '2025-03-01T23:59:59Z',
  timeCardApproveDayLimit: 6,
  timeCardApproveTimeLimit: '03:00 PM',
  timeCardReviewDayLimit: 4,
  timeCardReviewTimeLimit: '10:00 AM',
  timeCardSubmitDayLimit: 2,
  timeCardSubmitTimeLimit: '10:00 AM',
};
const { TIMECARD_FULLACCESS, CAN_APPROVE_TIME_CARD, TIME_SHEET_REVIEW } = APP;

test.each([
  ['the submit limit', '2025-02-28T09:00', '2025-03-03T10:00', [], true],
  ['a minute after it', '2025-02-28T09:00', '2025-03-03T10:01', [], false],
  ['the review limit', '2025-02-28T09:00', '2025-03-05T10:00', [TIME_SHEET_REVIEW], true],
  ['a minute after it', '2025-02-28T09:00', '2025-03-05T10:01', [TIME_SHEET_REVIEW], false],
  ['the approve limit', '2025-02-28T09:00', '2025-03-07T15:00', [TIME_SHEET_REVIEW, CAN_APPROVE_TIME_CARD], true],
  ['a minute after it', '2025-02-28T09:00', '2025-03-07T15:01', [TIME_SHEET_REVIEW, CAN_APPROVE_TIME_CARD], false],
  ['a time before the period', '2025-02-15T23:59', '2025-03-02T09:00', [CAN_APPROVE_TIME_CARD], false],
  ['the last minute of the period', '2025-03-01T23:59', '2025-03-07T14:05', [], false],
  ['a time after the period', '2025-03-02T00:00', '2025-03-07T14:05', [], true],
  ['full access', '2025-01-01T09:00', '2025-03-07T14:05', [TIMECARD_FULLACCESS], true],
] as const)('%s: %s entered at %s', (_, chosen, now, rights, allowed) => {
  const holds = (id: number) => (rights as readonly number[]).includes(id);
  expect(isClockInAllowed(new Date(chosen), new Date(now), profile, holds)).toBe(allowed);
});

test.each([
  { prevPayPeriodEndDate: null },
  { prevPayPeriodStartDate: 'soon', prevPayPeriodEndDate: undefined },
  { timeCardSubmitDayLimit: null },
  { timeCardSubmitTimeLimit: '' },
])('what is not known refuses nothing: %j', (missing) => {
  // With the whole profile this pair would be refused, since the submit limit passed on 3 March.
  // Permission can therefore come only from the missing value.
  const [chosen, now] = [new Date('2025-02-28T09:00'), new Date('2025-03-07T14:05')];
  expect(isClockInAllowed(chosen, now, { ...profile, ...missing }, () => false)).toBe(true);
});
