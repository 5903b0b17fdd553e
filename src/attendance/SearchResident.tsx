/*
 * Draws a check-in screen where people are looked up by first and last name, ticked in a list and
 * checked in together. Typed text waits in resFirstName and resLastName; the search button, the
 * keyboard's search key and an emptied box lead to search(), which moves it into
 * attendanceFilters. The new filters then go to selectWorkingLocation, which has the inherited
 * loader fetch the rows. A number of people set in the configuration window is shared by the list
 * and is dropped when program or funding stream changes.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, Icon, IconButton, layout, ScreenHeader, spacing, TextInput } from '../core/ui';
import { CheckInList, type CheckInListState } from './CheckInList';
import { type AttendanceFilters } from './filters';
import { PeopleList } from './PeopleList';
import { bookedStream } from './selection';
import type { AttendanceResidentRow } from './types';
import { ConfigrationModal } from './windows';
import type { PeopleChoice } from './windows/NOPList';

/**
 * For the two names undefined and '' differ: undefined is a box nobody has typed in, '' is one
 * that was emptied, which sets off a search in typeName.
 */
interface State {
  /** Not set until the box is first typed in: then the record's own name counts no more. */
  resFirstName?: string;
  resLastName?: string;
  showConfigurationModal: boolean;
}

/** Finds people by name and checks several of them in. */
export class SearchResident extends CheckInList<State> {
  protected override searchesNames = true;
  /** Program and funding stream on show. */
  private home?: string;

  /**
   * The names are left out on purpose, so that both start as undefined and not as ''.
   */
  override startState(): ReturnType<typeof this.attendanceState> & State & CheckInListState {
    return { ...this.attendanceState(), checkingin: false, showConfigurationModal: false };
  }
  override componentDidMount() {
    this.keepToToday();
    // None of these three calls is awaited. They can finish in any order, so none may count on the
    // result of another.
    void this.getAttendanceConfigration();
    void this.getAttendanceScan();
    void this.getSavedLocation();
  }

  selectWorkingLocation(filters: AttendanceFilters) {
    // Joined with a comma: program 7 with funding stream 71 gives "7,71". A search by another name
    // keeps the same key and so keeps the configuration.
    const home = [filters.selectedLocation.data.currentId, filters.selectedFundingStream.fS_Id].join();
    // A number of people chosen for one home is no other's.
    if (home !== this.home) this.setState({ configurationData: undefined });
    this.home = home;
    this._onRefreshResidentsAttendance(filters);
  }
  /**
   * Loads with the filters last searched for. Text typed since then but not yet sent is not used,
   * and before there are filters nothing happens.
   */
  refreshScreen() {
    const { attendanceFilters: filters } = this.state;
    if (filters) this.selectWorkingLocation(filters);
  }

  // The search. Whoever is ticked stays so.
  async searchResFirstLastName(selectedFirstName?: string, selectedLastName?: string) {
    // The "!" relies on search(), which checks for filters first. Another caller has to do the
    // same.
    const attendanceFilters = { ...this.state.attendanceFilters!, selectedFirstName, selectedLastName };
    this.update({ attendanceFilters });
    // Awaited, so the rows are asked for only after this step is through; if it fails, they are
    // not asked for.
    await this.attendanceFilters(attendanceFilters);
    this.selectWorkingLocation(attendanceFilters);
  }
  /**
   * A name that is still undefined is passed on as such and replaces the one in attendanceFilters.
   */
  protected search() {
    const { attendanceFilters, resFirstName, resLastName } = this.state;
    if (attendanceFilters) void this.searchResFirstLastName(resFirstName, resLastName);
  }
  /** A box that was emptied searches by itself. */
  protected typeName(change: Partial<State>) {
    // Runs after the change is in the state. search() reads the names from there, so calling it
    // directly after setState could still send the old text.
    this.setState(change as State, () => {
      const { resFirstName, resLastName } = this.state;
      if (resFirstName === '' || resLastName === '') this.search();
    });
  }
  /**
   * The field name serves both to read the box and to build the change, so the two boxes can't
   * write into each other. Typing just stores the text; sending is left to the submit key.
   */
  private nameBox(field: 'resFirstName' | 'resLastName', words: string) {
    return (
      <TextInput
        placeholder={`${this.resLabel(1)} ${words}`}
        value={this.state[field] ?? ''}
        autoCorrect={false}
        contextMenuHidden
        clearButtonMode="while-editing"
        returnKeyType="search"
        onChangeText={(text) => this.typeName({ [field]: text })}
        onSubmitEditing={this.search}
        style={styles.name}
      />
    );
  }

  // One number of people for all
  protected openConfiguration() {
    this.setState({ showConfigurationModal: true });
  }
  protected closeConfiguration() {
    this.setState({ showConfigurationModal: false });
  }
  /**
   * Choice and closing go into one setState, so the window is not drawn closed with the old number
   * still in place.
   */
  protected configure(configurationData: PeopleChoice) {
    this.setState({ configurationData, showConfigurationModal: false });
  }

  /**
   * Books the primary funding stream, or the first one if none is primary.
   */
  protected dataRander(row: AttendanceResidentRow) {
    return this.personLine(row, bookedStream(row.fsList));
  }

  override render() {
    const { residentsdataSource, needsPeople: asks } = this.state;
    // Counts the ticks, not the rows on show: with 2 ticks and an empty result the bar stays, with
    // "Check In (2)" on its button.
    const ticks = this.state.individualsChecked.length;
    const rows = residentsdataSource as unknown as AttendanceResidentRow[] | undefined;
    return (
      <View style={layout.screen}>
        <ScreenHeader title={`Check-In ${this.resLabel(0)}`} left="back" onLeft={this.prevScreen} />
        {this.filterBar()}
        <View style={styles.search}>
          {this.nameBox('resFirstName', 'First Name')}
          {this.nameBox('resLastName', 'Last Name')}
          <IconButton label="search" onPress={this.search}>
            <Icon name="search" size={26} color={colors.accent} />
          </IconButton>
        </View>
        <PeopleList
          drawnFrom={this.state}
          rows={rows}
          isKnown={this.state.nodataShow === true}
          showMsg={`No ${this.resLabel(1)} Found`}
          renderRow={this.dataRander}
          loading={this.state.showLoaderOverall}
          hasMore={this.state.hasMoreRecords}
          loadingMore={this.state.isLoading}
          ahead={0.5}
          onRefresh={this.refreshScreen}
          bar={
            asks || rows?.length || ticks > 0 ? (
              <>
                {asks && <Button type="outline" title="Add Configuration" onPress={this.openConfiguration} />}
                {/* Ticks outlive a search, so some can be out of sight. */}
                {this.checkInButton(ticks > 0 ? `Check In (${ticks})` : undefined)}
              </>
            ) : null
          }
          onMore={this._residentOnScrollAttendance}
        />
        {this.checkInWindows()}
        <ConfigrationModal
          forNOF
          showModal={this.state.showConfigurationModal}
          onSuccess={this.configure}
          onClose={this.closeConfiguration}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  search: {
    ...layout.column,
    flexDirection: 'row',
    gap: spacing.sm,
    paddingTop: spacing.sm,
    paddingLeft: spacing.lg,
  },
  name: { flex: 1, paddingHorizontal: spacing.sm, fontSize: 13 },
});
