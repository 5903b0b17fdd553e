/*
 * Draws one announcement as a pressable card: title, category badge where there is one, up to two
 * lines of plain text and the date. It keeps no state of its own. The list passes in the record,
 * the date already written as text and a handler, and a press gives the same record to that
 * handler. A card whose record isn't served yet has a grey ground.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Badge, colors, radius, spacing, Text, tones, type } from '../../core/ui';
import type { SentAnnouncement } from '../types';
import { stripHtml } from './preview';

interface Props {
  item: SentAnnouncement;
  sentDate: string;
  gotoDetail: (item: SentAnnouncement) => void;
}

/**
 * memo compares the three props by reference, so a handler made anew at each draw of the list
 * would have each row drawn again.
 */
export const AnnouncementListItem = memo(function AnnouncementListItem({ item, sentDate, gotoDetail }: Props) {
  const { announcementDetail, announcementCategory, announcementAttachments } = item.announcementDto;
  // An announcement with attachments gets no preview. Tags alone, such as "<br><hr>", strip down
  // to '' and draw no empty line.
  const preview = announcementAttachments?.length ? '' : stripHtml(announcementDetail.description);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => gotoDetail(item)}
      style={({ pressed }) => [styles.card, !item.isServed && styles.unread, pressed && styles.pressed]}
    >
      <View style={styles.top}>
        <Text numberOfLines={2} style={styles.title}>
          {announcementDetail.title}
        </Text>
        {Boolean(announcementCategory?.name) && <Badge label={announcementCategory?.name} {...tones.blue} />}
      </View>
      {preview !== '' && (
        <Text numberOfLines={2} style={styles.preview}>
          {preview}
        </Text>
      )}
      <Text style={styles.date}>Sent Date: {sentDate}</Text>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginTop: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  unread: { backgroundColor: '#F0F0F0' },
  pressed: { backgroundColor: colors.accentSoft },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  title: { ...type.heading, flex: 1 },
  preview: { ...type.body, color: colors.textSoft },
  date: {
    ...type.small,
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    color: colors.textSoft,
  },
});
