/** What the attendance screens ask for, and the state that the answers fill. */
import { Links } from '../base/links';
import { answeredRows } from '../base/rows';
import type { Change, PagedFields } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { writeDate } from '../core/datetime';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { ProgramNode } from '../core/types/people';
import { alertDialog } from '../core/ui';
import type { Id } from '../core/userInfo';
import { type AttendanceFilters, hasProgram, NO_STREAM, windowQuery } from './filters';
import { seesDay } from './today';
import type {
  AttendanceCheckItem,
  AttendanceConfiguration,
  AttendanceCounts,
  AttendanceLockdown,
  AttendanceResidentRow,
  FundingStreamOption,
  ProgramLocation,
  QuickScanEntry,
  ScanRow,
  StreamsByProgram,
} from './types';

/** Who stands in a list, where that is known. */
export type Listed = AttendanceResidentRow[] | undefined;

type WindowList = 'checkInNotRes' | 'checkOutNotRes';

interface AttendanceState {
  /** The record in force; not there until the stored one has been read. */
  attendanceFilters?: AttendanceFilters;
  /** A list's first rows are on their way. */
  showLoaderOverall: boolean;
  fundinStreamLoader: boolean;
  fundingStreamsFailed: boolean;
  locationsLoader: boolean;
  locationsFailed: boolean;
  /** Empty while no counts are known. */
  attendanceDashboardResponse: Partial<AttendanceCounts>;
  attendanceConfigration: AttendanceConfiguration;
  lockdownAttendance?: AttendanceLockdown;
  /** The funding stream of the record that was applied asks for it; taking the stream's chip off changes nothing. */
  needsPeople: boolean;
  /** Who is ticked. */
  individualsChecked: AttendanceCheckItem[];

  /** The choice of a funding stream is open. */
  showFSModal: boolean;
  /** Whose number of people and note are being asked for. */
  residentInfo?: AttendanceResidentRow;

  /** The window of one scan: open, how it ended, and for whom. */
  normalScanningin: boolean;
  normalScaninMsg: string | boolean;
  normalErrormsg: boolean;
  /** The person was found, but nothing was recorded. */
  isScanRefused: boolean;
  scannedResidentInfo?: Partial<ScanRow>;

  /** Scans that wait on the phone. */
  checkInQuickRes: QuickScanEntry[];
  checkOutQuickRes: QuickScanEntry[];

  /** The window of a check-out, and how a change made from a list ended. */
  checkingOut: boolean;
  checkinMsg: string | boolean;
  checkoutMsg: string | boolean;
}

const SEARCH_PAGE = 20;

/** The people found by name. */
const FOUND = {
  rows: 'residentsdataSource',
  place: 'start',
  more: 'hasMoreRecords',
  busy: ['isLoading', 'showLoaderOverall'],
} satisfies PagedFields<ScreenState & AttendanceState>;

