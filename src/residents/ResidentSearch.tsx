/*
 * Supplies the resident filter's title, fields, blank value and storage to the shared filter
 * screen. Edits go through `choose` with just the field that changed, and submitting either name
 * from the keyboard applies the filter.
 */
import { FilterScreen } from '../base/FilterScreen';
import { type ResidentFilter, storedResidentFilter } from '../base/residentRules';
import { ProgramField } from '../core/programs/ProgramTree';
import { NO_PROGRAM_NODE } from '../core/programs/tree';
import { Checkbox, TextInput, Field } from '../core/ui';

/**
 * Every field has a value here, so the inputs never start out undefined.
 */
const noFilter: Required<ResidentFilter> = {
  firstName: '',
  lastName: '',
  prHandle: false,
  selectedLocation: NO_PROGRAM_NODE,
};

/** Narrows the resident list to a program, a name, or those who come first in an emergency. */
export default class ResidentSearch extends FilterScreen<Required<ResidentFilter>> {
  title() {
    return `${this.resLabel(0)} Search`;
  }
  blank() {
    return noFilter;
  }
  /**
   * Hands back what storing returns, so that the caller can wait for it.
   */
  keep(filter: ResidentFilter) {
    return this.storeResidentFilters(filter);
  }
  /**
   * Stored choices lie over the blank ones: with only a first name stored, the last name stays
   * empty and the checkbox off. If nothing or an empty array comes back, the result is the blank
   * filter.
   */
  async restore() {
    return { ...noFilter, ...(await storedResidentFilter()) };
  }
  /**
   * The base screen's own mounting must still run; the programs to choose from are asked for
   * besides.
   */
  override componentDidMount() {
    super.componentDidMount();
    void this.locationsApi(this.loginUserInfo.loginId);
  }
  fields({ firstName, lastName, prHandle, selectedLocation }: Required<ResidentFilter>) {
    return (
      <>
        <ProgramField
          title="Select Program"
          {...this.programChoices()}
          chosen={selectedLocation}
          onPick={(node) => this.choose({ selectedLocation: node })}
        />
        <Field title="First Name">
          <TextInput
            placeholder="First Name"
            value={firstName}
            onChangeText={(text) => this.choose({ firstName: text })}
            onSubmitEditing={this.applyFilter}
          />
        </Field>
        <Field title="Last Name">
          <TextInput
            placeholder="Last Name"
            value={lastName}
            onChangeText={(text) => this.choose({ lastName: text })}
            onSubmitEditing={this.applyFilter}
          />
        </Field>
        <Checkbox
          title="Priority Handling in Emergency"
          accessibilityRole="checkbox"
          checked={prHandle}
          checkedIcon="dot-circle-o"
          uncheckedIcon="circle-o"
          onPress={() => this.choose({ prHandle: !prHandle })}
        />
      </>
    );
  }
}
