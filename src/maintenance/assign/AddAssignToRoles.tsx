/*
 * Lets the person pick roles and gives the choice back to the screen that asked. The choice is
 * kept in rolesSelected, which starts from the caller's roles, changes with tap and takeOut, and
 * is handed over only by done.
 */
import type { ScreenProps } from '../../base/screenBase';
import type { RoleRecord } from '../../core/types/people';
import { toggled } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { SelectedRole } from '../types';
import { AssigneePicker } from './AssigneePicker';

interface Params {
  selectedRoles?: SelectedRole[];
  returnData: (roles: SelectedRole[]) => void;
}

export default class AddAssignToRoles extends API<ScreenProps<Params>, { rolesSelected: SelectedRole[] }> {
  override startState() {
    return { rolesSelected: this.params.selectedRoles ?? [] };
  }
  override componentDidMount() {
    void this.getAssignedToRoleList();
  }
  private tap({ id: roleId, text: name }: RoleRecord) {
    this.setState(({ rolesSelected }) => ({
      rolesSelected: toggled(rolesSelected, { roleId, checked: true, name }, 'roleId'),
    }));
  }
  private takeOut(id: Id) {
    // Ids are compared as text, so 7 and '7' are the same role.
    this.setState(({ rolesSelected }) => ({
      rolesSelected: rolesSelected.filter(({ roleId }) => String(roleId) !== String(id)),
    }));
  }
  private done() {
    // Handed over before the screen is left; onBack skips this step.
    this.handBack(this.state.rolesSelected);
    this.prevScreen();
  }

  override render() {
    // Until the list is there, no rows are shown. Inactive roles are not offered, but one chosen
    // earlier stays among the chosen.
    const list = this.state.lists?.assignedRoleList;
    return (
      <AssigneePicker
        title="Select Roles To Assign"
        list={list}
        rows={(list?.rows ?? []).filter(({ isActive }) => isActive)}
        idField="id"
        textField="text"
        chosen={this.state.rolesSelected}
        idOf={({ roleId }) => roleId}
        none="No Roles found."
        onTap={this.tap}
        onRemove={this.takeOut}
        onRefresh={this.getAssignedToRoleList}
        onDone={this.done}
        onBack={this.prevScreen}
      />
    );
  }
}
