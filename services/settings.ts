/** What the agency has switched on. */
import type { FacilitySettings } from '../src/base/agencySettings';
import type { GeneralSettings } from '../src/core/types/agency';
import type { GeneralReportSettings } from '../src/incidents/types';
import { get, type Route } from './http/routes';
import type { User } from './seeds/agency';

const on = (valueBit: boolean, valueString = '') => ({ valueBit, valueString, accessLevel: 1 });

const filters = [
  'customFilters',
  'status',
  'stage',
  'incidentDateRange',
  'classification',
  'programSite',
  'incidentType',
];

/** By module, section and selector. */
const groups: Record<string, FacilitySettings> = {
  '5/1/0': {
    customValidation: on(true),
    staffPresentAtTime: on(true),
    staffAdditionalResponse: on(false),
    numberOfIndividualsPresentAtTime: on(false),
    numberOfStaffPresentAtTime: on(false),
    nonStaffPresentAtTime: on(false),
    showMedicationFields: on(true),
  },
  // Which filters the report lists offer. Two of the three families ask for it with two slashes.
  '5/2/0': Object.fromEntries(filters.map((name) => [name, on(true)])),
  '5/4/1': { bypassSignature: on(true) },
  // Whom a report of an ICF or HCBS program may notify, by their roles.
  '93/1/2': { supervisorRoles: on(true, '24, 2'), nurseRoles: on(true, '11') },
  '7/1/1': { pcpLabel: on(true, 'Person-Centered Plan') },
};

/** The second agency's posts need nobody's approval. */
export const approvesPosts = ({ company }: User): boolean => company !== 'DEMO2';

export const settingsRoutes: Route[] = [
  get(
    '/main/api/facilitysettings/list/:module/:section/:selector',
    ({ param }) => groups[['module', 'section', 'selector'].map(param).join('/')] ?? {},
  ),
  get('/main/api/facility/get-settings', ({ user }): GeneralSettings & GeneralReportSettings => ({
    isPinloomApprovalEnable: approvesPosts(user),
    irSelectMultiResidents: 0,
    irSelectMultiTypes: 0,
    irWoundChart: 1,
    showExternalTypes: 1,
  })),
  get('/main/api//facilitysettings/list/5/2/0', () => groups['5/2/0']),
];
