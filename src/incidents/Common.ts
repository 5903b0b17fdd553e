/*
 * Keeps the answers of a report as one record in state, incidentReportSelections, and draws the
 * step that currentStep in the same state points to. The named setters all end in changeRecord,
 * which puts a new record into a single update. Some of them send a flag along in that update, so
 * the record and the flag change together.
 */
import type { ReactNode } from 'react';
import type { Change } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { Links } from '../base/links';
import type { IncidentState } from './state';

/** The record of a report form, which pickers and sub-screens write by the names of its fields, and its steps. */
export abstract class Common<P = object, S = object> extends Links<P, S & IncidentState> {
  /** Each form draws its own. */
  firstStep?(): ReactNode;
  secondStep?(): ReactNode;
  thirdStep?(): ReactNode;

  protected override update(change: Change<ScreenState & IncidentState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  updateIncidentReportValues(key: string, value: unknown): void {
    this.changeRecord(key, value);
  }
  /**
   * Without hasUnactiveStaff the change still carries that key, with undefined as its value.
   */
  updateIncidentReportValuesForStaffPresentattime(key: string, value: unknown, hasUnactiveStaff?: boolean): void {
    this.changeRecord(key, value, { hasUnactiveStaff });
  }
  updateIncidentReportValuesForTypes(key: string, types?: readonly { medicationFieldVisibility?: number }[]): void {
    // The leading 0 keeps an empty list from giving -Infinity. Values of 0, none and 1 give 1;
    // without a list the result is undefined.
    const showMedicationBox =
      types && Math.max(0, ...types.map(({ medicationFieldVisibility }) => medicationFieldVisibility ?? 0));
    this.changeRecord(key, types, { showMedicationBox });
  }
  updateDateOfIncidentOccurred(value: unknown): void {
    this.updateIncidentReportValues('dateOfIncidentOccurred', value);
  }
  updateDateOfIncidentDiscovery(value: unknown): void {
    this.updateIncidentReportValues('dateOfIncidentDiscovery', value);
  }
  updateDateOfIncidentReportValues(value: unknown): void {
    this.updateIncidentReportValues('dateOfIncidentReported', value);
  }
  updateIncidentTimeOccuredValues(value: unknown): void {
    this.updateIncidentReportValues('timeOfIncidentOccurred', value);
  }
  updateIncidentTimeDiscoveryValues(value: unknown): void {
    this.updateIncidentReportValues('timeOfIncidentDiscovery', value);
  }
  updateIncidentTimeReportValues(value: unknown): void {
    this.updateIncidentReportValues('timeOfIncidentReported', value);
  }

  /** Replaces a value that the record has. It is whole from the start, so a key it lacks is not its own. */
  private changeRecord(key: string, value: unknown, also: Partial<IncidentState> = {}) {
    // The record comes from the state handed to the updater, so a change builds on that one. For
    // an unknown key the values stay as they were, but `also` is still applied.
    this.update(({ incidentReportSelections: record = {} }) => ({
      ...also,
      incidentReportSelections: Object.hasOwn(record, key) ? { ...record, [key]: value } : { ...record },
    }));
  }

  stepDesciding(): ReactNode {
    // Step 1, an unset step, or a step the form doesn't define falls back to firstStep; without
    // that one nothing is drawn.
    const steps = { 2: this.secondStep, 3: this.thirdStep } as Record<string, (() => ReactNode) | undefined>;
    return (steps[String(this.state.currentStep)] ?? this.firstStep)?.();
  }
}
