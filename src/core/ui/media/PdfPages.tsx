import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';
import { palette } from '../theme/tokens';
import type { MediaProps } from './mediaProps';

/** The viewer draws from a file of its own, always the same one. */
const FILE = 'shown.pdf';

const forget = () =>
  void BlobUtil.fs.unlink(`${BlobUtil.fs.dirs.CacheDir}/${FILE}`).catch(() => {
    // It never came.
  });

/** A PDF, page below page. Nothing of it stays on the phone. */
export function PdfPages({ address, onFailed }: MediaProps) {
  useEffect(() => forget, []);
  return (
    <Pdf
      source={{ uri: address, cache: false, cacheFileName: FILE, headers: { 'Cache-Control': 'no-cache' } }}
      trustAllCerts={false}
      renderActivityIndicator={() => <ActivityIndicator size="large" color={palette.white} />}
      onError={onFailed}
      style={styles.pages}
    />
  );
}

const styles = StyleSheet.create({ pages: { flex: 1, alignSelf: 'stretch', backgroundColor: palette.black } });
