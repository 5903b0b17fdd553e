/** Choosing colleagues from the staff directory. */
import type { ReactNode } from 'react';
import type { ScreenProps } from '../../base/screenBase';
import type { StaffShort } from '../../core/types/people';
import { SelectList, toggled } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { Recipient } from '../types';

export interface PickerState {
  staffSelected: Recipient[];
  /** The directory; missing when it could not be loaded. */
  staff?: StaffShort[];
  isLoadingStaff: boolean;
}

/** Old threads hold entries without an id; they can be taken out, too. */
const keyOf = (id: Id | null): Id => id ?? '';

/**
 * Loads the directory on mount, holds the ticked people and draws the list; a subclass supplies
 * the starting state, the title, the rows and what Done does. S is the subclass's own state beside
 * the shared part. A subclass with its own componentDidMount has to call this one, or the
 * directory is not loaded.
 */
export abstract class StaffPicker<Params, S = object> extends API<ScreenProps<Params>, S & PickerState> {
  override componentDidMount() {
    void this.loadStaff();
  }
  async loadStaff() {
    const isNewest = this.startLoad('staff');
    this.choose({ isLoadingStaff: true });
    const staff = await this.getStaff();
    if (isNewest()) this.choose({ staff, isLoadingStaff: false });
  }
  /**
   * S is not known here, hence the cast to a plain object. The parameter type still limits a
   * change to the shared fields.
   */
  protected choose(change: Partial<PickerState> | ((state: PickerState) => Partial<PickerState>)) {
    this.update(change as object);
  }

  /**
   * Keeps just three fields of the directory row, the ones a recipient is handed back with.
   */
  checkbox({ id, text, role }: StaffShort) {
    this.choose(({ staffSelected }) => ({ staffSelected: toggled(staffSelected, { id, text, role }, 'id') }));
  }
  cancelTag(staffId: Id) {
    // Compares by the same key the chips are given. Entries without an id share one key, so
    // removing one of them removes them all.
    const others = ({ id }: Recipient) => keyOf(id) !== staffId;
    this.choose(({ staffSelected }) => ({ staffSelected: staffSelected.filter(others) }));
  }

  protected picker(settings: {
    title: string;
    rows: StaffShort[] | undefined;
    onDone: () => void;
    doneTitle?: string;
    isBusy?: boolean;
    above?: ReactNode;
    /**
     * Unlike isBusy, which is passed on as it is, this empties the rows and shows loading even
     * when the directory is already there.
     */
    isWorking?: boolean;
  }) {
    const { staffSelected, staff, isLoadingStaff } = this.state;
    const { isWorking = false, rows, ...shown } = settings;
    return (
      <SelectList
        {...shown}
        rows={isWorking ? [] : rows}
        idField="id"
        textField="text"
        chosen={staffSelected.map(({ id, text }) => ({ id: keyOf(id), name: text ?? '' }))}
        inSheet={{ listTitle: 'Staff List', link: 'Selected Staff' }}
        onTap={this.checkbox}
        onRemove={this.cancelTag}
        searchPlaceholder="Search staff"
        loading={isLoadingStaff || isWorking}
        onBack={this.prevScreen}
        empty={{ text: 'No Record', isKnown: staff !== undefined, onRetry: this.loadStaff }}
      />
    );
  }
}
