/*
 * Lets a person sign a new report by drawing or by pulling the signature on file, and hands the
 * result to the report form. The signature lives both on the phone and in state.held, and hold
 * writes the two together. Saving and skipping each build the same eight values and meet in
 * leaveWith, which lets only the first through. A pull that is answered after the screen has
 * closed is ignored.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { APP, TYPE } from '../../core/constants';
import type { Id } from '../../core/userInfo';
import {
  alertDialog,
  BottomArea,
  Button,
  colors,
  Icon,
  IconButton,
  layout,
  ModalLayer,
  ScreenHeader,
  ShimmerLoading,
  spacing,
  Text,
  type,
} from '../../core/ui';
import { API } from '../API';
import { isEmpty } from '../helpers';
import type { Capture } from '../records';
import {
  drawnSignature,
  type LocalSignatureRecord,
  pulledSignature,
  signedResult,
  skippedResult,
} from './heldSignature';
import { ShimmerSignature, SignatureListItem } from './SignatureListItem';

interface Params {
  /** Absent, or off: nobody gets around signing. */
  facilityIRSignatureSettings?: { valueBit?: boolean };
  savePermission?: boolean;
  saveAsPrivatePermission?: boolean;
  /**
   * Gets the eight values of signedResult or skippedResult spread out as arguments, so their order
   * is a contract with the form.
   */
  returnData: (...result: unknown[]) => void;
}
interface State {
  /**
   * Undefined means no signature; the empty object in the store is never put here.
   */
  held?: LocalSignatureRecord;
  isSkipping: boolean;
}

/** The last stop of a new report: one signature, drawn or taken from the staff record, and then the way to save. */
export default class Signature extends API<ScreenProps<Params>, State> {
  private isLeaving = false;

  override startState() {
    return { isSkipping: false };
  }
  override componentDidMount() {
    void this.getPermissions();
    void this.getSignatureListFunc();
    // An answer that comes later belongs to no report any more.
    this.atClose(() => void this.startLoad('pull'));
  }

  /**
   * Reads what an earlier visit left on the phone. A deleted signature is stored as {}, which is
   * turned into undefined here, since render would take any object for a signature.
   */
  async getSignatureListFunc() {
    const held = (await this.getSignatureListLocal()) as LocalSignatureRecord | undefined;
    this.setState({ held: isEmpty(held) ? undefined : held, isLoading: false });
  }
  /**
   * The one way to change the signature. The phone is written first and the state follows, so what
   * is shown has already been stored. Called without an argument it deletes, by storing {}.
   */
  private async hold(held?: LocalSignatureRecord) {
    this.setState({ isLoading: true });
    await this.storeSignatureData(held ?? {});
    this.setState({ held, isLoading: false });
  }

  /** The pad hands back its drawing. */
  showSignature(capture: Capture, alfId: Id | undefined, section: string, name: string, title: string) {
    void this.hold(drawnSignature(capture, alfId, section, name, title, this.loginUserInfo));
  }
  private draw() {
    this.goToAddSignatureIC(this.params.facilityIRSignatureSettings);
  }
  /**
   * Takes the signature from the staff record of whoever is logged in. startLoad gives a check
   * that stops holding once another "pull" is started, and closing the screen starts one for just
   * that purpose.
   */
  updateSignatureFunc() {
    const isWanted = this.startLoad('pull');
    this.setState({ isLoading: true });
    void this.getStaffRoleAndJobWithCallBackFunc(this.loginUserInfo.loginId!, (record) => {
      // Without this a late answer would store a signature for a report that has already been
      // left.
      if (!isWanted()) return;
      // hold ends the loading itself, so this way returns before the lines for failure. A record
      // with an empty eSignature counts as none.
      if (record && !isEmpty(record.eSignature)) return void this.hold(pulledSignature(record, this.loginUserInfo));
      this.setState({ isLoading: false });
      alertDialog('Warning', 'No Signature Found.');
    });
  }
  /**
   * hold without a record runs only once the question has been answered with yes.
   */
  onDeleteAction() {
    this.askFirst('Please Confirm', 'Do you really want to delete this Signature?', () => void this.hold());
  }
  addSignaturePermission() {
    return this.checkPermission(APP.SIGNATURES, TYPE.ADD);
  }
  checkDeletePermission() {
    return this.checkPermission(APP.SIGNATURES, TYPE.DELETE);
  }

