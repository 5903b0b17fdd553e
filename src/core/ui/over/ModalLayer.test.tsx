/*
 * Checks how `ModalLayer` comes and goes on iOS by reading the `animationType` it gives to the
 * native modal, and that a question from `confirm` appears without a second native modal.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { draw } from '../../../testing/draw';
import { confirm } from './dialogs';
import { ModalLayer } from './ModalLayer';

test('on iPhones an open layer goes at once, however its screen takes it away', () => {
  // These two props together pick the native modal out of what is drawn.
  const layer = () => screen.UNSAFE_getByProps({ transparent: true, statusBarTranslucent: true });
  draw(
    <ModalLayer open animation="slide">
      <Text>Note</Text>
    </ModalLayer>,
  );
  expect(layer().props.animationType).toBe('slide');
  // Stands for the native event after the entrance. It sets `isShown`, and from then on the layer
  // asks for no animation, so its removal is not animated either.
  fireEvent(layer(), 'show');
  expect(layer().props.animationType).toBe('none');
});

test('on iPhones nothing fades in: a layer that ends before it is there would stay for ever', () => {
  draw(
    <ModalLayer open>
      <Text>Saving</Text>
    </ModalLayer>,
  );
  expect(screen.UNSAFE_getByProps({ transparent: true, statusBarTranslucent: true }).props.animationType).toBe('none');
});

test('on iPhones a question never comes as a second modal beside an open one: that would not show', () => {
  draw(
    <ModalLayer open>
      <Text>Saving</Text>
    </ModalLayer>,
  );
  // The promise never settles, so it can't end the question during the test. `void` keeps `act`
  // from getting a promise back, which would have to be awaited.
  act(() => void confirm('Send it again?', 'There was no answer.', { until: new Promise(() => {}) }));
  expect(screen.getByText('Send it again?')).toBeOnTheScreen();
  expect(screen.UNSAFE_getAllByType(Modal)).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
});
