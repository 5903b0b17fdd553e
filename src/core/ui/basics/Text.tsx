import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, Text as PlatformText, type TextProps } from 'react-native';
import { colors, fonts } from '../theme/tokens';

/** What has to stand in a text to be drawn. Some servers send a number where a text belongs. */
export const isWords = (content: ReactNode): content is string | number =>
  typeof content === 'string' || typeof content === 'number';

/** A text inside another runs on in the same paragraph and takes its look. */
const InsideText = createContext(false);

export function Text({ style, children, ...rest }: TextProps) {
  const inside = useContext(InsideText);
  const holdsViews = typeof children === 'object' && children !== null;
  return (
    <PlatformText {...rest} style={inside ? style : [styles.text, style]}>
      {holdsViews ? <InsideText.Provider value>{children}</InsideText.Provider> : children}
    </PlatformText>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: fonts.regular, color: colors.text },
});
