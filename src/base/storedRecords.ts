/** What the phone keeps between runs, as operations of the screen. Writers hand a failure back, they never throw it. */
import * as records from '../core/storage/records';
import { store } from '../core/storage/store';
import { ScreenBase } from './screenBase';
import type { Row } from './screenState';

/** Gives `failure` when the store fails. */
const attempt = <T, const F>(action: () => Promise<T>, failure: F): Promise<T | F> => action().catch(() => failure);
/** Gives the store's own error. */
const orError = <T>(action: () => Promise<T>): Promise<T | unknown> => action().catch((error: unknown) => error);

/**
 * Being async, it turns an error thrown by JSON.stringify, as for a circular record, into a
 * rejection, which the catch in attempt or orError then handles like a failed write.
 */
const writeJson = async (key: string, record: unknown) => store.write(key, JSON.stringify(record));
/** For what is lost without harm. */
const keep = (key: string, record: unknown) => attempt(() => writeJson(key, record), 0);
/**
 * A key without a value parses as 'null' and gives null without an error. Broken JSON rejects, so
 * callers can tell "nothing stored" from "could not be read".
 */
const readJson = async (key: string): Promise<unknown> => JSON.parse((await store.read(key)) ?? 'null');

/**
 * Methods that call `records` leave key and failure handling to that module; the others name their
 * key here and go through attempt, keep or orError.
 */
export abstract class StoredRecords<P = object, S = object> extends ScreenBase<P, S> {
  // The session and who is signed in
  storeToken(text: string) {
    return records.storeToken(text);
  }
  storeUserinfo(record: unknown) {
    return records.storeUserinfo(record);
  }
  removeToken() {
    return records.removeToken();
  }
  storeLoginType(text: string) {
    return records.storeLoginType(text);
  }
  getLoginType() {
    return records.getLoginType();
  }
  removeLoginType() {
    return records.removeLoginType();
  }
  /**
   * A failure arrives as the resolved value, so awaiting this in a try block catches nothing; the
   * caller has to look at the result.
   */
  storeUpdatePaswordType(record: { status: string; daysUntilExpiry: number | '' }) {
    return orError(() => writeJson('updatePassword:key', record));
  }
  /**
   * Gives the stored record, null when there is none, and {} when reading or parsing fails.
   * Callers need to allow for null before they take a field.
   */
  getUpdatePasswordType() {
    return attempt(() => readJson('updatePassword:key'), {}) as Promise<{
      status?: string;
      daysUntilExpiry?: number | '';
    } | null>;
  }
  storeSSOLoginSettings(record: unknown) {
    return records.storeSSOLoginSettings(record);
  }
  getSSOLoginSettings() {
    return records.getSSOLoginSettings();
  }
  async _retrieveData(): Promise<void> {
    await orError(() => store.read('ACCESS_TOKEN'));
  }

  // The remembered organisation
  storeCompanyCodeLastLogin(text: string) {
    return records.storeCompanyCodeLastLogin(text);
  }
  /**
   * A failed read gives the number 0, which is falsy like a missing code but not a text.
   */
  getCompanyCodeLastLogin() {
    return attempt(() => store.read('companyId:key'), 0);
  }
  storeClientIdLastLogin(text: string) {
    return records.storeClientIdLastLogin(text);
  }
  storeClientLogoLastLogin(text: string) {
    return records.storeClientLogoLastLogin(text);
  }

  // Filters of the lists. They stay for whoever signs in next on the phone.
  storeCareTrackerFilters(record: unknown) {
    // A failed write resolves to 0 and goes no further. Each list's filters have a key of their
    // own, so storing one leaves the others as they were.
    return keep('filters:key', record);
  }
  async getCareTrackerFilters(): Promise<void> {
    // Here undefined stands for a failed read: the method then returns and the filters in the
    // state stay.
    const text = await attempt(() => store.read('filters:key'), undefined);
    if (text === undefined) return;
    try {
      // No text, or the text 'NULL', resets the filters to an empty list. Anything else has to
      // parse; if it doesn't, the throw comes before update is called and the state is untouched.
      this.update({ careTrackerFilters: text && text !== 'NULL' ? (JSON.parse(text) as Row) : [] });
    } catch {
      // An unreadable record changes nothing.
    }
  }
  storeResidentFilters(record: unknown) {
    return keep('residentsFilters:key', record);
  }
  attendanceFilters(record: unknown) {
    return keep('attendanceFilters:key', record);
  }
  taskListFilters(record: unknown) {
    return keep('taskFilters:key', record);
  }
  notificationListFilters(record: unknown) {
    return keep('alertFilters:key', record);
  }
  mentionListFilters(record: unknown) {
    return keep('mentionsFilters:key', record);
  }
  storeIrFilters(record: unknown) {
    return keep('irFilters:key', record);
  }
  storeMrFilters(record: unknown) {
    return keep('mrFilters:key', record);
  }
  storeTrainingFilters(record: unknown) {
    return keep('trainingFilters:key', record);
  }

  // What screens keep while work is under way
  storeCaretrackerServicesShift(shift: unknown) {
    return keep('shift:key', shift);
  }
  storeCaretrackerServicesDates(text: string) {
    // The text is written as it is, without JSON quotes, so it has to be read back without
    // JSON.parse.
    return attempt(() => store.write('caretrackerServicesDates:key', text), 0);
  }
  storeAttendanceQuickScanList(list: unknown) {
    return keep('attendanceQuickScanLists:key', list);
  }
  storeCheckOutAttendanceQuickScanList(list: unknown) {
    return keep('attendanceCheckOutQuickScanLists:key', list);
  }
  storeProgramChecking(record: unknown) {
    return keep('programCheckin:key', record);
  }
  storeSignatureData(record: unknown) {
    // Unlike keep, which reduces a failure to 0, this hands over the error itself, so the caller
    // can tell that the signature was not stored.
    return orError(() => writeJson('signature:key', record));
  }
  getSignatureListLocal() {
    // Null means that nothing is stored, {} that the record could not be read.
    return attempt(() => readJson('signature:key'), {});
  }
  storeAttachmentsData(record: unknown) {
    // As with signatures, the error comes back as the result.
    return orError(() => writeJson('Attachments:key', record));
  }
  getAttachmentsListLocal() {
    return attempt(() => readJson('Attachments:key'), {});
  }
}
