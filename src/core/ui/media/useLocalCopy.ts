/** A stored file on the phone, for as long as it is looked at. */
import { Directory, File, Paths } from 'expo-file-system';
import { useEffect, useState } from 'react';
import { encodedOnce } from './encodedOnce';

let copies = 0;

/** What an app that was ended left behind goes with the next file. */
function emptyFolder(): Directory {
  const folder = new Directory(Paths.cache, 'shown');
  if (folder.exists) folder.delete();
  folder.create();
  return folder;
}

/**
 * Its address, once it is there. Each has a name of its own: one that is closed while it comes must never be shown as
 * the next. Without an address nothing is loaded.
 */
export function useLocalCopy(address: string | undefined, ending: string, onFailed: () => void): string | undefined {
  const [local, setLocal] = useState<string>();
  useEffect(() => {
    if (!address) return undefined;
    const closing = new AbortController();
    let file: File | undefined;
    const forget = () => {
      try {
        if (file?.exists) file.delete();
      } catch {
        // The next one empties the folder.
      }
    };
    const load = async () => {
      file = new File(emptyFolder(), `${++copies}.${ending}`);
      const settings = { headers: { 'Cache-Control': 'no-cache' }, signal: closing.signal };
      await File.downloadFileAsync(encodedOnce(address), file, settings);
      if (closing.signal.aborted) forget();
      else setLocal(file.uri);
    };
    load().catch(() => closing.signal.aborted || onFailed());
    return () => {
      closing.abort();
      forget();
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- loaded once an address
  }, [address]);
  return local;
}
