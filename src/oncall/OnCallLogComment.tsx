/*
 * Shows the comment thread of one call and lets staff add comments, mention colleagues and delete
 * entries. An added comment leads to a fresh load instead of a local insert, while a deletion
 * filters the shown list in place. When it is unclear whether a comment got through, the thread is
 * read again and compared with what was known before sending. Loading, sending and deleting share
 * one state but have a flag each. Sending checks the session, and whether the screen is closed,
 * before it goes on after a wait.
 */
import { View } from 'react-native';
import { Links } from '../base/links';
import { everyPage, isGone } from '../base/rows';
import type { ScreenProps } from '../base/screenBase';
import { orLost } from '../base/sending';
import { ownAmong } from '../base/writers';
import { isAnswerLost } from '../core/http/send';
import { tidyText } from '../core/names';
import { alertDialog, CommentThread, confirm, layout, MentionBox, ScreenHeader, showMessage } from '../core/ui';
import type { Id } from '../core/userInfo';
import { mentionInComment } from './notices';
import { asOutcome, type CallComment, ON_CALL_LOG_API } from './requests';

interface Params {
  /** The call's, and its program, in whose time comments are dated. */
  id: Id;
  programId: Id;
}
interface State {
  comments: CallComment[];
  isLoading: boolean;
  /**
   * The latest load failed. An older list may still stand in `comments`.
   */
  isLost: boolean;
  Details: string;
  /** Whom the text mentions. */
  mentionIds: Id[];
  isAdding: boolean;
  isDeleting: boolean;
}

interface NewComment {
  text: string;
  mentionIds: Id[];
}

const LONGEST = 1000;

/** What colleagues write about a call. */
export default class OnCallLogComment extends Links<ScreenProps<Params>, State> {
  /** The comments that were there when the last one went out; not set when they were not known. */
  private shownBefore?: Set<number>;

  override startState() {
    return {
      comments: [],
      isLoading: true,
      isLost: false,
      Details: '',
      mentionIds: [],
      isAdding: false,
      isDeleting: false,
    };
  }
  override componentDidMount() {
    void this.loadComments();
  }

  /**
   * Reading and adding must use the same key, or new comments would land where the list never
   * looks.
   */
  private get section(): string {
    return `ocl-${this.params.id}`;
  }
  /** The newest stand on the last page. */
  private ask(): Promise<CallComment[] | undefined> {
    const { section } = this;
    return everyPage(async (last) => {
      // Without `last` the spread adds nothing, so the request has no such key; a `last` of 0
      // would still be sent.
      const { status, data } = await ON_CALL_LOG_API.getOCLComment({ section, ...(last !== undefined && { last }) });
      // Undefined rows mean failure, whereas an empty thread gives []. loadComments and findAdded
      // rely on that difference.
      return status === 200 ? { rows: data?.threads ?? [], last: data?.last } : { rows: undefined };
    });
  }
  async loadComments() {
    const isWanted = this.startLoad('comments');
    this.setState({ isLoading: true });
    const comments = await this.ask();
    // An answer that is no longer wanted changes nothing, not even isLoading.
    if (!isWanted()) return;
    // A failed load keeps the comments already shown. An empty array is truthy, so it counts as a
    // success and replaces them.
    this.setState((before) => ({ isLoading: false, isLost: !comments, comments: comments ?? before.comments }));
    // With no comments on display, isLost alone tells of the failure. This path leaves the
    // comments as they were, so reading this.state is right even if the update is still pending.
    if (!comments && this.state.comments.length > 0) this.showFailure('The comments could not be loaded');
  }

  type(Details: string) {
    this.setState({ Details });
  }
  mention(_text: string, _tapped: Id | null, mentionIds: Id[]) {
    this.setState({ mentionIds });
  }

