/** The fields that the requests of incident reports fill, and the record of the report form. */
import type { Id } from '../core/userInfo';
import type { FilterSwitches } from './filterSwitches';
import type {
  AssignedResident,
  GeneralReportSettings,
  IncidentDocument,
  IncidentTypeGroup,
  IRFacilitySettings,
  IRListRow,
  ReportDetail,
  ReportSignature,
  StaffRoleJob,
  StaffRow,
} from './types';

/** What can fail to load, each shown in a place of its own. */
export type Loaded =
  | 'classified'
  | 'unclassified'
  | 'detail'
  | 'programs'
  | 'residents'
  | 'staff'
  | 'types'
  | 'settings'
  | 'signatureSettings'
  | 'signatures'
  | 'documents';

export interface IncidentState extends Partial<FilterSwitches> {
  /** Set by a load that failed, cleared by its next try: only without it does an empty list mean that there is none. */
  notLoaded?: Partial<Record<Loaded, boolean>>;

  /** A stored filter leaves out reports. */
  narrowed?: { classified?: boolean; unclassified?: boolean };

  /** The form */
  incidentReportSelections?: Record<string, unknown>;
  currentStep?: number | string;
  hasUnactiveStaff?: boolean;
  /** 0 hidden, 1 shown, 2 at least one medication wanted. */
  showMedicationBox?: number;

  /** The lists */
  classifiedIncidentReportsListDataSource?: IRListRow[];
  startClassified?: number;
  hasMoreRecordsClassified?: boolean;
  isLoadingClassified?: boolean;
  irRefreshingClassified?: boolean;
  showLoaderOverallClassified?: boolean;
  unClassifiedIncidentReportsListDataSource?: IRListRow[];
  startUnclassifed?: number;
  hasMoreRecordsUnclassifed?: boolean;
  isLoadingUnClassified?: boolean;
  irRefreshingUnclassifed?: boolean;
  showLoaderOverallUnclassifed?: boolean;
  /** The unclassified list's choice; 0 alone stands for all. */
  selectedStatus?: number[];

  /** One report */
  irDetail?: ReportDetail;
  supervisorFollowUp?: string | null;
  reportable?: string | null;
  /** The person's part of the report whose signatures and documents the screen shows. */
  irLogId?: Id;
  /** False after a load that failed. */
  SignsListApiResponse?: ReportSignature[] | false;
  documentListResponse?: IncidentDocument[] | false;
  /** The signed-in person has signed. */
  hassign?: boolean;
  signatureFound?: boolean;
  getStaffRoleJob?: StaffRoleJob | false;

  /** Look-ups; of each pair the second is the whole list, to go back to after a search. */
  showLoaderOverall?: boolean;
  searchFound?: object[];
  individualsDataBasic?: AssignedResident[];
  staffFilterDataSource?: StaffRow[];
  staffDataBasic?: StaffRow[];
  incidentTypeDataSource?: IncidentTypeGroup[];
  incidentTypeIsLoading?: boolean;
  IRtypeList?: boolean;
  /** The group shown: its place and its name. */
  index?: number;
  itemText?: string;

  /** What the agency has switched on; a setting that is missing is off. */
  facilitySettings?: GeneralReportSettings;
  facilityIRSignatureSettings?: IRFacilitySettings;
  iRFacilitySettings?: IRFacilitySettings;
  showLoaderOverallFilters?: boolean;

  /** How a new report's save ended; other saves use `errormsg`. */
  errorMsg?: string | boolean;
  savingPull?: boolean;
  successMsgPull?: string | boolean;
  errormsgPull?: string | boolean;
}
