/** For a saved log that is corrected while colleagues correct it, too: how its fields are compared, and told. */
import type { FormParts } from '../../base/merging';
import { minutesOfDay } from '../../core/datetime';
import { type ChartingForm, type Measurement, measurementNames } from './form';

export const comparison: FormParts<Partial<ChartingForm>> = {
  together: [
    ['servicestarttime', 'serviceendtime'],
    ['specifySite', 'specifySiteSubcat'],
    ['isOtherLocation', 'locationName', 'locationId'],
  ],
  lists: { serviceTags: 'option_Id', servicePrompts: 'id' },
  counts: {
    servicestarttime: (time) => minutesOfDay(time ?? ''),
    serviceendtime: (time) => minutesOfDay(time ?? ''),
  },
};

const titles: { [Name in keyof ChartingForm]?: string } = {
  ...measurementNames,
  selectedStatus: 'Status',
  selectedReason: 'Reason',
  serviceReadings: 'Readings',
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
export const titleOf = (field: keyof ChartingForm): string | undefined => titles[field];

const typed = new Set<keyof ChartingForm>([
  ...(Object.keys(measurementNames) as Measurement[]),
  'servicestarttime',
  'serviceendtime',
  'locationName',
  'notesText',
]);
/** What a colleague has typed there. */
export function textOf(field: keyof ChartingForm, form: Partial<ChartingForm>): string | undefined {
  if (field === 'serviceReadings') return form.serviceReadings?.map(({ value }) => value).join(', ');
  return typed.has(field) ? String(form[field] ?? '') : undefined;
}
