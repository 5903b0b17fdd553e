/** Small helpers of no single feature: texts, list keys, the passing error line, the progress animation. */
import { LayoutAnimation } from 'react-native';
import { dialAddress } from '../core/device/dialAddress';
import { tidyText } from '../core/names';
import { getloggedInUserToken } from '../core/storage/records';
import { showMessage } from '../core/ui/over/banner';
import { type AlertButton, alertDialog } from '../core/ui/over/dialogs';
import { wait } from '../core/wait';
import { compareBy } from './rows';
import type { Row, RowList, ScreenState } from './screenState';
import { StoredRecords } from './storedRecords';

declare module './screenState' {
  interface LoadedState {
    showCancel1?: boolean;
    showCancel2?: boolean;
    selected?: unknown;
  }
}

/** How long the question goes for whoever wants to look. */
const TO_LOOK = 20_000;

/** What a list tells while it is scrolled. */
interface ScrollPosition {
  layoutMeasurement: { height: number };
  contentOffset: { y: number };
  contentSize: { height: number };
}

const isNearEnd = ({ layoutMeasurement, contentOffset, contentSize }: ScrollPosition, margin: number) =>
  layoutMeasurement.height + contentOffset.y >= contentSize.height - margin;

const byServiceTime = (a: Row, b: Row) => new Date(a.serviceTime).getTime() - new Date(b.serviceTime).getTime();

export abstract class SmallHelpers<P = object, S = object> extends StoredRecords<P, S> {
  private timers = new Set<ReturnType<typeof setTimeout>>();
  private closingSteps: (() => void)[] = [];
  /** The screen is gone: what still ends is told elsewhere. */
  protected isClosed = false;

  /** Runs an action later, unless the screen has closed by then. */
  protected after(milliseconds: number, action: () => void): void {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      action();
    }, milliseconds);
    this.timers.add(timer);
  }

  /** For what the screen can't do without and nobody would ask for: it is tried until it comes. */
  protected askLater(ask: () => void): void {
    this.after(5000, ask);
  }

  /** Waits for something, but no longer than so many milliseconds. */
  protected atMost(milliseconds: number, work: Promise<unknown>): Promise<unknown> {
    return Promise.race([work, new Promise<void>((done) => this.after(milliseconds, done))]);
  }

  /** Leaves a step for when the screen closes, such as ending what it listens to. */
  protected atClose(step: () => void): void {
    this.closingSteps.push(step);
  }
  override componentWillUnmount(): void {
    this.isClosed = true;
    this.timers.forEach(clearTimeout);
    this.after = () => {};
    this.closingSteps.forEach((step) => step());
  }

  /** Shows the screen's error line for five seconds; each text has its own. */
  _showMessage(text: string): void {
    const isLast = this.startLoad('errorLine');
    this.update({ errormessageshow: text });
    this.after(5000, () => isLast() && this.update({ errormessageshow: false }));
  }

  /** Tells over whatever screen is open that something did not work. */
  protected showFailure(description = 'Please try again later'): void {
    showMessage({ message: 'Something went wrong', description, type: 'danger' });
  }

  /**
   * For what was typed on a screen that has closed: it can be sent again from wherever the person is by now. What may be
   * there already can be looked for first; the question comes back.
   */
  protected async offerAgain(title: string, text: string, send: () => void, mayBeThere = false): Promise<void> {
    const session = await getloggedInUserToken();
    // Somebody else may have signed in before it was answered.
    const ifSameSession = async (action: () => void) => {
      if ((await getloggedInUserToken()) === session) action();
    };
    const lookFirst = { text: 'Look first', onPress: () => void wait(TO_LOOK).then(() => ifSameSession(ask)) };
    const ask = () =>
      alertDialog(title, text, [
        { text: 'Discard', style: 'destructive' },
        ...(mayBeThere ? [lookFirst] : []),
        { text: 'Try again', onPress: () => void ifSameSession(send) },
      ]);
    ask();
  }

  /** Asks before something is done that can't be taken back. `about` says which record it is, by `whichOne`. */
  protected askFirst(
    title: string,
    question: string,
    action: () => void,
    { about, text = 'Yes', style }: { about?: string } & Partial<Omit<AlertButton, 'onPress'>> = {},
  ): void {
    const buttons: AlertButton[] = [
      { text: 'Cancel', style: 'cancel' },
      { text, style, onPress: action },
    ];
    alertDialog(title, question, buttons, { about, cancelable: true });
  }
  protected askToDelete(action: () => void, about?: string): void {
    this.askFirst('Delete', 'Are you sure want to delete?', action, { about });
  }

  /** Hands a result to the screen that opened this one. */
  protected handBack(...results: unknown[]): void {
    (this.params as { returnData?: (...results: unknown[]) => void }).returnData?.(...results);
  }

  /** Changes one of the screen's lists; one that is not there yet counts as empty. */
  protected changeRows(list: RowList, change: (rows: Row[]) => Row[]): void {
    this.update((state) => ({ [list]: change(state[list] ?? []) }) as Partial<ScreenState>);
  }

  /** Lets the progress bar run to its end in random steps. */
  animate(): void {
    const step = (reached: number) => {
      const progress = Math.min(1, reached + Math.random() * 0.2);
      this.update({ progress });
      if (progress < 1) this.after(100, () => step(progress));
    };
    this.update({ progress: 0 });
    this.after(500, () => {
      this.update({ indeterminate: false });
      this.after(100, () => step(0));
    });
  }

  removeExtraSpacesFromString<T extends string | null | undefined>(text: T): T | string {
    return text ? tidyText(text) : text;
  }
  trimExtraSpaces<T extends string | null | undefined>(text: T): T | string {
    return this.removeExtraSpacesFromString(text);
  }
  getFirstLetter(text?: string | null): string | undefined {
    return text?.[0];
  }
  getDialerString(phoneNumber: string | number): string {
    return dialAddress(phoneNumber);
  }

  _keyExtractor(_item: unknown, index: number): string {
    return String(index);
  }
  dynamicSort(property: string): (a: Row, b: Row) => number {
    return compareBy(property);
  }
  resverseDataArray<T>(list: T[]): T[] {
    return list.reverse();
  }
  GFG_sortFunction(a: Row, b: Row): 1 | -1 {
    return byServiceTime(a, b) > 0 ? 1 : -1;
  }
  sortArrayByDates<T extends Row>(list: T[]): T[] {
    return list.sort(byServiceTime);
  }

  isCloseToBottom(position: ScrollPosition): boolean {
    return isNearEnd(position, 200);
  }
  isCloseToBottomComments(position: ScrollPosition): boolean {
    return isNearEnd(position, 60);
  }

  /** Two panels, of which at most one is open. */
  toggleCancel(): void {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    this.update(({ showCancel1, showCancel2 }) => ({
      showCancel1: !showCancel1,
      showCancel2: !!showCancel1 && showCancel2,
    }));
  }
  toggleCancel1(): void {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    this.update(({ showCancel1, showCancel2 }) => ({
      showCancel2: !showCancel2,
      showCancel1: !!showCancel2 && showCancel1,
    }));
  }

  onValueChange(value: unknown): void {
    this.update({ selected: value });
  }
}
