import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { palette } from '../theme/tokens';
import { encodedOnce } from './encodedOnce';
import type { MediaProps } from './mediaProps';

/** A video with its controls. It waits for a tap to play: nobody's voice should come out of a phone by surprise. */
export function Video({ address, onFailed }: MediaProps) {
  const player = useVideoPlayer(Platform.OS === 'ios' ? encodedOnce(address) : address);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  useEffect(() => {
    if (status === 'error') onFailed();
  }, [status, onFailed]);
  return (
    <View style={styles.frame}>
      <VideoView player={player} nativeControls contentFit="contain" style={styles.video} />
      {status === 'loading' && (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.waiting]}>
          <ActivityIndicator size="large" color={palette.white} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignSelf: 'stretch' },
  video: { flex: 1, width: '100%' },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
