import { instantOf } from '../core/datetime/format';
import { listQuery } from './listQuery';
import { ON_CALL_LOG_API } from './requests';
import type { OnCallLogBody, OnCallLogRecord, SavedCall } from './types';

/**
 * The call that was stored though its answer got lost: a second one would send people out twice. False when there is
 * none, nothing when that can't be told.
 */
export async function findSavedCall(body: OnCallLogBody): Promise<SavedCall | false | undefined> {
  const day = body.logDateTime?.split(' ')[0] ?? null;
  const query = {
    ...listQuery(0),
    ohId: body.programId,
    typeId: body.typeId,
    staffId: body.staffId,
    managerId: body.managerId,
    fromDate: day,
    toDate: day,
  };
  const { data } = await ON_CALL_LOG_API.getOnCallLogList(query);
  const isTheSame = (call: OnCallLogRecord) =>
    (call.des ?? '') === body.des &&
    (call.action ?? '') === body.action &&
    String(call.perSupportedIds) === String(body.perSupportedIds) &&
    instantOf(call.logDateTime) === instantOf(body.logDateTime);
  const result = data?.find(isTheSame);
  if (!data) return undefined;
  return result ? { isSuccessful: true, result } : false;
}
