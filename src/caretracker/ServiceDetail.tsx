/*
 * Shows one service of one person for the chosen day and leads to the form that charts it. On
 * mounting, the date and shift are read from storage first, and reload then fetches the service
 * into the state, from which the schedule blocks are drawn. A tap on a block comes back to
 * serviceAddCheck, which tests the rules and, when the page is no longer fresh, fetches again
 * before the form opens. Later reloads replace the service in the state, and each replacement
 * restarts the time for which it counts as fresh.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import type { ShiftDetail } from '../base/screenState';
import { chartingOf } from '../base/serviceLogRules';
import { serviceStatusTitles } from '../core/careTexts';
import { APP, TYPE } from '../core/constants';
import { doResidentHasProgram, getServerCurrentDate } from '../core/datetime';
import { onAppFront } from '../core/device/appFront';
import { joinedName } from '../core/names';
import { onReturn } from '../core/navigation/onReturn';
import { getCaretrackerServicesDates, jsonReader } from '../core/storage/records';
import type { LogRow, ServiceDetail as Service, ServiceRow, ServiceScheduleEntry } from '../core/types/careTracker';
import type { Id } from '../core/userInfo';
import {
  colors,
  Icon,
  layout,
  Loadercomponent,
  LoadFailed,
  PersonTitle,
  ResultModal,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../core/ui';
import { PATIENCE } from '../core/wait';
import type { LogActions } from './LogEntry';
import { ScheduleBlock } from './ScheduleBlock';
import { isServiceEditAllowed, isServiceUndoAllowed, mayChart, type Viewer } from './serviceAccess';
import { ServiceFacts } from './ServiceFacts';
import { isRefusal } from './statuses';

/**
 * shiftId, startTime and endTime are not used to pick what this page shows: they go into the state
 * and back through returnApi, so that the list can be loaded again for the same shift.
 */
interface Params {
  id: Id;
  img: string | null;
  details: ServiceRow;
  shiftId: number;
  startTime: string;
  endTime: string;
  returnApi?: (residentId: Id, shiftId: number, startTime: string, endTime: string) => void;
}

interface State {
  tagId: Id;
  selectedServiceId: Id;
  /** The servers' date, once it is known. */
  today?: string;
  /** Before a form opens, the page looks for what colleagues have charted. */
  isLooking?: boolean;
}

/** What has been shown for longer may have been charted by a colleague. */
const FRESH = 60_000;

/**
 * Stands in when no shift is stored, or when the stored one has no start time.
 */
const wholeDay: ShiftDetail = { shiftId: 0, shiftText: 'All', startTime: '00:00', endTime: '23:59' };

/** The shift chosen on the list of services. */
const readShift = jsonReader<Partial<ShiftDetail>>('shift:key');

async function storedShift(): Promise<ShiftDetail> {
  const shift = await readShift();
  return shift && shift.startTime ? (shift as ShiftDetail) : wholeDay;
}

/** One service of one person on a day: its times, what was charted, and the way to chart it. */
export default class ServiceDetail extends Links<ScreenProps<Params>, State> {
  /** The servers' date decides what lies in the future. */
  private today = getServerCurrentDate();
  /**
   * Set at each new service in the state. The 0 makes anything older than FRESH until then.
   */
  private shownSince = 0;

  override startState() {
    const { id, img, details, shiftId, startTime, endTime } = this.params;
    return {
      tagId: id,
      residentImage: img,
      selectedServiceId: details.id,
      // An undo reloads the list of services with these.
      apiShiftId: shiftId,
      apiStartTime: startTime,
      apiEndTime: endTime,
    };
  }

  /**
   * The calls run side by side; only open leads to the first load of the service. What is
   * subscribed to is handed to atClose, so that it ends with the page. Two of the triggers run
   * reload, while coming back to the app runs refresh, which may decide to do nothing.
   */
  override componentDidMount() {
    void this.getPermissions();
    void this.residentProfileApi(this.params.id);
    void this.open();
    void this.today.then((today) => this.setState({ today }));
    this.atClose(onReturn(this.props.navigation, this.reload));
    this.onLateSave(['CareTrackerAddOrEditService'], this.reload);
    this.atClose(onAppFront(this.refresh));
  }

  /**
   * Compares references: a newly loaded service counts as fresh even if its content is the same,
   * while other changes of the state leave the time alone.
   */
  override componentDidUpdate(_props: unknown, before: Readonly<typeof this.state>) {
    if (this.state.servicesDetailDataSource !== before.servicesDetailDataSource) this.shownSince = Date.now();
  }

