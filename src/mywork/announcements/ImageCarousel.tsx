/*
 * Shows pictures as pages, each fitted whole into a box as wide as its page and of one fixed
 * height.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { CachedImage, Pager, radius } from '../../core/ui';

/** An announcement's pictures. Their size stays when the phone is turned. */
export function ImageCarousel({ imagesData = [] }: { imagesData?: readonly { imageUrl: string }[] }) {
  const window = useWindowDimensions();
  // The function runs at the first draw only, so later values of window.height don't reach it. A
  // window 800 high gives 457.
  const [height] = useState(() => Math.floor(window.height / 1.75));
  return (
    <Pager
      items={imagesData}
      keyOf={(_picture, index) => String(index)}
      renderPage={({ imageUrl }, index) => (
        <CachedImage
          source={{ uri: imageUrl }}
          resizeMode="contain"
          accessibilityLabel={`Picture ${index + 1}`}
          style={[styles.picture, { height }]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', borderRadius: radius.md, backgroundColor: '#e2e4e5' },
});
