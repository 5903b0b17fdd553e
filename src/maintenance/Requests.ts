/** The list of requests and the single request, with what the person may do to one. */
import { Links } from '../base/links';
import { countedPage } from '../base/rows';
import { OLDER } from '../base/saving';
import type { Change, Outcome, PagedFields } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { APP, Constants, TYPE } from '../core/constants';
import { STEP, havePermission, showMarkDone } from '../core/maintenanceRights';
import type { RouteName } from '../core/navigation/routeNames';
import { getMrFilters } from '../core/storage/records';
import type { Id } from '../core/userInfo';
import { isNarrowed, listBody, REQUESTS_PAGE } from './listRequest';
import type { Allowed } from './menu';
import type { MrState } from './state';
import type { MrDetails, MrFilter, MrRow } from './types';

const REQUESTS = {
  rows: 'maintenanceRequestsListDataSource',
  place: 'startRequests',
  more: 'hasMoreRecordsRequests',
  busy: ['irRefreshingRequests', 'isLoadingRequests'],
} satisfies PagedFields<ScreenState & MrState>;

export const storedFilter = async () => (await getMrFilters()) as Partial<MrFilter> | false | undefined;

export const RESUBMIT = 'Something went Wrong, please check form data and resubmit.';

/** What is stored here can't be changed any more, but colleagues can be told. */
export const OLDER_REQUEST = `${OLDER} Add what is missing as a comment.`;

/** Forms that change a request: what they save after they were left shows at once. */
export const REQUEST_FORMS: readonly RouteName[] = [
  'addRequests',
  'addAssignRequests',
  'editAssignRequests',
  'markDoneMaintenanceRequest',
];

/** Saves answer with something; an empty answer is a refusal. */
export const isSaved = ({ status, body }: Outcome<unknown>): boolean => status === 200 && Boolean(body);

export abstract class Requests<P = object, S = object> extends Links<P, S & MrState> {
  protected override update(change: Change<ScreenState & MrState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  /** What it shows is loaded anew: the list here, the request on screens that show one. */
  _onRefreshMr(): void {
    this.update({
      maintenanceRequestsListDataSource: [],
      hasMoreRecordsRequests: false,
      startRequests: 0,
      irRefreshingRequests: true,
    });
    void this.maintenanceRequestsApi(false);
  }

  /** A lost page leaves the rows and the place: the next scroll asks for it again. */
  async maintenanceRequestsApi(next: boolean): Promise<void> {
    const isWanted = this.startLoad('requests');
    this.update({ isLoadingRequests: true });
    const filter = await storedFilter();
    if (!isWanted()) return;
    const { startRequests = 0, priority = '', maintenanceRequestsListDataSource: rows = [] } = this.state;
    this.update({ isNarrowed: isNarrowed(filter) });
    const found = await countedPage<MrRow>({
      shown: next ? rows : [],
      place: next ? startRequests + REQUESTS_PAGE : 0,
      step: REQUESTS_PAGE,
      size: REQUESTS_PAGE,
      countOf: ({ rowscount }) => rowscount,
      keyOf: ({ id }) => id,
      ask: async (place) => {
        const answer = await this.outcome({
          host: 'baseUrl',
          path: '/api/maintenance-request/list',
          method: 'POST',
          body: listBody(filter, priority, place),
          on401: 'failure',
          signedIn: true,
        });
        return isWanted() ? answer : undefined;
      },
    });
    if (!found) return;
    const { page, place } = found;
    this.showPage(REQUESTS, page, {
      next,
      place,
      more: page && page.length >= REQUESTS_PAGE,
      keyOf: ({ id }) => id,
      lost: () => next && this.showFailure('The next requests could not be loaded.'),
    });
  }
  searchMaintenanceRequestById(id: Id): number {
    return (this.state.maintenanceRequestsListDataSource ?? []).findIndex((row) => String(row.id) === String(id));
  }

  /** The record; nothing when it could not be had. */
  protected async readRequest(id: Id): Promise<MrDetails | undefined> {
    const answer = await this.outcome<MrDetails>({ host: 'baseUrl', path: `/api/maintenance-request/detail/${id}` });
    const request = answer?.status === 200 && answer.body?.id ? answer.body : undefined;
    return request && { ...request, objService: request.objService ?? [] };
  }
  async getMrDetail(id: Id): Promise<void> {
    const isWanted = this.startLoad('request');
    this.update({ mrDetails: undefined, showLoaderOverallRequests: true });
    const mrDetails = await this.readRequest(id);
    if (isWanted()) this.update({ mrDetails, showLoaderOverallRequests: false });
  }

  /** What the person may do to a request. Until the rights are there, nothing. */
  protected allowed(request?: MrDetails): Allowed {
    const { state, loginUserInfo } = this;
    const to = (step: number) => havePermission(step, TYPE.EDIT, state, Constants, { canReject: true });
    return {
      to,
      assign: this.checkPermission(APP.MAINTENANCE_REQUEST_ASSIGN, TYPE.EDIT),
      delete: this.checkPermission(APP.MAINTENANCE_REQUEST, TYPE.DELETE),
      markDone:
        to(STEP.complete) && showMarkDone(request?.objService?.[0]?.serviceStaff, state, Constants, loginUserInfo),
    };
  }
}
