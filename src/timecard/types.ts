/** The time card's records, as the servers give and take them. Dates are the location's clock, without a zone. */
import type { ShortRecord } from '../core/types/people';

export interface PayPeriodRecord {
  startDate?: string | null;
  endDate?: string | null;
}

export interface OverlapSettingRecord {
  preventOverlapping: boolean;
}

export interface JobCodeRecord {
  id: number;
  /** The short code. "TRAIN" and "TRAINING" have a meaning of their own. */
  value: string;
  description: string;
  jobCodeType: number;
  jobCodeUnit: string;
  enterTimeCardAs: number;
  isPrimaryJobCode: boolean;
  isPastTimeAllow: boolean;
  isFutureTimeAllow: boolean;
  cioCommentsRequired: boolean;
}

export type IndividualOption = ShortRecord;

/** For which job codes of a program an individual and a funding stream are asked for. */
export interface IndividualSettingRecord {
  programId: number;
  jobCodeIds: number[];
  showIndividual: boolean;
  isIndividualRequired: boolean;
  showFundingStream: boolean;
  isFundingStreamRequired: boolean;
}

export type TrainingKind = 'assigned-trainings' | 'trainer-trainings' | 'inhouse';

export interface TrainingCodeRecord {
  id?: number;
  trainingId?: number;
  title?: string;
  /** In-house trainings stand for one individual each. */
  residentId?: number;
  firstName?: string;
  lastName?: string;
}

export type AttendanceType = 'RegularWork' | 'Training' | 'Admin';

export interface ClockInRequest {
  ohId?: number;
  jobCodeId: number;
  fsId?: number;
  residentId?: number;
  isCustomCIODate: true;
  coordinates: string;
  address: string;
  clockInDate: string;
  attendanceType: AttendanceType;
  comment: string;
  isMobileEntry: true;
  trainType?: 1 | 2;
  trainingId?: number;
  inHouseOhId?: number;
  trainingType?: 'General' | 'In-House';
}

/** What a clock-out hands back as the open card has it. `residentid` is not `residentId`. */
interface CopiedCardFields {
  id: number;
  ohId?: number | null;
  fsId?: number | null;
  locationId?: number | null;
  jobCodeId?: number | null;
  residentid?: number | null;
  individualId?: number | null;
  clockInDate?: string | null;
  attendanceType?: AttendanceType | null;
  punchInTime?: string | null;
  clockInCoordinates?: string | null;
  clockInAddress?: string | null;
  isSickOrVaction?: boolean | null;
  date?: string | null;
  trainingId?: number | null;
  trainType?: number | null;
  actualClockInDate?: string | null;
}

export interface ClockOutRequest extends CopiedCardFields {
  isCustomCIODate: true;
  coordinates: string;
  address: string;
  clockOutDate: string;
  comment: string;
  /** Clocks out and submits in one step. */
  saveSubmit: boolean;
  isMobileEntry: true;
}

/** A time card: the open one, or the answer to a clock-in or clock-out. */
export interface TimeCardRecord extends CopiedCardFields {
  /** "success" or "failed" in any case; the open card has none. */
  status?: string;
  responseMessage?: string | null;
  clockOutDate?: string | null;
  clockOutAddress?: string | null;
  totalTime?: string | null;
  residentId?: number | null;
  roleId?: number | null;
  programTitle?: string | null;
  jobCodeTitle?: string | null;
  residentName?: string | null;
  fundingStreamTitle?: string | null;
  trainingName?: string | null;
}

export interface OverlapCheckRequest {
  staffId: number;
  clockInDate: string;
  clockOutDate?: string;
  attId?: number;
}

export interface ClockOutFormCriteria {
  jobCodeId?: number | null;
  programId?: number | null;
  fundingStreamId?: number | null;
  individualId?: number | null;
  roleId?: number | null;
}

export interface ClockOutFormEntry {
  formId: number;
  formName: string;
  isRequire?: boolean | null;
  formSubmited?: boolean | null;
}

export interface ClockOutConfigRecord {
  clockOutForms: ClockOutFormEntry[];
  isCommentRequired: boolean;
}

export interface CustomFormRecordRequest {
  formId: number;
  attId: number;
  moduleId: string;
  taskId: 0;
  scheduleId: 0;
  taskDate: '';
  markDoneOption: 0;
}

interface Choice {
  label: string;
  value: string | number;
}

/** One field of a checklist form. */
export interface FormField {
  key: string;
  label?: string;
  fieldType: string;
  placeholder?: string;
  value?: unknown;
  validate?: {
    required?: boolean;
    minLength?: number;
    maxLength?: number;
    pattern?: string;
    /** "" is no limit. */
    min?: number | '';
    max?: number | '';
  } | null;
  rows?: number;
  values?: Choice[] | null;
  data?: { values?: Choice[] | null } | null;
  columns?: { components?: FormField[] | null }[] | null;
  text?: string;
}

export interface CustomFormRecord {
  buttonCaption?: string | null;
  customFormData?: { labels?: FormField[] | null } | null;
}

/** What was entered into a checklist form, by field key. */
export type FormValues = Record<string, unknown>;

export interface CustomFormSaveRequest {
  formId: number;
  moduleId: string;
  data: FormValues;
  moduleFormData: { __attId: number; __status: false; __taskId: 0 };
}

export interface TimeEntryFormStatus {
  formId: number;
  formName: string;
  attendanceId: number;
  formSubmited?: true;
}

export interface TimeCardSubmitRequest {
  ids: string;
  status: 'Submit';
  isMobileEntry: true;
}
