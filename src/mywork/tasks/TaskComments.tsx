import { View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { CommentBox, CommentThread, layout, ScreenHeader } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { CommentThreadItem } from '../types';

/** What staff write to each other about a task. */
export default class TaskComments extends API<ScreenProps<{ taskIds?: Id }>> {
  private taskId = this.params.taskIds ?? '';

  componentDidMount() {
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
    const zone = { date: PostedDate, inputFormat: 'MM/DD/YYYY hh:mm A', staffId: this.loginUserInfo.loginId };
    return {
      key: String(ThreadId),
      title: Details,
      note: `Posted By  ${Name} On  ${this.getDateObjectByTimeZone(zone) || ''}`,
      onDelete: () => this.taskDeleteComment(ThreadId),
    };
  }

  render() {
    const {
      taskCommentsListDataSource = [],
      taskCommentsListIsLoading,
      threadLost,
      newcomment,
      postComment,
    } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Comments" align="left" left="back" onLeft={this.prevScreen} />
        <CommentThread
          comments={(taskCommentsListDataSource as CommentThreadItem[]).map((item) => this.comment(item))}
          loading={taskCommentsListIsLoading}
          failed={threadLost}
          onRetry={this.open}
          followEnd={newcomment}
        >
          <CommentBox text={postComment} onChangeText={this.type} onSend={this.send} />
        </CommentThread>
      </View>
    );
  }
}
