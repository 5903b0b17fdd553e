/** Who is on board of a trip, in the form's words and in the record's. */
import { sameId } from '../core/helpers';
import type { Individual, Leg, NewLeg } from './types';

type SomeLeg = Leg | NewLeg;

/** Each person once, also one who was driven there and back. */
export function getIndividualArray(legs?: readonly SomeLeg[] | null): Individual[] {
  const people = new Map((legs ?? []).map(({ residentId: id, residentName: text }) => [String(id), { id, text }]));
  return [...people.values()];
}

/** Every ride of each person still chosen; whoever is new has none yet. */
export const legsOf = (chosen: readonly Individual[], legs?: readonly SomeLeg[] | null): SomeLeg[] =>
  chosen.flatMap(({ id, text }) => {
    const own = (legs ?? []).filter(({ residentId }) => sameId(residentId, id));
    return own.length ? own : [{ residentId: id, residentName: text }];
  });

export const hasEnded = (leg: SomeLeg): boolean => 'endingReading' in leg && Number(leg.endingReading) > 0;

/** Whether nobody is on board any more. */
export const checkAllResidentMileageExist = (legs?: readonly SomeLeg[] | null): boolean => (legs ?? []).every(hasEnded);
