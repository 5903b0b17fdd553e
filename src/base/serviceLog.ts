/** Charting a service, and taking a charted one back. */
import type { ServiceDetail, ServiceScheduleEntry } from '../core/types/careTracker';
import { alertDialog } from '../core/ui/over/dialogs';
import type { Id, UserInfo } from '../core/userInfo';
import { CareTracker } from './careTracker';
import type { Call, Warning } from './screenBase';
import {
  NO_SHIFT,
  ownShift,
  type ServiceLogForm,
  serviceLogRecord,
  type ServiceShift,
  shiftAround,
} from './serviceLogRules';

declare module './screenState' {
  interface LoadedState {
    /** How the save ended. */
    success?: boolean;
    failure?: boolean;
    serviceUndoLoading?: boolean;
    /** The shift whose services the screen behind shows. */
    apiShiftId?: number;
    apiStartTime?: string;
    apiEndTime?: string;
  }
}

/** Agencies of which this one calls the care tracker "Tracker" unless it says otherwise. */
const TRACKER_AGENCY = 245;

export abstract class ServiceLog<P = object, S = object> extends CareTracker<P, S> {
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
  ): Promise<void> {
    this.update({ serviceLogIsLoading: true });
    const agency = Number((form.LoginUserInfo as UserInfo).alfId);
    const label = this.getCustomLabel('ctLabelSetting', agency === TRACKER_AGENCY ? 'Tracker' : 'Care Tracker');
    const shift = await this.getCareTrackerServiceShift(form.jumpdate ?? '', schedule);
    const logged = { hours, minutes, serviceId, residentId, typeId, subTypeId, schedule, service, shift, label };
    const body = serviceLogRecord(form, logged);
    const failed = () => {
      this.update({ serviceLogIsLoading: false, success: false, failure: true });
      // Whoever has left the form does not see what it says.
      if (!this.props.navigation.isFocused()) this.showFailure(`"${service.title}" has not been saved`);
    };
    await this.load<true | Warning>(
      { host: 'baseUrlCareTracker', path: '/api/v2/caretracker/log', method: 'POST', body, warns: true },
      (answer) => {
        if (answer === false || answer === 403) return failed();
        if (answer !== true) return this.askAboutWarning(answer.message, serviceId);
        this.update({ serviceLogIsLoading: false, success: true, failure: false });
        this.after(1000, this.prevScreen);
      },
      () => {
        failed();
        // The next save may have begun by then, and shows its own end.
        this.after(500, () => this.update(({ failure }) => (failure ? { visibleModal: null } : {})));
      },
    );
  }
  private askAboutWarning(message: string, serviceId: Id) {
    const stay = () => this.update({ serviceLogIsLoading: false, visibleModal: null });
    const leave = () => {
      this.returnApi(serviceId);
      this.prevScreen();
    };
    alertDialog('Warning', message, [
      { text: 'Cancel', style: 'cancel', onPress: stay },
      { text: 'Ok', onPress: leave },
    ]);
  }
  /** The shift under which a log is filed. Without a usable list of shifts it is filed under none. */
  async getCareTrackerServiceShift(_date: string, schedule: ServiceScheduleEntry): Promise<ServiceShift> {
    const own = ownShift(schedule);
    if (own) return own;
    const shifts = await this.getCareTrackerShifts();
    if (shifts) return shiftAround(schedule, shifts);
    this.rollbarInfoLog('No shifts', 'CareTracker');
    return NO_SHIFT;
  }

  undoServiceLog(logId: Id, serviceId: Id): Promise<void> {
    const path = `/api/v2/caretracker/undo-log/${parseInt(String(logId), 10)}`;
    return this.undo({ host: 'baseUrlCareTracker', path, method: 'DELETE' }, serviceId);
  }
  undoChartingServiceLog(id: Id, serviceId: Id, date: string | Date): Promise<void> {
    const path = `/api/v2/caretracker/charting-status/${id}?caretrackerDate=${this.formatDateToString(date)}`;
    return this.undo({ host: 'baseUrlCareTracker', path }, serviceId);
  }
  private async undo(call: Call, serviceId: Id): Promise<void> {
    this.update({ serviceUndoLoading: true });
    const ended = () => this.after(1100, () => this.update({ serviceUndoLoading: false }));
    const failed = () => {
      ended();
      alertDialog('Something went wrong');
    };
    const reload = () => {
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
      failed,
    );
  }
}
