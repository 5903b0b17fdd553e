/*
 * Lets the signed-in user sign and stores the drawing with the supervisor section of one person's
 * report. The report and person come from the route parameters, the signer from the login.
 */
import type { ScreenProps } from '../../base/screenBase';
import type { Id } from '../../core/userInfo';
import { SigningPage } from '../../core/ui';
import { API } from '../API';
import { SUPERVISOR_SECTION } from '../records';
import { signerOf } from '../signature/signer';

interface Params {
  irLogId?: Id;
  residentId?: Id;
  report?: unknown;
  returnData?: () => void;
}

/** Signs the supervisor's action by hand. */
export default class AddSignature extends API<ScreenProps<Params>> {
  async save(encoded: string, name: string, title: string): Promise<void> {
    const { irLogId = 0, residentId = 0, report } = this.params;
    const { alfId } = this.loginUserInfo;
    // Reached only after the save has settled; its result is passed on unchanged. Missing ids have
    // become 0 by then.
    this.handBackLate(
      await this.ssaveSigntureToS3({ encoded }, alfId, irLogId, residentId, report, SUPERVISOR_SECTION, name, title),
    );
  }

  override render() {
    return (
      <>
        <SigningPage {...signerOf(this.loginUserInfo)} onLeave={this.prevScreen} onSave={this.save} />
        {this.saveWindow({ working: 'Saving Signature', onDone: this.closeLoaderSuccess })}
      </>
    );
  }
}
