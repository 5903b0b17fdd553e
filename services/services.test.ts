/*
 * Starts the services once, with their clock at 16:00 on 7 March 2025, and checks them over HTTP
 * as a client would. Plain JSON calls go through ask, which sends the staff session unless told
 * otherwise; forms, redirects and raw bytes use fetch directly. The tests share one running
 * instance, so its state is reset before each of them. Inside a test the order of calls matters,
 * because later calls read what earlier ones left behind.
 */
import { createHash, randomBytes } from 'node:crypto';

import type { EditLog, LogDetail, ServiceDetail } from '../src/core/types/careTracker';
import { type Services, startServices } from './server';

/**
 * Filled in beforeAll, so its address can be read inside hooks, tests and helpers, but not while a
 * describe body is being set up.
 */
let services: Services;
beforeAll(async () => {
  // The charting tests below ask for 03/07/2025, so they depend on the clock standing on this day.
  services = await startServices({ now: '2025-03-07T16:00:00' });
});
afterAll(() => services.close());
// Without this, a moved clock, a deleted session or a charted log would carry over into the next
// test.
beforeEach(() => ask('POST', '/__control/reset'));

const STAFF = { Authorization: 'Bearer T-staff' };

/**
 * A string body goes out untouched, which lets a test send broken JSON; other values are
 * serialised. Passing {} as headers replaces the default and so sends no session at all. The
 * caller's headers are spread last and win over the content type set here.
 */
async function ask(method: string, path: string, body?: unknown, headers: Record<string, string> = STAFF) {
  const answer = await fetch(services.address + path, {
    method,
    headers: { ...(body === undefined ? {} : { 'Content-Type': 'application/json' }), ...headers },
    body: body === undefined ? undefined : typeof body === 'string' ? body : JSON.stringify(body),
  });
  // Read as text first, because parsing an empty answer as JSON would throw; such an answer gives
  // json undefined.
  const text = await answer.text();
  return { status: answer.status, headers: answer.headers, json: text ? JSON.parse(text) : undefined };
}

describe('a wrong request shows at once', () => {
  const told = jest.spyOn(console, 'info');
  // Runs after the outer reset hook, so messages from that reset are dropped too and only those of
  // the row's own request are counted.
  beforeEach(() => told.mockReset());
  test.each([
    ['an unknown path', 'GET', '/main/api/user/nothing', undefined, STAFF, 404],
    ['the path of another host', 'GET', '/auth/api/facility/shifts/', undefined, STAFF, 404],
    ['a missing trailing slash', 'GET', '/main/api/facility/shifts', undefined, STAFF, 404],
    ['a wrong method', 'DELETE', '/main/api/resident/list', undefined, STAFF, 405],
    ['no session', 'GET', '/main/api/facility/shifts/', undefined, {}, 401],
    ['an unknown session', 'GET', '/main/api/facility/shifts/', undefined, { Authorization: 'Bearer T-nobody' }, 401],
    [
      'the session of a first step',
      'GET',
      '/main/api/facility/shifts/',
      undefined,
      { Authorization: 'Bearer P-mfa' },
      401,
    ],
    ['a body that is not JSON', 'POST', '/main/api/onetoone/set-primary', '{"otoId":', STAFF, 400],
    ['a missing field', 'POST', '/main/api/onetoone/set-primary', { otoId: 701 }, STAFF, 400],
    [
      'a misspelled field',
      'POST',
      '/main/api/onetoone/set-primary',
      { otoId: 701, isPrimary: true, isprimary: 1 },
      STAFF,
      400,
    ],
  ])('%s', async (_, method, path, body, headers, status) => {
    const answer = await ask(method, path, body, headers as Record<string, string>);
    // The pattern needs at least one word character, so an empty message fails.
    expect(answer).toMatchObject({ status, json: { message: expect.stringMatching(/\w/) } });
    // Refusals need this header as well: without it a browser would hide the status and message
    // from a page on another origin.
    expect(answer.headers.get('access-control-allow-origin')).toBe('*');
    // A 401 must leave no message in the console. Other refusals leave exactly one, which for the
    // first row starts with "404 GET /main/api/user/nothing: " and ends with the message that was
    // answered.
    expect(told.mock.calls).toEqual(status === 401 ? [] : [[`${status} ${method} ${path}: ${answer.json.message}`]]);
  });
});

