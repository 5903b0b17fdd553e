/**
 * The file storage. The app knows no storage credentials: for each transfer the server issues an address for one
 * object key. The feed keeps its files apart.
 */
import { endpoints } from '../config/endpoints';
import { jsonHeaders, loggable, type Outgoing, send } from '../http/send';
import { signOut } from '../session';
import { getloggedInUserToken } from '../storage/records';
import type { Id } from '../userInfo';
import { decoded } from './base64';
import { transfer } from './transfer';
import type { Prepared } from './transferTypes';

/** An issued address; 403, false or nothing when there is none. */
export type IssuedAddress = string | 403 | false | undefined;

const paths = {
  upload: { own: 'upload-url', feed: 'pinloom/upload-url' },
  download: { own: 'download-url', feed: 'pinloom/download-url' },
  delete: { own: 'delete-file', feed: 'pinloom/delete' },
};

/** An error's text may quote the signed address. */
const describe = (error: unknown) => loggable(error instanceof Error ? error.message : String(error));

const isAddress = (issued: unknown): issued is string => typeof issued === 'string' && /^https?:\/\//i.test(issued);

/** What `send` is told besides the address. It adds the session itself. */
type Settings = Omit<Outgoing, 'url'>;

export class awsService {
  getRequestHeader = (): Settings => ({ method: 'GET', headers: jsonHeaders });
  postRequestHeader = (body: object): Settings => ({ method: 'POST', headers: jsonHeaders, body });
  /** An issued address accepts no other header. */
  putRequestHeader = (body: unknown): Settings => ({
    method: 'PUT',
    headers: { 'Content-Type': '' },
    body,
    session: false,
  });

  private async ask(action: keyof typeof paths, path: string, postId: Id | null, isFeed: boolean): Promise<unknown> {
    const url = `${endpoints.baseUrl}/api/s3files/${paths[action][isFeed ? 'feed' : 'own']}`;
    const answer = await send({ url, ...this.postRequestHeader({ postId, path }) });
    if (answer.failed) {
      console.log('File storage:', describe(answer.failed));
      return undefined;
    }
    if (answer.status === 401) {
      if (!answer.stale) await signOut();
      return undefined;
    }
    if (answer.status === 403) return 403;
    return answer.status === 200 ? answer.json : false;
  }

  getFilePathFromServer(path: string, postId: Id | null = null, isFeed = false): Promise<IssuedAddress> {
    return this.ask('download', path, postId, isFeed) as Promise<IssuedAddress>;
  }

  getUploadedFilePathFromServer(path: string, postId: Id | null = null, isFeed = false): Promise<IssuedAddress> {
    return this.ask('upload', path, postId, isFeed) as Promise<IssuedAddress>;
  }

  async deleteFileFromServer(path: string, postId: Id | null = null, isFeed = false): Promise<boolean | undefined> {
    const done = await this.ask('delete', path, postId, isFeed);
    return done === undefined ? undefined : done === true || done === 1;
  }

  /** The bytes of a file, or of base64 text. */
  getBlob = async (source: string, isBase64 = false): Promise<Uint8Array> =>
    isBase64 ? decoded(source) : transfer.bytesOf(source);

  getRealFilePath = (address: string): Promise<string> => transfer.localPath(address);

  /**
   * Sends a picked file, or a drawn image given as base64 text. The storage is told no content type. Tells whether it
   * is there for the person who began it: what follows must not be saved under the next one's name.
   */
  async uploadFile(
    path: string,
    source: string,
    _contentType?: string | null,
    postId: Id | null = null,
    isFeed = false,
    isBase64 = false,
  ): Promise<boolean> {
    console.log('Starting upload...');
    let file: Prepared | undefined;
    const session = await getloggedInUserToken();
    try {
      const address = await this.getUploadedFilePathFromServer(path, postId, isFeed);
      if (!isAddress(address)) throw new Error('no address was issued');
      file = await (isBase64 ? transfer.fromBase64(source) : transfer.fromAddress(source));
      const status = await file.send(address);
      console.log('Upload Status:', status);
      return status === 200 && (await getloggedInUserToken()) === session;
    } catch (error) {
      console.log('Upload Error:', describe(error));
      return false;
    } finally {
      try {
        file?.discard();
      } catch {
        // The system empties the cache directory by itself.
      }
    }
  }
}
