/** How a save is told: progress in a window over the screen, then a pair of fields that holds how it ended. */
import { showMessage } from '../core/ui/over/banner';
import { ReportPages } from './reportPages';

/** The fields that a window reads. A success has its text as message, a failure is `true` and has its text as error. */
interface WindowFields {
  open: 'saving' | 'savingPull';
  message: 'successMsg' | 'successMsgPull';
  error: 'errorMsg' | 'errormsg' | 'errormsgPull';
}
export const REPORT_WINDOW: WindowFields = { open: 'saving', message: 'successMsg', error: 'errorMsg' };
export const SAVE_WINDOW: WindowFields = { ...REPORT_WINDOW, error: 'errormsg' };
export const PULL_WINDOW: WindowFields = { open: 'savingPull', message: 'successMsgPull', error: 'errormsgPull' };

/** Nothing: the person is being signed out. */
export type Ended = { success: string } | { failure: string } | undefined;

export const pairOf = ({ message, error }: WindowFields, ended: NonNullable<Ended>) =>
  'success' in ended ? { [message]: ended.success, [error]: false } : { [message]: true, [error]: ended.failure };

export abstract class Telling<P = object, S = object> extends ReportPages<P, S> {
  private savesUnderWay = new Set<string>();

  /**
   * Runs a save and tells how it ended, over whatever screen is open when the window has gone. A second press while
   * the same save is under way sends nothing: the window shows the end of the first. Gives back whether this one was saved.
   */
  protected async tellSave(
    name: string,
    fields: WindowFields,
    failure: string,
    save: () => Promise<Ended>,
  ): Promise<boolean> {
    this.update({ [fields.open]: true, [fields.message]: false, [fields.error]: false });
    if (this.savesUnderWay.has(name)) return false;
    this.savesUnderWay.add(name);
    let isOpen = true;
    this.atClose(() => (isOpen = false));
    const ended = await save().catch((error) => {
      this.handleException(error);
      return { failure };
    });
    this.savesUnderWay.delete(name);
    const isSaved = ended !== undefined && 'success' in ended;
    const tell = () =>
      isSaved ? showMessage({ message: ended.success, type: 'success' }) : this.showFailure(ended?.failure);
    if (!ended) this.update({ [fields.open]: false });
    else if (!isOpen) tell();
    else {
      this.update(
        (state) => (state[fields.open] ? pairOf(fields, ended) : {}),
        () => !this.state[fields.open] && tell(),
      );
    }
    return isSaved;
  }

  /** Closes the windows, with whatever they told. */
  override closeSaving(): void {
    super.closeSaving();
    this.update({ errorMsg: false, savingPull: false, successMsgPull: false, errormsgPull: false });
  }
}
