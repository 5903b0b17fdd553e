/*
 * Checks that the servers' time keeps its own digits, and that a failed request still yields a
 * time.
 */
import { useServices } from '../../testing/services';
import { getServerCurrentDate, getServerCurrentTime } from './serverClock';

const services = useServices();

describe('the server clock', () => {
  const path = '/main/api/location/0/currentdatetime';

  test('is taken digit by digit', async () => {
    // Each getter sends its own request, hence two answers. The Z shifts nothing: 23:07 stays
    // 23:07.
    await services.next({ path, status: 200, body: { locationDateTime: '2024-03-05T23:07:09Z' }, times: 2 });
    expect([await getServerCurrentDate(), await getServerCurrentTime()]).toEqual(['03/05/2024', '23:07:09']);
  });

  test.each([
    ['a refusal', { status: 401, body: { message: 'no' } }],
    ['no answer', { drop: true }],
  ])('falls back to the phone’s after %s', async (_, answer) => {
    await services.next({ path, ...answer });
    expect(await getServerCurrentTime()).toMatch(/^\d\d:\d\d:\d\d$/);
  });
});
