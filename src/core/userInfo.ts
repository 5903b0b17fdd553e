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
  cioSettings?: {
    isCIOModuleOpen?: boolean;
    isTimeSheetModuleOpen?: boolean;
    /** Programs without residents can be chosen at clock-in. */
    isCIOProgramParentNode?: boolean;
    [setting: string]: unknown;
  };
  prevPayPeriodStartDate?: string | null;
  prevPayPeriodEndDate?: string | null;
  /** Days after the previous pay period and a time of day, "10:00 AM", until which it can still be changed. */
  timeCardApproveDayLimit?: number | null;
  timeCardApproveTimeLimit?: string | null;
  timeCardReviewDayLimit?: number | null;
  timeCardReviewTimeLimit?: string | null;
  timeCardSubmitDayLimit?: number | null;
  timeCardSubmitTimeLimit?: string | null;
  /** The longest time card, in hours. */
  maxAllowedCIOHours?: number | null;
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
