import { isEmpty } from './helpers';

/** How many characters are left, as "975 (Maximum 1000)". */
export const showValidationMessages = (max: number, text?: string | null): string =>
  `${max - (isEmpty(text) ? 0 : text!.length)} (Maximum ${max})`;

/** What is pasted beyond the limit is cut off, which nobody sees in a long text. */
export const isNearLimit = (max: number, text?: string | null): boolean => (text?.length ?? 0) >= max * 0.9;
