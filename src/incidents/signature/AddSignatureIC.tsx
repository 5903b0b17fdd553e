/*
 * Shows the signing pad for whoever is logged in, hands the drawing with name and title to the
 * screen that opened it, and goes back.
 */
import type { ScreenProps } from '../../base/screenBase';
import type { Id } from '../../core/userInfo';
import { SigningPage } from '../../core/ui';
import { API } from '../API';
import type { Capture } from '../records';
import { REPORT_SECTION } from './heldSignature';
import { signerOf } from './signer';

interface Params {
  returnData: (capture: Capture, alfId: Id | undefined, section: string, name: string, title: string) => void;
}

/** Takes a signature for a report that is being written. It is stored with the report. */
export default class AddSignatureIC extends API<ScreenProps<Params>> {
  private isLeaving = false;

  /**
   * The flag is set before anything is handed over, so a second tap while the screen is leaving
   * neither returns another drawing nor goes back twice.
   */
  private save(encoded: string, name: string, title: string) {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.handBack({ encoded } satisfies Capture, this.loginUserInfo.alfId, REPORT_SECTION, name, title);
    this.prevScreen();
  }

  override render() {
    return <SigningPage {...signerOf(this.loginUserInfo)} onLeave={this.prevScreen} onSave={this.save} />;
  }
}
