import type { ComponentProps } from 'react';
import { Linking, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { fromMarkers, hasTags } from '../../markup';
import { Text } from '../basics/Text';
import { colors, fonts, type } from '../theme/tokens';
import { useItalics } from '../theme/useAppFonts';
import { richText, type Run } from './textRuns';

interface RichTextProps {
  html: string;
  keepsLines?: boolean;
  numberOfLines?: number;
  allowFontScaling?: boolean;
  style?: StyleProp<TextStyle>;
}

/** A short text with markup as one paragraph of the app's own text. */
function RichText({ html, keepsLines, ...rest }: RichTextProps) {
  // A text that may be cut is a preview: a tap on it leads to the whole, not to an address in it.
  const hasLinks = rest.numberOfLines === undefined;
  const runs = richText(html, keepsLines).map((run) => (hasLinks ? run : { ...run, link: undefined }));
  return (
    <Text {...rest}>
      {runs.map((run, index) => {
        const Words = run.italic ? ItalicText : Text;
        return (
          <Words key={index} style={lookOf(run)} {...(run.link ? linkTo(run.link) : {})}>
            {run.text}
          </Words>
        );
      })}
    </Text>
  );
}

/** iPhones slant no letters by themselves: these come from a font of their own, which has its slant already. */
function ItalicText({ style, ...rest }: ComponentProps<typeof Text>) {
  const isBold = StyleSheet.flatten(style).fontFamily === fonts.bold;
  const fontFamily = isBold ? fonts.boldItalic : fonts.italic;
  return <Text {...rest} style={[style, useItalics() ? { fontFamily } : styles.slanted]} />;
}

const linkTo = (address: string) => ({
  accessibilityRole: 'link' as const,
  onPress: () => void Linking.openURL(address).catch(() => console.log('No app for the link')),
});

const lookOf = ({ bold, struck, underlined, link }: Run) => [
  bold && styles.bold,
  underlined && styles.underlined,
  struck && styles.struck,
  link !== undefined && styles.link,
];

interface TextProps {
  content?: string | null;
  /** Markup throughout, as in messages: its references are read, and lines typed in a paragraph stay lines. */
  isMessage?: boolean;
  numberOfLines?: number;
  allowFontScaling?: boolean;
  style?: StyleProp<TextStyle>;
}

/** Draws markup where the text holds any, else the text as it is. */
export function HtmlOrTextRenderer({ content, isMessage = false, ...rest }: TextProps) {
  if (!content) return null;
  if (!isMessage && !hasTags(content)) return <Text {...rest}>{content}</Text>;
  return <RichText html={content} keepsLines={isMessage} {...rest} />;
}

/** A comment or message: HTML, and pairs of "*", "_" and "~" for bold, italic and struck-through text. */
export function Richtextviewercomponent({
  showMsg,
  msgStyle,
}: {
  showMsg?: string | null;
  msgStyle?: StyleProp<TextStyle>;
}) {
  if (!showMsg) return null;
  return <RichText keepsLines html={fromMarkers(showMsg)} style={[styles.message, msgStyle]} />;
}

const styles = StyleSheet.create({
  message: type.body,
  bold: { fontFamily: fonts.bold },
  slanted: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  link: { color: colors.accent },
});
