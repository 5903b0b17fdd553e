import type { ScreenProps } from '../../base/screenBase';
import { APP, ROLES, TYPE } from '../../core/constants';
import type { ProgramTreeNode } from '../../core/programs/tree';
import type { SkinPoint } from '../../core/skin/skinPoints';
import type { Id } from '../../core/userInfo';
import { alertDialog, confirm, isAlertOpen } from '../../core/ui';
import { API } from '../API';
import type { IRFacilitySettings, NewReportSignature } from '../types';
import { medicationAfter } from './medication';
import { NO_MEDICATION } from './MedicationBlock';
import { withoutProgram, withProgram } from './place';
import {
  blankRecord,
  type ChosenType,
  type Medication,
  type ReportRecord,
  type StaffOption,
  saveRecord,
} from './record';
import { mayFilePublicly, saveWays } from './saveWays';
import { withStaffOption } from './staffPresent';
import {
  noRequirements,
  requirementsOf,
  type Requirements,
  whatHappenedProblem,
  whenAndWhereProblem,
  whoAndWhatProblem,
} from './stepChecks';

interface State extends Requirements {
  incidentReportSelections: ReportRecord;
  currentStep: number;
  showMedicationBox: number;
  /** Typed, but not yet added to the report. */
  medicationDraft: Medication;
  otherPrgramCheck: boolean;
  isInActiveChecked: boolean;
  /** The setting that lets unsigned reports pass is being asked for. */
  isAskingToPass: boolean;
}

const LOSES_ALL = 'What you have entered will be lost. Leave this report?';
const MAYBE_FILED = 'This report has been sent and may already be filed. Send it again?';

const warn = (problem: string): false => {
  alertDialog('Warning', problem);
  return false;
};

/** What can be done to a new report, from its first date to its save. */
export abstract class ReportEdits extends API<ScreenProps, State> {
  private isLeaving = false;
  private untouched = this.state.incidentReportSelections;
  /** How often the report was sent without knowing yet whether it arrived. */
  private unanswered = 0;
  private isFiled = false;

  startState() {
    return {
      incidentReportSelections: blankRecord(),
      currentStep: 1,
      showMedicationBox: 0,
      medicationDraft: NO_MEDICATION,
      otherPrgramCheck: false,
      isInActiveChecked: false,
      isAskingToPass: false,
      ...noRequirements,
    };
  }

  componentDidMount() {
    void this.getPermissions();
    this.loadPrograms();
    void this.getFacilitySettings();
    void this.loadRequirements();
    void this.getFacilityIRSignatureSettings();
    this.atClose(this.props.navigation.addListener('beforeRemove', this.keepForm));
  }
  loadPrograms(): void {
    void this.locationsAttendanceApi(this.loginUserInfo.loginId);
  }
  private async loadRequirements() {
    const settings = await this.getFacilitySetting(5, 1, 0);
    if (settings && settings !== 403) this.setState(requirementsOf(settings));
  }

  /** "Back" goes one step back. From the first it leaves, which a slip of the finger must not do to a begun report. */
  keepForm(event: { preventDefault(): void }): void {
    const { type } = (event as unknown as { data: { action: { type: string } } }).data.action;
    const { currentStep, incidentReportSelections } = this.state;
    if (this.isLeaving || !['GO_BACK', 'POP'].includes(type)) return;
    if (currentStep === 1 && incidentReportSelections === this.untouched) return;
    event.preventDefault();
    if (currentStep > 1) this.stepBack();
    else if (!isAlertOpen()) void confirm('Warning', LOSES_ALL).then((isSure) => isSure && this.leave());
  }
  stepBack(): void {
    this.setState(({ currentStep }) => ({ currentStep: Math.max(1, currentStep - 1) }));
  }
  /** Discards the form and the signature prepared for it. */
  leave(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    void this.storeSignatureData({});
    this.prevScreen();
  }

