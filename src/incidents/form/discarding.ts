/** Leaving a form in which somebody has written. */
import type { ScreenNavigation } from '../../base/screenBase';
import { confirm, isAlertOpen } from '../../core/ui';

/** What the navigation tells before it takes a screen away. */
export interface Removal {
  preventDefault(): void;
  data: { action: { type: string } };
}

const LOSES_ALL = 'What you have entered will be lost. Leave this report?';
/** The form lies below another screen, out of sight. */
const LOSES_OTHER = 'The report that you have begun will be lost. Go on?';

export const mayDiscard = async (navigation: Pick<ScreenNavigation, 'isFocused'>): Promise<boolean> =>
  !isAlertOpen() && (await confirm('Warning', navigation.isFocused() ? LOSES_ALL : LOSES_OTHER));
