/** An open screen that draws nothing, to call the shared members on. */
import { act } from '@testing-library/react-native';
import type { Component, ComponentType, Ref } from 'react';
import { Links } from '../base/links';
import type { ScreenNavigation, ScreenProps } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { storeToken, storeUserinfo } from '../core/storage/records';
import { type UserInfo, UserInfoContext } from '../core/userInfo';
import { draw } from './draw';

export class Probe extends Links {
  override render() {
    return null;
  }
}

export const nora: UserInfo = { loginId: 12, firstName: 'Nora', lastName: 'Whitfield', alfId: 244, roleId: 3 };

export type Opened = Component & { logout(): Promise<void> };

/** `shared` is what the whole app was handed as the signed-in person. */
export const openProbe = (state: Partial<ScreenState> = {}, params: Record<string, unknown> = {}) =>
  openScreen(Probe, state, params);

/** The same with a screen of its own, such as one on a feature's request class. Some screens go by their route's name. */
export async function openScreen<Screen extends Opened>(
  Class: new (props: never) => Screen,
  state: object = {},
  params: Record<string, unknown> = {},
  route = 'Probe',
) {
  await storeToken('Bearer T-staff');
  await storeUserinfo(nora);
  const navigation = new Proxy<Record<string, jest.Mock>>(
    { isFocused: jest.fn(() => true), addListener: jest.fn(() => () => {}) },
    {
      get: (operations, name: string) => (operations[name] ??= jest.fn()),
    },
  );
  const shared = jest.fn();
  let screen!: Screen;
  const Drawn = Class as unknown as ComponentType<ScreenProps & { ref: Ref<Screen> }>;
  const view = draw(
    <UserInfoContext.Provider value={{ loginUserInfo: nora, setLoginUserInfo: shared }}>
      <Drawn
        ref={(opened) => void (screen = opened ?? screen)}
        navigation={navigation as unknown as ScreenNavigation}
        route={{ key: 'probe', name: route, params }}
      />
    </UserInfoContext.Provider>,
  );
  const logout = jest.fn(async () => {});
  screen.logout = logout;
  await act(async () => screen.setState(state));
  return { screen, navigation, logout, shared, close: view.close };
}

/** Calls an operation and waits for its end. State is merged when `act` is left, and operations may wait for that. */
export async function finish<T>(operation: () => T | Promise<T>): Promise<T> {
  let running!: T | Promise<T>;
  act(() => void (running = operation()));
  return act(async () => running);
}
