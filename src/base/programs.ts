/** The programs a person works in, and the residents in them, for filters and pickers. */
import type { ProgramNode, ResidentPrograms, ShortRecord } from '../core/types/people';
import type { Id } from '../core/userInfo';
import { Session } from './session';

declare module './screenState' {
  interface LoadedState {
    locationsDataSource?: ProgramNode[];
    programsState?: 'loading' | 'lost';
    assignedProgramswithResidents?: ResidentPrograms[];
    individualsFilterDataSource?: ShortRecord[];
    /** The same rows, to go back to when a search is cleared. */
    individualsFilterDataBasicSource?: ShortRecord[];
    currentPageNo?: number;
    hasMoreIndividualsFilterDataRecord?: boolean;
    isFetchingIndividual?: boolean;
    /** The last page asked for did not come. */
    individualsLost?: boolean;
  }
}

const hasRows = <T>(list: T[] | 403 | false): list is T[] => Array.isArray(list) && list.length > 0;

export abstract class Programs<P = object, S = object> extends Session<P, S> {
  async locationsApi(staffId?: Id): Promise<void> {
    this.update({ locationsDataSource: [], programsState: staffId ? 'loading' : undefined });
    if (!staffId) return;
    const path = `/api/user/get-assigned-oh/${parseInt(String(staffId), 10)}`;
    await this.load<ProgramNode[]>(
      { host: 'baseUrl', path, signedIn: true, newest: 'programs' },
      (tree) =>
        this.update({
          programsState: tree === false ? 'lost' : undefined,
          ...(hasRows(tree) && { locationsDataSource: tree }),
        }),
      () => this.update({ programsState: 'lost' }),
    );
  }
  /** What a program's field or sheet shows: the tree, that it is on its way, or that it could not be had. */
  protected programChoices() {
    const { locationsDataSource: tree, programsState } = this.state;
    const again = () => void this.locationsApi(this.loginUserInfo.loginId);
    return { tree, loading: programsState === 'loading', onRetry: programsState === 'lost' ? again : undefined };
  }
  async getAssignedProgramswithResidents(): Promise<void> {
    await this.load<ResidentPrograms[]>(
      { host: 'baseUrl', path: '/api/user/residents-with-programs', signedIn: true },
      // Whoever has no program is told so by an empty list.
      (list) => Array.isArray(list) && this.update({ assignedProgramswithResidents: list }),
    );
  }
  async individualsFilterApi(programId?: Id): Promise<void> {
    this.update({ individualsFilterDataSource: [], individualsFilterDataBasicSource: [] });
    const id = parseInt(String(programId), 10);
    await this.load<ShortRecord[]>(
      { host: 'baseUrl', path: '/api/resident/list/short', method: 'POST', body: id ? [id] : [], signedIn: true },
      (list) =>
        hasRows(list) && this.update({ individualsFilterDataSource: list, individualsFilterDataBasicSource: list }),
    );
  }
  /**
   * Adds a page to the rows shown: whoever starts a new search empties them first. A page size of 0 asks for all.
   * Screens may give the rows back instead.
   */
  async getIndividualByProgramId(
    ProgramId: Id | null = null,
    PageNo = 0,
    PageSize = 0,
    SearchResult = '',
  ): Promise<ShortRecord[] | void> {
    this.update({ isFetchingIndividual: true, individualsLost: false });
    const body = { ProgramId, SearchResult, PageNo, PageSize };
    const path = '/api/resident/list/get-auth-residents-short-Paging';
    await this.load<ShortRecord[]>(
      { host: 'baseUrl', path, method: 'POST', body, signedIn: true, newest: 'individuals' },
      (page) => {
        this.update({ isFetchingIndividual: false, individualsLost: page === false });
        if (!Array.isArray(page)) return;
        this.update((state) => ({
          ...(page.length > 0 && {
            currentPageNo: PageNo,
            individualsFilterDataSource: [...(state.individualsFilterDataSource ?? []), ...page],
            individualsFilterDataBasicSource: [...(state.individualsFilterDataBasicSource ?? []), ...page],
          }),
          hasMoreIndividualsFilterDataRecord: page.length > 0 && page.length === PageSize,
        }));
      },
      () => this.update({ isFetchingIndividual: false, individualsLost: true }),
    );
  }
}
