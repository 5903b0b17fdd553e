/*
 * Extends `AlertList` with a titled header, the word to count by, and a subject renderer that
 * takes HTML or plain text.
 */
import { HtmlOrTextRenderer, ScreenHeader } from '../../core/ui';
import { AlertList } from './AlertList';

/** The alerts behind the bell. */
export default class NotificationList extends AlertList {
  override header() {
    return <ScreenHeader title="Alerts" onClose={this.prevScreen} />;
  }
  countWord() {
    return 'Alert';
  }
  title(subject: string, style: object) {
    return <HtmlOrTextRenderer content={subject} style={style} />;
  }
}
