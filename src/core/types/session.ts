/** Answers around sign-in, rights and the dashboard, as the servers give them. */

export interface RegisteredKeyRecord {
  id: number;
  facilityCode: string;
  facilityName: string;
  clientId: string;
  logo: string;
  isActive: boolean;
  defaultLogin: boolean;
  googleSSO: boolean;
  microsoftSSO: boolean;
}

export interface TokenResponse {
  token_type?: string;
  access_token?: string;
  /** "Mfa", "ResetPassword", or anything else once signed in. */
  scope?: string;
  isValid?: boolean;
  TokenId?: string;
  message?: string;
}

/** [1] grants everything; otherwise module ids with the letters of their rights. */
export type RightsAnswer = [1] | Record<string, string>;

export interface IRVersionSetting {
  isDDAOpen: boolean;
  isIndianaOpen: boolean;
  isOHIOOpen: boolean;
  isIowaOpen: boolean;
}

export interface LoginMethod {
  loginMethod: string;
}

export interface PasswordStatus {
  status: string;
  details: { daysUntilExpiry: number };
}

export interface PasswordChangeResult {
  isScussess: boolean;
  message: string;
}

export interface MobileDashboardCounts {
  residents: number;
  checkedIn: number;
  tasksCount: number;
  postsCount: number;
}

export interface SystemSetting {
  keyname: string;
  keyvalue: string;
}
