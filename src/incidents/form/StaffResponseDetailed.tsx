/*
 * Edits the detailed staff response on a screen of its own. The answers live in this screen's
 * state from the start: "Done" checks them, hands them back and leaves, while the back button
 * leaves without handing them over. The questions come from a table, and each drawing compares
 * them with the answers to decide which follow-ups to show. Every change goes through
 * updateStaffREsponseDetail.
 */
import { createRef, type ReactNode, Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { isEmpty } from '../../core/helpers';
import {
  Checkbox,
  DatePickerComponentWithPlaceHolder,
  FormPage,
  type FormPageHandle,
  layout,
  ScreenHeader,
  spacing,
  Text,
  TextInput,
  type,
} from '../../core/ui';
import { API } from '../API';
import { AnswerField } from './AnswerField';
import * as times from './dateBuilders';
import { RadioButton } from './RadioButton';
import type { StaffResponse } from './record';
import { ReportField } from './ReportField';
import {
  type FollowUp,
  isYes,
  missingFields,
  type Question,
  questions,
  type ResponseField,
} from './staffResponseQuestions';

interface Params {
  selectedResponse?: StaffResponse;
  /** What a "Yes" asks for has to be answered. */
  showstaffAdditionalResponseFields?: boolean;
  returnData: (key: 'staffResponseDetailed', response: StaffResponse) => void;
}
interface State {
  responseSelected: Partial<StaffResponse>;
  /** The date fields know the requirement by this name. */
  isIndianaIRFacility: boolean;
  /**
   * Stays false until "Done" is refused, so nobody sees errors before trying to finish. After
   * that, each message goes as soon as its own field is filled.
   */
  showRequiredMsg: boolean;
}

/** How staff responded: nine questions, and what each "Yes" asks for besides. */
export default class StaffResponseDetailed extends API<ScreenProps<Params>, State> {
  /**
   * Lets done bring the first missing field into view.
   */
  private page = createRef<FormPageHandle>();

  override startState() {
    // The given response must already have its fields as keys, even if their values are null: with
    // the empty default, updates find no key and change nothing. The caller's object is not
    // altered, since each update builds a new one.
    const { selectedResponse = {}, showstaffAdditionalResponseFields = false } = this.params;
    return {
      responseSelected: selectedResponse,
      isIndianaIRFacility: showstaffAdditionalResponseFields,
      showRequiredMsg: false,
    };
  }

  /** The record is whole from the start; a field that it lacks is not added. */
  updateStaffREsponseDetail(field: ResponseField, value: unknown): void {
    // Works from the latest state, so two updates in a row do not overwrite each other. What
    // counts is the key, not the value: { nurseTime: null } accepts a time, while {} comes back as
    // the same object.
    this.setState(({ responseSelected }) => ({
      responseSelected: Object.hasOwn(responseSelected, field)
        ? { ...responseSelected, [field]: value }
        : responseSelected,
    }));
  }
  /**
   * This and the setters below fix the field, for callers that have only a time or date to give.
   * The rule about lacking keys holds for them as well.
   */
  updateStaffREsponseDetailnurseTime(time: string): void {
    this.updateStaffREsponseDetail('nurseTime', time);
  }
  updateStaffREsponseDetailC911CallTime(time: string): void {
    this.updateStaffREsponseDetail('C911CallTime', time);
  }
  updateStaffREsponseDetailC911ArrivalTime(time: string): void {
    this.updateStaffREsponseDetail('C911ArrivalTime', time);
  }
  updateStaffREsponseDetailguardianCallTime(time: string): void {
    this.updateStaffREsponseDetail('guardianCallTime', time);
  }
  updateStaffREsponseDetailphyCalledTime(time: string): void {
    this.updateStaffREsponseDetail('phyCalledTime', time);
  }
  updateStaffREsponseDetailfireDepartmentCallTime(time: string): void {
    this.updateStaffREsponseDetail('fireDepartmentCallTime', time);
  }
  updateStaffREsponseDetailpolicemanlikeTime(time: string): void {
    this.updateStaffREsponseDetail('policemanlikeTime', time);
  }
  /**
   * Given to the date picker in followUp.
   */
  updateStaffREsponseDetailpolicemanlikeDate(date: string): void {
    this.updateStaffREsponseDetail('policemanlikeDate', date);
  }

  done(): void {
    const { responseSelected, isIndianaIRFacility } = this.state;
    // Only the first missing field matters here: from ['nurseTime', 'guardianCallTime'] it takes
    // 'nurseTime'. Where the follow-ups are not required the list is empty, and the response goes
    // back with its gaps.
    const [missing] = isIndianaIRFacility ? missingFields(responseSelected) : [];
    // The field is shown in the callback, after the state has been applied, so that the "Required"
    // messages are already drawn when the page moves.
    if (missing) return this.setState({ showRequiredMsg: true }, () => this.page.current?.showField(missing));
    // Handed back before leaving, while this screen is still the current one.
    this.handBack('staffResponseDetailed', responseSelected);
    this.prevScreen();
  }

  override render() {
    return (
      <View style={layout.screen}>
        <ScreenHeader
          align="left"
          left="back"
          onLeft={this.prevScreen}
          title="Staff Response"
          right={{ title: 'Done', onPress: this.done }}
        />
        <FormPage ref={this.page}>
          <Text style={type.body}>Staff Response at time of incident (Detailed)</Text>
          {questions.map((question) => this.question(question))}
        </FormPage>
      </View>
    );
  }

  /**
   * Draws one card. A press writes the answer alone: turning "Yes" into "No" hides the follow-ups
   * but keeps their values, and they reappear with the next "Yes". Labels serve as keys, so they
   * must differ within a question.
   */
  private question(question: Question): ReactNode {
    const { field, text, answers, followUps } = question;
    const { responseSelected: response } = this.state;
    return (
      <View key={field} style={styles.card}>
        <Text style={type.bodyStrong}>{text}</Text>
        <View role="radiogroup" aria-label={text} style={styles.answers}>
          {answers.map(({ label, value }) => (
            <RadioButton
              key={label}
              label={label}
              value={value}
              selected={response[field]}
              onPress={() => this.updateStaffREsponseDetail(field, value)}
            />
          ))}
        </View>
        {isYes(question, response) && (
          <>
            {followUps.map((one) => (
              <Fragment key={one.field}>{this.followUp(one)}</Fragment>
            ))}
            {field === 'physicainCalled' && this.orders()}
            {field === 'restrainstUsed' && this.injury()}
          </>
        )}
      </View>
    );
  }

  /**
   * Draws one follow-up by its kind. Without a placeholder the label stands in, and without a
   * limit every length passes, since no text is longer than Infinity. With a limit of 10, an
   * eleventh character leaves the old text in place.
   */
  private followUp({ field, label, kind, placeholder = label, limit = Infinity }: FollowUp): ReactNode {
    // Times are drawn by their own builders. A field of this kind without an entry in timeFields
    // draws nothing.
    if (kind === 'time') return timeFields[field]?.(this);
    const { responseSelected, isIndianaIRFacility, showRequiredMsg } = this.state;
    // The cast only informs the type checker, because the response also holds booleans. A lacking
    // field still gives undefined here.
    const value = responseSelected[field] as string | null;
    // The name is the same field that done passes to showField, so the two must stay equal for the
    // page to find it.
    const asked = {
      title: label,
      name: field,
      required: isIndianaIRFacility,
      error: showRequiredMsg && isEmpty(value) && 'Required',
    };
    // Title and setter are fixed to the law enforcement date, so this branch serves that one field
    // only.
    if (kind === 'date') {
      return (
        <ReportField {...asked}>
          <DatePickerComponentWithPlaceHolder
            title="Law Enforcement, Date"
            dateValue={value}
            onDateChange={this.updateStaffREsponseDetailpolicemanlikeDate}
          />
        </ReportField>
      );
    }
    return (
      <AnswerField
        {...asked}
        placeholder={placeholder}
        keyboardType={kind === 'phone' ? 'phone-pad' : undefined}
        isLong={kind === 'long'}
        autoCapitalize="none"
        autoCorrect={false}
        value={value}
        // What would be too long is refused as a whole: half a phone number helps nobody.
        onChange={(text) => text.length <= limit && this.updateStaffREsponseDetail(field, text)}
      />
    );
  }

  /** These two are never required. */
  private orders(): ReactNode {
    // The defaults cover undefined, not null. Unticking the box hides the text of the orders but
    // leaves it in the response.
    const { orderRecivied = false, whatOrders = '' } = this.state.responseSelected;
    return (
      <>
        <Checkbox
          title="Order receive?"
          checked={orderRecivied}
          onPress={() => this.updateStaffREsponseDetail('orderRecivied', !orderRecivied)}
        />
        {orderRecivied && (
          <TextInput
            placeholder="What were the order?"
            isLong
            autoCapitalize="none"
            autoCorrect={false}
            value={whatOrders}
            onChangeText={(text) => this.updateStaffREsponseDetail('whatOrders', text)}
          />
        )}
      </>
    );
  }
  private injury(): ReactNode {
    // May be true, false or not answered yet. The box is ticked for true alone, and the first
    // press on an unanswered one gives true.
    const { isInjured } = this.state.responseSelected;
    return (
      <Checkbox
        title="Was the client injured as a result of restraint?"
        checked={isInjured === true}
        onPress={() => this.updateStaffREsponseDetail('isInjured', !isInjured)}
      />
    );
  }
}

/**
 * Maps a field to the builder that draws it; each is called with the screen itself. It may stand
 * below the class because it is read only while drawing, when the module has long been loaded.
 */
const timeFields: Partial<Record<ResponseField, (screen: StaffResponseDetailed) => ReactNode>> = {
  nurseTime: times.nurseCallTime,
  C911CallTime: times.C911CallTime,
  C911ArrivalTime: times.C911ArrivalTime,
  guardianCallTime: times.guardianCallTime,
  phyCalledTime: times.phyCalledTime,
  fireDepartmentCallTime: times.fireDepartmentCallTime,
  policemanlikeTime: times.lawEnforcementArrivalTime,
};

const styles = StyleSheet.create({
  card: { ...layout.card, gap: spacing.md },
  answers: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg },
});
