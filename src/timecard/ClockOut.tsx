/*
 * Loads the logged-in person's open time card, lets them fill in the checklist that belongs to it,
 * and records the clock-out. The card comes first, because the job code and the checklist are both
 * looked up by its ids, and the later steps read clockInDetail as present. Forms are filled in on
 * the ChecklistForm screen and come back through saveCustomForm, which queues the saves of one
 * form behind each other. Pressing the button starts the inherited punch, for which this class
 * supplies the waiting, the checks, the request and what follows success or a lost answer.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { APP, FB_LINKED_MODULES } from '../core/constants';
import { tidyText } from '../core/names';
import {
  Button,
  colors,
  FormPage,
  Icon,
  layout,
  Loader,
  Loadercomponent,
  radius,
  spacing,
  Text,
  toast,
  type,
} from '../core/ui';
import { inTime } from './API';
import { clockOutBody, enteredTime, type Punch } from './bodies';
import { CardFact, factsCard, TimeFact, UserAvatar, UserLocation } from './CardFacts';
import { findItemByFormId, mergeFormStatus, validateAllRequiredForms, withoutRepeats } from './checklists';
import { Comments } from './Comments';
import {
  compareDateTime,
  convertDateTimeTo24HourFormat,
  formatDateTimeToString,
  getDateFormat,
  timeDifference,
  timeDifferenceHours,
} from './dates';
import { isSystemOwner } from './previousPeriod';
import { emptyPunch, PunchForm, type Refused } from './PunchForm';
import { PunchTimes } from './PunchTimes';
import { SuccessMessageCIO } from './SuccessMessageCIO';
import type { ClockOutFormEntry, FormValues, JobCodeRecord, TimeCardRecord } from './types';

interface State {
  /** The open time card. */
  clockInDetail?: TimeCardRecord;
  isCardLoading: boolean;
  /**
   * Undefined while the job codes load and also when the card's code is not among them; the job
   * code then requires no comment.
   */
  selectedJobCode?: JobCodeRecord;
  clockOutConfigDetail: ClockOutFormEntry[];
  /** The checklist asks for a comment, whatever the job code says. */
  isChecklistCommented: boolean;
  /** What was entered into each form on this visit, saved or not. */
  submittedFormList: (FormValues & { formId: number })[];
  /**
   * Covers the page while a form's definition is fetched, so that no second link can be tapped
   * meanwhile.
   */
  isFormLoading: boolean;
}

const moduleId = FB_LINKED_MODULES[137];

/** Ends the open time card, once its checklist is filled in. */
export class ClockOut extends PunchForm<object, State> {
  protected readonly doing = 'clocked out';
  protected override readonly staysOn = true;
  /** Ends when the checklist and the job code have answered. */
  private rulesLoaded: Promise<unknown> = Promise.resolve();
  /** The last save of each form: the next one waits for it. */
  private saves = new Map<number, Promise<void>>();
  /** The forms that the server has taken on this visit. */
  private savedForms = new Set<number>();

  override startState() {
    return {
      ...emptyPunch,
      isCardLoading: true,
      clockOutConfigDetail: [],
      isChecklistCommented: false,
      submittedFormList: [],
      isFormLoading: false,
    };
  }

  override componentDidMount() {
    super.componentDidMount();
    this.after(500, this.getTimeCard);
  }

  protected get jobCode() {
    return this.state.selectedJobCode;
  }
  protected get isCommentRequired() {
    // Either source is enough, and neither can lift what the other demands. Unlike at clock-in,
    // the time sheet module plays no part, which fits form() drawing the comment field in either
    // case.
    return this.state.isChecklistCommented || this.state.selectedJobCode?.cioCommentsRequired === true;
  }

  // The open time card

