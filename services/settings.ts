/** What the agency has switched on. */
import type { FacilitySettings } from '../src/base/agencySettings';
import type { GeneralSettings } from '../src/core/types/agency';
import { get, type Route } from './http/routes';

const on = (valueBit: boolean, valueString = '') => ({ valueBit, valueString, accessLevel: 1 });

/** By module, section and selector. */
const groups: Record<string, FacilitySettings> = {
  '5/1/0': { customValidation: on(true), staffPresentAtTime: on(true), staffAdditionalResponse: on(false) },
  '7/1/1': { pcpLabel: on(true, 'Person-Centered Plan') },
};

export const settingsRoutes: Route[] = [
  get(
    '/main/api/facilitysettings/list/:module/:section/:selector',
    ({ param }) => groups[['module', 'section', 'selector'].map(param).join('/')] ?? {},
  ),
  get('/main/api/facility/get-settings', (): GeneralSettings => ({ isPinloomApprovalEnable: true })),
];
