import type { ScreenProps } from '../../base/screenBase';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { Capture } from '../records';
import { SigningPage } from '../SigningPage';
import { REPORT_SECTION } from './heldSignature';

interface Params {
  returnData: (capture: Capture, alfId: Id | undefined, section: string, name: string, title: string) => void;
}

/** Takes a signature for a report that is being written. It is stored with the report. */
export default class AddSignatureIC extends API<ScreenProps<Params>> {
  private isLeaving = false;

  private save(capture: Capture, name: string, title: string) {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.handBack(capture, this.loginUserInfo.alfId, REPORT_SECTION, name, title);
    this.prevScreen();
  }

  render() {
    return <SigningPage signer={this.loginUserInfo} onBack={this.prevScreen} onSave={this.save} />;
  }
}
