import type { ProgramTreeNode } from '../core/programs/tree';
import { jsonReader } from '../core/storage/records';
import type { Id } from '../core/userInfo';

/** How the resident list is narrowed, as the search screen leaves it on the phone. */
export interface ResidentFilter {
  firstName?: string;
  lastName?: string;
  prHandle?: boolean;
  selectedLocation?: ProgramTreeNode;
}

export const RESIDENTS_PAGE = 20;

const readFilter = jsonReader<ResidentFilter>('residentsFilters:key');

/** No choice when there is none, or when it can't be read. */
export const storedResidentFilter = async (): Promise<ResidentFilter> => (await readFilter()) || {};

/** The program chosen in the filter, 0 for all. */
export function chosenProgram({ selectedLocation }: ResidentFilter): number {
  const id = selectedLocation?.data?.currentId;
  return id && Number(id) > 0 ? id : 0;
}

const text = (value: unknown): string => (typeof value === 'string' ? value : '');

export const residentQuery = (filter: ResidentFilter, start: number) => ({
  perpage: RESIDENTS_PAGE,
  start,
  firstName: text(filter.firstName),
  lastName: text(filter.lastName),
  prHandle: filter.prHandle === true,
  locationId: chosenProgram(filter),
});
export type ResidentListQuery = ReturnType<typeof residentQuery>;

export const isNarrowed = ({ firstName, lastName, prHandle, locationId }: ResidentListQuery): boolean =>
  Boolean(firstName || lastName || prHandle || locationId);

const GENDERS = ['', 'Male', 'Female', 'Agender', 'Bigender', 'Transgender', 'Transsexual', 'Opt Out'];

/** Codes come as numbers or as digits. */
export const genderName = (code: Id | null | undefined): string | undefined =>
  GENDERS[parseInt(String(code), 10)] || undefined;
