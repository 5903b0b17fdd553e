/** Who may chart, change and take back the occurrences of a service. */
import { CanProcessService, isProvidedByMe, isProvidedByMeOrRole, writeKnownDate } from '../core/datetime';
import { type ModuleName, SCHEDULE } from '../core/constants';
import type { LogRow, ServiceDetail, ServiceScheduleEntry } from '../core/types/careTracker';
import type { UserInfo } from '../core/userInfo';
import { readAdhocDate } from './scheduleText';

export interface Viewer {
  profile: UserInfo;
  /** Whether the staff member serves this person through the service's program. */
  inOwnPrograms: boolean;
  may: (right: ModuleName) => boolean;
}

type ChartingChoice = 'none' | 'provide' | 'provideOrRefuse';

/** An omission that stands in place of the service. */
export const omission = ({ omissionsLog }: ServiceScheduleEntry) =>
  omissionsLog?.[0]?.id > 0 ? omissionsLog[0] : undefined;

/** What an entry offers to those whom the service is assigned to. */
export function chartingChoice(entry: ServiceScheduleEntry): ChartingChoice {
  const isOmitted = entry.omissionsLog?.length > 0;
  const isCharted = entry.careTrackerLog?.length > 0;
  const offered = (isOpen: boolean) => (isOpen ? 'provideOrRefuse' : 'none');
  switch (entry.schTypeId) {
    case SCHEDULE.AS_NEEDED:
      return isCharted || !isOmitted ? 'provide' : 'none';
    case SCHEDULE.WEEKLY:
    case SCHEDULE.MONTHLY:
    case SCHEDULE.EVERY_N_DAYS:
    case SCHEDULE.YEARLY:
    case SCHEDULE.ANYTIME:
      return offered(!isOmitted && !isCharted);
    case SCHEDULE.AD_HOC:
      return offered(!isOmitted && !isCharted && Boolean(entry.adhocDate));
    case SCHEDULE.DATE_RANGE:
      return offered(entry.isChartingAllowed === true);
    default:
      return 'none';
  }
}

/** Days as texts that sort in the order of time; a missing one comes first. */
const day = (date: Date | string | null) => writeKnownDate(date, 'YYYY-MM-DD');

/** Whether the occurrence may be charted now; `today` is the servers' date, MM/DD/YYYY. */
export function mayChart(service: ServiceDetail, entry: ServiceScheduleEntry, today: string, viewer: Viewer): boolean {
  const date = entry.schTypeId === SCHEDULE.AD_HOC ? readAdhocDate(entry.adhocDate) : entry.adminDate;
  if (!date) return false;
  if (day(date) > day(today) && !viewer.may('CARETRACKER_CAN_PROVIDE_FUTURE')) return false;
  return (
    isProvidedByMeOrRole(service.serviceStaff, viewer.profile) ||
    viewer.may(
      viewer.inOwnPrograms
        ? 'CARETRACKER_ASSIGN_PROGRAM_SERVICE_PROVIDE'
        : 'CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE_PROVIDE',
    )
  );
}

const mayChange = (log: LogRow, viewer: Viewer, own: ModuleName, others: ModuleName, outside: ModuleName) =>
  viewer.may(viewer.inOwnPrograms ? (isProvidedByMe(log, viewer.profile) ? own : others) : outside);

export const isServiceEditAllowed = (
  service: ServiceDetail,
  entry: ServiceScheduleEntry,
  log: LogRow,
  viewer: Viewer,
): boolean =>
  mayChange(
    log,
    viewer,
    'CARETRACKER_ASSIGN_PROGRAM_SERVICE_EDIT_PROVIDE_OWN',
    'CARETRACKER_ASSIGN_PROGRAM_SERVICE_EDIT_PROVIDE_OTHER',
    'CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE_EDIT_PROVIDE',
  ) &&
  CanProcessService(service, entry, viewer.profile.loginId) !== 3 &&
  !entry.omissionsLog?.length &&
  entry.careTrackerLog?.length > 0;

export const isServiceUndoAllowed = (log: LogRow, viewer: Viewer): boolean =>
  mayChange(
    log,
    viewer,
    'CARETRACKER_ASSIGN_PROGRAM_SERVICE_UNDO_OWN',
    'CARETRACKER_ASSIGN_PROGRAM_SERVICE_UNDO_OTHER',
    'CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE_UNDO',
  );
