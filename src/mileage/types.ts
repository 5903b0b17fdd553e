/** What the transportation log sends and is answered. The two kinds of trip spell the same things differently. */
import type { SignatureRecord } from '../core/types/signatures';
import type { Id } from '../core/userInfo';

/** One person's ride within a trip. */
export interface Leg {
  id: number;
  residentId: number;
  residentName: string;
  startingReading?: number | null;
  startingReadingLocation?: string | null;
  /** 0 or missing while the person is on board. */
  endingReading?: number | null;
  endingReadingLocation?: string | null;
  /** The program. */
  ohId?: number | null;
  ohTitle?: string | null;
  programTitle?: string | null;
  /** The funding stream. */
  fsId?: number | null;
  fsTitle?: string | null;
  customCodeId?: number | null;
}
/** Somebody on board whose ride has no record yet. */
export interface NewLeg {
  residentId: Id;
  residentName: string;
}

/** Readings are kept as numbers and sent as typed. */
export type Reading = number | string | null;

interface Trip {
  id: number;
  /** "YYYY-MM-DD HH:mm" from the server, "MM/DD/YYYY h:mm A" to it. */
  mileageDate: string;
  mileageEndDate?: string | null;
  purposeOfTrip?: string | null;
  glCodeTitle?: string | null;
  createdOn?: string;
  residentMileageLogs?: (Leg | NewLeg)[];
  /** Whole records of the rides, as lists of the agency's trips and the rides' own screen have them. */
  residentMileageLogsDTO?: Leg[] | null;
}

export interface PersonalTrip extends Trip {
  /** 0 pending, 1 approved. */
  status: number;
  vehicleId: 0;
  staffId: Id;
  mileagetime?: string | null;
  mileageEndtime?: string | null;
  startingMileage?: Reading;
  endingMileage?: Reading;
  totalMileage?: Reading;
  plateNumber?: string | null;
  startingLocation?: string | null;
  endingLocation?: string | null;
  reason?: string | null;
  additionalCost?: number | string | null;
  glCodeId?: number | null;
  /** The name; the id stands beside it. */
  createdBy?: string;
  createdByID?: Id;
}

export interface AgencyTrip extends Trip {
  /** The vehicle's `id`, not the number painted on it. */
  vehicleId: number;
  readingUnit?: number;
  readingUnitName?: string;
  startingReading?: Reading;
  endingReading?: Reading;
  mileageDiff?: number;
  glCode?: number | null;
  isPreTripVehicleInspection?: boolean;
  inspectionTemplateOptions?: InspectionOption[] | null;
  vehicleBasicInfo?: { vehicleId: string } | null;
  /** The id; the name stands beside it. */
  createdBy?: Id;
  createdByName?: string;
  /** How many trips the vehicle has. */
  counts?: number;
}

/** Text fields that nobody touched are sent as null. */
export interface LegSaveRecord {
  Id: number;
  FSId?: number;
  OHId?: number;
  MileageLogId: number;
  ReferenceTypeId: number;
  ResidentId: Id;
  StartingReading: Reading;
  StartingReadingLocation: string | null;
  EndingReading?: Reading;
  EndingReadingLocation?: string | null;
  CustomCodeTitle?: string;
  CustomCodeId?: number;
}

/** What the agency wants to know of a trip. */
export interface MileageSettings {
  endingDateTime: boolean;
  endingDateTimeMandatory: boolean;
  endingLocation: boolean;
  glCode: boolean;
  individualFundingStream: boolean;
  /** People's rides are records of their own, each with its program. */
  individualProgram: boolean;
  plateNumberMandatory: boolean;
  purposeOfTripMandatory: boolean;
  rate: number;
  showDriverSignature: boolean;
  showPlateNumber: boolean;
  startingLocation: boolean;
  customCode?: boolean;
  customCodeLabel?: string;
}

export interface AgencyVehicleRecord {
  id: number;
  /** The number painted on it. */
  vehicleId: string;
  makeTitle: string;
  model: string;
  /** 1 kilometres, 2 miles. */
  readingUnit: number;
  readingUnitName: string;
  status: number;
  statusName: string;
}
export interface InspectionOption {
  id: number;
  title: string;
}
export interface InspectionTemplate {
  id: number;
  title: string;
  inspectionTemplateOptions?: InspectionOption[] | null;
}
export interface VehicleAssignment {
  programId: number;
  programName: string;
}
/** GL codes and the agency's own codes for rides. */
export interface Code {
  id: number;
  title: string;
}
export interface TripSignature extends SignatureRecord {
  /** Where its image can be had for a while. */
  signedPath?: string;
}
export interface StaffEntry {
  staffId: number;
  staffName: string;
}
export interface Individual {
  id: Id;
  text: string;
}
export interface ProgramOption {
  ohId: number;
  title: string;
}
export interface FundingOption {
  id: number;
  name: string;
}

/** What keeps a form from being saved: words, or the field whose mark says it. */
export type Problem = { text: string } | { missing: string };

export interface ExcessiveMileageNotice {
  id: number;
  value: number;
  type: string;
  Title: string;
  LocationName: string;
}
