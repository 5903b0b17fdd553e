import { alertDialog } from '../ui';

const reasons: Record<string, string | undefined> = {
  NotAllowedError: 'Permission denied',
  NotFoundError: 'Camera not available on this device',
};

/** True once the camera may be used. Otherwise the person has been told why not. */
export async function askForCamera(): Promise<boolean> {
  // Pages without a secure connection have none.
  const devices = navigator.mediaDevices as MediaDevices | undefined;
  try {
    const stream = await devices?.getUserMedia({ video: true });
    stream?.getTracks().forEach((track) => track.stop());
    if (!stream) alertDialog('Camera not available on this device');
    return Boolean(stream);
  } catch (error) {
    alertDialog(reasons[(error as Error).name] ?? 'Something went wrong. Please try again.');
    return false;
  }
}
