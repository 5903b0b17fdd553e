/*
 * Shows one conversation and offers the ways to answer, forward or change it. Mounting asks for
 * the rights and the thread, and what arrives is read from `state.messageDetail`. The opening post
 * and its action bar are the header of the list, and the messages are its rows. Returning to the
 * screen, a late save and a retry all go through `updateDetailMessage`, so there is one way to
 * load. What the bar and the message menu offer depends on who wrote the text and on the reader's
 * rights.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { APP, TYPE } from '../../core/constants';
import { openOutside } from '../../core/device/openOutside';
import { storedFileKey } from '../../core/files/storedName';
import { sameId } from '../../core/helpers';
import { onReturn } from '../../core/navigation/onReturn';
import { getloggedInUserInfo } from '../../core/storage/records';
import { actionSheet, alertDialog, colors, layout, PagedList, ScreenHeader, spacing } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { whichOne } from '../../core/whichOne';
import { API } from '../API';
import { realPeopleIn, staffIdOf } from '../recipients';
import type { MessageThread, ThreadDetail, ThreadMessage } from '../types';
import { CardReplies } from './CardReplies';
import { StoredFiles } from './StoredFiles';
import { type ThreadAction, ThreadActions } from './ThreadActions';
import { Writer } from './Writer';
import { Written } from './Written';

/** From a search only the id is there. */
type Params = ScreenProps<{ singleMessage?: { ThreadId: Id } }>;

/** One conversation, with the ways to answer it. */
export default class MessageDetail extends API<Params> {
  /**
   * Shared by the opening post and all rows for as long as the screen lives. It is no state, so
   * filling it draws nothing anew.
   */
  private heights = new Map<string, number>();

  override componentDidMount() {
    // Neither request is waited for, so the thread may be drawn before the rights are known. The
    // actions are worked out again at each drawing and catch up then.
    void this.getPermissions();
    this.updateDetailMessage();
    // Screens for answering load the thread as well, and with that its new messages count as read.
    this.atClose(onReturn(this.props.navigation, this.updateDetailMessage));
    // These names are keys of `messageRoutes` and have to be renamed along with them.
    this.onLateSave(['ReplyChatMessage', 'Thread', 'ReplyAll', 'UpdateRecipients'], this.updateDetailMessage);
  }

  /** Screens that change the thread call it when they have. */
  updateDetailMessage() {
    // Only the id is taken from the parameters, so a thread opened from a search loads like one
    // from a list. Without an id, 0 is asked for.
    void this.messagesDetailApi(this.params.singleMessage?.ThreadId ?? 0);
  }

  /**
   * "tlv_al244_12" yields the string "12", while the login id may be a number, hence `sameId`. The
   * same test serves the thread and its messages.
   */
  private isOwn({ PostedBy }: Pick<ThreadMessage, 'PostedBy'>): boolean {
    return sameId(this.loginUserInfo.loginId, staffIdOf(PostedBy));
  }
  /**
   * Every right on this screen is checked with TYPE.VIEW, the rights to delete included.
   */
  private may(right: number): boolean {
    return this.checkPermission(right, TYPE.VIEW);
  }

  private actionsOf(detail: ThreadDetail): ThreadAction[] {
    const { thread } = detail;
    const isPoster = this.isOwn(thread);
    // The order here is the order in the bar. A poster gets Reply All but not Reply. People needs
    // the right and also authorship or the thread's own leave: where AddOrRemoveOthers is missing,
    // a reader with the right who is not the poster does not see it.
    const all: (ThreadAction & { isShown: boolean })[] = [
      { title: 'Reply', icon: 'reply', isShown: !isPoster, onPress: () => this.goToReplyAll(thread, true) },
      { title: 'Reply All', icon: 'reply-all', isShown: true, onPress: () => this.goToReplyAll(thread, false) },
      {
        title: 'Log',
        icon: 'description',
        isShown: this.may(APP.MESSAGES_VIEWLOG),
        onPress: () => this.goTologMessages(thread.ThreadId),
      },
      {
        title: 'Forward',
        icon: 'forward',
        isShown: this.may(APP.MESSAGES_FORWARD),
        onPress: () => this.goToforwardConversation(thread, detail),
      },
      {
        title: 'Bcc',
        icon: 'forward-to-inbox',
        isShown: this.may(APP.MESSAGES_BCC),
        onPress: () => this.goToBccConversation(thread, detail),
      },
      {
        title: 'People',
        icon: 'person-add',
        isShown: this.may(APP.MESSAGES_REMOVEPEOPLE) && (isPoster || thread.AddOrRemoveOthers === true),
        onPress: () => this.changePeople(thread),
      },
    ];
    // What is not allowed is left out, not greyed, so the remaining actions share the width.
    return all.filter(({ isShown }) => isShown);
  }
  /**
   * Only the To line is handed on. Entries without values are dropped first, since a null id would
   * turn into a board id such as "tlv_al244_null".
   */
  private changePeople({ RecepientsContext, ThreadId }: MessageThread) {
    this.goToUpdateRecipents(realPeopleIn(RecepientsContext?.selectedStaffToBeNotified), ThreadId ?? '', '');
  }

