import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadedLists, type Lists, type WantedLists as Wanted } from '../core/loadedLists';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { FundingStream } from '../core/types/agency';
import { Button, colors, FormPage, radius, spacing, Text, type } from '../core/ui';
import { PATIENCE } from '../core/wait';
import { inTime } from './API';
import { type Choices, enteredTime, idOf, type Punch } from './bodies';
import { UserLocation } from './CardFacts';
import { Comments } from './Comments';
import { isLaterCard } from './dates';
import { isClockInAllowed } from './previousPeriod';
import { emptyPunch, PunchForm, type Refused } from './PunchForm';
import { PunchTimes } from './PunchTimes';
import { SuccessMessageCIO } from './SuccessMessageCIO';
import type {
  ClockInRequest,
  IndividualOption,
  IndividualSettingRecord,
  JobCodeRecord,
  TimeCardRecord,
  TrainingCodeRecord,
} from './types';

/** The lists that the pickers offer, and the settings that say which pickers there are. */
interface Rows {
  programs: ProgramTreeNode;
  jobCodes: JobCodeRecord;
  settings: IndividualSettingRecord;
  individuals: IndividualOption;
  fundingStreams: FundingStream;
  trainings: TrainingCodeRecord;
}
type ListName = keyof Rows;

export type WantedLists = Wanted<Rows>;

type FieldName = 'program' | 'jobCode' | 'individual' | 'fundingStream' | 'training';

interface State extends Choices {
  lists: Lists<Rows>;
  /** The field that says "Required". */
  missing?: FieldName;
  /** The rights should have been there by now. */
  isLate: boolean;
  /** The last job code chosen. The date and time fields keep to it when the form has dropped it. */
  timesBy?: JobCodeRecord;
}

const noChoices = {
  selectedLocation: undefined,
  selectedJobCode: undefined,
  selectedIndividual: undefined,
  selectedFunding: undefined,
  selectedTraining: undefined,
  titleType: 'General',
  missing: undefined,
} satisfies Partial<State>;

/** Loaded anew with the form. The settings stay: without them nobody would be asked for a required individual. */
const PICKED_FROM: ListName[] = ['programs', 'jobCodes', 'individuals', 'fundingStreams', 'trainings'];

/** A tab on which staff clock in: the time, what it is for, and the button. */
export abstract class ClockInForm extends PunchForm<object, State> {
  protected readonly doing = 'clocked in';
  /** Nobody clocks in here before the rights are known. */
  protected readonly awaitsRights: boolean = true;
  private lists = new LoadedLists<Rows>((lists) => new Promise<void>((done) => this.setState({ lists }, done)));

  /** What the chosen entries ask for now. */
  protected abstract wantedLists(): WantedLists;
  protected abstract findMissing(): FieldName | Refused | undefined;
  protected abstract body(punch: Punch): ClockInRequest;
  protected abstract pickers(): ReactNode;

  override startState() {
    return { ...emptyPunch, ...noChoices, lists: {}, isLate: false, timesBy: undefined };
  }

  override componentDidMount() {
    super.componentDidMount();
    this.loadWanted();
    this.after(PATIENCE, () => this.setState({ isLate: true }));
  }
  override componentDidUpdate() {
    this.loadWanted();
  }

  private loadWanted() {
    this.lists.load(this.wantedLists());
  }
  /** Ends when the list is there, or could not be had. */
  protected listEnded(name: ListName): Promise<unknown> {
    return inTime(this.lists.ended(name));
  }

  // Choices

  protected get jobCode() {
    return this.state.timesBy;
  }
  protected get isCommentRequired() {
    return this.isTimeSheetOpen && this.state.selectedJobCode?.cioCommentsRequired === true;
  }

  protected override get workIds() {
    const { selectedLocation, selectedJobCode, selectedIndividual, selectedFunding, selectedTraining } = this.state;
    return [selectedLocation, selectedJobCode, selectedIndividual, selectedFunding, selectedTraining].map(idOf);
  }

