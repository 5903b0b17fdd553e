/** Service contacts: the staff who stand by one resident in one program. */
import type { AssignableStaff, ProgramOfResident, ServiceContact } from '../../core/types/facesheet';
import { ApiHandler } from './ApiHandler';

/**
 * The resolved shape for good and refused answers alike, so callers have to look at status or
 * data.
 */
export interface ServiceContactResult<T = unknown> {
  message: string;
  /** Only on success. */
  data?: T;
  /**
   * False when the answer was empty, 401 or 403; the promise still resolves then.
   */
  status: boolean;
}

type Messages = [success: string, nothing: string];
const found: Messages = ['Sucess data found!', 'Data Not Found'];
const marked: Messages = ['Selected Record Marked as Reviewed Successfully', 'Something went wrong'];

const api = new ApiHandler();

/** Rejects, with a result too, when there was no readable answer. */
const ask = <T>(path: string, [success, nothing]: Messages, method: 'GET' | 'POST' | 'DELETE', body?: object) =>
  new Promise<ServiceContactResult<T>>((resolve, reject) => {
    // Turns the handler's two callbacks into one promise.
    void api.Fetchrequests(
      path,
      body,
      method === 'POST' ? undefined : { method },
      (outcome) => {
        // The handler can pass a bare status number as the outcome. An empty array is truthy, so a
        // list without rows is still a success, while null or 0 is not.
        const isGood = Boolean(outcome) && outcome !== 401 && outcome !== 403;
        resolve(isGood ? { message: success, data: outcome as T, status: true } : { message: nothing, status: false });
      },
      ({ message }) => {
        console.log('Service contacts:', message);
        // Rejects with a plain object, not an Error, so a caller that awaits this needs a catch.
        reject({ message, status: false });
      },
    );
  });

export const getAssignedProgramByResidentId = (path: string) => ask<ProgramOfResident[]>(path, found, 'GET');
/**
 * The row type can be replaced by the caller; it is a cast, not a check of the data.
 */
export const getServiceContactsAPI = <T = ServiceContact>(path: string) => ask<T[]>(path, found, 'GET');
export const unAssignedAPI = (path: string) => ask(path, found, 'DELETE');
export const markIsPrimaryAPIFunc = (path: string, body: object) => ask(path, marked, 'POST', body);
export const getStaffListAPI = (path: string) => ask<AssignableStaff[]>(path, marked, 'GET');
