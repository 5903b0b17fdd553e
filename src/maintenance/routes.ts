import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const maintenanceRoutes: RouteLoaders = {
  maintenanceRequests: () => import('./list/MaintenanceRequests'),
  mrFilters: () => import('./list/MrFilters'),
  detailMaintenanceRequest: () => import('./DetailMaintenanceRequest'),
  addRequests: () => import('./form/AddRequests'),
  markDoneMaintenanceRequest: () => import('./MarkDoneMaintenanceRequest'),
  assignDetailMaintenanceRequest: () => import('./assign/AssignDetailMaintenanceRequest'),
  addAssignRequests: () => import('./assign/AddAssignRequests'),
  editAssignRequests: () => import('./assign/EditAssignRequests'),
  addAssignToRoles: () => import('./assign/AddAssignToRoles'),
  addAssignToUsers: () => import('./assign/AddAssignToUsers'),
  addAssignToVendors: () => import('./assign/AddAssignToVendors'),
  attacmentMaintenanceRequest: () => import('./AttacmentMaintenanceRequest'),
  commentsRequest: () => import('./CommentsRequest'),
  historyLogRequest: () => import('./HistoryLogRequest'),
};
