/** Files that lie with a request, and what happened to it. */
import { isGone } from '../base/rows';
import type { Ended } from '../base/saving';
import { SAVE_WINDOW } from '../base/saving';
import { deleteStoredDocument } from '../core/files/documents';
import { isAnswerLost } from '../core/http/send';
import type { PickedFile } from '../core/files/picking';
import { storedFileKey } from '../core/files/storedName';
import { storeFiles } from '../core/files/uploads';
import type { Id } from '../core/userInfo';
import { whichOne } from '../core/whichOne';
import { Assignments } from './Assignments';
import { isSaved } from './Requests';
import type { HistoryLogEntry, MrDocument } from './types';

/**
 * Shared by upload, recording and deletion, so a failure reads the same whichever step it came
 * from.
 */
const FAILED = 'Something went wrong, try again.';

/**
 * Used for showing the list and for checking what is left after a deletion, so both look at the
 * same rows. It reads, although it is sent as a POST with an empty body.
 */
const documentsCall = (id: Id) =>
  ({
    host: 'baseUrl',
    path: `/api/maintenance-request/get-maintenance-requests-documents/${id}`,
    method: 'POST',
    body: {},
  }) as const;

export abstract class Documents<P = object, S = object> extends Assignments<P, S> {
  /** Where a request's files lie. */
  private documentKey(programId: Id, key: string): string {
    // With `alfId` 7, program 12 and key "a.pdf" this gives "7/Location/12/Maintenance
    // Request/a.pdf". Deletion builds the path again in the same way, so a changed format would no
    // longer match files stored before.
    return [this.loginUserInfo.alfId, 'Location', programId, 'Maintenance Request', key].join('/');
  }

  /** Nothing when the window was closed without a choice, or when the file can't be opened, which the person is told. */
  protected async chosenFile(picked: Promise<PickedFile | undefined>): Promise<PickedFile | undefined> {
    try {
      // The `await` is needed: returning the bare promise would let a rejection pass by the
      // `catch` and reach the caller.
      return await picked;
    } catch (error) {
      this.handleException(error);
      this.showFailure('The file could not be opened.');
      return undefined;
    }
  }

  /** What has been stored, but isn't recorded yet: the next try sends no second copy. */
  private stored?: { file: PickedFile; filePath: string };

  /** Tells whether it lies with the request now. */
  uploadattachmentToS3(file: PickedFile, programId: Id, requestId: Id): Promise<boolean> {
    // Two steps, storing the file and then recording it with the request. Undefined ends without a
    // message of its own, while `failure` and `success` carry the text to show.
    return this.tellSave(SAVE_WINDOW, FAILED, async () => {
      // Compared by identity: saving the same picked object again skips the storing, while picking
      // the same file anew gives another object and stores it again.
      if (this.stored?.file !== file) {
        const sent = await storeFiles([file], { place: (key) => this.documentKey(programId, key), ending: 'app' });
        if (!sent) return undefined;
        if (sent.failed.length > 0) return { failure: FAILED };
        // Remembered before the recording starts, so that a failure there leaves the path for the
        // next try. One file was sent, hence the first path.
        this.stored = { file, filePath: sent.stored[0] };
      }
      return this.saveUploadAttachment(this.stored.filePath, file.name, requestId);
    });
  }
  private async saveUploadAttachment(filePath: string, docTitle: string, id: Id): Promise<Ended> {
    const path = '/api/maintenance-request/upload-document';
    const body = { MaintenanceRequestId: id, ActionType: 'edit', Documents: [{ filePath, docTitle }] };
    const send = () => this.outcome({ host: 'baseUrl', path, method: 'POST', body });
    // The path identifies the document. The check looks for it in the request's list and gives
    // undefined, not false, when the list can't be read, so "unknown" isn't taken for "not there".
    const answer = await this.sendOnce(filePath, send, async (sent) => {
      const documents = await this.readDocuments(id);
      return documents?.some((one) => one.filePath === sent);
    });
    if (!answer) return undefined;
    // The file before is there: this one is another.
    if (answer.isOlder) return this.saveUploadAttachment(filePath, docTitle, id);
    if (!isSaved(answer)) return { failure: FAILED, isLost: isAnswerLost(answer) };
    // Forgotten only once the document is recorded; clearing it earlier would make a retry store a
    // second copy.
    this.stored = undefined;
    void this.attachmentListApi(id);
    return { success: 'Attachment Uploaded Successfully.' };
  }

  private readDocuments(id: Id): Promise<MrDocument[] | undefined> {
    return this.requestRows<MrDocument>(documentsCall(id));
  }
  /** What is shown stays when the list doesn't come. */
  async attachmentListApi(id: Id): Promise<void> {
    // A newer load of the documents makes this one unwanted, and its answer then changes nothing,
    // not even the spinner.
    const isWanted = this.startLoad('documents');
    this.update({ activityLoder: true, documentsLost: false });
    const documentsList = await this.readDocuments(id);
    if (!isWanted()) return;
    // Merged into `mrDetails` as it is at this moment, so changes made during the wait are kept.
    // An empty list is still an answer and replaces the old rows; undefined sets `documentsLost`
    // and leaves them.
    this.update(({ mrDetails }) => ({
      activityLoder: false,
      documentsLost: !documentsList,
      ...(documentsList && mrDetails && { mrDetails: { ...mrDetails, documentsList } }),
    }));
  }

  deleteAttachmentpop(document: MrDocument, programId: Id): void {
    const question = 'Are you sure you want to Delete this document? This action is non-reversible?';
    this.askFirst('Delete Document', question, () => void this.deleteAttachment(document, programId), {
      about: whichOne(document.docTitle),
    });
  }
  /**
   * Needs `mrDetails` in state, since its id is used to read which rows are left.
   */
  async deleteAttachment({ documentId, filePath }: MrDocument, programId: Id): Promise<void> {
    await this.tellSave(SAVE_WINDOW, FAILED, async () => {
      const key = storedFileKey(filePath);
      const path = `/api/maintenance-request/delete-document/${documentId}`;
      // An empty key is passed on as it is instead of being built into a path that names no file.
      // The callback removes the record and tells whether it is gone.
      const isDeleted = await deleteStoredDocument(key && this.documentKey(programId, key), async () => {
        const answer = await this.outcome({ host: 'baseUrl', path, method: 'DELETE' });
        const left = () => this.rowsLeft(documentsCall(this.state.mrDetails!.id));
        // No answer at all counts as not deleted. Otherwise `isGone` gets both the server's word
        // and a way to look for this `documentId` among the rows left.
        return answer !== undefined && isGone(isSaved(answer), left, documentId, 'documentId');
      });
      if (!isDeleted) return { failure: FAILED };
      // The row is taken out locally by its id, so the list is right without waiting for another
      // read.
      this.update(({ mrDetails }) => ({
        mrDetails: mrDetails && {
          ...mrDetails,
          documentsList: mrDetails.documentsList?.filter((one) => one.documentId !== documentId),
        },
      }));
      return { success: 'Attachment Deleted Successfully.' };
    });
  }

  /** Nothing when it could not be had. */
  async logRequestListApi(id: Id): Promise<void> {
    const path = `/api/maintenance-request/get-maintenance-request-history/${id}`;
    const isNewest = this.startLoad('history');
    this.update({ isLoading: true });
    const historyLogList = await this.requestRows<HistoryLogEntry>({ host: 'baseUrl', path });
    // An overtaken answer leaves `isLoading` alone too, because the newer load is still running
    // and will end it.
    if (isNewest()) this.update({ historyLogList, isLoading: false });
  }
}
