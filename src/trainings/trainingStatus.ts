/** What a training's and a quiz's state is called. */
import { toDateOrNull } from '../core/datetime';
import type { StaffTrainingRecord } from './types';

export const QuizStatusEnum = {
  REQUIRED: { id: 0, text: 'Required' },
  IN_PROGRESS: { id: 1, text: 'In Progress' },
  PENDING: { id: 2, text: 'Pending' },
  PASSED: { id: 3, text: 'Passed' },
  FAILED: { id: 4, text: 'Failed' },
  IN_PROGRESS1: { id: 5, text: 'In Progress' },
} as const;

export const QuizStatusById: Record<number, { id: number; text: string } | undefined> = Object.fromEntries(
  Object.values(QuizStatusEnum).map((status) => [status.id, status]),
);

/** Nothing for a status that nobody knows. */
export const quizStatusText = (status: number | null | undefined): string => QuizStatusById[status ?? -1]?.text ?? '';

type Judged = Pick<StaffTrainingRecord, 'status' | 'currentStatus' | 'expiredOn' | 'hasRefresher' | 'isOptional'>;

export function getTrainingStatus(record: Judged | null | undefined): string {
  if (!record) return '';
  const optional = record.isOptional ? ' (Training is optional)' : '';
  switch (Number(record.currentStatus || record.status)) {
    case 5:
      return 'Waived';
    case 7: {
      const end = record.expiredOn && toDateOrNull(record.expiredOn);
      return (end && end > new Date() && !record.hasRefresher ? 'Current' : 'Trained') + optional;
    }
    case 8:
      return `Expired${optional}`;
    case 9:
      return 'Optional';
    case 10:
      return 'InActive';
    default:
      return 'Required';
  }
}
