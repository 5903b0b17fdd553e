/** Checking people in and out by their badges. What differs between the two stands in the screens themselves. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { askForCamera, QrScanner } from '../core/camera';
import { Button, forgetAlerts, Icon, layout, ScreenHeader, spacing, type } from '../core/ui';
import { AttendanceScreen } from './AttendanceScreen';
import { asksForPeople, hasProgram, hasStream } from './filters';
import { residentIdOf } from './qrContent';
import type { AttendanceResidentRow } from './types';
import { CheckInModal, type CheckInResult } from './windows';
import { Loaderwithresidentimagecomponent } from './windows/Loaderwithresidentimagecomponent';
import { peopleChoice } from './windows/NOPList';

/**
 * Kept apart because they end differently: leaving the screen sets only `isAway`, so `showqr`
 * survives and the camera returns with the screen, without another tap.
 */
interface ScanState {
  /** The camera is on. */
  showqr: boolean;
  /** Another screen lies over this one, so the camera rests. */
  isAway: boolean;
}

/**
 * A read badge goes through `onSuccessQRCode` to `identify`, which each screen supplies.
 * `askAbout` opens the window for number and note, whose result reaches `onSuccess` and is sent
 * there.
 */
export abstract class ScanScreen extends AttendanceScreen<object, ScanState> {
  protected abstract title: string;
  /** "Checking In", "Checking Out" */
  protected abstract working: string;
  /**
   * Decides which call `onSuccess` sends, and whether the window starts from what is already
   * booked for the person.
   */
  protected isCheckOut = false;

  override startState() {
    return { ...this.attendanceState(), showqr: false, isAway: false };
  }
  override componentDidMount() {
    // `addListener` returns its own unsubscribe function, and that is what `atClose` receives.
    const { navigation } = this.props;
    this.atClose(navigation.addListener('blur', () => this.setState({ isAway: true })));
    this.atClose(navigation.addListener('focus', () => this.setState({ isAway: false })));
  }

  // The camera
  protected allowAttendanceQrScan(): boolean {
    // A program whose `allowQrCodeAttendance` is still undefined counts as not allowed, so neither
    // the button nor the camera shows until it is set.
    const { attendanceFilters: filters } = this.state;
    return Boolean(filters && hasProgram(filters) && filters.selectedLocation.data.allowQrCodeAttendance);
  }
  protected scan() {
    forgetAlerts();
    // Without a funding stream the camera stays off and the choice of a stream comes first.
    const { attendanceFilters: filters } = this.state;
    if (filters && hasStream(filters)) void this.goToScanqr();
    else this.selectFSFunc();
  }
  abstract selectFSFunc(): void;
  protected openStreams() {
    this.update({ showFSModal: true });
  }
  async goToScanqr() {
    // If the camera is refused, `showqr` stays as it was and the buttons remain.
    if (await askForCamera()) this.setState({ showqr: true });
  }
  protected closeScanner() {
    // Gives a screen that overrides the hook the chance to drop a look-up that is still running.
    this.forgetLookUp();
    this.setState({ showqr: false });
  }
  /** An answer to an earlier scan belongs to nothing any more. */
  protected forgetLookUp() {}

  // One scan
  onSuccessQRCode(text: string) {
    // Text without a usable id is passed over silently. The comparison is with undefined, so an id
    // of 0 would still go on to `identify`.
    const residentId = residentIdOf(text);
    if (residentId !== undefined) this.identify(residentId);
  }
  protected abstract identify(residentId: number): void;
  protected refuseScan(message: string | true) {
    this.showScanEnd({ message, failed: true });
  }
  /**
   * Setting `residentInfo` is what opens the window in `askWindow`; it also makes the scanner
   * rest.
   */
  protected askAbout(residentInfo: AttendanceResidentRow) {
    this.update({ residentInfo });
  }

