/**
 * The signatures and documents that lie under one person's part of a report. No screen calls `searchSignItemById`,
 * `searchDocumentItemById`, `saveSignatures`, `savePullSignatures`, `signatureErrorMsg` and `signatureErrorMsgPull` yet.
 */
import { type Ended, endedFields, SAVE_WINDOW } from '../base/saving';
import { indexById, isGone, withoutId } from '../base/rows';
import type { Call, Mapped } from '../base/screenBase';
import { uploadKey } from '../core/files/uploadKey';
import { sameId } from '../core/helpers';
import { isAnswerLost } from '../core/http/send';
import { getloggedInUserToken } from '../core/storage/records';
import { alertDialog } from '../core/ui/over/dialogs';
import type { Id } from '../core/userInfo';
import { whichOne } from '../core/whichOne';
import { Filing } from './filing';
import { isEmpty } from './helpers';
import { PULL_WINDOW } from './telling';
import type { IncidentDocument, ReportSignature, StaffRoleJob } from './types';

/** The form under which reports are signed. */
const SIGNATURE_TYPE = 1013;
/** What lies under the supervisor's action; the report's own signature has "100". */
export const SUPERVISOR_SECTION = '200';

const TRY_AGAIN = 'Something went Wrong, Try again.';
const SAVED = 'Signature Saved Successfully.';

/** The drawn image, as base64 text. */
export interface Capture {
  encoded?: string;
}
interface Place {
  alfId: Id | undefined;
  residentId: Id | undefined;
  /** The log and the section, one behind the other. */
  folder: string;
}
const storageKey = ({ alfId, residentId, folder }: Place, file: string) =>
  `${alfId}/Resident/${residentId}/IR3 - Incident Communication/${folder}/${file}`;

const signaturesIn = (folder: string): Call => ({
  host: 'baseUrl',
  path: `/api/signature/${SIGNATURE_TYPE}/${folder}`,
  on401: 'failure',
});

/** The rows to show: a refused list has none, a lost answer takes none away, and false says that they failed to load. */
function rowsAfter<T>(answer: Mapped<T[]> | undefined, shown?: T[] | false): T[] | false {
  if (Array.isArray(answer)) return answer;
  if (answer === 403) return shown || [];
  return answer === undefined && shown ? shown : false;
}

export abstract class Records<P = object, S = object> extends Filing<P, S> {
  /** Where the lists on this screen come from: after a deletion they tell whether it was done. */
  private signatureList?: Call;
  private documentList?: Call;

  // Signatures
  async signsListApi(irLogId: Id, section: string): Promise<void> {
    const folder = `${irLogId}${section}`;
    const isWanted = this.startLoad('signatures');
    this.update(({ SignsListApiResponse: shown }) => ({ SignsListApiResponse: shown || undefined }));
    const list = (this.signatureList = signaturesIn(folder));
    const answer = await this.request<ReportSignature[]>(list);
    const place = { alfId: this.loginUserInfo.alfId, residentId: this.state.residentId, folder };
    const signed: ReportSignature[] = [];
    for (const row of Array.isArray(answer) ? answer : []) {
      if (!isWanted()) return;
      const address = await this.getSignedPathAws(storageKey(place, row.esignature));
      signed.push({ ...row, signaturePath: typeof address === 'string' ? address : undefined });
    }
    if (!isWanted()) return;
    this.update(({ SignsListApiResponse: shown }) => ({
      SignsListApiResponse: rowsAfter(Array.isArray(answer) ? signed : answer, shown),
    }));
    this.checkListSign();
  }
  /** Has the signed-in person signed? */
  checkListSign(): void {
    this.update(({ SignsListApiResponse: list }) =>
      list ? { hassign: list.some(({ userId }) => sameId(userId, this.loginUserInfo.loginId)) } : {},
    );
  }
  searchSignItemById(id: Id): number {
    return indexById(this.state.SignsListApiResponse || [], id);
  }
  deleteSignaturepop(id: Id): void {
    const signatures: readonly ReportSignature[] = this.state.SignsListApiResponse || [];
    const signature = signatures[this.searchSignItemById(id)];
    this.askFirst('Please Confirm', 'Do you really want to delete this record?', () => void this.deleteSignature(id), {
      about: whichOne(signature?.name, signature?.date),
    });
  }
  async deleteSignature(id: Id): Promise<void> {
    const path = `/api/signature/delete-by-id/${id}`;
    if (!(await this.isDeleted(path, id, this.signatureList, 'The signature could not be deleted.'))) return;
    this.update(({ SignsListApiResponse: list }) => ({
      SignsListApiResponse: list && withoutId(list, id),
      signatureFound: false,
    }));
    this.checkListSign();
  }

