/** Stands in for a missing photo. */
export function getInitials(name: unknown): string {
  const words = typeof name === 'string' ? name.trim().split(/\s+/).filter(Boolean) : [];
  return (
    words
      .slice(0, 2)
      .map((word) => word[0].toUpperCase())
      .join('') || 'X'
  );
}
