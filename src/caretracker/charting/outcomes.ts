/** What may be said about how a service went. */
import { serviceProvideOptionsList } from '../../core/constants';
import type { ServiceDetail } from '../../core/types/careTracker';
import type { Named, StatusChoice } from './form';

const statuses: readonly StatusChoice[] = serviceProvideOptionsList;
const notCompleted: StatusChoice = { id: 0, title: 'Not Completed', isActivity: false };
const activities = [201, 203];

type Service = Pick<ServiceDetail, 'type_Id' | 'customStatus' | 'stbp'>;

export const searchCustomStatus = (id: number | string): StatusChoice | undefined =>
  statuses.find((status) => status.id === parseInt(String(id), 10));

const hasNoOptions = ({ stbp }: Service) => Array.isArray(stbp) && stbp.length === 0;

/** By the kind of service. */
export function setVariablesOfStatus(service: Service): StatusChoice[] {
  if (activities.includes(service.type_Id)) return statuses.filter(({ isActivity }) => isActivity);
  if (hasNoOptions(service)) return statuses.filter(({ isActivity }) => !isActivity);
  return statuses.filter(({ id }) => id === 6);
}

/** By the agency's own list for the service. */
export function setCustomStatus(service: Service): StatusChoice[] {
  const known = (service.customStatus ?? '').split(',').flatMap((id) => searchCustomStatus(id) ?? []);
  if (known.length > 0 || !hasNoOptions(service)) return known;
  return [statuses[0], notCompleted];
}

/** The status ids of a service that was not given, with the agency's word for the person. */
export const refuseReasons = (person: string): Named[] => [
  { Id: 8, Name: 'Refused' },
  { Id: 16, Name: 'Physically Not Able To' },
  { Id: 13, Name: `${person} Absent` },
];
