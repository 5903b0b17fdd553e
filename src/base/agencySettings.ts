/** What the agency chose: its words, and which parts of the app are on. */
import { customLabel, LABELS_PATH, residentWord } from '../core/agencyWords';
import type { CustomLabel } from '../core/userInfo';
import { Rights } from './rights';

interface FacilitySetting {
  valueBit?: boolean;
  valueString?: string;
  accessLevel?: number;
}
/** Settings by name. One that is missing is off. */
export type FacilitySettings = Record<string, FacilitySetting | undefined>;

export abstract class AgencySettings<P = object, S = object> extends Rights<P, S> {
  /** The singular unless asked for 0, the plural. Until the screen has its copy of the profile, the app's own tells. */
  resLabel(kind = 1): string {
    const { LoginUserInfo: copy } = this.state;
    return residentWord(Array.isArray(copy) ? this.loginUserInfo : copy, kind);
  }
  getCustomLabel(keyword: string, usual: string): string {
    return customLabel(this.loginUserInfo, keyword, usual);
  }
  getCustomModuleLabel() {
    return this.request<CustomLabel[], false>({ host: 'baseUrl', path: LABELS_PATH }, false);
  }

  getFacilitySetting(module: number, section: number, selector: number) {
    const path = `/api/facilitysettings/list/${module}/${section}/${selector}`;
    return this.request<FacilitySettings, FacilitySettings>({ host: 'baseUrl', path }, {});
  }
  getFacilityBasedSetting() {
    const path = '/api/facility/get-settings';
    return this.request<{ isPinloomApprovalEnable?: boolean }, false>({ host: 'baseUrl', path }, false);
  }
}
