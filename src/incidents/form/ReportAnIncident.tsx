/*
 * Draws the form for a general incident report in three steps and connects its fields to one
 * record, incidentReportSelections in the state. Values are read from that record at each drawing,
 * and typed answers go back through updateIncidentReportValues, so the steps keep no copies.
 * ReportEdits supplies the moves and the saving: "Next" passes a check of the current step before
 * the step number changes, while the third step is checked only when a save or the signature
 * screen is asked for. What may be saved depends on rights that arrive after the form has opened.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { APP, TYPE } from '../../core/constants';
import { Button, colors, DateAndTime, DrawingGuard, FieldRow, Text, type } from '../../core/ui';
import { REPORT_WINDOW } from '../telling';
import { AnswerField } from './AnswerField';
import * as dates from './dateBuilders';
import { STAFF_OPTIONS } from './record';
import { ReportEdits } from './ReportEdits';
import { ReportFrame, StepButtons } from './ReportFrame';
import * as shared from './sharedFields';
import { SaveButtons } from './SaveButtons';
import { StaffPresentFields } from './StaffPresentFields';
import { holdsInactive, staffOptions } from './staffPresent';
import { ReportField } from './ReportField';

/**
 * Spread into the two long texts of the third step. Without "as const" the type of 'none' would
 * widen to string and no longer fit a property that takes only certain words.
 */
const PLAIN_TYPING = { autoCapitalize: 'none', autoCorrect: false } as const;

/** Somebody has just seen an incident and reports it: when and where, who and what, what happened. */
export default class ReportAnIncident extends ReportEdits {
  /**
   * The step is handed over as a function, so its elements are built when DrawingGuard calls it
   * and not while this method runs. The key gives each step a fresh guard, so nothing the guard
   * holds is carried from one step to the next. The save window stands outside the frame and
   * therefore does not depend on the step.
   */
  override render() {
    const { currentStep } = this.state;
    return (
      <>
        <ReportFrame step={currentStep} onClose={this.leave}>
          <DrawingGuard key={currentStep} draw={() => this.stepDesciding()} />
        </ReportFrame>
        {this.saveWindow({ window: REPORT_WINDOW, working: 'Saving Incident Report', onDone: this.closeLoader })}
      </>
    );
  }

  /** One answer of the record, in words. */
  private answer(field: string) {
    // Fixes the field and leaves the text open, so the result fits onChange directly. The text is
    // passed on as typed: the two head counts also arrive here as strings, not as numbers.
    return (text: string) => this.updateIncidentReportValues(field, text);
  }

  override firstStep(): ReactNode {
    const { incidentReportSelections: record } = this.state;
    // Either date is enough, and the stars follow that. With neither set both questions are
    // starred; with only the discovery set, "Occurred" loses its star (!discovered is false,
    // Boolean(occurred) is false) and "Discovery" keeps it. Once both are set both are starred
    // again. The stars only inform: whenAndWhereProblem, called by openSecondStep, decides whether
    // the form goes on.
    const { dateOfIncidentOccurred: occurred, dateOfIncidentDiscovery: discovered } = record;
    return (
      <>
        <ReportField title="Date/Time Incident Occurred" required={!discovered || Boolean(occurred)}>
          <DateAndTime>
            {dates.dateOfIncidentOccurredResponse(this)}
            {dates.timeOfIncidentOccurredResponse(this)}
          </DateAndTime>
        </ReportField>
        <ReportField title="Date/Time Incident Discovery" required={!occurred || Boolean(discovered)}>
          <Text style={styles.aside}>(if different from Incident Date)</Text>
          <DateAndTime>
            {dates.dateOfIncidentDiscoveryResponse(this)}
            {dates.timeOfIncidentDiscoveryResponse(this)}
          </DateAndTime>
        </ReportField>
        <ReportField title="Date/Time Incident Reported" required>
          <DateAndTime>
            {dates.dateOfIncidentReportedResponse(this)}
            {dates.timeOfIncidentReportedResponse(this)}
          </DateAndTime>
        </ReportField>
        {shared.place(this, { department: record.departmentId })}
        <StepButtons>
          <Button title="Next" onPress={this.openSecondStep} />
        </StepButtons>
      </>
    );
  }

