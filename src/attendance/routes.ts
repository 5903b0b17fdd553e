import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const attendanceRoutes: RouteLoaders = {
  attendance: () => import('./Attendance'),
  attendancefilter: () => import('./AttendanceFilter'),
  checkInScan: () => import('./CheckInScan'),
  checkOutScan: () => import('./CheckOutScan'),
  manageCheckedinScanned: () => import('./ManageCheckedinScanned'),
  manageCheckedOut: () => import('./ManageCheckedOut'),
  searchResident: () => import('./SearchRoute'),
};
