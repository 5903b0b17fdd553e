import type { ScreenProps } from '../../base/screenBase';
import { askBeforeClosing } from '../../core/device/closing';
import { isSecondTap, SECOND_TAPS_ARRIVE } from '../../core/device/secondTaps';
import { alertDialog } from '../../core/ui';
import type { ProgramTreeNode } from '../../core/programs/tree';
import type { SkinPoint } from '../../core/skin/skinPoints';
import { type Filing, NEW_REPORT } from '../filing';
import { mayDiscard, type Removal } from './discarding';
import { medicationAfter } from './medication';
import { NO_MEDICATION } from './MedicationBlock';
import { withoutProgram, withProgram } from './place';
import type { ChosenType, Medication, ReportRecord, StaffOption } from './record';
import { withStaffOption } from './staffPresent';

/** What the forms of all families ask for. */
export type FormRecord = Pick<
  ReportRecord,
  | 'selectedLocation'
  | 'otherLocation'
  | 'address'
  | 'typeOfIncidents'
  | 'medicationList'
  | 'staffOptionType'
  | 'stafPresent'
  | 'unknownStaffReason'
  | 'numberOfStaffPresent'
  | 'skinPoints'
>;

export interface FormState {
  incidentReportSelections: FormRecord;
  currentStep: number;
  showMedicationBox: number;
  /** Typed, but not yet added to the report. */
  medicationDraft: Medication;
  otherPrgramCheck: boolean;
  /** Staff who have left can be chosen too. */
  isInActiveChecked: boolean;
}

export const formStart = {
  currentStep: 1,
  showMedicationBox: 0,
  medicationDraft: NO_MEDICATION,
  otherPrgramCheck: false,
  isInActiveChecked: false,
};

/** The request class of a family of reports. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a class can be extended here only if it takes anything
type Requests = abstract new (...args: any[]) => Filing<ScreenProps, FormState>;

/** So soon after a step, a press was meant for "Next", whose place "Save" has taken. */
const SECOND_TAP = 500;
const NOT_ADDED = 'Please add the medication, or clear it.';

export const warn = (problem: string): false => {
  alertDialog('Warning', problem);
  return false;
};

