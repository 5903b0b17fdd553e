/** How an address begins that opens the dialer. */
export const DIAL_SCHEME = 'tel:';
