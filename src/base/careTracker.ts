/** The care tracker: who needs care on a day and in a shift, which services, and each service with its logs. */
import { getServerCurrentDateTime, minutesOfDay } from '../core/datetime';
import { startLook } from '../core/http/unanswered';
import { GetCareTrackerFilter, getloggedInUserToken } from '../core/storage/records';
import type {
  BowelMovementWarning,
  CareTrackerResident,
  CareTrackerResidents,
  GroupActivity,
  LogDetail,
  ReadingRange,
  ServiceDetail,
  ServiceRow,
  ServiceStaff,
  Shift,
} from '../core/types/careTracker';
import type { Id, UserInfo } from '../core/userInfo';
import {
  careWindow,
  chosenFilters,
  type DayAndShift,
  fullDate,
  isOvernight,
  orderSchedules,
  orderServices,
  readingLimits,
  type ReadingLimits,
} from './careTrackerRules';
import { Mentions } from './mentions';
import { decidingTime } from './nightChosen';
import { indexById, rowsOf } from './rows';
import type { PagedFields } from './screenBase';
import type { Row, ScreenState, ShiftDetail } from './screenState';
import { chartingOf } from './serviceLogRules';

declare module './screenState' {
  interface LoadedState extends ReadingLimits {
    /** The chosen day and shift, and the resident that the services belong to. */
    jumpdate?: string;
    jumpshift?: Partial<ShiftDetail>;

    /**
     * The page number that the next page is counted from: careTrackersApi asks for this plus one,
     * and takes 1 while it is unset.
     */
    startCaretracker?: number;
    hasMoreRecordsCaretracker?: boolean;
    isLoadingCaretracker?: boolean;
    caretrackerRefreshing?: boolean;
    /**
     * True when at least one stored filter is a real choice; an id of 0 or -1 counts as none.
     */
    isfilter?: boolean;

    servicesDataSource?: ServiceRow[];
    /**
     * Filled with the same rows as servicesDataSource. A refresh that keeps its rows falls back on
     * this list when it fails.
     */
    servicesDataBasic?: ServiceRow[];
    servicesRefreshing?: boolean;

    /**
     * Undefined until a service was asked for; false once a load ended with nothing to show, which
     * also sets noData.
     */
    servicesDetailDataSource?: ServiceDetail | false;
    noData?: boolean;
    careTrackerLogDetail?: LogDetail;
    groupActivityDataSource?: GroupActivity[];

    /** The charting form. */
    /** The care service or task that the screen is about. */
    serviceDetail?: ServiceDetail | Row;
    bMWarn?: BowelMovementWarning;
    bMRecord?: Row;
    insulineSlidingChart?: string | null;
    checkBloodPressure?: boolean;
    checkBloodSugar?: boolean;
    checkWeightRecord?: boolean;
  }
}

const PAGE = 20;
const RESIDENTS_WITH_CARE = {
  rows: 'caretrackersdataSource',
  place: 'startCaretracker',
  more: 'hasMoreRecordsCaretracker',
  busy: ['isLoadingCaretracker', 'caretrackerRefreshing'],
} satisfies PagedFields<ScreenState>;
const SHIFTS = { host: 'baseUrl', path: '/api/facility/shifts/' } as const;

/**
 * The location's time of day decides only which night a night shift means, for each person at work anew. Only today's
 * can have begun the day before, and once it has begun anew, that is the one.
 */
async function windowNow(chosen: DayAndShift) {
  // A shift within one day begins and ends on the chosen date whatever the time is, so the
  // server's clock is not asked and the empty time has no effect.
  if (!isOvernight(chosen)) return careWindow(chosen, '');
  const date = fullDate(chosen.date);
  // The server's day is compared as text, so the chosen date must first be padded by fullDate:
  // "3/5/2024" becomes "03/05/2024".
  const [today, now] = (await getServerCurrentDateTime()).split(' ');
  // On another day the clock must not move the window. 23:59:59 is never before the shift's start,
  // so careWindow lets the night begin on the chosen date: 22:00 on that day to 06:00 on the next.
  if (date !== today) return careWindow(chosen, '23:59:59');
  // From the start time on, today's own night counts. This also settles a shift around the clock,
  // 07:00 to 06:59: at 07:00 the old one is still within its two hours of late charting, yet the
  // new one has begun.
  if (minutesOfDay(now) >= minutesOfDay(chosen.startTime)) return careWindow(chosen, now);
  // The key joins the person's token, the day and the shift, so what is decided for one
  // combination is not taken for another.
  const choice = `${await getloggedInUserToken()} ${date} ${chosen.shiftId}`;
  return careWindow(chosen, decidingTime(choice, now, chosen.endTime));
}

