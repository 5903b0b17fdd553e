/** What the charting form holds. Its rules take the parts they need and give back what changes. */
import type { Mention } from '../../base/mentionLists';
import type { SkinPoint } from '../../core/skin/skinPoints';
import type { BowelMovementWarning, ServiceDetail, ServiceScheduleEntry } from '../../core/types/careTracker';

/** What the agency asks for in this service. A flag that is absent is off. */
export type RequiredFlags = Partial<Record<RequiredFlag, boolean>>;
export type RequiredFlag =
  | 'showStatus'
  | 'stbp'
  | 'svStatus'
  | 'readings'
  | 'prompt'
  | 'bloodSugar'
  | 'insulinUnit'
  | 'injectionSite'
  | 'systolicBP'
  | 'diastolicBP'
  | 'pulse'
  | 'temperature'
  | 'weight'
  | 'bmType'
  | 'bristolStool'
  | 'timeEnd'
  | 'timeTaken'
  | 'location'
  | 'notes';

export interface StatusChoice {
  id: number;
  title: string;
  isActivity: boolean;
}
export interface Named {
  Id: number | string;
  Name: string;
}
export interface ChosenOption {
  option_Id: number;
  option_text: string;
  checked: true;
}
export interface ChosenPrompt {
  id: number;
  promptText: string;
}
export interface EnteredReading {
  id: number;
  unit: string | number;
  value: string;
  /** The option it was taken under. */
  optionId?: number;
}

/** One value a kind, "True" when marked; with the stool type and whether staff are to be alerted. */
export interface BowelRecord {
  bristolStoolType?: number | string;
  bristolStoolDesc?: string;
  sendAlert?: boolean;
  [kind: string]: string | number | boolean | undefined;
}

export type Measurement =
  'blood_sugar' | 'insulin_units' | 'SystolicBP' | 'diastolicBP' | 'pulse' | 'temperature' | 'o2Level' | 'weight';

export const measurementNames: Record<Measurement, string> = {
  blood_sugar: 'Blood Sugar',
  insulin_units: 'Insulin Units',
  SystolicBP: 'Systolic BP',
  diastolicBP: 'Diastolic BP',
  pulse: 'Pulse',
  temperature: 'Temperature',
  o2Level: 'O2',
  weight: 'Weight',
};

export interface ChartingForm extends Partial<Record<Measurement, string | null>> {
  serviceDetail?: ServiceDetail;
  selectedSchedule?: ServiceScheduleEntry;
  isEdit: boolean;
  isRefuse: boolean;
  /** The day the service is charted for. */
  jumpdate: string;
  /** The edited log's id and status; 0 and none for a new one. */
  careTrackerId: number;
  savedStatusId?: number;
  requiredField: RequiredFlags;

  serviceProvideOptionsList: StatusChoice[];
  selectedStatus?: StatusChoice;
  selectedReason?: Named;
  serviceTags: ChosenOption[];
  servicePrompts: ChosenPrompt[];
  serviceReadings: EnteredReading[];
  selectedTriggers: number[];
  selectedWarnings: number[];

  specifySite?: Named;
  specifySiteSubcat?: string;
  bMRecord: BowelRecord;
  bMWarn: BowelMovementWarning;
  skinPoints: SkinPoint[];

  /** Times of day, "14:05" or "2:05 PM". */
  servicestarttime: string;
  serviceendtime: string;
  /** The time taken. */
  selectedHourshours: number;
  selectedMinutesminutes: number;
  /** The end lies ahead, and the person may chart that. */
  providingInFuture: boolean;
  notifyInFuture: boolean;

  isOtherLocation: boolean;
  locationName: string;
  locationId: number | null;
  notesText: string;
  selectedMentions: Mention[];
}

export const blankForm: ChartingForm = {
  isEdit: false,
  isRefuse: false,
  jumpdate: '',
  careTrackerId: 0,
  requiredField: {},
  serviceProvideOptionsList: [],
  serviceTags: [],
  servicePrompts: [],
  serviceReadings: [],
  selectedTriggers: [],
  selectedWarnings: [],
  bMRecord: {},
  bMWarn: { bmWarn: false, bmWarnVal: 0 },
  skinPoints: [],
  servicestarttime: '',
  serviceendtime: '',
  selectedHourshours: 0,
  selectedMinutesminutes: 0,
  providingInFuture: false,
  notifyInFuture: false,
  isOtherLocation: false,
  locationName: '',
  locationId: null,
  notesText: '',
  selectedMentions: [],
};

const MONITORING = 2;
const subTypes = { bloodSugar: 1, vitalSigns: 2, weight: 3, bowelMovement: 8, skin: 11 } as const;

/** Whether the service measures this. */
export const measures = (service: ServiceDetail | undefined, what: keyof typeof subTypes): boolean =>
  Number(service?.type_Id) === MONITORING && Number(service?.subType_Id) === subTypes[what];

/** "No BM" and "BM Not Known" leave no stool to describe. */
export const hasStool = (record: BowelRecord): boolean => record.no_BM !== 'True' && record.unknownBM !== 'True';

/** The values of a text that stands for a number. */
export const isGreaterThanZero = (value: string | number | null | undefined): boolean =>
  parseFloat(String(value ?? '')) > 0;

export const showsStatus = (form: Pick<ChartingForm, 'requiredField' | 'serviceProvideOptionsList'>): boolean =>
  !!form.requiredField.showStatus && form.serviceProvideOptionsList.length > 0;