describe('the control surface', () => {
  const SHIFTS = '/main/api/facility/shifts/';

  test('decides the next matching answers, and no others', async () => {
    // The star stands for one part of the path, here "api/facility" or whatever lies between
    // /main/ and /shifts/. This rule answers twice, the next one once because it gives no times,
    // and the fourth call finds no rule left: 503, 503, 202, 200.
    await ask('POST', '/__control/next', { method: 'GET', path: '/main/*/shifts/', status: 503, times: 2 });
    await ask('POST', '/__control/next', { path: SHIFTS, body: ['Late entry'], status: 202 });
    await ask('POST', '/__control/next', { path: '/main/api/user', drop: true });
    const statuses = [];
    // Each call is awaited before the next starts; parallel calls could use up the rules in
    // another order.
    for (let time = 0; time < 4; time++) statuses.push((await ask('GET', SHIFTS)).status);
    expect(statuses).toEqual([503, 503, 202, 200]);
    // The rule named only /main/api/user, so a rule also catches longer paths that begin with its
    // own. A dropped connection has no status, which is why fetch itself rejects.
    await expect(ask('GET', '/main/api/user/roles')).rejects.toThrow('fetch failed');
  });

  test('tells what came in, with its answer', async () => {
    // Empties the list so that it can be compared as a whole. An array in toMatchObject must have
    // the same length, so the two entries also show that control calls are not recorded, while
    // refused requests are.
    await ask('DELETE', '/__control/requests');
    await ask('POST', '/main/api/resident/list/short?from=test', [7]);
    await ask('GET', '/main/nowhere');
    expect((await ask('GET', '/__control/requests')).json).toMatchObject([
      { method: 'POST', path: '/main/api/resident/list/short', query: { from: 'test' }, body: [7], status: 200 },
      { method: 'GET', path: '/main/nowhere', headers: { authorization: 'Bearer T-staff' }, status: 404 },
    ]);
  });

  test('sets the clock, the data, and puts both back', async () => {
    const time = async () => (await ask('GET', '/main/api/location/0/currentdatetime')).json.locationDateTime;
    const people = async () => (await ask('POST', '/main/api/resident/list/short', [])).json.length;
    await ask('POST', '/__control/clock', { now: '2025-07-01T12:00:00Z' });
    // Noon UTC reads as 08:00 because the location is four hours behind UTC in July.
    expect(await time()).toBe('2025-07-01 08:00');
    // Counted rather than written down, so the check after the reset holds even when the seeds
    // gain or lose people.
    const usual = await people();
    await ask('POST', '/__control/seed', { scenario: 'large' });
    expect(await people()).toBe(5000);
    await ask('POST', '/__control/reset');
    // The reset returns to the time given at the start, not to the real time.
    expect([await time(), await people()]).toEqual(['2025-03-07 16:00', usual]);
  });
});

test('instances side by side share nothing', async () => {
  const other = await startServices();
  // Signing out removes the session on the shared instance only. The same header must still give
  // 200 on the other one, and 401 here.
  await ask('GET', '/auth/api/v2/device/sign-out');
  const answer = await fetch(`${other.address}/auth/api/permissions`, { headers: STAFF });
  // Closed before the comparison, so a failing expectation doesn't leave a server running.
  await other.close();
  expect([answer.status, (await ask('GET', '/auth/api/permissions')).status]).toEqual([200, 401]);
});

