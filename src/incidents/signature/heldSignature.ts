/** The one signature that is kept on the phone while a report is written. */
import type { Id, UserInfo } from '../../core/userInfo';
import type { Capture } from '../records';
import type { StaffRoleJob } from '../types';

export interface LocalSignatureRecord {
  /** Read back from the phone it is a text. */
  date: Date | string;
  name: string;
  loginId: Id | undefined;
  alfId: Id | undefined;
  roleName: string | undefined;
  /** The section of the report itself. */
  moduleValue: string;
  staffId: Id | undefined;
  /** What follows "data:" in an image's address. */
  eSignature: string;
  isPullSignature: boolean;
}

export const REPORT_SECTION = '100';

export const drawnSignature = (
  { encoded }: Capture,
  alfId: Id | undefined,
  moduleValue: string,
  name: string,
  roleName: string,
  { loginId }: UserInfo,
): LocalSignatureRecord => ({
  date: new Date(),
  name,
  loginId,
  alfId,
  roleName,
  moduleValue,
  staffId: loginId,
  eSignature: `image/png;base64,${encoded}`,
  isPullSignature: false,
});

export const pulledSignature = (
  { eSignature, roleName, staffId }: StaffRoleJob,
  { loginId, alfId, firstName, lastName }: UserInfo,
): LocalSignatureRecord => ({
  date: new Date(),
  name: `${firstName} ${lastName}`,
  loginId,
  alfId,
  roleName,
  moduleValue: REPORT_SECTION,
  staffId,
  eSignature,
  isPullSignature: true,
});

/** What the report form is handed, in the order of its arguments. */
export const signedResult = (held: LocalSignatureRecord, alfId: Id | undefined, isPrivate: boolean) => [
  held.eSignature,
  alfId,
  held.moduleValue,
  held.name,
  held.roleName,
  true,
  held.isPullSignature,
  isPrivate,
];

/** The same for a report that is filed without asking for a signature; one that is there goes with it. */
export const skippedResult = (held: LocalSignatureRecord | undefined, alfId: Id | undefined, isPrivate: boolean) => [
  held?.eSignature || {},
  alfId,
  held?.moduleValue || REPORT_SECTION,
  held?.name || '',
  held?.roleName || '',
  held !== undefined,
  false,
  isPrivate,
];
