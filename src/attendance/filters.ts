/** The day, program, funding stream and names on which all attendance screens work. The phone keeps them as one record. */
import { convertTime12to24, formatDateToString } from '../core/datetime';
import { isEmpty } from '../core/helpers';
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../core/programs/tree';
import { jsonReader } from '../core/storage/records';
import type { AttendanceWindowQuery, FundingStreamOption } from './types';

export interface AttendanceFilters {
  /** "MM/DD/YYYY" */
  date1: string;
  /** "h:mm A" */
  fromTime: string;
  toTime: string;
  selectedLocation: ProgramTreeNode;
  selectedFundingStream: FundingStreamOption;
  /** Carried along: no screen offers a choice. */
  selectedActivity: { id?: number; fS_Id?: number; title: string };
  dateDirectCheck: string;
  /** Screens without a search by name neither show nor keep them. */
  selectedFirstName?: string;
  selectedLastName?: string;
}

/** The two ways in which "no funding stream" is written. The first asks for a choice on every screen. */
export const NO_STREAM: FundingStreamOption = { fS_Id: 0, title: 'Select Funding Stream' };
const UNKNOWN_STREAM: FundingStreamOption = { fS_Id: 0, title: 'Select Fundingstream' };

/** What "Reset" gives. */
export const blankFilters = (): AttendanceFilters => ({
  date1: formatDateToString(),
  fromTime: '12:00 AM',
  toTime: '11:59 PM',
  selectedLocation: NO_PROGRAM_NODE,
  selectedFundingStream: NO_STREAM,
  selectedActivity: { id: 0, title: 'Select Activity' },
  dateDirectCheck: 'todayChecked',
  selectedFirstName: '',
  selectedLastName: '',
});

/** What fills a record's gaps. */
const missing = (): AttendanceFilters => ({
  ...blankFilters(),
  selectedFundingStream: UNKNOWN_STREAM,
  selectedActivity: { fS_Id: 0, title: 'Select Activity' },
  dateDirectCheck: '',
});

/** Without its number a program or funding stream is none. */
const numberOf: Partial<Record<string, (value: unknown) => unknown>> = {
  selectedLocation: (program) => (program as ProgramTreeNode).data?.currentId,
  selectedFundingStream: (stream) => (stream as FundingStreamOption).fS_Id,
};

/** Takes each usable field of what was stored. */
export function restoreFilters(stored: unknown): AttendanceFilters {
  const record = (stored && typeof stored === 'object' ? stored : {}) as Record<string, unknown>;
  const restored = Object.entries(missing()).map(([name, usual]) => {
    const value = record[name];
    const isUsable = !isEmpty(value) && typeof value === typeof usual && !isEmpty((numberOf[name] ?? String)(value));
    return [name, isUsable ? value : usual];
  });
  return Object.fromEntries(restored) as unknown as AttendanceFilters;
}

/** For screens that don't search by name: what they store has none either. */
export const withoutNames = (filters: AttendanceFilters): AttendanceFilters => ({
  ...filters,
  selectedFirstName: undefined,
  selectedLastName: undefined,
});

const storedRecord = jsonReader<Partial<AttendanceFilters>>('attendanceFilters:key');

export interface StoredFilters {
  filters: AttendanceFilters;
  isStored: boolean;
  /** No program was ever chosen on this phone. A record that can't be read says nothing about that. */
  isFirstUse: boolean;
}

export async function storedFilters(): Promise<StoredFilters> {
  const stored = await storedRecord();
  return {
    filters: restoreFilters(stored),
    isStored: Boolean(stored),
    isFirstUse: stored !== undefined && !(stored && stored.selectedLocation),
  };
}

/** A region holds programs, but nobody who could be checked in. */
export const isChoosable = ({ data }: ProgramTreeNode): boolean => data.currentId !== 0 && data.hasResidents !== false;

export const hasProgram = ({ selectedLocation }: AttendanceFilters): boolean =>
  selectedLocation.data.currentId !== NO_PROGRAM_NODE.data.currentId &&
  selectedLocation.label !== NO_PROGRAM_NODE.label;

export const hasStream = ({ selectedFundingStream }: AttendanceFilters): boolean => selectedFundingStream.fS_Id !== 0;

export const asksForPeople = (filters: AttendanceFilters): boolean =>
  hasStream(filters) && filters.selectedFundingStream.fs_IndicateNumberOfPeople === true;

export type FilterKind = 'program' | 'funding stream' | 'first name' | 'last name';

export function withoutFilter(filters: AttendanceFilters, kind: FilterKind): AttendanceFilters {
  switch (kind) {
    case 'program':
      return { ...filters, selectedLocation: NO_PROGRAM_NODE, selectedFundingStream: NO_STREAM };
    case 'funding stream':
      return { ...filters, selectedFundingStream: NO_STREAM };
    case 'first name':
      return { ...filters, selectedFirstName: '' };
    case 'last name':
      return { ...filters, selectedLastName: '' };
  }
}

/** A stream that the new program doesn't have would be booked all the same. Without any to choose from it stays. */
export function forProgram(
  filters: AttendanceFilters,
  selectedLocation: ProgramTreeNode,
  streams: FundingStreamOption[] = [],
): AttendanceFilters {
  const isOffered = streams.some(({ fS_Id }) => fS_Id === filters.selectedFundingStream.fS_Id);
  const selectedFundingStream = streams.length > 0 && !isOffered ? NO_STREAM : filters.selectedFundingStream;
  return { ...filters, selectedLocation, selectedFundingStream };
}

/** Scanned people are looked for under every funding stream. */
export const windowQuery = (filters: AttendanceFilters, mode = 'scan'): AttendanceWindowQuery => ({
  programId: filters.selectedLocation.data.currentId,
  date: filters.date1,
  searchTimeStart: convertTime12to24(filters.fromTime),
  searchTimeEnd: convertTime12to24(filters.toTime),
  fsId: mode === 'scan' ? 0 : filters.selectedFundingStream.fS_Id,
});
