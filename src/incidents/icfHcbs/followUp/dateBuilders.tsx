/** The dates and times of the follow-up, each bound to one value of its screen and the operation that takes a new one. */
import type { ReactNode } from 'react';
import { getCurrentDate } from '../../../core/datetime';
import { DatePickerComponentWithPlaceHolder, TimePickerComponentWithPlaceHolder } from '../../../core/ui';
import { ReportField } from '../../form/ReportField';
import type { Answers } from '../detail';
import { Told } from '../Told';
import type { Text } from './answers';
import { type HeldNotification, NOTIFICATION_TYPES, type NotificationRecord } from './notifications';

/** The operations that a screen has by the names in its tables. */
type Setters = Record<string, (text: string | null) => void>;
/**
 * Makes an operation for each name in a table, with the table's value as the target it writes to.
 * With RESPONSE_SETTERS, calling updateCaseManagerNotifiedDate('05/05/2024') ends in
 * set('caseManagerNotifiedDate', '05/05/2024'). The builders below look the operations up on the
 * screen by these same names.
 */
export const settersOf = <Target,>(
  names: Record<string, Target>,
  set: (target: Target, text: string | null) => void,
): Setters =>
  Object.fromEntries(Object.entries(names).map(([name, target]) => [name, (text: string | null) => set(target, text)]));
/**
 * Only the state is declared. The operations are reached by a cast, because their names are data,
 * so the compiler does not notice when a screen lacks one: the field would then get undefined as
 * its handler.
 */
interface Screen {
  state: object;
}
/** Draws a field for a screen that has what it binds. */
export type Builder = (screen: never) => ReactNode;

/** The pair of one kind of notification. */
const pairOf = (wanted: NotificationRecord): Builder => {
  // Looked up once, when this module loads. A record that the table doesn't have would make the
  // destructuring throw right at the import, not first when the field is drawn.
  const { label, record, updateDate, updateTime } = NOTIFICATION_TYPES.find((one) => one.record === wanted)!;
  return function dateAndTime(screen: Screen) {
    // Read anew on each draw, so a picked value shows with the next one. The state must hold an
    // object under this record, even if nobody was told yet; destructuring undefined would throw.
    const { notificationDate, notificationTime } = (screen.state as Record<string, HeldNotification>)[record];
    const setters = screen as unknown as Setters;
    return (
      <Told
        title={label}
        date={notificationDate}
        time={notificationTime}
        onDate={setters[updateDate]}
        onTime={setters[updateTime]}
      />
    );
  };
};
export const dateAndTimeChiefOfficerNotified = pairOf('chiefProgramsOfficerNotified');
export const dateAndTimeChiefExecutiveNotified = pairOf('chiefExecutiveOfficerNotified');
export const dateAndTimeDepartmentInspectionsAppeal = pairOf('departmentInspectionsAppeal');
export const dateAndTimeManagedCareOriganization = pairOf('managedCareOriganization');
export const dateAndTimeHealthHumanServices = pairOf('healthHumanServices');
export const dateAndInterdisciplinaryTeamreviewed = pairOf('interdisciplinaryTeamreviewed');
export const dateAndIowaMedicaidProviderPortal = pairOf('iowaMedicaidProviderPortal');

/** One date or time of the staff's response, under its label. */
const ofResponse = (who: string, label: string, value: string, update: string): Builder =>
  function labelled(screen: Screen) {
    // "value" is the key of the answer that is shown, "update" the name of the operation on the
    // screen that changes it. Both have to mean the same answer, which bound() below takes care
    // of.
    const { responseSelected } = screen.state as { responseSelected: Answers };
    // The title names whom it is about, because the visible label repeats: "Call Date" stands
    // under 911, the guardian and the doctor. The picker gets "911, Call Date", while the field
    // shows "Call Date".
    const field = {
      title: `${who}, ${label}`,
      dateValue: responseSelected[value] as Text,
      onDateChange: (screen as unknown as Setters)[update],
    };
    // The end of the label chooses the picker: "Arrival Date" gets the date picker, "Arrival Time"
    // the time picker. A new date needs a label that ends in "Date", with the capital. The latest
    // day is handed over as a function, not as a day worked out here.
    return (
      <ReportField title={label}>
        {label.endsWith('Date') ? (
          <DatePickerComponentWithPlaceHolder {...field} maximumDate={getCurrentDate} />
        ) : (
          <TimePickerComponentWithPlaceHolder {...field} />
        )}
      </ReportField>
    );
  };

