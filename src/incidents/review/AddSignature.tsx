import type { ScreenProps } from '../../base/screenBase';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import { Loaderircomponent } from '../Loaderircomponent';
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
    const { saving, successMsg, errormsg } = this.state;
    return (
      <>
        <SigningPage signer={this.loginUserInfo} onBack={this.prevScreen} onSave={this.save} />
        <Loaderircomponent
          loaderMsg="Saving Signature"
          showLoaderOverall={saving}
          successMsg={successMsg}
          errorMsg={errormsg}
          closeLoader={this.closeSaving}
          closeLoaderSuccess={this.closeLoaderSuccess}
        />
      </>
    );
  }
}
