/*
 * Collects the screens for mileage logs in one object, so that they can be handed over as a single
 * group.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import MileageLog from './MileageLog';
import PersonalVehicleList from './personal/PersonalVehicleList';
import AddOrEditMileageLog from './personal/AddOrEditMileageLog';
import AgencyVehicleList from './agency/AgencyVehicleList';
import AddOrEditAgencyMileageLog from './agency/AddOrEditAgencyMileageLog';
import IndividualMileage from './legs/IndividualMileage';
import AddOrEditIndividualMileage from './legs/AddOrEditIndividualMileage';
import MileageLogSignature from './signature/MileageLogSignature';

/**
 * Shorthand makes each import name the key, so renaming an import renames its key too; satisfies
 * checks the shape without widening these keys.
 */
export const mileageRoutes = {
  MileageLog,
  PersonalVehicleList,
  AddOrEditMileageLog,
  AgencyVehicleList,
  AddOrEditAgencyMileageLog,
  IndividualMileage,
  AddOrEditIndividualMileage,
  MileageLogSignature,
} satisfies FeatureScreens;
