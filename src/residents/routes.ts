import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const residentRoutes: RouteLoaders = {
  ResidentList: () => import('./ResidentList'),
  ResidentSearch: () => import('./ResidentSearch'),
  ResidentDetail: () => import('./Resident'),
  BasicInformation: () => import('./facesheet/BasicInformation'),
  ElectronicVisitInfoTab: () => import('./facesheet/ElectronicVisitInfo'),
  Alergies: () => import('./facesheet/Alergies'),
  Diagnosis: () => import('./facesheet/Diagnosis'),
  ListOfCurrentMedication: () => import('./facesheet/ListOfCurrentMedication'),
  BioInformationFacesheet: () => import('./facesheet/BioInformationFacesheet'),
  Contacts: () => import('./facesheet/Contacts'),
  SpecialInstruction: () => import('./facesheet/SpecialInstruction'),
  StaffingRatio: () => import('./facesheet/StaffingRatio'),
  ServicesContacts: () => import('./serviceContacts/ServicesContacts'),
  ServiceContactsListing: () => import('./serviceContacts/ServiceContactsListing'),
  AddContact: () => import('./serviceContacts/AddContact'),
};