  handleAddItem() {
    const { isAdding, Details, mentionIds } = this.state;
    if (isAdding) return;
    // Trimming serves this check only: "  " is refused, but " ok " goes out with its blanks.
    if (!Details.trim()) {
      showMessage({ message: 'Warning', description: 'Please Type Your Comment', type: 'warning' });
      return;
    }
    void this.add({ text: Details, mentionIds });
  }
  /**
   * Keeps isAdding set over the whole of send, with any question it asks. A repeat inside send
   * calls send directly, so the flag does not drop in between.
   */
  private async add(comment: NewComment): Promise<void> {
    this.setState({ isAdding: true });
    await this.send(comment);
    this.setState({ isAdding: false });
  }
  private async send(comment: NewComment): Promise<void> {
    const { text } = comment;
    const session = await this.startSending();
    const isThisSession = await this.thisSession();
    const answer = await this.sendOnce(
      comment,
      () => {
        // An empty list is known only when no load is running or lost. With 0 comments during the
        // first load the set stays undefined; with 0 after a good load it is an empty Set, and
        // whatever turns up later counts as new.
        const { comments, isLoading, isLost } = this.state;
        const isKnown = comments.length > 0 || !(isLoading || isLost);
        this.shownBefore = isKnown ? new Set(comments.map(({ ThreadId }) => ThreadId)) : undefined;
        // The mentions are not in this body; tellMentioned sends them once the comment is
        // confirmed.
        const body = { section: this.section, Details: text, Attachments: [] as [] };
        return orLost(ON_CALL_LOG_API.addOCLComment(body).then(asOutcome));
      },
      this.findAdded,
      'the comment may already be there',
    );
    const isAdded = answer?.status === 200;
    // Once the user has been told that the session ended, no second error follows.
    if (!isAdded && (await this.toldOfEnd(session))) return;
    // Stored, but its writer is gone: nobody else goes on from here.
    if (!(await isThisSession())) return;
    if (isAdded) {
      this.tellMentioned(answer.sent);
      // With isOlder, the confirmed comment is an earlier one and the text in the box has not gone
      // out. So the box keeps it, and the user is asked whether to add it as well.
      if (!answer.isOlder) this.setState({ Details: '', mentionIds: [] });
      void this.loadComments();
      if (!answer.isOlder) return;
      if (!this.isClosed && (await this.askToAdd())) return this.send(comment);
    }
    const noAnswer = answer && isAnswerLost(answer) && 'There was no answer';
    // A closed screen has no box to keep the text, so the text goes along with the offer, and
    // accepting it sends the same comment through add.
    if (this.isClosed)
      return this.offerAgain(noAnswer || 'Your comment was not added', text, () => void this.add(comment));
    // Added at this point means that an older comment was confirmed and the user declined to add
    // the new one, which is no error.
    if (answer && !isAdded)
      alertDialog('Error', noAnswer ? `${noAnswer}. Please try again` : 'Failed to add the comment');
  }
  /** What went out, when it has come to the thread since. Who didn't know the thread can't tell. */
  private async findAdded(sent: NewComment): Promise<NewComment | false | undefined> {
    const { shownBefore } = this;
    // Without a remembered thread, or when it can't be read now, the result is undefined: not
    // known, as opposed to not there.
    const comments = shownBefore && (await this.ask());
    // The same text is not enough. If "ok" stood there as thread 7 before, 7 is in shownBefore and
    // is passed over; only an "ok" with a new id counts.
    const isAlike = ({ ThreadId, Details }: CallComment) => Details === sent.text && !shownBefore?.has(ThreadId);
    const found = comments && ownAmong(this.loginUserInfo, comments.filter(isAlike));
    return found && sent;
  }
  private tellMentioned({ text, mentionIds }: NewComment) {
    if (mentionIds.length === 0) return;
    const author = String(this.loginUserInfo.fullName ?? '');
    const name = this.getCustomLabel('OnCallLogLabel', 'On Call Log');
    // Not awaited: the comment is stored by now, and its sending doesn't wait for the alert.
    void ON_CALL_LOG_API.sendMentionAlert(mentionInComment(this.params.id, name, author, text, mentionIds));
  }

  async confirmDelete(id: Id, about?: string) {
    const question = 'This will delete the selected Note/Comment permanently?';
    if (await confirm('Confirm Deletion', question, { ok: 'OK', about })) await this.handleDeleteComment(id);
  }
  private async handleDeleteComment(ThreadId: Id) {
    if (this.state.isDeleting) return;
    this.setState({ isDeleting: true });
    const { status } = await ON_CALL_LOG_API.deleteOCLComment({ ThreadId });
    // Besides the status, isGone gets a way to read the thread again, so that a deletion whose
    // answer failed can still be recognised.
    const isDeleted = await isGone(status === 200, this.ask, ThreadId, 'ThreadId');
    this.setState({ isDeleting: false });
    if (!isDeleted) return alertDialog('Error', 'Failed to delete the comment');
    showMessage({ message: 'Success', description: 'Selected Comment Deleted Successfully', type: 'success' });
    // A list that is on its way may still have it.
    if (this.state.isLoading) void this.loadComments();
    // Filters the list as it is at the update, so comments that were loaded during the deletion
    // stay.
    this.setState(({ comments }) => ({ comments: comments.filter((one) => one.ThreadId !== ThreadId) }));
  }

  override render() {
    const { comments, isLoading, isLost, Details, isAdding, isDeleting } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Comments" left="back" onLeft={this.prevScreen} />
        <CommentThread
          comments={comments.map((comment) => ({
            key: String(comment.ThreadId),
            title: tidyText(comment.Name),
            text: comment.Details,
            note: this.postedDate(comment),
            onDelete: (about) => void this.confirmDelete(comment.ThreadId, about),
          }))}
          loading={isLoading}
          failed={isLost}
          onRetry={this.loadComments}
          none="No Record found."
          isDeleting={isDeleting}
          followEnd
        >
          <MentionBox
            text={Details}
            placeholder="Type here..."
            maxLength={LONGEST}
            fetchMentionList={ON_CALL_LOG_API.getMentionableStaffList}
            isAxios
            onChangeText={this.type}
            onMentionSelect={this.mention}
            busy={isAdding}
            sendTitle="Add"
            onSend={this.handleAddItem}
          />
        </CommentThread>
      </View>
    );
  }
  /**
   * The text is read month first, so 03/04 is the 4th of March, and is placed in the program's
   * time zone. When no date comes out, the note is empty.
   */
  private postedDate({ PostedDate }: CallComment): string {
    const date = { date: PostedDate, inputFormat: 'MM/DD/YYYY hh:mm A', ohId: this.params.programId };
    return this.getDateObjectByTimeZone(date) || '';
  }
}