describe('a charted service', () => {
  const HEALTH_CHECK = 1205;
  // Asks for the day's schedule of resident 12. The tests call it again after a change to see what
  // was really stored, instead of relying on the answer to the change.
  const detail = async (): Promise<ServiceDetail> => {
    const [startDate, endDate] = ['03/07/2025 00:00', '03/07/2025 23:59'];
    const body = {
      jumpDate: '03/07/2025',
      startDate,
      endDate,
      serviceId: HEALTH_CHECK,
      assignedTo: 0,
      shiftId: 0,
      residentId: 12,
    };
    return (await ask('POST', '/caretracker/api/v2/caretracker/service-details', body)).json;
  };
  // Builds a complete log for the service's first schedule; changes come last and override single
  // fields. A careTrackerId of 0 makes a new log, the id of a stored one edits it. The end time
  // lies past midnight: from 14:05 to 00:35 is 10 hours 30 minutes, the 630 given as
  // MinsTakenToComplete.
  const charted = (service: ServiceDetail, changes: object) => ({
    ServiceId: service.service_Id,
    Resident_Id: 12,
    programId: 7,
    ServiceType_Id: 2,
    ServiceSubType_Id: 1,
    ScheduleId: service.serviceSchedule[0].schedule_Id,
    ServiceDate: service.serviceSchedule[0].adminDate,
    ServiceTime: '03/07/2025 14:05',
    ServiceName: service.title,
    ShiftId: 1,
    ShiftName: 'Day',
    StatusId: 0,
    bloodSugar: '118',
    insulinUnits: '2',
    insulinInjSubSite: 'Left',
    insulinInjSite: 'Hip',
    Notes: 'Fine',
    ServiceStartTime: '14:05',
    ServiceEndTime: '00:35',
    MinsTakenToComplete: 630,
    IsTask: false,
    ServiceOption: [121],
    RecordedAsAdhoc: false,
    readings: [
      { id: 1211, unit: 3, value: '12.25' },
      { id: 1215, unit: 7, value: '40', optionId: 121 },
    ],
    prompts: [1210, 1202],
    bMRecord: {},
    skin: [],
    customTriggers: '7,3',
    customWarnings: '',
    Tags: '',
    groups: [],
    roles: [],
    LoggedInUserName: 'Nora Whitfield',
    Subject: '',
    scheduleTypeId: 7,
    careTrackerId: 0,
    location: 'Maple House',
    isOtherLocation: false,
    notifyInFuture: false,
    ...changes,
  });
  const LOG = '/caretracker/api/v2/caretracker/log';

  test('stands under its schedule, in full, and as the form reads it back, until it is undone', async () => {
    const service = await detail();
    expect((await ask('POST', LOG, charted(service, {}))).status).toBe(200);
    const [row] = (await detail()).serviceSchedule[0].careTrackerLog;
    expect(row).toMatchObject({ statusId: 0, updatedBy: 12, serviceTime: '2025-03-07T14:05:00' });

    // The full log shows texts where ids were sent. The reading with optionId 121 moves under that
    // option, the one without an option stays at the top level, and the two prompts are split in
    // the same way.
    const full: LogDetail = (await ask('GET', `${LOG}?logId=${row.id}`)).json;
    expect(full).toMatchObject({
      options: [
        {
          optionText: 'Finger prick',
          prompts: ['Washed hands'],
          readings: [{ readingText: 'Strips left', value: '40', unit: 'Simple Count' }],
        },
      ],
      readings: [{ readingText: 'Water drunk', value: '12.25', unit: 'Fl. Oz' }],
      prompts: ['Feels well'],
      timeTaken: 630,
    });

    const EDIT = `/caretracker/api/caretracker/get-ctservice-provided-log/${row.id}/12`;
    const form: EditLog = (await ask('GET', EDIT)).json;
    // The form gets ids back rather than texts, and the string "7,3" as a list of numbers. The end
    // time is earlier in the day than the start, so it lands on 8 March. No o2 was sent, hence
    // null.
    expect(form).toMatchObject({
      id: row.id,
      statusId: 0,
      optionIds: [121],
      triggers: [7, 3],
      bloodSugar: '118',
      o2: null,
      serviceStartTime: '2025-03-07T14:05:00',
      serviceEndTime: '2025-03-08T00:35:00',
    });

    // The id of the stored log makes this an edit, so the schedule must still hold one log, not
    // two.
    await ask('POST', LOG, charted(service, { careTrackerId: row.id, Notes: 'Better' }));
    expect((await detail()).serviceSchedule[0].careTrackerLog).toHaveLength(1);
    expect((await ask('GET', EDIT)).json.notes).toBe('Better');

    const undo = () => ask('DELETE', `/caretracker/api/v2/caretracker/undo-log/${row.id}`);
    // Array elements are evaluated in order, so the first undo has finished before the second
    // begins and finds nothing left to remove.
    expect([(await undo()).json, (await undo()).json]).toEqual([true, false]);
    expect((await detail()).serviceSchedule[0].careTrackerLog).toEqual([]);
  });

  test("is refused for another person's service", async () => {
    // detail reads a service of resident 12, so naming resident 11 makes the two disagree.
    expect((await ask('POST', LOG, charted(await detail(), { Resident_Id: 11 }))).status).toBe(400);
  });
});

