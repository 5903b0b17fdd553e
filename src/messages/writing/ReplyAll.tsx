import { Keyboard, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { alertDialog, colors, fieldStyles, layout, ScreenHeader, TextInput } from '../../core/ui';
import { LineOf, Messagerecipientscomponent, NameChip } from '../people/Messagerecipientscomponent';
import { peopleIn } from '../recipients';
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
  startState() {
    const { selectedStaffToBeNotified: to, selectedCCStaffToBeNotified: cc } = this.thread.RecepientsContext ?? {};
    return { staffSelectedTO: peopleIn(to), staffSelectedCC: peopleIn(cc) };
  }
  private get thread(): MessageThread {
    return this.params.singleMessage ?? ({} as MessageThread);
  }

  updateStaffTO(staffSelectedTO: Recipient[]) {
    this.setState({ staffSelectedTO });
  }
  updateStaffCC(staffSelectedCC: Recipient[]) {
    this.setState({ staffSelectedCC });
  }

  sendCommentReplyAll() {
    Keyboard.dismiss();
    if (!this.state.message) return alertDialog('Please add Message');
    const { staffSelectedTO: to, staffSelectedCC: cc } = this.state;
    void this.sendToAll(this.thread, { to, cc, bcc: [] }, this.params.isPrivate === true);
  }

  render() {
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
