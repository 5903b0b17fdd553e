import { Links } from '../base/links';
import { type ResidentFilter, storedResidentFilter } from '../base/residentRules';
import type { ScreenProps } from '../base/screenBase';
import { FilterLayout } from '../core/filters/FilterLayout';
import { ProgramSheet } from '../core/programs/ProgramTree';
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../core/programs/tree';
import { Checkbox, FieldRow, TextInput, TitledField } from '../core/ui';

interface Params {
  /** The list's reload; it reads the stored record for itself. */
  returnApi: (filter: ResidentFilter) => void;
}

type State = Required<ResidentFilter> & { isPickerOpen: boolean };

const noFilter: Required<ResidentFilter> = {
  firstName: '',
  lastName: '',
  prHandle: false,
  selectedLocation: NO_PROGRAM_NODE,
};

/** Narrows the resident list to a program, a name, or those who come first in an emergency. */
export default class ResidentSearch extends Links<ScreenProps<Params>, State> {
  constructor(props: ScreenProps & ScreenProps<Params>) {
    super(props);
    this.state = { ...this.state, ...noFilter, isPickerOpen: false };
  }

  componentDidMount() {
    void this.resetFilter();
    this.after(100, () => void this.locationsApi(this.loginUserInfo.loginId));
  }

  /** Fills the form from the record on the phone. */
  async resetFilter() {
    const { firstName, lastName, prHandle, selectedLocation } = await storedResidentFilter();
    this.setState({
      firstName: firstName || '',
      lastName: lastName || '',
      prHandle: prHandle === true,
      selectedLocation: selectedLocation ?? NO_PROGRAM_NODE,
    });
  }

  applyFilter() {
    const { firstName, lastName, prHandle, selectedLocation } = this.state;
    this.after(100, () => void this.finish({ firstName, lastName, prHandle, selectedLocation }));
  }
  resetApply() {
    this.setState(noFilter);
    this.after(200, this.applyFilter);
  }
  /** The list reads the stored record as soon as it is told, so storing comes first. */
  private async finish(filter: ResidentFilter) {
    await this.storeResidentFilters(filter);
    this.params.returnApi(filter);
    this.goToResidentsList();
  }

  selectWorkingLocation(selectedLocation: ProgramTreeNode) {
    this.setState({ selectedLocation });
  }
  openPicker() {
    this.setState({ isPickerOpen: true });
  }
  closePicker() {
    this.setState({ isPickerOpen: false });
  }
  typeFirstName(firstName: string) {
    this.setState({ firstName });
  }
  typeLastName(lastName: string) {
    this.setState({ lastName });
  }
  togglePriority() {
    this.setState(({ prHandle }) => ({ prHandle: !prHandle }));
  }

  render() {
    const { firstName, lastName, prHandle, selectedLocation, isPickerOpen, locationsDataSource } = this.state;
    return (
      <FilterLayout
        title={`${this.resLabel(0)} Search`}
        onClose={this.prevScreen}
        onReset={this.resetApply}
        onApply={this.applyFilter}
      >
        <TitledField title="Select Program">
          <FieldRow label="Program" text={selectedLocation.label} onPress={this.openPicker} />
        </TitledField>
        <TitledField title="First Name">
          <TextInput
            placeholder="First Name"
            value={firstName}
            autoCorrect={false}
            onChangeText={this.typeFirstName}
            onSubmitEditing={this.applyFilter}
          />
        </TitledField>
        <TitledField title="Last Name">
          <TextInput
            placeholder="Last Name"
            value={lastName}
            autoCorrect={false}
            onChangeText={this.typeLastName}
            onSubmitEditing={this.applyFilter}
          />
        </TitledField>
        <Checkbox
          title="Priority Handling in Emergency"
          accessibilityRole="checkbox"
          checked={prHandle}
          checkedIcon="dot-circle-o"
          uncheckedIcon="circle-o"
          onPress={this.togglePriority}
        />
        <ProgramSheet
          open={isPickerOpen}
          title="Programs"
          tree={locationsDataSource}
          isMarked={({ data }) => data.currentId === selectedLocation.data.currentId}
          onPick={this.selectWorkingLocation}
          onClose={this.closePicker}
        />
      </FilterLayout>
    );
  }
}
