/*
 * Gathers the screens of the incident reports into one map from route name to component. The
 * ICF/HCBS routes are spread in first, so an entry below with the same key would replace theirs.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import { icfHcbsRoutes } from './icfHcbs/routes';
import IncidentReports from './list/IncidentReports';
import ResidentSearchFilter from './filter/ResidentSearchFilter';
import ReportAnIncident from './form/ReportAnIncident';
import StaffResponseDetailed from './form/StaffResponseDetailed';
import SelectIndividualsInvolved from './pickers/SelectIndividualsInvolved';
import AddTypeOfIncidents from './pickers/AddTypeOfIncidents';
import SelectStaffPresent from './pickers/SelectStaffPresent';
import SupervisorAction from './review/SupervisorAction';
import MoreSupervisorInfo from './review/MoreSupervisorInfo';
import UploadDocument from './review/UploadDocument';
import AddSignature from './review/AddSignature';
import UploadAndSignDocument from './review/UploadAndSignDocument';
import Signature from './signature/Signature';
import AddSignatureIC from './signature/AddSignatureIC';
import SelectStaffResponsibleError from './pickers/SelectStaffResponsibleError';

/**
 * The keys are what navigation calls use, as with "uploaddocument" and "addSignatureIC", so their
 * uneven spelling has to stay: a renamed key breaks calls that use the old one. "satisfies" checks
 * the entries against FeatureScreens and still keeps the exact keys in the type.
 */
export const incidentRoutes = {
  ...icfHcbsRoutes,
  incidentReports: IncidentReports,
  filterscreenirlist: ResidentSearchFilter,
  reportAnIncident: ReportAnIncident,
  staffResponseDetailed: StaffResponseDetailed,
  selectIndividualsInvolved: SelectIndividualsInvolved,
  addTypeOfIncidents: AddTypeOfIncidents,
  selectStaffPresent: SelectStaffPresent,
  supervisorAction: SupervisorAction,
  moresupervisorinfo: MoreSupervisorInfo,
  uploaddocument: UploadDocument,
  addSignature: AddSignature,
  uploadAndSignDocument: UploadAndSignDocument,
  Signature,
  addSignatureIC: AddSignatureIC,
  SelectStaffResponsibleError,
} satisfies FeatureScreens;
