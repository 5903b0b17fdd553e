/*
 * Edits the assignment of a request together with its scheduled date and the reason for delay. The
 * form is filled once from the navigation parameters; edits to the assignment also set a flag that
 * tells the save whether the task itself has changed. Saving hands over the entered form and a
 * callback that reads the stored state again, merges it with the entries and writes the result
 * back into the fields. What was last seen and what was sent is kept between saves, as the basis
 * for that merge.
 */
import { View } from 'react-native';
import { mergedWithColleagues } from '../../base/merging';
import { BottomBar, Fact, Field, FormPage, layout, ScreenHeader, TextInput } from '../../core/ui';
import { choiceOf, momentText } from '../assignment';
import { ASSIGN_WINDOW, type AssignmentForm } from '../Assignments';
import { MomentField } from '../fields';
import { shownDay } from '../status';
import { AlertModal, AssigneeFields, Notes } from './AssignmentFields';
import { AssignmentEdits, type AssignmentState, latestDay } from './AssignmentEdits';
import { COMPARISON, partsOf, storedForm } from './comparison';

interface State {
  /**
   * These three belong to the request, not to its task, so changing them leaves
   * requestReassignment alone.
   */
  scheduleddate: string | null;
  scheduledtime: string | null;
  reasonForDelay: string | null;
  /** The assignment itself was changed here, and isn't saved yet. */
  requestReassignment: boolean;
}

/** Changes who does the work, until when, and why it takes longer. */
export default class EditAssignRequests extends AssignmentEdits<State> {
  /** What was stored when last seen, then whatever was sent. */
  private own?: [seen: AssignmentForm, ...sent: AssignmentForm[]];

  override startState() {
    const { mrDetails, assignDetails } = this.params;
    // Only the first schedule entry is used. Without one the due date starts empty.
    const due = assignDetails?.schedule?.[0]?.dueDate ?? '';
    return {
      ...choiceOf(assignDetails),
      duedate: shownDay(due),
      duetime: due,
      scheduleddate: shownDay(mrDetails.scheduleDate) || null,
      scheduledtime: mrDetails.scheduleDate,
      reasonForDelay: mrDetails.reasonForDelay,
      isInActiveChecked: false,
      includeAttachments: false,
      showInformationModal: false,
      requestReassignment: false,
    };
  }
  override componentDidMount() {
    // The vendor list supplies the addresses by which vendorsToCall judges stored vendors. A
    // request without a task has nothing to edit, so the screen is left at once.
    if (this.taskId()) void this.getAssignedToVendorList();
    else this.prevScreen();
  }
  /**
   * Zero stands for no task, and taskBody reads a zero in the same way.
   */
  private taskId(): number {
    return this.params.mrDetails.objService?.[0]?.service_Id ?? 0;
  }

  /**
   * The pickers and the due date fields end up here. The flag stays set even if the old value is
   * chosen again, until taskSaved clears it.
   */
  protected override changed(change: Partial<AssignmentState>): void {
    this.edit(change);
    this.setState({ requestReassignment: true });
  }
  updateDateOfMrScheduled(scheduleddate: string): void {
    this.setState({ scheduleddate });
  }
  updateTimeOfMrScheduled(scheduledtime: string): void {
    this.setState({ scheduledtime });
  }
  private writeReason(reasonForDelay: string): void {
    this.setState({ reasonForDelay });
  }
  /**
   * Clears only the flag, so saving again without another change to the assignment passes
   * isChanged as false.
   */
  private taskSaved(): void {
    this.setState({ requestReassignment: false });
  }

