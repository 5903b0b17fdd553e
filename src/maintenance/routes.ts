/*
 * Gathers the screens for maintenance requests, from the list and its filter to the forms and
 * assignment screens, into one table from route name to component. Importing it loads the screen
 * modules, and the table itself holds only references to them. The FeatureScreens import is a type
 * alone, so it is gone at run time and serves just to check the table.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import MaintenanceRequests from './list/MaintenanceRequests';
import MrFilters from './list/MrFilters';
import DetailMaintenanceRequest from './DetailMaintenanceRequest';
import AddRequests from './form/AddRequests';
import MarkDoneMaintenanceRequest from './MarkDoneMaintenanceRequest';
import AssignDetailMaintenanceRequest from './assign/AssignDetailMaintenanceRequest';
import AddAssignRequests from './assign/AddAssignRequests';
import EditAssignRequests from './assign/EditAssignRequests';
import AddAssignToRoles from './assign/AddAssignToRoles';
import AddAssignToUsers from './assign/AddAssignToUsers';
import AddAssignToVendors from './assign/AddAssignToVendors';
import AttacmentMaintenanceRequest from './AttacmentMaintenanceRequest';
import CommentsRequest from './CommentsRequest';
import HistoryLogRequest from './HistoryLogRequest';

/**
 * `satisfies` checks the entries without widening them, so the exact keys and each component's own
 * type stay known to the compiler. Annotating the constant as FeatureScreens would replace them
 * with that general type.
 */
export const maintenanceRoutes = {
  maintenanceRequests: MaintenanceRequests,
  mrFilters: MrFilters,
  detailMaintenanceRequest: DetailMaintenanceRequest,
  addRequests: AddRequests,
  markDoneMaintenanceRequest: MarkDoneMaintenanceRequest,
  assignDetailMaintenanceRequest: AssignDetailMaintenanceRequest,
  addAssignRequests: AddAssignRequests,
  editAssignRequests: EditAssignRequests,
  addAssignToRoles: AddAssignToRoles,
  addAssignToUsers: AddAssignToUsers,
  addAssignToVendors: AddAssignToVendors,
  attacmentMaintenanceRequest: AttacmentMaintenanceRequest,
  commentsRequest: CommentsRequest,
  historyLogRequest: HistoryLogRequest,
} satisfies FeatureScreens;
