/*
 * Collects the resident screens into one map from route names to components, checked against
 * FeatureScreens. Nothing runs here beyond building that object.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import ResidentList from './ResidentList';
import ResidentSearch from './ResidentSearch';
import Resident from './Resident';
import BasicInformation from './facesheet/BasicInformation';
import ElectronicVisitInfo from './facesheet/ElectronicVisitInfo';
import Alergies from './facesheet/Alergies';
import Diagnosis from './facesheet/Diagnosis';
import ListOfCurrentMedication from './facesheet/ListOfCurrentMedication';
import BioInformationFacesheet from './facesheet/BioInformationFacesheet';
import Contacts from './facesheet/Contacts';
import SpecialInstruction from './facesheet/SpecialInstruction';
import StaffingRatio from './facesheet/StaffingRatio';
import ServicesContacts from './serviceContacts/ServicesContacts';
import ServiceContactsListing from './serviceContacts/ServiceContactsListing';
import AddContact from './serviceContacts/AddContact';

/**
 * The keys are the names used to navigate, as ServiceContactsListing does with 'AddContact', so
 * renaming a key breaks such calls. Two keys differ from their component: ResidentDetail shows
 * Resident and ElectronicVisitInfoTab shows ElectronicVisitInfo. With satisfies the map is checked
 * while its exact keys stay in its type.
 */
export const residentRoutes = {
  ResidentList,
  ResidentSearch,
  ResidentDetail: Resident,
  BasicInformation,
  ElectronicVisitInfoTab: ElectronicVisitInfo,
  Alergies,
  Diagnosis,
  ListOfCurrentMedication,
  BioInformationFacesheet,
  Contacts,
  SpecialInstruction,
  StaffingRatio,
  ServicesContacts,
  ServiceContactsListing,
  AddContact,
} satisfies FeatureScreens;
