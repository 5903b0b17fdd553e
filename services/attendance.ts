/** Checking people in and out, and the funding streams that pay for the time. */
import type { FundingStream } from '../src/core/types/agency';
import { Refusal } from './http/answer';
import { id, loose, record } from './http/checks';
import { type Call, get, post, type Route } from './http/routes';

const visit = record({ residentId: id, fsId: loose(id), programId: loose(id) });

const streams: FundingStream[] = [
  { id: 71, name: 'Community Waiver' },
  { id: 72, name: 'Private pay' },
];

function residentOf({ state, body }: Call<ReturnType<typeof visit>>) {
  const resident = state.residents.find((one) => one.id === body.residentId);
  if (!resident) throw new Refusal(400, 'residentId is unknown');
  return { id: resident.id, residentId: resident.id, firstName: resident.firstName, lastName: resident.lastName };
}

export const attendanceRoutes: Route[] = [
  get('/main/api/fundingstream/list/get-auth-funding-streams-short', () => streams),
  get('/main/api/fundingstream/list/:program/:resident', () => streams),
  post('/attendance/api/attendance/checkin/', visit, (call) => {
    const resident = residentOf(call);
    const alreadyCheckedIn = call.state.present.has(resident.id);
    call.state.present.add(resident.id);
    return { ...resident, alreadyCheckedIn };
  }),
  post('/attendance/api/attendance/checkout', visit, (call) => {
    const resident = residentOf(call);
    return { ...resident, wasCheckedIn: call.state.present.delete(resident.id) };
  }),
  post(
    '/attendance/api/attendance/checkedInResidents',
    record({ fsId: loose(id), programId: loose(id) }),
    ({ state }) =>
      state.residents
        .filter((one) => state.present.has(one.id))
        .map(({ id: residentId, firstName, lastName }) => ({ id: residentId, residentId, firstName, lastName })),
  ),
];
