/** A log without a status, or with the first one, shows none. */
export const logStatusTitles: readonly (string | undefined)[] = [
  undefined,
  'Completed',
  'Service Provided',
  'Provided Assistance',
  'Provided Supervision',
  'Completed Independently',
  'Occurrence Noticed',
  'Occurrence Not Noticed',
  'Refused',
  'Services Provided',
  'In-Progress',
  'Services Omitted',
  'Canceled',
  'Absent',
  'Participated',
  'Offered Alternate',
  'Physically Not Able To',
];

/** Refused, absent, physically not able. */
export const isRefusal = (statusId: number): boolean => [8, 13, 16].includes(statusId);
