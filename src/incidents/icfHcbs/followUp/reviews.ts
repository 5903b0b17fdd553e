/** Supervisors' reviews of a report: whose they are, who sees them, and whether one was stored unseen. */
import { sameId } from '../../../core/helpers';
import type { Id } from '../../../core/userInfo';
import type { SupervisorReview } from '../detail';
import { type SupervisorText, supervisorTexts } from './supervisorAction';

export type ReviewTexts = Partial<Record<SupervisorText, string | null | undefined>>;

export const isOwn = (review: Pick<SupervisorReview, 'staffId'>, loginId: Id | undefined): boolean =>
  sameId(review.staffId, loginId);

export const visibleReviews = (
  all: readonly SupervisorReview[],
  loginId: Id | undefined,
  may: { own: boolean; others: boolean },
): SupervisorReview[] => all.filter((review) => (isOwn(review, loginId) ? may.own : may.others));

/** One's own review with texts that were sent: its answer got lost on the way back. */
export const storedUnseen = (
  all: readonly SupervisorReview[],
  loginId: Id | undefined,
  sent: readonly ReviewTexts[],
): SupervisorReview | undefined =>
  all.find((review) => isOwn(review, loginId) && sent.some((texts) => haveSameTexts(review, texts)));

export const haveSameTexts = (one: ReviewTexts, other: ReviewTexts): boolean =>
  supervisorTexts.every((name) => (one[name] ?? '') === (other[name] ?? ''));
