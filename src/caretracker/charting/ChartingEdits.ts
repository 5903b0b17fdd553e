/** What each tap and each letter changes in the form. Every change builds on the one before. */
import { APP, TYPE } from '../../core/constants';
import type {
  OptionPrompt,
  ServiceDetail,
  ServiceOption,
  ServicePrompt,
  ServiceScheduleEntry,
  ServiceWindow,
} from '../../core/types/careTracker';
import type { SkinPoint } from '../../core/skin/skinPoints';
import type { MentionItem } from '../../core/mentionItems';
import type { Id } from '../../core/userInfo';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import type { ChartingActions } from './actions';
import {
  enterReading,
  isValidNumber,
  toggleBowelKind,
  toggleId,
  toggleOption,
  togglePrompt,
  withPoint,
} from './choices';
import type { ChartingForm, Measurement, Named, StatusChoice } from './form';
import { addHoursAndMinutesToTime, checkNotifyFuture, timeTaken } from './times';

/**
 * What the screen is opened with. Here serviceWindow is read by timed(), which joins it to the
 * state before the check for a future time.
 */
export interface ChartingParams {
  serviceDetails: ServiceDetail;
  selectedSchedule: ServiceScheduleEntry;
  /** The log to edit. */
  logId?: number | null;
  isEdit?: boolean;
  /** The day chosen on the lists. */
  date: string;
  isRefuse?: boolean;
  serviceWindow?: ServiceWindow;
  returnApi?: (serviceId: number) => void;
}

export interface ChartingState extends ChartingForm {
  /** The location's time when the form opened, its zone, and the phone's time then. */
  serverDateTime?: Date;
  locationTimezone: string;
  dateTimeNow: Date;
  /** A save has failed on a missing field: such fields are marked from now on. */
  isChecked: boolean;
  visibleBmAlert: boolean;
  /** The log to edit could not be loaded. */
  isLogLost: boolean;
}

/**
 * Holds the handlers that the sections call, leaving loading and saving to the rest of the screen.
 * Most handlers set their own fields and stop there. The times run further: a new start or end
 * leads to timeDifference, which works out the time taken, and then to updateNotifyFuture, which
 * decides whether the notice for a future service applies.
 */
