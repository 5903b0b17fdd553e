/** Files of the agency's storage that a record names. */
import { awsService } from './awsService';

const storage = new awsService();

/** An address under which the stored file can be had for a while; false when none was issued. */
export async function downloadMediaOCL(key: string): Promise<string | false> {
  const address = await storage.getFilePathFromServer(key);
  return typeof address === 'string' && address !== '' && address;
}

export const deleteAttachmentToS3 = async (key: string): Promise<boolean> =>
  (await storage.deleteFileFromServer(key)) === true;

/**
 * Removes a record, then its file: a record that stayed behind without its file could never be opened. Without a key
 * nothing is asked for. A file that stays behind harms nobody.
 */
export async function deleteStoredDocument(
  key: string | undefined,
  deleteRecord: () => Promise<boolean>,
): Promise<boolean> {
  if (!key || !(await deleteRecord())) return false;
  if (!(await deleteAttachmentToS3(key))) console.log('A file without a record stayed in the storage');
  return true;
}
