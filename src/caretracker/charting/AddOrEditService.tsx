/*
 * Runs the charting form from loading to saving, for a new log or an existing one. Opening fills
 * the state with the service, the time at the location and, when editing, the saved log, which is
 * also kept as the base for later comparison. Saving passes a chain of checks, each of which can
 * stop it: gap, future time, required fields, doubtful time and the bowel notice. An edited log is
 * then merged with what the server holds now, and the merged form is both sent and shown. The
 * sections get this object as their actions.
 */
import { createRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isChanged, mergedWithColleagues } from '../../base/merging';
import { readDate, writeDate } from '../../core/datetime';
import { joinedName } from '../../core/names';
import { getCaretrackerServicesDates } from '../../core/storage/records';
import type { EditLog, ServiceDetail } from '../../core/types/careTracker';
import { alertDialog, colors, confirm, FormPage, type FormPageHandle, LoadFailed } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { waitAtMost } from '../../core/wait';
import { BowelNotice } from './BowelNotice';
import { ChartingEdits } from './ChartingEdits';
import { ChartingSections } from './ChartingSections';
import { enterReading } from './choices';
import { fromSheet, partsOf, type Sheet, toSheet } from './comparison';
import { blankForm, type ChartingForm, measures } from './form';
import { HeaderService } from './HeaderService';
import { refuseReasons, setCustomStatus, setVariablesOfStatus } from './outcomes';
import { formToSend } from './record';
import { getRequiredFieldsForService, missingFields } from './required';
import { restoreLog } from './restore';
import { brokenGap, doubtOf, timeTaken } from './times';

/** In milliseconds. Then the phone's clock serves. No sooner: in another time zone it would misdate the service. */
const LONGEST_CLOCK = 10_000;

/** What was confirmed, by staff and person. Late refusals keep the hour of the form: their day is asked about once. */
const meantLate = new Set<string>();

/** Charts one service for one person: given or refused, with everything that was measured and seen. */
export default class AddOrEditService extends ChartingEdits {
  /**
   * Used to bring the section of a missing field into view.
   */
  private readonly page = createRef<FormPageHandle>();
  /** By the location's clock. */
  private openedAt = new Date();
  /** The log to edit as it was last seen, and what was sent since. */
  private seenLog?: EditLog;
  private readonly sentSheets: Sheet[] = [];
  /** How often a colleague was found to have changed it: then the same form counts as a new one. */
  private colleagueChanges = 0;

  override startState() {
    return {
      ...blankForm,
      o2LowerVal: 95,
      o2UpperVal: 100,
      locationTimezone: '',
      dateTimeNow: new Date(),
      isChecked: false,
      visibleBmAlert: false,
      isLogLost: false,
    };
  }

  /** Everything is asked for at once, so that the form is complete when it opens. */
  override componentDidMount() {
    // None of these calls waits for another. Those about the person are skipped without a
    // resident_Id, and the statistics are fetched only for a service that measures bowel
    // movements.
    const { serviceDetails: service, selectedSchedule } = this.params;
    void this.getPermissions();
    void this.loadDefaultData();
    void this.getCareTrackerSetting(service);
    if (!service.resident_Id) return;
    void this.residentProfileApi(service.resident_Id);
    void this.residentMbLimits(service.resident_Id);
    if (measures(service, 'bowelMovement')) void this.trackerStats(service.resident_Id, selectedSchedule.adminDate);
  }

  override componentDidUpdate(_props: unknown, before: Readonly<typeof this.state>) {
    // Runs on the change from not passed to passed, not on each update after it.
    if (this.state.permissionsPassed && !before.permissionsPassed) this.updateNotifyFuture();
  }

  // Opening

