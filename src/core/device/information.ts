/** The same on phones and in the browser. */
export interface DeviceInformation {
  /** The operating system's name. */
  SYSTEM_NAME: string;
  DEVICE_TYPE: string;
  APP_VERSION: string;
  /** The model's name, or its identifier when asked for. */
  DEVICE_MODEL: (useDeviceId?: boolean) => string;
  getUniqueDeviceID: () => Promise<string>;
  DEVICE_MANUFACTURER: () => Promise<string>;
  /** The name that the owner gave the device. */
  DEVICE_NAME: () => Promise<string>;
  /** Whether a PIN, pattern or fingerprint locks the device. */
  isCellLocked: () => Promise<boolean>;
  isTab: () => boolean;
}
