/** What the sections can do to the form. The screen hands itself over, so that they stay the same between draws. */
import type { OptionPrompt, ServiceOption, ServicePrompt } from '../../core/types/careTracker';
import type { Measurement, Named, StatusChoice } from './form';

export interface ChartingActions {
  selectStatus(status: StatusChoice): void;
  handleRefuseReason(reason: Named): void;
  checkboxPress(option: ServiceOption): void;
  checkboxPressPrompt(prompt: ServicePrompt | OptionPrompt): void;
  /** With an option, the reading was taken under it. */
  handleInputChange(text: string, readingId: number, unit: number | string, optionId?: number): void;
  measure(name: Measurement, text: string): void;
  handleSelectSite(site: Named): void;
  handleSelectSubcategory(part: Named): void;
  bMTypeValuesToggle(kind: string): void;
  bristolStoolTypeValueAdd(stool: { id: number; title: string }): void;
  markSkin(): void;
  updateServiceTime(time: string, isStart: boolean): void;
  selectTimeTaken(hours: number, minutes: number): void;
  handleNotifyInFutureChecked(): void;
  toggleOtherLocation(): void;
  handleOtherLocationChange(text: string): void;
}

/** What each question of the form is told. */
export interface SectionProps {
  /** A refused service is not measured. */
  disabled: boolean;
  required: boolean;
  error?: string;
  actions: ChartingActions;
}
