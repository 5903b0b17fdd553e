/** Supervisors' reviews of a report: whose they are, who sees them, and whether one was stored unseen. */
import type { Id } from '../../../core/userInfo';
import { filterByStaffId, filterByStaffIdOwnReports } from '../../reportLists';
import type { SupervisorReview } from '../detail';
import { type SupervisorText, supervisorTexts } from './supervisorAction';

export type ReviewTexts = Partial<Record<SupervisorText, string | null | undefined>>;

export const visibleReviews = (
  all: SupervisorReview[],
  loginId: Id | undefined,
  may: { own: boolean; others: boolean },
): SupervisorReview[] => {
  if (may.own && may.others) return all;
  if (may.own) return filterByStaffId(all, loginId);
  return may.others ? filterByStaffIdOwnReports(all, loginId) : [];
};

/** One's own review with texts that were sent: its answer got lost on the way back. */
export const storedUnseen = (
  all: readonly SupervisorReview[],
  loginId: Id | undefined,
  sent: readonly ReviewTexts[],
): SupervisorReview | undefined =>
  filterByStaffId(all, loginId).find((review) => sent.some((texts) => haveSameTexts(review, texts)));

export const haveSameTexts = (one: ReviewTexts, other: ReviewTexts): boolean =>
  supervisorTexts.every((name) => (one[name] ?? '') === (other[name] ?? ''));
