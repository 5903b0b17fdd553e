import type { ReactNode } from 'react';
import { ROLES, TYPE } from '../../../core/constants';
import type { ScreenProps } from '../../../base/screenBase';
import { Button, Checkbox, colors, DateAndTime, DrawingGuard, FieldRow, Text, type } from '../../../core/ui';
import { AnswerField } from '../../form/AnswerField';
import * as dates from '../../form/dateBuilders';
import { formEdits, type FormState, formStart, warn } from '../../form/formEdits';
import { ReportField } from '../../form/ReportField';
import { ReportFrame, StepButtons } from '../../form/ReportFrame';
import * as shared from '../../form/sharedFields';
import { SaveButtons } from '../../form/SaveButtons';
import { mayFile, saveWays } from '../../form/saveWays';
import { StaffPresentFields } from '../../form/StaffPresentFields';
import { staffOptions } from '../../form/staffPresent';
import { REPORT_WINDOW } from '../../telling';
import { API } from '../API';
import type { NotificationEntry } from '../types';
import { NotificationBlock, staffToNotify } from './NotificationBlock';
import { blankIowaRecord, type IowaRecord, nobodyNotified } from './record';
import { responsibleNeed, toldProblem, whatProblem, whoAndWhereProblem } from './stepChecks';

interface State extends FormState {
  incidentReportSelections: IowaRecord;
  supervisorNotification: NotificationEntry;
  /** Empty in HCBS programs. */
  nurseNotification: NotificationEntry;
}

/** A new report of an ICF or HCBS program: who, when and where; what happened; who was told. */
export default class IcfHcbsReportForm extends formEdits(API<ScreenProps, State>) {
  private readonly staffToTell = staffToNotify();

  override startState() {
    return {
      ...formStart,
      incidentReportSelections: blankIowaRecord(),
      supervisorNotification: nobodyNotified(1),
      nurseNotification: nobodyNotified(2),
    };
  }
  override componentDidMount() {
    void this.getPermissions();
    this.loadPrograms();
    void this.getFacilitySettings();
    this.guard();
  }
  protected toList(): void {
    if (this.variant.isIcf) this.goToICFIncidentReports();
    else this.goToHCBSIncidentReports();
  }
  protected override entered(): unknown[] {
    return [...super.entered(), this.state.supervisorNotification, this.state.nurseNotification];
  }

  private answer(field: keyof IowaRecord) {
    return (text: string) => this.updateIncidentReportValues(field, text);
  }
  updateSupervisorNotification(change: Partial<NotificationEntry>): void {
    this.setState(({ supervisorNotification }: State) => ({
      supervisorNotification: { ...supervisorNotification, ...change },
    }));
  }
  updateNurseNotification(change: Partial<NotificationEntry>): void {
    this.setState(({ nurseNotification }: State) => ({ nurseNotification: { ...nurseNotification, ...change } }));
  }

  openSecondStep(): false | void {
    const { incidentReportSelections: record, otherPrgramCheck } = this.state;
    return this.goToStep(2, whoAndWhereProblem(record, otherPrgramCheck));
  }
  openThirdStep(): false | void {
    const { incidentReportSelections: record, showMedicationBox } = this.state;
    return this.goToStep(3, whatProblem(this.variant, record, showMedicationBox));
  }
  async saveIncidentReport(isPrivate: boolean): Promise<false | void> {
    if (this.leadsOn()) return;
    const { incidentReportSelections: record, supervisorNotification, nurseNotification } = this.state;
    const problem = toldProblem(this.variant, record, supervisorNotification, nurseNotification);
    if (problem) return warn(problem);
    await this.fileOnce(() => this.saveIRAPI(record, supervisorNotification, nurseNotification, isPrivate));
  }
  private rightsToSave() {
    const { savePrivate, hideSave } = this.variant.rights;
    return {
      signs: false,
      mayBePrivate: this.checkPermission(savePrivate, TYPE.VIEW),
      onlyPrivate: this.checkPermission(hideSave, TYPE.VIEW),
      isOwner: Number(this.loginUserInfo.roleId) === ROLES.Owner,
    };
  }
  private isRefused(): boolean {
    return this.state.rightsKnown === true && !mayFile(this.rightsToSave());
  }

  override render() {
    const { currentStep } = this.state;
    return (
      <>
        <ReportFrame step={currentStep} onClose={this.leave}>
          {this.isRefused() && <Text style={refusal}>You may fill in this report, but not save it.</Text>}
          <DrawingGuard key={currentStep} draw={() => this.stepDesciding()} />
        </ReportFrame>
        {this.saveWindow({
          window: REPORT_WINDOW,
          working: `Saving Incident Report ${this.variant.name}`,
          onDone: this.closeLoader,
        })}
      </>
    );
  }