export abstract class ChartingEdits
  extends Links<ScreenProps<ChartingParams>, ChartingState>
  implements ChartingActions
{
  /**
   * Takes a function of the current form, so two quick taps before a redraw both count instead of
   * the second overwriting the first. React merges the returned keys and leaves the others alone.
   * React may run such a function twice in development, so it must have no side effects. The
   * optional done runs once the change has been applied.
   */
  protected change(changes: (form: ChartingForm) => Partial<ChartingForm>, done?: () => void): void {
    this.setState((state) => changes(state) as ChartingState, done);
  }

  // Outcome
  selectStatus(selectedStatus: StatusChoice): void {
    this.change(() => ({ selectedStatus }));
  }
  handleRefuseReason(selectedReason: Named): void {
    this.change(() => ({ selectedReason }));
  }
  checkboxPress(option: ServiceOption): void {
    this.change(({ serviceTags }) => ({ serviceTags: toggleOption(serviceTags, option) }));
  }
  checkboxPressPrompt(prompt: ServicePrompt | OptionPrompt): void {
    this.change(({ servicePrompts }) => ({ servicePrompts: togglePrompt(servicePrompts, prompt) }));
  }
  handleInputChange(text: string, id: number, unit: number | string, optionId?: number): void {
    const value = withPoint(text);
    // Text that is not a valid number is dropped without a message, and the reading keeps its last
    // accepted value.
    if (!isValidNumber(value)) return;
    // The optionId key is left out altogether when there is no option, rather than stored as
    // undefined.
    const entry = { id, unit, value, ...(optionId !== undefined && { optionId }) };
    this.change(({ serviceReadings }) => ({ serviceReadings: enterReading(serviceReadings, entry) }));
  }
  checkOrUncheckTrigger(id: number): void {
    this.change(({ selectedTriggers }) => ({ selectedTriggers: toggleId(selectedTriggers, id) }));
  }
  checkOrUncheckWarnings(id: number): void {
    this.change(({ selectedWarnings }) => ({ selectedWarnings: toggleId(selectedWarnings, id) }));
  }

  // Measurements
  measure(name: Measurement, text: string): void {
    const value = withPoint(text);
    // Weight is the one measurement checked while typing; the others are stored as typed, after
    // withPoint.
    if (name === 'weight' && !isValidNumber(value)) return;
    this.change(() => ({ [name]: value }));
  }
  handleSelectSite(specifySite: Named): void {
    // The part belongs to the site chosen before, so it is cleared. The key must be named with
    // undefined, since a missing key would leave the old part in the state.
    this.change(() => ({ specifySite, specifySiteSubcat: undefined }));
  }
  handleSelectSubcategory({ Id }: Named): void {
    this.change(() => ({ specifySiteSubcat: String(Id) }));
  }
  bMTypeValuesToggle(kind: string): void {
    this.change(({ bMRecord }) => ({ bMRecord: toggleBowelKind(bMRecord, kind) }));
  }
  bristolStoolTypeValueAdd({ id, title }: { id: number; title: string }): void {
    this.change(({ bMRecord }) => ({ bMRecord: { ...bMRecord, bristolStoolType: id, bristolStoolDesc: title } }));
  }
  markSkin(): void {
    this.gotoMarkOnSkin(this.state.skinPoints);
  }
  updateSkinPoints(skinPoints: SkinPoint[]): void {
    // The given list replaces the old one whole, so it must also contain the points that are to be
    // kept.
    this.change(() => ({ skinPoints }));
  }

  // Times
  updateServiceTime(time: string, isStart: boolean): void {
    // timeDifference has to wait for the change to be applied, because the check for a future time
    // that follows it reads the times from this.state.
    this.change(() => (isStart ? { servicestarttime: time } : { serviceendtime: time }), this.timeDifference);
  }
  /** The end follows from the start. */
  selectTimeTaken(hours: number, minutes: number): void {
    // Picking 1 hour 30 minutes moves the end, not the start. The picked numbers are not stored
    // directly: timeDifference works them out again from the two times, so all three fields agree.
    this.change(
      ({ servicestarttime }) => ({ serviceendtime: addHoursAndMinutesToTime(servicestarttime, hours, minutes) }),
      this.timeDifference,
    );
  }
  timeDifference(): void {
    this.change(({ servicestarttime, serviceendtime }) => {
      const { hours, minutes } = timeTaken(servicestarttime, serviceendtime);
      return { selectedHourshours: hours, selectedMinutesminutes: minutes };
    });
    this.updateNotifyFuture();
  }
  updateNotifyFuture(): void {
    // Without the permission both flags stay as they are.
    if (!this.mayProvideInFuture()) return;
    this.change(({ notifyInFuture }) => {
      const { showNotifyCheckBox } = this.checkNotifyFuture();
      // A tick survives only while the box is still offered. If the times move out of the future
      // it is cleared, and moving them back does not restore it.
      return { providingInFuture: showNotifyCheckBox, notifyInFuture: notifyInFuture && showNotifyCheckBox };
    });
  }
  handleNotifyInFutureChecked(): void {
    this.change(({ notifyInFuture }) => ({ notifyInFuture: !notifyInFuture }));
  }
  protected mayProvideInFuture(): boolean {
    return this.checkPermission(APP.CARETRACKER_CAN_PROVIDE_FUTURE, TYPE.VIEW);
  }
  checkNotifyFuture() {
    // Inside the method the bare name means the function imported from times, so this is not a
    // call to itself.
    return checkNotifyFuture(this.timed(), this.getServerDateTimeNow());
  }
  /** The location's clock: read once, and carried on by the phone's. */
  getServerDateTimeNow(): Date {
    const { serverDateTime, dateTimeNow } = this.state;
    if (!serverDateTime) return new Date();
    // If the location's time was 10:00 when the phone showed 10:05, and the phone now shows 10:12,
    // seven minutes have passed and the answer is 10:07. Should the phone's clock be set back, the
    // difference counts as zero, so the result does not fall before the time first read. Without a
    // location time the phone's own is used.
    return new Date(serverDateTime.getTime() + Math.max(0, Date.now() - dateTimeNow.getTime()));
  }
  protected timed() {
    return { ...this.state, serviceWindow: this.params.serviceWindow };
  }

  // Location and notes
  toggleOtherLocation(): void {
    // Turning the choice on empties the name for typing; turning it off brings back the service's
    // own location and discards what was typed.
    this.change(({ isOtherLocation, serviceDetail }) => ({
      isOtherLocation: !isOtherLocation,
      locationName: isOtherLocation ? (serviceDetail?.locationName ?? '') : '',
    }));
  }
  handleOtherLocationChange(locationName: string): void {
    this.change(() => ({ locationName }));
  }
  updateNoteText(notesText: string): void {
    this.change(() => ({ notesText }));
  }
  updateNoteData(notesText: string, _chosen: Id | null, _ids: Id[], selectedMentions: MentionItem[]): void {
    // Text and mentions are set in one change so that they match. The given mentions replace the
    // stored list, and the ids are not kept.
    this.change(() => ({ notesText, selectedMentions }));
  }
}
