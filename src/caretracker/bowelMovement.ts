import { listOfBMTypes } from '../core/constants';

/** The titles of the kinds marked in a log, in the record's own order. Only the text "True" marks one. */
export const markedBowelMovements = (log: object | null | undefined): string[] =>
  Object.entries(log ?? {}).flatMap(([name, value]) => {
    const kind = value === 'True' && listOfBMTypes.find(({ model }) => model === name);
    return kind ? [kind.title] : [];
  });
