/** Some types of incident ask for the medication that was involved. */
import type { ChosenType, Medication } from './record';

/** Medication belongs to the types it was entered for: others want it anew. Nothing chosen is not yet another choice. */
export function medicationAfter(
  before: readonly ChosenType[],
  now: readonly ChosenType[],
  medication: Medication[],
): Medication[] {
  const idsOf = (types: readonly ChosenType[]) => types.map(({ value }) => String(value)).sort();
  return now.length === 0 || idsOf(before).join() === idsOf(now).join() ? medication : [];
}
