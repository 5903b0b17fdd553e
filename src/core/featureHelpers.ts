/** What the helpers of several features begin with. */
export {
  addDaysToDate,
  addMonthsToDate,
  formatDateTimeToString,
  formatDateToString,
  formatDayDateTimeToString,
  formatTimeToString,
  getCurrentDate,
  getCurrentTime,
  substractDaysFromDate,
  substractMonthsFromDate,
} from './datetime';
export { isEmpty } from './helpers';
export { havePermission, showMarkDone } from './maintenanceRights';
