import { Links } from '../base/links';
import { StaffCard } from '../core/ui';
import type { Id } from '../core/userInfo';

/** What `visibleModal` holds while the card is open. */
const STAFF_CARD = 8;

/** Screens on which a tap on an author tells who that is. */
export abstract class StaffCards<P = object, S = object> extends Links<P, S> {
  /** The signed-in person's own unless told. */
  openUserProfile(staffId?: Id) {
    const id = staffId || this.loginUserInfo.loginId;
    this.update({ visibleModal: STAFF_CARD });
    if (id) void this.getStaffPopupInfo(id);
  }
  private closeUserProfile() {
    this.update({ visibleModal: null });
  }

  modelUserInfo(between?: string) {
    const { visibleModal, staffInfo } = this.state;
    const isOpen = visibleModal === STAFF_CARD;
    return <StaffCard open={isOpen} staff={staffInfo} between={between} onClose={this.closeUserProfile} />;
  }
}
