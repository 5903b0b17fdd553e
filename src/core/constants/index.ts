import { APP } from './modules';
import * as references from './references';
import { ROLES, TYPE } from './roles';

const { FORMS, ...tables } = references;

/** All tables of ids in one record, for rules that are handed the whole. */
export const Constants = { ...tables, ...FORMS, APP, ROLES, TYPE } as const;

export { APP, MODULES } from './modules';
export type { ModuleName } from './modules';
export { ROLES, TYPE } from './roles';
export type { RightKind } from './roles';
export { CUSTSIGNFORMS, ReferenceTypeEnum } from './references';
export { TIMEZONES } from './timezones';
export * from './agencies';
export * from './careTracker';
export * from './signIn';
