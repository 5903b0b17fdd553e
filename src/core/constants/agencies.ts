import type { UserInfo } from '../userInfo';

export const FACLITY_ONDUTY_OFFDUTY_ALFID = '149';

/** The agencies whose staff work as case managers. */
export const caseManagementFacilitiesMaryland = [355, 377, 558];
export const caseManagementFacilitiesOutOfMaryland = [438, 426];
export const caseManagementFacilities = [355, 377, 426, 438, 558];

/** Case managers have follow-ups of their own kind. */
export const showMyWorkV2 = (profile?: UserInfo | null): boolean =>
  caseManagementFacilities.includes(parseInt(String(profile?.alfId), 10));

/** The on-call log is not for case managers. */
export const hideForCaseManagement = (profile?: UserInfo | null): boolean => !showMyWorkV2(profile);

/** Keys of form-builder modules, under the ids of the records that their checklists belong to. */
export const FB_LINKED_MODULES = { 137: 'Xx9Ud6NpMv', 143: 'Yz5Uf2MvNc' } as const;
