import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { transfer } from '../../files/transfer';
import { palette } from '../theme/tokens';
import type { MediaProps } from './mediaProps';

/**
 * The browser's own viewer. Files are stored without a type, so it would save them instead; and said to be a PDF, a
 * page that is none can run nothing.
 */
export function PdfPages({ address, onFailed }: MediaProps) {
  const [shown, setShown] = useState<string>();
  useEffect(() => {
    let local: string | undefined;
    let isHere = true;
    const load = async () => {
      const bytes = await transfer.bytesOf(address);
      if (!isHere) return;
      // A refusal is no PDF either.
      if (!isPdf(bytes)) return onFailed();
      local = URL.createObjectURL(new Blob([bytes as BlobPart], { type: 'application/pdf' }));
      setShown(local);
    };
    load().catch(() => isHere && onFailed());
    return () => {
      isHere = false;
      if (local) URL.revokeObjectURL(local);
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- loaded once an address
  }, [address]);
  if (!shown) return <ActivityIndicator size="large" color={palette.white} />;
  return <iframe title="PDF" src={shown} style={{ flex: 1, alignSelf: 'stretch', width: '100%', border: 0 }} />;
}

/** The mark stands within the first kilobyte; before it some programs write a few bytes of their own. */
const isPdf = (bytes: Uint8Array) => new TextDecoder('latin1').decode(bytes.slice(0, 1024)).includes('%PDF-');
