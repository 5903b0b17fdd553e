import { Forwarding } from './Forwarding';

/** A copy of a conversation for others, apart from those who are in it. */
export default class BccConversation extends Forwarding {
  protected readonly title = 'Bcc Conversation';
  protected override readonly hasCopies = false;
  protected get prefix() {
    return 'BCC-';
  }
}
