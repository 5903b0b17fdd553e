/**
 * The requests of a report's follow-up. Whatever goes wrong is told where it happens; none of them ends the session.
 * A save counts only with something in its answer.
 */
import { type FetchResult, useFetch as ask } from '../../core/http/useFetch';
import type { Id } from '../../core/userInfo';
import type { StaffRow } from '../types';
import type { IowaReportDetail, NewReview, NotifiedRoles, SupervisorReview } from './detail';
import type { Variant } from './variant';

const HOST = 'baseURL';
const REVIEWS = 'ir/iowa/supervisor-review';

/** What an alert says when one of them has failed. */
export const TRY_AGAIN = 'Something went wrong, Try again';

export type NotifiedStaff = StaffRow & { role: number };

type Family = Pick<Variant, 'path'>;

export const isDone = <T>(result: FetchResult<T>): result is { success: true; data: NonNullable<T> } =>
  result.success && Boolean(result.data);

export const getIncidentReportDetail = (
  { path }: Family,
  irId: Id,
  documentId: Id,
): Promise<FetchResult<IowaReportDetail | null>> => ask(HOST, `ir/${path}/detail/${irId}/${documentId}`);

export async function getUsers(): Promise<FetchResult<NotifiedStaff[]>> {
  const result = await ask<NotifiedStaff[]>(HOST, 'user/list/short');
  return result.success && !Array.isArray(result.data) ? { success: false, error: 'Failed to fetch data' } : result;
}
/** The roles of those who may be told of an incident. */
export const getRolesAssigned = (): Promise<FetchResult<NotifiedRoles>> => ask(HOST, 'facilitysettings/list/93/1/2');

// The sections
export const saveSupervisorActionAPI = ({ path }: Family, irId: Id, body: object): Promise<FetchResult<unknown>> =>
  ask(HOST, `ir/${path}/submit-supervisor-action/${irId}`, 'PUT', body);
export const savePCQIDPFollowUpAPI = ({ path }: Family, irId: Id, body: object): Promise<FetchResult<unknown>> =>
  ask(HOST, `ir/${path}/submit-administrative-notifications/${irId}`, 'PUT', body);
/** Only reports of ICF programs have one. */
export const saveNursingSectionActionAPI = (irId: Id, body: object): Promise<FetchResult<unknown>> =>
  ask(HOST, `ir/icf/submit-nursing-section/${irId}`, 'PUT', body);

// Reviews, which both families share
export const getSupervisorReviews = (irId: Id): Promise<FetchResult<SupervisorReview[]>> =>
  ask(HOST, `${REVIEWS}/list/${irId}`);
export const saveSupervisorReviewsAPI = (review: NewReview | SupervisorReview): Promise<FetchResult<unknown>> =>
  ask(HOST, `${REVIEWS}/save`, 'POST', review);
export const deleteSupervisorReviewsAPI = (reviewId: Id, irId: Id): Promise<FetchResult<unknown>> =>
  ask(HOST, `${REVIEWS}/delete/${reviewId}/${irId}`, 'DELETE');
