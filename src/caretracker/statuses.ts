/** The outcomes of a service by their ids, in the words of the service's screen and of a log's. */
export const serviceStatusTitles = (person: string): readonly string[] => [
  'Not Completed',
  'Completed',
  'Service Provided',
  'Provided Assistance',
  'Provided Supervision',
  'Completed Independently',
  'Occurrence Noticed',
  'Occurrence Not Noticed',
  `${person} Refused`,
  'Services Provided',
  'In-Progress',
  'Services Omitted',
  'Canceled',
  'Marked as Absent',
  'Marked as Participated',
  'Offered Alternate Activity',
  'Marked as Physically Not Able',
];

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

export const IN_PROGRESS = 10;

/** Refused, absent, physically not able. */
export const isRefusal = (statusId: number): boolean => [8, 13, 16].includes(statusId);
