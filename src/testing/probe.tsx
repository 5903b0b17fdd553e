/** An open screen that draws nothing, to call the shared members on. */
import { act, render } from '@testing-library/react-native';
import { Links } from '../base/links';
import type { ScreenNavigation } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { storeToken, storeUserinfo } from '../core/storage/records';
import { type UserInfo, UserInfoContext } from '../core/userInfo';

class Probe extends Links {
  render() {
    return null;
  }
}

export const nora: UserInfo = { loginId: 12, firstName: 'Nora', lastName: 'Whitfield', alfId: 244, roleId: 3 };

/** `shared` is what the whole app was handed as the signed-in person. */
export async function openProbe(state: Partial<ScreenState> = {}, params: Record<string, unknown> = {}) {
  await storeToken('Bearer T-staff');
  await storeUserinfo(nora);
  const navigation = new Proxy({} as Record<string, jest.Mock>, {
    get: (operations, name: string) => (operations[name] ??= jest.fn()),
  });
  const shared = jest.fn();
  let screen!: Probe;
  const view = render(
    <UserInfoContext.Provider value={{ loginUserInfo: nora, setLoginUserInfo: shared }}>
      <Probe
        ref={(opened) => void (screen = opened ?? screen)}
        navigation={navigation as unknown as ScreenNavigation}
        route={{ key: 'probe', name: 'Probe', params }}
      />
    </UserInfoContext.Provider>,
  );
  const logout = jest.fn(async () => {});
  screen.logout = logout;
  await act(async () => screen.setState(state as ScreenState));
  return { screen, navigation, logout, shared, close: view.unmount };
}

/** Calls an operation and waits for its end. State is merged when `act` is left, and operations may wait for that. */
export async function finish<T>(operation: () => T | Promise<T>): Promise<T> {
  let running!: T | Promise<T>;
  act(() => void (running = operation()));
  return act(async () => running);
}