/**
 * The residents, the services and the single service load alike: startLoad gives a check before
 * the first wait, windowNow turns day and shift into two bounds, and the check is asked again
 * before anything is sent. A new load that waits first needs the same steps, or a slow older one
 * could overwrite a newer choice.
 */
export abstract class CareTracker<P = object, S = object> extends Mentions<P, S> {
  // The people with care due
  _onRefreshCareTrackers(unAssignedPerm?: boolean): void {
    // hasMoreRecordsCaretracker goes to false together with the rows, so that scrolling the
    // emptied list cannot ask for a second page before the first has come.
    this.update({
      caretrackerRefreshing: true,
      startCaretracker: 1,
      hasMoreRecordsCaretracker: false,
      caretrackersdataSource: [],
    });
    void this.careTrackersApi(false, unAssignedPerm);
  }
  _careTrackersOnScroll(unAssignedPerm?: boolean): void {
    const { isLoadingCaretracker, hasMoreRecordsCaretracker } = this.state;
    // Scrolling reports many times near the end of the list; while a page is under way, further
    // reports are dropped.
    if (!isLoadingCaretracker && hasMoreRecordsCaretracker) void this.careTrackersApi(true, unAssignedPerm);
  }
  async careTrackersApi(nextPage: boolean, unAssignedProgramAccess?: boolean): Promise<void> {
    const isWanted = this.startLoad('careTrackers');
    await this.updated({ isLoadingCaretracker: true });
    // Day and shift are read after the wait above, so that a choice made during it still counts.
    const { jumpdate, shiftId, startTime, endTime, startCaretracker = 1 } = this.state;
    const date = jumpdate || this.getDateTodayFull();
    const [window, stored] = await Promise.all([
      windowNow({ date, shiftId, startTime, endTime }),
      GetCareTrackerFilter(),
    ]);
    // The clock and the storage took time. A load that is no longer wanted ends here, before it
    // can replace the window of the newer one.
    if (!isWanted()) return;
    this.update({ serviceWindow: window });
    const filters = chosenFilters(stored || {});
    const { serviceId, ...others } = filters;
    // Program, resident and assignee are sent in both cases, as 0 where nothing is chosen. Stored
    // filters add the serviceId; without them the request carries the padded jumpDate instead.
    // With startCaretracker at 3, the next page is 4, and a refresh asks for 1.
    const body = {
      ...others,
      ...(stored ? { serviceId } : { jumpDate: fullDate(date) }),
      dateFrom: window.startDate,
      dateTo: window.endDate,
      shiftId,
      pageNo: nextPage ? startCaretracker + 1 : 1,
      pageSize: PAGE,
      unAssignedProgramAccess,
    };
    await this.careTrackersApiRequest(body, nextPage, Object.values(filters).some(Boolean));
  }
  async careTrackersApiRequest(body: { pageNo: number }, nextPage: boolean, isfilter: boolean): Promise<void> {
    const path = '/api/v2/caretracker/residents';
    await this.loadPage<CareTrackerResident>(
      { host: 'baseUrlCareTracker', path, method: 'POST', body, newest: 'careTrackers', signedIn: true },
      RESIDENTS_WITH_CARE,
      {
        next: nextPage,
        place: body.pageNo,
        size: PAGE,
        keyOf: ({ residentId }) => residentId,
        // An answer object without `residents` counts as an empty page, whereas a bare 403 hands
        // false to rowsOf.
        rowsOf: (answer) => rowsOf(typeof answer === 'object' && ((answer as CareTrackerResidents).residents ?? [])),
        also: { isfilter },
        lost: this.showFailure,
      },
    );
  }
  ctSetting() {
    return this.request<{ assignedTo?: number }, { assignedTo?: number }>(
      { host: 'baseUrl', path: '/api/caretracker/setting' },
      {},
    );
  }
  async groupActivityApi(): Promise<void> {
    // Emptied first, so an answer that is no list leaves no activities from an earlier call
    // behind.
    this.update({ groupActivityDataSource: [] });
    await this.load<GroupActivity[]>(
      { host: 'baseUrlCareTracker', path: '/api/group-activity/list-short', signedIn: true },
      (list) => Array.isArray(list) && this.update({ groupActivityDataSource: list }),
    );
  }
  resetCareTrackerfilters(): void {}

  // Shifts
  async shiftApi(): Promise<void> {
    await this.load<Shift[]>(SHIFTS, (list) => Array.isArray(list) && this.update({ shiftDataSource: list }));
  }
  /**
   * Hands the list to the caller and does not fill shiftDataSource as shiftApi does. False means
   * that access was refused, which an empty list would hide.
   */
  async getCareTrackerShifts(): Promise<Shift[] | false | undefined> {
    const list = await this.request<Shift[], []>(SHIFTS, []);
    return list === 403 ? false : list;
  }

