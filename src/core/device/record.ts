/** How the phone introduces itself to the servers. */
import { TIME_ZONE } from '../constants/signIn';
import { device } from './device';

const { APP_VERSION, getUniqueDeviceID, isCellLocked, SYSTEM_NAME } = device;

export interface DeviceInstallRequest {
  deviceId: string;
  deviceName: string;
  timezone: string;
  os: string;
  make: string;
  model: string;
  deviceTitle: string;
}

export interface RegisterKeyRequest extends Omit<DeviceInstallRequest, 'deviceName'> {
  Key: string;
  AppType: 'TLV';
}

/** How the servers list this device to its owner's agency. Apple devices are known by their identifier. */
export async function deviceRecord() {
  const [make, deviceTitle] = await Promise.all([device.DEVICE_MANUFACTURER(), device.DEVICE_NAME()]);
  return { os: SYSTEM_NAME, make, model: device.DEVICE_MODEL(/^(iOS|iPadOS)$/.test(SYSTEM_NAME)), deviceTitle };
}

const identity = async () => ({
  deviceId: await getUniqueDeviceID(),
  timezone: TIME_ZONE,
  ...(await deviceRecord()),
});

export async function deviceInstallRequest(): Promise<DeviceInstallRequest> {
  return { ...(await identity()), deviceName: SYSTEM_NAME };
}

export async function registerKeyRequest(key: string): Promise<RegisterKeyRequest> {
  return { ...(await identity()), Key: key, AppType: 'TLV' };
}

/** The part that every form to the token endpoint has, in the order of the fields. */
export async function deviceFields() {
  return {
    cellLock: await isCellLocked(),
    AppType: 'TLV',
    deviceId: await getUniqueDeviceID(),
    appVersion: APP_VERSION,
    timezone: TIME_ZONE,
  };
}
