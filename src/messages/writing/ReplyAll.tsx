/*
 * Answers a conversation with lines of people that the user may change. It opens with the people
 * the thread was handed over with, then asks the board who is in it by now and merges the answer
 * into both lines. At a press of Send the lines are remembered, and they are merged once more with
 * the people known when the message goes out. So neither a colleague's changes nor the user's own
 * are lost.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { alertDialog, colors, fieldStyles, layout, ScreenHeader, TextInput } from '../../core/ui';
import { LineOf, Messagerecipientscomponent, NameChip } from '../people/Messagerecipientscomponent';
import { linesOf, withOwnChanges } from '../recipients';
import type { MessageThread, Recipient } from '../types';
import { MessageBox } from './MessageBox';
import { Writing } from './Writing';

type Params = ScreenProps<{ singleMessage?: MessageThread; isPrivate?: boolean; returnData?: () => void }>;

interface State {
  staffSelectedTO: Recipient[];
  staffSelectedCC: Recipient[];
}

/** An answer to a whole conversation: to all, or a private one, which the board shows to its poster alone. */
export default class ReplyAll extends Writing<Params, State> {
  override startState() {
    const { to, cc } = linesOf(this.thread.RecepientsContext);
    return { staffSelectedTO: [...to], staffSelectedCC: [...cc] };
  }
  override componentDidMount() {
    // The answer may come after the user has changed a line, so it is merged with the line instead
    // of replacing it. Without an answer the lines stay as they were opened.
    this.lookWhoIsIn(this.thread, (before, now) =>
      this.setState(({ staffSelectedTO: to, staffSelectedCC: cc }) => ({
        staffSelectedTO: withOwnChanges(before.to, to, now.to),
        staffSelectedCC: withOwnChanges(before.cc, cc, now.cc),
      })),
    );
  }
  private get thread(): MessageThread {
    // With no thread handed over, its fields read as undefined instead of throwing, and
    // sendToAll() refuses to send because the subject is missing.
    return this.params.singleMessage ?? ({} as MessageThread);
  }

  /** The line may have changed while its people were being chosen. */
  updateStaffTO(chosen: Recipient[], before: readonly Recipient[]) {
    // What the user did is the difference between before, the line the choice started from, and
    // chosen. It is applied to the line as it stands now.
    this.setState(({ staffSelectedTO: now }) => ({ staffSelectedTO: withOwnChanges(before, chosen, now) }));
  }
  updateStaffCC(chosen: Recipient[], before: readonly Recipient[]) {
    this.setState(({ staffSelectedCC: now }) => ({ staffSelectedCC: withOwnChanges(before, chosen, now) }));
  }

  sendCommentReplyAll() {
    Keyboard.dismiss();
    // Only the text is checked at once. Recipients and subject are checked by the refusal in
    // sendToAll(), after the lookup has ended, because the people may still change until then.
    if (!this.state.message) return alertDialog('Please add Message');
    const { staffSelectedTO: to, staffSelectedCC: cc } = this.state;
    // The people known at the press. Compared with the lines on the screen they show what the user
    // changed, even if this.readers is replaced while the message waits.
    const before = linesOf(this.readers);
    // A function and not a value, because sendToAll() calls it anew for the refusal, the body and
    // the receivers of the push.
    const lines = () => {
      const now = linesOf(this.readers);
      // This screen has no line for blind copies, so that list goes out empty.
      return { to: withOwnChanges(before.to, to, now.to), cc: withOwnChanges(before.cc, cc, now.cc), bcc: [] };
    };
    void this.sendToAll(this.thread, lines, this.params.isPrivate === true);
  }

  override render() {
    const { Name, Subject } = this.thread;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          left="back"
          onLeft={this.prevScreen}
          title={this.params.isPrivate ? 'Reply Message' : 'Reply All Message'}
          right={this.sendButton(this.sendCommentReplyAll)}
        />
        {this.form(
          <>
            <View>
              <LineOf title="From">
                <NameChip name={Name} />
              </LineOf>
              <Messagerecipientscomponent
                type="To"
                staffSelected={this.state.staffSelectedTO}
                updateStaff={this.updateStaffTO}
                goToSelectRecipents={this.goToSelectRecipents}
              />
              <Messagerecipientscomponent
                type="Cc"
                staffSelected={this.state.staffSelectedCC}
                updateStaff={this.updateStaffCC}
                goToSelectRecipents={this.goToSelectRecipents}
              />
            </View>
            <LineOf title="Subject">
              <TextInput readOnly placeholder="Subject" value={Subject} style={[fieldStyles.input, styles.subject]} />
            </LineOf>
            <MessageBox isPrivate={this.params.isPrivate} text={this.state.message} onChangeText={this.write} />
          </>,
        )}
        {this.sendWindow()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { ...layout.screen, backgroundColor: colors.surface },
  subject: { flex: 1, borderWidth: 0 },
});
