/*
 * Shows whether a trip is signed, and lets the user sign it, pull a stored signature or delete
 * one. The list decides what is offered: missing means unknown, empty means unsigned, filled means
 * signed, and only an empty one brings the buttons. Drawn and pulled signatures both go through
 * the same save, which uploads the image, stores the record and then loads the list again.
 * Deleting ends with a fresh list too, so the screen follows the server's answer and not its own
 * guess.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import { APP, CUSTSIGNFORMS, TYPE } from '../../core/constants';
import { writeDate } from '../../core/datetime';
import { tidyText } from '../../core/names';
import { alertDialog, Button, colors, layout, Loader, PagedList, spacing } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { HeaderMileageLog } from '../components/HeaderMileageLog';
import { TripSummary } from '../components/TripSummary';
import type { AgencyTrip, PersonalTrip, TripSignature } from '../types';
import { AddSignatureModel } from './AddSignatureModel';
import { SignatureListItem } from './SignatureListItem';

interface Params {
  mileageLog: PersonalTrip | AgencyTrip;
  referenceTypeId?: Id;
  /** "personal" for a trip with the own car. */
  mileageType?: string;
}
interface State {
  /** Missing while nobody knows whether the trip is signed. */
  signatureList?: TripSignature[];
  showAddSignature: boolean;
  /** A signature is on its way: meanwhile nobody signs again, also after leaving the pad. */
  isSigning: boolean;
}

/** The driver's signature under a trip that has ended. */
export default class MileageLogSignature extends Links<ScreenProps<Params>, State> {
  /**
   * The list is left out on purpose: an empty one here would offer signing before the server has
   * answered.
   */
  override startState() {
    return { showAddSignature: false, isSigning: false };
  }
  override componentDidMount() {
    void this.getPermissions();
    void this.getSignature();
  }

  private get tripId() {
    return this.params.mileageLog.id;
  }
  private get formId(): Id {
    return this.params.referenceTypeId ?? CUSTSIGNFORMS.FLEET_DISTANCE_LOG;
  }
  /**
   * Upload and display both build the file's path here. A changed spelling would leave images
   * already stored out of reach.
   */
  private pathOf(file: string) {
    return `${this.loginUserInfo.alfId}/transpotation/distanceLog/signatures/${this.tripId}/${file}`;
  }

  /** Only an answer tells that there is none: a trip must not be signed twice. */
  async getSignature(): Promise<TripSignature[] | undefined> {
    const isWanted = this.startLoad('signatures');
    this.setState({ isLoading: true });
    const answer = await this.getSignatureList(this.formId, this.tripId);
    // Null counts as an answer, "no signatures", and becomes an empty list. Anything else that
    // isn't a list, such as undefined or 403, leaves the list unknown and so keeps the buttons
    // away.
    const rows = answer === null ? [] : Array.isArray(answer) ? answer : undefined;
    const signatureList =
      rows &&
      (await Promise.all(
        rows.map(async (row) => {
          // Addresses are asked for side by side. A row whose address doesn't come as text keeps
          // its place without a picture, since dropping it would make the trip look unsigned.
          const address = await this.getSignedPathAws(this.pathOf(row.esignature));
          return { ...row, signedPath: typeof address === 'string' ? address : undefined };
        }),
      ));
    // Asked after the last wait, so a load no longer wanted changes nothing on screen. Its rows
    // are still returned, because saving and deleting judge by them.
    if (isWanted()) this.setState({ signatureList, isLoading: false, refreshing: false });
    return signatureList;
  }
  private refresh() {
    this.setState({ refreshing: true });
    void this.getSignature();
  }

  // Signing

  private openAddSignature() {
    this.setState({ showAddSignature: true });
  }
  closeAddSignatureModel() {
    this.setState({ showAddSignature: false });
  }
  /**
   * Resolves to true when the trip is signed at the end, also if it was signed before; false comes
   * after the user has been told. The image arrives as base64 text without its type prefix when it
   * was pulled.
   */
  async saveStaffSignature(image: string, name: string, title: string): Promise<boolean> {
    this.setState({ isSigning: true });
    const session = await this.startSending();
    // Stays quiet if the end of the session has already been told, so that one failure doesn't
    // bring two messages. It resolves to false for the callers to return directly.
    const fail = async (text: string) => {
      if (!(await this.toldOfEnd(session))) alertDialog('Error', text);
      return false;
    };
    try {
      // Nobody knows what became of an earlier try whose answers got lost.
      const known = this.state.signatureList ?? (await this.getSignature());
      if (!known) return await fail('Failed to upload signature.');
      // Already signed counts as success, and nothing is uploaded or stored a second time.
      if (known.length > 0) return true;
      const { loginId = 0 } = this.loginUserInfo;
      // This one name ties together the uploaded file, the record and the search in the fresh list
      // below.
      const esignature = this.getUniqueFileName(loginId);
      // The image goes first: a failed upload then leaves no record pointing to a missing picture.
      const isStored = await this.uploadFileToS3(this.pathOf(esignature), image, 'image/png', null, false, true);
      if (!isStored) return await fail('Failed to upload signature.');
      const now = writeDate(undefined, 'M/D/YYYY, h:mm:ss A');
      const body = { esignature, date: now, userId: loginId, name, title, signedOn: now, noSig: '1' };
      const answer = await this.saveSignature(this.formId, this.tripId, body);
      const signatures = await this.getSignature();
      // The answer may have got lost on a way that the signature had taken.
      const isListed = signatures?.some((one) => one.esignature === esignature) ?? false;
      // A refusal arrives as the number 403, which is truthy and must be ruled out by itself. An
      // empty answer still succeeds if the fresh list holds the new file name.
      return (Boolean(answer) && answer !== 403) || isListed || (await fail('Failed to upload signature.'));
    } catch (error) {
      console.log('Error in pullStaffSignature:', error);
      return await fail('Something went wrong.');
    } finally {
      // Runs on each way out, including the early returns; otherwise the loader would stay for
      // good.
      this.setState({ isSigning: false });
    }
  }
  /** Signs with the signature that the person has on file. */
  async pullStaffSignature() {
    if (this.state.isSigning) return;
    this.setState({ isSigning: true });
    const { loginId = 0, fullName, roleName } = this.loginUserInfo;
    const session = await this.startSending();
    const answer = await this.getStaffSignatureById(loginId);
    // typeof null is 'object', so null counts as an answer without a signature and gives
    // "Signature not found.", while undefined or 403 gives "Something went wrong."
    const isKnown = typeof answer === 'object';
    const stored = isKnown ? answer?.eSignature : undefined;
    if (stored) {
      // Only the bare base64 text is passed on: "image/png;base64,AAAA" becomes "AAAA". Failures
      // from here on are told by the save itself.
      await this.saveStaffSignature(stored.replace('image/png;base64,', ''), tidyText(fullName), tidyText(roleName));
    } else if (!(await this.toldOfEnd(session))) {
      alertDialog('Error', isKnown ? 'Signature not found.' : 'Something went wrong.');
    }
    this.setState({ isSigning: false });
  }

