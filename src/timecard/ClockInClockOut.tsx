import { AppState, StyleSheet, View } from 'react-native';
import { writeDate } from '../core/datetime';
import { onReturn } from '../core/navigation/onReturn';
import { layout, Loadercomponent, ScreenHeader, Tabs } from '../core/ui';
import { API, inTime } from './API';
import { formatDateStringToDate } from './dates';
import { ClockOut } from './ClockOut';
import { RegularWork } from './RegularWork';
import { Training } from './Training';
import { startPunchLook } from './sentPunch';
import type { PayPeriodRecord } from './types';

interface State {
  isClockIn: boolean;
  /** A clock-in or clock-out is under way. */
  isBusy: boolean;
  dateTime: string;
  /** The server's time is asked for because somebody has come back to the time card. */
  isTimeLoading: boolean;
  absences: number;
  preventOverlapping: boolean;
  currentPayPeriod: PayPeriodRecord;
}

/** In milliseconds. After it a picked time counts no more: next morning it would be yesterday's. */
const LONG_AWAY = 3_600_000;
/** Somebody may have come to work meanwhile. Shorter ones are questions of the phone, such as the one for the position. */
const MAY_HAVE_MOVED = 60_000;
/** A tablet on the wall is never put aside: what it shows must not grow old. */
const TIME_WATCH = 300_000;

/** The time card: the clock-out for whoever is clocked in, else the tabs to clock in on. */
export default class ClockInClockOut extends API<object, State> {
  private leftAt?: number;
  /** What the server's clock said, and the phone's then. */
  private known?: { time: Date; at: number };
  /** For how long somebody was away when they came back in the middle of a clock-in or clock-out. */
  private missedReturn?: number;
  private settleForm?: () => Promise<unknown>;

  override startState() {
    return {
      isClockIn: false,
      isBusy: false,
      dateTime: '',
      isTimeLoading: false,
      absences: 0,
      preventOverlapping: false,
      currentPayPeriod: {},
    };
  }

  override componentDidMount() {
    void this.loadData();
    const { navigation } = this.props;
    const leave = () => (this.leftAt ??= Date.now());
    const front = AppState.addEventListener('change', (state) => {
      if (state !== 'active') leave();
      else if (navigation.isFocused()) void this.comeBack();
    });
    this.atClose(() => front.remove());
    this.atClose(navigation.addListener('blur', leave));
    this.atClose(onReturn(navigation, () => void this.comeBack(true)));
    const watch = setInterval(this.keepTime, TIME_WATCH);
    this.atClose(() => clearInterval(watch));
  }
  /** Each view begins with a position of its own. */
  override componentDidUpdate(_props: unknown, before: Readonly<typeof this.state>) {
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
    await this.renewTime();
    await ended;
    this.setState({ isLoading: false });
  }

  /** Only a clear answer changes the view: a lost one says nothing about the time card. */
  async checkClockedIn({ staysOn = false, isQuiet = false } = {}): Promise<boolean> {
    const isLatest = this.startLoad('clockedIn');
    const look = startPunchLook();
    const answer = await this.checkIsClockIn();
    if (!answer || !isLatest() || this.isClosed) return false;
    const { status, body: isClockIn } = answer;
    if (status !== 200 || typeof isClockIn !== 'boolean') {
      if (!isQuiet) this.showFailure();
      return false;
    }
    const isChanged = isClockIn !== this.state.isClockIn;
    // What a form still has to send is told by itself once it has closed.
    if (!staysOn) await new Promise<void>((done) => this.setState({ isClockIn }, done));
    await look(isClockIn);
    return isChanged;
  }
  /** Whether it came. */
  private async loadTime(): Promise<boolean> {
    const isLatest = this.startLoad('time');
    const answer = await this.getServerDateTimeByLocation(0);
    const dateTime = answer && answer !== 403 ? answer.locationDateTime : undefined;
    const time = formatDateStringToDate(dateTime);
    if (!dateTime || !time) return false;
    if (isLatest()) {
      this.known = { time, at: Date.now() };
      this.setState({ dateTime });
    }
    return true;
  }
  /** While the server can't be asked, the phone's clock carries its time on: an old one would be recorded. */
  private async renewTime(): Promise<void> {
    if (await inTime(this.loadTime())) return;
    const { time, at } = this.known ?? { time: new Date(), at: Date.now() };
    this.setState({ dateTime: writeDate(new Date(time.getTime() + Date.now() - at), 'YYYY-MM-DD HH:mm') });
  }
  private async loadOverlapSetting() {
    const answer = await this.getOverlappingSetting();
    if (answer && answer !== 403 && answer.preventOverlapping === true) this.setState({ preventOverlapping: true });
  }
  private async loadPayPeriod() {
    const answer = await this.getCurrentPayPeriod();
    if (answer && answer !== 403) this.setState({ currentPayPeriod: answer });
  }

  /** A screen opened hours ago must clock nobody in or out for then. */
  private async comeBack(isFromElsewhere = false) {
    const away = this.leftAt ? Date.now() - this.leftAt : 0;
    this.leftAt = undefined;
    if (this.state.isBusy) this.missedReturn = Math.max(away, this.missedReturn ?? 0);
    else if (!this.state.isLoading) await this.renew(away, isFromElsewhere);
  }
  private async renew(away: number, isFromElsewhere = false) {
    if (away > LONG_AWAY) this.setState(({ absences }) => ({ absences: absences + 1 }));
    if (isFromElsewhere || away > MAY_HAVE_MOVED) void this.turnOnTracking();
    const isLatest = this.startLoad('front');
    this.setState({ isTimeLoading: true });
    // The view would change over a clock-out that has counted, and its comment be lost.
    const check = this.settleForm ?? (() => this.checkClockedIn({ isQuiet: true }));
    await Promise.all([this.renewTime(), inTime(check())]);
    if (isLatest()) this.setState({ isTimeLoading: false });
  }

  keepTime(): void {
    const { isBusy, isLoading } = this.state;
    if (this.leftAt === undefined && !isBusy && !isLoading) void this.renewTime();
  }
  holdSettle(settle?: () => Promise<unknown>): void {
    this.settleForm = settle;
  }

  setBusy(isBusy: boolean): void {
    const away = this.missedReturn;
    if (!isBusy) this.missedReturn = undefined;
    this.setState({ isBusy }, () => {
      if (!isBusy && away !== undefined) void this.renew(away);
    });
  }

  override render() {
    const { isLoading, isClockIn, isBusy, dateTime, isTimeLoading, absences } = this.state;
    const { preventOverlapping, currentPayPeriod } = this.state;
    const { permissionsPassed, permArrInfo, locationDefaults } = this.state;
    if (isLoading) return <Loadercomponent showLoaderOverall />;
    const inputs = {
      ...this.props,
      dateTime,
      isTimeLoading,
      absences,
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
      holdSettle: this.holdSettle,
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
                  draw: () => <RegularWork {...inputs} />,
                },
                {
                  key: 'training',
                  title: secondTab,
                  draw: () => <Training {...inputs} />,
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
