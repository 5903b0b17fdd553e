/** Whether a reading lies outside what is usual for the person. The hints inform; they never stop a save. */
import type { Measurement } from './form';

export interface Range {
  lower?: number;
  upper?: number;
}

/** Under which names the screen keeps the limits. Oxygen has its own default from the start. */
export const limitNames = {
  blood_sugar: ['bloodSugerLowerVal', 'bloodSugerUpperVal'],
  SystolicBP: ['systolicBPLowerVal', 'systolicBPUpperVal'],
  diastolicBP: ['diastolicBPLowerVal', 'diastolicBPUpperVal'],
  pulse: ['pulseLowerVal', 'pulseUpperVal'],
  temperature: ['tempLowerVal', 'tempUpperVal'],
  o2Level: ['o2LowerVal', 'o2UpperVal'],
  weight: ['weightLowerVal', 'weightUpperVal'],
} as const satisfies Partial<Record<Measurement, readonly [string, string]>>;

/** The number with which the text begins: readings are typed as "85%" and "210/120", too. */
const numberIn = (value: string | null | undefined): number => parseFloat(value ?? '');

export const isOutside = (value: string | null | undefined, { lower, upper }: Range): boolean =>
  lower !== undefined && upper !== undefined && (numberIn(value) > upper || numberIn(value) < lower);

/** "(90 - 155)" for a reading outside the range, the bounds included; "" before the range is known. */
export const rangeHint = (value: string | null | undefined, range: Range): string =>
  isOutside(value, range) ? `(${range.lower} - ${range.upper})` : '';

/** A weight is always shown beside its limits, the upper one first. */
export const weightHint = ({ lower, upper }: Range): string =>
  lower === undefined || upper === undefined ? '' : `(${upper} - ${lower})`;

const O2_EXTREME_LOW = 90;

export const isO2ExtremeLow = (value: string | null | undefined): boolean => numberIn(value) < O2_EXTREME_LOW;
