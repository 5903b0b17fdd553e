/*
 * Lists the places the signed-in person may open, under a header with their profile. Module
 * entries pass through allowed(), which asks the same may() as the dashboard, so both offer a
 * module under the same rule. Entries built by item() open their target and then close the drawer.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenNavigation } from '../../base/screenBase';
import { colors, type IconName, spacing } from '../../core/ui';
import type { Module } from '../moduleAccess';
import { ModuleScreen } from '../ModuleScreen';
import { DrawerHeader } from './DrawerHeader';
import { DrawerItem } from './DrawerItem';

interface DrawerProps {
  /**
   * The drawer's own navigation object is needed, since closeDrawer is called after a choice.
   */
  navigation: ScreenNavigation & { closeDrawer: () => void };
}

/** The side menu: who is signed in, and where they may go. */
export class DrewerEx extends ModuleScreen<DrawerProps> {
  /**
   * Loads once on mounting, with no focus listener as on the dashboard. This menu keeps its own
   * state, so it asks for permissions and login method itself.
   */
  override componentDidMount() {
    void this.getPermissions();
    void this.IRDashboardApiFunc();
    void this.loadLoginMethod();
  }

  private item(label: string, icon: IconName, open: () => void) {
    // Opens the target first, then closes the menu, so the new screen is already chosen when the
    // drawer slides away.
    const go = () => {
      open();
      this.props.navigation.closeDrawer();
    };
    return <DrawerItem label={label} icon={icon} onPress={go} />;
  }
  /**
   * Returns null when the module isn't permitted, which React skips, so the list closes up without
   * a gap.
   */
  private allowed(module: Module, label: string, icon: IconName, open: () => void) {
    return this.may(module) ? this.item(label, icon, open) : null;
  }

  individualsPermission() {
    return this.allowed('residents', this.resLabel(0), 'groups', this.goToResidentsList);
  }
  attendancePermission() {
    return this.allowed('attendance', 'Attendance', 'how-to-reg', this.goToAttendence);
  }
  careTrakerPermission() {
    const label = this.getCustomLabel('ctLabelSetting', 'Tracker');
    // Passes undefined where the dashboard passes the result of a permission check. The arrow
    // function also keeps arguments of the caller from reaching goToCareTracker.
    return this.allowed('careTracker', label, 'assignment-turned-in', () => this.goToCareTracker(undefined));
  }
  iRPermission() {
    return this.allowed('incidents', 'Incident Reports', 'report', this.goToIncidentReports);
  }
  iRICFPermission() {
    return this.allowed('incidentsICF', 'Incident Reports ICF', 'report', this.goToICFIncidentReports);
  }
  iRHCBSPermission() {
    return this.allowed('incidentsHCBS', 'Incident Reports HCBS', 'report', this.goToHCBSIncidentReports);
  }
  CIOPermission() {
    // The setting only changes the label; the target stays the same. The profile may lack
    // cioSettings, which then gives "Clock In/Out".
    const isTimeSheet = this.loginUserInfo.cioSettings?.isTimeSheetModuleOpen;
    const label = isTimeSheet ? 'Staff Time & Attendance' : 'Clock In/Out';
    return this.allowed('clock', label, 'schedule', this.goToClockInClockOut);
  }
  mileageLogPermission() {
    return this.allowed('mileage', 'Transportation Log', 'directions-car', this.goToMileageLog);
  }
  staffTrainingsPermission() {
    return this.allowed('trainings', 'Trainings', 'school', this.goToTrainings);
  }
  maintenanceRequestsPermission() {
    return this.allowed('maintenance', 'Maintenance Requests', 'build', this.goToMaintenanceRequests);
  }
  messagesPermission() {
    return this.allowed('messages', 'Messages', 'forum', this.goToMessages);
  }
  onCallLogPermission() {
    return this.allowed('onCallLog', this.getCustomLabel('OnCallLogLabel', 'On Call Log'), 'phone', this.goToOnCallLog);
  }

  override render() {
    // With pop, navigate returns to a dashboard already in the stack and removes the screens above
    // it, instead of putting a second one on top.
    const goHome = () => this.props.navigation.navigate('DashboardScreen', undefined, { pop: true });
    // Home, My Work and LogOut are offered without a module check. Settings waits until the login
    // method is known to be "Password", so it can appear a moment after the rest. LogOut uses
    // DrawerItem directly and so skips the closeDrawer call that item() adds.
    return (
      <View style={styles.menu}>
        <DrawerHeader profile={this.loginUserInfo} />
        <ScrollView contentContainerStyle={styles.list}>
          {this.item('Home', 'home', goHome)}
          {this.individualsPermission()}
          {this.attendancePermission()}
          {this.item('My Work', 'task-alt', this.goToMyworkTabs)}
          {this.careTrakerPermission()}
          {this.allowed('feed', 'Pinloom', 'photo-library', this.goTowall)}
          {this.iRPermission()}
          {this.iRICFPermission()}
          {this.iRHCBSPermission()}
          {this.CIOPermission()}
          {this.mileageLogPermission()}
          {this.staffTrainingsPermission()}
          {this.maintenanceRequestsPermission()}
          {this.messagesPermission()}
          {this.onCallLogPermission()}
          {this.state.loginMethod === 'Password' && this.item('Settings', 'settings', this.goToSettings)}
          <View style={styles.line} />
          <DrawerItem label="LogOut" icon="logout" onPress={this.logout} />
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: colors.surface },
  list: { paddingVertical: spacing.sm },
  line: { height: 1, marginVertical: spacing.sm, marginHorizontal: spacing.lg, backgroundColor: colors.border },
});
