/** The care tracker's answers, as the servers give them. Times are the agency's wall-clock time, without a zone. */

export interface Shift {
  id: number;
  name: string;
  /**
   * Text, as JSON has no type for times, so shifts have to be parsed before they are compared or
   * sorted as times.
   */
  startTime: string;
  endTime: string;
}

/**
 * Both clocks come as text without a zone. `new Date` takes a date-time without a zone to be in
 * the device's own, so the digits survive but the instant is wrong wherever that zone is not the
 * agency's.
 */
export interface LocationTime {
  locationDateTime: string;
  serverDateTime: string;
}

export interface CareTrackerResident {
  residentId: number;
  imagePath: string | null;
  lastName: string;
  firstName: string;
  gender: number;
  dob: string;
  servicesCount: number;
  asNeededCount: number;
  total: number;
}

/**
 * Nothing in the type ties `count` to the length of `residents`; code that needs the number of
 * rows at hand should take the array's length.
 */
export interface CareTrackerResidents {
  count: number;
  residents: CareTrackerResident[];
}

/**
 * The three flags are separate booleans: a timing may be provided and still closed to charting, so
 * none of them can be worked out from another.
 */
export interface ServiceTiming {
  scheduleType: number;
  serviceTime: string;
  serviceShift: string;
  adhocDate: string | null;
  isDueBy: boolean;
  isProvided: boolean;
  isChartingAllowed: boolean;
  /**
   * Start and end may be `null` each on its own, so both need a check before a range is built.
   */
  scheduleRangeStart: string | null;
  scheduleRangeEnd: string | null;
}

/**
 * Timings are nested under their service. A list ordered by time has to flatten them: a service
 * with three timings gives three rows, one with an empty `timings` gives none.
 */
export interface ServiceRow {
  id: number;
  title: string;
  typeName: string;
  typeId: number;
  outcomeTypeId: number;
  locationId: number;
  locationName: string;
  timings: ServiceTiming[];
}

/**
 * The text "0" is truthy while the number 0 is not, and `unit` may be either; put it through
 * `Number` before testing for none.
 */
export interface Reading {
  id: number;
  readingText: string;
  /** The number of the unit, 0 for none. */
  unit: number | string;
}

export interface ServicePrompt {
  id: number;
  promptText: string;
  checked: boolean;
}

/**
 * Carries the inherited `id` and a `promptId` besides; the type does not say that they are equal,
 * so one cannot stand in for the other.
 */
export interface OptionPrompt extends ServicePrompt {
  promptId: number;
}

/**
 * An option has prompts and readings of its own, apart from `servicePrompts` and `serviceReadings`
 * on the service, so a walk over all of them has to visit both levels.
 */
export interface ServiceOption {
  option_Id: number;
  optionText: string;
  prompts: OptionPrompt[];
  readings: Reading[];
}

export interface ServiceStaff {
  userId: number;
  roleId: number;
  staffName: string;
  roleName: string;
}

/**
 * Day and month come without a year, so an entry alone does not name a calendar date.
 */
export interface ServiceDay {
  day: number;
  month: number;
  apartUnit: number;
  apart: number;
  times: number;
}

export interface LogRow {
  id: number;
  statusId: number;
  status: string;
  charted_service_status: string;
  type_Id: number;
  updatedBy: number;
  recordedAsAdhoc: boolean;
  serviceTime: string;
}

/** From and to as the care tracker asks for them, such as "03/06/2025 23:00". */
export interface ServiceWindow {
  /**
   * This form is not the ISO one, and how `new Date` reads it is up to the JavaScript engine;
   * build such text from its parts instead of parsing it back.
   */
  startDate: string;
  endDate: string;
}

export interface Omission {
  id: number;
  initial_Omitted: string;
  updatedOn: string;
  reason: string;
  service_All: boolean;
}

/**
 * Omissions and logs hang on the single schedule entry, not on the service, so what was charted
 * has to be looked up here.
 */
export interface ServiceScheduleEntry {
  schedule_Id: number;
  schTypeId: number;
  scheduleTime: string;
  schTime: string;
  shift_Id: number;
  shiftName: string;
  shiftStartTime: string;
  shiftEndTime: string;
  adminDate: string;
  adhocDate: string | null;
  isDueBy: boolean;
  /**
   * Cannot simply be paired with `stoppedOn` as a range: while the schedule goes on, that end lies
   * in the year 1, before this start. Test for the open case before comparing the two.
   */
  startedOn: string;
  /** "0001-01-01T00:00:00" when it goes on. */
  stoppedOn: string;
  scheduleRangeStart: string | null;
  scheduleRangeEnd: string | null;
  isChartingAllowed: boolean;
  serviceDay: ServiceDay[];
  omissionsLog: Omission[];
  careTrackerLog: LogRow[];
}

