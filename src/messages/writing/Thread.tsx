/*
 * Shows one message, the replies to it and a single input line to add another. It lays itself out
 * with KeyboardArea and BottomArea instead of form(), so it passes hearRoom on itself and places
 * the list of files on its own. Typed text and chosen files live in the state that Writing keeps,
 * and sending comes from Answering.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  BottomArea,
  colors,
  fieldStyles,
  HtmlOrTextRenderer,
  KeyboardArea,
  layout,
  ScreenHeader,
  spacing,
  Text,
  TextInput,
  type,
} from '../../core/ui';
import { StoredFiles } from '../thread/StoredFiles';
import { Writer } from '../thread/Writer';
import type { ThreadReply } from '../types';
import { Answering } from './Answering';

/** What was said about one message, below it. */
export default class Thread extends Answering {
  protected readonly isBelow = true;
  /**
   * Pictures chosen here are limited to a width of 400, where Writing has 700 by default.
   */
  protected override readonly pictureWidth = 400;

  /**
   * Draws the answered message as well as each of its replies, so a change here shows in both.
   */
  private written(reply: ThreadReply) {
    return (
      <View style={styles.written}>
        <Writer written={reply} time={this.postedOn(reply)} />
        <HtmlOrTextRenderer isMessage content={reply.Details} style={type.body} />
        <StoredFiles names={reply.Attachments} />
      </View>
    );
  }

  override render() {
    // May be missing, and then neither the count nor the list is drawn. An empty list still gives
    // a count of 0.
    const { CommentReplies: replies } = this.answered;
    // In a low window the chosen files move from the bar into the scrolled part, which leaves the
    // bar to the buttons and the input. Without hearRoom this would stay unset and the files would
    // remain in the bar.
    const { isLow } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          left="back"
          onLeft={this.prevScreen}
          title={this.thread.Subject}
          right={this.sendButton(this.sendCommentReplyAll)}
        />
        <KeyboardArea onRoom={this.hearRoom}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={layout.column}>
            {this.written(this.answered)}
            {replies && <Text style={styles.count}>{replies.length} Replies</Text>}
            {replies?.map((reply, index) => (
              <View key={index}>{this.written(reply)}</View>
            ))}
            {isLow && this.files()}
          </ScrollView>
          <BottomArea>
            <View style={styles.bar}>
              {!isLow && this.files()}
              {this.fileButtons()}
              <TextInput
                placeholder="Type to comment"
                value={this.state.message ?? ''}
                onChangeText={this.write}
                style={fieldStyles.input}
              />
            </View>
          </BottomArea>
        </KeyboardArea>
        {this.sendWindow()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { ...layout.screen, backgroundColor: colors.surface },
  written: { gap: spacing.sm, padding: spacing.lg, borderBottomWidth: 1, borderBottomColor: colors.border },
  count: {
    ...type.bodyStrong,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    backgroundColor: colors.background,
  },
  bar: { gap: spacing.md },
});