  /**
   * Does nothing while no signature is held; the way around signing is skip.
   */
  override saveSignature(isPrivate: boolean) {
    if (this.state.held) this.leaveWith(signedResult(this.state.held, this.loginUserInfo.alfId, isPrivate));
  }
  /**
   * The dialog is closed before leaving. A signature that is already there still goes along, and
   * the sixth value is then true.
   */
  private skip(isPrivate: boolean) {
    this.setState({ isSkipping: false });
    this.leaveWith(skippedResult(this.state.held, this.loginUserInfo.alfId, isPrivate));
  }
  /** The form saves the report at once, so a second press must not reach it. */
  private leaveWith(result: unknown[]) {
    if (this.isLeaving) return;
    this.isLeaving = true;
    // The result is handed over before the screen goes back, with the flag already set, so a quick
    // tap on the other save button finds the way closed.
    this.handBack(...result);
    this.prevScreen();
  }
  private openSkip() {
    this.setState({ isSkipping: true });
  }
  private closeSkip() {
    this.setState({ isSkipping: false });
  }

  /**
   * Used both by the bar at the bottom and by the skip dialog, which differ only in the function
   * they pass. It is called with true for a private report. With neither permission the row stays
   * empty.
   */
  private waysToSave(save: (isPrivate: boolean) => void) {
    const { savePermission, saveAsPrivatePermission } = this.params;
    return (
      <View style={styles.buttons}>
        {saveAsPrivatePermission && (
          <Button
            title="Save as Private"
            onPress={() => save(true)}
            containerStyle={styles.fill}
            buttonStyle={styles.private}
          />
        )}
        {savePermission && (
          <Button title="Save" onPress={() => save(false)} containerStyle={styles.fill} buttonStyle={styles.save} />
        )}
      </View>
    );
  }

  /**
   * Loading comes before the signature, and the signature before "No Signature". The buttons for
   * adding show only while nothing is held, so a second signature needs the first to be deleted.
   * Handlers are passed without binding, which relies on a base class to bind them.
   */
  override render() {
    const { held, isLoading, isSkipping } = this.state;
    // Only an explicit true opens the way around signing; missing settings compare as false.
    const mayBypass = this.params.facilityIRSignatureSettings?.valueBit === true;
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Signature" left="back" right={mayBypass && { title: 'Skip', onPress: this.openSkip }} />
        <ScrollView contentContainerStyle={styles.page}>
          {this.addSignaturePermission() && !held && (
            <View style={[styles.buttons, styles.add]}>
              <Button
                title="Sign Document"
                disabled={isLoading}
                onPress={this.draw}
                containerStyle={styles.sign}
                buttonStyle={styles.save}
              />
              <Button
                title="Pull"
                disabled={isLoading}
                onPress={this.updateSignatureFunc}
                containerStyle={styles.fill}
              />
            </View>
          )}
          {isLoading ? (
            <ShimmerLoading Component={ShimmerSignature} staticCount={1} style={styles.shimmer} />
          ) : held ? (
            <SignatureListItem item={held} onRemove={this.checkDeletePermission() ? this.onDeleteAction : undefined} />
          ) : (
            <Text style={styles.none}>No Signature</Text>
          )}
        </ScrollView>
        {held && <BottomArea>{this.waysToSave(this.saveSignature)}</BottomArea>}
        <ModalLayer open={isSkipping} onClose={this.closeSkip} onBackdropPress={() => {}}>
          <View role="dialog" aria-label="Skip" style={styles.question}>
            <View style={styles.cross}>
              <IconButton label="Close" onPress={this.closeSkip}>
                <Icon name="close" size={24} color={colors.text} />
              </IconButton>
            </View>
            <Icon name="info" size={60} color="#F6CD28" />
            <Text style={styles.warning}>The Incident Report will be saved without requiring a signature.</Text>
            {this.waysToSave(this.skip)}
          </View>
        </ModalLayer>
      </View>
    );
  }
}

/**
 * "Sign Document" has flex 3 and "Pull" flex 1, so they share the row three to one. The negative
 * margin of cross moves it out towards the corner of the card.
 */
const styles = StyleSheet.create({
  page: { ...layout.column, padding: spacing.lg },
  fill: { flex: 1 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: spacing.md },
  add: { marginBottom: spacing.lg },
  sign: { flex: 3 },
  save: { backgroundColor: colors.success },
  private: { backgroundColor: '#0B6B7C' },
  shimmer: { height: 'auto' },
  none: { ...type.body, paddingVertical: 120, textAlign: 'center', color: colors.textSoft },
  question: {
    ...layout.card,
    width: '86%',
    maxWidth: 480,
    alignSelf: 'center',
    alignItems: 'center',
    gap: spacing.lg,
  },
  cross: { alignSelf: 'flex-end', margin: -spacing.sm },
  warning: { ...type.bodyStrong, fontSize: 17, textAlign: 'center' },
});
