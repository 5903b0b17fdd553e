/** An address that was issued encoded stays as it is: its signature covers every character. */
export const encodedOnce = (address: string): string => encodeURI(address).replace(/%25([0-9a-f]{2})/gi, '%$1');
