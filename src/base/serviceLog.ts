/** Charting a service, and taking a charted one back. */
import { isAnswerLost } from '../core/http/send';
import { unansweredOf } from '../core/http/unanswered';
import { joinedName } from '../core/names';
import type { ServiceDetail, ServiceScheduleEntry } from '../core/types/careTracker';
import { alertDialog } from '../core/ui/over/dialogs';
import type { Id, UserInfo } from '../core/userInfo';
import { whichOne } from '../core/whichOne';
import { CareTracker } from './careTracker';
import type { Ended } from './saving';
import type { Call } from './screenBase';
import {
  chartingOf,
  NO_SHIFT,
  ownShift,
  type ServiceLogForm,
  serviceLogRecord,
  type ServiceShift,
  shiftAround,
} from './serviceLogRules';

declare module './screenState' {
  interface LoadedState {
    serviceUndoLoading?: boolean;
    /** The shift whose services the screen behind shows. */
    apiShiftId?: number;
    apiStartTime?: string;
    apiEndTime?: string;
  }
}

/** Agencies of which this one calls the care tracker "Tracker" unless it says otherwise. */
const TRACKER_AGENCY = 245;

const FAILED = 'Something Went Wrong';

export abstract class ServiceLog<P = object, S = object> extends CareTracker<P, S> {
  /**
   * Does nothing when the screen was opened without such a callback. The arguments differ by
   * caller: a confirmed warning hands over the service's id alone, an undo hands over the tag and
   * the shift shown behind.
   */
  private returnApi(...results: unknown[]): void {
    (this.params as { returnApi?: (...results: unknown[]) => void }).returnApi?.(...results);
  }

