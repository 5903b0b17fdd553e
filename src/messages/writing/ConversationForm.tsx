/** The form of a new conversation: written anew, or made of one that is passed on. */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Change, ScreenProps } from '../../base/screenBase';
import type { ScreenState } from '../../base/screenState';
import { alertDialog, Checkbox, colors, fieldStyles, layout, ScreenHeader, TextInput } from '../../core/ui';
import { Messagerecipientscomponent } from '../people/Messagerecipientscomponent';
import type { Recipient } from '../types';
import { Writing } from './Writing';

/**
 * What message holds depends on the subclass: plain text in ComposeMessage, HTML in Forwarding.
 * Its content() has to turn that into the HTML which is sent.
 */
export interface FormState {
  staffSelectedTO: Recipient[];
  staffSelectedCC: Recipient[];
  staffSelectedBCC: Recipient[];
  subject: string;
  message: string;
  allowRecipentsToAddOther: boolean;
}
/**
 * startState() copies the outer object alone, so the three arrays are shared by the forms that
 * start from it. Put a new array in place of one of these, and never push into it.
 */
const EMPTY: FormState = {
  staffSelectedTO: [],
  staffSelectedCC: [],
  staffSelectedBCC: [],
  subject: '',
  message: '',
  allowRecipentsToAddOther: false,
};

export abstract class ConversationForm<Params = object> extends Writing<ScreenProps<Params>, FormState> {
  protected abstract readonly title: string;
  /** Of the lines, the blind copy has only the first. */
  protected readonly hasCopies: boolean = true;

  override startState() {
    return { ...EMPTY };
  }
  /**
   * update() knows the fields of the screen, the board and Writing, but not FormState. The cast
   * lets the form's fields through, while this signature still checks their names and types.
   */
  private change(change: Change<FormState>) {
    this.update(change as Change<ScreenState>);
  }

  /** The message as HTML, and files that it carries besides the new ones. */
  protected abstract content(): { text: string; carried?: string[] };
  /**
   * Writes to state.message through write(), in the format that content() of the same class reads.
   */
  protected abstract writingArea(): ReactElement;

  updateStaffTO(staffSelectedTO: Recipient[]) {
    this.change({ staffSelectedTO });
  }
  updateStaffCC(staffSelectedCC: Recipient[]) {
    this.change({ staffSelectedCC });
  }
  updateStaffBCC(staffSelectedBCC: Recipient[]) {
    this.change({ staffSelectedBCC });
  }
  changeSubject(subject: string) {
    this.change({ subject });
  }
  toggleAllowRecipentsToAddOther() {
    // Takes the old value from the state that is being changed, so two quick presses cancel each
    // other out.
    this.change(({ allowRecipentsToAddOther }) => ({ allowRecipentsToAddOther: !allowRecipentsToAddOther }));
  }

  sendMessage() {
    const { staffSelectedTO: to, staffSelectedCC: cc, staffSelectedBCC: bcc, subject, message } = this.state;
    // Somebody in Cc or Bcc alone is not enough. A forwarded conversation has an empty message
    // until its text is built, so a press that comes too early ends here as well.
    if (to.length === 0 || !subject || !message) return alertDialog('Incomplete data!');
    const { text, carried } = this.content();
    // For a new message carried is undefined, and sendThread() takes an empty list instead.
    // Nothing waits for the result here, as the save window tells it.
    void this.sendThread({ to, cc, bcc, subject, text, othersMayAdd: this.state.allowRecipentsToAddOther }, carried);
  }

  /**
   * Without copies the Cc and Bcc lists keep the empty value they started with, and sendMessage()
   * passes them on like that.
   */
  private recipients() {
    const { goToSelectRecipents } = this;
    return (
      <View>
        <Messagerecipientscomponent
          type="To"
          filters
          staffSelected={this.state.staffSelectedTO}
          updateStaff={this.updateStaffTO}
          goToSelectRecipents={goToSelectRecipents}
        />
        {this.hasCopies && (
          <>
            <Messagerecipientscomponent
              type="Cc"
              staffSelected={this.state.staffSelectedCC}
              updateStaff={this.updateStaffCC}
              goToSelectRecipents={goToSelectRecipents}
            />
            <Messagerecipientscomponent
              type="Bcc"
              staffSelected={this.state.staffSelectedBCC}
              updateStaff={this.updateStaffBCC}
              goToSelectRecipents={goToSelectRecipents}
            />
          </>
        )}
      </View>
    );
  }

  /**
   * The checkbox goes to form() as its question, so it stands in the footer with the files, or
   * below the scrolled fields when the window is low.
   */
  override render() {
    return (
      <View style={styles.screen}>
        <ScreenHeader
          left="back"
          onLeft={this.prevScreen}
          title={this.title}
          right={this.sendButton(this.sendMessage)}
        />
        {this.form(
          <>
            {this.recipients()}
            <TextInput
              placeholder="Subject"
              value={this.state.subject}
              onChangeText={this.changeSubject}
              style={fieldStyles.input}
            />
            {this.writingArea()}
          </>,
          <Checkbox
            checked={this.state.allowRecipentsToAddOther}
            title="Allow recipients to Add others to this message?"
            checkedIcon="dot-circle-o"
            uncheckedIcon="circle-o"
            accessibilityRole="checkbox"
            onPress={this.toggleAllowRecipentsToAddOther}
          />,
        )}
        {this.sendWindow()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { ...layout.screen, backgroundColor: colors.surface },
});
