/** The records kept on the phone, by name. Function components and services use these; class screens have the same as members. */
import type { UserInfo } from '../userInfo';
import { store } from './store';

type Json = Record<string, unknown>;

/** Reads a text; the listed values count as none. */
const textReader =
  <F>(key: string, absent: string[], failure: F) =>
  async (): Promise<string | false | F> => {
    try {
      const text = await store.read(key);
      return text === null || absent.includes(text) ? false : text;
    } catch {
      return failure;
    }
  };

/** Reads a record: false when there is none, nothing when it can't be read. */
export const jsonReader =
  <T>(key: string, absent = ['', 'NULL']) =>
  async (): Promise<T | false | undefined> => {
    try {
      const text = await store.read(key);
      return text === null || absent.includes(text) ? false : (JSON.parse(text) as T);
    } catch {
      return undefined;
    }
  };

/** Writes a text and tells a failure as 0. */
const textWriter =
  (key: string) =>
  async (text: string | null | undefined): Promise<void | 0> => {
    try {
      await store.write(key, text);
    } catch {
      return 0;
    }
  };

/** Writes a record and tells whether it worked. */
const jsonWriter =
  (key: string, log: boolean) =>
  async (record: unknown): Promise<boolean> => {
    try {
      await store.write(key, JSON.stringify(record));
      return true;
    } catch (error) {
      if (log) console.error('error', error);
      return false;
    }
  };

export const getloggedInUserToken = textReader('usertoken', ['', 'null'], false as const);
export const getCompanyId = textReader('companyId:key', ['', 'null'], false as const);
export const getClientId = textReader('clientId:key', ['', 'null'], false as const);
export const getClientLogo = textReader('clientLogo:key', ['', 'null'], false as const);
export const getCaretrackerServicesDates = textReader('caretrackerServicesDates:key', ['', 'NULL'], undefined);

const readUserInfo = jsonReader<UserInfo>('userInfo');
/** A profile without its `loginId` is no profile. */
export const getloggedInUserInfo = async (): Promise<UserInfo | false | undefined> => {
  const profile = await readUserInfo();
  if (!profile) return profile;
  return profile.loginId === undefined || profile.loginId === null || String(profile.loginId) === '' ? false : profile;
};

export const getIrFilters = jsonReader<Json>('irFilters:key');
export const getMrFilters = jsonReader<Json>('mrFilters:key');
export const getTrainingFilters = jsonReader<Json>('trainingFilters:key');
export const getIRModuleSettings = jsonReader<Json>('storeIRModuleSettings:key');
export const getIRStatusStage = jsonReader<{ stage: unknown[]; status: unknown[] }>('IRStatusStage:key');
export const GetCareTrackerFilter = jsonReader<Json>('filters:key', ['']);

export const GetAgencyVehicle = async (): Promise<Json | false> => {
  try {
    const text = await store.read('agencyVehicle');
    return text ? (JSON.parse(text) as Json) : false;
  } catch (error) {
    console.error(error);
    return false;
  }
};

/** The text as stored: a missing one stays null. */
export const getLoginType = async (): Promise<string | null | 0> => {
  try {
    return await store.read('loginType:key');
  } catch {
    return 0;
  }
};

export const getSSOLoginSettings = async (): Promise<unknown> => {
  try {
    return JSON.parse((await store.read('SSOLoginSettings:key')) ?? 'null');
  } catch {
    return {};
  }
};

export const storeToken = textWriter('usertoken');
export const storeUserinfo = (record: unknown): Promise<void> => store.write('userInfo', JSON.stringify(record));
export const storeCompanyCodeLastLogin = textWriter('companyId:key');
export const storeClientIdLastLogin = textWriter('clientId:key');
export const storeClientLogoLastLogin = textWriter('clientLogo:key');
export const storeLoginType = textWriter('loginType:key');
export const storeIRModuleSettings = jsonWriter('storeIRModuleSettings:key', true);
export const storeIRStatusStage = jsonWriter('IRStatusStage:key', true);
export const StoreAgencyVehicle = jsonWriter('agencyVehicle', false);

/**
 * Takes the session off the phone, then what it would leave to the next person: a signature and where somebody was. One
 * entry that can't be removed does not keep the others.
 */
export async function removeToken(): Promise<void> {
  const failures: unknown[] = [];
  for (const key of ['userInfo', 'fcmToken', 'usertoken', 'signature:key', 'currentLocation:key']) {
    await store.remove(key).catch((error) => failures.push(error));
  }
  if (failures.length > 0) throw failures[0];
}

export const removeLoginType = async (): Promise<unknown> => {
  try {
    await store.remove('loginType:key');
  } catch (error) {
    return error;
  }
};

export const storeSSOLoginSettings = async (record: unknown): Promise<unknown> => {
  try {
    await store.write('SSOLoginSettings:key', JSON.stringify(record));
  } catch (error) {
    return error;
  }
};

export const setStoreSetting = async (record: unknown): Promise<void> => {
  await jsonWriter('storeSetting:key', false)(record);
};

export const getSetting = async (found: (record: unknown) => void, failed: (error: unknown) => void): Promise<void> => {
  let record: unknown;
  try {
    record = JSON.parse((await store.read('storeSetting:key')) ?? 'null');
  } catch (error) {
    return failed(error);
  }
  found(record);
};