describe('identity providers', () => {
  const BACK = 'http://localhost:8081/';
  // The redirect is not followed, since the token or code is in its address and nothing has to
  // listen at BACK. An answer without a location becomes about:blank, which holds neither.
  const choose = async (name: string, items: Record<string, string>) => {
    const query = new URLSearchParams({ redirect_uri: BACK, scope: 'openid', state: 's1', account: 'ok', ...items });
    const answer = await fetch(`${services.address}/identity/${name}/choose?${query}`, { redirect: 'manual' });
    return new URL(answer.headers.get('location') ?? 'about:blank');
  };
  // The id token travels in the form field Authorization, not in the header of that name. No
  // content type is set, because fetch must add the multipart boundary itself.
  const signIn = async (grant_type: string, idToken: string) => {
    const form = new FormData();
    const fields = { client_Id: 'client-demo1', grant_type, Authorization: idToken, cellLock: 'false', AppType: 'TLV' };
    Object.entries({ ...fields, deviceId: 'd', appVersion: '1', timezone: 'EST' }).forEach(([name, value]) =>
      form.append(name, value),
    );
    const answer = await fetch(`${services.address}/auth/oauth/access?CompanyId=DEMO1`, { method: 'POST', body: form });
    return { status: answer.status, json: await answer.json() };
  };

  test('Google gives the browser an id token with the nonce, which opens a session unless it was changed', async () => {
    const asked = { client_id: 'local-google-client', response_type: 'id_token', nonce: 'n1' };
    // The answer comes in the fragment of the address; slice(1) removes the leading "#".
    const answer = new URLSearchParams((await choose('google', asked)).hash.slice(1));
    const token = answer.get('id_token')!;
    const [header, claims, signature] = token.split('.');
    expect(answer.get('state')).toBe('s1');
    const read = JSON.parse(Buffer.from(claims, 'base64url').toString());
    expect(read).toMatchObject({ nonce: 'n1', aud: 'local-google-client', sub: 'g-ok' });
    expect(await signIn('Web_Google', token)).toMatchObject({ status: 200, json: { access_token: 'T-staff' } });
    // Only the claims change, from g-ok to g-mfa. Header and signature stay as they were, so the
    // signature no longer fits the token.
    const forged = Buffer.from(JSON.stringify({ ...read, sub: 'g-mfa' })).toString('base64url');
    expect((await signIn('Web_Google', `${header}.${forged}.${signature}`)).status).toBe(400);
  });

  test('Microsoft gives an id token only to the one who holds the verifier, and once', async () => {
    const verifier = randomBytes(32).toString('base64url');
    // The challenge is the SHA-256 of the verifier. It goes out with the first request, and the
    // verifier itself only with the exchange, which proves that both come from the same client.
    const challenge = createHash('sha256').update(verifier).digest('base64url');
    const client_id = 'local-microsoft-client';
    const asked = { client_id, response_type: 'code', code_challenge: challenge, code_challenge_method: 'S256' };
    const newCode = async () => (await choose('microsoft', asked)).searchParams.get('code')!;
    const exchange = async (code: string, code_verifier: string) => {
      const body = new URLSearchParams({
        grant_type: 'authorization_code',
        client_id,
        code,
        redirect_uri: BACK,
        code_verifier,
      });
      const answer = await fetch(`${services.address}/identity/microsoft/token`, { method: 'POST', body });
      return { status: answer.status, json: await answer.json() };
    };
    // Uses a code of its own, so the checks below start with one that has not been tried.
    expect((await exchange(await newCode(), randomBytes(32).toString('base64url'))).status).toBe(400);
    const code = await newCode();
    const answer = await exchange(code, verifier);
    expect(answer.status).toBe(200);
    expect((await exchange(code, verifier)).status).toBe(400);
    expect((await signIn('Web_Azure', answer.json.id_token)).json.access_token).toBe('T-staff');
    // The account in this token starts with "m-", while Web_Google accepts only "g-".
    expect((await signIn('Web_Google', answer.json.id_token)).status).toBe(400);
  });
});

test('file storage keeps the bytes, and takes them only without a content type', async () => {
  const body = { postId: null, path: '244/Messages//1.5' };
  const issue = async (use: string): Promise<string> => (await ask('POST', `/main/api/s3files/${use}-url`, body)).json;
  // Random bytes are hardly ever valid text, so a storage that decoded them as a string would
  // return something else.
  const bytes = randomBytes(1000);
  // Requests a new address for each attempt, so a refused upload cannot influence the next one.
  const upload = async (type: string) =>
    (await fetch(await issue('upload'), { method: 'PUT', body: bytes, headers: { 'Content-Type': type } })).status;
  expect(await upload('image/png')).toBe(403);
  // Shows that the refused upload stored nothing under this path.
  expect((await fetch(await issue('download'))).status).toBe(404);
  expect(await upload('')).toBe(200);
  const kept = await fetch(await issue('download'));
  expect(Buffer.from(await kept.arrayBuffer()).equals(bytes)).toBe(true);
});
