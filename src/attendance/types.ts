/** Residents' attendance as the servers give and take it. The spelling of the fields is theirs. */
import type { Id } from '../core/userInfo';

export interface GeoLocation {
  /** The address. */
  title: string;
  longitude: number;
  latitude: number;
}

/** A funding stream that pays for a resident's time. */
export interface ResidentStream {
  fsId: number;
  title: string;
  isPrimary?: boolean;
  /** A percentage. */
  compliance?: number | null;
}

/** A resident in a list; one who is paid for by several funding streams stands in several rows. */
export interface AttendanceResidentRow {
  id: number;
  name: string;
  imagePath?: string | null;
  fsId?: number;
  fsTitle?: string | null;
  fsList?: ResidentStream[] | null;
  geoLocation?: GeoLocation | null;
  checkedInGeoLocation?: GeoLocation | null;
  checkedOutGeoLocation?: GeoLocation | null;
  /** "hh:mm A" */
  checkInTime?: string | null;
  checkOutTime?: string | null;
  numberOfPeople?: number | string | null;
  notes?: string | null;
  compliance?: number | null;
  scheduledServicesToday?: number | null;
}

/** How one scan ended. */
export interface ScanRow extends AttendanceResidentRow {
  sacnnedIn: boolean;
  alreadySacnnedIn: boolean;
  notValidResident: boolean;
  /** 0 when none could be found. */
  checkedInFsId: number;
  checkedInFsTitle?: string | null;
  gender?: string | null;
  age?: number | string | null;
  scanInTime?: string | null;
}

export interface CheckOutRow extends Partial<AttendanceResidentRow> {
  valid: boolean;
}

/** A funding stream that a program can be worked with. */
export interface FundingStreamOption {
  /** 0 stands for none. */
  fS_Id: number;
  title: string;
  /** How many people live in the home has to be told. */
  fs_IndicateNumberOfPeople?: boolean;
}

export type StreamsByProgram = Record<string, FundingStreamOption[] | undefined>;

export interface AttendanceConfiguration {
  facilitySettings?: {
    restrictWhenBelowMinimum?: boolean;
    minimumComplianceForAttendance?: number;
    showComplianceOnAttendance?: boolean;
  } | null;
}

export interface AttendanceLockdown {
  canMarkInPreviousMonth?: boolean;
}

export interface AttendanceCounts {
  /** Scanned in, and still without a funding stream. */
  scannedInCount: number;
  checkedInCount: number;
  processedCount: number;
}

export interface ProgramLocation {
  id: number;
  allowQrCodeAttendance: boolean;
}

/** One program, day and time window; 24-hour times. */
export interface AttendanceWindowQuery {
  programId: Id;
  date: string;
  searchTimeStart: string;
  searchTimeEnd: string;
  /** 0 for all. */
  fsId: number;
}

/** One resident in a change made from a list. */
export interface AttendanceCheckItem {
  individualId: number;
  residentId: number;
  checked: boolean;
  startTime: string;
  name: string;
  fsId: number;
  numberOfPeople?: number | string;
  notes?: string;
  /** Check-in: the number was entered for this resident. */
  isNOPAdded?: boolean;
  /** Check-out: the row's place in the list. */
  idIndex?: number;
}

/** A scan that waits on the phone until all are sent. */
export interface QuickScanEntry {
  id: number;
  offlineStatus: boolean;
  programId: number;
}
