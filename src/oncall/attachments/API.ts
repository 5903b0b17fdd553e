import { isGone } from '../../base/rows';
import { endpoints } from '../../core/config/endpoints';
import { deleteStoredDocument, downloadMediaOCL } from '../../core/files/documents';
import { storedFileKey } from '../../core/files/storedName';
import { storeFile } from '../../core/files/uploads';
import { isAnswerLost, jsonHeaders, send } from '../../core/http/send';
import { OCL_MODULE_ID } from '../../core/onCallLog/helpers';
import { signOut } from '../../core/session';
import { getloggedInUserInfo, getloggedInUserToken } from '../../core/storage/records';
import type { Id, UserInfo } from '../../core/userInfo';
import { ON_CALL_LOG_API } from '../requests';
import type { OnCallFileRecord } from '../types';

type Failed = (error?: unknown) => void;
type Listed = (files: OnCallFileRecord[]) => void;

const placeOf = ({ alfId }: UserInfo, logId: Id) => {
  if (alfId === undefined || alfId === null) throw new Error('The profile names no agency');
  return (key: string) => [alfId, 'Facility', 'OnCallLogs', logId, key].join('/');
};

/** The key of a file that is on record; nothing when its name holds none. */
async function keyOf({ fileName, documentId }: OnCallFileRecord): Promise<string | undefined> {
  const key = storedFileKey(fileName);
  return key && placeOf((await getloggedInUserInfo()) || {}, documentId)(key);
}

/** The session has ended before it was known whether the file is on record, which it may be all the same. */
type SessionEnded = (isUnsure: boolean) => void;

/**
 * The files of calls: bytes in the storage, and a record that names them. How an operation ended is told by one of two
 * functions, or by neither when the session has ended.
 */
export class API {
  async uploadattachmentToS3(
    uri: string,
    type: string,
    name: string | undefined,
    _programId: Id,
    logId: Id,
    profile: UserInfo,
    onSuccess: Listed,
    onFailure: Failed,
    onSessionEnd: SessionEnded = () => {},
  ): Promise<void> {
    try {
      if (!name) return onFailure();
      const session = await getloggedInUserToken();
      const stored = await storeFile({ uri, type, name }, { place: placeOf(profile, logId), ending: 'app' });
      // Whoever has signed in since never chose a file.
      if ((await getloggedInUserToken()) !== session) return onSessionEnd(false);
      if (!stored) return onFailure();
      await this.saveUploadAttachment(stored, name, logId, OCL_MODULE_ID, onSuccess, onFailure, onSessionEnd);
    } catch (error) {
      onFailure(error);
    }
  }

  async saveUploadAttachment(
    name: string,
    title: string,
    documentId: Id,
    formId: Id,
    onSuccess: Listed,
    onFailure: Failed,
    onSessionEnd: SessionEnded = () => {},
  ): Promise<void> {
    if (!(await getloggedInUserToken())) return onFailure();
    const body = { formId, documentId, files: [{ title, desc: '', name }] };
    const url = `${endpoints.baseUrl}/api/file/save/`;
    const { status, json, stale, failed, isUnsent } = await send({ method: 'POST', url, headers: jsonHeaders, body });
    if (status === 401 && !stale) await signOut();
    if (stale || status === 401) return onSessionEnd(status !== 401);
    if (status === 200 && Array.isArray(json)) return onSuccess(json);
    // It may be on record all the same: nobody should have to send it twice.
    const mayBeThere = (status === 200 && json) || isAnswerLost({ status, body: json, isUnsent });
    const files = mayBeThere && (await ON_CALL_LOG_API.getAttachments(formId, documentId)).data;
    if (files && files.some(({ fileName }) => fileName === name)) return onSuccess(files);
    onFailure(failed);
  }

  async downloadAttachmentFromAws(
    file: OnCallFileRecord | undefined,
    onSuccess: (address: string) => void,
    onFailure: Failed,
  ): Promise<void> {
    const key = file && (await keyOf(file).catch(onFailure));
    const address = key && (await downloadMediaOCL(key));
    if (address) onSuccess(address);
    else onFailure();
  }

  /** The record goes first: one that stayed without its file could never be opened. */
  async deleteAttachmentFromAws(
    file: OnCallFileRecord | undefined,
    _programId: Id,
    onSuccess: () => void,
    onFailure: Failed,
  ): Promise<void> {
    const key = file && (await keyOf(file).catch(() => undefined));
    const deleteRecord = async () => {
      const { id, documentId } = file!;
      const { status } = await ON_CALL_LOG_API.deleteAttachment(id);
      const left = async () => (await ON_CALL_LOG_API.getAttachments(OCL_MODULE_ID, documentId)).data;
      return isGone(status === 200, left, id);
    };
    if (await deleteStoredDocument(key, deleteRecord)) onSuccess();
    else onFailure();
  }
}
