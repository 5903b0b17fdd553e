/** Every shared request, against the local services, through each way in which it can end. */
import { act } from '@testing-library/react-native';
import { openProbe } from '../testing/probe';
import { useServices } from '../testing/services';
import type { Links } from './links';
import type { ScreenState } from './screenState';

jest.mock('../core/ui/banner');

const services = useServices();

let logged: jest.SpyInstance;
beforeEach(() => (logged = jest.spyOn(console, 'log').mockImplementation()));
afterEach(() => logged.mockRestore());

type Member = keyof Links;

/** One call on a new screen; `answer` decides what its first request meets. */
async function call(member: Member, args: unknown[], answer?: { status?: number; drop?: boolean }, state = {}) {
  const { screen, logout, close } = await openProbe(state);
  await services.forget();
  logged.mockClear();
  if (answer) await services.next({ path: '/', ...answer });
  let result: unknown;
  await act(async () => {
    result = await (screen[member] as (...args: unknown[]) => unknown)(...args);
  });
  const after = { ...screen.state } as ScreenState;
  close();
  return { result, state: after, signOuts: logout.mock.calls.length, requests: await services.requests() };
}

const SIGNATURE = {
  esignature: '1Signature_12.jpeg',
  date: '3/5/2024, 9:05:00 AM',
  userId: 12,
  name: 'Nora Whitfield',
  title: 'Nurse',
  signedOn: '3/5/2024, 9:05:00 AM',
  noSig: '1',
};

/** They give their answer back. The last column is what a signed-out caller gets. */
const awaited: [Member, unknown[], unknown][] = [
  ['getMentionSuggestionsList', [], []],
  ['getMentionSuggestionsRoleList', [], []],
  ['getMentionSuggestionsGroupList', [], []],
  ['saveOnlyComment', ['cio', 57, '', 'Left early'], undefined],
  ['confirmApproveDenyPost', [804, 2], false],
  ['getSignatureList', [1029, 812], undefined],
  ['getStaffSignatureById', [12], undefined],
  ['deleteSignatureById', [1], undefined],
  ['saveSignature', [1029, 812, SIGNATURE], undefined],
];

test.each(awaited)('%s gives back how it ended', async (member, args, initial) => {
  const good = await call(member, args);
  expect(good.requests.map(({ status }) => status)).toEqual([200]);
  expect(good.result).toBeDefined();

  expect(await call(member, args, { status: 401 })).toMatchObject({ result: initial, signOuts: 1 });
  expect(await call(member, args, { status: 403 })).toMatchObject({ result: 403, signOuts: 0 });
  expect(await call(member, args, { status: 500 })).toMatchObject({ result: false, signOuts: 0 });

  const unanswered = await call(member, args, { drop: true });
  expect(unanswered).toMatchObject({ result: undefined, signOuts: 0 });
  expect(logged).toHaveBeenCalledTimes(1);
  expect(logged.mock.calls[0][1]).toContain(unanswered.requests[0].path);
});

/** They fill the state: the field that a good answer changes, and that no failure may. */
const loading: [Member, unknown[], keyof ScreenState, Partial<ScreenState>?][] = [
  ['locationTimeZoneDetailApi', [], 'date'],
  [
    'notificationListApi',
    [{ locationId: '', residentId: '', type: '', startDate: '2024-3-5 00:00', endDate: '2024-3-5 23:59' }],
    'notificationListDataSource',
  ],
  ['notificationDetailApi', [51], 'notificationBody'],
  ['alertCommentsList', [510], 'alertCommentsListDataSource'],
  ['alertCommentsAdding', [510, 'Called the nurse'], 'alertCommentsListDataSource'],
  ['alertFilterPersonApi', [], 'alertPersonsFilterDataSource'],
  ['userPersonApi', [], 'userFilterDataSource'],
  ['wallPostsApi', [false], 'dataSource'],
  ['residentsWallPostsApi', [false], 'dataSourcePostsByResident', { tagId: 12 }],
  ['postDetail', [802], 'postText'],
  ['commentsPostsApi', [false, 801], 'commentsDataSource'],
  ['opostCommentAdding', [801, 'Lovely'], 'commentsDataSource'],
  ['getStaffPopupInfo', [12], 'staffInfo'],
  ['fundingStreamApi', [], 'fundingStreamResponse'],
  ['checkInApi', [11, 71, 1], 'checkInNotRes'],
  ['checkOutApi', [11, 71, 1], 'checkOutNotRes'],
  ['searchCheckInResidents', [71, 1], 'checkinlistdataSource'],
];

test.each(loading)('%s fills the state only with a good answer', async (member, args, field, state = {}) => {
  const good = await call(member, args, undefined, state);
  expect(good.requests[0].status).toBe(200);
  const { state: kept, signOuts } = await call(member, args, { status: 401 }, state);
  expect(signOuts).toBe(1);
  expect(good.state[field]).not.toEqual(kept[field]);
  for (const failure of [{ status: 500 }, { drop: true }, { status: 403 }]) {
    const failed = await call(member, args, failure, state);
    expect(failed.signOuts).toBe(0);
    expect(failed.state[field] ?? []).toEqual(kept[field] ?? []);
  }
});
