/** The session, the device it runs on, the signed-in person's profile and password. */
import { EXPIRED_PASSWORD, UPDATE_PASSWORD } from '../core/constants';
import {
  APP_VERSION,
  deviceFields,
  deviceInstallRequest,
  deviceRecord,
  getUniqueDeviceID,
  registerKeyRequest,
} from '../core/device';
import { isEmpty } from '../core/helpers';
import { send } from '../core/http/send';
import { formEncoded, formHeaders, sessionToken, tokenAddress } from '../core/http/tokenEndpoint';
import { leaveGoogle } from '../core/identity';
import { endDeviceSession } from '../core/session';
import { getClientId, getCompanyId, getloggedInUserInfo, getloggedInUserToken } from '../core/storage/records';
import { store } from '../core/storage/store';
import type { PasswordChangeResult, PasswordStatus, RegisteredKeyRecord, TokenResponse } from '../core/types/session';
import { showMessage } from '../core/ui/over/banner';
import type { UserInfo } from '../core/userInfo';
import { Location } from './location';
import type { Ended } from './saving';

declare module './screenState' {
  interface LoadedState {
    /** Set after a failure; some screens put its words here. */
    errormsg?: string | boolean;
    infoNoteValidation?: boolean;
    registerKeyListApiDataSource?: RegisteredKeyRecord[];
    registerKeyListApiIsLoading?: boolean;
  }
}

/**
 * Asked for in two ways: `loadProfile` must tell a 401 apart as 'signed out', while `ownStaffId`
 * treats it as a plain failure.
 */
const PROFILE = { host: 'baseUrl', path: '/api/user/basicprofile_with_timezone' } as const;
const STAFF_PROFILE = { host: 'baseUrl', path: '/api/vellory/staff/profile' } as const;

/**
 * Also narrows the type, so false, undefined, a missing list and an empty list all count as no
 * programs.
 */
const hasPrograms = (profile: UserInfo | false | undefined): profile is UserInfo =>
  Boolean(profile && Array.isArray(profile.staffOhids) && profile.staffOhids.length > 0);

/**
 * Posts to the agency's token address without the current session; whatever proves the person's
 * identity has to be among the fields. Callers judge the status and the JSON themselves.
 */
const postGrant = (companyCode: string, fields: object) =>
  send({
    method: 'POST',
    url: tokenAddress(companyCode),
    headers: formHeaders,
    body: formEncoded(fields),
    session: false,
  });

/**
 * Signing in keeps the token first, then loads the profile, and `check` decides between dashboard
 * and logout. Work that can outlast a session compares it again before writing anything, since the
 * device may have passed to somebody else.
 */
export abstract class Session<P = object, S = object> extends Location<P, S> {
  /** Tells the server only; `logout` ends the session. */
  signOut(): Promise<void> {
    return getloggedInUserToken().then(endDeviceSession);
  }
  async signOutGmail(): Promise<void> {
    await leaveGoogle().catch(this.handleException);
  }

  // The profile
  /** Loads the profile into the screen, the store and the whole app. False when the session is over. */
  async getUserProfileWithTimeZones(): Promise<UserInfo | false | undefined> {
    const profile = await this.loadProfile();
    // Only a filled profile goes on to the dashboard. The empty object of a refusal, false and
    // undefined are just handed back to the caller.
    if (profile && !isEmpty(profile)) await this.check(profile);
    return profile;
  }
  /**
   * Without a stored token it logs out. Otherwise the dashboard opens only if the profile has
   * programs; a profile passed in saves reading the stored one.
   */
  async check(fresh?: UserInfo): Promise<void> {
    if (!(await getloggedInUserToken())) await this.logout();
    else if (await this.updateUserContext(fresh)) this.appDashboard();
  }
  /**
   * Hands the profile to the whole app and tells whether it can be worked with. Staff work in programs: a profile
   * without any, also when asked for once more, ends the session.
   */
  async updateUserContext(fresh?: UserInfo): Promise<boolean> {
    let profile = fresh ?? (await getloggedInUserInfo());
    if (!hasPrograms(profile)) {
      profile = await this.loadProfile();
      // Undefined means that nothing usable came or that the session has changed, so neither the
      // app's profile nor the session is touched.
      if (profile === undefined) return false;
      // The empty object of a refusal is truthy and ends the session here as well, while false
      // passes by and reaches the app as an empty profile.
      if (profile && !hasPrograms(profile)) await this.logout();
    }
    this.userInfo.setLoginUserInfo(profile || {});
    return hasPrograms(profile);
  }
  private async loadProfile(): Promise<UserInfo | false | undefined> {
    // Must come before the two requests, so that the check after them compares with the session
    // that asked.
    const isThisSession = await this.thisSession();
    const [labels, answer] = await Promise.all([
      this.getCustomModuleLabel(),
      this.request<UserInfo, 'signed out'>(PROFILE, 'signed out'),
    ]);
    // The agency's words may come after the next person has signed in, whose profile must stay.
    if (answer === undefined || !(await isThisSession())) return undefined;
    if (answer === 'signed out') return false;
    // A refused or empty answer becomes an empty profile and returns before the screen and the
    // store are written, so both keep what they had.
    if (!answer || answer === 403) return {};
    // Labels that didn't come as a list are left undefined; the profile is still used.
    const profile = { ...answer, customLabel: Array.isArray(labels) ? labels : undefined };
    this.update({ LoginUserInfo: profile });
    // A failure to store is reported but doesn't stop the profile from being returned.
    await this.storeUserinfo(profile).catch(this.handleException);
    return profile;
  }

