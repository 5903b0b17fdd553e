/*
 * Puts together the people of one message line, either by ticking them or by looking them up
 * through programs, roles and groups. What a picker returns is compared by id with the previous
 * choice and passed to the filter step, where a look-up replaces the ticked people only if it
 * found somebody. Done hands back the people along with all three filters, so that the caller can
 * open the next selection with the same ones.
 */
import { sameId } from '../../core/helpers';
import { showMessage } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import type { GroupChoice, ProgramChoice, Recipient, RoleChoice } from '../types';
import { namedChips, programChips } from './chips';
import { ChoiceField } from './ChoiceField';
import { StaffPicker } from './StaffPicker';

interface Filters {
  selectedRoles: RoleChoice[];
  selectedGroups: GroupChoice[];
  selectedPrograms: ProgramChoice[];
}
interface Params extends Partial<Filters> {
  staffSelected?: Recipient[];
  isFilter?: boolean;
  returnData?: (staff: Recipient[], roles: RoleChoice[], groups: GroupChoice[], programs: ProgramChoice[]) => void;
}
interface State extends Filters {
  /** People are looked for by what was chosen: until then the old ones are still there. */
  staffFilterListLoader: boolean;
}

/**
 * In milliseconds: a look-up gets half a minute.
 */
const PATIENCE = 30_000;

/**
 * Order does not count: [7, 8] equals [8, 7]. Equal length and a check in one direction are enough
 * as long as no id occurs twice in a list.
 */
const sameIds = (one: readonly Id[], other: readonly Id[]) =>
  one.length === other.length && one.every((id) => other.some((same) => sameId(id, same)));

/** The people on one line of a message, chosen by name or by program, role and group. */
export default class SelectRecipients extends StaffPicker<Params, State> {
  /**
   * Set when a look-up failed. Without it, choosing the same group again would count as no change,
   * and there would be no second try. Nothing drawn depends on it, so it is not in the state.
   */
  private isFilterLost = false;

  override startState() {
    const { staffSelected = [], selectedRoles = [], selectedGroups = [], selectedPrograms = [] } = this.params;
    return {
      staffSelected: [...staffSelected],
      selectedRoles,
      selectedGroups,
      selectedPrograms,
      isLoadingStaff: true,
      staffFilterListLoader: false,
    };
  }

  groupsReturn(selectedGroups: GroupChoice[]) {
    // Has to be worked out before the filter step puts the new choice into the state.
    const isSame = sameIds(idsOf(selectedGroups), idsOf(this.state.selectedGroups));
    void this.filter({ selectedGroups }, isSame);
  }
  rolesReturn(selectedRoles: RoleChoice[]) {
    const isSame = sameIds(idsOf(selectedRoles), idsOf(this.state.selectedRoles));
    void this.filter({ selectedRoles }, isSame);
  }
  programsReturn(selectedPrograms: ProgramChoice[]) {
    const isSame = sameIds(placesOf(selectedPrograms), placesOf(this.state.selectedPrograms));
    void this.filter({ selectedPrograms }, isSame);
  }

  /** Whoever is found replaces the people chosen so far. A mere look into a picker changes nobody. */
  private async filter(change: Partial<Filters>, isSame: boolean) {
    if (isSame && !this.isFilterLost) return;
    // Merged here because setState may take effect later; the request needs the new lists at once.
    const { selectedGroups, selectedRoles, selectedPrograms } = { ...this.state, ...change };
    // Begun even when no filter is left, so that a look-up still under way becomes outdated and
    // cannot replace the people afterwards.
    const isNewest = this.startLoad('filter');
    const isAsked = selectedGroups.length + selectedRoles.length + selectedPrograms.length > 0;
    this.isFilterLost = false;
    // An outdated look-up returns without touching the loader, so it is set here in both cases:
    // true for a new look-up, false when nothing is asked.
    this.setState({ selectedGroups, selectedRoles, selectedPrograms, staffFilterListLoader: isAsked });
    // A service could take three empty lists for "everybody".
    if (!isAsked) return;
    const found = await this.atMost(PATIENCE, this.onFilterStaffList(selectedGroups, selectedRoles, selectedPrograms));
    if (!isNewest()) return;
    this.setState({ staffFilterListLoader: false });
    // Null ends the look-up without a message. Any other answer that is not a list, undefined
    // included, counts as failed below.
    if (found === null) return;
    this.isFilterLost = !Array.isArray(found);
    if (Array.isArray(found) && found.length > 0) return this.setState({ staffSelected: found as Recipient[] });
    const description = 'The people are as they were before';
    if (this.isFilterLost) this.showFailure(description);
    else showMessage({ message: 'Nobody was found', description, type: 'warning' });
  }

  done() {
    const { staffSelected, selectedRoles, selectedGroups, selectedPrograms } = this.state;
    this.handBack(staffSelected, selectedRoles, selectedGroups, selectedPrograms);
    this.prevScreen();
  }

  private filters() {
    const { selectedRoles, selectedGroups, selectedPrograms } = this.state;
    return (
      <>
        <ChoiceField
          title="Programs"
          chips={programChips(selectedPrograms)}
          onPress={() => this.goToSelectPrograms(selectedPrograms)}
        />
        <ChoiceField
          title="Roles"
          chips={namedChips(selectedRoles)}
          onPress={() => this.goToSelectRole(selectedRoles)}
        />
        <ChoiceField
          title="Groups"
          chips={namedChips(selectedGroups)}
          onPress={() => this.goToSelectGroups(selectedGroups)}
        />
      </>
    );
  }

  override render() {
    const isWorking = this.state.staffFilterListLoader;
    return this.picker({
      title: 'Select Recipients',
      rows: this.state.staff?.filter(({ act }) => act !== false),
      onDone: this.done,
      isBusy: isWorking,
      isWorking,
      above: this.params.isFilter && this.filters(),
    });
  }
}

const idsOf = (choices: readonly GroupChoice[]) => choices.map(({ id }) => id);
const placesOf = (choices: readonly ProgramChoice[]) => choices.map(({ locationId }) => locationId);
