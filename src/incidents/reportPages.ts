/** The two lists of reports: those that nobody has classified yet, and the others. */
import { countedPage } from '../base/rows';
import type { PagedFields } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { getIrFilters, getIRStatusStage, getloggedInUserToken } from '../core/storage/records';
import {
  classifiedRequest,
  isNarrowed,
  REPORTS_PAGE,
  type StagesAndStatuses,
  type StoredReportFilter,
  unclassifiedRequest,
} from './listRequest';
import { LookUps } from './lookUps';
import type { IncidentState } from './state';
import type { IRListRow } from './types';

const REPORT_LISTS = {
  classified: {
    rows: 'classifiedIncidentReportsListDataSource',
    place: 'startClassified',
    more: 'hasMoreRecordsClassified',
    busy: ['irRefreshingClassified', 'showLoaderOverallClassified', 'isLoadingClassified'],
  },
  unclassified: {
    rows: 'unClassifiedIncidentReportsListDataSource',
    place: 'startUnclassifed',
    more: 'hasMoreRecordsUnclassifed',
    busy: ['irRefreshingUnclassifed', 'showLoaderOverallUnclassifed', 'isLoadingUnClassified'],
  },
} satisfies Record<string, PagedFields<ScreenState & IncidentState>>;
type ListName = keyof typeof REPORT_LISTS;

/** A report has a row for each person in it. */
export const reportKey = (row: IRListRow | null) => row && `${row.irId} ${row.residentId}`;

/** Where a family of reports has its lists. */
export interface ListSource {
  path: string;
  /** Leads to the next page, which some count by pages instead of rows. */
  step: number;
  keyOf: (row: object | null) => unknown;
  /** How many reports there are in all, which each row tells. */
  countOf: (row: object) => number;
}

export abstract class ReportPages<P = object, S = object> extends LookUps<P, S> {
  protected get listSource(): ListSource {
    return {
      path: '/api/IR/list/',
      step: REPORTS_PAGE,
      keyOf: (row) => reportKey(row as IRListRow | null),
      countOf: (row) => (row as IRListRow).count ?? 0,
    };
  }

  _onRefreshIr(isClassified: boolean, isPrivate?: boolean): void {
    const { rows, place, more, busy } = REPORT_LISTS[isClassified ? 'classified' : 'unclassified'];
    const underWay = Object.fromEntries(busy.map((field) => [field, true]));
    this.update({ ...underWay, [rows]: [], [place]: 0, [more]: false });
    if (isClassified) void this.classifiedIncedentReportsApi(false, isPrivate);
    else void this.unClassifiedIncedentReportsApi(false, isPrivate);
  }
  /** Gives false, and sends nothing, when nobody is signed in. */
  async classifiedIncedentReportsApi(more: boolean, isPrivate = false): Promise<void | false> {
    return this.loadReports('classified', more, async (skip) => {
      const stored = (await getIRStatusStage()) as StagesAndStatuses | false | undefined;
      const { stage: stages, status: statuses } = stored || {};
      const body = classifiedRequest({ filter: await storedFilter(), stages, statuses, skip, isPrivate });
      return { body, isNarrowed: isNarrowed(body) };
    });
  }
  /** The general list shows private reports always, others as the rights say. */
  async unClassifiedIncedentReportsApi(more: boolean, _isPrivate?: boolean): Promise<void | false> {
    return this.loadReports('unclassified', more, async (skip) => {
      const body = unclassifiedRequest({ filter: await storedFilter(), statuses: this.state.selectedStatus, skip });
      return { body, isNarrowed: isNarrowed(body) };
    });
  }

  /** A colleague may have left it on the phone. */
  protected async forgetFilter(reload: () => void): Promise<void> {
    await this.storeIrFilters({});
    reload();
  }

  protected async loadReports(
    name: ListName,
    next: boolean,
    bodyFrom: (skip: number) => Promise<{ body: object; isNarrowed: boolean }>,
  ) {
    // Counted from here on: what a press asked for earlier must not overtake it while the records are read.
    const isWanted = this.startLoad(name);
    const { path, step, keyOf, countOf } = this.listSource;
    const fields = REPORT_LISTS[name];
    const lost = (isLost: boolean) => this.update(({ notLoaded }) => ({ notLoaded: { ...notLoaded, [name]: isLost } }));
    if (!(await getloggedInUserToken())) {
      this.update(Object.fromEntries(fields.busy.map((field) => [field, false])));
      lost(true);
      return false;
    }
    const shown = (next && (this.state[fields.rows] as object[] | undefined)) || [];
    this.update({ [fields.busy[2]]: true });
    lost(false);
    const ask = async (skip: number) => {
      const { body, isNarrowed: isPart } = await bodyFrom(skip);
      if (!isWanted()) return undefined;
      this.update(({ narrowed }) => ({ narrowed: { ...narrowed, [name]: isPart } }));
      const answer = await this.outcome({ host: 'baseUrl', path, method: 'POST', body });
      return isWanted() ? answer : undefined;
    };
    const first = next ? (this.state[fields.place] ?? 0) + step : 0;
    const found = await countedPage({ shown, place: first, step, size: REPORTS_PAGE, countOf, keyOf, ask });
    if (!found) return;
    const { page, place } = found;
    this.showPage(fields, page, {
      next,
      place,
      more: page && page.length >= REPORTS_PAGE,
      keyOf,
      lost: () => {
        lost(true);
        if (next) this.showFailure('The next reports could not be loaded.');
      },
    });
  }
}

export const storedFilter = async () => (await getIrFilters()) as StoredReportFilter | false | undefined;
