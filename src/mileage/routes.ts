import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const mileageRoutes: RouteLoaders = {
  MileageLog: () => import('./MileageLog'),
  PersonalVehicleList: () => import('./personal/PersonalVehicleList'),
  AddOrEditMileageLog: () => import('./personal/AddOrEditMileageLog'),
  AgencyVehicleList: () => import('./agency/AgencyVehicleList'),
  AddOrEditAgencyMileageLog: () => import('./agency/AddOrEditAgencyMileageLog'),
  IndividualMileage: () => import('./legs/IndividualMileage'),
  AddOrEditIndividualMileage: () => import('./legs/AddOrEditIndividualMileage'),
  MileageLogSignature: () => import('./signature/MileageLogSignature'),
};
