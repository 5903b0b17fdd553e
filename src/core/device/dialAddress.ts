import { DIAL_SCHEME } from './dialScheme';

/** Opens the dialer. Some phones refuse an address with blanks in it. */
export const dialAddress = (number: string | number): string => DIAL_SCHEME + String(number).replace(/\s/g, '');
