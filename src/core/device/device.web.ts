/** A browser as a device. It has no id of its own, so one is made at the first visit and kept. */
import Constants from 'expo-constants';
import { randomUUID } from 'expo-crypto';
import * as Device from 'expo-device';
import type { DeviceInformation } from './information';

const KEY = 'deviceId';

const TABLET_WIDTH = 768;

function uniqueId(): string {
  const id = localStorage.getItem(KEY) ?? randomUUID();
  localStorage.setItem(KEY, id);
  return id;
}

export const device: DeviceInformation = {
  SYSTEM_NAME: Device.osName ?? 'Web',
  DEVICE_TYPE: Device.DeviceType[Device.deviceType ?? Device.DeviceType.UNKNOWN],
  APP_VERSION: Constants.expoConfig?.version ?? '',
  DEVICE_MODEL: () => Device.modelName ?? 'Browser',
  getUniqueDeviceID: async () => uniqueId(),
  DEVICE_MANUFACTURER: async () => Device.manufacturer ?? '',
  DEVICE_NAME: async () => 'Browser',
  /** A browser can't tell. */
  isCellLocked: async () => false,
  isTab: () => Math.min(window.innerWidth, window.innerHeight) >= TABLET_WIDTH,
};
