/*
 * Passes a conversation on with FWD- put before its subject.
 */
import { Forwarding } from './Forwarding';

export default class ForwardConversation extends Forwarding {
  protected readonly title = 'Forward Conversation';
  protected get prefix() {
    return 'FWD-';
  }
}
