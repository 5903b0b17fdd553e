/*
 * Draws a `KeyboardArea` with a faked keyboard and a faked position, then reads the padding it
 * sets at its bottom. Each case runs through showing and hiding the keyboard, once in the plain
 * screen and once inside a `ModalLayer`.
 */
import { act, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { draw } from '../../../testing/draw';
import { ModalLayer } from '../over/ModalLayer';
import { KeyboardArea } from './KeyboardArea';

test.each<[string, (area: ReactNode) => ReactNode, number]>([
  ['below a header leaves room for the part of it that the keyboard covers', (area) => area, 150],
  ['in a layer, which lies above the keyboard itself, leaves none', (area) => <ModalLayer open>{area}</ModalLayer>, 0],
])('an area %s', (_case, within, expected) => {
  // Collects what the area subscribes by event name, so that `tell` can play the keyboard.
  const listeners: Record<string, ((event: object) => void)[]> = {};
  const tell = (name: string, event: object) => act(() => listeners[name]?.forEach((listener) => listener(event)));
  jest.spyOn(Keyboard, 'scheduleLayoutAnimation').mockImplementation();
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    (listeners[name] ??= []).push(listener as never);
    return { remove: () => {} } as never;
  });
  // The area spans 200 to 700 in the window. A keyboard whose top is at 550 covers 700 - 550 = 150
  // of it.
  jest.spyOn(View.prototype as View, 'measureInWindow').mockImplementation((hear) => hear(0, 200, 390, 500));
  draw(within(<KeyboardArea style={{ opacity: 1 }}>{null}</KeyboardArea>));
  // The opacity given above serves only to find the area's own view again.
  const room = () => {
    const [area] = screen.UNSAFE_getAllByType(View).filter(({ props }) => StyleSheet.flatten(props.style)?.opacity);
    return StyleSheet.flatten(area.props.style).paddingBottom;
  };
  tell('keyboardWillShow', { endCoordinates: { screenY: 550 } });
  expect(room()).toBe(expected);
  tell('keyboardWillHide', {});
  expect(room()).toBe(0);
});
