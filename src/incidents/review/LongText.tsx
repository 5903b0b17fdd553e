import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors, Text, type } from '../../core/ui';
import { TextDetailModal } from './TextDetailModal';

const LINES = 3;
const CHARACTERS = 120;

export const isLong = (text: string): boolean => text.length > CHARACTERS || text.split(/\r\n|\r|\n/).length > LINES;

/** The beginning of a text; the whole of it opens in a sheet. */
export function LongText({ title, text }: { title: string; text: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Text numberOfLines={LINES} style={type.body}>
        {text}
      </Text>
      {isLong(text) && (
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
