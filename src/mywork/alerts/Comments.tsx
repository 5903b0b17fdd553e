/*
 * Shows the notes on one alert through the shared comments page. Loading and adding both use the
 * alert id from the route, while deleting goes by the id of the note itself. Typed text goes into
 * the state and comes back to the box from there, so sending reads what is on screen.
 */
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import type { AlertNote } from '../../core/types/alerts';
import { Richtextviewercomponent } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { whichOne } from '../../core/whichOne';
import { CommentsPage } from '../CommentsPage';

/** The notes on an alert. */
export default class Comments extends Links<ScreenProps<{ ucIds?: Id }>> {
  /**
   * Read once when the screen is created, so later changes to the route's parameters are not
   * followed.
   */
  private alertId = this.params.ucIds ?? '';

  override componentDidMount() {
    this.open();
  }
  open() {
    void this.alertCommentsList(this.alertId);
  }
  send() {
    // A box that was never typed in sends an empty string.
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
      onDelete: () => this.alertDeleteComment(id, whichOne(name, note)),
    };
  }

  override render() {
    const { alertCommentsListDataSource, alertCommentsListIsLoading } = this.state;
    return (
      <CommentsPage
        state={this.state}
        comments={(alertCommentsListDataSource as AlertNote[]).map((item) => this.comment(item))}
        loading={alertCommentsListIsLoading}
        onRetry={this.open}
        onType={this.type}
        onSend={this.send}
        onBack={this.prevScreen}
      />
    );
  }
}
