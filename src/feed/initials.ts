/** Stands in for an author without a picture. */
export function initialsOf(name: string | null | undefined): string {
  const [first, second] = (name ?? '').trim().split(/\s+/);
  return first ? first[0] + (second?.[0] ?? '') : 'x';
}