/** Operations of the supervisor action, and the answers that they write to. */
export const RESPONSE_SETTERS = {
  updateCaseManagerNotifiedDate: 'caseManagerNotifiedDate',
  updateCaseManagerNotifiedTime: 'caseManagerNotifiedTime',
  updateStaffREsponseDetailC911CallDate: 'date911Called',
  updateStaffREsponseDetailC911CallTime: 'when911Called',
  updateStaffResponseDetailDate911Arrived: 'date911Arrived',
  updateStaffREsponseDetailTime911Arrived: 'when911Arrived',
  updateStaffResponseDetailGuardianCallDate: 'guardianCallDate',
  updateStaffREsponseDetailGuardianCallTime: 'guardianCallTime',
  updateStaffResponseDetailPhysicainCalledDate: 'physicainCalledDate',
  updateStaffREsponseDetailPhyCalledTime: 'phyCalledTime',
} as const;
/** The same of the nursing section, for the builders that it shares with new reports. */
export const NURSING_SETTERS = {
  updateStaffREsponseDetailC911CallTime: 'C911CallTime',
  updateStaffREsponseDetailC911ArrivalTime: 'C911ArrivalTime',
  updateStaffREsponseDetailguardianCallTime: 'guardianCallTime',
  updateStaffREsponseDetailphyCalledTime: 'phyCalledTime',
} as const;

/**
 * Takes the answer's key from the table by the operation's name, so that a field shows the very
 * answer it writes. A name that is not in the table does not compile.
 */
const bound = (who: string, label: string, update: keyof typeof RESPONSE_SETTERS) =>
  ofResponse(who, label, RESPONSE_SETTERS[update], update);

export const caseManagerNotifiedDate = bound('Case Manager', 'Date', 'updateCaseManagerNotifiedDate');
export const caseManagerNotifiedTime = bound('Case Manager', 'Time', 'updateCaseManagerNotifiedTime');
export const Was911NotifiedDate = bound('911', 'Call Date', 'updateStaffREsponseDetailC911CallDate');
/**
 * For the supervisor action only: the nursing table has an operation of the same name, which
 * writes to C911CallTime, while this field reads when911Called.
 */
export const Was911NotifiedTime = bound('911', 'Call Time', 'updateStaffREsponseDetailC911CallTime');
export const Was911ArrivedNotifiedDate = bound('911', 'Arrival Date', 'updateStaffResponseDetailDate911Arrived');
export const Was911ArrivedNotifiedTime = bound('911', 'Arrival Time', 'updateStaffREsponseDetailTime911Arrived');
export const GuardianNotifiedDate = bound('Family/Guardian', 'Call Date', 'updateStaffResponseDetailGuardianCallDate');
/**
 * The nursing table's names for the guardian's and the doctor's call time differ from these in the
 * case of one letter only, so the spelling matters.
 */
export const GuardianNotifiedTime = bound('Family/Guardian', 'Call Time', 'updateStaffREsponseDetailGuardianCallTime');
export const PhysicainCalledNotifiedDate = bound('Doctor', 'Call Date', 'updateStaffResponseDetailPhysicainCalledDate');
export const PhysicainCalledNotifiedTime = bound('Doctor', 'Call Time', 'updateStaffREsponseDetailPhyCalledTime');