  // The password
  /** Opens the password screen when the password has expired; otherwise refreshes the profile on the way. */
  async getPasswordExpirationStatus(): Promise<PasswordStatus | 403 | Partial<PasswordStatus> | undefined> {
    const call = { host: 'baseUrl', path: '/api/user/password-expiration-status' } as const;
    const ended = await this.outcome<PasswordStatus>(call);
    if (!ended) return {};
    // A server that fails says nothing about the password, and nobody loses their work for it.
    if (!ended.status || ended.status >= 500 || (ended.status === 200 && ended.body === undefined)) return undefined;
    // Any other status that gets this far, such as 404, ends the session.
    if (ended.status !== 200 && ended.status !== 403) {
      void this.logout();
      return {};
    }
    // A refusal is carried on as an answer without a status: 'NotApplicable' is stored, the
    // profile is refreshed and the caller gets 403.
    const answer = ended.status === 403 ? 403 : ended.body;
    const { status = '', details = undefined } = answer === 403 ? {} : (answer ?? {});
    const isNear = status === UPDATE_PASSWORD;
    if (status === EXPIRED_PASSWORD || isNear) {
      // Zero days left stay 0; only a missing number becomes an empty string.
      await this.storeUpdatePaswordType({ status, daysUntilExpiry: details?.daysUntilExpiry ?? '' });
    } else {
      await this.storeUpdatePaswordType({ status: 'NotApplicable', daysUntilExpiry: '' });
    }
    if (status === EXPIRED_PASSWORD) {
      this.gotoupdatepassword(EXPIRED_PASSWORD);
      // Returns before the profile is refreshed, because that could open the dashboard over the
      // password screen.
      return {};
    }
    // Not awaited, so the caller gets the password's status without waiting for the profile.
    void this.getUserProfileWithTimeZones();
    return answer;
  }
  /** Replaces an expired password. The answer opens a new session. */
  async updatePasswordFunc(newPassword: string): Promise<void> {
    // The token is kept for comparison after the answer: if the stored one differs by then, the
    // answer is dropped.
    const [companyCode, clientId, token] = [await getCompanyId(), await getClientId(), await getloggedInUserToken()];
    if (!companyCode || !clientId) return showMessage({ message: 'You are not allowed to login ', type: 'danger' });
    await this.savePassword(async () => {
      // The old token goes along as a field, 'Bearer T-staff' as 'T-staff'. A device id that can't
      // be read is sent as an empty string and doesn't stop the change.
      const answer = await postGrant(companyCode, {
        client_Id: clientId,
        grant_type: 'Web_ResetPassword',
        cellLock: false,
        deviceId: await getUniqueDeviceID().catch(() => ''),
        AppType: 'TLV',
        appVersion: APP_VERSION,
        newPassword,
        Authorization: (token || '').replace('Bearer ', ''),
      });
      // Somebody else may be at work by now.
      if ((await getloggedInUserToken()) !== token) return undefined;
      // `void` turns this into undefined, so `saveBy` gets neither success nor failure while the
      // session ends.
      if (answer.status === 401) return void this.endSession();
      if (answer.status === 403) return { failure: true };
      if (answer.status !== 200 || !answer.json) return { failure: 'Something went wrong. Please try again later ' };
      const result = answer.json as TokenResponse;
      // Only a strict true counts. Without a message from the server the failure is a bare true,
      // an error without words.
      if (result.isValid !== true) return { failure: result.message || true };
      // The new token has to be stored before success is reported, so that what follows runs in
      // the new session.
      await this.keepSession(result, 'pasword');
      return { success: 'Your password is successfully updated' };
    });
  }
  /**
   * For somebody signed in who knows the old password; the session stays as it is. With `on401`
   * set to 'failure' a 401 gives the general message instead of ending the session, just as a 403
   * does.
   */
  async changepasswordAPi(password: string, oldPassword = ''): Promise<void> {
    await this.savePassword(async () => {
      const answer = await this.request<PasswordChangeResult>({
        host: 'baseUrl',
        path: '/api/staff/update-password/',
        method: 'POST',
        body: { oldPassword, staffId: await this.ownStaffId(), password: password || undefined },
        on401: 'failure',
      });
      const result = answer && answer !== 403 ? answer : undefined;
      if (result?.isScussess === true) return { success: 'Your password is successfully updated ' };
      return { failure: result?.message || 'Please try again later' };
    });
  }
  /**
   * Both password changes pass through here, and the validation flag is cleared after a failure as
   * well as after a success.
   */
  private async savePassword(send: () => Promise<Ended>) {
    await this.saveBy(send);
    this.update({ infoNoteValidation: false });
  }
  /**
   * The screen's own profile is enough when it has an id. Otherwise the profile is requested just
   * for this, without storing it, and a refusal or no answer leaves the id undefined.
   */
  private async ownStaffId() {
    const { loginId } = this.state.LoginUserInfo as UserInfo;
    if (loginId) return loginId;
    const profile = await this.request<UserInfo>({ ...PROFILE, on401: 'failure' });
    return profile && profile !== 403 ? profile.loginId : undefined;
  }
  private async keepSession(answer: TokenResponse, loginType: string) {
    // Joins type and token to the stored form, such as 'Bearer T-new'.
    const token = sessionToken(answer);
    if (token) await this.storeToken(token);
    await this.storeLoginType(loginType);
  }

