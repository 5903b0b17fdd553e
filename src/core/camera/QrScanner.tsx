/*
 * Shows the back camera within the scanner frame and hands each QR code it detects to the shared
 * read handling, which decides whether the caller hears of it.
 */
import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';
import { alertDialog } from '../ui';
import { ScannerFrame } from './ScannerFrame';
import { type QrScannerProps, useReads } from './scanning';

/** Ask for the camera (`askForCamera`) before drawing it. */
export function QrScanner(props: QrScannerProps) {
  const read = useReads(props);
  // A camera that fails to mount leaves nothing to scan, so the scanner closes after telling why.
  const failed = () => {
    alertDialog('Camera not available on this device');
    props.onClose();
  };
  return (
    <ScannerFrame onClose={props.onClose}>
      <CameraView
        style={StyleSheet.absoluteFill}
        facing="back"
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        onBarcodeScanned={({ data }) => read(data)}
        onMountError={failed}
      />
    </ScannerFrame>
  );
}
