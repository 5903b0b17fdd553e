import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CachedImage, radius } from '../../core/ui';

/** An announcement's pictures, one beside the other. */
export function ImageCarousel({ imagesData = [] }: { imagesData?: readonly { imageUrl: string }[] }) {
  const window = useWindowDimensions();
  const [height] = useState(() => Math.floor(window.height / 1.75));
  const [width, setWidth] = useState(0);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
        {imagesData.map(({ imageUrl }, index) => (
          <CachedImage
            key={index}
            source={{ uri: imageUrl }}
            resizeMode="contain"
            accessibilityLabel={`Picture ${index + 1} of ${imagesData.length}`}
            style={[styles.picture, { width, height }]}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ picture: { borderRadius: radius.md, backgroundColor: '#e2e4e5' } });
