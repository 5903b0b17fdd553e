/** Who pays for the time in a program, and who has come and gone. */
import type { AttendanceConfiguration, FundingStreamOption, GeoLocation } from '../../src/attendance/types';
import { type Clock, DAY, HOUR, later, startOfDay, type Wall } from '../clock';

export interface Visit {
  residentId: number;
  programId: number;
  /** "MM/DD/YYYY" */
  date: string;
  /** 0 while the funding stream is still to be chosen. */
  fsId: number;
  /** "hh:mm A" */
  checkInTime: string;
  checkOutTime?: string;
  checkedInAt: GeoLocation;
  checkedOutAt?: GeoLocation;
  numberOfPeople?: number | string | null;
  notes?: string | null;
}

const stream = (fS_Id: number, title: string, fs_IndicateNumberOfPeople = false): FundingStreamOption => ({
  fS_Id, title, fs_IndicateNumberOfPeople,
});

const waiver = stream(71, 'Community Waiver');
const privatePay = stream(72, 'Private pay', true);

export const fundingStreams = (): Record<number, FundingStreamOption[]> => ({
  7: [waiver, privatePay],
  9: [waiver],
  44: [waiver, privatePay],
  46: [waiver],
});

/** Whose funding streams differ from the usual one; the first-named is not always the primary. */
export const ownStreams: Record<number, { fsId: number; isPrimary: boolean }[]> = {
  11: [{ fsId: 71, isPrimary: false }, { fsId: 72, isPrimary: true }],
  14: [],
};

/** How much of a person's planned care was given, in percent; the others have no such value. */
export const compliance: Record<number, number> = { 13: 80, 15: 50, 16: 92, 19: 80, 20: 50 };

export const attendanceSettings = (): AttendanceConfiguration => ({
  facilitySettings: {
    restrictWhenBelowMinimum: true,
    minimumComplianceForAttendance: 80,
    showComplianceOnAttendance: true,
  },
});

const two = (value: number) => String(value).padStart(2, '0');
export const usDate = (wall: Wall) =>
  `${two(wall.getUTCMonth() + 1)}/${two(wall.getUTCDate())}/${wall.getUTCFullYear()}`;
export const clockTime = (wall: Wall) => {
  const hour = wall.getUTCHours();
  return `${two(hour % 12 || 12)}:${two(wall.getUTCMinutes())} ${hour < 12 ? 'AM' : 'PM'}`;
};

const door: GeoLocation = { title: '12 Maple Street, Albany', longitude: -73.76, latitude: 42.65 };
const center: GeoLocation = { title: '4 Birch Road, Albany', longitude: -73.79, latitude: 42.67 };

/** Yesterday is over; today the first have come. */
export function visits(clock: Clock): Visit[] {
  const now = clock.now();
  const yesterday = later(startOfDay(now), -DAY);
  const earlier = new Date(Math.max(startOfDay(now).getTime(), now.getTime() - HOUR / 2));
  const today = { date: usDate(now), checkInTime: clockTime(earlier), fsId: 71 };
  const past = {
    date: usDate(yesterday), fsId: 71, checkInTime: '08:10 AM', checkOutTime: '04:05 PM', checkedInAt: door, checkedOutAt: door,
  };
  return [
    { ...past, residentId: 11, programId: 7 },
    { ...past, residentId: 12, programId: 7, checkOutTime: '03:30 PM', notes: 'Picked up by her sister.' },
    { ...past, residentId: 14, programId: 7, checkOutTime: undefined, checkedOutAt: undefined },
    { ...today, residentId: 13, programId: 7, checkedInAt: door },
    { ...today, residentId: 11, programId: 7, checkedInAt: door, fsId: 0 },
    { ...today, residentId: 14, programId: 7, checkedInAt: door, fsId: 0 },
    { ...today, residentId: 15, programId: 9, checkedInAt: door },
    { ...today, residentId: 19, programId: 44, checkedInAt: center, notes: 'Brought his own lunch.' },
    { ...today, residentId: 20, programId: 44, checkedInAt: center },
    { ...today, residentId: 21, programId: 44, checkedInAt: center, fsId: 72, numberOfPeople: 3 },
  ];
}
