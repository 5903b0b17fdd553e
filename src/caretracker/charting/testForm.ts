/** A service and a form for tests; each names only what it is about. */
import type { ServiceDetail, ServiceScheduleEntry } from '../../core/types/careTracker';
import { blankForm, type ChartingForm } from './form';

/**
 * The given fields are spread last and win over the defaults. The merge is shallow: a given list
 * replaces the default one whole.
 */
export const service = (given: Partial<ServiceDetail> = {}): ServiceDetail => ({
  service_Id: 501,
  resident_Id: 42,
  title: 'Evening care',
  description: '',
  typeName: 'ADLs / Personal Care',
  type_Id: 7,
  subType_Id: null,
  location_Id: 44,
  locationName: 'Maple House',
  isTask: false,
  notify: false,
  protocol: '',
  customStatus: '',
  serviceFundingStreams: [],
  serviceStaff: [],
  stbp: [],
  servicePrompts: [],
  serviceReadings: [],
  customTriggers: [],
  customWarnings: [],
  serviceSchedule: [],
  ...given,
});

/**
 * A timed entry at 14:00 on 7 March 2025 with no logs. A test of date ranges must give both
 * schTypeId and isChartingAllowed, as the defaults switch that rule off.
 */
export const schedule = (given: Partial<ServiceScheduleEntry> = {}): ServiceScheduleEntry => ({
  schedule_Id: 9,
  schTypeId: 1,
  scheduleTime: '14:00',
  schTime: '',
  shift_Id: 0,
  shiftName: '',
  shiftStartTime: '',
  shiftEndTime: '',
  adminDate: '2025-03-07 14:00',
  adhocDate: null,
  isDueBy: false,
  startedOn: '2025-01-01T00:00:00',
  stoppedOn: '0001-01-01T00:00:00',
  scheduleRangeStart: null,
  scheduleRangeEnd: null,
  isChartingAllowed: false,
  serviceDay: [],
  omissionsLog: [],
  careTrackerLog: [],
  ...given,
});

/**
 * Service and schedule are built anew at each call, so tests share neither. Start and end are
 * equal, which makes the time taken zero unless a test moves one.
 */
export const form = (given: Partial<ChartingForm> = {}): ChartingForm => ({
  ...blankForm,
  serviceDetail: service(),
  selectedSchedule: schedule(),
  jumpdate: '03/07/2025',
  servicestarttime: '14:00',
  serviceendtime: '14:00',
  ...given,
});
