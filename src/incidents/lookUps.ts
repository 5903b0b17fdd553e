/** What the report screens choose from, and what the agency has switched on. */
import type { ProgramNode, ShortRecord } from '../core/types/people';
import type { ProgramTreeNode } from '../core/programs/tree';
import { sameId } from '../core/helpers';
import type { Id } from '../core/userInfo';
import { Common } from './Common';
import { ALL_FILTERS, chosenFilters, filterSwitches } from './filterSwitches';
import type { IncidentState, Loaded } from './state';
import type {
  AssignedResident,
  GeneralReportSettings,
  IncidentTypeGroup,
  IRFacilitySettings,
  ReportDetail,
  ReportForm,
  StaffRow,
} from './types';

interface LookUp<T> {
  path: string;
  on401?: 'failure';
  /** What the state gets of the answer; nothing stands for a 403. */
  show: (answer?: T) => Partial<IncidentState>;
  /** Set however it ends. */
  ended?: Partial<IncidentState>;
}

const reportPath = (irId: Id, residentId: Id) => `/api/ir/view/${irId}/${residentId}/0`;

export abstract class LookUps<P = object, S = object> extends Common<P, S> {
  /** Every other family of reports has some of its own. */
  protected get paths() {
    return {
      programs: (staffId: Id) => `/api/user/get-assigned-oh/${parseInt(String(staffId), 10)}`,
      residents: '/api/user/assigned-residents',
      // The server knows this one with two slashes only.
      filterSettings: '/api//facilitysettings/list/5/2/0',
    };
  }

  /** Fills the state with an answer. What failed is told by `notLoaded`, so that nobody takes it for "there is none". */
  protected async lookUp<T>(name: Loaded, { path, on401, show, ended = {} }: LookUp<T>): Promise<void> {
    const mark = (isLost: boolean, change?: Partial<IncidentState>) => this.markLoaded(name, isLost, change);
    mark(false);
    const failed = () => mark(true, ended);
    await this.load<T>(
      { host: 'baseUrl', path, on401, newest: name },
      (answer) =>
        answer === false ? failed() : mark(false, { ...ended, ...show(answer === 403 ? undefined : answer) }),
      failed,
    );
  }

  /** The same for a list. */
  private async lookUpRows<Row extends object>(
    name: Loaded,
    { path, show, ended }: Omit<LookUp<Row[]>, 'show'> & { show: (rows: Row[]) => Partial<IncidentState> },
  ): Promise<void> {
    const isNewest = this.startLoad(name);
    this.markLoaded(name, false);
    const rows = await this.requestRows<Row>({ host: 'baseUrl', path });
    if (isNewest()) this.markLoaded(name, !rows, { ...ended, ...(rows && show(rows)) });
  }
  private markLoaded(name: Loaded, isLost: boolean, change: Partial<IncidentState> = {}): void {
    this.update(({ notLoaded }) => ({ ...change, notLoaded: { ...notLoaded, [name]: isLost } }));
  }

  // One report
  async incedentReportDetailApi(irId: Id, residentId: Id): Promise<void> {
    this.update({ showLoaderOverall: true });
    await this.lookUp<ReportDetail>('detail', {
      path: reportPath(irId, residentId),
      ended: { showLoaderOverall: false },
      show: (irDetail) => {
        if (!irDetail) throw new Error('The answer holds no report');
        const { supervisorFollowUp, reportableStatus: reportable } = irDetail.formObj.residentObj;
        return { irDetail, supervisorFollowUp, reportable };
      },
    });
  }

  /** For whoever has it open already; nothing when it can't be had. */
  protected async reportNow(irId: Id, residentId: Id): Promise<ReportForm | undefined> {
    const answer = await this.request<ReportDetail>({ host: 'baseUrl', path: reportPath(irId, residentId) });
    return answer && answer !== 403 ? answer.formObj : undefined;
  }

