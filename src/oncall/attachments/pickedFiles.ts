import type { Id } from '../../core/userInfo';

/** A file that was chosen and is not sent yet. */
export interface PickedFile {
  type: 'image' | 'file';
  name: string;
  uri: string;
  mimeType: string;
  /** The call that it is stored with by now. */
  storedWith?: Id;
}

export const LARGEST_FILE = 100 * 1024 * 1024;

const EXTENSIONS: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/svg+xml': 'svg',
  'image/x-icon': 'ico',
  'video/quicktime': 'mov',
  'video/x-msvideo': 'avi',
  'video/x-matroska': 'mkv',
  'video/3gpp': '3gp',
  'video/3gpp2': '3g2',
  'video/mp2t': 'ts',
  'video/x-flv': 'flv',
  'video/x-ms-wmv': 'wmv',
  'video/x-m4v': 'm4v',
};

/** As a rule what stands behind the slash. */
const getExtensionFromMime = (type?: string | null): string => EXTENSIONS[type ?? ''] ?? (type?.split('/')[1] || '');

/** Photos can come without an extension; later it tells how to show them. */
export function nameWithExtension(name: string, type?: string | null): string {
  const extension = getExtensionFromMime(type);
  return name.includes('.') || !extension ? name : `${name}.${extension}`;
}

/** Android goes by one name of a kind, and not by the same on every version: some have several here. */
export const DOCUMENTS = [
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.ms-excel',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'application/vnd.ms-excel.sheet.macroEnabled.12',
  'application/vnd.ms-excel.sheet.macroenabled.12',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  'application/pdf',
  'text/csv',
  'text/comma-separated-values',
  'application/zip',
  'application/x-rar-compressed',
  'application/rar',
  'application/vnd.rar',
  'audio/*',
  'video/*',
  'image/jpeg',
  'image/png',
  'image/gif',
  'image/bmp',
  'image/x-ms-bmp',
  'image/tiff',
  'image/webp',
];

type PreviewKind = 'pdf' | 'video' | 'image';

const kinds: [PreviewKind, endings: RegExp, words: RegExp][] = [
  ['pdf', /\.pdf(\?|$)/, /pdf/],
  ['video', /\.(mp4|mov|mkv|webm|3gp)(\?|$)/, /video|mp4|mov/],
  ['image', /\.(jpg|jpeg|png|gif|bmp|webp)(\?|$)/, /image/],
];

/** The ending decides; without one that is known here, the words of the title do. */
export function detectType(title: string): PreviewKind | undefined {
  const name = title.toLowerCase();
  const found = kinds.find(([, endings]) => endings.test(name)) ?? kinds.find(([, , words]) => words.test(name));
  return found?.[0];
}