  onProgramChange(selectedLocation: ProgramTreeNode): void {
    this.lists.forget();
    this.setState({ selectedLocation });
  }
  /** Whether the chosen date and time may stay with another job code; else the server's stand again. */
  protected keepsTime(jobCode: JobCodeRecord): boolean {
    return jobCode.isPastTimeAllow === true && jobCode.isFutureTimeAllow === true;
  }
  onJobCodeChange(selectedJobCode: JobCodeRecord): void {
    this.setState({ selectedJobCode, timesBy: selectedJobCode });
    if (!this.keepsTime(selectedJobCode)) this.update({ date: undefined, time: undefined });
  }

  protected reload() {
    this.lists.forget();
    this.lists.forget(PICKED_FROM);
    this.setState({ ...noChoices, timesBy: undefined });
  }

  // Clocking in

  clockIn(): void {
    void this.punch();
  }
  protected ready(): Promise<unknown> {
    return Promise.resolve();
  }
  protected findProblem(punch: Punch): Refused | undefined {
    if (this.lacksPosition(punch)) return {};
    const missing = this.findMissing();
    if (typeof missing === 'object') return missing;
    this.setState({ missing });
    return missing || this.lacksComment(punch) ? {} : undefined;
  }
  /** What kept somebody from clocking in may be a list that didn't come. */
  override closeLoader(): Promise<void> {
    this.lists.loadFailed();
    return super.closeLoader();
  }
  protected checkOverlap(entered: string) {
    return this.checkIsOverlapping(this.loginUserInfo.loginId!, entered);
  }
  protected record(punch: Punch) {
    return this.clockInStaff(this.body(punch));
  }
  /** The view of the clock-out shows the rest; the comment would be lost. */
  protected async recover(punch: Punch) {
    const { comment } = punch;
    if (!comment.trim()) return;
    const card = await this.getTimeCardByStaffId(this.loginUserInfo.loginId);
    if (card && card !== 403 && card.id > 0 && !isLaterCard(card.clockInDate, enteredTime(punch)))
      await this.saveOnlyComment('cio', card.id, '', comment);
  }
  protected finish(punched: TimeCardRecord) {
    this.update({ punched });
  }

  /** Why the button is not there. */
  protected notice(): string | undefined {
    if (!this.props.permissionsPassed) {
      return this.awaitsRights && this.state.isLate
        ? 'Your rights are not loaded yet. Pull down to try again.'
        : undefined;
    }
    const isAllowed = isClockInAllowed(this.enteredDate, this.now, this.loginUserInfo, this.holds);
    return isAllowed ? undefined : 'You are not allowed to clock in in previous pay period.';
  }

  override render() {
    const { refreshing, comment, commentError, punched } = this.state;
    const { locationDefaults, refreshLocation, isBusy, isTimeLoading, permissionsPassed } = this.props;
    const notice = this.notice();
    const isWaiting = isBusy || isTimeLoading || (this.awaitsRights && !permissionsPassed);
    return (
      <>
        {this.messageBox()}
        <FormPage refresh={{ refreshing, onRefresh: this._onRefresh }}>
          <View style={styles.form}>
            <UserLocation locationDefaults={locationDefaults} refreshLocation={refreshLocation} />
            {!refreshing && (
              <>
                <PunchTimes
                  {...this.entered}
                  rules={this.timeRules}
                  onDateChange={this.onDateChange}
                  onTimeChange={this.onTimeChange}
                />
                {this.pickers()}
                {this.isTimeSheetOpen && (
                  <Comments value={comment} isMissing={commentError} onChange={this.onCommentChange} />
                )}
                {notice ? (
                  <Text role="alert" style={styles.notice}>
                    {notice}
                  </Text>
                ) : (
                  <Button title="Clock In" loading={isWaiting} onPress={this.clockIn} />
                )}
              </>
            )}
          </View>
        </FormPage>
        <SuccessMessageCIO data={punched} onClose={this.leave} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg },
  notice: {
    ...type.bodyStrong,
    padding: spacing.md,
    borderRadius: radius.md,
    textAlign: 'center',
    color: colors.danger,
    backgroundColor: colors.dangerSoft,
  },
});
