/*
 * Shows the counts of one program and day, and leads on to checking in, checking out and the
 * summary. Each time the screen is opened, handleDefault loads the stored scans, the counts and
 * the position anew. The filters in the state govern the page: until they are there, only the
 * header and the choice of a program can appear. On first use that choice opens by itself; picking
 * a program closes it and continues with the check of the new program, while closing it without a
 * pick leaves the screen.
 */
import { StyleSheet, View } from 'react-native';
import { APP, TYPE } from '../core/constants';
import type { ProgramTreeNode } from '../core/programs/tree';
import { layout, MenuButton, NotificationsButton, ScreenHeader, spacing, Tile, TileGrid } from '../core/ui';
import { RefreshScrollView } from '../core/ui/lists/RefreshScrollView';
import { AttendanceScreen } from './AttendanceScreen';
import { CountLine } from './CountLine';
import type { AttendanceFilters, StoredFilters } from './filters';
import { isMonthOpen } from './month';
import { ProgramFilter } from './ProgramFilter';

interface State {
  /** The choice of a program is open. */
  visibleLocation: boolean;
}

/** Who is where today, and the ways to check people in and out. */
export default class Attendance extends AttendanceScreen<object, State> {
  protected override barMode = 'scancheckout';
  protected override dayMode = 'scancheckout';
  /**
   * Kept outside the state because nothing drawn depends on it. It lasts as long as this instance,
   * so a newly mounted screen counts as unopened again.
   */
  private isOpened = false;

  override startState() {
    return { ...this.attendanceState(), visibleLocation: false };
  }

  /**
   * Replaces the inherited method without calling it, so whatever this screen needs on mounting
   * has to be started here.
   */
  override componentDidMount() {
    void this.getPermissions();
    void this.getLockDownInformation();
    this.keepToToday();
    this.openEachTime(this.handleDefault);
  }

  /**
   * The three loads run side by side and none waits for another, so they may finish in any order.
   */
  handleDefault() {
    void this.getQuickScanLists();
    void this.getAttendanceDashboard();
    void this.getSavedLocation(true);
  }

  /** Opened anew it begins on today; a day chosen since then stays. */
  async getAttendanceDashboard() {
    // Read and then set before the first await. If the screen is opened again while the first load
    // is still running, that second opening already counts as a later one and keeps the chosen
    // day.
    const isFirst = !this.isOpened;
    this.isOpened = true;
    await this.getAttendanceScan(isFirst);
  }
  protected override checkRecord({ isFirstUse }: StoredFilters) {
    if (isFirstUse) this.openPrograms();
  }
  selectWorkingLocation(filters: AttendanceFilters) {
    void this.loadCounts(filters, 'dashboard');
  }
  /**
   * Does nothing until there are filters, as there would be no program or day to load for.
   */
  override _onRefresh() {
    const { attendanceFilters: filters } = this.state;
    if (filters) this.returnBackFilters(filters);
  }

  /**
   * The sheet opens before its programs are there, so the wait and a failed load are seen inside
   * it.
   */
  private openPrograms() {
    this.setState({ visibleLocation: true });
    this.loadPrograms();
  }
  protected loadPrograms() {
    void this.locationsAttendanceApi(this.loginUserInfo.loginId);
  }
  onProgramChange(program: ProgramTreeNode) {
    this.setState({ visibleLocation: false });
    void this.proceedDefaultProgramCheck(program);
  }
  /** There is nothing to show without a program. */
  protected leavePrograms() {
    // The sheet is closed before going back, so it doesn't stay open over the screen that comes
    // next.
    this.setState({ visibleLocation: false });
    this.prevScreen();
  }

  getCheckinAttendancePermission() {
    return this.checkPermission(APP.ATTENDANCE_MARK, TYPE.ADD);
  }

  protected openScanned() {
    this.go('searchResident', { isScanned: true });
  }

  override render() {
    const { attendanceFilters: filters, attendanceDashboardResponse: counts, checkInQuickRes } = this.state;
    const { visibleLocation, locationsDataSource, locationsLoader, locationsFailed } = this.state;
    const people = this.resLabel(0);
    const maySign = this.getCheckinAttendancePermission();
    // A closed month hides only the check-in tile. Checking out needs just the permission, and the
    // summary is offered to everybody.
    const isOpen = isMonthOpen(filters?.date1, this.state.LoginUserInfo, this.state.lockdownAttendance);
    // A missing count is treated as 0, which hides the line asking for attention. With 3 waiting
    // it appears, but only for those who may check people in, since they are the ones who can open
    // it.
    const waiting = counts.scannedInCount ?? 0;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Attendance"
          left={<MenuButton label="Menu" onPress={this.DrawerOpen} />}
          right={<NotificationsButton label="Notifications" onPress={this.goToNotificationList} />}
        />
        {filters && (
          <>
            {this.filterBar()}
            {this.streamNote()}
            <RefreshScrollView
              refreshing={this.state.refreshing}
              onRefresh={this._onRefresh}
              contentContainerStyle={styles.page}
            >
              <TileGrid>
                {maySign && isOpen && (
                  <Tile label="Check In" icon="login" tone="green" onPress={this.goTocheckInScan} />
                )}
                {maySign && <Tile label="Check out" icon="logout" tone="amber" onPress={this.manageCheckedinScanned} />}
                <Tile label="Summary" icon="summarize" tone="blue" onPress={this.manageCheckedOut} />
              </TileGrid>
              {waiting > 0 && maySign && (
                <CountLine
                  count={waiting}
                  title="Requires Attention"
                  text="Select Funding Streams"
                  label={`${waiting} ${people} Requires Attention Select Funding Streams`}
                  isUrgent
                  onPress={this.openScanned}
                />
              )}
              <CountLine
                count={counts.checkedInCount}
                title="Checked-In"
                text="Funding Streams assigned"
                label={`${counts.checkedInCount ?? ''} ${people} Checked-In and Funding Streams assigned`}
              />
              <CountLine
                count={checkInQuickRes.length}
                title="Scanned"
                text={`${people} scanned and ready to check-in`}
                label={`${checkInQuickRes.length} ${people} scanned and ready to check-in`}
              />
            </RefreshScrollView>
          </>
        )}
        <ProgramFilter
          open={visibleLocation}
          tree={locationsDataSource}
          loading={locationsLoader}
          onRetry={locationsFailed ? this.loadPrograms : undefined}
          onSelectedProgram={this.onProgramChange}
          onClose={this.leavePrograms}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { ...layout.column, padding: spacing.lg, gap: spacing.md } });
