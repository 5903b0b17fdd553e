import type { SystemSetting } from '../../core/types/session';

const parts = (version: string) => version.split('.').map((part) => parseInt(part, 10) || 0);

/** Compares number by number: 10.0 is newer than 9.9. */
export function isOlder(installed: string, published: string): boolean {
  const [own, other] = [parts(installed), parts(published)];
  const at = Array.from({ length: Math.max(own.length, other.length) }, (_, index) => index).find(
    (index) => (own[index] ?? 0) !== (other[index] ?? 0),
  );
  return at !== undefined && (own[at] ?? 0) < (other[at] ?? 0);
}

/** The published version under this name; the last row counts. Without one there is nothing to update to. */
export const publishedVersion = (rows: SystemSetting[], name: string): string | undefined =>
  rows.findLast(({ keyname }) => keyname === name)?.keyvalue;
