/*
 * Runs Tabs with two pages that log when they mount and when they are returned to, and compares
 * the log after each step. The screen's navigation is a stub whose listeners are kept in a list,
 * so the test can send blur and focus itself. The steps build on each other: a page opened in one
 * is expected to be still alive in the next.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { onReturn } from '../../navigation/onReturn';
import type { PageNavigation } from '../../navigation/pageNavigation';
import { draw } from '../../../testing/draw';
import { Tabs } from './Tabs';

/**
 * Shared by both pages and in order of events; the steps helper empties it before each action.
 */
const seen: string[] = [];

function Page({ name, navigation }: { name: string; navigation: PageNavigation }) {
  // A second "opened" would mean that the page was mounted again or was handed another navigation
  // object, as both would run this effect anew.
  useEffect(() => {
    seen.push(`${name} opened`);
    return onReturn(navigation, () => seen.push(`${name} again`));
  }, [name, navigation]);
  return <Text onPress={() => seen.push(`${name} ${navigation.isFocused()}`)}>{name} page</Text>;
}

test('a page is built when first shown, keeps living, and hears when it or the screen is shown again', () => {
  const listeners: [string, (event: { preventDefault(): void }) => void][] = [];
  const screenSays = (event: string) =>
    listeners.forEach(([wanted, listener]) => wanted === event && listener({ preventDefault() {} }));
  const navigation: PageNavigation = {
    isFocused: () => true,
    addListener: (event, listener) => {
      listeners.push([event, listener]);
      return () => {};
    },
  };
  const page = (key: string) => ({
    key,
    title: key,
    draw: (own: PageNavigation) => <Page name={key} navigation={own} />,
  });
  draw(<Tabs navigation={navigation} pages={[page('Tasks'), page('Alerts')]} />);
  const open = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
  // Returns a copy, because the next step empties the same array.
  const steps = (action: () => void) => {
    seen.length = 0;
    action();
    return [...seen];
  };

  expect(seen).toEqual(['Tasks opened']);
  expect(steps(() => open('Alerts'))).toEqual(['Alerts opened']);
  // The page is hidden, not gone: the query passes over hidden elements, and the next step gets
  // "again" instead of "opened".
  expect(screen.queryByText('Tasks page')).toBeNull();
  expect(steps(() => open('Tasks'))).toEqual(['Tasks again']);
  expect(steps(() => open('Alerts'))).toEqual(['Alerts again']);
  expect(
    steps(() => {
      // Only the page in front may hear that the screen is back; the hidden Tasks page must stay
      // silent.
      screenSays('blur');
      screenSays('focus');
    }),
  ).toEqual(['Alerts again']);
  // The screen itself says it is focused throughout, so the false for Tasks can only come from the
  // page's own navigation.
  fireEvent.press(screen.getByText('Tasks page', { includeHiddenElements: true }));
  fireEvent.press(screen.getByText('Alerts page'));
  expect(seen.slice(-2)).toEqual(['Tasks false', 'Alerts true']);
});