  async loadDefaultData(): Promise<void> {
    const { serviceDetails: serviceDetail, selectedSchedule, logId, isEdit = false, isRefuse = false } = this.params;
    // Requested here but awaited at the end, so the log loads alongside the clock. Editing without
    // a logId leaves it undefined, which restore reports as lost.
    const log = isEdit && logId ? this.getCareTrackerLog(logId, serviceDetail.resident_Id) : undefined;
    const [answer, jumpdate] = await Promise.all([
      waitAtMost(LONGEST_CLOCK, this.getServerDateTimeByLocation(0)),
      this.getServicesDate(),
    ]);
    // A refused request comes back as the number 403 instead of an object; it is treated like no
    // answer.
    const serverTime = answer && answer !== 403 ? answer.serverDateTime : undefined;
    const { serverDateTimeObj, timezone } = this.convertServerTimeToTimeZone(serverTime, serviceDetail.location_Id);
    // If no date can be read from the converted time, the phone's clock is used. This moment is
    // also what isTimeMeant later compares the charted times with.
    this.openedAt = serverDateTimeObj ?? new Date();
    const time = writeDate(this.openedAt, 'HH:mm');
    // Start and end both begin at the opening time, and timeDifference runs as the callback
    // because it needs them in the state. When editing, serviceLogIsLoading keeps the form hidden
    // until the log has been restored.
    this.setState(
      {
        serviceDetail,
        selectedSchedule,
        isEdit,
        isRefuse,
        jumpdate,
        serverDateTime: serverDateTimeObj ?? undefined,
        locationTimezone: timezone,
        serviceProvideOptionsList: this.loginUserInfo.openCT
          ? setCustomStatus(serviceDetail)
          : setVariablesOfStatus(serviceDetail),
        servicestarttime: time,
        serviceendtime: time,
        locationName: serviceDetail.locationName ?? '',
        locationId: serviceDetail.location_Id,
        serviceLogIsLoading: isEdit,
      },
      this.timeDifference,
    );
    // Has to come after the setState above, whose fresh values, such as the start and end times,
    // would otherwise overwrite restored ones.
    if (isEdit) this.restore(await log);
  }

  /** The day chosen on the lists, or today. */
  async getServicesDate(): Promise<string> {
    // A stored text that doesn't read as MM/DD/YYYY is ignored, and today is taken.
    const stored = await getCaretrackerServicesDates();
    return stored && readDate(stored, 'MM/DD/YYYY') ? stored : this.getDateTodayFull();
  }

  /** The servers' time as a clock at the program shows it. */
  convertServerTimeToTimeZone(serverDateTime: string | undefined, programId: Id | null) {
    // Without a program, the location of the first record in dataSource decides the time zone.
    const place = programId ? { ohId: programId } : { locationId: this.state.dataSource?.[0]?.locationId };
    const shown = this.getDateObjectByTimeZone({ date: serverDateTime, ...place, isAbbr: true }) || '';
    // The text has four parts separated by spaces: date, time, AM or PM, and zone. From
    // "MM/DD/YYYY 02:30 PM EST" the part at index 3 is "EST". An empty text gives an empty zone.
    return { serverDateTimeObj: readDate(shown, 'MM/DD/YYYY hh:mm A'), timezone: shown.split(' ')[3] ?? '' };
  }

  async getCareTrackerSetting({ type_Id, subType_Id }: ServiceDetail): Promise<void> {
    const settings = await this.getCareTrackerRequiredField();
    // An answer that is not a list, such as 403, counts as having no settings; the form then keeps
    // the required fields it has.
    const requiredField = getRequiredFieldsForService(Array.isArray(settings) ? settings : [], type_Id, subType_Id);
    if (requiredField) this.change(() => ({ requiredField }));
  }

  /** Without the saved log the form stays closed: an empty one would replace what was charted. */
  private restore(log: EditLog | 403 | false | undefined): void {
    // Covers no answer, a refused request and a log without a positive id. The failure is kept in
    // the state in each case, but the alert appears only when this screen is in front.
    if (!log || log === 403 || !(log.id > 0)) {
      this.setState({ isLogLost: true });
      if (this.props.navigation.isFocused()) alertDialog('Warning', 'Something went wrong.');
      return;
    }
    // From here on a save counts as an edit: send merges whenever seenLog is set. Clearing
    // serviceLogIsLoading afterwards is what opens the form.
    this.seenLog = log;
    this.change((form) => restoreLog(form, log, refuseReasons(this.resLabel(1))), this.timeDifference);
    this.setState({ serviceLogIsLoading: false });
  }

  async retryLog(): Promise<void> {
    // serviceLogIsLoading is still true from the first attempt, so clearing isLogLost brings back
    // the spinner, not the form.
    const { logId, serviceDetails } = this.params;
    this.setState({ isLogLost: false });
    this.restore(logId ? await this.getCareTrackerLog(logId, serviceDetails.resident_Id) : undefined);
  }

  // Saving