  async getTimeCard(): Promise<void> {
    const card = await this.getTimeCardByStaffId(this.loginUserInfo.loginId);
    // Written as a negated comparison so that an absent id is refused too: undefined > 0 is false,
    // but undefined <= 0 would be false as well and let it through. After a failure clockInDetail
    // stays undefined, so the form isn't drawn, and pulling down tries again.
    if (!card || card === 403 || !(card.id > 0)) {
      return this.setState({ isCardLoading: false, errorMessage: 'Something went wrong!' });
    }
    // Set before the state that brings up the form. Otherwise a quick press could find the already
    // resolved initial promise in ready() and be judged without the rules. The two requests run
    // side by side and are not awaited here, so the card shows without them.
    this.rulesLoaded = Promise.all([this.getFormListByMatchingCriteria(card), this.getJobCode(card)]);
    this.setState({ isCardLoading: false, clockInDetail: card });
  }
  private async getJobCode({ attendanceType, locationId, jobCodeId }: TimeCardRecord) {
    // Only regular work narrows the job codes to the card's program; for other attendance types
    // the codes are asked for without one.
    const program = attendanceType === 'RegularWork' ? locationId : undefined;
    const codes = await this.getJobCodeByStaffId(this.loginUserInfo.loginId, program);
    await this.merged({ selectedJobCode: codes?.find(({ id }) => id === jobCodeId) });
  }
  private async getFormListByMatchingCriteria(card: TimeCardRecord) {
    const checklist = await this.loadChecklist(card);
    if (checklist) await this.merged(checklist);
  }
  /**
   * Returns the checklist without putting it into state, because isThereNow needs a fresh copy to
   * compare with the one on the screen. Undefined stands for an answer that can't be used, and the
   * caller then leaves the state alone.
   */
  private async loadChecklist(card: TimeCardRecord) {
    const { jobCodeId, locationId: programId, fsId: fundingStreamId, residentId: individualId, roleId } = card;
    const config = await this.getClocklistform({ jobCodeId, programId, fundingStreamId, individualId, roleId });
    if (!config || config === 403 || !Array.isArray(config.clockOutForms)) return undefined;
    // Empty entries are dropped first, since the code after this reads formId from each one.
    // CheckList also uses formId as its key, so a form may be listed only once.
    return {
      clockOutConfigDetail: withoutRepeats(config.clockOutForms.filter(Boolean)),
      isChecklistCommented: config.isCommentRequired === true,
    };
  }
  /**
   * Resolves once React has applied the change. That makes rulesLoaded end with the rules in
   * state, where findProblem reads them, and not merely with the answers received.
   */
  private merged(change: Partial<State>): Promise<void> {
    return new Promise((done) => this.setState(change as State, done));
  }

  protected reload() {
    // A card that is already there is kept, along with its checklist and what was saved into it;
    // only a failed load is repeated.
    return this.state.clockInDetail ? undefined : inTime(this.getTimeCard());
  }

  // Checklist

  async handleLinkPress(form: ClockOutFormEntry): Promise<void> {
    const { formId, formName } = form;
    // Present here because the links are drawn by form(), which render calls only with a card.
    const attId = this.state.clockInDetail!.id;
    this.setState({ isFormLoading: true });
    const body = { formId, attId, moduleId, taskId: 0, scheduleId: 0, taskDate: '', markDoneOption: 0 } as const;
    const formDataReponse = await inTime(this.getCustomFormData(body));
    this.setState({ isFormLoading: false });
    if (!formDataReponse || formDataReponse === 403) return toast(`${formName} could not be opened.`);
    // The answer may arrive after the person has moved to another screen, and the form must not
    // open on top of that one.
    if (!this.props.navigation.isFocused()) return;
    // The "?? undefined" matters: ChecklistForm tells an earlier entry by comparing with
    // undefined, so a null from the lookup would pass for one.
    this.go('ChecklistForm', {
      formName,
      formDataReponse,
      submittedFormData: findItemByFormId(this.state.submittedFormList, formId) ?? undefined,
      returnData: (values: FormValues) => this.saveCustomForm(form, values),
    });
  }