  saveChanges(): void {
    // Days and times are held apart for the fields and joined by momentText; a missing day gives
    // null, whatever the time says.
    const { duedate, duetime, scheduleddate, scheduledtime, reasonForDelay, requestReassignment } = this.state;
    const form = {
      ...this.choice(),
      due: momentText(duedate, duetime),
      scheduled: momentText(scheduleddate, scheduledtime),
      reason: reasonForDelay,
    };
    void this.updateAssignmentMRApi(this.params.mrDetails, form, {
      taskId: this.taskId(),
      isChanged: requestReassignment,
      taskSaved: this.taskSaved,
      latest: this.withColleagues,
    });
  }
  /** Somebody else may have handed it on meanwhile, or said why it takes longer. The form shows that, too. */
  private async withColleagues(entered: AssignmentForm): Promise<AssignmentForm | undefined> {
    const { mrDetails, assignDetails } = this.params;
    // Built on the first save from the parameters the form was opened with, and reused afterwards.
    // After two merged saves it holds the seen form followed by the two that were sent.
    const own = (this.own ??= [storedForm(mrDetails, assignDetails)]);
    // Set inside the read callback, because the merge returns only the merged form and the newly
    // read one is needed below.
    let now: AssignmentForm | undefined;
    const form = await mergedWithColleagues<AssignmentForm>({
      own,
      mine: entered,
      ...COMPARISON,
      read: async () => {
        // The scheduled date and the reason come from the request, the assignees and the due date
        // from the assignment, so both are read, side by side.
        const [request, assignment] = await Promise.all([
          this.readRequest(mrDetails.id),
          this.readAssignment(this.taskId()),
        ]);
        // If either read brings nothing, this stays empty and the callback returns no form to
        // compare with.
        now = request && assignment && storedForm(request, assignment);
        return now && { form: now };
      },
      cover: (saving) => this.update({ saving }),
    });
    // Without a merged form the basis for later comparisons and the fields stay as they were.
    if (!form) return undefined;
    // The next merge has to start from what was just read; otherwise a colleague's change already
    // taken in would look new again.
    if (now) own[0] = now;
    own.push(form);
    const { type, selectedRoles, selectedUsers, selectedVendors, due, scheduled, reason } = form;
    // Cuts after the ten characters of the day: "MM/DD/YYYY 02:30 PM" gives the day and "02:30
    // PM". A null moment gives two empty texts, which momentText turns back into null.
    const [duedate, duetime] = partsOf(due);
    const [scheduleddate, scheduledtime] = partsOf(scheduled);
    // Uses edit and not changed, since taking over merged values is no change made by this person.
    this.edit({ type, selectedRoles, selectedUsers, selectedVendors, duedate, duetime });
    this.setState({ scheduleddate, scheduledtime, reasonForDelay: reason });
    return form;
  }

  override render() {
    // The limits of both date fields come from the stored moments in the parameters, not from what
    // is being entered, so a later day set elsewhere stays available after another was picked.
    const { mrDetails, assignDetails } = this.params;
    const { duedate, duetime, scheduleddate, scheduledtime, reasonForDelay, showInformationModal } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Edit Assign To Information"
          subtitle={`MR# ${mrDetails.id}`}
          align="left"
          left="back"
          onLeft={this.prevScreen}
        />
        <FormPage footer={<BottomBar main={{ title: 'Update', onPress: this.saveChanges }} />}>
          <Fact title="Program/Site">{mrDetails.title}</Fact>
          <MomentField
            title="Due Date"
            date={duedate}
            time={duetime}
            latest={latestDay(assignDetails?.schedule?.[0]?.dueDate)}
            onDate={this.updateDateOfMrAssign}
            onTime={this.updateTimeOfMrAssign}
          />
          <MomentField
            title="Scheduled Date"
            date={scheduleddate}
            time={scheduledtime}
            latest={latestDay(mrDetails.scheduleDate)}
            onDate={this.updateDateOfMrScheduled}
            onTime={this.updateTimeOfMrScheduled}
          />
          <Field title="Reason For Delay">
            <TextInput placeholder="Reason For Delay" value={reasonForDelay ?? ''} onChangeText={this.writeReason} />
          </Field>
          <AssigneeFields {...this.assigneeFields()} />
        </FormPage>
        <AlertModal visible={showInformationModal} onClose={this.closeNotice} />
        {this.saveWindow({
          window: ASSIGN_WINDOW,
          working: 'Updating Assignment Information',
          saysWhy: true,
          extra: <Notes isResult lines={this.vendorsToCall()} />,
          onDone: this.closeLoaderSuccess,
        })}
      </View>
    );
  }
}
