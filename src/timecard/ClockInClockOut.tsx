import { AppState, StyleSheet, View } from 'react-native';
import { writeDate } from '../core/datetime';
import { layout, Loadercomponent, ScreenHeader, Tabs } from '../core/ui';
import { API, inTime } from './API';
import { formatDateStringToDate } from './dates';
import { ClockOut } from './ClockOut';
import { RegularWork } from './RegularWork';
import { Training } from './Training';
import type { PayPeriodRecord } from './types';

interface State {
  isClockIn: boolean;
  /** A clock-in or clock-out is under way. */
  isBusy: boolean;
  dateTime: string;
  /** The server's time is asked for because the app has come back to the front. */
  isTimeLoading: boolean;
  preventOverlapping: boolean;
  currentPayPeriod: PayPeriodRecord;
}

/** The time card: the clock-out for whoever is clocked in, else the tabs to clock in on. */
export default class ClockInClockOut extends API<object, State> {
  startState() {
    return {
      isClockIn: false,
      isBusy: false,
      dateTime: '',
      isTimeLoading: false,
      preventOverlapping: false,
      currentPayPeriod: {},
    };
  }

  componentDidMount() {
    void this.loadData();
    const front = AppState.addEventListener('change', (state) => {
      if (state === 'active') void this.renewTime();
    });
    this.atClose(() => front.remove());
  }
  /** Each view begins with a position of its own. */
  componentDidUpdate(_props: unknown, before: Readonly<typeof this.state>) {
    const { isLoading, isClockIn } = this.state;
    if (!isLoading && (before.isLoading || before.isClockIn !== isClockIn)) void this.turnOnTracking();
  }

  // Loading

  async loadData(): Promise<void> {
    void this.addPayPeriod();
    void this.getPermissions();
    const isTimeSheetOpen = this.loginUserInfo.cioSettings?.isTimeSheetModuleOpen === true;
    const loads: Promise<unknown>[] = [this.checkClockedIn(), this.loadOverlapSetting()];
    if (isTimeSheetOpen) loads.push(this.loadPayPeriod());
    const ended = inTime(Promise.all(loads));
    // Without the server's time the phone's stands in.
    if (!(await inTime(this.loadTime()))) this.setState({ dateTime: writeDate(undefined, 'YYYY-MM-DD HH:mm') });
    await ended;
    this.setState({ isLoading: false });
  }

  /** Only a clear answer changes the view: a lost one says nothing about the time card. */
  async checkClockedIn(): Promise<boolean> {
    const isLatest = this.startLoad('clockedIn');
    const answer = await this.checkIsClockIn();
    if (!answer || !isLatest()) return false;
    const { status, body: isClockIn } = answer;
    if (status !== 200 || typeof isClockIn !== 'boolean') {
      this.showFailure();
      return false;
    }
    const isChanged = isClockIn !== this.state.isClockIn;
    this.setState({ isClockIn });
    return isChanged;
  }
  /** Whether it came. */
  private async loadTime(): Promise<boolean> {
    const isLatest = this.startLoad('time');
    const answer = await this.getServerDateTimeByLocation(0);
    const dateTime = answer && answer !== 403 ? answer.locationDateTime : undefined;
    if (!dateTime || !formatDateStringToDate(dateTime)) return false;
    if (isLatest()) this.setState({ dateTime });
    return true;
  }
  private async loadOverlapSetting() {
    const answer = await this.getOverlappingSetting();
    if (answer && answer !== 403 && answer.preventOverlapping === true) this.setState({ preventOverlapping: true });
  }
  private async loadPayPeriod() {
    const answer = await this.getCurrentPayPeriod();
    if (answer && answer !== 403) this.setState({ currentPayPeriod: answer });
  }

  /** A screen left open overnight must not clock anybody in for yesterday. */
  private async renewTime() {
    const { isLoading, isClockIn } = this.state;
    if (isLoading || isClockIn) return;
    const isLatest = this.startLoad('front');
    this.setState({ isTimeLoading: true });
    await inTime(this.loadTime());
    if (isLatest()) this.setState({ isTimeLoading: false });
  }

  setBusy(isBusy: boolean): void {
    this.setState({ isBusy });
  }

  render() {
    const { isLoading, isClockIn, isBusy, dateTime, isTimeLoading, preventOverlapping, currentPayPeriod } = this.state;
    const { permissionsPassed, permArrInfo, locationDefaults } = this.state;
    if (isLoading) return <Loadercomponent showLoaderOverall />;
    const inputs = {
      ...this.props,
      dateTime,
      permissionsPassed,
      permArrInfo,
      preventOverlapping,
      currentPayPeriod,
      locationDefaults,
      isBusy,
      setBusy: this.setBusy,
      refreshLocation: this.refreshLocation,
      refresh: this.loadData,
      checkClockedIn: this.checkClockedIn,
    };
    const secondTab = this.loginUserInfo.cioSettings?.isTimeSheetModuleOpen ? 'Admin' : 'Training';
    return (
      <View style={layout.screen}>
        <ScreenHeader left="drawer" title={isClockIn ? 'Clock Out' : 'Clock In'} />
        <View pointerEvents={isBusy ? 'none' : 'auto'} style={styles.page}>
          {isClockIn ? (
            <ClockOut {...inputs} />
          ) : (
            <Tabs
              navigation={this.props.navigation}
              pages={[
                {
                  key: 'regularWork',
                  title: 'Regular Work',
                  draw: () => <RegularWork {...inputs} isTimeLoading={isTimeLoading} />,
                },
                {
                  key: 'training',
                  title: secondTab,
                  draw: () => <Training {...inputs} isTimeLoading={isTimeLoading} />,
                },
              ]}
            />
          )}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1 } });
