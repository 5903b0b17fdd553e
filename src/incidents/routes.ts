import type { RouteLoaders } from '../core/navigation/routeLoaders';
import { icfHcbsRoutes } from './icfHcbs/routes';

export const incidentRoutes: RouteLoaders = {
  ...icfHcbsRoutes,
  incidentReports: () => import('./list/IncidentReports'),
  filterscreenirlist: () => import('./filter/ResidentSearchFilter'),
  reportAnIncident: () => import('./form/ReportAnIncident'),
  staffResponseDetailed: () => import('./form/StaffResponseDetailed'),
  selectIndividualsInvolved: () => import('./pickers/SelectIndividualsInvolved'),
  addTypeOfIncidents: () => import('./pickers/AddTypeOfIncidents'),
  selectStaffPresent: () => import('./pickers/SelectStaffPresent'),
  supervisorAction: () => import('./review/SupervisorAction'),
  moresupervisorinfo: () => import('./review/MoreSupervisorInfo'),
  uploaddocument: () => import('./review/UploadDocument'),
  addSignature: () => import('./review/AddSignature'),
  uploadAndSignDocument: () => import('./review/UploadAndSignDocument'),
  Signature: () => import('./signature/Signature'),
  addSignatureIC: () => import('./signature/AddSignatureIC'),
  SelectStaffResponsibleError: () => import('./pickers/SelectStaffResponsibleError'),
};
