/*
 * Shows the inbox as a paged list, with ways to search, write and delete. Mounting asks for the
 * rights and the first page; pulling down or trying again restarts from there, and loadMore
 * follows the cursor. Requests and their state belong to API, and this class adds only the search
 * text. That text does not filter the list: it is handed to the search screen together with the
 * conversations to cover.
 */
import { View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { APP, TYPE } from '../../core/constants';
import {
  actionSheet,
  FloatingButton,
  layout,
  NotificationsButton,
  PagedList,
  ScreenHeader,
  SearchLine,
} from '../../core/ui';
import { whichOne } from '../../core/whichOne';
import { API } from '../API';
import { withPoster } from '../posters';
import type { MessageThread } from '../types';
import { CardMessages } from './CardMessages';

interface State {
  messageSearch: string;
}

/** The conversations of the signed-in person, newest first. */
export default class Message extends API<ScreenProps, State> {
  /**
   * The loader is on from the first drawing, before mounting has sent a request.
   */
  override startState() {
    return { messageSearch: '', showLoaderOverallMessages: true };
  }
  override componentDidMount() {
    void this.getPermissions();
    this._onRefreshMessages();
    // A message saved late from one of these screens makes the inbox load again from its first
    // page.
    this.onLateSave(['ComposeMessage', 'ForwardConversation', 'BccConversation'], this._onRefreshMessages);
  }

  search(messageSearch: string) {
    this.setState({ messageSearch });
  }
  /** Before the first answer nothing is known that could be searched. */
  openSearch() {
    const { messageSearch, allThreads } = this.state;
    if (allThreads) this.goToSearchMessage(messageSearch, allThreads);
  }

  loadMore() {
    void this.messagesApi(true);
  }

  async onOptionSelect(thread: MessageThread) {
    const about = whichOne(thread.Subject, this.postedOn(thread));
    const chosen = await actionSheet({
      title: 'Message Options',
      about,
      options: ['Delete'],
      destructive: 0,
      cancel: 'Cancel',
    });
    // 0 is the place of "Delete" among the options; any other result does nothing. deleteThread
    // then asks once more before it sends anything.
    if (chosen === 0) this.deleteThread(thread.ThreadId, about);
  }

  /** Whoever is not known yet has read nothing. */
  checkReadyByMe({ ReadBy }: MessageThread): boolean {
    // A thread without ReadBy counts as read and gets no mark. With ReadBy, the entry under the
    // reader's id must be truthy: for id 12, a map holding only "15" means unread.
    return !ReadBy || Boolean(ReadBy[String(this.loginUserInfo.loginId)]);
  }

  displayData(thread: MessageThread) {
    // Without this right the card gets no onOptions, and so neither dots nor a long press. Names
    // are joined here, at drawing time, so the stored threads need no change when the directory
    // arrives.
    const mayDelete = this.checkPermission(APP.MESSAGES_DELETE_PERMANENTLY, TYPE.VIEW);
    return (
      <CardMessages
        thread={withPoster(thread, this.state.staffList)}
        time={this.postedOn(thread)}
        isRead={this.checkReadyByMe(thread)}
        onOpen={this.goToMessageDetail}
        onOptions={mayDelete ? this.onOptionSelect : undefined}
      />
    );
  }

  override render() {
    // nodataShow must be exactly true for "No Message Found"; while it is unset, an empty screen
    // is not yet known to mean that there are none.
    const { messagesListDataSource, messageSearch, nodataShow, isLoadingMessages } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          left="drawer"
          onLeft={this.DrawerOpen}
          title="Message Board"
          right={<NotificationsButton onPress={this.goToNotificationList} />}
        />
        <View style={layout.column}>
          <SearchLine
            value={messageSearch}
            placeholder="Search Messages"
            needsText
            onChangeText={this.search}
            onSubmit={this.openSearch}
          />
        </View>
        <PagedList
          drawnFrom={this.state}
          rows={messagesListDataSource}
          keyOf={({ ThreadId }) => String(ThreadId)}
          renderRow={this.displayData}
          firstRows={5}
          loading={this.state.showLoaderOverallMessages}
          refreshing={this.state.refreshingMessages}
          hasMore={this.state.hasMoreRecordsMessages}
          loadingMore={isLoadingMessages}
          ahead={0.1}
          onRefresh={this._onRefreshMessages}
          onMore={this.loadMore}
          underButton
          empty={{
            icon: 'warning',
            text: 'No Message Found',
            isKnown: nodataShow === true,
            onRetry: this._onRefreshMessages,
          }}
        />
        <FloatingButton icon="edit" label="Compose Message" onPress={this.goToComposeMessage} />
      </View>
    );
  }
}
