import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Ended } from '../../../base/saving';
import type { Change } from '../../../base/screenBase';
import { askBeforeClosing } from '../../../core/device/closing';
import type { FetchResult } from '../../../core/http/useFetch';
import { TYPE } from '../../../core/constants';
import {
  alertDialog,
  BottomBar,
  Cardforerror,
  colors,
  DrawingGuard,
  type HeaderAction,
  layout,
  spacing,
  Text,
  type,
} from '../../../core/ui';
import { whichOne } from '../../../core/whichOne';
import { mayDiscard, type Removal } from '../../form/discarding';
import { isDone, TRY_AGAIN } from '../sections';
import { aboutReport, ReportHeader } from './ReportHeader';
import { SectionScreen } from './SectionScreen';
import type { Section } from './variant';

export type Send = () => Promise<FetchResult<unknown>>;

export const warn = (problem: string): void => alertDialog('Warning', problem);

/** A section being written: it keeps what was entered until it is saved, and is saved as a whole. */
export abstract class SectionForm<S> extends SectionScreen<S> {
  /** How often something was entered. */
  private changes = 0;
  private isLeaving = false;
  /** The save that is under way, or has led on. */
  private running?: object;

  protected abstract get section(): Pick<Section, 'title' | 'module'>;
  /** Checks the form and saves it. */
  protected abstract save(): void;

  override componentDidMount() {
    void this.getPermissions();
    this.atClose(this.props.navigation.addListener('beforeRemove', (event) => this.keepForm(event as Removal)));
    this.atClose(askBeforeClosing(() => !this.isLeaving && this.changes > 0));
  }

  /** Whatever a person enters goes through this. */
  protected enter(change: Change<S>): void {
    this.changes += 1;
    this.setState(change as never);
  }

  /** The arrow and "Cancel" discard; a swipe or the menu could be a slip, and the end of the session can't wait. */
  private keepForm(event: Removal): void {
    const { action } = event.data;
    if (this.isLeaving || this.changes === 0 || action.type === 'RESET') return;
    event.preventDefault();
    void mayDiscard(this.props.navigation).then((isSure) => {
      if (!isSure || this.isLeaving) return;
      this.isLeaving = true;
      this.props.navigation.dispatch(action);
      // Another screen may have kept everything where it is.
      this.isLeaving = false;
    });
  }
  cancel(): void {
    this.isLeaving = this.props.navigation.isFocused();
    this.prevScreen();
  }

  /**
   * Looks at the server before a save, with the form covered, and gives what sends the form. Nothing: it stays as it is,
   * and the person knows why.
   */
  protected abstract prepare(isWanted: () => boolean): Promise<Send | undefined>;

  /** One at a time, behind a window, so that nothing is entered that would not be sent. */
  protected async saveSection(goOn: () => void): Promise<void> {
    if (this.running) return;
    const own = (this.running = {});
    const isWanted = () => this.running === own && !this.isClosed;
    this.update({ saving: true, successMsg: false, errormsg: false });
    const session = await this.startSending();
    let send = await this.prepare(isWanted).catch(this.handleException);
    const hasEnded = await this.toldOfEnd(session);
    if (!isWanted()) return;
    if (!send || hasEnded) return this.closeSaving();
    const sent = this.changes;
    const leave = () => {
      this.isLeaving = true;
      goOn();
    };
    const save = async (hasWaited: boolean): Promise<Ended> => {
      // While the save before it was under way, a colleague may have been quicker.
      if (hasWaited && isWanted()) send = await this.prepare(isWanted);
      if (!send) return undefined;
      const answer = await send();
      return isDone(answer) ? { success: true } : { failure: true, isLost: !answer.success && answer.isLost };
    };
    const ended = await this.saveBy(save, {
      leave,
      what: whichOne(this.section.title, aboutReport(this.shownReport)),
      written: this.written(),
    });
    const isShown = this.running === own;
    if (ended && 'success' in ended) {
      if (this.isClosed) return;
      // The window was closed before the answer came: the form stays only for what was entered since.
      if (!isShown && this.changes === sent) this.after(0, () => this.whenInFront(leave));
    } else if (ended && isShown) {
      this.after(0, () => {
        this.closeSaving();
        warn(TRY_AGAIN);
      });
    }
  }
  /** Whoever saved last may have been this person, after the colleague. */
  protected isOwnName(name: string | null | undefined): boolean {
    const { firstName, lastName } = this.loginUserInfo;
    return name === `${firstName} ${lastName}`;
  }
  /** The form shows while the person is asked about it. */
  protected cover(saving: boolean): void {
    this.update({ saving });
  }
  /** What was written for a record that isn't there yet. What takes the place of another isn't sent again later. */
  protected written(): string | undefined {
    return undefined;
  }
  protected get shownReport() {
    const { report, repordDetail } = this.given;
    return { ...report, ...repordDetail };
  }
  override closeSaving(): void {
    this.running = undefined;
    super.closeSaving();
  }
  /** Who may save differs from who may open the form. */
  protected maySave(): boolean {
    return this.checkPermission(this.section.module, TYPE.ADD);
  }
  protected bar(): ReactNode {
    return (
      this.maySave() && (
        <BottomBar other={{ title: 'Cancel', onPress: this.cancel }} main={{ title: 'Save', onPress: this.save }} />
      )
    );
  }

  /** Nobody should write for an hour to find that out. */
  private whyNoSave(): ReactNode {
    const { rightsKnown } = this.state;
    if (rightsKnown === undefined || this.maySave()) return null;
    return (
      <Text role="alert" style={styles.notice}>
        {rightsKnown ? 'You may fill in this section, but not save it.' : 'What you may save could not be loaded yet.'}
      </Text>
    );
  }

  /** Where a section is saved from its header. */
  protected headerAction(): HeaderAction | false {
    return false;
  }

  protected abstract form(): ReactNode;

  override render() {
    return (
      <View style={layout.screen}>
        <ReportHeader
          title={this.section.title}
          report={this.shownReport}
          right={this.headerAction()}
          onBack={this.cancel}
        />
        {this.whyNoSave()}
        <DrawingGuard draw={() => this.form()} fallback={<Cardforerror msg="Something went wrong" />} />
        {this.saveWindow({ working: 'Processing' })}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  notice: {
    ...layout.column,
    ...type.body,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.lg,
    color: colors.danger,
  },
});
