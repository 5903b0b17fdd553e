/*
 * Lays a square marker and a close button over whatever camera picture it is given. The children
 * are drawn first, so both stay on top, and the marker's layer lets touches through.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, IconButton, palette, radius, spacing } from '../ui';

/** The marker over the camera's picture, and the way out. */
export function ScannerFrame({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  return (
    <View style={styles.frame}>
      {children}
      <View pointerEvents="none" style={styles.over}>
        <View style={styles.marker} />
      </View>
      <View style={styles.close}>
        <IconButton label="Close scanner" onPress={onClose}>
          <Icon name="close" size={30} color={palette.white} />
        </IconButton>
      </View>
    </View>
  );
}

/**
 * The marker's width is capped at 70% of the frame: in a frame 300 wide it shrinks from 220 to
 * 210. Its height stays 220, so it is no longer square there.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, minHeight: 280, overflow: 'hidden', backgroundColor: palette.black },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  marker: {
    width: 220,
    height: 220,
    maxWidth: '70%',
    borderWidth: 3,
    borderRadius: radius.lg,
    borderColor: palette.green,
  },
  close: {
    position: 'absolute',
    top: spacing.md,
    right: spacing.md,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