  override firstStep(): ReactNode {
    const { incidentReportSelections: record } = this.state;
    const { individualsInvolved: involved } = record;
    const person = this.resLabel(1);
    const choose = this.variant.isIcf ? this.gotoICFSelectIndividualsInvolved : this.gotoHCBSSelectIndividualsInvolved;
    return (
      <>
        <ReportField title={`Supported ${person} Involved`} required>
          <FieldRow
            label={`${person} Involved`}
            text={involved.map(({ name }) => name).join('\n') || `Select ${person}`}
            isPrompt={involved.length === 0}
            lines={0}
            onPress={() => choose(involved)}
          />
        </ReportField>
        <ReportField title="Date/Time Incident Occurred" required>
          <DateAndTime>
            {dates.dateOfIncidentOccurredUntilToday(this)}
            {dates.timeOfIncidentOccurredResponse(this)}
          </DateAndTime>
        </ReportField>
        <ReportField title="Date/Time Incident Reported" required>
          <DateAndTime>
            {dates.dateOfIncidentReportedUntilToday(this)}
            {dates.timeOfIncidentReportedResponse(this)}
          </DateAndTime>
        </ReportField>
        {shared.place(this, { caption: 'Place of Incident', eitherOr: true })}
        <StepButtons>
          <Button title="Next" onPress={this.openSecondStep} />
        </StepButtons>
      </>
    );
  }

  override secondStep(): ReactNode {
    const { incidentReportSelections: record } = this.state;
    const { stafPresent: staff } = record;
    return (
      <>
        <StaffPresentFields
          title="Staff Present At The Time of Incident"
          options={staffOptions(true, true)}
          record={record}
          onOption={this.updateStaffPresentAtTime}
          onSelect={() => this.gotoSelectStaffPresent(staff, false)}
          onReason={this.answer('unknownStaffReason')}
        />
        {shared.typesAndMedication(this, this.variant.texts.noTypes)}
        {!this.variant.isIcf && this.responsibleStaff()}
        <AnswerField
          title="Description Of Incident"
          placeholder="Description of Incident"
          note="(Who, What, Where, When)(Provide complete picture)"
          required
          multiline
          limit={4000}
          autoCapitalize="none"
          autoCorrect={false}
          value={record.descriptionOfIncident}
          onChange={this.answer('descriptionOfIncident')}
        />
        <StepButtons onBack={this.stepBack}>
          <Button title="Next" onPress={this.openThirdStep} />
        </StepButtons>
      </>
    );
  }

  /** Whoever is named goes out with the report, and so stays in view whatever the types say now. */
  private responsibleStaff(): ReactNode {
    const { incidentReportSelections: record, isInActiveChecked, hasUnactiveStaff } = this.state;
    const { stafPresentResonsibleError: named } = record;
    const need = responsibleNeed(record);
    if (need === 0 && named.length === 0) return null;
    return (
      <ReportField title="Select Staff Responsible for Error" required={need > 1}>
        <FieldRow
          label="Staff Responsible for Error"
          text={named.map(({ name }) => name).join('\n') || 'Select Staff'}
          isPrompt={named.length === 0}
          lines={0}
          onPress={() => this.gotoSelectStaffResponsibleError(named, isInActiveChecked)}
        />
        <Checkbox
          title="Include InActive Staff"
          checked={isInActiveChecked}
          disabled={hasUnactiveStaff}
          onPress={this.toggleInactive}
        />
      </ReportField>
    );
  }

  override thirdStep(): ReactNode {
    const { incidentReportSelections: record } = this.state;
    const { isIcf, responseLimit } = this.variant;
    return (
      <>
        {this.notification('Supervisor', 'supervisorRoles', isIcf)}
        {isIcf && this.notification('Nurse', 'nurseRoles', true)}
        <AnswerField
          title="Staff response at the time of incident"
          placeholder="Staff response at the time of incident"
          required
          multiline
          limit={responseLimit}
          showsLimit={isIcf}
          value={record.staffInitialResponse}
          onChange={this.answer('staffInitialResponse')}
        />
        {shared.skinObservation(this)}
        {this.saveButtons()}
      </>
    );
  }

  private notification(who: 'Supervisor' | 'Nurse', roles: 'supervisorRoles' | 'nurseRoles', required: boolean) {
    const isNurse = who === 'Nurse';
    const entry = isNurse ? this.state.nurseNotification : this.state.supervisorNotification;
    const update = isNurse ? this.updateNurseNotification : this.updateSupervisorNotification;
    return (
      <NotificationBlock
        title={`${who} Notification`}
        required={required}
        staff={this.staffToTell}
        roles={roles}
        prompt={`Select ${who}`}
        held={entry.staffId === null ? null : { id: entry.staffId, text: entry.staffName }}
        date={entry.notificationDate}
        time={entry.notificationTime}
        onPick={(staff) => update({ staffId: staff?.id ?? null, staffName: staff?.text })}
        onDate={(notificationDate) => update({ notificationDate })}
        onTime={(notificationTime) => update({ notificationTime })}
      />
    );
  }

  private saveButtons(): ReactNode {
    const { rightsKnown } = this.state;
    const save = (isPrivate: boolean) => () => void this.saveIncidentReport(isPrivate);
    if (this.isRefused()) return <StepButtons onBack={this.stepBack}>{null}</StepButtons>;
    const { way, alsoPrivate } = saveWays(this.rightsToSave());
    const isPublic = way === 'public';
    return (
      <SaveButtons
        rightsKnown={rightsKnown}
        onRetry={this.askForRights}
        onBack={this.stepBack}
        ways={
          rightsKnown
            ? {
                main: { title: isPublic ? 'Save' : this.variant.texts.privateSave, onPress: save(!isPublic) },
                also: alsoPrivate ? { title: 'Save as Private', onPress: save(true) } : undefined,
              }
            : undefined
        }
      />
    );
  }
}

const refusal = { ...type.body, color: colors.danger };
