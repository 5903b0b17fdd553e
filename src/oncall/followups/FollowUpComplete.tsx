/*
 * Records the completion of one existing task: the time, notes and the hours and minutes spent.
 * The task and its call come in as parameters; the inputs live in the form's state. Pressing Done
 * needs a time, builds the body from task and state, and gives submit the request, a test for
 * whether the task is already completed, and the notice to send.
 */
import { StyleSheet, View } from 'react-native';
import { writeKnownDate } from '../../core/datetime/format';
import {
  BottomBar,
  colors,
  Field,
  FormPage,
  layout,
  radius,
  ScreenHeader,
  spacing,
  Text,
  TextInput,
  TextInputMultiline,
  type,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { TimePickerComponent } from '../pickers/dateFields';
import { ON_CALL_LOG_API } from '../requests';
import type { CoreTask } from '../types';
import { completionBody, type CompletionForm, completionNotice, isCompletedWith, scheduleOf } from './task';
import { TaskForm } from './TaskForm';

interface Params {
  data: CoreTask;
  /**
   * Handed to submit beside the body, as the task is passed here without being asked for its call.
   */
  callId: Id;
}

/**
 * Drops whatever is not a digit and then keeps the first two: "1h 305" becomes "1305" and then
 * "13". The length is limited, not the value, so "75" stays.
 */
const digits = (text: string) => text.replace(/\D/g, '').slice(0, 2);

/** Says when a follow-up was done, and how long it took. */
export default class FollowUpComplete extends TaskForm<Params, CompletionForm> {
  override startState() {
    return { time: '', note: '', hour: '', minute: '', isChecked: false };
  }

  pickTime(time: string) {
    this.setState({ time });
  }
  typeNote(note: string) {
    this.setState({ note });
  }
  /**
   * The state holds the filtered text, and the input shows that state, so a letter typed here does
   * not stay in the field.
   */
  typeHours(hour: string) {
    this.setState({ hour: digits(hour) });
  }
  typeMinutes(minute: string) {
    this.setState({ minute: digits(minute) });
  }

  async complete() {
    this.setState({ isChecked: true });
    // Only the time is required; a time of nothing but spaces counts as missing. Notes, hours and
    // minutes can stay empty.
    if (!this.state.time.trim()) return;
    const { data: task, callId } = this.params;
    const body = completionBody(task, this.state);
    await this.submit({
      what: task.title,
      written: body.Notes,
      callId,
      body,
      send: () => ON_CALL_LOG_API.addMarkComplete(body),
      // The id picks out this task among others, and the notes that were sent must fit as well, so
      // a completion with other notes is not taken for this one.
      isDone: (one, sent) => one.service_Id === task.service_Id && isCompletedWith(one, sent.Notes),
      // Needs the task as well as the sent body, and runs without being waited for.
      tell: (sent) => void ON_CALL_LOG_API.sendNotification(completionNotice(task, sent)),
      success: 'Selected Task Completed Successfully',
    });
  }

  override render() {
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Complete Task" left="back" onLeft={this.prevScreen} />
        {this.form()}
        {this.saveWindow({ working: 'Completing Task' })}
      </View>
    );
  }
  private form() {
    const { time, note, hour, minute, isChecked } = this.state;
    const { data: task } = this.params;
    // A task may have no schedule, and then there is no due date to write.
    const due = scheduleOf(task)?.dueDate;
    return (
      <FormPage footer={<BottomBar main={{ title: 'Done', onPress: this.complete }} />}>
        <Field title="Task">
          <Text style={styles.fixed}>{task.title}</Text>
        </Field>
        <Field title="Due Date">
          <Text style={styles.fixed}>{writeKnownDate(due, 'MM/DD/YYYY hh:mm A')}</Text>
        </Field>
        <Field title="Time" error={isChecked && !time.trim() && 'Required'}>
          <TimePickerComponent
            title="Time"
            placeholder="Select Time"
            isFutureTimeAllow
            isPastTimeAllow
            dateValue={time}
            onDateChange={this.pickTime}
          />
        </Field>
        <Field title="Notes">
          <TextInputMultiline placeholder="Notes" value={note} onChangeText={this.typeNote} />
        </Field>
        <Field title="Time Taken">
          <View style={styles.taken}>
            {(['hour', 'minute'] as const).map((part) => (
              <View key={part} style={styles.part}>
                <TextInput
                  placeholder={part === 'hour' ? 'Hrs' : 'Min'}
                  keyboardType="number-pad"
                  returnKeyType="done"
                  value={part === 'hour' ? hour : minute}
                  onChangeText={part === 'hour' ? this.typeHours : this.typeMinutes}
                />
              </View>
            ))}
          </View>
        </Field>
      </FormPage>
    );
  }
}

/**
 * The fixed style is for values that can't be edited here. Its overflow setting matters on iOS,
 * where a Text's background is otherwise not clipped to the rounded corners. Both parts of the
 * time taken share the row equally.
 */
const styles = StyleSheet.create({
  fixed: {
    ...type.body,
    padding: spacing.md,
    borderRadius: radius.sm,
    overflow: 'hidden',
    backgroundColor: colors.border,
  },
  taken: { flexDirection: 'row', gap: spacing.md },
  part: { flex: 1 },
});
