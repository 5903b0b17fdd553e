/*
 * Shows an OTP and a telephone number to agencies that pass haveV2configurationyes, and an empty
 * card to others.
 */
import { NONE } from '../../core/careTexts';
import { Card, Fact, Rule } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { FacesheetTab } from './FacesheetTab';

export default class ElectronicVisitInfo extends FacesheetTab {
  title = 'Electronic Visit Information';

  read(residentId: Id) {
    return this.electronicVisitInfo(residentId);
  }
  isComplete() {
    // A value of false counts as not loaded even when the set flag is there, so the retry notice
    // appears.
    return Boolean(this.state.electronicVisitInfoSet) && this.state.electronicVisitInfo !== false;
  }

  /** The two belong together: with one of them missing neither is shown. */
  content() {
    if (!this.haveV2configurationyes(this.profile.alfId)) return <Card />;
    const { otp, telephoneNo } = this.state.electronicVisitInfo || {};
    // Only null and undefined are missing here: a 0 or an empty text still makes the pair whole.
    const isWhole = (otp ?? null) !== null && (telephoneNo ?? null) !== null;
    return (
      <Card>
        <Fact title="OTP (Key)">{isWhole ? String(otp) : NONE}</Fact>
        <Rule />
        <Fact title="Telephone Number">{isWhole ? String(telephoneNo) : NONE}</Fact>
      </Card>
    );
  }
}
