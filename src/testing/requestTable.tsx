/** Runs the requests of a screen's class through each way in which one can end: one line a request. */
import { forgetUnanswered } from '../core/http/unanswered';
import type { ScreenProps } from '../base/screenBase';
import { finish, type Opened, openScreen } from './probe';
import type { useServices } from './services';

type Name<Screen> = keyof Screen & string;
type Answer = { status?: number; drop?: boolean };

/** Where a request differs from the rule: what 403 and another status give, and who stays signed in after a 401. */
interface Own {
  refused?: unknown;
  failed?: unknown;
  staysSignedIn?: true;
}

/** The third column is what a signed-out caller gets. */
export type AwaitedRow<Screen> = [member: Name<Screen>, args: unknown[], signedOut: unknown, own?: Own];

/** The field that a good answer changes and that no failure may, and the state to begin with. */
export type LoadingRow<Screen extends Opened> = [
  member: Name<Screen>,
  args: unknown[],
  field: Name<Screen['state']>,
  state?: object,
  own?: Pick<Own, 'staysSignedIn'>,
];

/** The tests mock the banner; `services` are those of the test file. */
export function requestTable<Screen extends Opened>(
  services: ReturnType<typeof useServices>,
  Class: new (props: ScreenProps) => Screen,
) {
  /** One call on a new screen; `answer` decides what its first request meets. */
  async function call(member: Name<Screen>, args: unknown[], answer?: Answer, state = {}) {
    const { screen, logout, close } = await openScreen(Class, state);
    await services.forget();
    forgetUnanswered();
    jest.mocked(console.log).mockClear();
    if (answer) await services.next({ path: '/', ...answer });
    const result = await finish(() => (screen[member] as (...args: unknown[]) => unknown)(...args));
    const after = { ...screen.state } as Record<string, unknown>;
    close();
    return { result, state: after, signOuts: logout.mock.calls.length, requests: await services.requests() };
  }

  return {
    /** For requests that are awaited. */
    giveBack(rows: AwaitedRow<Screen>[]) {
      test.each(rows)('%s gives back how it ended', async (member, args, signedOut, own = {}) => {
        const { refused, failed, staysSignedIn }: Own = { refused: 403, failed: false, ...own };
        const good = await call(member, args);
        expect(good.requests.map(({ status }) => status)).toEqual([200]);
        expect(good.result).toBeDefined();

        expect(await call(member, args, { status: 401 })).toMatchObject({
          result: signedOut,
          signOuts: staysSignedIn ? 0 : 1,
        });
        expect(await call(member, args, { status: 403 })).toMatchObject({ result: refused, signOuts: 0 });
        expect(await call(member, args, { status: 500 })).toMatchObject({ result: failed, signOuts: 0 });

        const unanswered = await call(member, args, { drop: true });
        expect(unanswered).toMatchObject({ result: undefined, signOuts: 0 });
        expect(console.log).toHaveBeenCalledTimes(1);
        expect(jest.mocked(console.log).mock.calls[0][1]).toContain(unanswered.requests[0].path);
      });
    },

    /** For requests that end in the screen's state. */
    fillState(rows: LoadingRow<Screen>[]) {
      test.each(rows)(
        '%s fills the state only with a good answer',
        async (member, args, field, state = {}, own = {}) => {
          const good = await call(member, args, undefined, state);
          expect(good.requests[0].status).toBe(200);
          const { state: kept, signOuts } = await call(member, args, { status: 401 }, state);
          expect(signOuts).toBe(own.staysSignedIn ? 0 : 1);
          expect(good.state[field]).not.toEqual(kept[field]);
          for (const failure of [{ status: 500 }, { drop: true }, { status: 403 }]) {
            const failed = await call(member, args, failure, state);
            expect(failed.signOuts).toBe(0);
            expect(failed.state[field] || []).toEqual(kept[field] || []);
          }
        },
      );
    },
  };
}
