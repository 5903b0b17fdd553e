/** What the forms and the filter choose from. */
import type { ProgramTreeNode } from '../core/programs/tree';
import type { LoadedList } from '../core/loadedLists';
import { Requests } from './Requests';
import type { Lists, MrState } from './state';

/**
 * One shared empty array for loading and failed lists; `never` lets it stand in for rows of any
 * type.
 */
const NO_ROWS: readonly never[] = [];

export abstract class LookUps<P = object, S = object> extends Requests<P, S> {
  /** Only the newest answer counts, and a list that did not come asks again when told to. */
  private async lookUp<Name extends keyof Lists>(name: Name, path: string): Promise<Lists[Name]> {
    // Counted per list name, so loading vendors doesn't make a running load of roles unwanted.
    const isWanted = this.startLoad(name);
    // Spreads the lists as they are at the time of the update. Several lists can load at once, and
    // a copy taken earlier would wipe out those that came in between.
    const show = (list: LoadedList<object>) =>
      this.update(({ lists }) => ({ lists: { ...lists, [name]: list } }) as Partial<MrState>);
    const again = () => void this.lookUp(name, path);
    show({ status: 'loading', rows: NO_ROWS, retry: again });
    const rows = await this.requestRows({ host: 'baseUrl', path });
    // An empty array counts as ready with no rows; a missing answer is the failure, and it carries
    // a retry for the same path.
    const list: LoadedList<object> = rows
      ? { status: 'ready', rows }
      : { status: 'failed', rows: NO_ROWS, retry: again };
    // An overtaken answer isn't shown, but the caller still gets it back below.
    if (isWanted()) show(list);
    return list as Lists[Name];
  }

  getAssignedToRoleList() {
    return this.lookUp('assignedRoleList', '/api/user/roles');
  }
  getAssignedToUserList() {
    return this.lookUp('assignedUserListDefault', '/api/user/list/short-all');
  }
  getAssignedToVendorList() {
    return this.lookUp('vendorsList', '/api/maintenance-request/vendors-list');
  }
  getRequestedTypeList() {
    const path = '/api/maintenance-request/get-request-types?fetchWithDefault=true';
    return this.lookUp('requestedTypeData', path);
  }
  getRequestByProgramList({ data }: ProgramTreeNode) {
    return this.lookUp('requestedByUsers', `/api/staff/list-by-parent-oh/short/${data.currentId}`);
  }

  /** The last program's address goes at once: it must not stand under another one. */
  async getAddressLocation({ data }: ProgramTreeNode): Promise<void> {
    // If the answer is missing or 403, both fields stay empty.
    this.update({ locationAddress: '', locationPhone: '' });
    await this.load<{ address?: string | null; phone?: string | null }>(
      { host: 'baseUrl', path: `/api/oh/detail/${data.currentId}`, newest: 'address' },
      (program) =>
        program &&
        program !== 403 &&
        this.update({ locationAddress: program.address ?? '', locationPhone: program.phone ?? '' }),
    );
  }
}