  // The device
  async getDeviceInfo() {
    const id = await getUniqueDeviceID();
    // One id is given under both names. They follow the spread, so they win over fields of the
    // same name in the record.
    return { ...(await deviceRecord()), syncUniqueId: id, deviceUniqueId: id };
  }
  async notificationApiToken(): Promise<void> {
    const profile = await getloggedInUserInfo();
    // A store that can't be read counts as having no token, and then nothing is sent.
    const token = await store.read('fcmToken').catch(() => null);
    if (!profile || !token) return;
    const body = { staffId: profile.loginId, token };
    await this.request({ host: 'baseUrl', path: '/api/user/addpntoken/', method: 'POST', body });
  }
  startFunctionAfterTime(): void {
    this.after(1000, this.installDeviceApi);
  }
  async installDeviceApi(): Promise<void> {
    const body = await deviceInstallRequest();
    await this.request({ host: 'baseUrl', path: '/api/v2/device/install', method: 'POST', body, open: true });
    // Runs after the install request whatever that answered, since its result isn't looked at.
    await this.check();
  }
  async saveRegistrationKey(Key = '') {
    const body = await registerKeyRequest(Key);
    return this.request({ host: 'baseUrl', path: '/api/v2/device/register-key', method: 'POST', body, open: true });
  }

  // Registered agencies and sign-in for screens of their own; the sign-in screens have a service for it
  async getSelectedRegisterKeys() {
    const path = `/api/v2/device/get-registered-keys/?deviceId=${await getUniqueDeviceID()}`;
    return this.request<RegisteredKeyRecord[]>({ host: 'baseUrl', path, open: true });
  }
  async registerKeyApi(): Promise<void> {
    const keys = await this.getSelectedRegisterKeys();
    // Only the first registered agency is opened. With none, or with an answer that isn't a list,
    // the screen stays where it is.
    const agency = Array.isArray(keys) ? keys[0] : undefined;
    if (agency) this.goToLoginWithToken(agency.facilityCode, agency.clientId, agency.logo, agency.facilityName);
  }
  async registerKeyListApi(): Promise<void> {
    const keys = await this.getSelectedRegisterKeys();
    // A refusal or a missing answer shows as an empty list, and the loading flag is cleared in
    // either case.
    const registerKeyListApiDataSource = Array.isArray(keys) ? keys : [];
    this.update({ registerKeyListApiDataSource, registerKeyListApiIsLoading: false });
  }
  login(): Promise<void> {
    const { username, password } = this.state;
    return this.signIn('pasword', { grant_type: 'password', username, password });
  }
  socailLogin(Authorization: string, grant_type: string): Promise<void> {
    // The grant type is also stored as the login type.
    return this.signIn(grant_type, { grant_type, Authorization });
  }
  private async signIn(loginType: string, proof: object): Promise<void> {
    const answer = await postGrant((await getCompanyId()) || '', {
      client_Id: (await getClientId()) || '',
      ...proof,
      ...(await deviceFields()),
    });
    // Any other status leaves the stored token and the profile as they were.
    if (answer.status !== 200) return;
    // Has to finish before the profile is loaded, because that request needs the new token.
    await this.keepSession((answer.json ?? {}) as TokenResponse, loginType);
    await this.getUserProfileWithTimeZones();
  }
  async checkAccesstoken(): Promise<void> {
    // With 'failure' a 401 comes back as an ordinary failed request, and the logout is decided
    // here.
    if (await this.request({ host: 'authUrl', path: '/api/jwt/gettime', on401: 'failure' })) this.appDashboard();
    else await this.logout();
  }
  async getuserprofileCheck(): Promise<void> {
    await this.request(STAFF_PROFILE);
  }
  async getuserprofile(): Promise<void> {
    const profile = await this.request<UserInfo>(STAFF_PROFILE);
    if (!profile || profile === 403) return;
    this.update({ LoginUserInfo: profile });
    // Awaited because `check` is called without a profile and reads the stored one.
    await this.storeUserinfo(profile);
    await this.check();
  }

  /** Any user name will do; the servers judge it. */
  validateEmail(_text: string): true {
    return true;
  }
}