  /** The values are held whatever becomes of the save, and fill the form when it is opened again. */
  saveCustomForm(form: ClockOutFormEntry, values: FormValues): void {
    const { formId } = form;
    // Replaces the earlier entry of the same form and puts the new one last: with forms 4 and 7
    // held, entering 4 again gives 7, 4. The formId is spread in after the values, so a field of
    // that name can't overwrite it.
    this.setState(({ submittedFormList }) => ({
      submittedFormList: [...submittedFormList.filter((one) => one.formId !== formId), { ...values, formId }],
    }));
    // The previous promise is read before the new one takes its place in the map. As each save
    // awaits its predecessor, waiting for the latest one covers the whole chain of that form.
    this.saves.set(formId, this.sendForm(form, values, this.saves.get(formId)));
  }
  private async sendForm({ formId, formName }: ClockOutFormEntry, values: FormValues, before?: Promise<void>) {
    // The session is noted before the wait for the earlier save and compared after it, so entries
    // don't go out under a session that began meanwhile.
    const isThisSession = await this.thisSession();
    await before;
    if (!(await isThisSession())) return;
    const moduleFormData = { __attId: this.state.clockInDetail!.id, __status: false, __taskId: 0 } as const;
    const body = { formId, moduleId, data: { ...values, submit: true }, moduleFormData };
    // The one place where an answer is judged: empty or 403 is a refusal, anything else marks the
    // form as saved. It also serves the check after a lost answer, which passes in plain true or
    // false.
    const take = (answer: unknown) => {
      if (!answer || answer === 403) return false;
      this.markSaved(formId);
      return true;
    };
    // Looked up only after the earlier save has ended, so its success counts. Form 12 goes out
    // with 0 the first time and with 12 once a save on this visit was taken; if the first one
    // failed, the next goes out with 0 again.
    const sending = this.saveCustomFormData(body, this.savedForms.has(formId) ? formId : 0);
    const answer = await inTime(sending, take);
    // Only undefined is treated as a lost answer that may still have been carried out. Null or 403
    // is an answer, so the checklist isn't asked and the failure is told at once.
    const mayBeThere = answer === undefined && (await isThisSession());
    if (!take(answer) && !take(mayBeThere && (await this.isThereNow(formId)))) toast(`${formName} could not be saved.`);
  }
  /** After a lost answer: sent again as new, the form would be there twice. Saved before, the checklist can't tell. */
  private async isThereNow(formId: number): Promise<boolean> {
    const isSaved = (forms: ClockOutFormEntry[] = []) =>
      forms.some((one) => one.formId === formId && one.formSubmited === true);
    // A form already marked as submitted proves nothing about this save, so the result is false
    // and the person is told that it failed. If form 12 is unmarked here but submitted in the
    // fresh checklist, the lost save did arrive.
    if (isSaved(this.state.clockOutConfigDetail)) return false;
    return isSaved((await inTime(this.loadChecklist(this.state.clockInDetail!)))?.clockOutConfigDetail);
  }
  private markSaved(formId: number) {
    // Saved forms are noted twice for different uses: the set decides which id the next save
    // sends, while formSubmited in state draws the check mark and satisfies the check for required
    // forms.
    this.savedForms.add(formId);
    this.setState(({ clockOutConfigDetail }) => ({
      clockOutConfigDetail: clockOutConfigDetail.map((one) =>
        one.formId === formId ? { ...one, formSubmited: true } : one,
      ),
    }));
    toast('Record saved successfully');
  }
  private get selectedFormList() {
    return this.state.clockOutConfigDetail.filter(({ formSubmited }) => formSubmited);
  }
  protected override followUp() {
    const { clockOutConfigDetail, clockInDetail } = this.state;
    // Not awaited, so neither a slow answer nor a failure here holds up the clock-out.
    void this.saveTimeEntryFormsAPI(mergeFormStatus(this.selectedFormList, clockOutConfigDetail, clockInDetail!.id));
  }

  // Clocking out

  /** The right to submit together with the clock-out. */
  private get maySubmit() {
    return this.holds(APP.SUBMIT_TIME_CARD_THROUGH_CLOCK_OUT);
  }

