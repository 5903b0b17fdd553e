/** The marks of a skin observation. Positions belong to a fixed area, so that a mark means the same place everywhere. */
export const bodyArea = { width: 320, height: 370 } as const;

export interface SkinPoint {
  f: number;
  /** Where the mark before this one lies; 0 for the first. */
  lx: number;
  ly: number;
  r: number;
  sw: number;
  type: number;
  x: number;
  y: number;
}

/** The servers keep the members in this order. */
export function addPoint(points: readonly SkinPoint[], x: number, y: number): SkinPoint[] {
  const last = points.at(-1);
  return [...points, { f: 0, lx: last?.x ?? 0, ly: last?.y ?? 0, r: 4, sw: 5, type: 0, x, y }];
}

/** Marks of a saved record, which keeps them as JSON text. Fails on a text that is none. */
export function readPoints(text: string | null | undefined): SkinPoint[] {
  const points: unknown = text ? JSON.parse(text) : [];
  return Array.isArray(points) ? (points as SkinPoint[]) : [];
}
