import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors, Text, type } from '../../core/ui';
import { TextDetailModal } from './TextDetailModal';

const LINES = 3;
const CHARACTERS = 120;

export const isLong = (text: string, lines = LINES): boolean =>
  text.length > CHARACTERS || text.split(/\r\n|\r|\n/).length > lines;

interface Props {
  title: string;
  text: string;
  /** How many stand there before it is cut. */
  lines?: number;
}

/** The beginning of a long text; the whole of it opens in a sheet. Others are never cut: nothing would open them. */
export function LongText({ title, text, lines = LINES }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Text numberOfLines={isLong(text, lines) ? lines : undefined} style={type.body}>
        {text}
      </Text>
      {isLong(text, lines) && (
        <Pressable accessibilityRole="button" onPress={() => setOpen(true)} style={styles.more}>
          <Text style={styles.link}>See More</Text>
        </Pressable>
      )}
      <TextDetailModal visible={isOpen} data={{ title, description: text }} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  more: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  link: { ...type.label, color: colors.accent },
});
