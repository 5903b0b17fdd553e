import { alertDialog } from '../../core/ui';
import type { StaffRow } from '../types';
import SelectStaffPresent from './SelectStaffPresent';

/** Names the one staff member who is responsible for an error. */
export default class SelectStaffResponsibleError extends SelectStaffPresent {
  protected override readonly field = 'stafPresentResonsibleError';

  /** Whoever is chosen goes only by the tag: a slip of the finger changes nothing. */
  override tap(row: StaffRow): void {
    if (this.state.staffSelected.length > 0) alertDialog('Warning', 'One Staff is allowed.');
    else super.tap(row);
  }
}
