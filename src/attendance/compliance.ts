/** An agency may let people leave only after enough of the day's planned care was given. */
import { isEmpty } from '../core/helpers';
import type { AttendanceConfiguration, AttendanceResidentRow } from './types';

type Measured = Pick<AttendanceResidentRow, 'compliance'>;
type Settings = AttendanceConfiguration['facilitySettings'];

/** 0 is a value; without one nobody is held back. */
export const isBelowMinimum = ({ compliance }: Measured, settings: Settings): boolean =>
  !isEmpty(compliance) && Number(compliance) < Number(settings?.minimumComplianceForAttendance);

export const isBlocked = (row: Measured, settings: Settings): boolean =>
  settings?.restrictWhenBelowMinimum === true && isBelowMinimum(row, settings);

/** Where the rule holds, number and note can be changed for those who meet it. */
export const isEditable = ({ compliance }: Measured, settings: Settings): boolean =>
  settings?.restrictWhenBelowMinimum === true &&
  !isEmpty(compliance) &&
  Number(compliance) >= Number(settings.minimumComplianceForAttendance);
