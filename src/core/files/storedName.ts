/** The name under which a record keeps a stored file: stem, key and extension, with bars between them. */

/** Who stored it, as the records of some features say at the end. */
type Ending = 'ash' | 'app';

/** A bar in the picked name would shift the fields, and the file could no longer be found. */
export function storedFileName(picked: string, key: string, ending?: Ending): string {
  const name = picked.replaceAll('|', '_');
  const dot = name.lastIndexOf('.');
  const fields = [name.slice(0, Math.max(0, dot)), key, `.${name.slice(dot + 1)}`];
  return [...fields, ...(ending ? [ending] : [])].join('|');
}

/** The key in the storage; a name of fewer than three fields has none. */
export function storedFileKey(stored: string | null | undefined): string | undefined {
  const fields = (stored ?? '').split('|');
  return (fields.length > 2 && fields[1]) || undefined;
}