  submitClockOut(): void {
    void this.punch();
  }
  /** A form that was just submitted is not missing. */
  protected ready() {
    // The saves are collected at the moment of the call. A failed save is no error here: sendForm
    // has shown its message, and the form, still unmarked, is then caught by findProblem if it is
    // required.
    return inTime(Promise.all([this.rulesLoaded, ...this.saves.values()]));
  }
  protected findProblem(punch: Punch): Refused | undefined {
    const { clockOutConfigDetail, clockInDetail } = this.state;
    // Required forms come first, then position and comment, then the order of the times, and the
    // first problem found ends the search. An empty object still refuses, only without a message
    // of its own; undefined lets the clock-out go on.
    const { missingForms } = validateAllRequiredForms(clockOutConfigDetail, this.selectedFormList);
    if (missingForms.length > 0) {
      const names = missingForms.map(({ formName }) => formName).join(', ');
      return { message: `Please complete the required form(s): ${names}` };
    }
    if (this.lacksPosition(punch) || this.lacksComment(punch)) return {};
    // Mind the sign: a negative result is read as the second date lying before the first, the
    // reverse of a usual comparator. The entered time is turned into 24-hour form before the
    // comparison, and a result of 0 passes.
    const isEarlier =
      compareDateTime(clockInDetail?.clockInDate, convertDateTimeTo24HourFormat(enteredTime(punch))) < 0;
    return isEarlier ? { message: 'Clock Out Date should be greater than Clock In Date.' } : undefined;
  }
  protected checkOverlap(entered: string) {
    // Clock-in passes a single time, whereas here the span from the recorded clock-in to the
    // entered time is tested, together with the id of the card it belongs to.
    const { id, clockInDate } = this.state.clockInDetail!;
    return this.checkIsOverlapping(this.loginUserInfo.loginId!, formatDateTimeToString(clockInDate), id, entered);
  }
  protected record(punch: Punch) {
    // The last argument uses the same condition as the button title "Clock Out & Submit" in
    // form(). The two must change together, or the button would promise something else than is
    // sent.
    return this.clockOutStaff(clockOutBody(this.state.clockInDetail!, punch, this.isTimeSheetOpen && this.maySubmit));
  }
  /** When it was recorded, and how long the work was, only the lost answer knew. */
  protected recover(punch: Punch) {
    // Takes the same way as a recorded clock-out. Both values are emptied explicitly so that
    // nothing held by the open card can pass for the recorded result.
    return this.succeed({ ...this.state.clockInDetail!, clockOutDate: undefined, totalTime: undefined }, punch);
  }
  protected finish(card: TimeCardRecord) {
    // With the time sheet module open the result is the message, because submitting was already
    // part of the request. With it closed, a system owner or somebody with the right goes on to
    // ClockOutSubmit, and others get the message.
    const isSubmitted = !this.isTimeSheetOpen && (isSystemOwner(this.loginUserInfo) || this.maySubmit);
    // Nothing leads back to the clock-out of a closed time card.
    if (isSubmitted) this.props.navigation.replace('ClockOutSubmit', { clockOutDetail: card });
    else this.update({ punched: card });
  }

  override render() {
    // If the card could not be loaded, the avatar and location are still drawn inside the page,
    // which keeps the pull to refresh within reach.
    const { isCardLoading, isFormLoading, clockInDetail, refreshing, punched } = this.state;
    const { locationDefaults, refreshLocation } = this.props;
    return (
      <>
        {this.messageBox()}
        {isCardLoading ? (
          <Loadercomponent showLoaderOverall />
        ) : (
          <FormPage refresh={{ refreshing, onRefresh: this._onRefresh }}>
            <View style={styles.form}>
              <UserAvatar />
              <UserLocation locationDefaults={locationDefaults} refreshLocation={refreshLocation} />
              {clockInDetail && !refreshing && this.form(clockInDetail)}
            </View>
          </FormPage>
        )}
        {isFormLoading && (
          <View style={styles.cover}>
            <Loader />
          </View>
        )}
        <SuccessMessageCIO type="clockOut" data={punched} onClose={this.leave} />
      </>
    );
  }

