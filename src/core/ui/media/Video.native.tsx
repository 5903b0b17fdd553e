import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { palette } from '../theme/tokens';
import type { MediaProps } from './mediaProps';
import { useLocalCopy } from './useLocalCopy';

const isIPhone = Platform.OS === 'ios';

const endingOf = (name = '') => /\.(\w+)$/.exec(name)?.[1].toLowerCase() ?? 'mp4';

/**
 * A video with its controls. It waits for a tap to play: nobody's voice should come out of a phone by surprise.
 *
 * An iPhone plays only what an ending or a type says to be a video. Files are stored with neither, so it plays a copy.
 */
export function Video({ address, name, onFailed }: MediaProps) {
  const copy = useLocalCopy(isIPhone ? address : undefined, endingOf(name), onFailed);
  const source = isIPhone ? (copy ?? null) : address;
  const player = useVideoPlayer(source);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  useEffect(() => {
    if (status === 'error') onFailed();
  }, [status, onFailed]);
  return (
    <View style={styles.frame}>
      <VideoView player={player} nativeControls contentFit="contain" style={styles.video} />
      {(!source || status === 'loading') && (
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
