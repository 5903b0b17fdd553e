/** Sending to the message board: attachments first, one after another, then the message, then a push to its readers. */
import { createRef, type ReactElement, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Ended, SAVE_WINDOW } from '../../base/saving';
import type { Change, Outcome } from '../../base/screenBase';
import type { ScreenState } from '../../base/screenState';
import { type PickedFile, pickDocument, pickPhoto } from '../../core/files/picking';
import { storeFiles } from '../../core/files/uploads';
import { isAnswerLost } from '../../core/http/send';
import { withoutTags } from '../../core/markup';
import { getloggedInUserInfo, getloggedInUserToken } from '../../core/storage/records';
import {
  alertDialog,
  Attachments,
  BottomArea,
  colors,
  FormPage,
  type FormPageHandle,
  Icon,
  IconButton,
  spacing,
  touchTarget,
} from '../../core/ui';
import type { Id, UserInfo } from '../../core/userInfo';
import { API, type BoardState } from '../API';
import { type NewThread, replyAllBody, replyBelowBody, replyToMessageBody, threadBody } from '../bodies';
import { contextOf, type Lines, linesOf, receiversOf, withoutNull } from '../recipients';
import type { MessageThread, RecepientsContext, ThreadMessage } from '../types';
import { typed } from './typed';

/**
 * All fields are optional, so a subclass need not name them in startState(). Code that reads the
 * two lists has to take a missing one as empty.
 */
export interface WritingState {
  /** As typed. */
  message?: string;
  picturesToUpload?: PickedFile[];
  filesToUpload?: PickedFile[];
  /** A chosen picture will be in the list soon. */
  isPreparing?: boolean;
  /** The window leaves hardly any room, such as above a keyboard. */
  isLow?: boolean;
}

/**
 * The limit for isLow: a height of 449 is low, 450 is not.
 */
const LOW = 450;

interface Sending {
  /** Shown when it was not sent. */
  failure: string;
  /** What is missing: nothing is sent. */
  refusal?: () => string | false;
  /**
   * Called twice for a send: first with the names of the chosen files to describe the form, then
   * with what storeFiles() gave back. It must therefore change nothing itself.
   */
  body: (profile: UserInfo, attachments: string[]) => object;
  path: 'thread' | 'comment';
  /** Staff ids. */
  receivers: () => string;
  /** The thread that is answered; a new one is named by the answer. */
  threadId?: Id;
  subject: string;
}

const names = (files: PickedFile[]) => files.map(({ name }) => name);

/** An answer with nothing in it says that the board did not take it. */
const isTaken = ({ status, body }: Outcome<unknown>) =>
  status === 200 && body !== undefined && body !== null && body !== false;

/**
 * Holds the typed text, the chosen files and the people of the answered conversation.
 * sendThread(), sendToAll() and sendReply() differ in body, receivers and refusal, and all three
 * go out through deliver().
 */
export abstract class Writing<P = object, S = object> extends API<P, S & WritingState> {
  protected readonly pictureWidth: number = 700;
  /**
   * Set by form(). A screen with a layout of its own, such as Thread, leaves it null.
   */
  protected readonly page = createRef<FormPageHandle>();

