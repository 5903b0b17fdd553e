/*
 * Draws the head of a post: photo, name, time and, if given, something at the right end.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthorPhoto, colors, Icon, spacing, Text, type } from '../../core/ui';
import type { ThreadReply } from '../types';

interface Props {
  /**
   * Name and photo are there only once `withPoster` has found the writer in the directory.
   * Otherwise the name line stays empty and the time still shows.
   */
  written: ThreadReply;
  /** As the reader's clocks show it. */
  time: string;
  /** At the right end, such as a menu. */
  action?: ReactNode;
}

/** Who has written something, and when. */
export const Writer = ({ written: { Name, info }, time, action }: Props) => (
  <View style={styles.row}>
    <AuthorPhoto size={40} uri={info?.ImagePath} name={Name} />
    <View style={styles.texts}>
      <Text style={type.bodyStrong}>{Name}</Text>
      <View style={styles.time}>
        <Icon name="calendar-today" size={14} color={colors.textSoft} />
        <Text style={styles.date}>{time}</Text>
      </View>
    </View>
    {action}
  </View>
);

/**
 * `texts` takes all the free width, which pushes the action to the right end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  time: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  date: { ...type.small, color: colors.textSoft },
});
