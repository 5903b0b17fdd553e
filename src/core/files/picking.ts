/**
 * Files that a person picks: photos and documents. Cancelling gives nothing, and so does a forbidden camera; a
 * picker that fails throws.
 *
 * A browser opens a file window only right after a tap, so the pickers come with the screen that uses them. Reach this
 * file from screens, not from what is loaded with the app.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { type ImagePickerAsset, launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { askForCamera } from '../camera/askForCamera';
import { transfer } from './transfer';

export interface PickedFile {
  uri: string;
  name: string;
  /** As in "image/jpeg"; empty when unknown. */
  type: string;
  /** In bytes. */
  size: number;
}

export interface PhotoSettings {
  from?: 'library' | 'camera';
  /** From 0 to 1. */
  quality?: number;
  /** A larger photo is scaled down. */
  maxWidth?: number;
  maxHeight?: number;
  /** Photos of another kind, such as those of an iPhone, are turned into this one. */
  format?: 'jpeg';
}

const lastSegment = (address: string) => address.slice(address.lastIndexOf('/') + 1);

export async function pickPhoto(settings: PhotoSettings = {}): Promise<PickedFile | undefined> {
  const { from = 'library', quality = 1 } = settings;
  // A browser's camera stands in its file window, which needs no permission.
  if (from === 'camera' && Platform.OS !== 'web' && !(await askForCamera())) return undefined;
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({ mediaTypes: 'images', quality });
  const photo = assets?.[0];
  return photo && asWanted(photo, settings);
}

export async function pickDocument(types: string | string[] = '*/*'): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync({ type: types, base64: false });
  const file = assets?.[0];
  if (!file) return undefined;
  const { uri, name, mimeType: type = '', size } = file;
  return { uri, name, type, size: size || (await transfer.sizeOf(uri)) };
}

/** The picker tells the size of the original, which it has compressed since. */
async function asWanted(photo: ImagePickerAsset, settings: PhotoSettings): Promise<PickedFile> {
  const { uri, width, height, mimeType: type = '' } = photo;
  const name = photo.fileName || lastSegment(uri);
  const { maxWidth = Infinity, maxHeight = Infinity, format, quality } = settings;
  const scale = Math.min(1, maxWidth / (width || 1), maxHeight / (height || 1));
  const otherKind = format === 'jpeg' && type !== 'image/jpeg';
  if (scale === 1 && !otherKind) return { uri, name, type, size: await transfer.sizeOf(uri) };
  const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const png = type === 'image/png' && format !== 'jpeg';
  const changed = await manipulateAsync(uri, scale < 1 ? [{ resize: { width: Math.round(width * scale) } }] : [], {
    compress: quality,
    format: png ? SaveFormat.PNG : SaveFormat.JPEG,
  });
  return {
    uri: changed.uri,
    name: `${name.replace(/\.[^.]*$/, '')}.${png ? 'png' : 'jpg'}`,
    type: png ? 'image/png' : 'image/jpeg',
    size: await transfer.sizeOf(changed.uri),
  };
}