  deleteSignature(id: Id) {
    // The signer's name goes into the question, so the user sees whose signature is meant.
    const about = this.state.signatureList?.find((one) => one.id === id)?.name ?? undefined;
    this.askFirst('Please Confirm', 'Do you really want to delete this record?', () => void this.remove(id), { about });
  }
  private async remove(id: Id) {
    // Back to unknown while the delete is under way: neither the old row nor the signing buttons
    // can be used meanwhile.
    this.setState({ signatureList: undefined, isLoading: true });
    const answer = await this.deleteSignatureById(id);
    const left = await this.getSignature();
    // The answer may have got lost after the work was done.
    const isLeft = left?.some((one) => one.id === id);
    // Complains only if the row is still listed and the answer was no success. When the list
    // itself fails to load, nothing is claimed here about the delete.
    if (isLeft && (!answer || answer === 403)) this.showFailure('The signature could not be deleted.');
  }

  renderSignature(item: TripSignature) {
    const isDeleteAllowed = this.checkPermission(APP.SIGNATURES, TYPE.DELETE);
    return <SignatureListItem item={item} isDeleteAllowed={isDeleteAllowed} deleteSignature={this.deleteSignature} />;
  }

  private summary() {
    const { mileageLog: trip, mileageType } = this.params;
    // The two kinds of trip keep plate and reading under different names, and the route's
    // mileageType, not the trip, decides which are read.
    if (mileageType === 'personal') {
      const { plateNumber, startingMileage } = trip as PersonalTrip;
      return <TripSummary vehicle={plateNumber ?? ''} date={trip.mileageDate} start={startingMileage} />;
    }
    const { vehicleBasicInfo, startingReading } = trip as AgencyTrip;
    return <TripSummary vehicle={vehicleBasicInfo?.vehicleId ?? ''} date={trip.mileageDate} start={startingReading} />;
  }

  override render() {
    const { signatureList, showAddSignature, isLoading, isSigning, refreshing } = this.state;
    const { fullName, roleName } = this.loginUserInfo;
    // An unknown list has no length to equal 0, so signing isn't offered until an answer has come.
    const canSign = signatureList?.length === 0 && this.checkPermission(APP.SIGNATURES, TYPE.ADD);
    return (
      <View style={layout.screen}>
        <HeaderMileageLog
          title="Transportation Signature"
          onClose={this.prevScreen}
          closeLabel="Transportation Signature"
        />
        {isSigning || (isLoading && !refreshing) ? (
          <>
            {this.summary()}
            <Loader />
          </>
        ) : (
          <PagedList
            rows={signatureList}
            drawnFrom={this.state}
            keyOf={({ id }) => String(id)}
            renderRow={this.renderSignature}
            refreshing={refreshing}
            onRefresh={this.refresh}
            header={
              <>
                {this.summary()}
                {canSign && (
                  <View style={styles.buttons}>
                    <Button
                      title="Sign Document"
                      onPress={this.openAddSignature}
                      containerStyle={styles.sign}
                      buttonStyle={styles.green}
                    />
                    <Button title="Pull" onPress={() => void this.pullStaffSignature()} containerStyle={styles.pull} />
                  </View>
                )}
              </>
            }
            empty={{
              text: 'No Signature Found!',
              isKnown: signatureList !== undefined,
              // Reached when the list is unknown, where retrying is the way back to the signing
              // buttons.
              onRetry: () => void this.getSignature(),
            }}
          />
        )}
        <AddSignatureModel
          visible={showAddSignature}
          hideModal={this.closeAddSignatureModel}
          fullName={fullName}
          roleName={roleName}
          saveSignatureImage={this.saveStaffSignature}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.md, paddingHorizontal: spacing.md },
  sign: { flex: 3 },
  pull: { flex: 1 },
  green: { backgroundColor: colors.success },
});