  onSuccessFunc({ selectedResident: { id }, numberofPeople, note }: CheckInResult<AttendanceResidentRow>) {
    // Closes the window before sending starts, so it doesn't lie over the one that shows how the
    // scan went.
    this.update({ residentInfo: undefined });
    void this.onSuccess(id, numberofPeople, note);
  }
  /** Somebody who waits in the list of quick scans is recorded now, and so no longer waits. */
  async onSuccess(residentId: number, numberOfPeople: string, note: string) {
    const { attendanceFilters: filters, locationDefaults } = this.state;
    // The updater works on the list as it stands when the change is applied, so a scan added
    // meanwhile isn't lost. Every entry with this id goes, repeated ones too.
    this.update((state) => ({ [this.quickScans]: state[this.quickScans].filter(({ id }) => id !== residentId) }));
    // Kept before sending and forgotten only after success. After a failure `askWindow` can offer
    // the same number and note again through `enteredFor`.
    const forget = this.keepEntered({ id: residentId }, { numberofPeople: numberOfPeople, note });
    const send = this.isCheckOut ? this.checkOutResidentBySingleScan : this.checkInScanApi;
    if (await send(filters!, residentId, locationDefaults, numberOfPeople, note)) forget();
  }
  /**
   * Message, error flags and person are cleared together, or the next scan's window would open
   * with the outcome of the last one.
   */
  normalCloseLoader() {
    this.forgetChange();
    this.update({
      normalScanningin: false,
      normalScaninMsg: false,
      normalErrormsg: false,
      isScanRefused: false,
      scannedResidentInfo: undefined,
    });
  }

  protected abstract listButton(): ReactNode;
  protected abstract foot(): ReactNode;

  /**
   * The `!` on `filters` holds because `allowAttendanceQrScan` is false without a record, and `&&`
   * stops there.
   */
  protected content() {
    const { attendanceFilters: filters, showqr, isAway, residentInfo, normalScanningin, showFSModal } = this.state;
    // A badge read without one of the two would be booked wrongly.
    const canScan = this.allowAttendanceQrScan() && hasStream(filters!);
    // An open window only makes the scanner rest, while `isAway` takes it off the screen. The Scan
    // button needs less than the camera does: it shows without a funding stream too, because
    // `scan` then asks for one.
    const isCovered = residentInfo !== undefined || normalScanningin || showFSModal;
    return (
      <>
        {showqr && !isAway && canScan ? (
          <QrScanner resting={isCovered} onRead={this.onSuccessQRCode} onClose={this.closeScanner} />
        ) : (
          <View style={styles.ways}>
            {this.allowAttendanceQrScan() && (
              <Button
                title="Scan"
                icon={<Icon name="qr-code-scanner" size={40} color="#ffffff" />}
                onPress={this.scan}
                buttonStyle={styles.way}
                titleStyle={type.heading}
              />
            )}
            {this.listButton()}
          </View>
        )}
        {this.foot()}
      </>
    );
  }
  protected askWindow() {
    const { residentInfo: person, attendanceFilters: filters } = this.state;
    if (!person || !filters) return null;
    // What was typed before wins, even if it was emptied, since the test is on `typed` and not on
    // its content. Otherwise a check-out starts from the booked values and a check-in from
    // nothing: with 3 people booked, check-out offers 3 and check-in an empty choice. The `key`
    // gives each person a fresh window, so no input carries over to the next.
    const typed = this.enteredFor(person);
    return (
      <CheckInModal
        key={person.id}
        residentInfo={person}
        selectedPOF={peopleChoice(typed ? typed.numberofPeople : this.isCheckOut ? person.numberOfPeople : '')}
        selectedNotes={typed ? typed.note : (this.isCheckOut && person.notes) || ''}
        numberOfPeopleFlag={asksForPeople(filters)}
        fromCheckoutScreen={this.isCheckOut}
        onSuccess={this.onSuccessFunc}
        onClose={this.closeModalFunc}
      />
    );
  }

  /**
   * The windows stand outside `content`, so a screen that overrides `content` still has them.
   */
  override render() {
    const { locationDefaults, normalScanningin, normalScaninMsg, normalErrormsg } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader title={this.title} left="back" onLeft={this.prevScreen} />
        {this.filterBar()}
        <View style={styles.content}>{this.content()}</View>
        {this.fundingStreamChoice()}
        {this.askWindow()}
        <Loaderwithresidentimagecomponent
          showLoaderOverall={normalScanningin}
          loaderMsg={`${this.working} ${this.resLabel(1)}`}
          checkinMsg={normalScaninMsg}
          errorMsg={normalErrormsg}
          isRefused={this.state.isScanRefused}
          scannedResidentInfo={this.state.scannedResidentInfo}
          location={locationDefaults}
          closeLoader={this.normalCloseLoader}
        />
      </View>
    );
  }
}

/**
 * This `way` is at least 72 high, against 120 for the one the Scan button uses below.
 */
export const scanStyles = StyleSheet.create({
  way: { minHeight: 72 },
  foot: { padding: spacing.lg },
});

const styles = StyleSheet.create({
  content: { ...layout.column, flex: 1 },
  ways: { flex: 1, justifyContent: 'center', gap: spacing.lg, padding: spacing.lg },
  way: { minHeight: 120, flexDirection: 'column' },
});
