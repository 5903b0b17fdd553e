export interface Prepared {
  /** Puts the bytes at the address and gives the status. An issued address accepts no header but an empty Content-Type. */
  send: (address: string) => Promise<number>;
  /** Removes what was made for the transfer; the user's own file stays. */
  discard: () => void;
}

export interface Transfer {
  fromBase64: (text: string) => Promise<Prepared>;
  fromAddress: (address: string) => Promise<Prepared>;
  /** Where the file can be read: another app's is copied first. */
  localPath: (address: string) => Promise<string>;
  /** In bytes. */
  sizeOf: (address: string) => Promise<number>;
  bytesOf: (address: string) => Promise<Uint8Array>;
  /** Takes back a file of the app's own, if it is still there. */
  remove: (address: string) => void;
  /** Takes back every file that was picked, drawn anew or shown since the app was installed. */
  removeAll: () => void;
}