  // To choose from
  async locationsAttendanceApi(staffId?: Id): Promise<void> {
    this.update({ locationsDataSource: [], searchFound: [], showLoaderOverall: Boolean(staffId) });
    if (!staffId) return;
    await this.lookUpRows<ProgramNode>('programs', {
      path: this.paths.programs(staffId),
      ended: { showLoaderOverall: false },
      show: (tree) => ({ locationsDataSource: tree, searchFound: tree }) as Partial<IncidentState>,
    });
  }
  async getAssignedResidents(): Promise<void> {
    // Other features keep rows of another kind under the first name.
    const both = (rows: AssignedResident[]) => ({
      individualsFilterDataSource: rows as unknown as ShortRecord[],
      individualsDataBasic: rows,
    });
    this.update({ ...both([]), showLoaderOverall: true });
    await this.lookUpRows<AssignedResident>('residents', {
      path: this.paths.residents,
      ended: { showLoaderOverall: false },
      show: both,
    });
  }
  getStaffList(): Promise<void> {
    return this.loadStaff(() => true);
  }
  getStaffListAll(): Promise<void> {
    return this.loadStaff(({ isDeleted }) => isDeleted !== true);
  }
  getActiveStaffList(): Promise<void> {
    return this.loadStaff(({ act }) => act !== false);
  }
  private async loadStaff(isOffered: (staff: StaffRow) => boolean) {
    const both = (rows: StaffRow[]) => ({ staffFilterDataSource: rows, staffDataBasic: rows });
    this.update({ ...both([]), showLoaderOverall: true });
    await this.lookUpRows<StaffRow>('staff', {
      path: '/api/user/list/short',
      ended: { showLoaderOverall: false },
      show: (rows) => both(rows.filter(isOffered)),
    });
  }
  /** The kind is 0 for whoever may add to the reporting centre, else 1. */
  async getIncidentType(kind: Id): Promise<void> {
    this.update({ incidentTypeIsLoading: true });
    await this.lookUpRows<IncidentTypeGroup>('types', {
      path: `/api/IR/facilitytype/${kind}`,
      ended: { incidentTypeIsLoading: false },
      show: (groups) => ({
        incidentTypeDataSource: groups,
        index: 0,
        IRtypeList: true,
        itemText: groups[0]?.text,
      }),
    });
  }
  /** The address counts only for the program still chosen, and never over what has been typed since. */
  async getAddressLocation(program: ProgramTreeNode): Promise<void> {
    await this.updated({});
    const { incidentReportSelections: before } = this.state;
    const take = (address = '') => {
      const { address: typed, selectedLocation } = this.state.incidentReportSelections ?? {};
      const chosen = selectedLocation as ProgramTreeNode | undefined;
      const isChosen = !chosen || sameId(chosen.data.currentId, program.data.currentId);
      if (isChosen && typed === before?.address) this.updateIncidentReportValues('address', address);
    };
    await this.load<{ address?: string }>(
      { host: 'baseUrl', path: `/api/oh/detail/${program.data.currentId}`, newest: 'address' },
      (answer) => take((answer && answer !== 403 && answer.address) || ''),
      take,
    );
  }

  // What the agency has switched on
  async getFacilitySettings(): Promise<void> {
    await this.lookUp<GeneralReportSettings>('settings', {
      path: '/api/facility/get-settings',
      ended: { facilitySettings: {} },
      show: (facilitySettings) => ({ facilitySettings: facilitySettings ?? {} }),
    });
  }
  async getFacilityIRSignatureSettings(): Promise<void> {
    await this.lookUp<IRFacilitySettings>('signatureSettings', {
      path: '/api/facilitysettings/list/5/4/1',
      ended: { facilityIRSignatureSettings: {} },
      show: (settings) => ({ facilityIRSignatureSettings: settings ?? {} }),
    });
  }
  /** Follows only an agency that has chosen its filters. */
  async getIRFacilitySettings(): Promise<void> {
    await this.loadFilterSettings((settings) => (settings.customFilters?.valueBit ? chosenFilters(settings) : {}), {});
  }
  /** Settings that can't be had take no filter away. */
  async getIRFacilitySettingsAwait(): Promise<void> {
    await this.loadFilterSettings(filterSwitches, ALL_FILTERS);
  }
  private async loadFilterSettings(
    switches: (settings: IRFacilitySettings) => Partial<IncidentState>,
    lost: Partial<IncidentState>,
  ) {
    this.update({ showLoaderOverallFilters: true });
    const ended = { showLoaderOverallFilters: false };
    await this.load<IRFacilitySettings>(
      { host: 'baseUrl', path: this.paths.filterSettings },
      (answer) => {
        const iRFacilitySettings = answer && answer !== 403 ? answer : {};
        this.update({ ...ended, iRFacilitySettings, ...switches(iRFacilitySettings) });
      },
      () => this.update({ ...ended, ...lost }),
    );
  }
  async getFacilitySettingswithAwait(): Promise<void> {
    await this.getFacilitySettings();
    await this.getIRFacilitySettingsAwait();
  }
}
