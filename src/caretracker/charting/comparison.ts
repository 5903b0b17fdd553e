/** For a saved log that is corrected while colleagues correct it, too: how its fields are compared, and told. */
import type { FormParts } from '../../base/merging';
import { minutesOfDay } from '../../core/datetime';
import type { ServiceDetail } from '../../core/types/careTracker';
import { type ChartingForm, type EnteredReading, type Measurement, measurementNames } from './form';

type Compared = Omit<Partial<ChartingForm>, 'serviceReadings'>;
/** The form with each reading as a field of its own, under its id: two people often take different ones. */
export type Sheet = Compared & { [readingId: number]: string | undefined };

export const toSheet = ({ serviceReadings = [], ...form }: Partial<ChartingForm>): Sheet => ({
  ...form,
  ...Object.fromEntries(serviceReadings.map(({ id, value }) => [id, value])),
});
/** The readings in question, with the values of the sheet. */
export function fromSheet(sheet: Sheet, readings: EnteredReading[]): Partial<ChartingForm> {
  const serviceReadings = readings.map((reading) => ({ ...reading, value: sheet[reading.id] ?? '' }));
  const names = Object.keys(sheet).filter((name) => !isReading(name)) as (keyof Compared)[];
  return { ...Object.fromEntries(names.map((name) => [name, sheet[name]])), serviceReadings };
}
const isReading = (field: keyof Sheet | string): boolean => !Number.isNaN(Number(field));

const measurements = Object.keys(measurementNames) as Measurement[];
/** "98.0" comes back as 98, and a stored 0 stands for none. */
const asNumber = (value: string | null | undefined) => (Number(value) === 0 ? '' : Number(value) || value);

const comparison: FormParts<Sheet> = {
  together: [
    ['servicestarttime', 'serviceendtime'],
    ['specifySite', 'specifySiteSubcat'],
    ['isOtherLocation', 'locationName', 'locationId'],
  ],
  lists: { serviceTags: 'option_Id', servicePrompts: 'id' },
  counts: {
    ...Object.fromEntries(measurements.map((name) => [name, asNumber])),
    servicestarttime: (time) => minutesOfDay(time ?? ''),
    serviceendtime: (time) => minutesOfDay(time ?? ''),
    // A mark that was taken back is none.
    bMRecord: (record) => Object.fromEntries(Object.entries(record ?? {}).filter(([, mark]) => mark)),
  },
};

const titles: { [Name in keyof Compared]?: string } = {
  ...measurementNames,
  selectedStatus: 'Status',
  selectedReason: 'Reason',
  selectedTriggers: 'Triggers',
  selectedWarnings: 'Warnings',
  specifySite: 'Specify Site',
  bMRecord: 'BM Types',
  skinPoints: 'Skin Observation',
  servicestarttime: 'Service Start Time',
  serviceendtime: 'Service End Time',
  locationName: 'Location',
  notesText: 'Notes',
};
const typed = new Set<keyof Sheet>([
  ...measurements,
  'servicestarttime',
  'serviceendtime',
  'locationName',
  'notesText',
]);

/** What `mergedWithColleagues` is told of the service's logs. */
export function partsOf(service: ServiceDetail) {
  const readings = [...(service.serviceReadings ?? []), ...(service.stbp ?? []).flatMap((one) => one.readings ?? [])];
  return {
    ...comparison,
    titleOf: (field: keyof Sheet) =>
      isReading(field)
        ? (readings.find(({ id }) => id === Number(field))?.readingText ?? 'Readings')
        : titles[field as keyof Compared],
    textOf: (field: keyof Sheet, theirs: Sheet) =>
      isReading(field) || typed.has(field) ? String(theirs[field] ?? '') : undefined,
  };
}
