/** A conversation that is passed on to others. */
import { StyleSheet, View } from 'react-native';
import { colors, Field, layout, Loader, loadHtmlCleaner, spacing, WebView } from '../../core/ui';
import { messagePage } from '../thread/messagePage';
import { StoredFiles } from '../thread/StoredFiles';
import type { MessageThread, ThreadDetail } from '../types';
import { ConversationForm } from './ConversationForm';
import { carriedFiles, forwardedText, saysSomething, withLinesAbove } from './forwarded';

interface Params {
  message?: MessageThread;
  comments?: ThreadDetail;
}

const TEXT = 'text';

export abstract class Forwarding extends ConversationForm<Params> {
  protected abstract get prefix(): string;

  /** The text as it was built. It is sent so, until somebody changes it. */
  private built = '';

  override startState() {
    return { ...super.startState(), subject: `${this.prefix}${this.params.message?.Subject ?? ''}` };
  }
  override componentDidMount() {
    void this.build();
  }
  async build() {
    const clean = await loadHtmlCleaner().catch(this.handleException);
    if (this.built) return;
    if (!clean) return this.askLater(this.build);
    this.built = forwardedText(this.params.message, this.params.comments, clean);
    this.update({ message: this.built });
  }
  override write(html: string) {
    super.write(saysSomething(html) ? html : '');
  }
  private get alreadyAttachedFiles(): string[] {
    return carriedFiles(this.params.message, this.params.comments);
  }

  content() {
    return { text: this.state.message, carried: this.alreadyAttachedFiles };
  }
  writingArea() {
    const files = this.alreadyAttachedFiles;
    return (
      <>
        <Field name={TEXT}>
          <View style={styles.page}>
            {this.built ? (
              <WebView
                accessibilityLabel="Write a message here"
                htmlContent={messagePage(withLinesAbove(this.built), colors.surface)}
                onEdit={this.write}
                onKeyboard={this.showText}
              />
            ) : (
              <Loader onRetry={this.build} />
            )}
          </View>
        </Field>
        {files.length > 0 && (
          <Field title="Attachments">
            <StoredFiles names={files} />
          </Field>
        )}
      </>
    );
  }

  /** Once the page has made room for the keyboard. */
  showText() {
    this.after(100, () => this.page.current?.showField(TEXT));
  }

  /** The conversation that is passed on stays as it is. */
  protected override handBack() {}

  /** On to the inbox, not back to the old conversation. The new one is there after a refresh. */
  override closeLoaderSuccess() {
    if (!this.state.saving) return;
    this.hideSaving();
    this.after(500, this.goToMessages);
  }
}

const styles = StyleSheet.create({
  page: { ...layout.field, padding: spacing.md },
});
