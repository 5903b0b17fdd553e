/*
 * Loads the comments of one task when the screen mounts, turns each into a display row and hands
 * the rows to CommentsPage, together with the handlers for typing, sending and retrying. The text
 * being typed is kept in the state, so sending reads it from there and takes no argument.
 */
import type { ScreenProps } from '../../base/screenBase';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import { CommentsPage } from '../CommentsPage';
import type { CommentThreadItem } from '../types';

/** What staff write to each other about a task. */
export default class TaskComments extends API<ScreenProps<{ taskIds?: Id }>> {
  private taskId = this.params.taskIds ?? '';

  override componentDidMount() {
    this.open();
  }
  open() {
    void this.taskCommentsList(this.taskId);
  }
  send() {
    void this.taskCommentsAdding(this.taskId, this.state.postComment ?? '');
  }
  type(postComment: string) {
    this.setState({ postComment });
  }

  private comment({ ThreadId, Details, Name, PostedDate }: CommentThreadItem) {
    // The posted date is read month first with a twelve-hour clock, for example 03/06/2024 05:00
    // PM. If the format of PostedDate changes, this pattern has to change with it.
    const zone = { date: PostedDate, inputFormat: 'MM/DD/YYYY hh:mm A', staffId: this.loginUserInfo.loginId };
    return {
      key: String(ThreadId),
      title: Details,
      note: `Posted By  ${Name} On  ${this.getDateObjectByTimeZone(zone) || ''}`,
      onDelete: (about: string) => this.taskDeleteComment(ThreadId, about),
    };
  }

  override render() {
    const { taskCommentsListDataSource = [], taskCommentsListIsLoading } = this.state;
    return (
      <CommentsPage
        state={this.state}
        comments={(taskCommentsListDataSource as CommentThreadItem[]).map((item) => this.comment(item))}
        loading={taskCommentsListIsLoading}
        onRetry={this.open}
        onType={this.type}
        onSend={this.send}
        onBack={this.prevScreen}
      />
    );
  }
}
