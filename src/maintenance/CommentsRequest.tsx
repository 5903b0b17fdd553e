/*
 * Shows the comment thread of one maintenance request, with a box for writing a new comment,
 * naming colleagues and adding one file. Text and file are kept in state, the people tapped in
 * `mentioned`, and sending joins the three into one comment. The inherited list call fills the
 * thread, first by `open` and then by `more` for further comments. A comment that fails after the
 * screen was closed is offered for sending again, so its text isn't lost.
 */
import { View } from 'react-native';
import type { Mention } from '../base/mentionLists';
import type { ScreenProps } from '../base/screenBase';
import { pickDocument, type PickedFile, pickPhoto } from '../core/files/picking';
import { tidyText } from '../core/names';
import { wordStartSearch } from '../core/search';
import {
  alertDialog,
  colors,
  CommentThread,
  layout,
  type Mentionable,
  MentionBox,
  ScreenHeader,
  Text,
  type,
} from '../core/ui';
import type { Id } from '../core/userInfo';
import { API } from './API';
import type { MrDetails, RequestThread } from './types';

interface State {
  /**
   * One file at most: a new choice replaces the earlier one, and a picker closed without a choice
   * leaves it.
   */
  attachmentComment?: PickedFile;
}

/**
 * Kept outside the class, so the mention box gets the same function at every render.
 */
const search = <Item extends Mentionable>(people: readonly Item[], keyword: string) =>
  wordStartSearch(people, keyword, 'text');

/** What colleagues write to each other about a request. */
export default class CommentsRequest extends API<ScreenProps<{ mrDetails: MrDetails }>, State> {
  /** Everyone whose name was tapped: the text tells who is still in it. */
  private mentioned: Mention[] = [];

  /**
   * Starting as loading makes the first draw count as a load under way, not as a thread without
   * comments.
   */
  override startState() {
    return { isLoading: true };
  }
  override componentDidMount() {
    this.open();
  }
  private open() {
    void this.commentsRequestListApi(this.params.mrDetails.id, false);
  }
  private more() {
    void this.commentsRequestListApi(this.params.mrDetails.id, true);
  }

  private write(postComment: string) {
    this.setState({ postComment });
  }
  /**
   * Adds a person once, however often the name is tapped. A tap that matches nobody in `people`
   * adds nothing. Deleting a name from the text does not take the person out of this list.
   */
  private mention(_text: string, tapped: Id | null, _ids: Id[], people: Mentionable[]) {
    const person = people.find(({ id }) => id === tapped);
    if (person && !this.mentioned.some(({ id }) => id === tapped)) this.mentioned.push(person);
  }

  attachmentAdding() {
    void this.attach(pickDocument());
  }
  openCameracomment() {
    void this.attach(pickPhoto({ maxWidth: 700 }));
  }
  private async attach(picked: Promise<PickedFile | undefined>) {
    const attachmentComment = await this.chosenFile(picked);
    if (attachmentComment) this.setState({ attachmentComment });
  }
  private dropFile() {
    this.setState({ attachmentComment: undefined });
  }

  /** Text and file stay until the comment is there. */
  async sendRequestThreadAdding(): Promise<void> {
    // Read once, before anything is sent: later changes to the state don't reach the comment on
    // its way.
    const { postComment: text, attachmentComment: file } = this.state;
    // A file alone is not enough; without text nothing is sent, and only the wording of the alert
    // differs.
    if (!text) return alertDialog(file ? 'Please add a comment' : 'Please Add Comment');
    // `mentioned` is copied because the field goes on growing with later taps. `send` closes over
    // this one object, so each retry sends the same text, file and people.
    const comment = { text, file, mentioned: [...this.mentioned] };
    const send = () => this.requestThreadAdding(this.params.mrDetails.id, comment);
    const ended = await send();
    // Three endings: undefined stops here and leaves the input as it is, true empties the box, and
    // a string is the reason for a failure. With the reason "No connection", an open screen says
    // "No connection. Please try again", while a closed one offers the comment again.
    if (ended === undefined) return;
    if (ended === true) this.setState({ postComment: '', attachmentComment: undefined });
    else if (this.isClosed) this.sendLater(ended, text, send);
    else this.showFailure(`${ended}. Please try again`);
  }

  /** The screen is gone, its text is not. */
  private sendLater(reason: string, text: string, send: () => Promise<true | string | undefined>) {
    // Each new failure leads back to `sendLater` with its own reason, so the offer returns until
    // the comment is sent or `send` ends with undefined. State is not touched here, as the screen
    // is closed.
    const again = async () => {
      const ended = await send();
      if (typeof ended === 'string') this.sendLater(ended, text, send);
    };
    void this.offerAgain(reason, text, () => void again());
  }

  /**
   * Turns a server row into what the thread draws. `PostedDate` comes month first with a
   * twelve-hour clock, so the format is given along with the program whose time applies. Missing
   * or empty `Attachments` give no "File Attached" line.
   */
  private comment({ ThreadId, Details, Name, PostedDate, Attachments }: RequestThread) {
    const author = tidyText(Name);
    const { id, programId } = this.params.mrDetails;
    const zone = { date: PostedDate, inputFormat: 'MM/DD/YYYY hh:mm A', ohId: programId };
    return {
      key: String(ThreadId),
      title: Details,
      text: Attachments?.length ? (
        <Text style={[type.small, { color: colors.textSoft }]}>File Attached</Text>
      ) : undefined,
      label: `Comment ${Details} by ${author}`,
      note: `Posted By  ${author} On  ${this.getDateObjectByTimeZone(zone) || ''}`,
      onDelete: (about: string) => this.deleteThreadpop(id, ThreadId, about),
    };
  }

  override render() {
    // `comments` falls back to an empty list until the first answer. The full loading state needs
    // both a running load and no rows, so fetching more leaves the thread in view, and `further`
    // carries that progress instead.
    const { requestCommentsListDataSource: comments = [], isLoading, commentsLost, hasMoreComments } = this.state;
    const { postComment, attachmentComment, isLoadingBtn, isDeletingThread, newcomment } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Comments"
          subtitle={`MR# ${this.params.mrDetails.id}`}
          align="left"
          left="back"
          onLeft={this.prevScreen}
        />
        <CommentThread
          comments={comments.map((one) => this.comment(one))}
          none="No Comments"
          loading={isLoading && comments.length === 0}
          failed={commentsLost}
          onRetry={this.open}
          further={hasMoreComments ? { loading: isLoading, isLost: commentsLost, onMore: this.more } : undefined}
          isDeleting={isDeletingThread}
          followEnd={newcomment}
        >
          <MentionBox
            text={postComment}
            onChangeText={this.write}
            onMentionSelect={this.mention}
            fetchMentionList={this.getMentionSuggestionsList}
            search={search}
            busy={isLoadingBtn}
            onSend={this.sendRequestThreadAdding}
            file={{
              name: attachmentComment?.name,
              onDocument: this.attachmentAdding,
              onPhoto: this.openCameracomment,
              onRemove: this.dropFile,
            }}
          />
        </CommentThread>
      </View>
    );
  }
}
