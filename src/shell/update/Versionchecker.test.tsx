/*
 * Draws the checker against the local services and looks at what the person is asked. Each test
 * names the coming answer before it draws, because the request leaves as soon as the checker is
 * placed.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { draw } from '../../testing/draw';
import { useServices } from '../../testing/services';
import { ownStorePage } from './stores';
import { Versionchecker } from './Versionchecker';

const services = useServices();
const path = '/main/api/facilitysettings/systemsettings';
const published = { path, body: [{ keyname: 'IOSVersion', keyvalue: '10.0' }] };
/**
 * Null when there is no prompt, where getByText would throw, so its absence can be tested too.
 */
const prompt = () => screen.queryByText('Update Alert');

/** Places the checker and waits until it has read its answer. */
async function check(verNumber: string) {
  draw(<Versionchecker verNumber={verNumber} />);
  await services.answered(path);
}

test('an older app is offered the store, now or later', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await services.next(published);
  await check('9.9');
  expect(screen.getByText('Cancel')).toBeTruthy();
  fireEvent.press(screen.getByText('Go To Store'));
  expect(open).toHaveBeenCalledWith(ownStorePage);
  expect(prompt()).toBeNull();
});

test('an app that does not know its version can only go to the store', async () => {
  await services.next(published);
  // An empty version counts as 0, so 10.0 is newer and the prompt comes up.
  await check('');
  expect(screen.getByText('Go To Store')).toBeTruthy();
  expect(screen.queryByText('Cancel')).toBeNull();
});

// 9.9 is older than 10.0, yet the 401 keeps the prompt away.
test.each([
  ['the newest version', published, '10.0'],
  ['a refused question', { path, status: 401 }, '9.9'],
])('%s asks nothing of the person', async (_case, answer, verNumber) => {
  await services.next(answer);
  await check(verNumber);
  expect(prompt()).toBeNull();
});
