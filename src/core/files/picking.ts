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
import { wait } from '../wait';
import { transfer } from './transfer';

export interface PickedFile {
  uri: string;
  name: string;
  /** As in "image/jpeg"; empty when unknown. */
  type: string;
  /** In bytes, as it was picked: a photo can have been scaled down since. */
  size: number;
}

export interface PhotoSettings {
  from?: 'library' | 'camera';
  /** From 0 to 1. */
  quality?: number;
  /** A larger photo is scaled down. */
  maxWidth?: number;
  maxHeight?: number;
  /** Makes every picture one of this kind. */
  format?: 'jpeg';
  /** A phone's photo is called as its file, not as the album calls it. */
  namedByFile?: boolean;
  /** Offers videos, too. They are taken as they are. */
  videos?: boolean;
  /** Called once one was chosen; getting it ready can take a while. */
  onChosen?: () => void;
}

/**
 * On iPhones a window that opens while the picker still slides away would not show. The pickers answer before they
 * begin to go, and nothing tells when they are gone.
 */
const pickerGone = () => (Platform.OS === 'ios' ? wait(600) : undefined);

const lastSegment = (address: string) => address.slice(address.lastIndexOf('/') + 1);

export async function pickPhoto(settings: PhotoSettings = {}): Promise<PickedFile | undefined> {
  const { from = 'library', quality = 1, videos = false, onChosen } = settings;
  // A browser's camera stands in its file window, which needs no permission.
  if (from === 'camera' && Platform.OS !== 'web' && !(await askForCamera())) return undefined;
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({ mediaTypes: videos ? ['images', 'videos'] : 'images', quality });
  const photo = assets?.[0];
  if (!photo) return undefined;
  onChosen?.();
  const [file] = await Promise.all([asWanted(photo, settings), pickerGone()]);
  return file;
}

export async function pickDocument(types: string | string[] = '*/*'): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync({ type: types, base64: false }).finally(pickerGone);
  const file = assets?.[0];
  if (!file) return undefined;
  const { uri, name, mimeType: type = '', size } = file;
  return { uri, name, type, size: size || (await transfer.sizeOf(uri)) };
}

/** They don't tell where they were taken, and would lose their movement or sharpness. */
const KEPT = /gif|svg/;

/** Every photo is drawn anew: what it tells beside the picture, such as where it was taken, is lost. */
async function asWanted(photo: ImagePickerAsset, settings: PhotoSettings): Promise<PickedFile> {
  const { uri, width, height, mimeType: type = '' } = photo;
  // A browser's address holds no name.
  const given = settings.namedByFile && Platform.OS !== 'web' ? undefined : photo.fileName;
  const name = given || lastSegment(uri);
  // The picker tells the size of the original, which it has compressed since.
  const size = await transfer.sizeOf(uri);
  const { maxWidth = Infinity, maxHeight = Infinity, format, quality } = settings;
  const scale = Math.min(1, maxWidth / (width || 1), maxHeight / (height || 1));
  // Without a width the browser can't draw it.
  if (photo.type === 'video' || (!format && (KEPT.test(type) || !width))) return { uri, name, type, size };
  const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const png = type === 'image/png' && format !== 'jpeg';
  const changed = await manipulateAsync(uri, scale < 1 ? [{ resize: { width: Math.round(width * scale) } }] : [], {
    compress: quality,
    format: png ? SaveFormat.PNG : SaveFormat.JPEG,
  });
  // The picker's copy is nobody's but the app's.
  transfer.remove(uri);
  return {
    uri: changed.uri,
    name: `${name.replace(/\.[^.]*$/, '')}.${png ? 'png' : 'jpg'}`,
    type: png ? 'image/png' : 'image/jpeg',
    size,
  };
}
