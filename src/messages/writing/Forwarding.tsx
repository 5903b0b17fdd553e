/** A conversation that is passed on to others. */
import { StyleSheet, View } from 'react-native';
import { colors, Field, layout, spacing, WebView } from '../../core/ui';
import { messagePage } from '../thread/messagePage';
import { StoredFiles } from '../thread/StoredFiles';
import type { MessageThread, ThreadDetail } from '../types';
import { ConversationForm } from './ConversationForm';
import { carriedFiles, forwardedText } from './forwarded';

interface Params {
  message?: MessageThread;
  comments?: ThreadDetail;
}

export abstract class Forwarding extends ConversationForm<Params> {
  protected abstract get prefix(): string;

  startState() {
    const { message, comments } = this.params;
    // The text is kept as it was built, until somebody changes it.
    const text = forwardedText(message, comments);
    return { ...super.startState(), subject: `${this.prefix}${message?.Subject ?? ''}`, message: text };
  }
  private get alreadyAttachedFiles(): string[] {
    return carriedFiles(this.params.message, this.params.comments);
  }

  content() {
    return { text: this.state.message, carried: this.alreadyAttachedFiles };
  }
  writingArea() {
    const { message, comments } = this.params;
    const files = this.alreadyAttachedFiles;
    return (
      <>
        <View style={styles.page}>
          <WebView
            accessibilityLabel="Write a message here"
            htmlContent={messagePage(forwardedText(message, comments), colors.surface)}
            onEdit={this.write}
          />
        </View>
        {files.length > 0 && (
          <Field title="Attachments">
            <StoredFiles names={files} />
          </Field>
        )}
      </>
    );
  }

  /** The conversation that is passed on stays as it is. */
  protected handBack() {}

  /** The inbox shows the new conversation, not the old one. */
  closeLoaderSuccess() {
    if (!this.state.saving) return;
    this.update({ saving: false });
    this.after(500, this.goToMessages);
  }
}

const styles = StyleSheet.create({
  page: { ...layout.field, padding: spacing.md },
});