  private form(card: TimeCardRecord) {
    const { clockOutConfigDetail, comment, commentError } = this.state;
    const span = [
      getDateFormat(card.clockInDate, 'YYYY-MM-DD HH:mm'),
      getDateFormat(enteredTime(this.entered), 'MM/DD/YYYY hh:mm A'),
    ] as const;
    // An absent or zero maximum means no limit. With a limit of 12, a span from 08:00 to 21:00 is
    // 13 hours, and the note takes the place of the button. findProblem doesn't test the length,
    // so leaving out the button is what stops such a clock-out here.
    const longest = this.loginUserInfo.maxAllowedCIOHours ?? 0;
    const isTooLong = longest > 0 && timeDifferenceHours(...span) > longest;
    return (
      <>
        <CardDetails card={card} />
        {clockOutConfigDetail.length > 0 && <CheckList forms={clockOutConfigDetail} onOpen={this.handleLinkPress} />}
        <Text style={type.heading}>Clock Out</Text>
        <PunchTimes
          {...this.entered}
          rules={this.timeRules}
          onDateChange={this.onDateChange}
          onTimeChange={this.onTimeChange}
        />
        <Text style={styles.duration}>Total Duration: {timeDifference(...span)}.</Text>
        <Comments value={comment} isMissing={commentError} onChange={this.onCommentChange} />
        {isTooLong ? (
          <View role="alert" style={styles.note}>
            <Text style={styles.noteTitle}>Note</Text>
            <Text style={styles.noteText}>
              Your work duration is more than allowed maximum {longest} hours, Please select correct time.
            </Text>
          </View>
        ) : (
          <Button
            title={this.isTimeSheetOpen && this.maySubmit ? 'Clock Out & Submit' : 'Clock Out'}
            loading={this.props.isBusy || this.props.isTimeLoading}
            onPress={this.submitClockOut}
          />
        )}
      </>
    );
  }
}

/**
 * Rows without a value vanish by themselves through CardFact, so one list serves regular work and
 * training alike. The clock-in row is the exception and keeps its heading.
 */
const CardDetails = ({ card }: { card: TimeCardRecord }) => (
  <View style={styles.facts}>
    <TimeFact title="Clock In" time={card.clockInDate} />
    <CardFact icon="edit" title="Program">
      {card.programTitle}
    </CardFact>
    <CardFact icon="briefcase" title="Job Code">
      {card.jobCodeTitle}
    </CardFact>
    <CardFact icon="user" title="Resident Name">
      {card.residentName}
    </CardFact>
    <CardFact icon="money" title="Funding Stream">
      {tidyText(card.fundingStreamTitle)}
    </CardFact>
    <CardFact icon="graduation-cap" title="Training Title">
      {card.trainingName}
    </CardFact>
  </View>
);

interface CheckListProps {
  forms: ClockOutFormEntry[];
  onOpen: (form: ClockOutFormEntry) => void;
}

/**
 * A saved form stays a link, so it can be opened and submitted again; the check mark only reports
 * formSubmited.
 */
const CheckList = ({ forms, onOpen }: CheckListProps) => (
  <View style={styles.card}>
    <Text style={styles.cardTitle}>CheckList</Text>
    {forms.map((form) => (
      <Pressable key={form.formId} accessibilityRole="link" onPress={() => onOpen(form)} style={styles.link}>
        <Text style={styles.linkText}>{form.formName}</Text>
        {form.formSubmited && <Icon name="check-circle" color={colors.success} accessibilityLabel="Saved" />}
      </Pressable>
    ))}
  </View>
);

/**
 * The facts use factsCard because their rows bring their own padding and rules, while the
 * checklist relies on the padding of the ordinary card.
 */
const styles = StyleSheet.create({
  form: { gap: spacing.lg },
  card: layout.card,
  facts: factsCard,
  cardTitle: type.heading,
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  linkText: { ...type.body, color: colors.accent, textDecorationLine: 'underline' },
  /** The page below keeps its place. */
  cover: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: colors.surface },
  duration: type.bodyStrong,
  note: { gap: spacing.xs, padding: spacing.md, borderRadius: radius.md, backgroundColor: colors.dangerSoft },
  noteTitle: { ...type.heading, color: colors.danger },
  noteText: { ...type.body, color: colors.danger },
});
