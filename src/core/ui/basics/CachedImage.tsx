/*
 * Shows an expo-image picture in a box, with a spinner over it while it loads. The caller's
 * `style` sizes the box and the picture fills it.
 */
import { Image, type ImageProps } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export interface CachedImageProps extends Omit<ImageProps, 'style' | 'source'> {
  source?: ImageProps['source'];
  uri?: string;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'center';
}

/**
 * Translates React Native's names for fitting into those of expo-image: `stretch` becomes `fill`,
 * and `center` becomes `none`, which leaves the picture unscaled.
 */
const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' } as const;

/** A picture kept on disk and in memory, so that one already fetched is not fetched again. */
export function CachedImage({ source, uri, style, resizeMode = 'cover', ...rest }: CachedImageProps) {
  // Starts as true so that the spinner is there from the first render, before `onLoadStart` has
  // come.
  const [loading, setLoading] = useState(true);
  // `source` wins over `uri`. With neither, this is `null`, which also keeps the spinner away, as
  // no load would end it.
  const shown = source ?? (uri ? { uri } : null);
  return (
    <View style={[styles.box, style as StyleProp<ViewStyle>]}>
      <Image
        contentFit={fits[resizeMode]}
        cachePolicy="memory-disk"
        accessible={Boolean(rest.accessibilityLabel)}
        {...rest}
        source={shown}
        style={styles.picture}
        onLoadStart={() => {
          setLoading(true);
          rest.onLoadStart?.();
        }}
        onLoadEnd={() => {
          setLoading(false);
          rest.onLoadEnd?.();
        }}
      />
      {loading && shown !== null && <ActivityIndicator size="small" color="black" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
