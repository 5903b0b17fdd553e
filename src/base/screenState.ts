/** The state every screen starts with. Screens rely on these defaults and add their own fields. */
import type { CareTrackerResident, Shift } from '../core/types/careTracker';
import type { Id, UserInfo } from '../core/userInfo';
import { APP_VERSION } from '../core/device';

export interface LocationDefaults {
  currentLatitude: number;
  currentLongitude: number;
  currentLocation: string;
}

/** A row as a server sent it; the screens that show it know its fields. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- rows of two dozen features pass through these fields
export type Row = Record<string, any>;

/** Rows, or such lists by program id. */
type RowsOrByProgram = Row[] | Record<string, Row[]>;

export const initialState = {
  isLoading: true,
  start: 0,
  hasMoreRecords: true,
  refreshing: false,
  loading: false,
  /** The screen's copy of the profile; an empty list until it has been read. */
  LoginUserInfo: [] as UserInfo | never[],
  verNumber: APP_VERSION,
  usertoken: '',
  username: '',
  password: '',
  clientIp: '',
  individualsIsLoading: true,
  individualsHasMoreRecords: true,
  individualsTags: [] as Row[],
  tags: '' as string | Row[],
  avatarSource: null as string | Row | null,
  postText: '',
  text: 'Post',
  imageData: '' as string | Row,
  posting: false as boolean | string,
  residentImage: '' as string | null,
  fName: [] as string | never[],
  lName: [] as string | never[],
  mName: [] as string | never[],
  img: '' as string | null,
  dOB: '',
  gndr: '' as string | number,
  oAlergies: '',
  isCommentsLoading: true,
  commentsHasMoreRecords: true,
  commentsDataSource: [] as Row[],
  alertCommentsListDataSource: [] as Row[],
  userFilterListIsLoading: true,
  userTags: [] as Row[],
  shiftText: 'All',
  startTime: '12:00AM',
  endTime: '11:59PM',
  shiftId: 0 as number,
  careTrackerFilters: [] as Row | never[],
  caretrackersdataSource: [] as CareTrackerResident[],
  serviceTags: [] as Row[],
  notesText: '',
  servicesDetailIsLoading: true,
  serviceLogIsLoading: true,
  systolicBPLowerValDefault: 90,
  systolicBPUpperValDefault: 155,
  diastolicBPLowerValDefault: 60,
  diastolicBPUpperValDefault: 100,
  pulseLowerValDefault: 60,
  pulseUpperValDefault: 100,
  bloodSugerLowerValDefault: 70,
  bloodSugerUpperValDefault: 150,
  weightLowerValDefault: 100,
  weightUpperValDefault: 250,
  tempLowerValDefault: 96.5,
  tempUpperValDefault: 98.7,
  checkInNotRes: [] as RowsOrByProgram,
  checkOutNotRes: [] as RowsOrByProgram,
  fundingStreamResponse: [] as RowsOrByProgram,
  attendanceDashboardResponse: { scannedInCount: 0, checkedInCount: 0, processedCount: 0 } as Row,
  locationDefaults: { currentLatitude: 0, currentLongitude: 0, currentLocation: '' } as LocationDefaults,
  errormessageshow: false as string | false,
  progress: 0,
  indeterminate: true,
  announcementLoading: true,
  dashboardisLoading: true,
};

/**
 * Beside the defaults, the request groups fill fields that no screen starts with. A group declares them by
 * merging into this interface, beside the code that sets them.
 */
export interface LoadedState {
  /** The open modal and the open row menu of the screen. */
  residentId?: Id;
  visibleModal?: number | string | null;
  showmenu?: boolean;
  /** The location's shifts and the chosen one as it travels between screens. */
  shiftDataSource?: Shift[];
  shiftDetail?: ShiftDetail;
  /** The photo feed: everybody's posts, and those of the resident `tagId`. */
  dataSource?: Row[];
  dataSourcePostsByResident?: Row[];
  tagId?: Id;
  /** "Nothing found" is shown. */
  nodataShow?: boolean;
}

export interface ShiftDetail {
  shiftId: number;
  startTime: string;
  endTime: string;
  shiftText: string;
}

export type ScreenState = typeof initialState & LoadedState;

/** The names of the fields that hold lists. */
export type RowList = {
  [Name in keyof ScreenState]-?: ScreenState[Name] extends Row[] | undefined ? Name : never;
}[keyof ScreenState];
