/*
 * Takes one signing screen from mount to unmount, with mocked dialogs and a hand-made navigation
 * object. The steps build on each other: Save is refused for the empty title, then for the empty
 * pad, then keyboard events hide and restore the button, and closing gives the swipes back.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import type { ComponentProps, ContextType } from 'react';
import { Keyboard } from 'react-native';
import { draw } from '../../../testing/draw';
import { alertDialog } from '../over/dialogs';
import { SigningPage } from './SigningPage';

jest.mock('../over/dialogs');

test('the way to sign: no swipe leads away, what is wrong is told first, and the keyboard gets the room', async () => {
  const menu = { setOptions: jest.fn() };
  // Swipes are held on two levels, the screen and its parent, so getParent must return the same
  // object whose calls are checked below.
  const navigation = { setOptions: jest.fn(), getParent: () => menu };
  // Set before drawing, so that it records the listeners added on mount.
  const listeners = jest.spyOn(Keyboard, 'addListener');
  const settings: ComponentProps<typeof SigningPage> = {
    name: 'Nora',
    title: '',
    check: (_name, title) => (title ? undefined : 'Please enter the Title.'),
    onLeave: jest.fn(),
    onSave: jest.fn(),
  };
  const { close } = draw(
    <NavigationContext.Provider value={navigation as unknown as ContextType<typeof NavigationContext>}>
      <SigningPage {...settings} />
    </NavigationContext.Provider>,
  );
  expect(navigation.setOptions).toHaveBeenLastCalledWith({ gestureEnabled: false });
  expect(menu.setOptions).toHaveBeenLastCalledWith({ swipeEnabled: false });

  fireEvent.press(seen.getByRole('button', { name: 'Save' }));
  expect(alertDialog).toHaveBeenLastCalledWith('Warning', 'Please enter the Title.');
  fireEvent.changeText(seen.getByPlaceholderText('Title'), 'Driver');
  // A pad that is not there yet gives the same warning as an empty one, so without this wait the
  // next check could pass for the wrong reason.
  await seen.findByLabelText('Signature pad, empty');
  fireEvent.press(seen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(alertDialog).toHaveBeenLastCalledWith('Warning', 'Signature Not Found!'));

  // Calls each recorded listener of that event, inside act so that the new state is drawn before
  // the next check.
  const typing = (event: string) =>
    act(() => listeners.mock.calls.forEach(([name, listener]) => name === event && listener({} as never)));
  typing('keyboardDidShow');
  expect(seen.queryByRole('button', { name: 'Save' })).toBeNull();
  typing('keyboardDidHide');
  expect(seen.getByRole('button', { name: 'Save' })).toBeTruthy();

  close();
  expect(navigation.setOptions).toHaveBeenLastCalledWith({ gestureEnabled: undefined });
  expect(menu.setOptions).toHaveBeenLastCalledWith({ swipeEnabled: undefined });
});