  saveServiceLog(): void {
    // Compared with undefined rather than tested for truth, so a gap of 0 would still be reported.
    const gap = brokenGap(this.timed());
    if (gap !== undefined) {
      const text = `Charting cannot occur with less than a ${gap} hours gap between daily occurrences`;
      return alertDialog('Warning', text);
    }
    // People who may chart ahead skip this check altogether. For the others the message shows the
    // present time with the zone of the location, since the phone may be in another one.
    if (!this.mayProvideInFuture() && this.checkNotifyFuture().providingInFuture) {
      const now = `${writeDate(this.getServerDateTimeNow(), 'MM/DD/YYYY hh:mm A')} ${this.state.locationTimezone}`;
      const text = `The start and end times must not extend into the future. \nCurrent Date/Time: ${now}`;
      return alertDialog('Warning', text);
    }
    void this.ServiceLogAPI();
  }

  async ServiceLogAPI(): Promise<void> {
    // Missing fields are dealt with one at a time: the first is scrolled to and named, and the
    // next save finds the one after it.
    const [first] = missingFields(this.state);
    if (first) {
      this.setState({ isChecked: true });
      this.page.current?.showField(first.section);
      return alertDialog('Warning', first.message);
    }
    // Asked only once the required fields are filled, so nobody confirms a time for a form that
    // can't be saved yet.
    if (!(await this.isTimeMeant())) return;
    const { bMRecord, bMWarn } = this.state;
    // With the notice open nothing is sent yet; saveLogAfterBmAlert carries on from there, and
    // closing the notice ends the save. The mark is the text "True", not a boolean.
    if (bMRecord.no_BM === 'True' && bMWarn.bmWarn) this.openBmAlert();
    else void this.send(1000);
  }

  private async isTimeMeant(): Promise<boolean> {
    const doubt = doubtOf(this.timed(), this.openedAt);
    if (!doubt) return true;
    // A doubt without a day of its own is remembered by its message, so a different message is
    // asked about again.
    const { title, message, day = message } = doubt;
    const { loginId } = this.loginUserInfo;
    // Staff, person, day and refusal make up the key: confirming a late service doesn't also
    // confirm a late refusal for the same person.
    const late = [loginId, this.params.serviceDetails.resident_Id, day, this.state.isRefuse].join(' ');
    if (meantLate.has(late)) return true;
    const isMeant = await confirm(title, message, { ok: 'Save' });
    // Only a yes is remembered; after a no, the next save asks again. The set belongs to the
    // module, so it outlives this screen.
    if (isMeant) meantLate.add(late);
    return isMeant;
  }

  openBmAlert(): void {
    this.setState({ visibleBmAlert: true });
  }
  closeBmAlert(): void {
    this.setState({ visibleBmAlert: false });
  }
  saveLogAfterBmAlert(): void {
    this.closeBmAlert();
    void this.send(500);
  }

