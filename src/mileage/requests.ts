/** The servers' transportation log. None of these requests signs anybody out. */
import { useFetch as ask } from '../core/http/useFetch';
import { getloggedInUserInfo } from '../core/storage/records';
import type { Id } from '../core/userInfo';
import type {
  AgencyTrip,
  AgencyVehicleRecord,
  Code,
  ExcessiveMileageNotice,
  Individual,
  InspectionTemplate,
  Leg,
  LegSaveRecord,
  MileageSettings,
  PersonalTrip,
  StaffEntry,
  VehicleAssignment,
} from './types';

const MAIN = 'baseURL';
const FIRST_1000 = { take: 1000, skip: 0 };
/** Trips of the agency's vehicles come in pages of this many. */
export const PAGE = 30;

const profile = async () => (await getloggedInUserInfo()) || {};

// Trips with the own car
/** Without somebody in particular the server decides whose trips the signed-in person sees. */
export async function getPersonalMileageLog(staff: Partial<StaffEntry> | undefined, start: string, end: string) {
  const { loginId } = await profile();
  const isOther = Number(staff?.staffId) > 0;
  return ask<PersonalTrip[]>(MAIN, 'mileage/list', 'PUT', {
    isSelf: isOther ? 0 : 1,
    userId: isOther ? staff?.staffId : loginId,
    startDate: `${start} 00:00`,
    endDate: `${end} 23:59`,
  });
}
export const getMileageDetail = (id: Id) => ask<PersonalTrip>(MAIN, `mileage/details/${id}`);
export const addPersonalMileageLog = (trip: object) => ask<PersonalTrip>(MAIN, 'mileage/save', 'POST', trip);
export const deletePersonalMileageLog = (id: Id) => ask(MAIN, `mileage/delete/${id}`, 'DELETE');
export const approvePersonalMileageLog = (id: Id) => ask(MAIN, `mileage/status/${id}`, 'POST', { status: '1' });

// Trips with the agency's vehicles
export const getAgencyVehicleList = () =>
  ask<AgencyVehicleRecord[]>(MAIN, 'vehicles/list-short', 'POST', { take: 9999, skip: 0 });
export async function getInspectionTemplateList() {
  const { alfId: facilityId } = await profile();
  return ask<InspectionTemplate[]>(MAIN, 'inspection-template/list-short', 'POST', { ...FIRST_1000, facilityId });
}
/** `skip` counts pages, not trips. */
export async function getAgencyMileageLog(skip: number, vehicleId?: Id, id: Id | null = null) {
  const { alfId: facilityId } = await profile();
  const path = 'vehicles/mileage/list-short';
  return ask<AgencyTrip[]>(MAIN, path, 'POST', { take: PAGE, skip, vehicleId, facilityId, id });
}
export const addAgencyMileageLog = (trip: object) => ask<AgencyTrip>(MAIN, 'vehicles/mileage/add', 'POST', trip);
/** The server deletes on a GET here. */
export const deleteAgencyMileageLog = (id: Id) => ask(MAIN, `vehicles/mileage/delete/${id}`);
export const getAssignmentByVehicle = (id: Id) => ask<VehicleAssignment | null>(MAIN, `vehicles/assignment/get/${id}`);
/** Nobody waits for more than its end. */
export async function sendAlert(notice: ExcessiveMileageNotice): Promise<void> {
  const { success } = await ask(MAIN, 'invoke2/excessive-mileage', 'POST', notice);
  console.log('Notice of excessive mileage:', success ? 'sent' : 'not sent');
}

// People on board, of both kinds of trip
export const addIndividualMileageLog = (leg: LegSaveRecord) =>
  ask<Leg>(MAIN, 'vehicles/mileage/resident-mileage-log/add', 'POST', leg);
export const deleteAgencyIndividualMileage = (id: Id) => ask(MAIN, `resident-mileage/delete/${id}`, 'DELETE');

// What is chosen from
export const getMileageLogSetting = () => ask<Partial<MileageSettings> | null>(MAIN, 'mileage-rate-setting/details');
/** The path is spelled so. */
export const getAssignedStaffList = () => ask<StaffEntry[]>(MAIN, 'user/get-assinged-staff-list');
export const getGlCode = () => ask<Code[]>(MAIN, 'mileage/gl-code/list-short', 'POST', FIRST_1000);
export const getIndividualList = () => ask<Individual[]>(MAIN, 'resident/list/short', 'POST', []);
export const getCustomCodeList = (query: { take: number; skip: number } = FIRST_1000) =>
  ask<Code[]>(MAIN, 'mileage-settings/custom-code/list-short', 'POST', query);
