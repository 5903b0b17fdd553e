import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { draw } from '../../../testing/draw';
import { ModalLayer } from './ModalLayer';

test('on iPhones an open layer goes at once, however its screen takes it away', () => {
  const layer = () => screen.UNSAFE_getByProps({ transparent: true, statusBarTranslucent: true });
  draw(
    <ModalLayer open animation="slide">
      <Text>Note</Text>
    </ModalLayer>,
  );
  expect(layer().props.animationType).toBe('slide');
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
