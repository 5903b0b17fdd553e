/** The requests of the staff time card. */
import { Links } from '../base/links';
import type { Call } from '../base/screenBase';
import type { FundingStream } from '../core/types/agency';
import type { ProgramNode } from '../core/types/people';
import type { Id } from '../core/userInfo';
import type {
  ClockInRequest,
  ClockOutConfigRecord,
  ClockOutFormCriteria,
  ClockOutRequest,
  CustomFormRecord,
  CustomFormRecordRequest,
  CustomFormSaveRequest,
  IndividualOption,
  IndividualSettingRecord,
  JobCodeRecord,
  OverlapCheckRequest,
  OverlapSettingRecord,
  PayPeriodRecord,
  TimeCardRecord,
  TimeCardSubmitRequest,
  TimeEntryFormStatus,
  TrainingCodeRecord,
  TrainingKind,
} from './types';

const PATIENCE = 15_000;

/** A button may wait for a request only so long; then it counts as failed. An answer that still comes can be told. */
export function inTime<T>(answer: Promise<T>, whenLate?: (answer: T) => unknown): Promise<T | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<undefined>((done) => {
    timer = setTimeout(() => {
      done(undefined);
      void answer.then(whenLate);
    }, PATIENCE);
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}

const whole = (id: Id | undefined) => parseInt(String(id), 10);

export abstract class API<P = object, S = object> extends Links<P, S> {
  private read<T>(path: string) {
    return this.request<T>({ host: 'baseUrl', path });
  }
  private send<T>(path: string, body: unknown) {
    return this.request<T>({ host: 'baseUrl', path, method: 'POST', body });
  }
  /** The rows, or nothing when they couldn't be had, which is told. Without a right to them there are none. */
  private async rows<T extends object>(call: Call): Promise<T[] | undefined> {
    const rows = await this.requestRows<T>(call);
    if (!rows) this.showFailure();
    return rows;
  }

  // The screen
  /** With its status: only a 200 tells whether somebody is clocked in. */
  checkIsClockIn() {
    return this.outcome<boolean>({ host: 'baseUrl', path: '/api/timecard/isclockedin' });
  }
  getOverlappingSetting() {
    return this.read<OverlapSettingRecord>('/api/cio/settings/get');
  }
  getCurrentPayPeriod() {
    return this.read<PayPeriodRecord>('/api/pay-period/get-latest');
  }
  addPayPeriod() {
    return this.outcome({ host: 'baseUrl', path: '/api/pay-period/add', method: 'POST' });
  }

  // What can be chosen
  getLocationByStaffId(staffId?: Id) {
    return this.rows<ProgramNode>({ host: 'baseUrl', path: `/api/user/get-assigned-oh/${whole(staffId)}` });
  }
  getJobCodeByStaffId(staffId?: Id, programId?: Id | null) {
    const path = `/api/jobcode/list/short/${whole(staffId)}${programId ? `/${programId}` : ''}`;
    return this.rows<JobCodeRecord>({ host: 'baseUrl', path });
  }
  getTrainingCodeByStaffId(type: TrainingKind, staffId?: Id) {
    const path = '/api/trainings/clock-in';
    return this.rows<TrainingCodeRecord>({ host: 'baseUrlTraining', path, method: 'POST', body: { type, staffId } });
  }
  /** All individuals of the program at once. */
  override getIndividualByProgramId(ProgramId: Id | null = null) {
    const path = '/api/resident/list/get-auth-residents-short-Paging';
    const body = { ProgramId, SearchResult: '', PageNo: 0, PageSize: 0 };
    return this.rows<IndividualOption>({ host: 'baseUrl', path, method: 'POST', body });
  }
  override getFundingStreamByProgramId(programId: Id, residentId: Id) {
    return this.rows<FundingStream>({ host: 'baseUrl', path: `/api/fundingstream/list/${programId}/${residentId}` });
  }
  getPersonBasedIndividualSetting() {
    const path = '/api/facility/get-person-based-individual-settings';
    return this.rows<IndividualSettingRecord>({ host: 'baseUrl', path });
  }

  // Clocking in and out
  /** Both dates are 12-hour texts, unlike those of the clock-in and clock-out. */
  checkIsOverlapping(staffId: number, clockInDate: string, attId?: number, clockOutDate?: string) {
    const body: OverlapCheckRequest = {
      staffId,
      clockInDate,
      ...(clockOutDate && { clockOutDate }),
      ...(attId && attId > 0 && { attId }),
    };
    return this.send<boolean>('/api/timecard/isoverlapping', body);
  }
  clockInStaff(body: ClockInRequest) {
    return this.send<TimeCardRecord>('/api/timecard/clockin', body);
  }
  getTimeCardByStaffId(staffId?: Id) {
    return this.read<TimeCardRecord | null>(`/api/timecard/get/${staffId}`);
  }
  clockOutStaff(body: ClockOutRequest) {
    return this.send<TimeCardRecord>('/api/timecard/clockout', body);
  }
  /** With its status: an answer without a body is a success, too. */
  clockOutStaffSubmit(timeCardId: Id) {
    const body: TimeCardSubmitRequest = { ids: String(timeCardId), status: 'Submit', isMobileEntry: true };
    return this.outcome({ host: 'baseUrl', path: '/api/timecard/submit', method: 'PUT', body });
  }

  // Checklist forms
  getClocklistform(body: ClockOutFormCriteria) {
    return this.send<ClockOutConfigRecord>('/api/clockout-config/get-form-list-by-match-criteria', body);
  }
  getCustomFormData(body: CustomFormRecordRequest) {
    return this.send<CustomFormRecord>('/api/custom-data/get-record', body);
  }
  /** The form's own id once it has been saved, 0 before. */
  saveCustomFormData(body: CustomFormSaveRequest, savedId: number) {
    return this.send<unknown>(`/api/custom-data/save/${savedId}`, body);
  }
  saveTimeEntryFormsAPI(body: TimeEntryFormStatus[]) {
    return this.outcome({ host: 'baseUrl', path: '/api/timecard/add/time-entry-clock-out-form', method: 'POST', body });
  }
}
