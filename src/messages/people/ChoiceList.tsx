/*
 * Lets the user tick groups or roles on one shared screen, where the route's name decides what is
 * loaded, preselected and written in the title. The rows are loaded on mount and on retry, while
 * ticks and removals change a separate list in state. Done and the back arrow both hand that list
 * to the caller and then leave.
 */
import type { ScreenProps } from '../../base/screenBase';
import { SelectList, toggled } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { GroupChoice } from '../types';

type Params = ScreenProps<{
  selectedGroup?: GroupChoice[];
  selectedRole?: GroupChoice[];
  returnData?: (chosen: GroupChoice[]) => void;
}>;
interface Choice {
  id: Id;
  text: string;
}
interface State {
  rows?: Choice[];
  isLoading: boolean;
  chosen: GroupChoice[];
}

/** The groups of the staff, or their roles, by the name of the route: whoever is in them gets a message. */
export default class ChoiceList extends API<Params, State> {
  /**
   * Every route name but this one means groups, so the string must stay equal to the name the
   * route is registered under.
   */
  private get isRoles(): boolean {
    return this.props.route.name === 'MessageSelectRole';
  }

  override startState() {
    const { selectedGroup, selectedRole } = this.params;
    return { isLoading: true, chosen: [...((this.isRoles ? selectedRole : selectedGroup) ?? [])] };
  }
  override componentDidMount() {
    void this.open();
  }
  async open() {
    const isNewest = this.startLoad('choice');
    this.setState({ isLoading: true });
    const rows = this.isRoles ? await this._onSelectRoleRefresh() : await this.groups();
    if (isNewest()) this.setState({ rows, isLoading: false });
  }
  private async groups(): Promise<Choice[] | undefined> {
    // Renames groupName so that groups fit the same Choice shape as roles. Undefined passes
    // through, which keeps a failed load apart from an empty list.
    return (await this._onSelectGroup())?.map(({ id, groupName: text }) => ({ id, text }));
  }

  checkbox({ id, text: Name }: Choice) {
    // Works on the latest list, so quick taps do not undo one another. Unticking and ticking again
    // moves an entry to the end.
    this.setState(({ chosen }) => ({ chosen: toggled(chosen, { id, Name }, 'id') }));
  }
  cancelTag(id: Id) {
    this.setState(({ chosen }) => ({ chosen: chosen.filter((one) => one.id !== id) }));
  }
  /** The arrow hands the choice back as well. */
  done() {
    this.handBack(this.state.chosen);
    this.prevScreen();
  }

  override render() {
    const { rows, isLoading, chosen } = this.state;
    return (
      <SelectList
        title={this.isRoles ? 'Select Roles' : 'Select Groups'}
        rows={rows}
        idField="id"
        textField="text"
        chosen={chosen.map(({ id, Name }) => ({ id, name: Name }))}
        onTap={this.checkbox}
        onRemove={this.cancelTag}
        loading={isLoading}
        onDone={this.done}
        onBack={this.done}
        empty={{ text: 'No Record Found', isKnown: rows !== undefined, onRetry: this.open }}
      />
    );
  }
}
