/*
 * Supplies the plain text box and the HTML of a conversation typed from scratch.
 */
import { ConversationForm } from './ConversationForm';
import { MessageBox } from './MessageBox';
import { typed } from './typed';

/** A new conversation. */
export default class ComposeMessage extends ConversationForm<{ returnData?: () => void }> {
  protected readonly title = 'Compose Message';

  content() {
    // Escaping comes first, or the line break tags would be escaped too.
    return { text: typed(this.state.message).replaceAll('\n', '<br>') };
  }
  writingArea() {
    return <MessageBox text={this.state.message} onChangeText={this.write} />;
  }
}
