/** Password-expiry states. `EXPIRED_PASSWORD` is also the mode in which the password screen is opened. */
export const EXPIRED_PASSWORD = 'Expired';
export const UPDATE_PASSWORD = 'NearExpiry';

/** The servers expect this zone from every phone, wherever it is. */
export const TIME_ZONE = 'EST';
