/*
 * Checks the padding below a `BottomArea` on a bare screen and inside a `ModalLayer`, with a
 * made-up bottom inset of 34.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ModalLayer } from '../over/ModalLayer';
import { spacing } from '../theme/tokens';
import { BottomArea } from './BottomBar';

test('only in a layer does it keep clear of the system’s bar: screens end above that', () => {
  const area = (
    <BottomArea>
      <Text>Save</Text>
    </BottomArea>
  );
  // The outermost `View` carries the padding; its style is a list, so it is flattened before
  // reading.
  const room = () => {
    const views = screen.UNSAFE_getByType(BottomArea).findAllByType(View);
    return StyleSheet.flatten(views[0].props.style).paddingBottom;
  };
  const draw = (drawn: typeof area) =>
    render(
      <SafeAreaInsetsContext.Provider value={{ top: 0, left: 0, right: 0, bottom: 34 }}>
        {drawn}
      </SafeAreaInsetsContext.Provider>,
    );
  draw(area);
  expect(room()).toBe(spacing.md);
  // The same element is drawn again, so only the layer around it can make the difference of 34.
  draw(<ModalLayer open>{area}</ModalLayer>);
  expect(room()).toBe(spacing.md + 34);
});
