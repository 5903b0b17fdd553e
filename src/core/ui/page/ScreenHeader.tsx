/*
 * Draws the bar at the top of a screen, with a left side, a middle and a right side. ScreenHeader
 * and Header each turn their own props into these three slots of Bar, which alone handles the
 * layout and the height of the status bar. ScreenHeader falls back on openDrawer and goBack from
 * the navigation ref, so it needs no navigation prop, while Header calls the one it is given. The
 * menu, back and close buttons all go through IconButton, which gives them their spoken name,
 * least size and pressed look.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, openDrawer } from '../../navigation/navigationRef';
import { Button } from '../basics/Button';
import { Icon, IconFontAwesome } from '../theme/icons';
import { Text } from '../basics/Text';
import { colors, shadows, spacing, touchTarget, type } from '../theme/tokens';

/**
 * All fields are spread onto Button after its type and buttonStyle, so a field with one of those
 * names added here would override them.
 */
export interface HeaderAction {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  loading?: boolean;
}

export interface ScreenHeaderProps {
  /**
   * A string gets the heading style and the subtitle below it. Any other node is drawn as it is,
   * and the subtitle is then not shown.
   */
  title?: ReactNode;
  /** Below the title, such as whose record it is. */
  subtitle?: string;
  /**
   * The two words choose a ready button, and onLeft has an effect only with them. Any other node
   * is drawn as it is and brings its own handler.
   */
  left?: 'drawer' | 'back' | ReactNode;
  /** Instead of opening the drawer or going back one screen. */
  onLeft?: () => void;
  align?: 'center' | 'left';
  /**
   * An action becomes a text button; both it and a node stand before the cross if there is one.
   */
  right?: HeaderAction | ReactNode;
  /** Shows a cross at the right end. */
  onClose?: () => void;
  /** What screen readers call the cross. */
  closeLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * A React element is an object too, but its onPress sits under props, so it fails this test and is
 * drawn as it is. Null has to be ruled out before the in checks, which would throw on it.
 */
const isAction = (right: unknown): right is HeaderAction =>
  typeof right === 'object' && right !== null && 'onPress' in right && 'title' in right;

export function ScreenHeader(props: ScreenHeaderProps) {
  const { title, subtitle, left, onLeft, align = 'center', right, onClose, closeLabel = 'Close', style } = props;
  return (
    <Bar
      style={style}
      align={align}
      left={
        left === 'drawer' ? (
          <MenuButton onPress={onLeft ?? openDrawer} />
        ) : left === 'back' ? (
          <IconButton label="Back" onPress={onLeft ?? goBack}>
            <Icon name="chevron-left" size={32} color={colors.text} />
          </IconButton>
        ) : (
          left
        )
      }
      center={
        typeof title === 'string' ? (
          <>
            <Text
              accessibilityRole="header"
              numberOfLines={3}
              maxFontSizeMultiplier={1.3}
              style={[styles.title, align === 'center' && styles.centred]}
            >
              {title}
            </Text>
            {Boolean(subtitle) && (
              <Text style={[styles.subtitle, align === 'center' && styles.centred]}>{subtitle}</Text>
            )}
          </>
        ) : (
          title
        )
      }
      right={
        <>
          {isAction(right) ? <Button type="clear" buttonStyle={styles.action} {...right} /> : right}
          {onClose && (
            <IconButton label={closeLabel} onPress={onClose}>
              <Icon name="close" size={26} color={colors.text} />
            </IconButton>
          )}
        </>
      }
    />
  );
}

export interface HeaderProps extends ViewProps {
  /**
   * Both steps are optional: without navigation, or without openDrawer on it, a press on the menu
   * button does nothing.
   */
  navigation?: { openDrawer?: () => void };
  /**
   * Null or undefined gives the menu button; false leaves the side empty.
   */
  leftComponent?: ReactNode;
  centerComponent?: ReactNode;
  centerContainer?: StyleProp<ViewStyle>;
  rightComponent?: ReactNode;
}

/** The header of a screen that the drawer opens. */
export function Header({
  navigation,
  leftComponent,
  centerComponent,
  centerContainer,
  rightComponent,
  ...rest
}: HeaderProps) {
  return (
    <Bar
      {...rest}
      align="center"
      left={leftComponent ?? <MenuButton onPress={() => navigation?.openDrawer?.()} />}
      center={centerComponent}
      centerStyle={centerContainer}
      right={rightComponent}
    />
  );
}

/** Opens the side menu. */
export const MenuButton = ({ label = 'Open Menu', onPress }: { label?: string; onPress: () => void }) => (
  <IconButton label={label} onPress={onPress}>
    <IconFontAwesome name="bars" size={26} color={colors.text} />
  </IconButton>
);

export function IconButton({
  label,
  onPress,
  disabled,
  children,
}: {
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  children: ReactNode;
}) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.iconButton, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

interface BarProps extends ViewProps {
  align: 'center' | 'left';
  left?: ReactNode;
  center?: ReactNode;
  centerStyle?: StyleProp<ViewStyle>;
  right?: ReactNode;
}

/**
 * An empty left side is dropped only when the title is aligned left. With a centred title both
 * sides stay at least touchTarget wide, so one button at the left and none at the right still
 * leave the title in the middle; sides of unequal width shift it.
 */
function Bar({ align, left, center, centerStyle, right, style, ...rest }: BarProps) {
  // The inset goes into the minimum height as well as the padding, because minHeight includes
  // padding. With an inset of 24 the bar is at least 89 high, which leaves 65 below the status
  // bar. The caller's style comes last and can override both.
  const { top } = useSafeAreaInsets();
  return (
    <View {...rest} style={[styles.bar, { paddingTop: top, minHeight: 65 + top }, style]}>
      {(left || align === 'center') && <View style={[styles.side, align === 'center' && styles.even]}>{left}</View>}
      <View style={[styles.center, centerStyle]}>{center}</View>
      <View style={[styles.side, styles.right, align === 'center' && styles.even]}>{right}</View>
    </View>
  );
}

/**
 * The zIndex keeps the bar's shadow above the content that follows, whose background would
 * otherwise be painted over it.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: '#E0E0E0',
    backgroundColor: colors.surface,
    boxShadow: shadows.resting,
    zIndex: 1,
  },
  side: { flexDirection: 'row', alignItems: 'center' },
  even: { minWidth: touchTarget },
  right: { justifyContent: 'flex-end' },
  center: { flex: 1, justifyContent: 'center', padding: spacing.xs },
  title: type.heading,
  subtitle: { ...type.label, color: colors.textSoft },
  centred: { textAlign: 'center' },
  action: { paddingHorizontal: spacing.sm },
  iconButton: { minWidth: touchTarget, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
