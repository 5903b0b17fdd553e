/*
 * Draws the home screen: a grid of tiles filtered by permission, with counts, plus the update
 * check and the password notice. Mounting loads what is needed once, while focus reloads counts
 * and permissions and a pull reloads counts and access. The requests run side by side and write to
 * state, so render() has to cope with any of them still open. Two checks can interrupt the person:
 * a password about to expire opens a notice, and incomplete training ends the session.
 */
import { StyleSheet, View } from 'react-native';
import { APP, TYPE, UPDATE_PASSWORD } from '../../core/constants';
import { countOf, isEmpty } from '../../core/helpers';
import { getloggedInUserToken } from '../../core/storage/records';
import { alertDialog, layout, spacing, Tile, TileGrid } from '../../core/ui';
import { AnnouncementBanner } from './AnnouncementBanner';
import { RefreshScrollView } from '../../core/ui/lists/RefreshScrollView';
import { ModuleScreen } from '../ModuleScreen';
import { Versionchecker } from '../update/Versionchecker';
import { HeaderComponent } from './HeaderComponent';
import { openSiblingApp } from './siblingApp';
import { type ExpiryNotice, UpdatePasswordAlert } from './UpdatePasswordAlert';

interface DashboardState {
  /**
   * Shows the medication tile, together with the profile's hasMobileEmarAccess.
   */
  isAmbrelEnable: boolean;
  /**
   * An empty object means that there is no notice to show.
   */
  showUpdatePasswordModal: Partial<ExpiryNotice>;
  /**
   * Mounts the update checker while true.
   */
  checking: boolean;
}

/** "3 Requests"; nothing while the server has given no count. */
function countText(value: unknown, words: string): string | undefined {
  // Tests for undefined, not for falsiness, so a count of 0 still gives a text such as "0 open".
  const count = countOf(value);
  return count === undefined ? undefined : `${count} ${words}`;
}

/**
 * Milliseconds between gaining focus and the update check.
 */
const UPDATE_CHECK_AFTER = 1500;
/**
 * Milliseconds the suspended person has to read the notice before being signed out.
 */
const SIGN_OUT_AFTER = 5000;

export class DashboardClass extends ModuleScreen<object, DashboardState> {
  /**
   * Kept outside state because nothing drawn depends on it and it must change at once, without
   * waiting for a render.
   */
  private isBlocked = false;

  override startState() {
    return {
      isAmbrelEnable: false,
      showUpdatePasswordModal: {},
      checking: false,
    };
  }

  override componentDidMount() {
    void this.getPermissions();
    void this.loadLoginMethod();
    // addListener returns its own unsubscribe function, which is handed to atClose.
    this.atClose(this.props.navigation.addListener('focus', this.onFocus));
    void this.getAmbrelAccessFunc();
    void this.checkTrainingExpire();
    void this.getPasswordStatusFromLocalDb();
  }

  /**
   * Runs whenever the screen regains focus, so counts changed on another screen are fetched again
   * on the way back.
   */
  onFocus() {
    this.loadCounts();
    void this.checkPasswordStatus();
    // Removed and placed again, the checker asks anew.
    this.after(UPDATE_CHECK_AFTER, () => this.setState({ checking: false }, () => this.setState({ checking: true })));
    void this.getPermissions();
  }
  /**
   * Nothing is awaited, so one slow request doesn't hold up the others and the tiles fill in one
   * by one.
   */
  private loadCounts() {
    void this.DashboardApi();
    void this.IRDashboardApi();
    void this.AnnouncementAPI();
    void this.dashboardMRCountApi();
    void this.dashboardMessagesCountApi();
  }
  override _onRefresh() {
    // Emptying the sources takes the old counts off the tiles while new ones load. The maintenance
    // tile is the exception: it shows "0 Requests" meanwhile.
    this.update({ refreshing: true, DashboardDataSource: false, mrDashboard: 0 });
    this.loadCounts();
    void this.getAmbrelAccessFunc();
    void this.checkTrainingExpire();
  }