  async serviceLog(
    hours: number | string,
    minutes: number | string,
    serviceId: Id,
    residentId: Id,
    typeId: Id,
    subTypeId: Id | null,
    schedule: ServiceScheduleEntry,
    service: ServiceDetail,
    form: ServiceLogForm,
    before = 1000,
  ): Promise<void> {
    // An id of 0 marks a log that doesn't exist yet. Only such a log can be charted twice by a
    // lost answer, so `repeatable` and `isLost` apply to it alone.
    const isNew = !form.careTrackerId;
    // Both flags are set inside `send` and read after `saveBy`. They start so that a send that
    // stops early, because the session changed, counts neither as unanswered nor as warned.
    let isAnswered = true;
    let isWarned = false;
    const agency = Number((form.LoginUserInfo as UserInfo).alfId);
    const label = this.getCustomLabel('ctLabelSetting', agency === TRACKER_AGENCY ? 'Tracker' : 'Care Tracker');
    const logged = { hours, minutes, serviceId, residentId, typeId, subTypeId, schedule, service, label };
    // Builds the record for a given shift, once with the real shift for the request and once with
    // NO_SHIFT for comparing forms.
    const recordIn = (shift: ServiceShift) => serviceLogRecord(form, { ...logged, shift });
    const send = async (): Promise<Ended> => {
      // Taken before the shift is looked up, because that may need a request of its own during
      // which the session can change.
      const isThisSession = await this.thisSession();
      const body = recordIn(await this.getCareTrackerServiceShift(form.jumpdate ?? '', schedule));
      // Somebody else may have signed in meanwhile.
      if (!(await isThisSession())) return undefined;
      const path = '/api/v2/caretracker/log';
      const answer = await this.outcome({ host: 'baseUrlCareTracker', path, method: 'POST', body });
      if (!answer) return undefined;
      const { status, body: words } = answer;
      const isTaken = status === 200 || status === 202;
      // A status of 0 is no answer, and neither is a 200 or 202 whose body is undefined. A 500 is
      // an answer, though a failing one.
      isAnswered = status > 0 && !(isTaken && words === undefined);
      if (!isTaken || !isAnswered) return { failure: FAILED, isLost: isNew && isAnswerLost(answer) };
      isWarned = status === 202;
      // A 202 gives `saveBy` neither success nor failure, since the dialog decides whether the
      // screen is left.
      return isWarned ? this.askAboutWarning(String(words), serviceId) : { success: 'Success' };
    };
    const repeatable = {
      written: form.notesText,
      lost: FAILED,
      mayBe: 'the service may already be charted',
      older: 'It is already charted, without your last changes. Look at the service before you chart it again.',
      about: chartingOf(residentId, serviceId, schedule),
    };
    // The shift isn't known until `send` has looked it up, so the form is described with NO_SHIFT.
    // The count of colleagues' changes stands beside the record, so that a new change makes an
    // otherwise equal form a different one.
    const sent = { form: [recordIn(NO_SHIFT), form.colleagueChanges], replaces: !isNew, ...(isNew && repeatable) };
    const what = whichOne(service.title, joinedName([form.fName, form.lName]));
    await this.saveBy(send, { ...sent, before, after: 1000, leave: this.prevScreen, what });
    // With its warning the server has told how things stand: an earlier try that got lost is in doubt no more.
    const earlier = isNew && isWarned ? unansweredOf(repeatable.about) : undefined;
    if (earlier?.isOver) earlier.settle({ status: 200 });
    // `errormsg` is read when the timer fires, not when it is set: if the message has gone within
    // those 500 ms, nothing is closed.
    if (!isAnswered) this.after(500, () => this.state.errormsg && this.closeSaving());
  }
  /** The form is free again meanwhile. */
  private askAboutWarning(message: string, serviceId: Id): undefined {
    // Runs on Ok only; Cancel leaves the person on the form. The screen behind is told before this
    // one closes.
    const leave = () => {
      this.returnApi(serviceId);
      this.prevScreen();
    };
    alertDialog('Warning', message, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Ok', onPress: leave },
    ]);
  }
  /** The shift under which a log is filed. Without a usable list of shifts it is filed under none. */
  async getCareTrackerServiceShift(_date: string, schedule: ServiceScheduleEntry): Promise<ServiceShift> {
    // NO_SHIFT is an object and therefore truthy, so an as-needed schedule ends here too, without
    // loading the shifts.
    const own = ownShift(schedule);
    if (own) return own;
    const shifts = await this.getCareTrackerShifts();
    // An empty list also gets here and yields NO_SHIFT, without the log entry below.
    if (shifts) return shiftAround(schedule, shifts);
    this.rollbarInfoLog('No shifts', 'CareTracker');
    return NO_SHIFT;
  }

  undoServiceLog(logId: Id, serviceId: Id): Promise<void> {
    const path = `/api/v2/caretracker/undo-log/${parseInt(String(logId), 10)}`;
    return this.undo({ host: 'baseUrlCareTracker', path, method: 'DELETE' }, serviceId);
  }
  /**
   * Names the charting by its id and day, where `undoServiceLog` needs only the log's id.
   */
  undoChartingServiceLog(id: Id, serviceId: Id, date: string | Date): Promise<void> {
    const path = `/api/v2/caretracker/charting-status/${id}?caretrackerDate=${this.formatDateToString(date)}`;
    return this.undo({ host: 'baseUrlCareTracker', path }, serviceId);
  }
  /**
   * Shared by both ways of taking back. A falsy answer only reports the failure, a 403 reports it
   * and reloads, and any other answer reloads quietly.
   */
  private async undo(call: Call, serviceId: Id): Promise<void> {
    this.update({ serviceUndoLoading: true });
    // The reload of the service starts after 500 ms, so the loading flag outlasts that start by
    // 600 ms.
    const ended = () => this.after(1100, () => this.update({ serviceUndoLoading: false }));
    const failed = () => {
      ended();
      alertDialog('Something went wrong');
    };
    const reload = () => {
      // Read at once rather than in the timer, so the later reload uses the tag that was current
      // when the answer came.
      const { tagId = '', apiShiftId, apiStartTime, apiEndTime } = this.state;
      this.after(500, () => void this.serviceDetails(serviceId, tagId));
      this.returnApi(tagId, apiShiftId, apiStartTime, apiEndTime);
    };
    await this.load<unknown>(
      call,
      (answer) => {
        // A refusal may mean that somebody else has changed the log.
        if (answer && answer !== 403) ended();
        else failed();
        if (answer) reload();
      },
      () => {
        failed();
        // It may be taken back all the same, and then it can't be taken back again.
        reload();
      },
    );
  }
}
