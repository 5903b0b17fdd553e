import type { RightsTable } from '../base/rightsRules';
import type { Change, Mapped } from '../base/screenBase';
import type { LocationDefaults, ScreenState } from '../base/screenState';
import { APP, TYPE } from '../core/constants';
import type { Unanswered } from '../core/http/unanswered';
import { readDate, writeDate } from '../core/datetime';
import { getloggedInUserToken } from '../core/storage/records';
import { colors, Loaderwithmsgcomponent, showMessage, toast } from '../core/ui';
import { API, inTime } from './API';
import { enteredTime, type Punch } from './bodies';
import { convertDateTimeTo24HourFormat, formatDateStringToDate, isOfYesterday } from './dates';
import { isSystemOwner } from './previousPeriod';
import { notePunch } from './sentPunch';
import type { TimeRules } from './timeRules';
import type { JobCodeRecord, PayPeriodRecord, TimeCardRecord } from './types';

/** What the time-card screen loads once and hands to its forms. */
export interface TimeCardInputs {
  /** The location's date and time as last loaded, in the server's words. */
  dateTime: string;
  /** That time is asked for again. */
  isTimeLoading: boolean;
  /** How often somebody was long away. What was picked before no longer counts. */
  absences: number;
  permissionsPassed?: boolean;
  permArrInfo?: RightsTable;
  preventOverlapping: boolean;
  currentPayPeriod: PayPeriodRecord;
  locationDefaults: LocationDefaults;
  refreshLocation: () => void;
  /** Loads all of this anew. */
  refresh: () => Promise<void>;
  /** A clock-in or clock-out is under way: the button shows progress and nothing below the header takes a tap. */
  isBusy: boolean;
  setBusy: (isBusy: boolean) => void;
  /** Asks whether the person is clocked in. A changed answer comes back as true, and changes the view unless it stays on. */
  checkClockedIn: (how?: { staysOn?: boolean; isQuiet?: boolean }) => Promise<boolean>;
  /** Something was sent and nobody knows how it ended: whoever comes back has this done in place of the check. */
  holdSettle: (settle?: () => Promise<unknown>) => void;
}

interface PunchState {
  /** "MM/DD/YYYY" and "h:mm A". Until something has been chosen the server's time stands. */
  date?: string;
  time?: string;
  /** The absences when they were chosen. */
  chosenAfter?: number;
  /** The location's time then. */
  chosenAt?: string;
  comment: string;
  commentError: boolean;
  errorMessage: string;
  /** The answer to the clock-in or clock-out that worked. */
  punched?: TimeCardRecord;
}

export const emptyPunch = {
  date: undefined,
  time: undefined,
  chosenAfter: undefined,
  chosenAt: undefined,
  comment: '',
  commentError: false,
  errorMessage: '',
  punched: undefined,
} satisfies PunchState;

const FAILED = 'Something went wrong!';

/** Says why nothing was sent; without a text it stands at the field already. */
export interface Refused {
  message?: string;
}

interface Sent {
  punch: Punch;
  session: string | false;
  workIds: readonly (number | undefined)[];
  noted: Unanswered;
  /** The try before it, which may have counted. */
  before?: Sent;
}

/** What a clock-in and a clock-out have in common: a time, a place, a comment, and that it is sent once. */
export abstract class PunchForm<P = object, S = object> extends API<P & TimeCardInputs, S & PunchState> {
  /** The next drawing shows the button busy; until then this keeps a second tap away. */
  private stage?: 'checking' | 'sent';
  /** What was sent without an answer that says how it ended. */
  private unsettled?: Sent;
  private isRecorded = false;

  /** What the person does here, as in "You are not clocked in yet". */
  protected abstract readonly doing: 'clocked in' | 'clocked out';
  /** The view stays when the check finds it recorded: the form leads on itself. */
  protected readonly staysOn: boolean = false;
  protected abstract readonly jobCode?: JobCodeRecord;
  protected abstract readonly isCommentRequired: boolean;
  /** What was picked for the work to be booked on. */
  protected get workIds(): readonly (number | undefined)[] {
    return [];
  }

