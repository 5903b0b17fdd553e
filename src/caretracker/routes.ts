/*
 * Ties the care tracker's route names to their screen components.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import CareTracker from './CareTracker';
import CareTrackerServices from './CareTrackerServices';
import ServiceDetail from './ServiceDetail';
import AddOrEditService from './charting/AddOrEditService';
import CareTrackerLogDetail from './CareTrackerLogDetail';
import ResidentFilters from './ResidentFilters';
import Skinmark from './Skinmark';

/**
 * Navigation goes by the key, which may differ from the component's name, as with
 * CareTrackerServiceDetail. The satisfies check keeps the exact keys in the type.
 */
export const careTrackerRoutes = {
  CareTracker,
  CareTrackerServices,
  CareTrackerServiceDetail: ServiceDetail,
  CareTrackerAddOrEditService: AddOrEditService,
  CareTrackerLogDetail,
  residentFilters: ResidentFilters,
  skinmark: Skinmark,
} satisfies FeatureScreens;
