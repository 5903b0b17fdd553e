/*
 * Scans QR codes in a web page by copying the camera's video to a canvas at intervals and decoding
 * the pixels. One effect owns the stream and the timer for as long as the scanner is mounted, and
 * a ref gives it the current callbacks.
 */
import jsQR from 'jsqr';
import { useEffect, useRef } from 'react';
import { alertDialog } from '../ui';
import { ScannerFrame } from './ScannerFrame';
import { type QrScannerProps, useReads } from './scanning';

/** Often enough to feel at once, seldom enough to leave the page free. */
const EVERY = 150;
/** A code needs no finer picture. */
const WIDTH = 640;

/** Reads codes within the page: a browser's own reader is missing in most of them. */
export function QrScanner(props: QrScannerProps) {
  const { onClose } = props;
  const video = useRef<HTMLVideoElement>(null);
  const read = useReads(props);
  const latest = useRef({ read, onClose });
  // Runs after every render, so the long-lived effect below calls the newest callbacks without
  // restarting the camera.
  useEffect(() => {
    latest.current = { read, onClose };
  });

  useEffect(() => {
    let stream: MediaStream | undefined;
    let closed = false;
    const canvas = document.createElement('canvas');
    const look = () => {
      const shown = video.current;
      const context = canvas.getContext('2d', { willReadFrequently: true });
      // Until the video has its first data its width is 0, which would also break the division
      // below.
      if (!shown?.videoWidth || !context) return;
      canvas.width = Math.min(WIDTH, shown.videoWidth);
      // Keeps the proportions: a picture of 1280 by 720 is read at 640 by 360.
      canvas.height = Math.round((canvas.width * shown.videoHeight) / shown.videoWidth);
      context.drawImage(shown, 0, 0, canvas.width, canvas.height);
      const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
      const code = jsQR(data, width, height, { inversionAttempts: 'dontInvert' });
      if (code?.data) latest.current.read(code.data);
    };
    const stop = () => stream?.getTracks().forEach((track) => track.stop());
    const start = async () => {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      // Permission may be granted after the scanner has gone; the cleanup had no stream to stop
      // then, so it is stopped here.
      if (closed || !video.current) return stop();
      video.current.srcObject = stream;
      await video.current.play();
    };
    start().catch(() => {
      // A failure after closing concerns nobody, so it neither alerts nor closes again.
      if (closed) return;
      alertDialog('Camera not available on this device');
      latest.current.onClose();
    });
    const timer = setInterval(look, EVERY);
    return () => {
      closed = true;
      clearInterval(timer);
      stop();
    };
  }, []);

  return (
    <ScannerFrame onClose={onClose}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </ScannerFrame>
  );
}
