import type { ScreenProps } from '../../base/screenBase';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import { type Capture, SUPERVISOR_SECTION } from '../records';
import { SigningPage } from '../SigningPage';

interface Params {
  irLogId?: Id;
  residentId?: Id;
  report?: unknown;
  returnData?: () => void;
}

/** Signs the supervisor's action by hand. */
export default class AddSignature extends API<ScreenProps<Params>> {
  save(capture: Capture, name: string, title: string): void {
    const { irLogId = 0, residentId = 0, report } = this.params;
    const { alfId } = this.loginUserInfo;
    void this.ssaveSigntureToS3(capture, alfId, irLogId, residentId, report, SUPERVISOR_SECTION, name, title);
  }

  render() {
    return (
      <>
        <SigningPage signer={this.loginUserInfo} onBack={this.prevScreen} onSave={this.save} />
        {this.saveWindow({ working: 'Saving Signature', onDone: this.closeLoaderSuccess })}
      </>
    );
  }
}