  // Password expiry
  async checkPasswordStatus() {
    const answer = await this.getPasswordExpirationStatus();
    // The answer may be the bare number 403, which has no status to read, so it is ruled out
    // first. Any status but UPDATE_PASSWORD leaves the notice as it is.
    if (!answer || answer === 403 || answer.status !== UPDATE_PASSWORD) return;
    const daysUntilExpiry = answer.details?.daysUntilExpiry ?? '';
    // Storing the notice doesn't open it yet: render() also waits for the login method, so either
    // answer may come first.
    this.setState({ showUpdatePasswordModal: { status: UPDATE_PASSWORD, daysUntilExpiry } });
  }
  async getPasswordStatusFromLocalDb() {
    const stored = (await this.getUpdatePasswordType()) as Partial<ExpiryNotice> | null | undefined;
    // A missing record or another status does nothing; "Expired" calls appDashboard one second
    // later.
    if (stored?.status === 'Expired') this.after(1000, this.appDashboard);
  }
  /**
   * Records the notice as dealt with and hides it by emptying the state. The write is not awaited,
   * so the modal closes straight away.
   */
  onCloseUpdateModalFunc() {
    void this.storeUpdatePaswordType({ status: 'NotApplicable', daysUntilExpiry: '' });
    this.setState({ showUpdatePasswordModal: {} });
  }
  onSucessModalFunc() {
    // Closes first, so that the modal does not stay over the password screen.
    this.onCloseUpdateModalFunc();
    this.gotoupdatepassword(UPDATE_PASSWORD);
  }

  /** Staff with incomplete trainings are told so and signed out, once and only themselves. */
  async checkTrainingExpire() {
    const profile = await this.getUserProfileWithTimeZones();
    // Only a strict true blocks; a missing profile or field lets the person carry on.
    if (!profile || profile.isAccessBlockedDueToGeneralTrainings !== true || this.isBlocked) return;
    // Set before the next await. A pull to refresh can overlap the check from mounting, and the
    // second one must find the flag already raised, or two dialogs and two timers would start.
    this.isBlocked = true;
    // Remembers whose session is being ended, for the comparison in end().
    const session = await getloggedInUserToken();
    // Shared by the OK button and the timer. It may refer to timer, declared further down, because
    // it runs only after that line has been reached.
    const end = async () => {
      // Pressing OK after two seconds cancels the sign-out that was due at five.
      clearTimeout(timer);
      // If another person has signed in by then, the stored token differs from the remembered one
      // and their session is left alone.
      if (session && (await getloggedInUserToken()) === session) await this.logout();
    };
    const timer = setTimeout(end, SIGN_OUT_AFTER);
    const text = 'Your access is suspended due to incomplete training.';
    alertDialog('Access Blocked', text, [{ text: 'OK', onPress: end }], { outlivesSession: true });
  }

  // The medication app
  async getAmbrelAccessFunc() {
    // Anything but a strict true leaves the flag as it was.
    if ((await this.getAmbrelAccess()) === true) this.setState({ isAmbrelEnable: true });
  }
  async _goToEmar() {
    // Token and company code are read at the tap, so the other app gets the current session and
    // not one from when the tile was drawn.
    const session = await getloggedInUserToken();
    await openSiblingApp(session || '', String((await this.getCompanyCodeLastLogin()) || ''));
  }

  // Tiles
  private countLine(field: 'checkedIn' | 'tasksCount' | 'postsCount', words: string) {
    // The source is false during a refresh, hence the check before reading a field. With 3 in
    // tasksCount and the word "open", the tile says "3 open".
    const { DashboardDataSource: counts } = this.state;
    return countText(counts ? counts[field] : undefined, words);
  }
  peopleCount() {
    const { DashboardDataSource: counts } = this.state;
    const count = counts ? countOf(counts.residents) : undefined;
    // Zero is dropped here, unlike in countLine: a tile with no people shows no number rather than
    // "0".
    return count ? String(count) : undefined;
  }

