import { isEmpty } from '../../core/helpers';

/** How many characters are left, as "975 (Maximum 1000)". */
export const showValidationMessages = (max: number, text?: string | null): string =>
  `${max - (isEmpty(text) ? 0 : text!.length)} (Maximum ${max})`;
