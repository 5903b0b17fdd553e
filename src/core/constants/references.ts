/** Ids by which the servers address kinds of records, signature forms and agency forms. */
export const SCHEDULESOURCES = { TRAINING: 1 } as const;
export const NOTESOURCES = { TRAINING: 1 } as const;

export const CUSTSIGNFORMS = {
  RESIDENT_ASSESSMENT_TOOL: 1014,
  NURSING_ASSESSMENT_TOOL: 1015,
  FLEET_DISTANCE_LOG: 1029,
} as const;

export const FOLLOWUPREFTYPE = { IR3: 5, DD: 6, ABC: 7, MR: 8, REFERRAL: 18, PFA: 20 } as const;

/** Some of these share a name with a module, but not its id. */
export const FORMS = {
  RESIDENT_ASSESSMENT_TOOL: 1,
  RASP: 5,
  RASPSIG_TYPE: 8,
  SERVICE_ADLS: 6,
  SERVICE_BEHAVIORAL: 7,
  SERVICE_MEDICAL_DIAGNOSIS: 8,
  SERVICE_MENTAL_DIAGNOSIS: 9,
  SERVICE_SOCIAL: 15,
  SERVICE_OTHER: 10,
  SERVICE_GOALS_AND_OUTCOMES: 42,
  TRANSPORTATION_LOCVEHICLE: 3,
  TRANSPORTATION_ACCREPORT: 11,
  TRANSPORTATION_MAINTREPORT: 12,
  SEIZURE_PLAN: 16,
  SNAPSHOT: 22,
  SROI: 24,
  SMA: 51,
  CSSP: 52,
} as const;

export const ReferenceTypeEnum = {
  FleetManagement_Vehicle_MileageLog: 87,
  Personal_Vehicle_MileageLog: 88,
} as const;