  /** Tells whether it was stored. A silent one leaves the window alone: its caller says how the whole ended. */
  async ssaveSigntureToS3(
    capture: Capture | null | undefined,
    alfId: Id | undefined,
    irLogId: Id,
    residentId: Id,
    _report: unknown,
    section: string,
    name: string,
    title?: string,
    isSilent = false,
    isPulled = false,
    userId?: Id,
  ): Promise<boolean> {
    const place = { alfId, residentId, folder: `${irLogId}${section}` };
    const store = async () => {
      const file = await this.uploadSignature(capture?.encoded, place);
      if (!file) return { failure: TRY_AGAIN };
      return this.postDrawn(irLogId, section, file, name, title, isPulled, userId);
    };
    // Beside the list the same one may be given anew, after it was deleted.
    const form = this.state.irLogId ? undefined : [capture, place, name, title];
    return this.storing(isSilent, TRY_AGAIN, store, form);
  }
  async saveSignatures(
    irLogId: Id,
    section: string,
    file: string,
    name: string,
    title?: string,
    isSilent = false,
    isPulled = false,
    userId?: Id,
  ): Promise<boolean> {
    return this.storing(isSilent, TRY_AGAIN, () =>
      this.postDrawn(irLogId, section, file, name, title, isPulled, userId),
    );
  }
  signatureErrorMsg(): void {
    this.update(endedFields(SAVE_WINDOW, { failure: TRY_AGAIN }));
  }

  private async storing(
    isSilent: boolean,
    failure: string,
    store: () => Promise<Ended>,
    form?: object,
  ): Promise<boolean> {
    if (!isSilent) return this.tellSave(SAVE_WINDOW, failure, store, { form, replaces: true });
    const ended = await store().catch(this.handleException);
    return Boolean(ended && 'success' in ended);
  }
  /** Gives the name under which the image lies in the storage, nothing when it could not be put there. */
  private async uploadSignature(image: string | undefined, place: Place): Promise<string | undefined> {
    if (!image) return undefined;
    const file = `${uploadKey()}Signature_0.png`;
    const isThere = await this.uploadFileToS3(storageKey(place, file), image, 'image/png', null, false, true);
    return isThere ? file : undefined;
  }
  /** A drawn signature is nobody's own: it has no user id. */
  private postDrawn(
    irLogId: Id,
    section: string,
    file: string,
    name: string,
    title: string | undefined,
    isPulled: boolean,
    userId: Id | undefined,
  ) {
    const row = { esignature: file, name, title, userId: (isPulled && userId) || 0 };
    return this.postSignature(irLogId, section, row, 'Something went wrong while saving the signature.');
  }
  private async postSignature(
    irLogId: Id,
    section: string,
    { esignature, name, title, userId }: { esignature: string; name: string; title?: string; userId: Id },
    failure: string,
  ): Promise<Ended> {
    if (!(await getloggedInUserToken())) {
      void this.logout();
      return { failure: 'Authentication failed' };
    }
    const signedOn = this.getDateTodayFull();
    const date = `${signedOn} ${this.getCurrentTime()}`;
    const answer = await this.outcome<unknown>({
      host: 'baseUrl',
      path: `/api/signature/save/${SIGNATURE_TYPE}/${irLogId}${section}`,
      method: 'POST',
      body: { class: '', date, esignature, name, signedOn, title, userId },
    });
    if (!answer) return undefined;
    const isSaved = isAnswerLost(answer)
      ? await this.isSigned(`${irLogId}${section}`, esignature)
      : answer.status === 200 && Boolean(answer.body);
    if (!isSaved) return { failure };
    if (this.state.irLogId) void this.signsListApi(this.state.irLogId, section);
    return { success: SAVED };
  }

  /** Each stored image has a name of its own. */
  private async isSigned(folder: string, file: string): Promise<boolean> {
    const rows = await this.requestRows<ReportSignature>(signaturesIn(folder));
    return rows?.some(({ esignature }) => esignature === file) ?? false;
  }

