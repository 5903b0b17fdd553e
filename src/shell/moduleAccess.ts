/**
 * Which modules a person may open. The dashboard's tiles and the drawer's menu follow the same rules: the person's
 * rights first, then what the agency and the profile allow.
 */
import { APP, hideForCaseManagement, ROLES } from '../core/constants';
import type { IRVersionSetting } from '../core/types/session';
import type { UserInfo } from '../core/userInfo';

export interface Access {
  canView: (moduleId: number) => boolean;
  profile: UserInfo;
  /** The kinds of incident reports that the agency uses, once known. */
  incidents?: Partial<IRVersionSetting>;
  /** The agency runs vehicles of its own. */
  hasAgencyVehicles: boolean;
}

export const opens = {
  residents: ({ canView }: Access) => canView(APP.RESIDENT),
  attendance: ({ canView }: Access) => canView(APP.ATTENDANCE),
  careTracker: ({ canView }: Access) => canView(APP.CARETRACKER),
  feed: ({ canView }: Access) => canView(APP.PINLOOM),
  incidents: ({ canView, incidents }: Access) =>
    Boolean(incidents?.isDDAOpen || incidents?.isIndianaOpen || incidents?.isOHIOOpen) &&
    canView(APP.INCIDENT_REPORTING_CENTER),
  incidentsICF: ({ canView, incidents }: Access) =>
    Boolean(incidents?.isIowaOpen) && canView(APP.INCIDENT_REPORTING_ICF),
  incidentsHCBS: ({ canView, incidents }: Access) =>
    Boolean(incidents?.isIowaOpen) && canView(APP.INCIDENT_REPORTING_HCBS),
  clock: ({ canView, profile: { cioSettings, roleId, canOwnerClockInOut } }: Access) =>
    Boolean(cioSettings?.isCIOModuleOpen || cioSettings?.isTimeSheetModuleOpen) &&
    canView(APP.CLOCK_IN_OUT) &&
    (roleId !== ROLES.Owner || canOwnerClockInOut === true),
  mileage: ({ canView, hasAgencyVehicles }: Access) =>
    canView(APP.MILEAGE) || (canView(APP.TRANSPORTATION_VEHICLE_MILEAGE_LOG) && hasAgencyVehicles),
  trainings: ({ canView }: Access) => canView(APP.STAFFTRAINING_NEW),
  maintenance: ({ canView }: Access) => canView(APP.MAINTENANCE_REQUEST),
  messages: ({ canView }: Access) => canView(APP.MESSAGES),
  onCallLog: ({ canView, profile }: Access) => canView(APP.OCL) && hideForCaseManagement(profile),
};

export type Module = keyof typeof opens;
