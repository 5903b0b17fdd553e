/** What both assignment forms do: the first assignment of a request, and a change of it. */
import type { ScreenProps } from '../../base/screenBase';
import { readWallTime } from '../../core/ui/fields/dateFieldReading';
import { API } from '../API';
import { type AssignKind, type Choice, vendorsToCall } from '../assignment';
import type { Assignment, MrDetails, SelectedRole, SelectedUser, SelectedVendor } from '../types';

export interface AssignmentParams {
  mrDetails: MrDetails;
  assignDetails?: Assignment;
}

export interface AssignmentState extends Choice {
  /** "MM/DD/YYYY" */
  duedate: string;
  /**
   * Begins as the stored moment in the edit form and becomes the picked time later; formatTime
   * reads either.
   */
  duetime: string | Date;
  /** "Send Email To Vendor" */
  isInActiveChecked: boolean;
  includeAttachments: boolean;
  showInformationModal: boolean;
}

/** Days after today aren't offered, but one that was set elsewhere stays. */
export const latestDay = (held: string | null | undefined) => () => {
  // Taken when the returned function is called, so a form left open past midnight gets the new
  // day.
  const today = new Date();
  const day = readWallTime(held);
  // If today is the 15th, a held day on the 20th gives the 20th as the limit, while one on the
  // 10th, or none, gives the 15th.
  return day && day > today ? day : today;
};

export abstract class AssignmentEdits<S = object> extends API<ScreenProps<AssignmentParams>, S & AssignmentState> {
  /**
   * Writes to state without marking the assignment as changed. What affects who does the work or
   * until when goes through the method below, which the edit form overrides to keep track of it.
   */
  protected edit(change: Partial<AssignmentState>): void {
    this.update(change as object);
  }
  /** The assignment differs from the one on record. */
  protected changed(change: Partial<AssignmentState>): void {
    this.edit(change);
  }

  // Called by the pickers, by name
  rolesReturn(selectedRoles: SelectedRole[]): void {
    this.changed({ selectedRoles });
  }
  usersReturn(selectedUsers: SelectedUser[]): void {
    this.changed({ selectedUsers });
  }
  vendorsReturn(selectedVendors: SelectedVendor[]): void {
    this.changed({ selectedVendors });
  }
  updateDateOfMrAssign(duedate: string): void {
    this.changed({ duedate });
  }
  updateTimeOfMrAssign(duetime: string): void {
    this.changed({ duetime });
  }
  /**
   * Only the kind changes. The selections of the other kind stay in state, so switching to
   * external and back brings the chosen roles and users up again; assigneesOf reads just those of
   * the current kind.
   */
  private pickKind(kind: AssignKind): void {
    this.changed({ type: kind });
  }

  private toggleEmail(): void {
    // The notice opens whichever way the box is switched. The e-mail setting isn't part of the
    // assignment, so it doesn't go through the changed method.
    this.edit({ isInActiveChecked: !this.state.isInActiveChecked, showInformationModal: true });
  }
  private toggleDocuments(): void {
    this.edit({ includeAttachments: !this.state.includeAttachments });
  }
  protected closeNotice(): void {
    this.edit({ showInformationModal: false });
  }

  private chooseRoles(): void {
    this.goToAddAssignToRoles(this.state.selectedRoles);
  }
  private chooseUsers(): void {
    // The roles go along because the user picker offers only staff of those roles.
    this.goToAddAssignToUsers(this.state.selectedUsers, this.state.selectedRoles);
  }
  private chooseVendors(): void {
    this.goToAddAssignToVendor(this.state.selectedVendors);
  }

  /** Those among the vendors whom the e-mail won't reach. */
  protected vendorsToCall(): string[] {
    const { lists, isInActiveChecked } = this.state;
    const list = lists?.vendorsList;
    // An unfinished or failed list is passed on as undefined, not as empty rows: an empty list
    // would make every vendor without an own address look unreachable. With the e-mail switched
    // off nobody is listed.
    return isInActiveChecked ? vendorsToCall(this.state, list?.status === 'ready' ? list.rows : undefined) : [];
  }
  /** The settings of `AssigneeFields`. */
  protected assigneeFields() {
    return {
      choice: this.state,
      toCall: this.vendorsToCall(),
      emailVendors: this.state.isInActiveChecked,
      withDocuments: this.state.includeAttachments,
      onKind: this.pickKind,
      onRoles: this.chooseRoles,
      onUsers: this.chooseUsers,
      onVendors: this.chooseVendors,
      onEmail: this.toggleEmail,
      onDocuments: this.toggleDocuments,
    };
  }
  /** What goes out of the choice. */
  protected choice(): Choice & { emailVendors: boolean; withDocuments: boolean } {
    // The two flags are renamed on the way out: isInActiveChecked becomes emailVendors, and
    // includeAttachments becomes withDocuments.
    const { type, selectedRoles, selectedUsers, selectedVendors, isInActiveChecked, includeAttachments } = this.state;
    return {
      type,
      selectedRoles,
      selectedUsers,
      selectedVendors,
      emailVendors: isInActiveChecked,
      withDocuments: includeAttachments,
    };
  }
}