/** What can be done to a new report of any family, from its first date to its save. */
export function formEdits<Class extends Requests>(Family: Class) {
  abstract class FormEdits extends Family {
    private isLeaving = false;
    private hasJustStepped = false;
    private untouched = this.state.incidentReportSelections;

    /** The list from which the form was opened. */
    protected abstract toList(): void;

    protected get hasLeft(): boolean {
      return this.isLeaving || this.isClosed;
    }

    /** The last thing that a form does when it has opened. */
    protected guard(): void {
      this.atClose(this.props.navigation.addListener('beforeRemove', (event) => this.keepForm(event as Removal)));
      this.atClose(askBeforeClosing(() => !this.isLeaving && !this.isFiled && this.isBegun()));
    }
    private isBegun(): boolean {
      return this.state.incidentReportSelections !== this.untouched;
    }
    loadPrograms(): void {
      void this.locationsAttendanceApi(this.loginUserInfo.loginId);
    }

    // Leaving
    /**
     * "Back" goes one step back. Any other way out, the menu's too, must not discard a begun report without asking; the
     * end of the session may.
     */
    private keepForm(event: Removal): void {
      const { action } = event.data;
      const { currentStep } = this.state;
      if (this.isLeaving || this.isFiled || action.type === 'RESET') return;
      const isBack = ['GO_BACK', 'POP'].includes(action.type);
      if (isBack && currentStep > 1) {
        event.preventDefault();
        return this.stepBack();
      }
      if (!this.isBegun()) return;
      event.preventDefault();
      void mayDiscard(this.props.navigation).then((isSure) => isSure && this.discard(action));
    }
    /** Leads where the person wanted to go. */
    private discard(action: object): void {
      if (this.isLeaving) return;
      this.isLeaving = true;
      void this.storeSignatureData({});
      this.props.navigation.dispatch(action);
      // Another screen may have kept everything where it is.
      this.isLeaving = false;
    }
    stepBack(): void {
      this.setState(({ currentStep }) => ({ currentStep: Math.max(1, currentStep - 1) }));
    }
    /** Discards the form and the signature prepared for it. */
    leave(): void {
      if (this.isLeaving || isSecondTap()) return;
      this.isLeaving = true;
      void this.storeSignatureData({});
      this.prevScreen();
    }

    private changeReport(change: (record: FormRecord) => FormRecord, also: Partial<FormState> = {}) {
      this.setState(({ incidentReportSelections }) => ({
        ...(also as FormState),
        incidentReportSelections: change(incidentReportSelections),
      }));
    }

    // Where
    updateIncidentReportProgram(_key: 'selectedLocation', program: ProgramTreeNode): void {
      this.changeReport((record) => withProgram(record, program), { otherPrgramCheck: false });
    }
    toggleOtherProgram(): void {
      this.setState(({ otherPrgramCheck, incidentReportSelections }) => ({
        otherPrgramCheck: !otherPrgramCheck,
        incidentReportSelections: withoutProgram(incidentReportSelections),
      }));
    }

    // Who and what
    override updateIncidentReportValuesForTypes(key: string, types: readonly ChosenType[] = []): void {
      this.changeReport((record) => ({
        ...record,
        medicationList: medicationAfter(record.typeOfIncidents, types, record.medicationList),
      }));
      super.updateIncidentReportValuesForTypes(key, types);
      this.setState(({ showMedicationBox, medicationDraft }) => ({
        medicationDraft: showMedicationBox > 0 ? medicationDraft : NO_MEDICATION,
      }));
    }
    draftMedication(medicationDraft: Medication): void {
      this.setState({ medicationDraft });
    }
    updateMedicationList(medicationName: string, medicationDosage: string): void {
      this.changeReport((record) => ({
        ...record,
        medicationList: [...record.medicationList, { medicationName, medicationDosage }],
      }));
    }
    removeMedicationItemByIndex(index: number): void {
      this.changeReport((record) => ({
        ...record,
        medicationList: record.medicationList.filter((_, at) => at !== index),
      }));
    }
    updateStaffPresentAtTime(option: StaffOption | null): void {
      this.changeReport((record) => withStaffOption(record, option));
    }
    toggleInactive(): void {
      this.setState(({ isInActiveChecked }) => ({ isInActiveChecked: !isInActiveChecked }));
    }

    // What happened
    updateSkinPoints(skinPoints: SkinPoint[]): void {
      this.updateIncidentReportValues('skinPoints', skinPoints);
    }

    // From step to step
    /** Unless something is wrong on the step before. */
    protected goToStep(currentStep: 2 | 3, problem: string | undefined): false | void {
      const { medicationName, medicationDosage } = this.state.medicationDraft;
      const isTyped = Boolean(medicationName.trim() || medicationDosage.trim());
      const told = currentStep === 3 && isTyped ? NOT_ADDED : problem;
      if (told) return warn(told);
      this.hasJustStepped = SECOND_TAPS_ARRIVE;
      this.after(SECOND_TAP, () => (this.hasJustStepped = false));
      this.setState({ currentStep });
    }

    // Saving
    /** Nothing before the server has told the rights: without them a private report could go out as a public one. */
    askForRights(): void {
      this.setState({ rightsKnown: undefined });
      void this.getPermissions();
    }
    /** A report that has arrived is never sent again, nor checked: the next press leads on. */
    protected leadsOn(): boolean {
      if (this.isFiled) this.whenInFront(this.toList);
      return this.isFiled;
    }
    protected async fileOnce(save: () => Promise<boolean>): Promise<void> {
      if (this.hasJustStepped || this.leadsOn()) return;
      const sent = this.entered();
      if (await save()) this.after(0, () => this.filedLate(sent));
    }
    /** All that a person can have changed. */
    protected entered(): unknown[] {
      return [this.state.incidentReportSelections, this.state.medicationDraft];
    }
    /** The window was closed before the answer came: the form stays only to show what the report lacks. */
    private filedLate(sent: unknown[]): void {
      if (this.state.saving) return;
      if (this.entered().every((part, at) => part === sent[at])) return this.whenInFront(this.toList);
      alertDialog('Warning', NEW_REPORT.older);
      // Its buttons have no other use from now on.
      this.forceUpdate();
    }
    /** The report is filed: on to the list, which loads anew. */
    closeLoader(): void {
      this.closeSaving();
      this.toList();
    }
  }
  return FormEdits;
}

/** A form of any family, for what draws a part of it. */
export type AnyForm = InstanceType<ReturnType<typeof formEdits<Requests>>>;
