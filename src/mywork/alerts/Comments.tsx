import { View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import type { AlertNote } from '../../core/types/alerts';
import { CommentBox, CommentThread, layout, Richtextviewercomponent, ScreenHeader } from '../../core/ui';
import type { Id } from '../../core/userInfo';

/** The notes on an alert. */
export default class Comments extends Links<ScreenProps<{ ucIds?: Id }>> {
  private alertId = this.params.ucIds ?? '';

  componentDidMount() {
    this.open();
  }
  open() {
    void this.alertCommentsList(this.alertId);
  }
  send() {
    void this.alertCommentsAdding(this.alertId, this.state.postComment ?? '');
  }
  type(postComment: string) {
    this.setState({ postComment });
  }

  private comment({ id, name, note }: AlertNote) {
    return {
      key: String(id),
      title: name,
      text: <Richtextviewercomponent showMsg={note} />,
      picture: null,
      onDelete: () => this.alertDeleteComment(id),
    };
  }

  render() {
    const { alertCommentsListDataSource, alertCommentsListIsLoading, threadLost, newcomment, postComment } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Comments" align="left" left="back" onLeft={this.prevScreen} />
        <CommentThread
          comments={(alertCommentsListDataSource as AlertNote[]).map((item) => this.comment(item))}
          loading={alertCommentsListIsLoading}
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
