import { transfer } from './transfer';

/** A part of a photo, each figure as a share of its width or height. */
export interface Part {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The part as a JPEG in base64 text. */
export async function cutPhoto(address: string, part: Part): Promise<string> {
  const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const settings = { format: SaveFormat.JPEG, compress: 0.9 };
  const whole = await manipulateAsync(address, [], settings);
  const crop = {
    originX: Math.floor(part.x * whole.width),
    originY: Math.floor(part.y * whole.height),
    width: Math.max(1, Math.floor(part.width * whole.width)),
    height: Math.max(1, Math.floor(part.height * whole.height)),
  };
  const cut = await manipulateAsync(whole.uri, [{ crop }], { ...settings, base64: true });
  for (const { uri } of [whole, cut]) transfer.remove(uri);
  return cut.base64 ?? '';
}