  // The signature that a staff member has on file
  /** Signs the supervisor's action with it. */
  async getStaffRoleAndJob(staffId: Id, alfId: Id | undefined, irLogId: Id, residentId: Id, name: string) {
    const record = await this.loadStaffRecord(staffId);
    if (record === undefined) return this.showFailure();
    if (!record || isEmpty(record.eSignature)) return alertDialog('Warning', 'No Signature Found');
    const { eSignature, roleName } = record;
    await this.savePullSigntureToS3(
      eSignature,
      alfId,
      irLogId,
      residentId,
      null,
      SUPERVISOR_SECTION,
      name,
      roleName,
      record,
    );
  }
  /** Calls back however it ends, with false when there is no record to be had. */
  async getStaffRoleAndJobWithCallBackFunc(staffId: Id, callback: (record: StaffRoleJob | false) => void) {
    callback((await this.loadStaffRecord(staffId)) ?? false);
  }
  /** False after a failure that was answered, nothing when it was refused or not answered at all. */
  private async loadStaffRecord(staffId: Id): Promise<StaffRoleJob | false | undefined> {
    const path = `/api/staff/get-role-n-job/${staffId}`;
    const answer = await this.request<StaffRoleJob>({ host: 'baseUrl', path, on401: 'failure' });
    if (answer === undefined || answer === 403) return undefined;
    this.update({ getStaffRoleJob: answer });
    return answer;
  }
  async savePullSigntureToS3(
    signature: string,
    alfId: Id | undefined,
    irLogId: Id,
    residentId: Id,
    _report: unknown,
    section: string,
    name: string,
    title: string | undefined,
    { staffId }: StaffRoleJob,
  ): Promise<void> {
    await this.tellSave(PULL_WINDOW, TRY_AGAIN, async () => {
      const place = { alfId, residentId, folder: `${irLogId}${section}` };
      const file = await this.uploadSignature(signature.replace('image/png;base64,', ''), place);
      if (!file) return { failure: TRY_AGAIN };
      return this.postSignature(irLogId, section, { esignature: file, name, title, userId: staffId }, TRY_AGAIN);
    });
  }
  async savePullSignatures(
    irLogId: Id,
    section: string,
    esignature: string,
    name: string,
    title: string | undefined,
    _residentId: Id,
    { staffId }: StaffRoleJob,
  ): Promise<void> {
    const row = { esignature, name, title, userId: staffId };
    await this.tellSave(PULL_WINDOW, TRY_AGAIN, () => this.postSignature(irLogId, section, row, TRY_AGAIN));
  }
  signatureErrorMsgPull(): void {
    this.update(endedFields(PULL_WINDOW, { failure: TRY_AGAIN }));
  }

  // Documents
  async documentListApi(irLogId: Id, residentId: Id): Promise<void> {
    const isWanted = this.startLoad('documents');
    this.update(({ documentListResponse: shown }) => ({ documentListResponse: shown || undefined }));
    const list: Call = { host: 'baseUrl', path: `/api/IR/document-list/${residentId}/${irLogId}` };
    this.documentList = list;
    const answer = await this.request<IncidentDocument[]>(list);
    if (!isWanted()) return;
    this.update(({ documentListResponse: shown }) => ({ documentListResponse: rowsAfter(answer, shown) }));
  }
  searchDocumentItemById(id: Id): number {
    return indexById(this.state.documentListResponse || [], id);
  }
  deleteDocumentpop(id: Id): void {
    const documents: readonly IncidentDocument[] = this.state.documentListResponse || [];
    const document = documents[this.searchDocumentItemById(id)];
    this.askFirst('Delete Document', 'Do you want to delete this Record?', () => void this.deleteDocument(id), {
      about: whichOne(document?.fileTitle),
    });
  }
  async deleteDocument(id: Id): Promise<void> {
    const path = `/api/IR/document-delete/${id}`;
    if (!(await this.isDeleted(path, id, this.documentList, 'The document could not be deleted.'))) return;
    this.update(({ documentListResponse: list }) => ({ documentListResponse: list && withoutId(list, id) }));
  }

  /** What is still on the server stays on the screen. */
  private async isDeleted(path: string, id: Id, list: Call | undefined, failure: string): Promise<boolean> {
    if (!id) return false;
    const answer = await this.outcome({ host: 'baseUrl', path, method: 'DELETE', signedIn: true });
    if (!answer) return false;
    const isDone = await isGone(answer.status === 200, async () => list && this.rowsLeft(list), id);
    if (!isDone) this.showFailure(failure);
    return isDone;
  }

  /**
   * The opener holds what is being entered and loads only the rows beside it. It is told here unless "Done" does so: the
   * window may have been closed, or the answer lost after the server had done the work.
   */
  protected handBackLate(isSaved: boolean): void {
    if (!isSaved || this.isClosed || !this.state.saving) this.handBack();
  }
}
