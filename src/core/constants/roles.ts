/** What a person's `roleId` can be. */
export const ROLES = {
  Administrator: 1,
  Owner: 2,
  Staff: 3,
  DelegatingNurse: 4,
  State: 6,
  Other: 8,
  ALM: 9,
  ALFAdministrator: 10,
  Nurse: 11,
  PunchIn: 12,
  PharmacyUser: 16,
  Marketing: 17,
  Director: 18,
  ProgramSupervisor: 19,
  ProgramCoordinator: 20,
  ProgramAssistant: 21,
  ResidentialSupervisor: 22,
  DayProgramSupervisor: 23,
  ProgramManager: 24,
  SSRS: 25,
  WorkplaceHealthAndSafety: 26,
  Admin: 27,
  Maintenance: 28,
  TeamManager: 29,
  LeadCounselors: 30,
  AdministrativeSupport: 31,
  HumanResources: 32,
  Trainer: 33,
  Finance: 34,
  AssistantFacilityManager: 35,
  LeadCounselorII: 36,
} as const;

/** The kinds of rights: the columns of the rights table, in the order of the servers' right letters r, w, e, x, s, c, p and f. */
export const TYPE = {
  VIEW: 'view',
  ADD: 'add',
  EDIT: 'edit',
  DELETE: 'delete',
  SIGN: 'sign',
  CLONE: 'clone',
  PRINT_PDF: 'printpdf',
  FIFTH: 'fifth',
} as const;

export type RightKind = (typeof TYPE)[keyof typeof TYPE];
