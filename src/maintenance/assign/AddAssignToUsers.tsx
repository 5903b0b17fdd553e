/*
 * Lets a person choose which staff members get a request, starting from the users and roles handed
 * over with the navigation. Mounting asks for the user list, and render narrows the loaded rows to
 * staff of the roles in state before the shared picker shows them. Taps and removals change only
 * the selection in state. It is handed over in the done step alone, while the back button leaves
 * without that step.
 */
import type { ScreenProps } from '../../base/screenBase';
import { lastFirst } from '../../core/names';
import { toggled } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import { staffOfRoles } from '../people';
import type { SelectedRole, SelectedUser } from '../types';
import { AssigneePicker } from './AssigneePicker';

interface Params {
  selectedUsers?: SelectedUser[];
  selectedRoles?: SelectedRole[];
  returnData: (users: SelectedUser[]) => void;
}
interface State {
  selectedUsers: SelectedUser[];
  /** Only staff of these are offered; everybody once the list was pulled down. */
  roles: SelectedRole[];
}

export default class AddAssignToUsers extends API<ScreenProps<Params>, State> {
  override startState() {
    const { selectedUsers = [], selectedRoles = [] } = this.params;
    return { selectedUsers, roles: selectedRoles };
  }
  override componentDidMount() {
    void this.getAssignedToUserList();
  }
  /**
   * The first pull after a successful load empties the role filter, and the rows then come from
   * the whole list. The chosen users stay as they are.
   */
  private showAll() {
    // After a failure it is the same list that is asked for again.
    if (this.state.lists?.assignedUserListDefault?.status === 'ready') this.setState({ roles: [] });
    void this.getAssignedToUserList();
  }
  private tap({ id: userId, name }: { id: number; name: string }) {
    // Works from the latest state, so two quick taps both count. Entries are matched by userId.
    this.setState(({ selectedUsers }) => ({
      selectedUsers: toggled(selectedUsers, { userId, checked: true, name }, 'userId'),
    }));
  }
  private takeOut(id: Id) {
    // Ids are compared as text, so 7 and "7" mean the same user.
    this.setState(({ selectedUsers }) => ({
      selectedUsers: selectedUsers.filter(({ userId }) => String(userId) !== String(id)),
    }));
  }
  private done() {
    this.handBack(this.state.selectedUsers);
    this.prevScreen();
  }

  override render() {
    const { lists, roles, selectedUsers } = this.state;
    const list = lists?.assignedUserListDefault;
    return (
      <AssigneePicker
        title="Select Users To Assign"
        list={list}
        rows={staffOfRoles(list?.rows ?? [], roles).map((one) => ({ id: one.id, name: lastFirst(one) }))}
        idField="id"
        textField="name"
        chosen={selectedUsers}
        idOf={({ userId }) => userId}
        none="No Users found."
        onTap={this.tap}
        onRemove={this.takeOut}
        onRefresh={this.showAll}
        onDone={this.done}
        onBack={this.prevScreen}
      />
    );
  }
}
