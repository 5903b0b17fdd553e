import { device } from './device';

/** How the servers list this device to its owner's agency. Apple devices are known by their identifier. */
export async function deviceRecord() {
  const os = device.SYSTEM_NAME;
  const [make, deviceTitle] = await Promise.all([device.DEVICE_MANUFACTURER(), device.DEVICE_NAME()]);
  return { os, make, model: device.DEVICE_MODEL(/^(iOS|iPadOS)$/.test(os)), deviceTitle };
}
