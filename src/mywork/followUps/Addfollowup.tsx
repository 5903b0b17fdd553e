/*
 * Collects a title, a description, staff and a due date, and saves them as a follow-up of one
 * alert. The fields write to the state, and save() gathers them into one form for saveFollowUp(),
 * along with openList() as the step to take afterwards. openList() leaves for the list if the form
 * is in front; otherwise it has the list loaded and leaves when the user returns to the form.
 */
import { View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { onReturn } from '../../core/navigation/onReturn';
import {
  Errormessagescomponent,
  Field,
  FieldRow,
  FormPage,
  layout,
  ScreenHeader,
  TextInput,
  TextInputMultiline,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import { DatePickerCalender } from '../DatePickerCalender';
import type { Assignee } from './followUp';

interface Params {
  ucId?: Id;
  /** Loads the list from which the form was opened. */
  returnApi?: () => void;
}

interface State {
  textName: string;
  description: string;
  selectedTags: readonly Assignee[];
}

/** Gives colleagues something to do about an alert. */
export default class Addfollowup extends API<ScreenProps<Params>, State> {
  /**
   * Without ucId this is '', which followUpProblem() turns down before it looks at any other
   * field.
   */
  private noticeId = this.params.ucId ?? '';
  /**
   * A plain field, as nothing drawn depends on it. openList() sets it and the return handler reads
   * it.
   */
  private isSaved = false;

  override startState() {
    return { textName: '', description: '', selectedTags: [], saveBtn: true };
  }
  override componentDidMount() {
    // Saved while another screen lay over it: the used form gives way now.
    this.atClose(onReturn(this.props.navigation, () => this.isSaved && this.openList()));
  }

  typeName(textName: string) {
    this.setState({ textName });
  }
  typeDescription(description: string) {
    this.setState({ description });
  }
  pickDate(date1: string) {
    this.setState({ date1 });
  }
  chooseAssignees() {
    this.selectAssignTo(this.state.selectedTags);
  }
  /**
   * Takes the whole new choice in place of the old one, so somebody removed in the picker is gone
   * here too.
   */
  selectedTagsFunction(selectedTags: readonly Assignee[]) {
    this.setState({ selectedTags });
  }

  save() {
    const { textName, description, selectedTags, date1, saveBtn } = this.state;
    // saveBtn is also the lock: a tap that finds it false ends here, so a form under way isn't
    // sent twice.
    if (!saveBtn) return;
    this.setState({ saveBtn: false });
    const form = { title: textName, description, dueDate: date1, assignees: selectedTags, alertId: this.noticeId };
    void this.saveFollowUp(form, this.openList);
  }
  /** Back to the open list, or to a new one in this form's place. Whoever has left meanwhile stays where they are. */
  private openList() {
    // Set before the focus check, because the branch for a covered form relies on the return
    // handler finding it true and calling openList() again.
    this.isSaved = true;
    // Navigating now would pull away the screen that the user is looking at, so only the list is
    // loaded.
    if (!this.props.navigation.isFocused()) return this.params.returnApi?.();
    this.props.navigation.popTo('AddFollowUpslist', { notiId: this.noticeId, resId: '' });
  }

  override render() {
    const { textName, description, selectedTags, date1, saveBtn, errormessageshow } = this.state;
    // With nobody chosen this is '', and the field shows its prompt.
    const names = selectedTags.map(({ name }) => name).join('; ');
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Add Follow Up"
          align="left"
          left="back"
          onLeft={this.prevScreen}
          right={{ title: 'Save', onPress: this.save, disabled: !saveBtn }}
        />
        <FormPage>
          <Errormessagescomponent errormessageshow={errormessageshow} />
          <Field title="Task Name">
            <TextInput placeholder="Task Name" value={textName} onChangeText={this.typeName} />
          </Field>
          <Field title="Description">
            <TextInputMultiline placeholder="Description" value={description} onChangeText={this.typeDescription} />
          </Field>
          <Field title="Assign To">
            <FieldRow
              label="Assign To"
              text={names || 'Select Some Option'}
              isPrompt={!names}
              lines={0}
              onPress={this.chooseAssignees}
            />
          </Field>
          <Field title="Due Date">
            <DatePickerCalender editable label="Due Date" dateValue={date1} onDateChange={this.pickDate} />
          </Field>
        </FormPage>
      </View>
    );
  }
}
