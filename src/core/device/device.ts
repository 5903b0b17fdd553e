/** What the phone tells about itself. The servers know a phone by these. */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import * as LocalAuthentication from 'expo-local-authentication';
import { Platform } from 'react-native';
import type { DeviceInformation } from './information';
import { uniqueId } from './uniqueId';

/**
 * Values that the system leaves null fall back to a text, so callers can send them without a
 * check.
 */
export const device: DeviceInformation = {
  SYSTEM_NAME: Device.osName ?? Platform.OS,
  DEVICE_TYPE: Device.DeviceType[Device.deviceType ?? Device.DeviceType.UNKNOWN],
  APP_VERSION: Application.nativeApplicationVersion ?? '',
  DEVICE_MODEL: (useDeviceId = false) => (useDeviceId ? Device.modelId : Device.modelName) ?? '',
  getUniqueDeviceID: uniqueId,
  // Known at once, but wrapped in a promise to fit the type shared with the browser.
  DEVICE_MANUFACTURER: async () => Device.manufacturer ?? '',
  DEVICE_NAME: async () => Device.deviceName ?? '',
  // Every enrolled level but `NONE` counts, so a PIN without biometrics is a lock too.
  isCellLocked: async () =>
    (await LocalAuthentication.getEnrolledLevelAsync()) !== LocalAuthentication.SecurityLevel.NONE,
  // `isPad` exists only on iOS, hence the platform check before it.
  isTab: () => Device.deviceType === Device.DeviceType.TABLET || (Platform.OS === 'ios' && Platform.isPad),
};
