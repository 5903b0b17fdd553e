/** Choosing and typing in the form: what each tap and each letter changes. */
import { readingUnits } from '../../core/constants';
import type { ServiceOption } from '../../core/types/careTracker';
import type { BowelRecord, ChosenOption, ChosenPrompt, EnteredReading } from './form';

/** Number keyboards of some regions have a comma only, and a reading with one would pass as no number. */
export const withPoint = (text: string): string => text.replace(',', '.');

/** Up to seven digits, then at most one decimal. Half-typed numbers pass. */
export const isValidNumber = (text: string): boolean => /^\d{0,7}(\.\d?)?$/.test(text);

/** Takes an id out of the list, or adds it at the end. */
export const toggleId = (ids: number[], id: number): number[] =>
  ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id];

export const toggleOption = (chosen: ChosenOption[], { option_Id, optionText }: ServiceOption): ChosenOption[] =>
  chosen.some((option) => option.option_Id === option_Id)
    ? chosen.filter((option) => option.option_Id !== option_Id)
    : [...chosen, { option_Id, option_text: optionText, checked: true }];

/** A prompt counts once, also when it is offered for the service and under an option. */
export const togglePrompt = (chosen: ChosenPrompt[], { id, promptText }: ChosenPrompt): ChosenPrompt[] =>
  chosen.some((prompt) => prompt.id === id)
    ? chosen.filter((prompt) => prompt.id !== id)
    : [...chosen, { id, promptText }];

/** One entry a reading; the option it was taken under stays known. */
export const enterReading = (readings: EnteredReading[], entry: EnteredReading): EnteredReading[] =>
  readings.some(({ id }) => id === entry.id)
    ? readings.map((reading) => (reading.id === entry.id ? { ...reading, ...entry } : reading))
    : [...readings, entry];

export const readingValue = (readings: EnteredReading[], id: number): string =>
  readings.find((reading) => reading.id === id)?.value ?? '';

export const toggleBowelKind = (record: BowelRecord, kind: string): BowelRecord => ({
  ...record,
  [kind]: record[kind] === 'True' ? false : 'True',
});

export const unitName = (unit: string | number): string => readingUnits[Number(unit) - 1] ?? '';