  individualsPermission() {
    if (!this.may('residents')) return null;
    return (
      <Tile
        label={this.resLabel(0)}
        icon="groups"
        tone="blue"
        count={this.peopleCount()}
        onPress={this.goToResidentsList}
      />
    );
  }
  attendancePermission() {
    const count = this.countLine('checkedIn', 'checked-in');
    return (
      this.may('attendance') && (
        <Tile label="Attendance" icon="how-to-reg" tone="green" count={count} onPress={this.goToAttendence} />
      )
    );
  }
  careTrakerPermission() {
    if (!this.may('careTracker')) return null;
    const label = this.getCustomLabel('ctLabelSetting', 'Tracker');
    // The permission is looked up at the tap, not at render, so a later answer of getPermissions()
    // is taken into account.
    const open = () => this.goToCareTracker(this.checkPermission(APP.CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE, TYPE.VIEW));
    return <Tile label={label} icon="assignment-turned-in" tone="teal" onPress={open} />;
  }
  iRPermission() {
    return (
      this.may('incidents') && (
        <Tile label="Incident Reports" icon="report" tone="red" onPress={this.goToIncidentReports} />
      )
    );
  }
  iRICFPermission() {
    if (!this.may('incidentsICF')) return null;
    return <Tile label="Incident Reports ICF" icon="report" tone="red" onPress={this.goToICFIncidentReports} />;
  }
  iRHCBSPermission() {
    if (!this.may('incidentsHCBS')) return null;
    return <Tile label="Incident Reports HCBS" icon="report" tone="red" onPress={this.goToHCBSIncidentReports} />;
  }
  clockInClockOutPermission() {
    if (!this.may('clock')) return null;
    // The same module goes by two names, depending on the agency's time sheet setting. The line
    // breaks in the labels keep them on two lines of the tile.
    const isTimeSheet = this.loginUserInfo.cioSettings?.isTimeSheetModuleOpen;
    const label = isTimeSheet ? 'Staff Time &\nAttendance' : 'Clock-In\nClock-Out';
    return <Tile label={label} icon="schedule" tone="green" onPress={this.goToClockInClockOut} />;
  }
  mileageLogPermission() {
    return (
      this.may('mileage') && (
        <Tile label="Transportation Log" icon="directions-car" tone="teal" onPress={this.goToMileageLog} />
      )
    );
  }
  staffTrainingsPermission() {
    return (
      this.may('trainings') && <Tile label="My Trainings" icon="school" tone="violet" onPress={this.goToTrainings} />
    );
  }
  maintenanceRequestsPermission() {
    if (!this.may('maintenance')) return null;
    // An unknown count is treated as 0, so this tile has a line of text even before the answer
    // arrives.
    const count = countText(this.state.mrDashboard ?? 0, 'Requests');
    return (
      <Tile
        label="Maintenance Requests"
        icon="build"
        tone="amber"
        count={count}
        onPress={this.goToMaintenanceRequests}
      />
    );
  }
  messagesPermission() {
    if (!this.may('messages')) return null;
    // An unknown count falls back to 0 and reads "No new message". A count of 1 gives "1 Message"
    // and 4 gives "4 Messages".
    const waiting = countOf(this.state.messagesDashboard) ?? 0;
    const count = waiting > 0 ? `${waiting} ${waiting === 1 ? 'Message' : 'Messages'}` : 'No new message';
    return <Tile label="Message Board" icon="forum" tone="blue" count={count} onPress={this.goToMessages} />;
  }
  onCallLogPermission() {
    if (!this.may('onCallLog')) return null;
    return (
      <Tile
        label={this.getCustomLabel('OnCallLogLabel', 'On Call Log')}
        icon="phone"
        tone="green"
        onPress={this.goToOnCallLog}
      />
    );
  }

  override render() {
    const { refreshing, checking, verNumber, showUpdatePasswordModal, loginMethod, isAmbrelEnable } = this.state;
    // Both halves load separately. People who sign in some other way can't change a password here,
    // so the notice stays hidden for them even when one is stored. The same flag makes the update
    // checker wait, which keeps the two prompts from competing.
    const isPasswordAsked = !isEmpty(showUpdatePasswordModal) && loginMethod === 'Password';
    return (
      <View style={styles.page}>
        <HeaderComponent navigation={this.props.navigation} route={this.props.route} />
        <RefreshScrollView refreshing={refreshing} onRefresh={this._onRefresh} contentContainerStyle={styles.content}>
          <AnnouncementBanner onPress={this.goToAnnouncementList} />
          <TileGrid>
            {this.individualsPermission()}
            {this.attendancePermission()}
            <Tile
              label="My Work"
              icon="task-alt"
              tone="amber"
              count={this.countLine('tasksCount', 'open')}
              onPress={this.goToMyworkTabs}
            />
            {this.careTrakerPermission()}
            {this.may('feed') && (
              <Tile
                label="Pinloom"
                icon="photo-library"
                tone="violet"
                count={this.countLine('postsCount', 'new posts')}
                onPress={this.goTowall}
              />
            )}
            {this.iRPermission()}
            {this.iRICFPermission()}
            {this.iRHCBSPermission()}
            {this.clockInClockOutPermission()}
            {this.mileageLogPermission()}
            {this.staffTrainingsPermission()}
            {this.maintenanceRequestsPermission()}
            {this.messagesPermission()}
            {this.onCallLogPermission()}
            {isAmbrelEnable && this.loginUserInfo.hasMobileEmarAccess === true && (
              <Tile label="Ambrel" icon="medication" tone="red" onPress={this._goToEmar} />
            )}
          </TileGrid>
        </RefreshScrollView>
        {checking && <Versionchecker verNumber={verNumber} waits={isPasswordAsked} />}
        <UpdatePasswordAlert
          showLoaderOverall={isPasswordAsked}
          data={showUpdatePasswordModal}
          onCloseModal={this.onCloseUpdateModalFunc}
          onSucessModal={this.onSucessModalFunc}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: layout.screen,
  content: { ...layout.column, padding: spacing.lg, gap: spacing.md },
});
