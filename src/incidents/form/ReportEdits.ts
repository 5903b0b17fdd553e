import type { ScreenProps } from '../../base/screenBase';
import { APP, ROLES, TYPE } from '../../core/constants';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { IRFacilitySettings, NewReportSignature } from '../types';
import { formEdits, type FormState, formStart, warn } from './formEdits';
import { blankRecord, type ReportRecord, saveRecord } from './record';
import { mayFilePublicly, saveWays } from './saveWays';
import {
  noRequirements,
  requirementsOf,
  type Requirements,
  whatHappenedProblem,
  whenAndWhereProblem,
  whoAndWhatProblem,
} from './stepChecks';

interface State extends FormState, Requirements {
  incidentReportSelections: ReportRecord;
  /** The setting that lets unsigned reports pass is being asked for. */
  isAskingToPass: boolean;
}

/** What can be done to a general report besides. */
export abstract class ReportEdits extends formEdits(API<ScreenProps, State>) {
  override startState() {
    return {
      ...formStart,
      incidentReportSelections: blankRecord(),
      isAskingToPass: false,
      ...noRequirements,
    };
  }

  override componentDidMount() {
    void this.getPermissions();
    this.loadPrograms();
    void this.getFacilitySettings();
    void this.loadRequirements();
    void this.getFacilityIRSignatureSettings();
    this.guard();
  }
  private async loadRequirements() {
    const settings = await this.getFacilitySetting(5, 1, 0);
    if (settings && settings !== 403) this.setState(requirementsOf(settings));
  }
  protected toList(): void {
    this.goToIncidentReports();
  }

  // From step to step
  openSecondStep(): false | void {
    const { incidentReportSelections: record, otherPrgramCheck } = this.state;
    return this.goToStep(2, whenAndWhereProblem(record, otherPrgramCheck));
  }
  openThirdStep(): false | void {
    const { incidentReportSelections: record, showMedicationBox } = this.state;
    return this.goToStep(3, whoAndWhatProblem(record, this.state, showMedicationBox, this.resLabel(0)));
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

  private isWholeReport(): boolean {
    const problem = whatHappenedProblem(this.state.incidentReportSelections, this.state);
    return problem ? warn(problem) : true;
  }
  async saveIncidentReport(signature: NewReportSignature | null, isPrivate: boolean): Promise<void> {
    if (this.leadsOn()) return;
    if (!this.addSignaturePermissionFunc() && !(await this.mayPassUnsigned())) return;
    if (!this.isWholeReport()) return;
    await this.fileOnce(() => this.saveIRAPI(saveRecord(this.state.incidentReportSelections, isPrivate), signature));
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
    if (this.hasLeft || this.state.currentStep !== 3) return false;
    if (!settings || settings === 403) return warn('The signature setting could not be loaded. Please try again.');
    return passes(settings) || warn('Signature is required to add Incident Report');
  }

  goToSignatureScreen(): void {
    if (this.leadsOn() || !this.isWholeReport()) return;
    const { mayBePrivate } = this.rightsToSave();
    const mayBePublic = mayFilePublicly(this.rightsToSave());
    this.goToSignatureIR(this.state.facilityIRSignatureSettings?.bypassSignature, mayBePublic, mayBePrivate);
  }
  /** The signature screen hands its result to this. */
  override saveSignature(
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
}
