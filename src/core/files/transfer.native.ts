/** Files on the phone on their way to the file storage. */
import { Directory, File, Paths, UploadType } from 'expo-file-system';
import type { Transfer } from './transferTypes';

let lastMoment = 0;

/** The time in milliseconds, but never the same twice: two files made at once must not share a name. */
const moment = () => (lastMoment = Math.max(Date.now(), lastMoment + 1));

function writeTemporary(name: string, base64: string): File {
  const file = new File(Paths.cache, name);
  file.write(base64, { encoding: 'base64' });
  return file;
}

/** Another app's file can only be sent from a copy of our own. */
async function copyOfForeign(address: string): Promise<File> {
  const foreign = new File(address);
  const copy = new File(Paths.cache, `${moment()}.bin`);
  try {
    await foreign.copy(copy);
    return copy;
  } catch {
    return writeTemporary(`${moment()}.bin`, await foreign.base64());
  }
}

/** Where the pickers and what draws photos anew leave their files, and where a file lies that is being looked at. */
const FOLDERS = ['ImagePicker', 'DocumentPicker', 'ImageManipulator', 'shown'];

const isForeign = (address: string) => address.includes('content://');

async function send(file: File, address: string): Promise<number> {
  const { status } = await file.upload(address, {
    httpMethod: 'PUT',
    uploadType: UploadType.BINARY_CONTENT,
    sessionType: 'foreground',
    headers: { 'Content-Type': '' },
  });
  return status;
}

const temporary = (file: File) => ({
  send: (address: string) => send(file, address),
  discard: () => file.delete(),
});

export const transfer: Transfer = {
  fromBase64: async (text) => temporary(writeTemporary(`sig_${moment()}.png`, text)),
  fromAddress: async (address) =>
    isForeign(address)
      ? temporary(await copyOfForeign(address))
      : { send: (to) => send(new File(address), to), discard: () => {} },
  localPath: async (address) => (isForeign(address) ? (await copyOfForeign(address)).uri : address),
  sizeOf: async (address) => new File(address).size,
  bytesOf: (address) => new File(address).bytes(),
  remove: (address) => {
    try {
      new File(address).delete();
    } catch {
      // The system empties the cache directory by itself.
    }
  },
  removeAll: () => {
    for (const name of FOLDERS) {
      try {
        const folder = new Directory(Paths.cache, name);
        if (folder.exists) folder.delete();
      } catch (error) {
        console.log(error);
      }
    }
  },
};