/**
 * `customStatus` is one text and has to be split at the commas before an id is looked up: a plain
 * text search for "1" would also hit the "14" in "2,14".
 */
export interface ServiceDetail {
  service_Id: number;
  resident_Id: number;
  title: string;
  description: string;
  typeName: string;
  type_Id: number;
  subType_Id: number | null;
  location_Id: number;
  locationName: string;
  isTask: boolean;
  notify: boolean;
  protocol: string;
  /** The ids of the statuses to choose from, such as "1,2,14". */
  customStatus: string;
  serviceFundingStreams: { fStream_Title: string }[];
  serviceStaff: ServiceStaff[];
  stbp: ServiceOption[];
  servicePrompts: ServicePrompt[];
  serviceReadings: Reading[];
  customTriggers: { id: number; title: string }[];
  customWarnings: { id: number; title: string }[];
  serviceSchedule: ServiceScheduleEntry[];
}

/**
 * The value is text too, and as text "9" sorts above "10", so convert it before comparing.
 */
export interface LoggedReading {
  readingText: string;
  value: string;
  unit: string;
}

/**
 * The open record lets further keys through as `unknown`: they must be narrowed before use, and a
 * misspelt key is no compile error.
 */
type BowelMovement = { bristolStoolType: string; bristolStoolDesc: string } & Record<string, unknown>;

/** A saved log as its detail screen reads it. */
export interface LogDetail {
  id: number;
  options: { optionText: string; readings: LoggedReading[]; prompts: string[] }[];
  readings: LoggedReading[];
  prompts: string[];
  notes: string;
  timeTaken: number | null;
  bmLog: BowelMovement | null;
  /** The marks of the body map, as JSON text. */
  skin: string | null;
  /** A closing line about the log, in the server's words. */
  status: string;
}

/** A saved log as the charting form reads it back. */
export interface EditLog {
  id: number;
  statusId: number;
  optionIds: number[];
  prompts: number[];
  /**
   * A flat list, where the service nests readings under its options; `optionId` leads back to the
   * option and may be `null`.
   */
  readings: { readingId: number; readingValue: string; readingUnit: number | string; optionId: number | null }[];
  triggers: number[];
  warnings: number[];
  /**
   * The measurements are text or `null`, while the limits in `ReadingRange` are numbers. Test for
   * `null` before converting, because `Number(null)` is 0 and would pass for a measured value.
   */
  bloodSugar: string | null;
  insulinUnit: string | null;
  insulinInjSite: string | null;
  insulinInjSubSite: string | null;
  systolicBP: string | null;
  diastolicBP: string | null;
  temperature: string | null;
  pulse: string | null;
  o2: string | null;
  weight: string | null;
  skinObservation: { observation: string }[];
  bmRecord: BowelMovement[];
  notifyInFuture: boolean;
  serviceStartTime: string | null;
  serviceEndTime: string | null;
  notes: string;
  isOtherLocation: boolean;
  location: string;
  location_Id: number;
}

/**
 * Each limit may be `null` on its own and has to be tested before comparing: JavaScript treats
 * `null` as 0 there, so `72 > null` is true and a missing upper limit would flag an ordinary
 * pulse. The property names are the keys of the answer, spelling included; one renamed only here
 * would compile and read `undefined`.
 */
export interface ReadingRange {
  bloodSugerLowerVal: number | null;
  bloodSugerUpperVal: number | null;
  diastolicBPLowerVal: number | null;
  diastolicBPUpperVal: number | null;
  pulseLowerVal: number | null;
  pulseUpperVal: number | null;
  systolicBPLowerVal: number | null;
  systolicBPUpperVal: number | null;
  tempLowerVal: number | null;
  tempUpperVal: number | null;
  weightLowerVal: number | null;
  weightUpperVal: number | null;
  o2LowerVal: number | null;
  o2UpperVal: number | null;
  insulineSlidingChart: string | null;
  checkBloodPressure: boolean;
  checkBloodSugar: boolean;
  checkWeightRecord: boolean;
}

export interface RequiredFields {
  typeId: number;
  subTypeId: number | null;
  /**
   * A field without an entry reads as `undefined`, although the type says boolean, so test for
   * truth and not for `=== false`.
   */
  isHiddenFields: Record<string, boolean>;
  requiredFields: Record<string, boolean>;
}

export interface BowelMovementWarning {
  bmWarn: boolean;
  bmWarnVal: number;
}

export interface GroupActivity {
  id: number;
  title: string;
}
