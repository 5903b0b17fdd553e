/*
 * Draws the form on which the list of maintenance requests is narrowed, and connects it to the
 * stored filter. Restoring reads the stored record, and each field then shows its part of the
 * filter it is handed. A pick goes to `choose` with just the parts that change, and keeping the
 * filter writes it to storage, from where the list takes it. The look-ups come from
 * `FilterLookUps`, which passes lists and programs to the function inside it. The chosen role is
 * also held in a field of the class, since it decides which staff the user picker offers.
 */
import { FilterScreen } from '../../base/FilterScreen';
import { joinedName } from '../../core/names';
import { ProgramField } from '../../core/programs/ProgramTree';
import { Checkbox, DateAndTime, DatePickerComponentWithPlaceHolder, Field, FieldRow, PickerField } from '../../core/ui';
import { ChoiceField } from '../fields';
import { noFilter, restoredFilter } from '../filter';
import { BY_REQUEST_DATE } from '../listRequest';
import { staffOfRole } from '../people';
import { pickerList } from '../pickerList';
import { storedFilter } from '../Requests';
import type { Lists } from '../state';
import type { FilterPerson, MrFilter } from '../types';
import { FilterLookUps } from './FilterLookUps';
import { StatusField } from './StatusField';

/**
 * `listBody` sends the chosen key as `DateFilterType` and falls back to `BY_REQUEST_DATE` when
 * none is stored. `isNarrowed` levels this value out, so "Due On" alone does not count as a
 * narrowed list.
 */
const dateTypes = [
  { key: BY_REQUEST_DATE, label: 'Requested On' },
  { key: 2, label: 'Due On' },
];

/**
 * Serves both the entries of the staff pickers and the text of the chosen person, so that a name
 * reads the same in both places. The last name goes first, which is also what `staffOfRole` sorts
 * by.
 */
const fullName = ({ lastName, firstName }: FilterPerson) => joinedName([lastName, firstName]).trim();

/** Narrows the list of requests, until it is changed or reset. */
export default class MrFilters extends FilterScreen<MrFilter> {
  /** Whose staff are offered; everybody's until a role is chosen here. */
  private roleId: number | '' = '';

  title() {
    return 'Maintenance Requests Filters';
  }
  blank() {
    return noFilter;
  }
  async restore() {
    return restoredFilter(await storedFilter());
  }
  keep(filter: MrFilter) {
    return this.storeMrFilters(filter);
  }
  /** The list reads the stored record. */
  override tell() {
    this.handBack();
  }

  /**
   * A user picked earlier may not have the new role, so the user goes back to the blank one in the
   * same `choose` as the role. `roleId` is set first, so that whatever is drawn after the choice
   * already offers the staff of the new role.
   */
  private pickRole(selectedRole: MrFilter['selectedRole']) {
    this.roleId = selectedRole.id;
    this.choose({ selectedRole, selectedUser: noFilter.selectedUser });
  }

  /**
   * `pickerList` takes a list that is still undefined as loading. For "Requested By" the `items`
   * after the spread replace the ones from `pickerList`; put before it, they would be overwritten
   * and inactive staff offered. An id that is 0 or empty shows the text as a prompt, just as
   * `listBody` treats it as no choice.
   */
  fields(filter: MrFilter) {
    return (
      <FilterLookUps navigation={this.props.navigation} route={this.props.route as never}>
        {({ lists, programs }) => (
          <>
            {this.dates(filter)}
            {this.assignees(filter, lists)}
            <Field title="Request Type">
              <PickerField
                {...pickerList(lists.requestedTypeData)}
                text={filter.selectedType.title}
                title="Select Request Type"
                label="Request Type"
                labelOf={({ title }) => title}
                isPrompt={!filter.selectedType.id}
                onPick={(selectedType) => this.choose({ selectedType })}
              />
            </Field>
            <StatusField
              chosen={filter.selectedStatusArry}
              onChange={(selectedStatusArry) => this.choose({ selectedStatusArry })}
            />
            <ProgramField
              {...programs}
              title="Program/Site"
              label="Program/Site"
              sheetTitle="Select Program/Site"
              chosen={filter.selectedLocation}
              onPick={(selectedLocation) => this.choose({ selectedLocation })}
            />
            <Field title="Requested By">
              <PickerField
                {...pickerList(lists.assignedUserListDefault)}
                items={lists.assignedUserListDefault?.rows.filter(({ isActive }) => isActive)}
                text={fullName(filter.selectedRequestedBy)}
                title="Select Requested By Staff"
                label="Requested By"
                labelOf={fullName}
                isPrompt={!filter.selectedRequestedBy.id}
                onPick={(selectedRequestedBy) => this.choose({ selectedRequestedBy })}
              />
            </Field>
            <Checkbox
              title="Show hidden archived"
              checked={filter.showArchived}
              onPress={() => this.choose({ showArchived: !filter.showArchived })}
            />
          </>
        )}
      </FilterLookUps>
    );
  }

  private dates({ fromDate, toDate, DateFilterType }: MrFilter) {
    return (
      <>
        <DateAndTime>
          <Field title="From">
            <DatePickerComponentWithPlaceHolder
              title="From"
              dateValue={fromDate}
              onDateChange={(day) => this.choose({ fromDate: day })}
            />
          </Field>
          <Field title="To">
            <DatePickerComponentWithPlaceHolder
              title="To"
              dateValue={toDate}
              onDateChange={(day) => this.choose({ toDate: day })}
            />
          </Field>
        </DateAndTime>
        <ChoiceField
          title="Date Type"
          options={dateTypes}
          chosen={DateFilterType}
          onPick={(kind) => this.choose({ DateFilterType: kind })}
        />
      </>
    );
  }

  /**
   * With role 3 chosen, `staffOfRole` gives the active staff whose `role_Id` reads "3", by last
   * name. Without a role it gives everybody, inactive staff too, which is why the picker still
   * filters by `isActive`.
   */
  private assignees(
    { selectedRole, selectedUser }: MrFilter,
    { assignedRoleList, assignedUserListDefault }: Partial<Lists>,
  ) {
    const users = staffOfRole(assignedUserListDefault?.rows ?? [], this.roleId);
    // Missing rows also give an empty `users`, so the status has to be ready as well. Without that
    // check the disabled row would replace the picker while the list loads, and hide its way to
    // try again.
    const hasNobody = assignedUserListDefault?.status === 'ready' && users.length === 0;
    return (
      <>
        <Field title="Assigned To Role">
          <PickerField
            {...pickerList(assignedRoleList)}
            text={selectedRole.text}
            title="Select Assigned To Role"
            label="Assigned To Role"
            labelOf={({ text }) => text}
            isPrompt={!selectedRole.id}
            onPick={this.pickRole}
          />
        </Field>
        <Field title="Assigned To User">
          {hasNobody ? (
            <FieldRow label="Assigned To User" text="Select User" isPrompt disabled onPress={() => {}} />
          ) : (
            <PickerField
              {...pickerList(assignedUserListDefault)}
              items={users.filter(({ isActive }) => isActive)}
              text={fullName(selectedUser)}
              title="Select Assigned To User"
              label="Assigned To User"
              labelOf={fullName}
              isPrompt={!selectedUser.id}
              onPick={(person) => this.choose({ selectedUser: person })}
            />
          )}
        </Field>
      </>
    );
  }
}