  /** Ends when everything is there by which an entry is checked. */
  protected abstract ready(): Promise<unknown>;
  protected abstract findProblem(punch: Punch): Refused | undefined;
  protected abstract checkOverlap(entered: string): Promise<Mapped<boolean> | undefined>;
  protected abstract record(punch: Punch): Promise<Mapped<TimeCardRecord> | undefined>;
  /** What is sent once it was recorded, wherever the person has gone. */
  protected followUp(): void {}
  /** It was recorded, though its answer got lost. */
  protected abstract recover(punch: Punch): unknown;
  /** Leads on after a success. */
  protected abstract finish(card: TimeCardRecord): void;

  protected override update(change: Change<ScreenState & PunchState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  override componentDidMount() {
    this.atClose(() => {
      if (this.unsettled) this.props.holdSettle();
      if (this.stage) this.props.setBusy(false);
      if (this.stage === 'checking') this.showFailure(`You are not ${this.doing} yet: the screen was left too soon.`);
    });
  }

  protected holds(moduleId: number): boolean {
    const { permissionsPassed, permArrInfo } = this.props;
    return permissionsPassed === true && permArrInfo?.[moduleId]?.[TYPE.VIEW] === true;
  }
  protected get isTimeSheetOpen(): boolean {
    return this.loginUserInfo.cioSettings?.isTimeSheetModuleOpen === true;
  }
  protected get now(): Date {
    return formatDateStringToDate(this.props.dateTime) ?? new Date();
  }

  /** The date and time that were picked, as long as they count. */
  private get picked(): Pick<PunchState, 'date' | 'time'> {
    const { chosenAfter, chosenAt }: PunchState = this.state;
    const isValid = chosenAfter === this.props.absences && !isOfYesterday(chosenAt, this.now);
    return isValid ? this.state : emptyPunch;
  }
  /** As it stands on the screen. */
  protected get entered(): Punch {
    const { comment }: PunchState = this.state;
    const { locationDefaults: position }: TimeCardInputs = this.props;
    const { date, time } = this.picked;
    return {
      date: date ?? writeDate(this.now, 'MM/DD/YYYY'),
      time: time ?? writeDate(this.now, 'hh:mm A'),
      comment,
      position,
    };
  }
  protected get enteredDate(): Date {
    return readDate(enteredTime(this.entered), 'MM/DD/YYYY hh:mm A') ?? this.now;
  }

  protected get timeRules(): TimeRules {
    return {
      now: this.now,
      rightsLoaded: this.props.permissionsPassed === true,
      dateRight: this.holds(APP.CLOCK_IN_OUT_DATE),
      futureRight: this.holds(APP.CLOCK_IN_OUT_FUTURE_DATE),
      isOwner: isSystemOwner(this.loginUserInfo),
      isTimeSheetOpen: this.isTimeSheetOpen,
      payPeriod: this.props.currentPayPeriod,
      jobCode: this.jobCode,
    };
  }

  /** Another day begins at the server's time of day. What stands there already is no choice and changes nothing. */
  onDateChange(date: string): void {
    if (date !== this.entered.date) this.choose(date, writeDate(this.now, 'hh:mm A'));
  }
  onTimeChange(time: string): void {
    if (time !== writeDate(this.enteredDate, 'h:mm A')) this.choose(this.entered.date, time);
  }
  private choose(date: string, time: string) {
    const { absences: chosenAfter, dateTime: chosenAt } = this.props;
    if (!this.stage) this.update({ date, time, chosenAfter, chosenAt });
  }
  onCommentChange(comment: string): void {
    if (!this.stage) this.update({ comment });
  }
  /** For what is chosen on the form: the keyboard still reaches it while it is being sent. */
  protected whileFree<T>(choose: (value: T) => void) {
    return (value: T) => {
      if (!this.stage) choose(value);
    };
  }

  /** Without a position nothing is sent. */
  protected lacksPosition({ position }: Punch): boolean {
    if (position.currentLatitude !== 0 || position.currentLongitude !== 0) return false;
    toast('Location is Required.');
    this.props.refreshLocation();
    return true;
  }
  protected lacksComment({ comment }: Punch): boolean {
    const commentError = this.isCommentRequired && comment.trim() === '';
    this.update({ commentError });
    return commentError;
  }

  /** Sends what stood on the screen when the button was pressed. */
  protected async punch(): Promise<void> {
    if (this.stage) return;
    this.stage = 'checking';
    this.props.setBusy(true);
    try {
      await this.checkAndSend(this.entered);
    } catch (error) {
      this.handleException(error);
      this.refuse({ message: FAILED });
    }
  }
  private async checkAndSend(punch: Punch): Promise<void> {
    await this.ready();
    // The check after the last try may have got no answer either. When it finds the entry, the view may change at once.
    if (this.unsettled) {
      this.stage = 'sent';
      if (await inTime(this.settle())) return;
    }
    if (this.isClosed || this.isRecorded) return;
    this.stage = 'checking';
    const refused = this.findProblem(punch);
    if (refused) return this.refuse(refused);
    if (this.props.preventOverlapping && (await inTime(this.checkOverlap(enteredTime(punch)))) === true) {
      return this.refuse({ message: 'The selected time is overlapping with other time card(s)!' });
    }
    const session = await this.startSending();
    if (this.isClosed) return;
    this.stage = 'sent';
    const sent = this.note(punch, session);
    const sending = this.record(punch).finally(() => (sent.noted.isOver = true));
    const answer = await inTime(sending, (late) => (this.isClosed ? this.end(late, sent) : this.settle()));
    // Whoever has left waits before no button.
    if (!this.isClosed || sent.noted.isOver) await this.end(answer, sent);
  }
  private async end(answer: Mapped<TimeCardRecord> | undefined, sent: Sent): Promise<void> {
    const { session, noted } = sent;
    // The time card was opened again meanwhile, and has seen that it counted.
    if (this.isRecorded) return;
    const card = typeof answer === 'object' ? answer : null;
    const status = String(card?.status).toLowerCase();
    if (card && status === 'success') return this.conclude(sent, (punch) => this.succeed(card, punch));
    if (answer === undefined && (await this.toldOfEnd(session))) return;
    const isUnsent = noted.isOver && this.sending.isUnsent;
    if (isUnsent) this.takeBack(sent);
    const unsent = `You are offline. Your ${this.doing === 'clocked in' ? 'clock-in' : 'clock-out'} was not sent.`;
    const reason = isUnsent ? unsent : status === 'failed' && card?.responseMessage;
    if (!this.isClosed) return this.refuse({ message: reason || FAILED });
    if (status === 'failed') noted.settle({ status: 409 });
    const look = !isUnsent && `Open the time card to see whether you are ${this.doing}.`;
    if ((await getloggedInUserToken()) === session) this.showFailure([reason, look].filter(Boolean).join(' '));
  }
  /** It has never left the device. */
  private takeBack({ noted, before }: Sent): void {
    noted.settle(undefined);
    this.unsettled = before;
    if (!before && !this.isClosed) this.props.holdSettle();
  }
  protected async succeed(card: TimeCardRecord, { comment }: Punch): Promise<void> {
    // It may have been free again when the answer came at last.
    if (!this.isClosed) {
      this.stage = 'sent';
      this.props.setBusy(true);
    }
    this.update({ errorMessage: '' });
    // First, as nothing may go out here once the wait for the comment has outlasted the session.
    this.followUp();
    if (comment.trim()) await inTime(this.saveOnlyComment('cio', card.id, '', comment));
    const { navigation } = this.props;
    if (!this.isClosed && navigation.isFocused()) return this.finish(card);
    showMessage({ message: `You are ${this.doing}`, type: 'success' });
    // Another screen lies over this one: what follows waits until the person comes back.
    if (!this.isClosed) this.atClose(navigation.addListener('focus', () => this.finish(card)));
  }

  private refuse({ message }: Refused): void {
    if (message) this.update({ errorMessage: message });
    else this.release();
  }
  private release(): void {
    if (this.isClosed || this.isRecorded) return;
    this.stage = undefined;
    this.props.setBusy(false);
  }

  /** What was sent may have been recorded all the same: the server is asked before the button can be pressed again. */
  async closeLoader(): Promise<void> {
    this.update({ errorMessage: '' });
    if (this.stage === 'sent') await inTime(this.settle());
    this.release();
  }
  private note(punch: Punch, session: string | false): Sent {
    const complete = () => this.conclude(sent, this.recover);
    const isClockIn = this.doing === 'clocked in';
    const noted = notePunch({ isClockIn, isLeft: () => this.isClosed, complete });
    const sent: Sent = { punch, session, workIds: this.workIds, noted, before: this.unsettled };
    this.unsettled = sent;
    this.props.holdSettle(() => this.settle(true));
    return sent;
  }
  /** Tells whether what was sent has counted. */
  private async settle(isQuiet = false): Promise<boolean> {
    return (
      !this.isClosed && this.unsettled !== undefined && this.props.checkClockedIn({ staysOn: this.staysOn, isQuiet })
    );
  }
  /** It counted, as its answer says or a look at the server. By now the form may be closed, and hold more than was sent. */
  private async conclude(sent: Sent, lead: (punch: Punch) => unknown): Promise<void> {
    if (this.isRecorded) return;
    const { punch, session, noted } = sent;
    const { comment }: PunchState = this.state;
    const isChanged = this.isChangedSince(sent);
    this.isRecorded = true;
    noted.settle({ status: 200 });
    this.unsettled = undefined;
    if (!this.isClosed) this.props.holdSettle();
    // The next person's time card gets none of it.
    if ((await getloggedInUserToken()) !== session) return;
    await lead(comment.trim() ? { ...punch, comment } : punch);
    if (isChanged) {
      const time = writeDate(readDate(enteredTime(punch), 'MM/DD/YYYY hh:mm A'), 'h:mm A');
      const message = `You were ${this.doing} at ${time}, before your last changes.`;
      showMessage({ message, type: 'warning', color: colors.text, duration: 10_000 });
    }
  }
  /** Whether another time, or other work, has been picked. */
  private isChangedSince({ punch, workIds }: Sent): boolean {
    const isOtherTime =
      this.picked.time !== undefined &&
      convertDateTimeTo24HourFormat(enteredTime(this.entered)) !== convertDateTimeTo24HourFormat(enteredTime(punch));
    return isOtherTime || this.workIds.some((id, at) => id !== undefined && id !== workIds[at]);
  }

  /** Leaves the time card. */
  leave(): void {
    this.update({ punched: undefined });
    this.prevScreen();
  }

  override async _onRefresh(): Promise<void> {
    if (this.stage || this.state.refreshing) return;
    this.update({ refreshing: true });
    await this.props.refresh();
    this.update(emptyPunch);
    await this.reload();
    this.update({ refreshing: false });
  }
  /** What the form loads for itself when it is refreshed. */
  protected abstract reload(): unknown;

  protected messageBox() {
    const { errorMessage } = this.state;
    return (
      <Loaderwithmsgcomponent
        showLoaderOverall={errorMessage !== ''}
        loaderMsg={errorMessage}
        checkinMsg={errorMessage}
        errorMsg={errorMessage}
        closeLoader={this.closeLoader}
      />
    );
  }
}
