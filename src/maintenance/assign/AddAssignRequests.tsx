/*
 * Shows the form that gives a request its assignment and saves what was filled in. The fields
 * write to state through handlers inherited from AssignmentEdits; assign gathers that state into
 * one form and passes it to addAssignmentMRApi. Its result stays in isAssigned, which closeLoader
 * reads when the save window is closed.
 */
import { View } from 'react-native';
import { formatDateToString, getCurrentTime } from '../../core/datetime';
import { BottomBar, Fact, FormPage, layout, ScreenHeader } from '../../core/ui';
import { choiceOf, momentText } from '../assignment';
import { ASSIGN_WINDOW } from '../Assignments';
import { MomentField } from '../fields';
import { AlertModal, AssigneeFields, Notes } from './AssignmentFields';
import { AssignmentEdits, latestDay } from './AssignmentEdits';

/** Gives an approved request to those who do the work. */
export default class AddAssignRequests extends AssignmentEdits {
  /** The request has its assignment, though not everything went well: nobody may assign it again. */
  private isAssigned = false;

  override startState() {
    return {
      ...choiceOf(undefined),
      duedate: formatDateToString(),
      duetime: getCurrentTime(),
      isInActiveChecked: false,
      includeAttachments: false,
      showInformationModal: false,
    };
  }

  async assign(): Promise<void> {
    const { duedate, duetime } = this.state;
    // Date and time are edited apart and joined into one due value here. The schedule and the
    // reason are fixed, not read from state.
    const form = { ...this.choice(), due: momentText(duedate, duetime), scheduled: null, reason: '' };
    // Set only when the call has ended: until then closeLoader goes by the attempt before, or by
    // false at the first.
    this.isAssigned = await this.addAssignmentMRApi(this.params.mrDetails, form);
  }
  /**
   * Once the request has its assignment, closing the window goes the same way as onDone, so the
   * form is not taken up again for a second one.
   */
  closeLoader(): void {
    if (this.isAssigned) this.closeLoaderSuccess();
    else this.closeSaving();
  }

  override render() {
    const { duedate, duetime, showInformationModal } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Assign To"
          subtitle={`MR# ${this.params.mrDetails.id}`}
          align="left"
          left="back"
          onLeft={this.prevScreen}
        />
        <FormPage footer={<BottomBar main={{ title: 'Assign', onPress: this.assign }} />}>
          <Fact title="Program/Site">{this.params.mrDetails.title}</Fact>
          <MomentField
            title="Due Date"
            date={duedate}
            time={duetime}
            latest={latestDay(undefined)}
            onDate={this.updateDateOfMrAssign}
            onTime={this.updateTimeOfMrAssign}
          />
          <AssigneeFields {...this.assigneeFields()} />
        </FormPage>
        <AlertModal visible={showInformationModal} onClose={this.closeNotice} />
        {this.saveWindow({
          window: ASSIGN_WINDOW,
          working: 'Saving Assignment',
          saysWhy: true,
          extra: <Notes isResult lines={this.vendorsToCall()} />,
          onDone: this.closeLoaderSuccess,
          onClose: this.closeLoader,
        })}
      </View>
    );
  }
}
