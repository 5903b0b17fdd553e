/*
 * Plays a video in the browser's own element, with a spinner laid over it until the browser can
 * start. The address is set from an effect, when the element and its handlers are in place.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { palette } from '../theme/tokens';
import type { MediaProps } from './mediaProps';

/** The browser's own player. */
export function Video({ address, onFailed }: MediaProps) {
  const [isLoading, setLoading] = useState(true);
  // Filled before effects run, so the effect below finds the element on the first pass.
  const video = useRef<HTMLVideoElement>(null);
  // Only now: what it tells before it is on the page is heard by nobody.
  useEffect(() => {
    if (video.current) video.current.src = address;
  }, [address]);
  // The spinner lets presses through, so the controls beneath it can be used while it turns.
  return (
    <View style={styles.frame}>
      <video
        ref={video}
        controls
        onCanPlay={() => setLoading(false)}
        onError={onFailed}
        style={{ width: '100%', height: '100%', objectFit: 'contain' }}
      />
      {isLoading && (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.waiting]}>
          <ActivityIndicator size="large" color={palette.white} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignSelf: 'stretch' },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