  protected override update(change: Change<ScreenState & BoardState & WritingState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  /**
   * Given to the inputs as their change handler. Forwarding overrides it, so that a page without
   * words or pictures counts as an empty message.
   */
  write(message: string): void {
    this.update({ message });
  }

  // Attachments
  async openCameraChooseFile(): Promise<void> {
    // From here until the update below the send button is disabled, so the message can't leave
    // without a picture that is still being prepared.
    const onChosen = () => this.update({ isPreparing: true });
    const settings = { maxWidth: this.pictureWidth, namedByFile: true, onChosen };
    const picture = await pickPhoto(settings).catch(this.handleException);
    // Runs without a picture too: the list then stays as it was, but isPreparing has to be cleared
    // or Send would stay disabled.
    this.update(({ picturesToUpload = [] }) => ({
      isPreparing: false,
      picturesToUpload: picture ? [...picturesToUpload, picture] : picturesToUpload,
    }));
  }
  async chooseUploadFile(): Promise<void> {
    const file = await pickDocument().catch(this.handleException);
    // A picker that was closed without a choice ends here too, so the user sees the error window
    // after it.
    if (!file) return this.chooseFileErrorMsg();
    this.update(({ filesToUpload = [] }) => ({ filesToUpload: [...filesToUpload, file] }));
  }
  chooseFileErrorMsg(): void {
    // Opens the save window with this text although nothing is being saved. Closing it sets saving
    // back to false.
    this.update({ saving: true, successMsg: true, errormsg: 'Something went Wrong, Try again.' } as object);
  }
  /**
   * Pictures come before files, whatever the order of choosing. The list on the screen,
   * removeFile() and the upload rely on this order.
   */
  private get chosenFiles(): PickedFile[] {
    const { picturesToUpload = [], filesToUpload = [] } = this.state;
    return [...picturesToUpload, ...filesToUpload];
  }
  removeFile(index: number): void {
    // The index counts through chosenFiles. With 2 pictures and 3 files, index 3 matches no
    // picture and removes the second file, as 1 + 2 = 3. Both lists are taken from the same old
    // state, so the offset is the number of pictures before the removal.
    this.update(({ picturesToUpload = [], filesToUpload = [] }) => ({
      picturesToUpload: picturesToUpload.filter((_one, at) => at !== index),
      filesToUpload: filesToUpload.filter((_one, at) => at + picturesToUpload.length !== index),
    }));
  }

  // Who is in the conversation that is answered
  protected readers?: RecepientsContext;
  /**
   * Stays undefined on a screen that looks nobody up, and deliver() then goes on without a wait.
   */
  private lookEnded?: Promise<void>;

  /** The form is there at once. Sending waits for the people, but not for long. */
  protected lookWhoIsIn(
    { ThreadId, RecepientsContext: context }: MessageThread,
    changed?: (before: Lines, now: Lines) => void,
  ): void {
    // The people handed over with the thread count until the board has answered, and they stay if
    // it gives none.
    this.readers = context;
    // The stored promise includes the call of changed(). When deliver() goes on, readers is
    // replaced and the screen has been told.
    this.lookEnded = this.contextNow(ThreadId).then((now) => {
      if (!now) return;
      this.readers = now;
      changed?.(linesOf(context), linesOf(now));
    });
  }

  // Sending
  private async deliver({ failure, refusal, path, body, receivers, threadId, subject }: Sending): Promise<void> {
    // tellSave() decides when this runs. After a send without an answer, for example, the user is
    // asked first, and on Cancel no request goes out.
    const send = async (): Promise<Ended> => {
      // Taken before the wait for the lookup and compared after it, so a message is not sent under
      // a session that began in between.
      const isThisSession = await this.thisSession();
      await this.lookEnded;
      if (!(await isThisSession())) return undefined;
      // Asked only now, because the lookup may have changed the recipients, and before the files,
      // so that a refused message stores none.
      const refused = refusal?.();
      if (refused) return { failure: refused };
      const profile = await getloggedInUserInfo();
      if (!(await getloggedInUserToken())) return { failure: 'Something went Wrong' };
      if (!profile) return { failure };
      // The files go first because the body names them as they are stored. The double slash is
      // part of the path, and the tests check it.
      const files = await storeFiles(this.chosenFiles, { place: (key) => `${profile.alfId}/Messages//${key}` });
      if (!files) return undefined;
      const answer = await this.outcome<{ threadItem?: { ThreadId?: Id } }>({
        host: 'baseMessageBoard',
        path,
        method: 'PUT',
        signedIn: true,
        body: body(profile, files.stored),
      });
      if (!answer) return undefined;
      // Status 200 is not enough: a body of null, undefined or false counts as not taken. isLost
      // tells a missing answer, after which the message may be there all the same, from a plain
      // refusal.
      if (!isTaken(answer)) return { failure, isLost: isAnswerLost(answer) };
      // A new thread gets its id from the board's answer. If there is no id no push goes out, yet
      // the message counts as sent.
      const sentTo = threadId ?? answer.body?.threadItem?.ThreadId;
      if (sentTo)
        void this.invokeNotificationApi(profile, receivers(), threadId !== undefined, `messagethread/${sentTo}`);
      // A file that could not be stored does not hold the message back. The message has gone out
      // without it, and the user is told its name.
      if (files.failed.length > 0) alertDialog(`Sent without: ${names(files.failed).join(', ')}`);
      return { success: 'Message Sent' };
    };
    // Describes the message with the names of the chosen files, as nothing is stored yet. So
    // nothing in it depends on how the upload goes.
    const form = body(this.loginUserInfo, names(this.chosenFiles));
    await this.tellSave(SAVE_WINDOW, failure, send, {
      form,
      askToAdd: () => this.askToAdd('message was sent', 'Send'),
      mayBe: 'the message may already have been sent',
      what: subject,
      written: withoutTags(this.state.message ?? '').trim(),
    });
  }

  protected sendThread(message: Omit<NewThread, 'attachments'>, carried: string[] = []): Promise<void> {
    // Without files attachments is undefined, and the request has no such key. If files were
    // chosen but none could be stored, the list is there and empty.
    const hasFiles = carried.length + this.chosenFiles.length > 0;
    return this.deliver({
      path: 'thread',
      failure: 'Something went Wrong.',
      subject: message.subject,
      // Readers in blind copy are told too.
      receivers: () => receiversOf(message.to, message.bcc, message.cc),
      body: (profile, stored) =>
        threadBody(profile, { ...message, attachments: hasFiles ? [...stored, ...carried] : undefined }),
    });
  }
  /** The people are asked for when it goes out. */
  protected sendToAll({ ThreadId, Subject }: MessageThread, lines: () => Lines, isPrivate: boolean): Promise<void> {
    // Fixed at the press, so what is typed later does not get in. Line feeds stay as they are,
    // while ComposeMessage turns them into line breaks.
    const text = typed(this.state.message ?? '');
    return this.deliver({
      // Gives false when nothing is missing. If recipients and subject are both missing, only the
      // recipients are named.
      refusal: () =>
        (lines().to.length === 0 && 'Please select recipients.') || (!Subject && 'Please give subject your message.'),
      path: 'comment',
      failure: 'Something went Wrong.',
      receivers: () => receiversOf(lines().to, lines().cc),
      threadId: ThreadId,
      subject: Subject,
      body: (_profile, attachments) =>
        replyAllBody({ threadId: ThreadId, text, attachments, context: contextOf(lines()) }, isPrivate),
    });
  }
  /** To the writer of a message, or below it in its own thread. */
  protected sendReply({ ThreadId, Subject }: MessageThread, message: ThreadMessage, isBelow: boolean): Promise<void> {
    const text = typed(this.state.message ?? '');
    return this.deliver({
      path: 'comment',
      failure: 'Something went Wrong',
      // Reads readers when the push goes out, so it reaches the people found by the lookup and not
      // those known at the press.
      receivers: () => {
        const { to, cc } = linesOf(this.readers);
        return receiversOf(to, cc);
      },
      threadId: ThreadId,
      subject: Subject,
      body: (_profile, attachments) => {
        // The context is taken from readers as a whole, because these answers have no lines that
        // the user could change.
        const reply = { threadId: ThreadId, text, attachments, context: withoutNull(this.readers) };
        // A comment below needs just the id of its message, while a quoting answer gets the whole
        // message.
        return isBelow ? replyBelowBody(reply, message.MessageId) : replyToMessageBody(reply, message);
      },
    });
  }

  /** Whether it arrives changes nothing about the message. */
  private async invokeNotificationApi(
    { loginId, firstName, lastName }: UserInfo,
    ReceiverIds: string,
    IsReplyMessage: boolean,
    MessageDetailURL: string,
  ): Promise<void> {
    const body = {
      SenderId: loginId,
      SenderName: `${firstName} ${lastName}`,
      ReceiverIds,
      Subject: '',
      Body: '',
      SentOn: '',
      IsReplyMessage,
      MessageDetailURL,
    };
    await this.outcome({ host: 'baseUrl', path: '/api/invoke2/messagereceived', method: 'POST', signedIn: true, body });
  }

  // What the screens share
  protected sendButton(onPress: () => void): ReactElement {
    return (
      <IconButton label="Send" disabled={this.state.isPreparing} onPress={onPress}>
        <Icon name="send" size={26} color={this.state.isPreparing ? colors.disabled : colors.accent} />
      </IconButton>
    );
  }
  hearRoom(height: number): void {
    // Called by FormPage, or by KeyboardArea in Thread, with the height that is left.
    this.update({ isLow: height < LOW });
  }
  /** Many files must not take the place of what is written. */
  protected files(): ReactElement | false {
    const { chosenFiles: files } = this;
    if (files.length === 0) return false;
    // With no ways given, this list offers no buttons to add files; those come from fileButtons().
    const list = <Attachments files={files} onRemove={this.removeFile} ways={[]} />;
    // In a low window the list already lies within the scrolled fields and needs no scroll area of
    // its own.
    if (this.state.isLow) return list;
    return (
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.files}>
        {list}
      </ScrollView>
    );
  }
  protected fileButtons(): ReactElement {
    return (
      <Attachments
        files={[]}
        onRemove={this.removeFile}
        isPreparing={this.state.isPreparing}
        ways={[
          { title: 'Picture', icon: 'photo-library', onPress: this.openCameraChooseFile },
          { title: 'Choose File', icon: 'attach-file', onPress: this.chooseUploadFile },
        ]}
      />
    );
  }
  /** Below the fields the files and the buttons for them are always in sight; in a low window only the buttons are. */
  protected form(fields: ReactNode, question?: ReactNode): ReactElement {
    const { isLow } = this.state;
    // Has two places, of which one is used at a time: the footer, or the end of the fields when
    // the window is low.
    const others = (
      <>
        {question}
        {this.files()}
      </>
    );
    return (
      <FormPage
        ref={this.page}
        onRoom={this.hearRoom}
        footer={
          <BottomArea>
            <View style={styles.foot}>
              {!isLow && others}
              {this.fileButtons()}
            </View>
          </BottomArea>
        }
      >
        {fields}
        {isLow && others}
      </FormPage>
    );
  }
  /**
   * The default is looked up on the instance, so a forwarded conversation ends with the
   * closeLoaderSuccess() of Forwarding.
   */
  protected sendWindow(onDone: () => void = this.closeLoaderSuccess): ReactElement {
    const sendsFiles = this.chosenFiles.length > 0;
    return this.saveWindow({ window: SAVE_WINDOW, working: 'Sending Message', saysWhy: true, sendsFiles, onDone });
  }
}

/**
 * With flexGrow 0 a short list is only as tall as its files. A longer one stops at 3.5 touch
 * targets and scrolls.
 */
const styles = StyleSheet.create({
  foot: { gap: spacing.sm },
  files: { flexGrow: 0, maxHeight: 3.5 * touchTarget },
});