export abstract class Queries<P = object, S = object> extends Links<P, S & AttendanceState> {
  protected override update(change: Change<ScreenState & AttendanceState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  /** What every attendance screen begins with. */
  protected attendanceState(): AttendanceState & Partial<ScreenState> {
    return {
      checkInNotRes: {},
      checkOutNotRes: {},
      showLoaderOverall: true,
      fundingStreamResponse: {},
      fundinStreamLoader: false,
      fundingStreamsFailed: false,
      locationsLoader: false,
      locationsFailed: false,
      attendanceDashboardResponse: {},
      attendanceConfigration: {},
      needsPeople: false,
      individualsChecked: [],
      showFSModal: false,
      normalScanningin: false,
      normalScaninMsg: false,
      normalErrormsg: false,
      isScanRefused: false,
      checkInQuickRes: [],
      checkOutQuickRes: [],
      checkingOut: false,
      checkinMsg: false,
      checkoutMsg: false,
      errormsg: false,
    };
  }

  /** The shown program's people. Nothing while they are loading, and when they could not be loaded. */
  protected rowsOf(list: WindowList): AttendanceResidentRow[] | undefined {
    const { attendanceFilters: filters, [list]: rows } = this.state;
    return filters && (rows as Record<string, AttendanceResidentRow[]>)[filters.selectedLocation.data.currentId];
  }
  /** What the shown program's people can be paid by. */
  protected streamsOf(program = this.state.attendanceFilters?.selectedLocation): FundingStreamOption[] {
    const streams = this.state.fundingStreamResponse as StreamsByProgram;
    return (program && streams[program.data.currentId]) ?? [];
  }

  /** Each screen takes over a record in its own way. */
  returnBackFilters?(filters: AttendanceFilters): void;

  /** Other screens follow the day of the record that was kept last. */
  override attendanceFilters(filters: AttendanceFilters) {
    seesDay(filters);
    return super.attendanceFilters(filters);
  }

  /** The programs to choose from. */
  locationsAttendanceApi(staffId?: Id): Promise<void> {
    const end = (tree: ProgramNode[] = [], locationsFailed = false) =>
      this.update({ locationsDataSource: tree, locationsLoader: false, locationsFailed });
    this.update({ locationsDataSource: [], locationsLoader: true, locationsFailed: false });
    return this.load<ProgramNode[]>(
      { host: 'baseUrl', path: `/api/user/get-assigned-oh/${staffId}`, newest: 'locations' },
      (answer) => (answer === 403 ? end() : Array.isArray(answer) ? end(answer) : end([], true)),
      () => end([], true),
    );
  }

  /** Whether the program's people may be scanned. The answer counts for the program on show when it comes. */
  getLocationInfoById(programId: Id): Promise<void> {
    return this.load<ProgramLocation>({ host: 'baseUrl', path: `/api/location/get-by-ohid/${programId}` }, (answer) => {
      if (!answer || answer === 403) return;
      const { id, allowQrCodeAttendance } = answer;
      this.update(({ attendanceFilters: filters }) => {
        if (!filters || filters.selectedLocation.data.currentId !== id) return {};
        const { selectedLocation } = filters;
        const data = { ...selectedLocation.data, allowQrCodeAttendance };
        return { attendanceFilters: { ...filters, selectedLocation: { ...selectedLocation, data } } };
      });
    });
  }

  fundingStreamActiveApi(): Promise<void> {
    const path = `/api/fundingstream/list/get-auth-funding-streams-shortwithprograms?ohId=0&ApplicableDate=${writeDate(undefined, 'YYYY-MM-DD')}`;
    const end = (streams: StreamsByProgram, fundingStreamsFailed = false) =>
      this.update({
        fundingStreamResponse: streams as ScreenState['fundingStreamResponse'],
        fundinStreamLoader: false,
        fundingStreamsFailed,
      });
    this.update({ fundingStreamResponse: {}, fundinStreamLoader: true, fundingStreamsFailed: false });
    return this.load<StreamsByProgram[]>(
      { host: 'baseUrl', path, newest: 'fundingStreams' },
      (answer) => end((Array.isArray(answer) && answer[0]) || {}, answer !== 403 && !Array.isArray(answer)),
      () => end({}, true),
    );
  }

  getAttendanceConfigration(): Promise<void> {
    return this.load<AttendanceConfiguration>(
      { host: 'baseUrlAttendance', path: '/api/attendance/attendanceconfigurations' },
      (answer) => this.update({ attendanceConfigration: (answer !== 403 && answer) || {} }),
    );
  }

  getLockDownInformation(): Promise<void> {
    return this.load<AttendanceLockdown>(
      { host: 'baseUrlAttendance', path: '/api/attendance/lockdown' },
      (answer) =>
        answer && this.update({ lockdownAttendance: answer === 403 ? { canMarkInPreviousMonth: false } : answer }),
    );
  }

  /** The program that somebody chose on the dashboard. What another program is paid by says nothing about this one. */
  async proceedDefaultProgramCheck(selectedLocation: ProgramTreeNode): Promise<void> {
    const filters = this.state.attendanceFilters;
    if (filters) await this.applyFilters({ ...filters, selectedLocation, selectedFundingStream: NO_STREAM });
  }

  /** Stored before it is applied: the next screen reads the record as soon as it opens. */
  protected async applyFilters(attendanceFilters: AttendanceFilters): Promise<void> {
    this.update({ attendanceFilters });
    await this.attendanceFilters(attendanceFilters);
    this.returnBackFilters?.(attendanceFilters);
  }

  attendanceDashboardApi(
    programId: Id,
    date: string,
    searchTimeStart: string,
    searchTimeEnd: string,
    fsId = 0,
  ): Promise<void> {
    const body = { programId, date, searchTimeStart, searchTimeEnd, fsId };
    this.update({ refreshing: true });
    return this.load<AttendanceCounts>(
      { host: 'baseUrlAttendance', path: '/api/attendance/dashboard/', method: 'POST', body, newest: 'counts' },
      (answer) =>
        this.update({ refreshing: false, ...(answer !== 403 && { attendanceDashboardResponse: answer || {} }) }),
      () => {
        this.update({ refreshing: false });
        alertDialog('', 'something went wrong');
      },
    );
  }
  protected loadCounts(filters: AttendanceFilters, mode?: string): Promise<void> {
    const { programId, date, searchTimeStart, searchTimeEnd, fsId } = windowQuery(filters, mode);
    return this.attendanceDashboardApi(programId, date, searchTimeStart, searchTimeEnd, fsId);
  }

  // Who came and who left, on a day and in a window of time
  checkedInlistResidentsAgainstPrograms(filters: AttendanceFilters, mode?: string): Promise<Listed> {
    return this.loadWindow('checkedInResidents', 'checkInNotRes', filters, mode);
  }
  checkedOutlistResidentsAgainstPrograms(filters: AttendanceFilters, mode?: string): Promise<Listed> {
    return this.loadWindow('checkedOutResidents', 'checkInNotRes', filters, mode);
  }
  checkedOutlistResidentsAgainstProgramsScanPage(filters: AttendanceFilters, mode?: string): Promise<Listed> {
    return this.loadWindow('checkedOutResidents', 'checkOutNotRes', filters, mode);
  }
  /** Scanned in, with the funding stream still to be chosen. */
  scannedlistResidentsAgainstPrograms(filters: AttendanceFilters, mode?: string): Promise<Listed> {
    void this.loadCounts(filters);
    this.update({ individualsChecked: [] });
    return this.loadWindow('scannedlist', 'checkInNotRes', filters, mode);
  }
  private async loadWindow(path: string, list: WindowList, filters: AttendanceFilters, mode?: string): Promise<Listed> {
    const isNewest = this.startLoad(list);
    const body = windowQuery(filters, mode);
    this.update({ showLoaderOverall: true, [list]: {} });
    const call = { host: 'baseUrlAttendance', path: `/api/attendance/${path}/`, method: 'POST', body } as const;
    const answer = await this.outcome(call);
    const rows = answer ? answeredRows<AttendanceResidentRow>(answer) : [];
    if (isNewest()) this.update({ showLoaderOverall: false, [list]: rows ? { [body.programId]: rows } : {} });
    return answer?.status === 200 ? rows : undefined;
  }

  // People found by name
  async residentsApiRequestAttendance(loadMore: boolean, filters: AttendanceFilters): Promise<void> {
    const start = loadMore ? this.state.start + SEARCH_PAGE : 0;
    const { selectedLocation, selectedFirstName, selectedLastName, date1, selectedFundingStream } = filters;
    if (!hasProgram(filters)) {
      this.startLoad('found');
      const none = { residentsdataSource: [], hasMoreRecords: false, nodataShow: true };
      return this.update({ ...none, isLoading: false, showLoaderOverall: false });
    }
    this.update({ isLoading: true });
    const body = {
      perpage: SEARCH_PAGE,
      start,
      firstName: selectedFirstName,
      lastName: selectedLastName,
      programId: selectedLocation.data.currentId,
      date: date1,
      fsId: selectedFundingStream.fS_Id,
    };
    await this.loadPage<AttendanceResidentRow>(
      {
        host: 'baseUrlAttendance',
        path: '/api/attendance/search-for-attendance',
        method: 'POST',
        body,
        newest: 'found',
      },
      FOUND,
      {
        next: loadMore,
        place: start,
        size: SEARCH_PAGE,
        // Somebody can stand there once for each funding stream.
        keyOf: ({ id, fsId }) => `${id} ${fsId}`,
        lost: () => loadMore && this.showFailure(),
      },
    );
  }
  _onRefreshResidentsAttendance(filters: AttendanceFilters): void {
    this.update({ showLoaderOverall: true, residentsdataSource: [], start: 0, hasMoreRecords: false });
    void this.residentsApiRequestAttendance(false, filters);
  }
  _residentOnScrollAttendance(): void {
    const { isLoading, hasMoreRecords, attendanceFilters: filters } = this.state;
    if (!isLoading && hasMoreRecords && filters) void this.residentsApiRequestAttendance(true, filters);
  }

  /** Whom a badge belongs to. Of several look-ups only the latest is answered. */
  async getResidentsInfo(
    ResidentIds: number[],
    filters: AttendanceFilters,
    onSuccess: (rows: AttendanceResidentRow[]) => void,
    onError: () => void,
  ): Promise<void> {
    const ProgramId = filters.selectedLocation.data.currentId;
    const body = { ProgramId, Date: filters.date1, ResidentIds, fsId: filters.selectedFundingStream.fS_Id };
    const isNewest = this.startLoad('scanned');
    const call = {
      host: 'baseUrlAttendance',
      path: '/api/attendance/GetResidentDetail',
      method: 'POST',
      body,
    } as const;
    const rows = await this.requestRows<AttendanceResidentRow>(call);
    if (!isNewest()) return;
    if (rows) onSuccess(rows);
    else onError();
  }
}
