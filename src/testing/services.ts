/** Local services for a test file: started before its tests, put back to their seeds before each. */
import { act, waitFor } from '@testing-library/react-native';
import { controls } from '../../services/controls';
import { startServices, type Services } from '../../services/server';
import { localServices } from '../core/config/localServices';
import { forgetUnanswered } from '../core/http/unanswered';

export function useServices() {
  let running: Services;
  const control = controls(localServices());
  beforeAll(async () => {
    await (globalThis as unknown as { leavePort: () => Promise<void> }).leavePort();
    running = await startServices({ port: Number(new URL(localServices()).port) });
  });
  beforeEach(() => {
    forgetUnanswered();
    return control.reset();
  });
  afterAll(() => running.close());

  const asked = (path: string, times = 1) =>
    waitFor(async () => expect(await control.requests(path)).toHaveLength(times));
  return {
    ...control,
    /** Waits until the app has sent so many requests to a path. */
    asked,
    /** Waits until they are answered as well and the app has read the answers. */
    answered: async (path: string, times = 1) => {
      await asked(path, times);
      await waitFor(async () => expect((await control.requests(path)).every(({ status }) => status)).toBe(true));
      // An answer that left earlier is read by the time this one is.
      await act(async () => void (await control.requests()));
    },
  };
}
