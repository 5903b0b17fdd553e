import type { ReactNode } from 'react';
import {
  type DimensionValue,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../basics/Button';
import { DragPanel } from './DragPanel';
import { ModalLayer } from './ModalLayer';
import { Text } from '../basics/Text';
import { colors, radius, spacing, type } from '../theme/tokens';

export interface SheetProps {
  open: boolean;
  title?: string;
  /** At the right of the title; "Close" when not given. */
  action?: ReactNode;
  closeTitle?: string;
  /** As high as what it holds when not given, up to most of the screen. Half a screen is never too low for a list. */
  height?: DimensionValue | 'half';
  /** Only what the sheet itself offers closes it: not a tap outside, nor the back button. */
  stays?: boolean;
  /** Can be drawn down by a handle. */
  handle?: boolean;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A panel that rises from the bottom. "Close", a tap outside and the back button all call `onClose`. */
export function Sheet(props: SheetProps) {
  const {
    open,
    title,
    action,
    closeTitle = 'Close',
    height,
    stays = false,
    handle = false,
    onClose,
    style,
    children,
  } = props;
  const window = useWindowDimensions();
  const { bottom, left, right } = useSafeAreaInsets();
  return (
    <ModalLayer open={open} place="bottom" animation="slide" onClose={stays ? undefined : onClose}>
      <DragPanel
        role="dialog"
        aria-label={title}
        onDrawnDown={handle ? onClose : undefined}
        style={[
          styles.panel,
          { width: window.width - left - right, maxHeight: window.height * 0.88, paddingBottom: bottom + spacing.lg },
          height !== undefined && { height: height === 'half' ? Math.max(250, window.height / 2) : height },
          style,
        ]}
      >
        <View style={styles.header}>
          <Text accessibilityRole="header" style={[styles.title, { flexBasis: 100 * window.fontScale }]}>
            {title}
          </Text>
          {action ?? <Button type="clear" title={closeTitle} onPress={onClose} buttonStyle={styles.close} />}
        </View>
        {children}
      </DragPanel>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  panel: {
    // With the keyboard open there is less room than the panel asks for.
    flexShrink: 1,
    maxWidth: 640,
    alignSelf: 'center',
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  header: {
    minHeight: 56,
    flexDirection: 'row',
    // With large letters the buttons go below the title.
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'flex-end',
    paddingLeft: spacing.lg,
    paddingRight: spacing.xs,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  title: { ...type.heading, flexGrow: 1, flexShrink: 1 },
  close: { paddingHorizontal: spacing.md },
});
