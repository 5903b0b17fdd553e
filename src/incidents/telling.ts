/** The windows in which the incident reports tell how a save goes, beside the shared one. */
import { SAVE_WINDOW, type SaveWindow } from '../base/saving';

export const REPORT_WINDOW: SaveWindow = { ...SAVE_WINDOW, error: 'errorMsg' };
export const PULL_WINDOW: SaveWindow = {
  open: 'savingPull',
  message: 'successMsgPull',
  error: 'errormsgPull',
  wordsInError: true,
};
