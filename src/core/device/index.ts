/*
 * Hands out the members of `device` singly; none of them relies on `this`.
 */
import { device } from './device';

export const {
  SYSTEM_NAME,
  DEVICE_TYPE,
  APP_VERSION,
  DEVICE_MODEL,
  getUniqueDeviceID,
  DEVICE_MANUFACTURER,
  DEVICE_NAME,
  isCellLocked,
  isTab,
} = device;
export * from './network';
export * from './record';
