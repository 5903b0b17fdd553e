/** What the sections of a report's follow-up are known by. */
export const SUPERVISOR_ACTION_SECTION_ID = 2;
/** The PC/QIDP follow-up of ICF reports and the administrative notifications of HCBS reports. */
export const PC_QIDP_FOLLOW_UP_SECTION_ID = 3;
export const NURSING_SECTION_SECTION_ID = 4;

export const SUPERVISOR_NOTIFICATION_TYPE_ID = 1;
export const NURSE_NOTIFICATION_TYPE_ID = 2;
export const CASE_MANAGER_NOTIFICATION_TYPE_ID = 10;
export const ADMINISRATIVE_NOTIFICATION_TYPE_ID = 11;

export const MAJOR = 'Major';
export const MINOR = 'Minor';

export const KNOWN = 1;
export const UNKNOWN = 2;
