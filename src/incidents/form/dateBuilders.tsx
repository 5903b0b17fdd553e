/** The dates and times of the report forms, each bound to one value of its screen's record. */
import type { ReactNode } from 'react';
import { getCurrentDate } from '../../core/datetime';
import { isEmpty } from '../../core/helpers';
import { DatePickerComponentWithPlaceHolder, TimePickerComponentWithPlaceHolder } from '../../core/ui';
import { ReportField } from './ReportField';

/**
 * The three names are kept as literal types, so that Bound can demand exactly these keys of a
 * screen. With plain strings a misspelt name would still compile.
 */
interface Binding<Records extends string, Value extends string, Updater extends string> {
  kind: 'date' | 'time';
  /** What screen readers call it. */
  title: string;
  /** Where the screen's state keeps it, and the operation that takes a new one. */
  record: Records;
  /**
   * The key inside the record, not the date or time itself.
   */
  value: Value;
  update: Updater;
  /** Later days are not offered. */
  latest?: () => Date;
}

/** A screen that has the record and the operation. */
type Bound<Records extends string, Value extends string, Updater extends string> = {
  /**
   * The record and its value may be absent, and the field then gets undefined. The operation is
   * not optional: a screen without it does not compile.
   */
  state: { readonly [name in Records]?: { readonly [name in Value]?: string | null } };
} & { [name in Updater]: (text: string) => void };

/** Gives a function that draws the field for a screen. */
const dateBuilder = <R extends string, V extends string, U extends string>({
  kind,
  title,
  record,
  value,
  update,
  latest,
}: Binding<R, V, U>) =>
  function boundField(screen: Bound<R, V, U>): ReactNode {
    // The value is read anew at each drawing. The operation is handed over detached from its
    // screen, so it must work without being called on it.
    const field = { title, dateValue: screen.state[record]?.[value], onDateChange: screen[update] };
    // `latest` goes on as a function, uncalled. Only the date picker receives it, so on a time
    // binding it has no effect.
    return kind === 'date' ? (
      <DatePickerComponentWithPlaceHolder {...field} maximumDate={latest} />
    ) : (
      <TimePickerComponentWithPlaceHolder {...field} />
    );
  };

/**
 * Fixes the record, so that a report field names just its value and its operation. V and U are
 * inferred from the arguments as literals.
 */
const ofReport = <V extends string, U extends string>(
  kind: 'date' | 'time',
  title: string,
  value: V,
  update: U,
  latest?: () => Date,
) => dateBuilder({ kind, title, record: 'incidentReportSelections', value, update, latest });

/**
 * Has no `latest`, so the picker gets no maximum. The variant until today binds the same value and
 * operation; only the limit differs.
 */
export const dateOfIncidentOccurredResponse = ofReport(
  'date',
  'Date Incident Occurred',
  'dateOfIncidentOccurred',
  'updateDateOfIncidentOccurred',
);
/**
 * The operations follow no common pattern in their names, so each must be spelled exactly as the
 * screens have it.
 */
export const timeOfIncidentOccurredResponse = ofReport(
  'time',
  'Time Incident Occurred',
  'timeOfIncidentOccurred',
  'updateIncidentTimeOccuredValues',
);
export const dateOfIncidentDiscoveryResponse = ofReport(
  'date',
  'Date Incident Discovery',
  'dateOfIncidentDiscovery',
  'updateDateOfIncidentDiscovery',
);
export const timeOfIncidentDiscoveryResponse = ofReport(
  'time',
  'Time Incident Discovery',
  'timeOfIncidentDiscovery',
  'updateIncidentTimeDiscoveryValues',
);
export const dateOfIncidentReportedResponse = ofReport(
  'date',
  'Date Incident Reported',
  'dateOfIncidentReported',
  'updateDateOfIncidentReportValues',
);
export const timeOfIncidentReportedResponse = ofReport(
  'time',
  'Time Incident Reported',
  'timeOfIncidentReported',
  'updateIncidentTimeReportValues',
);

/** The same for families whose reports can't lie ahead. */
export const dateOfIncidentOccurredUntilToday = ofReport(
  'date',
  'Date Incident Occurred',
  'dateOfIncidentOccurred',
  'updateDateOfIncidentOccurred',
  getCurrentDate,
);
/**
 * The function is passed, not its result: a date computed here would be fixed when the module
 * loads and be outdated after midnight.
 */
export const dateOfIncidentReportedUntilToday = ofReport(
  'date',
  'Date Incident Reported',
  'dateOfIncidentReported',
  'updateDateOfIncidentReportValues',
  getCurrentDate,
);

/**
 * A screen may leave out both flags; its times are then neither required nor marked as missing.
 */
interface Asking {
  state: { readonly isIndianaIRFacility?: boolean; readonly showRequiredMsg?: boolean };
}
/** A time of the detailed staff response, with its label and what is missing. */
const ofResponse = <V extends string, U extends string>(who: string, value: V, update: U, label = 'Call Time') => {
  // Built once for each question, not at each drawing. Several questions share the label "Call
  // Time", so the title puts the party first, as in "Nurse, Call Time".
  const draw = dateBuilder({ kind: 'time', title: `${who}, ${label}`, record: 'responseSelected', value, update });
  return function askedTime(screen: Bound<'responseSelected', V, U> & Asking): ReactNode {
    const { isIndianaIRFacility, showRequiredMsg, responseSelected } = screen.state;
    // Nothing is marked before showRequiredMsg is set. The check does not ask whether the question
    // was answered "Yes", so whoever draws the field must decide whether it applies.
    const isMissing = showRequiredMsg && isEmpty(responseSelected?.[value]);
    return (
      <ReportField title={label} name={value} required={isIndianaIRFacility} error={isMissing ? 'Required' : undefined}>
        {draw(screen)}
      </ReportField>
    );
  };
};

export const nurseCallTime = ofResponse('Nurse', 'nurseTime', 'updateStaffREsponseDetailnurseTime');
export const C911CallTime = ofResponse('911', 'C911CallTime', 'updateStaffREsponseDetailC911CallTime');
/**
 * The fourth argument replaces the default label, which tells this time from the call time of the
 * same party.
 */
export const C911ArrivalTime = ofResponse(
  '911',
  'C911ArrivalTime',
  'updateStaffREsponseDetailC911ArrivalTime',
  'Arrival Time',
);
export const guardianCallTime = ofResponse(
  'Family/Guardian',
  'guardianCallTime',
  'updateStaffREsponseDetailguardianCallTime',
);
export const phyCalledTime = ofResponse('Doctor', 'phyCalledTime', 'updateStaffREsponseDetailphyCalledTime');
export const fireDepartmentCallTime = ofResponse(
  'Fire Department',
  'fireDepartmentCallTime',
  'updateStaffREsponseDetailfireDepartmentCallTime',
);
/**
 * Keeps the default label "Call Time". When the report is saved, policemanlikeTime is joined with
 * policemanlikeDate; if either is empty, null is sent instead of half a moment.
 */
export const lawEnforcementArrivalTime = ofResponse(
  'Law Enforcement',
  'policemanlikeTime',
  'updateStaffREsponseDetailpolicemanlikeTime',
);
