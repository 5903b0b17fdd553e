/** An answer to one message of a conversation. */
import { Keyboard } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { alertDialog } from '../../core/ui';
import type { MessageThread, ThreadMessage } from '../types';
import { Writing } from './Writing';

/**
 * `comments` is the one message being answered, despite its plural.
 */
type Params = ScreenProps<{ singleMessage?: MessageThread; comments?: ThreadMessage; returnData?: () => void }>;

export abstract class Answering extends Writing<Params> {
  /** Below the message, in its own thread. */
  protected abstract readonly isBelow: boolean;

  /**
   * Without the parameter an empty object stands in, so reading a field gives undefined and does
   * not throw.
   */
  protected get thread(): MessageThread {
    return this.params.singleMessage ?? ({} as MessageThread);
  }
  protected get answered(): ThreadMessage {
    return this.params.comments ?? ({} as ThreadMessage);
  }

  override componentDidMount() {
    this.lookWhoIsIn(this.thread);
  }

  sendCommentReplyAll() {
    Keyboard.dismiss();
    // An undefined or empty message stops here, before any request.
    if (!this.state.message) return alertDialog('Please add comment');
    // `isBelow`, set by the subclass, is all that tells the two kinds of answer apart here.
    void this.sendReply(this.thread, this.answered, this.isBelow);
  }
}