  override secondStep(): ReactNode {
    const { incidentReportSelections: record, isInActiveChecked } = this.state;
    // Index 0 gives the word used for several people and index 1 the word for one; the titles
    // below rely on that.
    const people = this.resLabel(0);
    const person = this.resLabel(1);
    // Both must be lists, even when empty, because their length and names are read without a
    // check. An empty list also changes the wording: "Names of Supported … Involved" becomes
    // "Supported … Involved" after the first choice.
    const { individualsInvolved: involved, stafPresent: staff } = record;
    const countOfPeople = `Number of ${people} Present at the time of Incident`;
    const countOfStaff = 'Number of Staff Present at the time of Incident';
    const status = this.getCustomLabel(
      'StatusofIndividualAtTheTimeOfIncident',
      `Status of ${person} at the Time of Incident`,
    );
    const treatment = this.getCustomLabel(
      'IncludingAnyMedicalTreatmentNeedsIfKnown',
      'Including any medical treatment needs if known',
    );
    // The required flags start from noRequirements and change when loadRequirements has its
    // answer, so stars can appear while the step is open. The staff options likewise follow the
    // permissions at each drawing. With the option STAFF_OPTIONS.none the staff count is locked
    // but still shows what the record holds. Both pickers are given the current choice, so they
    // can start from it.
    return (
      <>
        <ReportField title={`${involved.length > 0 ? '' : 'Names of '}Supported ${people} Involved`} required>
          <FieldRow
            label={`${people} Involved`}
            text={involved.map(({ name }) => name).join('\n') || `Select ${people}`}
            isPrompt={involved.length === 0}
            lines={0}
            onPress={() => this.gotoSelectIndividualsInvolved(involved)}
          />
        </ReportField>
        <AnswerField
          title={countOfPeople}
          placeholder={countOfPeople}
          required={this.state.isNumberOfIndividualRequired}
          keyboardType="numeric"
          limit={9}
          value={record.numberOfIndividualsPresent}
          onChange={this.answer('numberOfIndividualsPresent')}
        />
        {shared.typesAndMedication(this)}
        <StaffPresentFields
          title={`${staff.length > 0 ? '' : 'Select '}Staff Present At The Time of Incident`}
          required={this.state.isStaffPresentRequired}
          options={staffOptions(
            this.checkPermission(APP.IRC_UNKNOWN_STAFF, TYPE.VIEW),
            this.checkPermission(APP.IRC_NO_STAFF_PRESENT, TYPE.VIEW),
          )}
          record={record}
          inactive={{ checked: isInActiveChecked, locked: holdsInactive(staff), onToggle: this.toggleInactive }}
          onOption={this.updateStaffPresentAtTime}
          onSelect={() => this.gotoSelectStaffPresent(staff, isInActiveChecked)}
          onReason={this.answer('unknownStaffReason')}
        />
        <AnswerField
          title={countOfStaff}
          placeholder={countOfStaff}
          required={this.state.isNumberOfStaffRequired}
          keyboardType="numeric"
          limit={9}
          editable={record.staffOptionType !== STAFF_OPTIONS.none}
          value={record.numberOfStaffPresent}
          onChange={this.answer('numberOfStaffPresent')}
        />
        <AnswerField
          title={status}
          placeholder={status}
          note={`(${treatment})`}
          multiline
          limit={4000}
          value={record.personstatus}
          onChange={this.answer('personstatus')}
        />
        <StepButtons onBack={this.stepBack}>
          <Button title="Next" onPress={this.openThirdStep} />
        </StepButtons>
      </>
    );
  }

  override thirdStep(): ReactNode {
    // facilitySettings may still be unset while it loads, hence the optional access below: until
    // it arrives with showExternalTypes on, the button for the detailed response stays away. That
    // screen also receives showstaffAdditionalResponseFields, which decides whether its follow-up
    // answers are required.
    const { incidentReportSelections: record, facilitySettings, showstaffAdditionalResponseFields } = this.state;
    return (
      <>
        <AnswerField
          title="Non-Staff Present at the time of Incident"
          placeholder="Non-Staff Present at the time of Incident"
          required={this.state.isNonStaffPresentRequired}
          limit={200}
          value={record.nonStaff}
          onChange={this.answer('nonStaff')}
        />
        <AnswerField
          title="Description Of Incident"
          placeholder="Description"
          note="(Who, What, Where, When)(Provide complete picture)"
          required
          multiline
          limit={5000}
          {...PLAIN_TYPING}
          value={record.descriptionOfIncident}
          onChange={this.answer('descriptionOfIncident')}
        />
        <AnswerField
          title="Staff's Initial Response"
          placeholder="Staff's Initial Response"
          note="Who do you call or notify?"
          required
          multiline
          limit={2000}
          {...PLAIN_TYPING}
          value={record.staffInitialResponse}
          onChange={this.answer('staffInitialResponse')}
        />
        {shared.skinObservation(this)}
        {Boolean(facilitySettings?.showExternalTypes) && (
          <Button
            type="outline"
            title="Staff Response at time of incident (Detailed)"
            onPress={() =>
              this.goToStaffResponseDetailed(record.staffResponseDetailed, showstaffAdditionalResponseFields)
            }
          />
        )}
        {this.saveButtons()}
      </>
    );
  }

  /**
   * Turns the ways allowed by the rights into buttons. 'sign' leads to the signature screen, whose
   * result comes back through saveSignature; 'private' saves at once with isPrivate true, and any
   * other way saves with false. A filed report changes only the title to "Save", not what the
   * button does.
   */
  private saveButtons(): ReactNode {
    const { rightsKnown, isAskingToPass } = this.state;
    // Undefined until the rights are known. That value is passed on as it is, and SaveButtons then
    // shows a loader or "Try again" in place of a save button.
    const ways = this.saveWays();
    // Two calls deep: save(true) only builds the handler, and the press runs it. The null says
    // that no signature was given, so saveIncidentReport first finds out whether this person may
    // file without one. During that question isAskingToPass keeps the buttons busy.
    const save = (isPrivate: boolean) => () => void this.saveIncidentReport(null, isPrivate);
    return (
      <SaveButtons
        rightsKnown={rightsKnown}
        onRetry={this.askForRights}
        onBack={this.stepBack}
        busy={isAskingToPass}
        ways={
          ways && {
            main: {
              title: this.isFiled ? 'Save' : ways.title,
              onPress: ways.way === 'sign' ? this.goToSignatureScreen : save(ways.way === 'private'),
            },
            also: ways.alsoPrivate ? { title: 'Save as Private', onPress: save(true) } : undefined,
          }
        }
      />
    );
  }
}

const styles = StyleSheet.create({
  aside: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
