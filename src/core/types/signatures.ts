/** Signatures under a record, as the servers keep them. */
export interface SignatureRecord {
  id?: number;
  userId: number;
  name: string;
  title: string;
  /** The image's name in the file storage. */
  esignature: string;
  date: string;
  signedOn: string;
  noSig?: string;
  updatedOn?: string;
}

export interface StaffSignature {
  /** "image/png;base64," and the image. */
  eSignature: string;
}
