/*
 * Shows one picture over the whole screen, fitted in or enlarged, and offers a picture for a page
 * that opens this view. `ViewablePicture` owns the open flag, `PictureViewer` supplies the layer,
 * and `Viewer` keeps the shape, the zoom and the failure. The layer draws nothing while closed, so
 * `Viewer` is mounted anew at each opening: it starts fitted in and tries a failed picture again.
 * Two nested scroll views, one for each direction, move an enlarged picture about.
 */
import type { ImageProps } from 'expo-image';
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CachedImage, type CachedImageProps } from '../basics/CachedImage';
import { Text } from '../basics/Text';
import { IconButton } from '../page/ScreenHeader';
import { Icon } from '../theme/icons';
import { palette, spacing, type } from '../theme/tokens';
import { ModalLayer } from './ModalLayer';

interface PictureViewerProps {
  open: boolean;
  source?: ImageProps['source'];
  title?: string;
  /** Said when it can't be shown. */
  failure?: string;
  onClose: () => void;
}

/**
 * Times the fitted size, not the picture's own size in pixels.
 */
const ENLARGED = 2.5;

/** One picture over the whole screen. A tap enlarges it, to be moved about; the next one fits it in again. */
export function PictureViewer({ open, source, title = 'Picture', failure, onClose }: PictureViewerProps) {
  return (
    <ModalLayer open={open} place="full" backdropColor={palette.black} onClose={onClose}>
      <Viewer source={source} title={title} failure={failure} onClose={onClose} />
    </ModalLayer>
  );
}

function Viewer({
  source,
  title,
  failure = 'The picture could not be loaded.',
  onClose,
}: Omit<PictureViewerProps, 'open'>) {
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // A square until `onLoad` reports the real size. Neither side may be 0, because the scale
  // divides by both; `onLoad` therefore puts 1 in place of a 0.
  const [shape, setShape] = useState({ width: 1, height: 1 });
  const [enlarged, setEnlarged] = useState(false);
  const [failed, setFailed] = useState(false);
  // Both scroll views are centred anew whenever their content changes size, by scrolling past half
  // of what sticks out: content 1000 wide in a room of 400 goes to x = 300.
  const across = useRef<ScrollView>(null);
  const down = useRef<ScrollView>(null);
  // What the safe area and the header leave over. A window of 400 by 800 with insets of 40 and 20
  // leaves 400 by 684.
  const room = { width: window.width, height: window.height - top - bottom - HEADER };
  // The smaller ratio wins, so that both sides fit. A picture of 2000 by 1000 in a room of 400 by
  // 684 gets min(0.2, 0.684) = 0.2 and is drawn 400 by 200, or 1000 by 500 when enlarged. One
  // smaller than the room is scaled up the same way.
  const scale = Math.min(room.width / shape.width, room.height / shape.height) * (enlarged ? ENLARGED : 1);
  const picture = { width: shape.width * scale, height: shape.height * scale };
  return (
    <View role="dialog" aria-label={title} style={{ flex: 1, paddingTop: top, paddingBottom: bottom }}>
      <View style={styles.header}>
        <Text numberOfLines={1} accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <IconButton label="Close picture" onPress={onClose}>
          <Icon name="close" size={28} color={palette.white} />
        </IconButton>
      </View>
      {failed ? (
        <Text role="alert" style={styles.failure}>
          {failure}
        </Text>
      ) : (
        <ScrollView
          ref={down}
          contentContainerStyle={[styles.frame, { minHeight: room.height }]}
          onContentSizeChange={(_, height) =>
            down.current?.scrollTo({ y: (height - room.height) / 2, animated: false })
          }
        >
          <ScrollView
            ref={across}
            horizontal
            style={styles.row}
            contentContainerStyle={[styles.frame, { minWidth: room.width }]}
            onContentSizeChange={(width) => across.current?.scrollTo({ x: (width - room.width) / 2, animated: false })}
          >
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={title}
              accessibilityHint={enlarged ? 'Fits the picture in' : 'Enlarges the picture'}
              onPress={() => setEnlarged(!enlarged)}
            >
              <CachedImage
                source={source}
                resizeMode="contain"
                onLoad={(event) => setShape({ width: event.source.width || 1, height: event.source.height || 1 })}
                onError={() => setFailed(true)}
                style={picture}
              />
            </Pressable>
          </ScrollView>
        </ScrollView>
      )}
    </View>
  );
}

/** A picture in a page that opens over the whole screen. */
export function ViewablePicture({ title, ...picture }: CachedImageProps & { title?: string }) {
  const [open, setOpen] = useState(false);
  // `source` wins over `uri`. With neither, the button is disabled and the viewer can't be opened.
  const source = picture.source ?? picture.uri;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title ?? 'Picture'}
        accessibilityHint="Opens it over the whole screen"
        disabled={!source}
        onPress={() => setOpen(true)}
      >
        <CachedImage {...picture} />
      </Pressable>
      <PictureViewer open={open} source={source} title={title} onClose={() => setOpen(false)} />
    </>
  );
}

/**
 * Both the header's height and what `Viewer` takes off the room, so the two can't drift apart. It
 * may stand below the components because they read it only when they are drawn, after the module
 * has loaded.
 */
const HEADER = 56;

const styles = StyleSheet.create({
  header: { height: HEADER, flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.lg },
  title: { ...type.heading, flex: 1, color: palette.white },
  frame: { alignItems: 'center', justifyContent: 'center' },
  row: { flexGrow: 0 },
  failure: { ...type.body, padding: spacing.xxl, textAlign: 'center', color: palette.white },
});
