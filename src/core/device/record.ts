import { DEVICE_MANUFACTURER, DEVICE_MODEL, DEVICE_NAME, SYSTEM_NAME } from './device';

/** How the servers list this device to its owner's agency. Apple devices are known by their identifier. */
export async function deviceRecord() {
  const [make, deviceTitle] = await Promise.all([DEVICE_MANUFACTURER(), DEVICE_NAME()]);
  return { os: SYSTEM_NAME, make, model: DEVICE_MODEL(/^(iOS|iPadOS)$/.test(SYSTEM_NAME)), deviceTitle };
}
