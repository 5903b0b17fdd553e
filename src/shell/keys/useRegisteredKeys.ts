/*
 * Loads the keys registered for this device and registers further ones. A load takes the device
 * id, asks for the list and replaces the state. A save checks the key, sends it and then runs that
 * same load, so the list shown comes from the server and is never patched locally. Failures end up
 * in state or in a dialog and are not thrown to the caller.
 */
import NetInfo from '@react-native-community/netinfo';
import { useState } from 'react';
import { getUniqueDeviceID, registerKeyRequest } from '../../core/device';
import { errorText } from '../../core/errorText';
import { isEmpty } from '../../core/helpers';
import { statusOf } from '../../core/http/requestFailure';
import type { RegisteredKeyRecord } from '../../core/types/session';
import { alertDialog, showMessage } from '../../core/ui';
import { API, registeredKeysAddress } from '../signIn/requests';
import { keyvalidateFunc } from './registrationKey';

const textOf = (error: unknown) => errorText(error) || 'Something went wrong, try again';

/** Tells that the phone is offline. It holds nothing up. */
export async function checkInternetConnectation(): Promise<void> {
  const description = 'You are not connected to the Internet';
  try {
    const { isConnected, isInternetReachable } = await NetInfo.fetch();
    // Warns only when both values are falsy, which includes null for not yet known. A connection
    // whose internet is reported unreachable gives no warning.
    if (!isConnected && !isInternetReachable) showMessage({ message: 'Error Message', description, type: 'warning' });
  } catch (error) {
    showMessage({ message: 'Error Message', description: errorText(error) || description, type: 'danger' });
  }
}

/** The organisations this phone is registered with, and adding one more. */
export function useRegisteredKeys() {
  const [organisations, setOrganisations] = useState<RegisteredKeyRecord[]>([]);
  const [loading, setLoading] = useState(false);
  /** Not known is not the same as not registered. */
  const [isLost, setLost] = useState(false);
  const [saving, setSaving] = useState(false);
  const [deviceId, setDeviceId] = useState('');
  const [message, setMessage] = useState('');

  async function registerKeyListApi() {
    setLoading(true);
    try {
      const id = await getUniqueDeviceID();
      // Set before the request, so the id can be shown even if the list fails to load.
      setDeviceId(id);
      const { status, data } = await API.getRegisteredKeys(registeredKeysAddress(id));
      // An answer other than 200, or an empty one, means no keys: the list is emptied and isLost
      // is cleared. A filled answer that is no array throws instead and counts as a failed load.
      const isNone = status !== 200 || isEmpty(data);
      if (!isNone && !Array.isArray(data)) throw new Error('The answer is no list');
      setOrganisations(isNone ? [] : data);
      setLost(false);
    } catch (error) {
      // The earlier list is left as it was, so a failed refresh does not take known organisations
      // off the screen.
      setLost(true);
      if (statusOf(error) === 401) alertDialog('Error Message', 'Unauthorized access response from server.');
    } finally {
      setLoading(false);
    }
  }

  async function saveKey(key: string) {
    if (saving) return;
    const problem = keyvalidateFunc(key);
    if (problem) {
      setMessage(problem);
      return;
    }
    setSaving(true);
    try {
      const { status, data } = await API.saveRegisterKey(await registerKeyRequest(key));
      // The reload handles its own errors, so its failure is not reported as a failed save.
      // Because it is awaited, saving stays true until the list is renewed.
      if (status === 200 && !isEmpty(data)) await registerKeyListApi();
    } catch (error) {
      if (statusOf(error) === 400) setMessage('Your key is not valid');
      else alertDialog('Error Message', textOf(error));
    } finally {
      setSaving(false);
    }
  }

  return { organisations, loading, isLost, saving, deviceId, message, registerKeyListApi, saveKey };
}
