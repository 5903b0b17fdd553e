/*
 * Collects a task's title, description, roles, staff and due date, and sends them as one
 * follow-up. Each input writes to the form's state, from which both the errors and the body are
 * made. Pressing Add checks that state first and then gives submit everything it needs: the
 * request, a test that recognises the stored task, and the notice to send.
 */
import { View } from 'react-native';
import { dateText } from '../../core/datetime/format';
import type { RoleRecord, StaffShort } from '../../core/types/people';
import { BottomBar, Field, FormPage, layout, ScreenHeader, TextInput, TextInputMultiline } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { DatePickerComponent } from '../pickers/dateFields';
import { ON_CALL_LOG_API } from '../requests';
import { StaffDropDown, StaffRoles } from './assigneePickers';
import { followUpBody, followUpErrors, type FollowUpForm, followUpNotice, scheduleOf, staffOfRoles } from './task';
import { TaskForm } from './TaskForm';

interface Params {
  /** The call's id. */
  data: Id;
  /** The tasks that it had before: the same can be handed to several people one by one. */
  known?: readonly Id[];
}

/** Gives people or roles something to do about a call. */
export default class AddOCLFollowUp extends TaskForm<Params, FollowUpForm> {
  override startState() {
    return { task: '', description: '', assignedRole: [], assignedUser: [], date: '', isChecked: false };
  }

  typeTask(task: string) {
    this.setState({ task });
  }
  typeDescription(description: string) {
    this.setState({ description });
  }
  chooseRoles(assignedRole: RoleRecord[]) {
    // Roles and staff change in one update, because the chosen staff are worked out again from the
    // new roles. The updater function makes sure that this starts from the latest staff.
    this.setState(({ assignedUser }) => ({ assignedRole, assignedUser: staffOfRoles(assignedUser, assignedRole) }));
  }
  chooseStaff(assignedUser: StaffShort[]) {
    this.setState({ assignedUser });
  }
  pickDate(date: string) {
    this.setState({ date });
  }

  async add() {
    // Set before the check, so that a refused press also makes the errors visible.
    this.setState({ isChecked: true });
    if (Object.keys(followUpErrors(this.state)).length > 0) return;
    const { data: callId, known } = this.params;
    const body = followUpBody(callId, this.state);
    await this.submit({
      what: body.title,
      written: body.description,
      callId,
      body,
      send: () => ON_CALL_LOG_API.addFollowUp(body, this.path),
      // A task counts as the one just sent if its title, description and due date agree and it was
      // not there before. Without the known ids, the same task given earlier to somebody else
      // would match too. When no ids were passed, the other three tests decide alone.
      isDone: (task, { title, description, duedate }) =>
        !known?.includes(task.service_Id) &&
        task.title === title &&
        task.description === description &&
        dateText(scheduleOf(task)?.dueDate) === dateText(duedate),
      // Works from the body handed back as sent, not from the form, and its result is not waited
      // for.
      tell: (sent) => void ON_CALL_LOG_API.sendNotificationForAddFollowUp(followUpNotice(sent)),
      success: 'New Task Added Successfully',
    });
  }

  override render() {
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Add Follow Up Action/Task" left="back" onLeft={this.prevScreen} />
        {this.form()}
        {this.saveWindow({ working: 'Adding Task' })}
      </View>
    );
  }
  private form() {
    const { task, description, assignedRole, assignedUser, date, isChecked } = this.state;
    // Nothing is marked until Add was pressed once. After that the errors are worked out at each
    // render, so a mark goes as soon as its field is right.
    const errors = isChecked ? followUpErrors(this.state) : {};
    return (
      <FormPage footer={<BottomBar main={{ title: 'Add', onPress: this.add }} />}>
        <Field title="Task" error={errors.task}>
          <TextInput placeholder="Task Title" returnKeyType="done" value={task} onChangeText={this.typeTask} />
        </Field>
        <Field title="Description" error={errors.description}>
          <TextInputMultiline placeholder="Description" value={description} onChangeText={this.typeDescription} />
        </Field>
        <Field title="Assigned Role">
          <StaffRoles staffRoles={assignedRole} selectedStaffUpdate={this.chooseRoles} />
        </Field>
        <Field title="Assigned User" error={errors.assignedUser}>
          <StaffDropDown staff={assignedUser} selectedRoles={assignedRole} selectedStaffUpdate={this.chooseStaff} />
        </Field>
        <Field title="Due Date" error={errors.date}>
          <DatePickerComponent
            title="Due Date"
            placeholder="Select Date"
            dateValue={date}
            onDateChange={this.pickDate}
          />
        </Field>
      </FormPage>
    );
  }
}
