import type { StaffingRatio } from '../../core/types/facesheet';

type Setting = {
  [Name in keyof StaffingRatio]: StaffingRatio[Name] extends string ? Name : never;
}[keyof StaffingRatio];

const settings: [field: Setting, title: string][] = [
  ['atAllTime', 'At all Times'],
  ['atCenter', 'At Center'],
  ['inCommunity', 'In Community'],
  ['atHome', 'At Home'],
  ['atJobsite', 'At Jobsite'],
  ['duringTravel', 'During Transportation'],
  ['overNight', 'Overnight Staffing Ratio '],
  ['duringMedical', 'During Medical Appoinment '],
];

/** "2:5" is two staff for five individuals. What is no number above 0 counts as none. */
const countsOf = (ratio: string) => {
  const pieces = ratio.split(':');
  const [staff, individuals] = [0, 1].map((place) => (Number(pieces[place]) > 0 ? pieces[place] : '0'));
  return { staff, individuals };
};

/** One entry for each setting with a ratio of its own; none where no minimum applies. */
export const ratiosOf = (record: StaffingRatio) =>
  record.minRatio
    ? []
    : settings.filter(([field]) => record[field]).map(([field, title]) => ({ title, ...countsOf(record[field]) }));
