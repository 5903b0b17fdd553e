import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
} from 'react-native';
import { actionSheet } from './dialogs';
import { touchTarget } from '../theme/tokens';

export interface OptionMenuProps {
  /** The last entry only closes the menu. */
  options: readonly string[];
  /** Which record they are for, as `whichOne` says it. */
  about?: string;
  /** What each option does. */
  actions: readonly ((() => void) | null | undefined)[];
  destructiveIndex?: number;
  button?: ImageSourcePropType;
  buttonStyle?: StyleProp<ImageStyle>;
  customButton?: ReactNode;
  accessibilityLabel?: string;
}

/** A button that opens a menu. Where there is nothing to choose there is no button, but on iPhones. */
export function OptionMenu(props: OptionMenuProps) {
  const { options, actions, destructiveIndex = -1, button, buttonStyle, customButton } = props;
  if (options.length < 2 && Platform.OS !== 'ios') return null;
  const open = async () => {
    const picked = await actionSheet({
      options: options.slice(0, -1),
      about: props.about,
      cancel: options.at(-1),
      destructive: Number.isInteger(destructiveIndex) && destructiveIndex >= 0 ? destructiveIndex : undefined,
    });
    if (picked !== undefined) actions[picked]?.();
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel ?? 'More options'}
      aria-haspopup="menu"
      onPress={open}
      style={styles.trigger}
    >
      {button ? <Image source={button} style={buttonStyle} /> : customButton}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  trigger: { minWidth: touchTarget, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
});