  /**
   * Loading waits for the setState callback, so the date and shift are in the state before the
   * service is asked for. Without a stored date, the servers' date is used.
   */
  private async open() {
    const [date, jumpshift] = await Promise.all([getCaretrackerServicesDates(), storedShift()]);
    this.setState({ jumpdate: date || (await this.today), jumpshift }, this.reload);
  }

  /**
   * The programs are fetched only as long as the state has none; the service is fetched on each
   * call.
   */
  reload() {
    // "Edit" and "Undo" hang on them.
    if (!this.state.assignedProgramswithResidents) void this.getAssignedProgramswithResidents();
    void this.serviceDetails(this.state.selectedServiceId, this.state.tagId);
  }

  /** The page stays as it is until something newer has come. */
  private async refresh() {
    // Does nothing before a first service has arrived, while a load is under way, or when another
    // screen is on top. The third argument of serviceDetails is set only here; reload and
    // returnData leave it out.
    const { servicesDetailDataSource, servicesDetailIsLoading, selectedServiceId, tagId } = this.state;
    if (!servicesDetailDataSource || servicesDetailIsLoading || !this.isInFront()) return;
    await this.serviceDetails(selectedServiceId, tagId, true);
  }

  /**
   * Asked again after each wait, because the user may have left in the meantime.
   */
  private isInFront() {
    return !this.isClosed && this.props.navigation.isFocused();
  }

  /** The charting form was left by a way that needs both screens to look again. */
  returnData(serviceId: Id) {
    // Loads this page for the service the form names, then lets the list do the same with its own
    // shift and times. Without returnApi only this page is loaded.
    const { id, shiftId, startTime, endTime, returnApi } = this.params;
    void this.serviceDetails(serviceId, id);
    returnApi?.(id, shiftId, startTime, endTime);
  }

  /** Past the person's services, to the list of people. */
  close() {
    // Takes two screens off the stack, this one and the one beneath it. It relies on the list of
    // services lying directly below.
    this.props.navigation.pop(2);
  }

  /**
   * Built anew on each call, so that programs and permissions that arrived after the last render
   * count at once.
   */
  private viewer(service: Service): Viewer {
    return {
      profile: this.loginUserInfo,
      inOwnPrograms: doResidentHasProgram(
        this.state.assignedProgramswithResidents,
        service.location_Id,
        service.resident_Id,
      ),
      may: (right) => this.checkPermission(APP[right], TYPE.VIEW),
    };
  }

  /**
   * The order matters: the rules are tested with the servers' date first, which costs no request
   * for the service, and only then is the entry looked up again. That can take a while, so the
   * form opens only if the page is still in front. It gets the entry as found now, not the one
   * that was tapped.
   */
  async serviceAddCheck(entry: ServiceScheduleEntry, isRefuse: boolean) {
    const service = this.state.servicesDetailDataSource as Service;
    if (!mayChart(service, entry, await this.today, this.viewer(service))) return;
    const current = await this.stillOpen(entry);
    if (current && this.isInFront()) this.chart(current, isRefuse);
  }

  /** The entry as it is now; nothing when a colleague has charted it since it was shown. */
  private async stillOpen(entry: ServiceScheduleEntry): Promise<ServiceScheduleEntry | undefined> {
    // An entry shown 59,999 ms ago is returned as it is; at 60,000 ms the service is fetched
    // again.
    if (Date.now() - this.shownSince < FRESH) return entry;
    // Disables the buttons of the blocks and shows the loader, so that a second tap can't start
    // another lookup meanwhile.
    this.setState({ isLooking: true });
    // Waits no longer than PATIENCE. If the state is still the same afterwards, the entry matches
    // itself below and charting goes on.
    await this.atMost(PATIENCE, this.refresh());
    this.setState({ isLooking: false });
    // What has come is in the state by then.
    await this.updated({});
    const { servicesDetailDataSource: service, selectedServiceId, tagId } = this.state;
    // A reload brings new objects, so entries are matched by the name chartingOf gives them rather
    // than by reference.
    const nameOf = (one: ServiceScheduleEntry) => chartingOf(tagId, selectedServiceId, one);
    const now = service && service.serviceSchedule.find((one) => nameOf(one) === nameOf(entry));
    const countOf = (one: ServiceScheduleEntry) => one.careTrackerLog?.length ?? 0;
    // Shown with no log and now holding one, the entry gives undefined and no form opens. The same
    // number or fewer returns the current entry. An entry that is gone from the schedule also
    // gives undefined.
    return now && countOf(now) <= countOf(entry) ? now : undefined;
  }