  private changeReport(change: (record: ReportRecord) => ReportRecord, also: Partial<State> = {}) {
    this.setState(
      ({ incidentReportSelections }) =>
        ({ ...also, incidentReportSelections: change(incidentReportSelections) }) as State,
    );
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
  updateIncidentReportValuesForTypes(key: string, types: readonly ChosenType[] = []): void {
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
  openSecondStep(): false | void {
    const { incidentReportSelections: record, otherPrgramCheck } = this.state;
    const problem = whenAndWhereProblem(record, otherPrgramCheck);
    return problem ? warn(problem) : this.setState({ currentStep: 2 });
  }
  openThirdStep(): false | void {
    const { incidentReportSelections: record, showMedicationBox } = this.state;
    const problem = whoAndWhatProblem(record, this.state, showMedicationBox, this.resLabel(0));
    return problem ? warn(problem) : this.setState({ currentStep: 3 });
  }

  // Saving
  /** Read at each drawing, so that it follows the rights as they arrive. */
  addSignaturePermissionFunc(): boolean {
    return this.checkPermission(APP.SIGNATURES, TYPE.ADD);
  }
  private rightsToSave() {
    return {
      signs: this.addSignaturePermissionFunc(),
      mayBePrivate: this.checkPermission(APP.IRC_SAVE_AS_PRIVATE, TYPE.VIEW),
      onlyPrivate: this.checkPermission(APP.IRC_HIDE_DEFAULT_SAVE, TYPE.VIEW),
      isOwner: Number(this.loginUserInfo.roleId) === ROLES.Owner,
    };
  }
  /** Nothing before the server has told the rights: without them a private report could go out as a public one. */
  protected saveWays() {
    return this.state.rightsKnown ? saveWays(this.rightsToSave()) : undefined;
  }
  askForRights(): void {
    this.setState({ rightsKnown: undefined });
    void this.getPermissions();
  }

  private isWholeReport(): boolean {
    const problem = whatHappenedProblem(this.state.incidentReportSelections, this.state);
    return problem ? warn(problem) : true;
  }
  async saveIncidentReport(signature: NewReportSignature | null, isPrivate: boolean): Promise<void> {
    if (!this.addSignaturePermissionFunc() && !(await this.mayPassUnsigned())) return;
    if (!this.isWholeReport()) return;
    if (this.unanswered > 0 && (this.state.saving || !(await confirm('Warning', MAYBE_FILED)))) return;
    // The answer may have come while the question was open.
    if (this.isFiled) return;
    this.unanswered++;
    const isFiled = await this.saveIRAPI(saveRecord(this.state.incidentReportSelections, isPrivate), signature);
    this.unanswered--;
    this.isFiled ||= isFiled;
    // The window was closed before the answer came: the form must not stay open to be sent again.
    if (isFiled && !this.state.saving) this.after(0, () => this.whenInFront(this.goToIncidentReports));
  }
  /** A setting that says no, or could not be loaded, is asked for once more. */
  private async mayPassUnsigned(): Promise<boolean> {
    const passes = (settings?: IRFacilitySettings) => settings?.bypassSignature?.valueBit === true;
    if (passes(this.state.facilityIRSignatureSettings)) return true;
    if (this.state.isAskingToPass) return false;
    this.setState({ isAskingToPass: true });
    const settings = await this.getFacilitySetting(5, 4, 1);
    this.setState({ isAskingToPass: false });
    // Whoever has gone back meanwhile has something to change first.
    if (this.isLeaving || this.state.currentStep !== 3) return false;
    if (!settings || settings === 403) return warn('The signature setting could not be loaded. Please try again.');
    return passes(settings) || warn('Signature is required to add Incident Report');
  }

  goToSignatureScreen(): void {
    if (!this.isWholeReport()) return;
    const { mayBePrivate } = this.rightsToSave();
    const mayBePublic = mayFilePublicly(this.rightsToSave());
    this.goToSignatureIR(this.state.facilityIRSignatureSettings?.bypassSignature, mayBePublic, mayBePrivate);
  }
  /** The signature screen hands its result to this. */
  saveSignature(
    result: string,
    alfId: Id,
    moduleValue: string,
    name: string,
    title: string,
    saveSignature: boolean,
    isPullSignature: boolean,
    isPrivate: boolean,
  ): void {
    const signature = { result, alfId, moduleValue, name, title, saveSignature, isPullSignature };
    void this.saveIncidentReport({ ...signature, userId: this.loginUserInfo.loginId ?? 0 }, isPrivate);
  }

  /** The report is filed: on to the list, which loads anew. */
  closeLoader(): void {
    this.closeSaving();
    this.goToIncidentReports();
  }
}
