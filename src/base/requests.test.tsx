/** Every shared request, against the local services, through each way in which it can end. */
import { finish, openProbe } from '../testing/probe';
import { useServices } from '../testing/services';
import type { Links } from './links';
import type { ScreenState } from './screenState';

// With no factory given, Jest puts a mock in place of the banner module. The call is hoisted above
// the imports by Jest's Babel transform, so the screens opened below load the mock and not the
// real banner.
jest.mock('../core/ui/over/banner');

/**
 * One set of services serves the whole file, so `call` has to clear what earlier calls left
 * behind.
 */
const services = useServices();

/**
 * Tying the tables to the keys of `Links` makes a misspelt or removed member a compile error
 * rather than a test that calls nothing.
 */
type Member = keyof Links;

/** One call on a new screen; `answer` decides what its first request meets. */
async function call(member: Member, args: unknown[], answer?: { status?: number; drop?: boolean }, state = {}) {
  const { screen, logout, close } = await openProbe(state);
  // Forgotten only after the probe is open, so that `requests[0]` is the member's own first
  // request and not one from an earlier call.
  await services.forget();
  // Clears the recorded calls and keeps the mock itself, so a later count covers this one call. It
  // needs `console.log` to be a mock already.
  jest.mocked(console.log).mockClear();
  if (answer) await services.next({ path: '/', ...answer });
  // The cast sets aside the parameter types, since each row brings its own arguments. A wrong
  // argument in a table is therefore not caught by the compiler. Calling through `screen[member]`
  // still gives the method its `this`.
  const result = await finish(() => (screen[member] as (...args: unknown[]) => unknown)(...args));
  // Copied before the screen is closed, so the checks see the state as the member left it.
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

/** Where a request differs from the rule: what 403 and another status give, and who stays signed in after a 401. */
interface Own {
  /**
   * Left out, the number 403 itself is expected back. The test fills it in with a destructuring
   * default, so writing undefined here means the same as leaving it out.
   */
  refused?: unknown;
  /**
   * Left out, false is expected for a 500.
   */
  failed?: unknown;
  staysSignedIn?: true;
}

/** They give their answer back. The third column is what a signed-out caller gets. */
const awaited: [Member, unknown[], unknown, Own?][] = [
  ['getMentionSuggestionsList', [], []],
  ['getMentionSuggestionsRoleList', [], []],
  ['getMentionSuggestionsGroupList', [], []],
  ['saveOnlyComment', ['cio', 57, '', 'Left early'], undefined],
  ['confirmApproveDenyPost', [804, 2], false],
  ['getSignatureList', [1029, 812], undefined],
  ['getStaffSignatureById', [12], undefined],
  ['deleteSignatureById', [1], undefined],
  ['saveSignature', [1029, 812, SIGNATURE], undefined],
  ['getCustomModuleLabel', [], false],
  ['getFacilitySetting', [5, 1, 0], {}],
  ['getFacilityBasedSetting', [], false],
  ['ctSetting', [], {}],
  ['getServerDateTimeByLocation', [], undefined],
  ['getCareTrackerRequiredField', [], false],
  ['getCareTrackerShifts', [], [], { refused: false }],
  ['getCareTrackerLog', [77001, 12], undefined],
  ['getProgramListByResident', [12], [], { refused: [], failed: [] }],
  ['getFundingStreamByProgramId', [7, 12], [], { refused: [], failed: [] }],
  ['getAmbrelAccess', [], false, { refused: false }],
  ['getUserLoginType', [], false, { staysSignedIn: true }],
  ['getStaffProfileById', [12], {}, { staysSignedIn: true }],
];

// Each row is run through five endings: a good answer, 401, 403, 500 and a dropped connection.
// Every one gets a new screen, so no ending can colour the next.
test.each(awaited)('%s gives back how it ended', async (member, args, initial, own = {}) => {
  const { refused = 403, failed = false, staysSignedIn } = own;
  const good = await call(member, args);
  // Comparing the whole list also proves that the member sends exactly one request.
  expect(good.requests.map(({ status }) => status)).toEqual([200]);
  // Undefined is what a dropped connection gives, so a good answer has to be told apart from it.
  expect(good.result).toBeDefined();

  // After a 401 the caller gets the row's third column. For `getCareTrackerShifts` that is an
  // empty list and one sign-out; for `getStaffProfileById` it is an empty object and none.
  expect(await call(member, args, { status: 401 })).toMatchObject({
    result: initial,
    signOuts: staysSignedIn ? 0 : 1,
  });
  expect(await call(member, args, { status: 403 })).toMatchObject({ result: refused, signOuts: 0 });
  expect(await call(member, args, { status: 500 })).toMatchObject({ result: failed, signOuts: 0 });

  // Nothing came back at all, so the result is undefined even in rows whose 500 gives false or an
  // empty list.
  const unanswered = await call(member, args, { drop: true });
  expect(unanswered).toMatchObject({ result: undefined, signOuts: 0 });
  // One lost request is logged once; `call` cleared the count before it ran.
  expect(console.log).toHaveBeenCalledTimes(1);
  // The path is looked for in the second argument of the log call.
  expect(jest.mocked(console.log).mock.calls[0][1]).toContain(unanswered.requests[0].path);
});

/** They fill the state: the field that a good answer changes, and that no failure may. */
const loading: [Member, unknown[], keyof ScreenState, Partial<ScreenState>?][] = [
  ['locationTimeZoneDetailApi', [], 'date'],
  [
    'notificationListApi',
    [{ locationId: '', residentId: '', type: '', startDate: '2024-3-5 00:00', endDate: '2099-3-5 23:59' }],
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
  ['locationsApi', ['12'], 'locationsDataSource'],
  ['getAssignedProgramswithResidents', [], 'assignedProgramswithResidents'],
  ['individualsFilterApi', [7], 'individualsFilterDataSource'],
  ['getIndividualByProgramId', [null, 1, 50], 'individualsFilterDataSource'],
  ['residentsApi', [false], 'residentsdataSource'],
  ['individualsApi', [false], 'individualsDataSource'],
  ['residentProfileApi', [12], 'lName'],
  ['personalInformationApi', [12], 'personalInfo'],
  ['homeWorkAdressApi', [12], 'homeWorkAdress'],
  ['bioInformationFacesheet', [12], 'bioInformationFacesheet'],
  ['newAlergiesFound', [12], 'allergiesInfo'],
  ['oldAlergiesFound', [12], 'allergiesInfo'],
  ['newDiagnosisFound', [12], 'daignosisInfo'],
  ['oldDiagnosisFound', [12], 'daignosisInfo'],
  ['listOfCurrentMedication', [12], 'listOfCurrentMedication'],
  ['contactsFacesheet', [12], 'contactsInformationFacesheet'],
  ['specialInstructionApi', [12], 'specialInstruction'],
  ['staffingRatioApi', [12], 'staffingRatio'],
  ['electronicVisitInfo', [12], 'electronicVisitInfo'],
  ['shiftApi', [], 'shiftDataSource'],
  ['groupActivityApi', [], 'groupActivityDataSource'],
  ['careTrackersApi', [false], 'caretrackersdataSource'],
  ['serviceListApi', [12, 0, '00:00:00', '23:59:00'], 'servicesDataSource'],
  ['serviceDetails', [1201, 12], 'servicesDetailDataSource'],
  ['trackerStats', [12, '2024-03-05'], 'bMWarn'],
  ['DashboardApi', [], 'DashboardDataSource'],
  ['IRDashboardApi', [], 'IRDashboardApi'],
  ['dashboardMRCountApi', [], 'mrDashboard'],
  ['dashboardMessagesCountApi', [], 'messagesDashboard'],
  ['AnnouncementAPI', [], 'announcementDataSource'],
];
/** They only add to a screen: a 401 to them ends nothing. */
const staySignedIn: Member[] = [
  'electronicVisitInfo',
  'DashboardApi',
  'IRDashboardApi',
  'dashboardMRCountApi',
  'AnnouncementAPI',
];

test.each(loading)('%s fills the state only with a good answer', async (member, args, field, state = {}) => {
  const good = await call(member, args, undefined, state);
  // Only the first request is looked at here, whereas the test above allows no more than one.
  expect(good.requests[0].status).toBe(200);
  // The 401 run gives the baseline: what the field holds when no answer was taken. A member such
  // as `individualsFilterApi` empties its field before asking, so the value from before the call
  // would not do.
  const { state: kept, signOuts } = await call(member, args, { status: 401 }, state);
  expect(signOuts).toBe(staySignedIn.includes(member) ? 0 : 1);
  // Without this a member that never wrote the field would pass the failures below.
  expect(good.state[field]).not.toEqual(kept[field]);
  for (const failure of [{ status: 500 }, { drop: true }, { status: 403 }]) {
    const failed = await call(member, args, failure, state);
    expect(failed.signOuts).toBe(0);
    // A field that was never set and one that was emptied to a list count as the same, because
    // both sides fall back to an empty list.
    expect(failed.state[field] || []).toEqual(kept[field] || []);
  }
});
