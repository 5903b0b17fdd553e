/*
 * Checks the signing step of a new report: what is kept on the phone, what is handed back, and who
 * may skip. Each test opens the screen through open, which also waits for the permissions, and
 * reads the results from the returnData mock or from the store.
 */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { store } from '../../core/storage/store';
import { alertDialog } from '../../core/ui/over/dialogs';
import { openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import Signature from './Signature';

jest.mock('../../core/ui/over/dialogs');

const services = useServices();
// The store outlives a test, so a signature kept by one would otherwise show up in the next.
beforeEach(() => store.remove('signature:key'));

const HELD = {
  date: '2024-06-04T08:00:00',
  name: 'Whitfield Nora',
  roleName: '',
  moduleValue: '100',
  eSignature: 'image/png;base64,iVBORw0=',
  isPullSignature: false,
};
/**
 * The given params go over the defaults, which allow both ways to save. The wait for the
 * permissions matters because the buttons for adding and deleting depend on them.
 */
const open = async (params: object = {}) => {
  const returnData = jest.fn();
  const shown = { savePermission: true, saveAsPrivatePermission: true, returnData, ...params };
  const opened = await openScreen(Signature, {}, shown);
  await services.answered('/api/permissions');
  return { returnData, ...opened };
};
const press = async (name: string) => fireEvent.press(await seen.findByRole('button', { name }));

test('two quick taps on "Save" hand the signature back once', async () => {
  // Has to be written before the screen opens, which reads the store once when it mounts.
  await store.write('signature:key', JSON.stringify(HELD));
  const { returnData, navigation } = await open();
  navigation.isFocused.mockReturnValue(true);
  // The dashes stand for the empty roleName and show that the kept signature has been read.
  expect(await seen.findByText('-- -- --')).toBeTruthy();
  await press('Save');
  await press('Save as Private');
  // The eight values follow signedResult. The last false means not private, so it was the first
  // tap that counted.
  expect(returnData.mock.calls).toEqual([[HELD.eSignature, 244, '100', 'Whitfield Nora', '', true, false, false]]);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('the signature on file is kept on the phone, until it is deleted', async () => {
  await services.next({ path: '/auth/api/permissions', body: { 799: 'rwx' } });
  await open();
  await press('Pull');
  expect(await seen.findByText('Nora Whitfield')).toBeTruthy();
  expect(JSON.parse((await store.read('signature:key'))!)).toMatchObject({ isPullSignature: true, staffId: 12 });
  expect(seen.queryByText('Pull')).toBeNull();
  await press('Delete Signature');
  const [, , buttons] = jest.mocked(alertDialog).mock.lastCall!;
  // Plays the person's "Yes", since the mocked alert shows no buttons.
  await act(async () => buttons?.find(({ text }) => text === 'Yes')?.onPress?.());
  expect(await seen.findByText('No Signature')).toBeTruthy();
  // Deleting stores an empty object instead of removing the key, and the screen reads that back as
  // no signature.
  expect(await store.read('signature:key')).toBe('{}');
});

test('a signature that can’t be had is told, and the screen can be used again', async () => {
  await open();
  await services.next({ path: '/main/api/staff/get-role-n-job/12', drop: true });
  await press('Pull');
  await waitFor(() => expect(alertDialog).toHaveBeenLastCalledWith('Warning', 'No Signature Found.'));
  // Both buttons are disabled during loading, so a failed pull has to end it.
  await waitFor(() => expect(seen.getByRole('button', { name: 'Pull' })).toBeEnabled());
});

test('only an agency that allows it lets a report go without a signature', async () => {
  const first = await open({ facilityIRSignatureSettings: { valueBit: false } });
  expect(seen.queryByText('Skip')).toBeNull();
  // The first screen is closed and its requests are forgotten, so that open waits for the second
  // screen's own permissions.
  first.close();
  await services.forget();
  const { returnData } = await open({
    facilityIRSignatureSettings: { valueBit: true },
    saveAsPrivatePermission: false,
  });
  await press('Skip');
  expect(seen.queryByText('Save as Private')).toBeNull();
  await press('Save');
  // Without a signature an empty object takes its place, the section falls back to "100", and the
  // sixth value tells that nothing was signed.
  expect(returnData.mock.calls).toEqual([[{}, 244, '100', '', '', false, false, false]]);
});