  // One person's services
  async serviceListApi(
    residentId: Id,
    shiftId: number,
    startTime: string,
    endTime: string,
    unAssignedProgramAccess?: boolean,
    /** The rows stay until the new ones are there. */
    keepsRows = false,
  ): Promise<void> {
    // Taken before the times are checked, so that a call that ends right there also counts as the
    // latest one.
    const isWanted = this.startLoad('services');
    // nodataShow is passed separately because an empty list has two meanings: nothing is due, or
    // the load failed. Only the first may be shown as "no data".
    const show = (rows: ServiceRow[], nodataShow: boolean) =>
      this.update({ servicesDataSource: rows, servicesDataBasic: rows, servicesRefreshing: false, nodataShow });
    const failed = () => {
      show((keepsRows && this.state.servicesDataBasic) || [], false);
      this.showFailure();
    };
    // minutesOfDay gives NaN for a time it cannot read. One such bound is enough to show an empty
    // list without a request, since no window can be worked out.
    if ([startTime, endTime].some((time) => Number.isNaN(minutesOfDay(time)))) return show([], true);
    const emptied = keepsRows ? {} : { servicesDataSource: [], servicesDataBasic: [] };
    await this.updated({ servicesRefreshing: true, nodataShow: false, ...emptied });
    const date = this.state.jumpdate || this.getDateTodayFull();
    const [window, stored] = await Promise.all([
      windowNow({ date, shiftId, startTime, endTime }),
      GetCareTrackerFilter(),
    ]);
    if (!isWanted()) return;
    const { programId, serviceId, assignedTo } = chosenFilters(stored || {});
    // The resident is the one passed in; a resident among the stored filters is ignored. Without
    // stored filters the service field is spelled service_Id and, like the assignee, is 0.
    const body = {
      jumpDate: fullDate(date),
      residentId,
      dateFrom: window.startDate,
      dateTo: window.endDate,
      shiftId,
      showUpcoming: 0,
      loadAsAdhoc: 0,
      ...(stored ? { programId, serviceId, assignedTo } : { service_Id: 0, assignedTo: 0 }),
      unAssignedProgramAccess,
    };
    await this.load<ServiceRow[]>(
      {
        host: 'baseUrlCareTracker',
        path: '/api/v2/caretracker/res-services',
        method: 'POST',
        body,
        newest: 'services',
      },
      (list) => {
        // A refusal is shown as "no data" without a message, even when the rows were to be kept;
        // any other answer that is no list is a failure.
        if (list === 403) return show([], true);
        if (!Array.isArray(list)) return failed();
        show(orderServices(list), list.length === 0);
      },
      failed,
    );
  }

  // One service
  async serviceDetails(
    serviceId: Id,
    residentId: Id,
    /** What is shown stays, also when nothing newer can be had. */
    isQuiet = false,
  ): Promise<void> {
    const isWanted = this.startLoad('serviceDetails');
    if (!isQuiet) await this.updated({ servicesDetailIsLoading: true, noData: false });
    const { jumpdate, jumpshift } = this.state;
    const date = jumpdate || this.getDateToday();
    // Without a chosen shift this is shift 0 from 00:00 to 23:59, the whole day, which is never
    // treated as a night.
    const shiftId = jumpshift?.shiftId || 0;
    const serviceWindow = await windowNow({
      date,
      shiftId,
      startTime: jumpshift?.startTime || '00:00',
      endTime: jumpshift?.endTime || '23:59',
    });
    if (!isWanted()) return;
    // Begun just before the request goes out and closed in the handler with the chartings that the
    // answer shows.
    const looked = startLook();
    // The window is spread in as startDate and endDate, while the two list requests above name the
    // same bounds dateFrom and dateTo.
    const body = { jumpDate: fullDate(date), ...serviceWindow, serviceId, assignedTo: 0, shiftId, residentId };
    // The window is stored together with the detail it was asked for, so the two always change in
    // one step.
    const show = (detail: ServiceDetail | false) =>
      this.update({
        servicesDetailDataSource: detail,
        servicesDetailIsLoading: false,
        noData: !detail,
        serviceWindow,
      });
    // A quiet load has not touched the state so far, so returning here leaves the shown service as
    // it was.
    const failed = () => {
      if (isQuiet) return;
      show(false);
      this.showFailure();
    };
    await this.load<ServiceDetail>(
      {
        host: 'baseUrlCareTracker',
        path: '/api/v2/caretracker/service-details',
        method: 'POST',
        body,
        newest: 'serviceDetails',
      },
      (detail) => {
        // For a quiet load a refusal or an empty answer is as good as a failure, and the old
        // detail stays. Otherwise these two go on to show(false): "no data" without a failure
        // message.
        if (detail === false || (isQuiet && (!detail || detail === 403))) return failed();
        const schedules = (detail && detail !== 403 && detail.serviceSchedule) || [];
        const shown = schedules.map((schedule) => chartingOf(residentId, serviceId, schedule));
        looked((about) => shown.includes(about as string));
        show(detail && typeof detail === 'object' ? orderSchedules(detail) : false);
      },
      failed,
    );
  }
  async careTrackerLogDetail(logId: Id): Promise<void> {
    await this.load<LogDetail>(
      { host: 'baseUrlCareTracker', path: `/api/v2/caretracker/log?logId=${logId}` },
      (careTrackerLogDetail) => {
        // An empty or refused answer keeps the earlier log in the state and only reports the
        // failure.
        if (careTrackerLogDetail && careTrackerLogDetail !== 403) this.update({ careTrackerLogDetail });
        else this.showFailure();
      },
      this.showFailure,
    );
  }
  /** 1 when anyone may chart; otherwise the person's place among the assigned staff, or -1. */
  assignedToStaffCheckAv(staff: ServiceStaff[] | null | undefined, user: UserInfo): number {
    // A userId of 0 among the staff stands for anyone. With staff 5 and 9, loginId 5 gives 0, a
    // valid place, so only a negative result means "not assigned".
    return indexById(staff, 0, 'userId') >= 0 ? 1 : indexById(staff, user.loginId, 'userId');
  }

