/** The windows in which the incident reports tell how a save goes. */
import type { Ended, SaveWindow } from '../base/saving';
import { ReportPages } from './reportPages';

export const REPORT_WINDOW: SaveWindow = {
  open: 'saving',
  message: 'successMsg',
  error: 'errorMsg',
  wordsInError: true,
};
export const SAVE_WINDOW: SaveWindow = { ...REPORT_WINDOW, error: 'errormsg' };
export const PULL_WINDOW: SaveWindow = {
  open: 'savingPull',
  message: 'successMsgPull',
  error: 'errormsgPull',
  wordsInError: true,
};

export abstract class Telling<P = object, S = object> extends ReportPages<P, S> {
  /** Sends at once, and gives back whether it was saved. */
  protected async tellSave(window: SaveWindow, failure: string, save: () => Promise<Ended>): Promise<boolean> {
    const send = () =>
      save().catch((error): Ended => {
        this.handleException(error);
        return { failure };
      });
    const ended = await this.saveBy(send, { before: 0, window });
    return ended !== undefined && 'success' in ended;
  }

  /** Back to the opener, which reloads. Only the window goes: the save counts as open, so that no press repeats it. */
  closeLoaderSuccess(): void {
    if (!this.state.saving) return;
    this.update({ saving: false });
    this.handBack();
    this.after(500, this.prevScreen);
  }
}