  private get thread(): MessageThread | undefined {
    return this.state.messageDetail?.thread;
  }
  startThread(message: ThreadMessage) {
    this.goToThread(this.thread, message);
  }
  async messageOptions(message: ThreadMessage) {
    // Held from before the menu opens: a reload may replace the state meanwhile, and the choice
    // must still act on the thread it was opened for.
    const thread = this.thread;
    if (!thread) return;
    const about = whichOne(message.Name, this.postedOn(message));
    // Deleting one's own message and deleting somebody else's are two separate rights.
    const mayDelete = this.may(this.isOwn(message) ? APP.MESSAGES_OWNREPLY : APP.MESSAGES_DELETE_OTHERREPLY);
    // Labels and deeds stay in one list, so the chosen index fits both. With the right to delete
    // and no replies it is Reply 0, Delete 1, Thread 2; without the right, Thread moves to 1. A
    // message that has replies gets no Thread entry, as its card already leads there.
    const choices = [
      { text: 'Reply', run: () => this.goToReplyChatMessage(thread, message) },
      ...(mayDelete
        ? [{ text: 'Delete', run: () => this.deleteComment(thread.ThreadId, message.MessageId, about) }]
        : []),
      ...(message.CommentReplies?.length ? [] : [{ text: 'Thread', run: () => this.goToThread(thread, message) }]),
    ];
    // `destructive` is 1 because Delete comes straight after Reply. Anything put before it has to
    // move this number.
    const chosen = await actionSheet({
      title: 'Message Options',
      about,
      options: choices.map(({ text }) => text),
      destructive: mayDelete ? 1 : undefined,
      cancel: 'Cancel',
    });
    // Compared with undefined, because Reply is index 0 and would fail a plain truth test.
    if (chosen !== undefined) choices[chosen].run();
  }

  async openFile(name: string) {
    const key = storedFileKey(name);
    // A name that gives no key ends quietly. The address is passed on as a promise still under
    // way, and the alert comes only when `openOutside` answers that nothing was opened.
    if (key && !(await openOutside(this.addressOf(key)))) alertDialog('Something went wrong');
  }
  /**
   * Undefined when no profile is stored or the answer is anything but a string.
   */
  private async addressOf(key: string): Promise<string | undefined> {
    const profile = await getloggedInUserInfo();
    const address = profile && (await this.getSignedPathAws(`${profile.alfId}/Messages//${key}`));
    return typeof address === 'string' ? address : undefined;
  }

  renderMessage(message: ThreadMessage) {
    return (
      <CardReplies
        message={message}
        time={this.postedOn(message)}
        heights={this.heights}
        onOptions={this.messageOptions}
        onThread={this.startThread}
        onFile={this.openFile}
      />
    );
  }

  /**
   * As the list's header this scrolls away with the messages. `ground` repeats the colour behind
   * it, since a text drawn as a page paints its own background.
   */
  private opening(detail: ThreadDetail) {
    const { thread } = detail;
    return (
      <>
        <View style={styles.opening}>
          <Writer written={thread} time={this.postedOn(thread)} />
          <Written html={thread.Details} ground={colors.surface} heights={this.heights} />
          <StoredFiles names={thread.Attachments} onOpen={this.openFile} />
        </View>
        <ThreadActions actions={this.actionsOf(detail)} />
      </>
    );
  }

  override render() {
    // No detail yet means loading, until `isThreadLost` ends that and the retry is offered. A
    // detail without comments is a known, empty list and shows nothing below the header.
    const { messageDetail: detail, isThreadLost } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader left="back" onLeft={this.prevScreen} title={detail?.thread.Subject} />
        <PagedList
          drawnFrom={this.state}
          rows={detail?.comments}
          keyOf={({ MessageId }) => String(MessageId)}
          renderRow={this.renderMessage}
          firstRows={5}
          keptWindows={5}
          header={detail && this.opening(detail)}
          loading={!detail && !isThreadLost}
          empty={{
            // Nobody has answered yet: the conversation itself says enough.
            text: <></>,
            isKnown: detail !== undefined,
            lost: 'The conversation could not be loaded.',
            onRetry: this.updateDetailMessage,
          }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  opening: { gap: spacing.sm, padding: spacing.lg, backgroundColor: colors.surface },
});
