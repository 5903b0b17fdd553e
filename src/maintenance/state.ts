/** The fields that the requests fill. */
import type { LoadedList } from '../core/loadedLists';
import type { RoleRecord, StaffName } from '../core/types/people';
import type { Assignment, HistoryLogEntry, MrDetails, MrRow, RequestThread, RequestType, VendorOption } from './types';

/** What is chosen from. One that is not set has not been asked for. */
export interface Lists {
  assignedRoleList: LoadedList<RoleRecord>;
  /** All staff, as the server orders them. */
  assignedUserListDefault: LoadedList<StaffName>;
  vendorsList: LoadedList<VendorOption>;
  requestedTypeData: LoadedList<RequestType & { id: number }>;
  /** The staff of the chosen program. */
  requestedByUsers: LoadedList<StaffName>;
}

export interface MrState {
  maintenanceRequestsListDataSource?: MrRow[];
  hasMoreRecordsRequests?: boolean;
  startRequests?: number;
  irRefreshingRequests?: boolean;
  isLoadingRequests?: boolean;
  /** "" for all, "3" normal, "1" urgent. */
  priority?: string;
  /** The stored filter leaves out requests. */
  isNarrowed?: boolean;

  /** Not set until the record is there. */
  mrDetails?: MrDetails;
  showLoaderOverallRequests?: boolean;
  assginDetails?: Assignment;
  isAssignmentLost?: boolean;

  lists?: Partial<Lists>;
  locationAddress?: string;
  locationPhone?: string;

  errorMsg?: string | boolean;
  errormsg?: string | boolean;
  /** The documents shown may not be all. */
  documentsLost?: boolean;
  activityLoder?: boolean;

  historyLogList?: HistoryLogEntry[];

  requestCommentsListDataSource?: RequestThread[];
  /** Where the next page of comments begins. */
  lastObj?: unknown;
  hasMoreComments?: boolean;
  isLoading?: boolean;
  isLoadingBtn?: boolean;
  commentsLost?: boolean;
  isDeletingThread?: boolean;
}
