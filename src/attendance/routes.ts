/*
 * Ties route names to the attendance screens. "satisfies" checks the table against FeatureScreens
 * yet keeps the precise type of its entries, and searchResident leads to SearchRoute, which picks
 * one of two screens by its isScanned parameter.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import Attendance from './Attendance';
import AttendanceFilter from './AttendanceFilter';
import CheckInScan from './CheckInScan';
import CheckOutScan from './CheckOutScan';
import ManageCheckedinScanned from './ManageCheckedinScanned';
import ManageCheckedOut from './ManageCheckedOut';
import SearchRoute from './SearchRoute';

export const attendanceRoutes = {
  attendance: Attendance,
  attendancefilter: AttendanceFilter,
  checkInScan: CheckInScan,
  checkOutScan: CheckOutScan,
  manageCheckedinScanned: ManageCheckedinScanned,
  manageCheckedOut: ManageCheckedOut,
  searchResident: SearchRoute,
} satisfies FeatureScreens;
