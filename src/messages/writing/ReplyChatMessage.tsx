/*
 * Shows the writer and the text of one message as a quote, with a box for the answer below it. No
 * line of recipients is shown, so nobody can be added or taken out here. Typing goes through
 * write() into the state, and sending comes from Answering.
 */
import { StyleSheet, View } from 'react-native';
import { colors, layout, Richtextviewercomponent, ScreenHeader, spacing, Text, type } from '../../core/ui';
import { Answering } from './Answering';
import { MessageBox } from './MessageBox';

/** An answer that quotes the message which it answers. */
export default class ReplyChatMessage extends Answering {
  /**
   * The answer is private and carries the whole quoted message as OriginalMessage, which a comment
   * below a message does not.
   */
  protected readonly isBelow = false;

  override render() {
    const { Name, Details } = this.answered;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          left="back"
          onLeft={this.prevScreen}
          title="Reply To Message"
          right={this.sendButton(this.sendCommentReplyAll)}
        />
        {this.form(
          <>
            <View style={styles.quote}>
              <Text style={type.bodyStrong}>{Name}</Text>
              <Richtextviewercomponent showMsg={Details} />
            </View>
            <MessageBox isPrivate text={this.state.message} onChangeText={this.write} />
          </>,
        )}
        {this.sendWindow()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { ...layout.screen, backgroundColor: colors.surface },
  quote: { gap: spacing.xs, paddingLeft: spacing.md, borderLeftWidth: 2, borderLeftColor: colors.text },
});
