import { createContext } from 'react';

export type Id = number | string;

export interface CustomLabel {
  keyword: string;
  valueString: string;
}

/** The signed-in staff member's profile, with the agency's own words. The servers may add fields. */
export interface UserInfo {
  loginId?: number;
  firstName?: string;
  lastName?: string;
  fullName?: string;
  designation?: string;
  imagePath?: string | null;
  /** The agency. */
  alfId?: Id;
  alfTypeInt?: number;
  roleId?: number;
  roleName?: string;
  cellPhone?: string;
  canOwnerClockInOut?: boolean;
  hasMobileEmarAccess?: boolean;
  isAccessBlockedDueToGeneralTrainings?: boolean;
  cioSettings?: { isCIOModuleOpen?: boolean; isTimeSheetModuleOpen?: boolean; [setting: string]: unknown };
  individualLabel?: string;
  individualLabelPlural?: string;
  customLabel?: CustomLabel[];
  staffOhids?: { staffId: number; ohId: number }[];
  residentLocations?: { residentId: number; locationId: number }[];
  ohTimezones?: { ohId: number; locationId: number; timeZoneId: number }[];
  [field: string]: unknown;
}

export interface UserInfoRecord {
  loginUserInfo: UserInfo;
  setLoginUserInfo: (record?: UserInfo) => void;
}

/** One record for the whole app, held by the root component. */
export const UserInfoContext = createContext<UserInfoRecord>({ loginUserInfo: {}, setLoginUserInfo: () => {} });
