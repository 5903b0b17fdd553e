/** Made once a file; part of the object key under which it is stored. */
export const uploadKey = (): string => String(1 + Math.random() * 999999 + Date.now());

/** The name of a stored signature. */
export const getUniqueFileName = (staffId: number | string): string =>
  `${Math.floor(Math.random() * 10 ** 17)}Signature_${staffId}.jpeg`;
