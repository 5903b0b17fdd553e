/** The nursing section of an ICF report: its answers, filled from a report and sent back. */
import type { Answers, IowaReportDetail } from '../detail';
import { sentTime, type Text } from './answers';

type Holder = 'responses' | 'additionalInfo';
interface Stored {
  held: string;
  /** In the report, where it has another name. */
  name?: string;
  in: Holder;
  /** A new section's. */
  empty: '' | null;
  /** Takes the place of a stored value that is empty; without it that is kept as it is. */
  blank?: '' | null;
  isTime?: boolean;
}
const stored = (held: string, more: Partial<Stored> = {}): Stored => ({ held, in: 'responses', empty: null, ...more });
const time = (held: string, more: Partial<Stored> = {}) => stored(held, { blank: null, isTime: true, ...more });
const added = { in: 'additionalInfo' } as const;

/** In the order in which they are sent. */
const ANSWERS: readonly Stored[] = [
  stored('firstAidTreatment'),
  stored('whatFirstAid'),
  stored('C911Called', { name: 'was911Called' }),
  time('C911CallTime', { name: 'when911Called' }),
  time('C911ArrivalTime', { name: 'when911Arrived' }),
  stored('guardianCalled'),
  time('guardianCallTime'),
  stored('guardianName', { empty: '', blank: null }),
  stored('guardianPhone', { empty: '', blank: null }),
  stored('guardianAddress', { empty: '', blank: null }),
  stored('physicainCalled'),
  time('phyCalledTime'),
  stored('physicianName', { empty: '', blank: '' }),
  stored('requireTreatement'),
  stored('describeTreatement', { empty: '', blank: '' }),
  stored('requireNursingFollowUp', added),
  stored('nursingFollowUpComments', { ...added, blank: null }),
  stored('nursingFollowUp', added),
  stored('nursingFollowUpDate', { ...added, blank: null }),
  time('nursingFollowUpTime', added),
  stored('nextDayNursingFollowUp', added),
  stored('nextDayNursingFollowUpDate', { ...added, blank: null }),
  time('nextDayNursingFollowUpTime', added),
];

export const emptyNursingSection = (): Answers => Object.fromEntries(ANSWERS.map(({ held, empty }) => [held, empty]));

export const nursingSectionOf = (detail: IowaReportDetail): Answers =>
  Object.fromEntries(
    ANSWERS.map(({ held, name = held, in: holder, blank }) => {
      const value = detail[holder]?.[name];
      return [held, blank === undefined ? value : value || blank];
    }),
  );

/** Everything goes out, whatever the questions above it say. */
export function nursingSectionBody(given: Answers) {
  const part = (wanted: Holder) =>
    Object.fromEntries(
      ANSWERS.filter((one) => one.in === wanted).map(({ held, name = held, isTime }) => [
        name,
        isTime ? sentTime(given[held] as Text, { twoDigits: true }) : given[held],
      ]),
    );
  return { responses: part('responses'), ...part('additionalInfo') };
}
