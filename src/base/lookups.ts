/** Requests that each read one thing: the last facesheet tabs, server time, settings, a person's programs and profile. */
import type { EditLog, LocationTime, RequiredFields } from '../core/types/careTracker';
import type { ElectronicVisitInfo, SpecialInstruction, StaffingRatio } from '../core/types/facesheet';
import type { LoginMethod } from '../core/types/session';
import type { Id, UserInfo } from '../core/userInfo';
import { Facesheet } from './facesheet';
import { chosenProgram, storedResidentFilter } from './residentRules';

declare module './screenState' {
  interface LoadedState {
    electronicVisitInfo?: ElectronicVisitInfo | false;
    /**
     * Set together with the value, so that a stored false can be told from no answer yet. A 403
     * sets neither.
     */
    electronicVisitInfoSet?: boolean;
    /** "" when there is none; absent until that is known. */
    specialInstruction?: string;
    /** Null when there is none; absent until that is known. */
    staffingRatio?: (StaffingRatio & { updatedOnWithTimeZone: string | false }) | null;
  }
}

/**
 * The facesheet methods put their answer into the state and return nothing. The others hand theirs
 * to the caller and write no state themselves, so the caller has to deal with an answer that did
 * not come.
 */
export abstract class Lookups<P = object, S = object> extends Facesheet<P, S> {
  // Facesheet
  async electronicVisitInfo(residentId: Id): Promise<void> {
    const path = `/api/profile/electronic-visit-info/${residentId}`;
    await this.load<ElectronicVisitInfo>(
      { host: 'baseUrl', path, on401: 'failure', signedIn: true },
      (answer) => answer !== 403 && this.update({ electronicVisitInfo: answer, electronicVisitInfoSet: true }),
    );
  }
  async specialInstructionApi(residentId: Id): Promise<void> {
    this.update({ isLoading: true });
    await this.load<SpecialInstruction | null>(
      { host: 'baseUrl', path: `/api/profile/med-additional-info/${residentId}` },
      (answer) => {
        // Both values arrive as answers, not through the failure handler. Without this test they
        // would fall through to "" and read as "no instruction", while null rightly becomes "".
        if (answer === false || answer === 403) this.showFailure();
        else this.update({ specialInstruction: answer?.spInstruction || '' });
      },
      this.showFailure,
    );
    // Waits for the load above, so the flag drops after a failure as well as after an answer.
    this.update({ isLoading: false });
  }
  async staffingRatioApi(residentId: Id): Promise<void> {
    this.update({ isLoading: true });
    // Read from the stored filter on each call, so a program chosen since the last call counts.
    const ohId = chosenProgram(await storedResidentFilter());
    const path = `/api/assessment/?type=STAFFING_RATIO&residentId=${residentId}&programId=${ohId}`;
    await this.load<StaffingRatio | null>(
      { host: 'baseUrl', path },
      (ratio) => {
        if (ratio === false || ratio === 403) return this.showFailure();
        // The date goes by the chosen program, or by the ratio's resident when none is chosen:
        // program 12 gives { ohId: 12 }, no program and resident 7 give { residentId: 7 }.
        const place = ohId ? { ohId } : { residentId: ratio?.residentId };
        const updatedOnWithTimeZone = this.getDateObjectByTimeZone({ date: ratio?.updatedOn, ...place });
        // Null has to stay null: spread into an object it would hold just the date and pass for a
        // ratio.
        this.update({ staffingRatio: ratio && { ...ratio, updatedOnWithTimeZone } });
      },
      this.showFailure,
    );
    this.update({ isLoading: false });
  }

  // Charting
  getServerDateTimeByLocation(locationId?: Id) {
    // Without a location the path carries 0, as in /api/location/0/currentdatetime.
    return this.request<LocationTime>({ host: 'baseUrl', path: `/api/location/${locationId || 0}/currentdatetime` });
  }
  /**
   * The log comes first, then the resident. Both have the type Id, so the compiler does not notice
   * when they are swapped.
   */
  getCareTrackerLog(logId: Id, residentId: Id) {
    const path = `/api/caretracker/get-ctservice-provided-log/${logId}/${residentId}`;
    return this.request<EditLog>({ host: 'baseUrlCareTracker', path });
  }
  getCareTrackerRequiredField() {
    const path = '/api/caretracker/setting/get-required-fields';
    return this.request<RequiredFields[], false>({ host: 'baseUrlCareTracker', path }, false);
  }

  // Programs and funding
  getProgramListByResident(residentId: Id) {
    // Text and number give the same path: "42" and 42 both end in 42. An id that does not begin
    // with digits would put NaN there.
    const path = `/api/profile/program-short/${parseInt(String(residentId), 10)}`;
    return this.requestRows<{ ohId: number; title: string }>({ host: 'baseUrl', path });
  }
  /**
   * Here the program goes before the resident, again two Ids that can be swapped unnoticed.
   */
  getFundingStreamByProgramId(programId: Id, residentId: Id) {
    const path = `/api/fundingstream/list/${programId}/${residentId}`;
    return this.requestRows<{ id: number; name: string }>({ host: 'baseUrl', path });
  }

  // The signed-in person and colleagues
  getUserLoginType() {
    return this.request<LoginMethod>({ host: 'baseUrl', path: '/api/auth/login-method', on401: 'failure' });
  }
  /** Whether the agency lets its staff into the medication app. */
  async getAmbrelAccess(): Promise<boolean | undefined> {
    const path = `/v1/mobile/core/allow-to-access-mobileapp?alfId=${this.loginUserInfo.alfId}`;
    const answer = await this.request<boolean, false>({ host: 'baseUrlEmar', path }, false);
    // Undefined is passed on, so a caller can tell "not known" from "not allowed". Of the other
    // values just a real true counts as access; a text such as "true" does not.
    return answer === undefined ? undefined : answer === true;
  }
  getStaffProfileById(staffId: Id) {
    const path = `/api/vellory/staff/profile-by-id/${staffId}`;
    return this.request<{ cellPhone?: string }, object>({ host: 'baseUrl', path, on401: 'ignore' }, {});
  }
  getCIOSetting() {
    return this.request<UserInfo>({ host: 'baseUrl', path: '/api/user/basicprofile' });
  }
  checkIRMobileAccess() {
    return this.request<boolean, false>({ host: 'baseUrl', path: '/api/IR/verify-mobile-access' }, false);
  }
}
