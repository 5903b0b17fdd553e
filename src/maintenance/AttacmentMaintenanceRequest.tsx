/*
 * Shows the files stored with one maintenance request and lets a person add or delete them. A
 * picked file first waits in `attachment`; Save hands it to `uploadattachmentToS3`, which stores
 * and records it. The ids come from the screen's params, while the list is drawn from `mrDetails`
 * in state, because uploads and deletions change it there. Once the save window is done, the list
 * is read again.
 */
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { pickDocument, type PickedFile, pickPhoto } from '../core/files/picking';
import {
  actionSheet,
  alertDialog,
  BottomArea,
  BottomBar,
  Button,
  Card,
  colors,
  Field,
  fieldStyles,
  Icon,
  layout,
  ScreenHeader,
  spacing,
  StoredDocuments,
  Text,
  TextInput,
  type,
} from '../core/ui';
import { whichOne } from '../core/whichOne';
import { API } from './API';
import type { MrDetails, MrDocument } from './types';

interface State {
  /** Chosen, not stored yet. */
  attachment?: PickedFile;
  /** A picker is open, or what it gave is being made ready. */
  attachingFiles: boolean;
}

/** Files that lie with a request: what is broken, a bill, a plan. */
export default class AttacmentMaintenanceRequest extends API<ScreenProps<{ mrDetails: MrDetails }>, State> {
  /**
   * The request from the params is copied into state so its `documentsList` can be drawn at the
   * first render. It must be there: `attachmentListApi` merges a new list into an existing
   * `mrDetails` and drops the list when there is none.
   */
  override startState() {
    return { mrDetails: this.params.mrDetails, attachingFiles: false };
  }

  attachmentUpload() {
    void this.pick(() => pickDocument());
  }
  openCameracomment() {
    void this.pick(() => pickPhoto({ maxWidth: 700 }));
  }
  /** A window closed without a choice leaves the earlier one. */
  private async pick(from: () => Promise<PickedFile | undefined>) {
    // Set before the picker opens. While it is true, a spinner takes the place of the bottom bar,
    // so Save can't be pressed for a file that is still being made ready.
    this.setState({ attachingFiles: true });
    // `chosenFile` turns a failed pick into undefined instead of a rejection, so the flag below is
    // cleared after a failure too and the bottom bar comes back.
    const attachment = await this.chosenFile(from());
    if (attachment) this.setState({ attachment });
    this.setState({ attachingFiles: false });
  }

  async uploadAttachmentSaveBtn() {
    const { id, programId } = this.params.mrDetails;
    const { attachment } = this.state;
    if (!attachment) return alertDialog('Please add file');
    // After a failure the same `attachment` object stays in state. That matters for the next Save:
    // the upload compares files by identity and skips storing again what it has already stored.
    if (await this.uploadattachmentToS3(attachment, programId, id)) this.setState({ attachment: undefined });
  }
  private reload() {
    void this.attachmentListApi(this.params.mrDetails.id);
  }
  private done() {
    this.closeSaving();
    this.reload();
  }

  /**
   * The answer is an index into `options`, so 0 is Delete, and any other answer does nothing.
   * Another option placed before Delete would shift that number. Deletion still asks for
   * confirmation in `deleteAttachmentpop`.
   */
  async AttacmentOptions(document: MrDocument) {
    const chosen = await actionSheet({
      title: 'Attachment Options',
      about: whichOne(document.docTitle),
      options: ['Delete'],
      cancel: 'Cancel',
    });
    if (chosen === 0) this.deleteAttachmentpop(document, this.params.mrDetails.programId);
  }

  /**
   * Handlers are passed bare, without arrow functions, so they must already be bound to the
   * instance when they reach a button.
   */
  override render() {
    const { attachment, attachingFiles } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Attachments"
          subtitle={`MR# ${this.params.mrDetails.id}`}
          align="left"
          left="back"
          onLeft={this.prevScreen}
        />
        <ScrollView contentContainerStyle={styles.page}>
          <Field title="File Name">
            <TextInput
              placeholder="File Name"
              value={attachment?.name ?? ''}
              editable={false}
              style={fieldStyles.disabled}
            />
          </Field>
          <View style={styles.ways}>
            <Button
              type="outline"
              title="Choose a File to Upload"
              onPress={this.attachmentUpload}
              containerStyle={styles.way}
            />
            <Button
              type="outline"
              accessibilityLabel="Choose a photo"
              icon={<Icon name="photo-camera" color={colors.accent} />}
              onPress={this.openCameracomment}
            />
          </View>
          {this.documents()}
        </ScrollView>
        {attachingFiles ? (
          <BottomArea>
            <ActivityIndicator accessibilityLabel="Preparing the file" color={colors.accent} style={styles.busy} />
          </BottomArea>
        ) : (
          <BottomBar
            other={{ title: 'Cancel', onPress: this.prevScreen }}
            main={{ title: 'Save', onPress: this.uploadAttachmentSaveBtn }}
          />
        )}
        {this.saveWindow({ working: 'Processing', sendsFiles: true, onDone: this.done })}
      </View>
    );
  }

  /**
   * Draws from state, so a reload shows its spinner above the rows already there. No documents
   * gives no heading, one gives "1 Document Uploaded", three give "3 Documents Uploaded".
   */
  private documents() {
    const { mrDetails, activityLoder, documentsLost } = this.state;
    const documents = mrDetails?.documentsList ?? [];
    const count = documents.length;
    // `createdon` is converted for the request's program; a date that can't be shown leaves an
    // empty string.
    const uploadedOn = ({ createdon }: MrDocument) =>
      this.getDateObjectByTimeZone({ date: createdon, ohId: this.params.mrDetails.programId }) || '';
    return (
      <Card>
        {activityLoder && <ActivityIndicator accessibilityLabel="Loading" color={colors.accent} />}
        {count > 0 && (
          <Text accessibilityRole="header" style={type.bodyStrong}>
            {`${count} ${count === 1 ? 'Document' : 'Documents'} Uploaded`}
          </Text>
        )}
        <StoredDocuments
          documents={documents.map((document) => ({
            key: String(document.documentId),
            title: document.docTitle,
            note: `Uploaded On ${uploadedOn(document)}`,
            onOptions: () => void this.AttacmentOptions(document),
          }))}
          none="No Document Found."
          isLost={documentsLost}
          onRetry={this.reload}
        />
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...layout.column, gap: spacing.xl, padding: spacing.lg },
  ways: { flexDirection: 'row', gap: spacing.md },
  way: { flex: 1 },
  busy: { height: 44 },
});
