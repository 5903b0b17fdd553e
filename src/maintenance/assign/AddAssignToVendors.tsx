/*
 * Lets a person choose the vendors for a request, beginning with those already selected by the
 * caller. The vendor list is loaded on mounting and again on each refresh, and is shown without
 * any filter. The selection lives in state until the done step hands it back and leaves the
 * screen; going back skips the handover.
 */
import type { ScreenProps } from '../../base/screenBase';
import { toggled } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { SelectedVendor, VendorOption } from '../types';
import { AssigneePicker } from './AssigneePicker';

interface Params {
  selectedVendors?: SelectedVendor[];
  returnData: (vendors: SelectedVendor[]) => void;
}

export default class AddAssignToVendors extends API<ScreenProps<Params>, { vendorsSelected: SelectedVendor[] }> {
  override startState() {
    return { vendorsSelected: this.params.selectedVendors ?? [] };
  }
  override componentDidMount() {
    void this.getAssignedToVendorList();
  }
  private tap({ id: vendorId, vendorName: name, vendorTypeId, vendorEmail }: VendorOption) {
    // Turns a list row into the shape the forms hold. The address is taken along because
    // vendorsToCall can then judge a vendor picked here even while the form has no vendor list of
    // its own.
    const vendor: SelectedVendor = { vendorId, checked: true, name, vendorTypeId, vendorEmail };
    this.setState(({ vendorsSelected }) => ({ vendorsSelected: toggled(vendorsSelected, vendor, 'vendorId') }));
  }
  private takeOut(id: Id) {
    // Compared as text, so an id held as a number still matches the same id held as a string.
    this.setState(({ vendorsSelected }) => ({
      vendorsSelected: vendorsSelected.filter(({ vendorId }) => String(vendorId) !== String(id)),
    }));
  }
  private done() {
    this.handBack(this.state.vendorsSelected);
    this.prevScreen();
  }

  override render() {
    const list = this.state.lists?.vendorsList;
    return (
      <AssigneePicker
        title="Select Vendors To Assign"
        list={list}
        rows={list?.rows ?? []}
        idField="id"
        textField="vendorName"
        chosen={this.state.vendorsSelected}
        idOf={({ vendorId }) => vendorId}
        none="No Vendors found."
        onTap={this.tap}
        onRemove={this.takeOut}
        onRefresh={this.getAssignedToVendorList}
        onDone={this.done}
        onBack={this.prevScreen}
      />
    );
  }
}
