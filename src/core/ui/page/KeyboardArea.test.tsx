import { act, screen } from '@testing-library/react-native';
import { Keyboard, StyleSheet, View } from 'react-native';
import { draw } from '../../../testing/draw';
import { KeyboardArea } from './KeyboardArea';

test('an area below a header leaves room for the part of it that the keyboard covers', () => {
  const listeners: Record<string, (event: object) => void> = {};
  jest.spyOn(Keyboard, 'scheduleLayoutAnimation').mockImplementation();
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners[name] = listener as never;
    return { remove: () => {} } as never;
  });
  jest.spyOn(View.prototype as View, 'measureInWindow').mockImplementation((tell) => tell(0, 200, 390, 500));
  draw(<KeyboardArea>{null}</KeyboardArea>);
  const room = () => StyleSheet.flatten(screen.UNSAFE_getByProps({ collapsable: false }).props.style).paddingBottom;
  act(() => listeners.keyboardWillShow({ endCoordinates: { screenY: 550 } }));
  expect(room()).toBe(150);
  act(() => listeners.keyboardWillHide({}));
  expect(room()).toBe(0);
});