  // What the charting form compares readings with
  async residentMbLimits(residentId: Id): Promise<void> {
    // Also called with an empty range after a refusal or failure. The four checks then become
    // undefined, so those of the resident shown before do not linger.
    const take = (range: Partial<ReadingRange>) => {
      const { insulineSlidingChart, checkBloodPressure, checkBloodSugar, checkWeightRecord } = range;
      const checks = { insulineSlidingChart, checkBloodPressure, checkBloodSugar, checkWeightRecord };
      this.update((state) => ({ ...readingLimits(range, state), ...checks }));
    };
    await this.load<ReadingRange>(
      { host: 'baseUrl', path: `/api/v2/resident/reading-range/${residentId}` },
      (range) => take(range && range !== 403 ? range : {}),
      () => take({}),
    );
  }
  async trackerStats(residentId: Id, logDate: string): Promise<void> {
    await this.load<BowelMovementWarning>(
      { host: 'baseUrlCareTracker', path: `/api/tracker-stats/bm-alert-status/${residentId}/?logDate=${logDate}` },
      (bMWarn) => {
        if (!bMWarn || bMWarn === 403) return;
        // Only sendAlert is replaced; whatever else the record already holds is kept.
        this.update(({ bMRecord }) => ({ bMWarn, bMRecord: { ...bMRecord, sendAlert: bMWarn.bmWarn } }));
      },
    );
  }

  // Places in lists, -1 when there is none
  searchServiceTagItemById(optionId: Id): number {
    return indexById(this.state.serviceTags, optionId, 'option_Id');
  }
  searchServiceOptionItemById(optionId: Id): number {
    const service: ServiceDetail | false | undefined = this.state.servicesDetailDataSource;
    return indexById(service ? service.stbp : [], optionId, 'option_Id');
  }
  searchServiceOptionItemByIdAddService(optionId: Id): number {
    return indexById(this.state.serviceDetail?.stbp, optionId, 'option_Id');
  }
  searchShiftItemByName(name: string, shifts?: Shift[]): number | undefined {
    // Unlike the other searches, this gives undefined when there is no name or no shifts to
    // search; -1 means that the name was looked for and not found.
    return name && shifts?.length ? indexById(shifts, name, 'name') : undefined;
  }
  searchTaskById(tasks: Row[], id: Id): number {
    return indexById(tasks, id);
  }
  searchScheduleById(schedules: Row[], id: Id): number {
    return indexById(schedules, id, 'schedule_Id');
  }
  searchTaskCaretrackerLogById(logs: Row[], id: Id): number {
    return indexById(logs, id);
  }
  searchTaskCaretrackerLogByStatus(logs: Row[], status: Id): number {
    return indexById(logs, status, 'statusId');
  }
  /** Takes the marks off the chosen options. */
  cleanAllSelectedServices(options: { option_Id: Id }[]): void {
    const service = this.state.servicesDetailDataSource;
    if (!service) return;
    // With option 4 passed in, option 4 is copied with checked false and the others stay the same
    // objects. Nothing in the old state is changed in place.
    const stbp = service.stbp.map((option) =>
      indexById(options, option.option_Id, 'option_Id') < 0 ? option : { ...option, checked: false },
    );
    this.update({ servicesDetailDataSource: { ...service, stbp } });
  }
}
