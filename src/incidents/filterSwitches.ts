import type { IRFacilitySettings } from './types';

/** Which filters an agency lets its staff use, by the name of each setting. */
const SWITCHES = {
  status: 'statusFilterCheck',
  stage: 'stageFilterCheck',
  incidentDateRange: 'incidentDateRangeFilter',
  classification: 'classificationFilter',
  programSite: 'programSiteFilter',
  incidentType: 'incidentTypeFilter',
} as const;

export type FilterSwitches = Record<(typeof SWITCHES)[keyof typeof SWITCHES], boolean>;

export const ALL_FILTERS = Object.fromEntries(Object.values(SWITCHES).map((name) => [name, true])) as FilterSwitches;

/** The agency's own choice; a filter that its settings don't name stays as it was. */
export const chosenFilters = (settings: IRFacilitySettings): Partial<FilterSwitches> =>
  Object.fromEntries(
    Object.entries(SWITCHES)
      .filter(([setting]) => settings[setting])
      .map(([setting, name]) => [name, settings[setting]?.accessLevel === 1]),
  );

/** Without a choice of its own the agency shows them all. */
export const filterSwitches = (settings: IRFacilitySettings): Partial<FilterSwitches> =>
  settings.customFilters?.valueBit ? chosenFilters(settings) : ALL_FILTERS;
