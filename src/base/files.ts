/** Files in the agency's storage. */
import { awsService as FileStorage } from '../core/files/awsService';
import { getUniqueFileName } from '../core/files/uploadKey';
import type { Id } from '../core/userInfo';
import { AgencySettings } from './agencySettings';

export abstract class Files<P = object, S = object> extends AgencySettings<P, S> {
  /**
   * Made anew with each instance. The feed also goes through this field, to delete a removed
   * post's image.
   */
  awsService = new FileStorage();

  /**
   * Takes its parameters from uploadFile, so a change there shows up wherever this is called. The
   * composer reads false as a failed upload and offers another try.
   */
  uploadFileToS3(...file: Parameters<FileStorage['uploadFile']>): Promise<boolean> {
    return this.awsService.uploadFile(...file);
  }
  /** An address under which the file can be shown for a while. */
  getSignedPathAws(path: string, postId: Id | null = null, isFeed = false) {
    return this.awsService.getFilePathFromServer(path, postId, isFeed);
  }
  /**
   * Same as above with isFeed fixed to true, where the default is false.
   */
  downloadImageS3(path: string, postId: Id | null = null) {
    return this.getSignedPathAws(path, postId, true);
  }
  getUniqueFileName(staffId: Id): string {
    return getUniqueFileName(staffId);
  }
}