  /**
   * The log decides between the two uses of the form: with one, its id and true are passed and it
   * is edited; without one, undefined and false start a new charting.
   */
  private chart(entry: ServiceScheduleEntry, isRefuse: boolean, log?: LogRow) {
    const { servicesDetailDataSource, jumpdate = '' } = this.state;
    this.addOrEditService(servicesDetailDataSource, entry, log?.id, log !== undefined, jumpdate, isRefuse);
  }

  /**
   * An action that isn't allowed is left undefined instead of being a function that does nothing.
   * Editing goes straight to chart, without the lookup for colleagues' logs, and opens as a
   * refusal when the log's status is one.
   */
  logActions(entry: ServiceScheduleEntry, log: LogRow): LogActions {
    const service = this.state.servicesDetailDataSource as Service;
    const viewer = this.viewer(service);
    const edit = () => this.chart(entry, isRefusal(log.statusId), log);
    const undo = () => void this.undoServiceLog(log.id, this.state.selectedServiceId);
    return {
      onOpen: () => this.goToCareTrackerLogDetail(service, log, entry),
      onEdit: isServiceEditAllowed(service, entry, log, viewer) ? edit : undefined,
      onUndo: isServiceUndoAllowed(log, viewer) ? undo : undefined,
    };
  }

  /** The answer may still come, and the page then shows it. */
  stopWaiting() {
    // Only closes the window; the undo request itself is not cancelled.
    this.setState({ serviceUndoLoading: false });
  }

  override render() {
    const { fName, lName, residentImage, jumpdate, servicesDetailIsLoading, isLooking, serviceUndoLoading } =
      this.state;
    const name = joinedName([fName, lName]);
    return (
      <View style={styles.screen}>
        <ScreenHeader
          align="left"
          left="back"
          onLeft={this.prevScreen}
          title={<PersonTitle name={name} imagePath={residentImage} />}
          onClose={this.close}
        />
        <View accessible accessibilityLabel={`Selected Date is ${jumpdate}`} style={styles.date}>
          <Icon name="calendar-today" size={18} color={colors.textSoft} />
          <Text style={styles.dateText}>{jumpdate}</Text>
        </View>
        <ScrollView contentContainerStyle={styles.page}>
          {this.service()}
          <Loadercomponent showLoaderOverall={servicesDetailIsLoading || isLooking} />
        </ScrollView>
        <ResultModal open={serviceUndoLoading === true} working="Processing " onClose={this.stopWaiting} />
      </View>
    );
  }

  private service() {
    const { servicesDetailDataSource, servicesDetailIsLoading, isLooking, noData, today } = this.state;
    // Asked before the data, so a failed load shows the retry even when an older service is still
    // in the state.
    if (noData) return <LoadFailed text="The service could not be loaded." onRetry={this.reload} />;
    if (!servicesDetailDataSource) return null;
    const service = servicesDetailDataSource as Service;
    const { loginId } = this.loginUserInfo;
    // The index is part of each block's key, so entries that share a schedule_Id don't clash.
    // Until the servers' date is known every block counts as open; serviceAddCheck waits for that
    // date and tests again, so an early tap can't get past the rule.
    const schedules = service.serviceSchedule ?? [];
    return (
      <>
        <ServiceFacts service={service} loginId={loginId} />
        {schedules.length > 0 && (
          <Text accessibilityRole="header" style={styles.heading}>
            Schedules
          </Text>
        )}
        {schedules.map((entry, index) => (
          <ScheduleBlock
            key={`${entry.schedule_Id} ${index}`}
            entry={entry}
            service={service}
            isLoading={servicesDetailIsLoading === true || isLooking === true}
            isAssigned={this.assignedToStaffCheckAv(service.serviceStaff, this.loginUserInfo) !== -1}
            statusTitles={serviceStatusTitles(this.resLabel(1))}
            omittedAt={(date) => this.getDateObjectByTimeZone({ date, ohId: service.location_Id }) || ''}
            isOpen={!today || mayChart(service, entry, today, this.viewer(service))}
            onProvide={this.serviceAddCheck}
            logActions={this.logActions}
          />
        ))}
      </>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  dateText: type.label,
  page: { ...layout.column, gap: spacing.md, padding: spacing.lg },
  heading: type.heading,
});
