import { NONE } from '../../core/careTexts';

type Part = string | null | undefined;

/**
 * An address in up to three lines. Only null counts as missing; an empty part keeps its place. What is there decides
 * the form, and the forms leave some parts out.
 */
export function conditioncheck(address: Part, addressline2: Part, city: Part, state: Part, zipcode: Part): string {
  const there = (...parts: Part[]) => parts.filter((part) => part !== null).map((part) => part ?? '');
  const streets = there(address, addressline2);
  const town = there(city, state, zipcode);
  if (town.length === 3) return [...streets, `${town[0]} , ${town[1]} ${town[2]}`].join(',\n ');
  if (streets.length === 2) return streets.join(',\n');
  if (streets.length === 1) return [...streets, ...town.slice(0, 1)].join(',\n ');
  if (town.length === 2) return town.join(city === null ? ' ' : ' , ');
  return town[0] ?? NONE;
}
