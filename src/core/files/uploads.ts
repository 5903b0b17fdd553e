/** Putting picked files into the agency's storage. */
import { getloggedInUserToken } from '../storage/records';
import { awsService } from './awsService';
import type { PickedFile } from './picking';
import { storedFileName } from './storedName';
import { uploadKey } from './uploadKey';

interface UploadPlace {
  /** The object key for a file's own key. */
  place: (key: string) => string;
  ending?: Parameters<typeof storedFileName>[2];
}
type Picked = Pick<PickedFile, 'uri' | 'name' | 'type'>;

/** Gives the name under which a record keeps it; nothing when it could not be stored. */
export async function storeFile(file: Picked, { place, ending }: UploadPlace): Promise<string | undefined> {
  const key = uploadKey();
  const isStored = await new awsService().uploadFile(place(key), file.uri, file.type);
  return isStored ? storedFileName(file.name, key, ending) : undefined;
}

/**
 * One after another, with those that failed apart. Nothing when the session ended on the way: then nobody is there to
 * go on, and no record may be saved.
 */
export async function storeFiles<F extends Picked>(
  files: readonly F[],
  where: UploadPlace,
): Promise<{ stored: string[]; failed: F[] } | undefined> {
  const session = await getloggedInUserToken();
  const stored: string[] = [];
  const failed: F[] = [];
  for (const file of files) {
    const name = await storeFile(file, where);
    if ((await getloggedInUserToken()) !== session) return undefined;
    if (name) stored.push(name);
    else failed.push(file);
  }
  return { stored, failed };
}
