import { useRef } from 'react';
import { Vibration } from 'react-native';
import { isAlertOpen } from '../ui';

export interface QrScannerProps {
  onRead: (text: string) => void;
  onClose: () => void;
  /** Reads nothing meanwhile: something lies over it, or the last code is still looked up. */
  resting?: boolean;
  /** How long the scanner rests after a read, in milliseconds. */
  pause?: number;
}

/** Passes a read on once; a code stays before the camera for many pictures, also when the rest is over. */
export function useReads({ onRead, resting = false, pause = 4000 }: QrScannerProps): (text: string) => void {
  const readAt = useRef(-Infinity);
  return (text) => {
    const isPaused = Date.now() - readAt.current < pause;
    const isCovered = resting || isAlertOpen();
    if (isPaused && !isCovered) return;
    readAt.current = Date.now();
    if (isCovered) return;
    Vibration.vibrate();
    onRead(text);
  };
}
