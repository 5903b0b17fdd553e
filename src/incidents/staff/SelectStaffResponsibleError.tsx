/*
 * Lets the user pick a single staff member and passes that choice on when they finish. Mounting
 * starts one of two list requests, picked by a parameter, and `render` draws rows, spinner and
 * failure from state. A tap fills the empty choice, the tag empties it again, and `done` calls
 * `handBack` before it leaves the screen.
 */
import type { ScreenProps } from '../../base/screenBase';
import { sameId } from '../../core/helpers';
import type { Id } from '../../core/userInfo';
import { alertDialog, LoadFailed, SelectList } from '../../core/ui';
import { API } from '../API';
import type { ChosenStaff } from '../form/record';
import type { StaffRow } from '../types';

interface Params {
  selectedStaff?: ChosenStaff[];
  /** Offers inactive staff too. */
  isInActiveChecked?: boolean;
  returnData: (field: string, chosen: ChosenStaff[], hasInactive: boolean) => void;
}

/** Names the one staff member who is responsible for an error. */
export default class SelectStaffPresent extends API<ScreenProps<Params>, { staffSelected: ChosenStaff[] }> {
  /**
   * Set by the first `done` and not reset, so a second press during the closing can't hand back
   * and go back twice.
   */
  private isLeaving = false;

  startState() {
    // The list is copied, and a missing one becomes an empty array, so `length` and `some` work
    // from the start.
    return { staffSelected: [...(this.params.selectedStaff ?? [])] };
  }
  componentDidMount() {
    void this.loadList();
  }
  private loadList() {
    return this.params.isInActiveChecked ? this.getStaffListAll() : this.getActiveStaffList();
  }

  /** Whoever is chosen goes only by the tag: a slip of the finger changes nothing. */
  checkbox({ id, text, act }: StaffRow) {
    if (this.state.staffSelected.length > 0) return alertDialog('Warning', 'One Staff is allowed.');
    this.setState({ staffSelected: [{ id, checked: true, name: text, act }] });
  }
  cancelTag(id: Id) {
    this.setState(({ staffSelected }) => ({ staffSelected: staffSelected.filter((one) => !sameId(one.id, id)) }));
  }
  done() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    const { staffSelected } = this.state;
    // Only an explicit `false` counts: `act` is optional, and a row without it is taken as active.
    const hasInactive = staffSelected.some(({ act }) => act === false);
    this.handBack('stafPresentResonsibleError', staffSelected, hasInactive);
    this.prevScreen();
  }

  render() {
    const { staffDataBasic, staffSelected, showLoaderOverall, notLoaded } = this.state;
    return (
      <SelectList
        title="Select Staff"
        rows={staffDataBasic}
        idField="id"
        textField="text"
        searchPlaceholder="Search Staff ..."
        loading={showLoaderOverall}
        chosen={staffSelected}
        onTap={this.checkbox}
        onRemove={this.cancelTag}
        onDone={this.done}
        onBack={this.prevScreen}
        empty={notLoaded?.staff ? <LoadFailed onRetry={this.loadList} /> : { text: 'No Staff Found' }}
      />
    );
  }
}
