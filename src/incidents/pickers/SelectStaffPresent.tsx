/*
 * Lets the user mark which staff were present and hands them back with a flag that tells whether
 * inactive staff are among them. The opener's parameter decides which filter the staff list goes
 * through, while the selection lives apart from that list. Someone chosen earlier therefore stays
 * chosen even when the list no longer offers them.
 */
import type { ScreenProps } from '../../base/screenBase';
import { sameId } from '../../core/helpers';
import { SelectList } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { ChosenStaff } from '../form/record';
import { holdsInactive } from '../form/staffPresent';
import type { StaffRow } from '../types';

interface Params {
  selectedStaff?: ChosenStaff[];
  /** Staff who have left are listed as well. */
  isInActiveChecked?: boolean;
  returnData: (field: string, staff: ChosenStaff[], hasUnactiveStaff: boolean) => void;
}

/** Who of the staff was there. All report forms open it. */
export default class SelectStaffPresent extends API<ScreenProps<Params>, { staffSelected: ChosenStaff[] }> {
  /** Of the form that opened it. */
  protected readonly field: string = 'stafPresent';

  override startState() {
    return { staffSelected: this.params.selectedStaff ?? [], showLoaderOverall: true };
  }
  override componentDidMount() {
    this.loadList();
  }
  loadList(): void {
    // Both calls fetch the same list and differ in the filter: the first drops rows marked as
    // deleted, the second rows whose `act` is false. A row without `act` passes the second.
    void (this.params.isInActiveChecked ? this.getStaffListAll() : this.getActiveStaffList());
  }

  tap({ id, text, act }: StaffRow): void {
    // `act` is copied into the entry because `done` judges the selection alone, without looking
    // the person up in the list again.
    this.setState(({ staffSelected: chosen }) => ({
      staffSelected: chosen.some((one) => sameId(one.id, id))
        ? chosen.filter((one) => !sameId(one.id, id))
        : [...chosen, { id, checked: true, name: text, act }],
    }));
  }
  remove(id: Id): void {
    this.setState(({ staffSelected }) => ({ staffSelected: staffSelected.filter((one) => !sameId(one.id, id)) }));
  }
  done(): void {
    const { staffSelected } = this.state;
    // `field` is read from the instance, so a subclass that overrides it reports under its own key
    // with this same method.
    this.handBack(this.field, staffSelected, holdsInactive(staffSelected));
    this.prevScreen();
  }

  override render() {
    const { staffDataBasic, staffSelected, showLoaderOverall, notLoaded } = this.state;
    return (
      <SelectList
        title="Select Staff"
        rows={staffDataBasic}
        idField="id"
        textField="text"
        chosen={staffSelected}
        loading={showLoaderOverall}
        searchPlaceholder="Search Staff ..."
        empty={{ text: 'No Staff Found', isKnown: !notLoaded?.staff, onRetry: this.loadList }}
        onTap={this.tap}
        onRemove={this.remove}
        onDone={this.done}
        onBack={this.prevScreen}
      />
    );
  }
}
