/** The requests made before anybody is signed in, and the profile that ends a sign-in. */
import { LABELS_PATH } from '../../core/agencyWords';
import { endpoints } from '../../core/config/endpoints';
import type { DeviceInstallRequest, RegisterKeyRequest } from '../../core/device';
import { getFormData, request } from '../../core/http/client';
import { tokenAddress } from '../../core/http/tokenEndpoint';
import type { RegisteredKeyRecord, TokenResponse } from '../../core/types/session';
import type { CustomLabel, UserInfo } from '../../core/userInfo';

const { baseUrl } = endpoints;
const profilePath = '/api/user/basicprofile_with_timezone';

/**
 * The id is encoded so that it stays one query value: a&b becomes a%26b and can't start a second
 * parameter.
 */
export const registeredKeysAddress = (deviceId: string) =>
  `${baseUrl}/api/v2/device/get-registered-keys/?deviceId=${encodeURIComponent(deviceId)}`;

/**
 * Nothing is caught here: a failed request rejects to the caller, which decides whether it
 * matters.
 */
export const API = {
  deviceInfo: (body: DeviceInstallRequest) => request.post(`${baseUrl}/api/v2/device/install`, JSON.stringify(body)),
  getRegisteredKeys: (address: string) => request.get<RegisteredKeyRecord[]>(address),
  saveRegisterKey: (body: RegisterKeyRequest) => request.post(`${baseUrl}/api/v2/device/register-key`, body),
  // Takes a form already encoded and a finished address, both prepared by postForm in grants.ts.
  userLogin: (form: string, address: string, headers: Record<string, string>) =>
    request.post<TokenResponse>(address, form, { headers }),
  // Unlike userLogin, this takes plain fields and the company code, and builds the form and the
  // address itself.
  SSOLogin: (fields: object, companyCode: string, headers: Record<string, string>) =>
    request.post<TokenResponse>(tokenAddress(companyCode), getFormData(fields), { headers }),
  // Naming API inside its own initialiser works because the body runs only when called, after the
  // constant is set.
  getRegisteredKeysByDeviceId: (deviceId: string) => API.getRegisteredKeys(registeredKeysAddress(deviceId)),
  /** With another session than the stored one: whose it is, before the phone takes it over. */
  getUserProfileWithTimeZones: (session?: string) => request.get<UserInfo>(baseUrl + profilePath, { session }),
  // getuserprofile goes on without these labels when they fail or take too long.
  getCustomLabel: () => request.get<CustomLabel[]>(baseUrl + LABELS_PATH),
};
