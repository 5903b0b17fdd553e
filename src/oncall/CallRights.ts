import { Links } from '../base/links';
import { APP, TYPE } from '../core/constants';
import { PATIENCE } from '../core/wait';
import type { OCLPermissions } from './types';

/**
 * What the signed-in person may do with calls. The list asks for it and hands it on; a screen that was opened before it
 * was known asks for itself, and draws what is allowed once that is there.
 */
export abstract class CallRights<P = object, S = object> extends Links<P, S> {
  /** Ends once the rights are there, or have taken too long. */
  protected rightsOrTime: Promise<unknown> = Promise.resolve();

  override componentDidMount() {
    if (this.handedOn) return;
    void this.getPermissions();
    this.rightsOrTime = this.atMost(PATIENCE, this.rightsLoaded);
  }

  private get handedOn(): OCLPermissions | undefined {
    return (this.params as { OCLPermissions?: OCLPermissions }).OCLPermissions;
  }
  protected get permissions(): OCLPermissions {
    const { OCL, OCL_ATTACHMENTS } = APP;
    return (
      this.handedOn ?? {
        viewAttachment: this.checkPermission(OCL_ATTACHMENTS, TYPE.VIEW),
        uploadAttachment: this.checkPermission(OCL_ATTACHMENTS, TYPE.EDIT),
        deleteAttachment: this.checkPermission(OCL_ATTACHMENTS, TYPE.DELETE),
        addOnCallLogsPermission: this.checkPermission(OCL, TYPE.ADD),
        editOnCallLogsPermission: this.checkPermission(OCL, TYPE.EDIT),
        deletOnCallLogsPermission: this.checkPermission(OCL, TYPE.DELETE),
      }
    );
  }
  /** For the next screen: nothing while they are not known. */
  protected get knownPermissions(): OCLPermissions | undefined {
    return this.handedOn || this.state.rightsKnown ? this.permissions : undefined;
  }
}
