/*
 * Downloads a PDF to a local copy, shows a spinner until it is there, then hands the copy to the
 * native viewer.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';
import { palette } from '../theme/tokens';
import type { MediaProps } from './mediaProps';
import { useLocalCopy } from './useLocalCopy';

/** A PDF, page below page. Nothing of it stays on the phone. */
export function PdfPages({ address, onFailed }: MediaProps) {
  // Stays undefined after a failed download too: onFailed is then called, and the spinner remains
  // until the owner replaces this.
  const file = useLocalCopy(address, 'pdf', onFailed);
  if (!file) return <ActivityIndicator size="large" color={palette.white} />;
  // The same onFailed also reports a copy that arrived but can't be displayed.
  return <Pdf source={{ uri: file }} trustAllCerts={false} onError={onFailed} style={styles.pages} />;
}

const styles = StyleSheet.create({ pages: { flex: 1, alignSelf: 'stretch', backgroundColor: palette.black } });
