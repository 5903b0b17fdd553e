import { Linking, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { fromMarkers, hasTags } from '../../markup';
import { Text } from '../basics/Text';
import { colors, fonts, type } from '../theme/tokens';
import { richText, type Run } from './richText';

interface RichTextProps {
  html: string;
  style?: StyleProp<TextStyle>;
}

/** A short text with markup as one paragraph of the app's own text. */
function RichText({ html, style }: RichTextProps) {
  return (
    <Text style={style}>
      {richText(html).map((run, index) => (
        <Text key={index} style={lookOf(run)} {...(run.link ? linkTo(run.link) : {})}>
          {run.text}
        </Text>
      ))}
    </Text>
  );
}

const linkTo = (address: string) => ({
  accessibilityRole: 'link' as const,
  onPress: () => void Linking.openURL(address).catch(() => console.log('No app for the link')),
});

const lookOf = ({ bold, italic, struck, underlined, link }: Run) => [
  bold && styles.bold,
  italic && styles.italic,
  underlined && styles.underlined,
  struck && styles.struck,
  link !== undefined && styles.link,
];

/** Draws markup where the text holds any, else the text as it is. */
export function HtmlOrTextRenderer({ content, style }: { content?: string | null; style?: StyleProp<TextStyle> }) {
  if (!content) return null;
  return hasTags(content) ? <RichText html={content} style={style} /> : <Text style={style}>{content}</Text>;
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
  return <RichText html={fromMarkers(showMsg).replace(/\r?\n/g, '<br>')} style={[styles.message, msgStyle]} />;
}

const styles = StyleSheet.create({
  message: type.body,
  bold: { fontFamily: fonts.bold },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  link: { color: colors.accent },
});
