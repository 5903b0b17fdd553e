/** What a field shows of the choices that were made behind it. */
import type { GroupChoice, ProgramChoice } from '../types';

const SHOWN = 2;

export function programChips(programs: readonly ProgramChoice[]): string[] {
  const names = programs.map(({ name }) => name);
  return names.length > SHOWN ? [...names.slice(0, SHOWN), `${names.length - SHOWN} More`] : names;
}

/** Of roles and groups the second one shows only beside a third. */
export function namedChips(choices: readonly GroupChoice[]): string[] {
  const names = choices.map(({ Name }) => Name);
  if (names.length === SHOWN) return [names[0], 'more...'];
  return names.length > SHOWN ? [...names.slice(0, SHOWN), 'more'] : names;
}
