/*
 * Shows items as pages of equal width in a sideways scroll view, with arrows and a count below
 * when there are several. The scroll position is the source of truth: an arrow merely starts a
 * scroll, and the scroll events then set the page, just as they do after a swipe. All pages are
 * drawn at once, and those not in view are hidden from screen readers.
 */
import { type ReactElement, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../basics/Text';
import { IconButton } from '../page/ScreenHeader';
import { Icon } from '../theme/icons';
import { colors, type } from '../theme/tokens';

interface Props<Item> {
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  renderPage: (item: Item, index: number) => ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** One page beside the other, turned by swiping or by the arrows below. */
export function Pager<Item>({ items, keyOf, renderPage, style }: Props<Item>) {
  const list = useRef<ScrollView>(null);
  // Zero until the first layout. Scroll events are ignored until then, as dividing by it would
  // give no page number.
  const [width, setWidth] = useState(0);
  // The nearest page while scrolling: at a width of 400, an offset of 590 gives page 1 and 610
  // gives page 2.
  const [turnedTo, setTurnedTo] = useState(0);
  // The list may have shrunk since: 4 with three items left becomes 2. Without items it is -1,
  // which is never shown because the foot needs two.
  const page = Math.min(turnedTo, items.length - 1);
  const turn = (to: number) => list.current?.scrollTo({ x: to * width, animated: true });
  return (
    <View style={style} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={list}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => width > 0 && setTurnedTo(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {items.map((item, index) => (
          <View key={keyOf(item, index)} aria-hidden={index !== page} style={{ width }}>
            {renderPage(item, index)}
          </View>
        ))}
      </ScrollView>
      {items.length > 1 && (
        <View style={styles.foot}>
          <IconButton label="Previous page" disabled={page === 0} onPress={() => turn(page - 1)}>
            <Icon name="chevron-left" size={30} color={page === 0 ? colors.borderStrong : colors.accent} />
          </IconButton>
          <Text aria-live="polite" style={styles.place}>
            {page + 1} of {items.length}
          </Text>
          <IconButton label="Next page" disabled={page === items.length - 1} onPress={() => turn(page + 1)}>
            <Icon
              name="chevron-right"
              size={30}
              color={page === items.length - 1 ? colors.borderStrong : colors.accent}
            />
          </IconButton>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  place: { ...type.label, minWidth: 64, textAlign: 'center', color: colors.textSoft },
});