  /** Colleagues may have corrected the same log meanwhile. Nothing when the person wants to look again. */
  private async withColleagues(seen: EditLog): Promise<Partial<ChartingForm> | undefined> {
    // The form is taken as it stands at this point. Covering it sets saving, which also takes the
    // save action out of the header while the merge runs.
    const { state } = this;
    this.cover(true);
    const session = await this.startSending();
    // The marks of a bowel movement are laid over those that the form holds.
    const blank = { ...state, bMRecord: { sendAlert: state.bMRecord.sendAlert } };
    // A reading that a log doesn't have is an empty one there.
    const untaken = state.serviceReadings.map((reading) => ({ ...reading, value: '' }));
    // Turns a log into a form that can be compared: restored over the blank, with its readings
    // entered into the emptied ones. A reading the log lacks then shows up as empty instead of
    // being absent.
    const formOf = (log: EditLog) => {
      const form = restoreLog(blank, log, refuseReasons(this.resLabel(1)));
      return { ...form, serviceReadings: (form.serviceReadings ?? []).reduce(enterReading, untaken) };
    };
    const began = formOf(seen);
    // Only fields that come out of a restored log are compared; the rest of the state, such as
    // loading flags, is no edit.
    const names = Object.keys(began) as (keyof ChartingForm)[];
    // The form as it began and each sheet sent since. They let a later save tell this person's own
    // earlier changes from a colleague's.
    const own = [toSheet(began), ...this.sentSheets] as const;
    const parts = partsOf(this.params.serviceDetails);
    let now = seen;
    const sheet = await mergedWithColleagues<Sheet>({
      ...parts,
      own,
      mine: toSheet(Object.fromEntries(names.map((name) => [name, state[name]]))),
      // Each successful read also moves now forward, so the code after the merge works with the
      // log that was read last. An unusable answer gives undefined and leaves now alone.
      read: async () => {
        const log = await this.getCareTrackerLog(seen.id, this.params.serviceDetails.resident_Id);
        if (!log || log === 403 || !(log.id > 0)) return undefined;
        now = log;
        return { form: toSheet(formOf(log)) };
      },
      cover: this.cover,
    });
    // Without a merged sheet, or when toldOfEnd says so, the cover is lifted and undefined makes
    // send stop. seenLog and sentSheets stay as they were, so the next attempt starts from the
    // same base.
    if ((await this.toldOfEnd(session)) || !sheet) {
      this.cover(false);
      return undefined;
    }
    const stored = formOf(now);
    // Measured against own, so a log that only holds what this person sent before is not meant to
    // raise the count.
    if (isChanged(own, toSheet(stored), parts)) this.colleagueChanges += 1;
    const form = fromSheet(sheet, stored.serviceReadings);
    // Worked out again, since the start may come from one person and the end from another. With
    // 09:00 from one and 09:45 from the other, a duration kept from either form need not fit the
    // pair.
    const { hours, minutes } = timeTaken(form.servicestarttime ?? '', form.serviceendtime ?? '');
    const merged = { ...form, selectedHourshours: hours, selectedMinutesminutes: minutes };
    // Both move forward together: the next merge needs the log as last read and the sheet that was
    // made from it.
    this.seenLog = now;
    this.sentSheets.push(sheet);
    // From now on the form shows it, or the next save would take it back.
    this.change(() => merged);
    return merged;
  }
  private cover(saving: boolean): void {
    // Clears the outcome of an earlier save too, so the window doesn't show an old success or
    // error.
    this.update({ saving, successMsg: false, errormsg: false });
  }

  private async send(before: number) {
    // A new charting has no seenLog and goes on with nothing to merge. An edit that yields
    // undefined ends here, before anything is sent.
    const merged = this.seenLog ? await this.withColleagues(this.seenLog) : {};
    if (!merged) return;
    // The merged values are laid over the form explicitly instead of being read back from the
    // state, which may not hold them yet.
    const form = formToSend({ ...this.timed(), ...merged, colleagueChanges: this.colleagueChanges });
    const { serviceDetail: service, selectedSchedule, selectedHourshours, selectedMinutesminutes } = form;
    // Before loadDefaultData has filled these two there is nothing to chart, and the call ends
    // quietly.
    if (!service || !selectedSchedule) return;
    await this.serviceLog(
      selectedHourshours,
      selectedMinutesminutes,
      service.service_Id,
      service.resident_Id,
      service.type_Id,
      service.subType_Id,
      selectedSchedule,
      service,
      form,
      before,
    );
  }

  override render() {
    const { serviceDetail, isLogLost, serviceLogIsLoading, saving } = this.state;
    // After a lost log this stays true, as serviceLogIsLoading was never cleared: the form remains
    // hidden and can't be saved, while the retry takes the place of the spinner.
    const isBusy = !serviceDetail || serviceLogIsLoading;
    return (
      <View style={styles.screen}>
        <HeaderService
          serviceDetail={serviceDetail}
          goBack={this.prevScreen}
          saveServiceLog={isBusy || saving ? undefined : this.saveServiceLog}
          showLoading={isBusy && !isLogLost}
        />
        {isLogLost && <LoadFailed text="The saved log could not be loaded." onRetry={this.retryLog} />}
        {isBusy && !isLogLost && <ActivityIndicator size="large" color={colors.accent} style={styles.busy} />}
        <FormPage ref={this.page} style={isBusy && styles.hidden}>
          <ChartingSections
            form={this.state}
            name={joinedName([this.state.fName, this.state.lName])}
            date={this.params.date}
            person={this.resLabel(1)}
            actions={this}
          />
        </FormPage>
        {this.saveWindow()}
        <BowelNotice
          open={this.state.visibleBmAlert}
          days={this.state.bMWarn.bmWarnVal}
          onSave={this.saveLogAfterBmAlert}
          onClose={this.closeBmAlert}
        />
      </View>
    );
  }
}

/**
 * The hidden form stays mounted and is only not displayed, so its sections are already there when
 * loading ends.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  hidden: { display: 'none' },
  busy: { marginTop: 80 },
});
