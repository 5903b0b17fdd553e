/*
 * Fetches the programs, the incident types and the agency's filter switches on mount, and hands
 * them to the function given as children. Each answer reaches the fields through the state, so
 * every change of state renders them anew. A loader shows until isReady is set, either by the
 * settings or by the PATIENCE timer, whichever comes first. Incident types wait for the rights,
 * because the request differs with the right to add reports. What failed to load appears in
 * notLoaded, which brings up the retry for just that part.
 */
import type { ReactNode } from 'react';
import type { ScreenProps } from '../../base/screenBase';
import { APP, ROLES, TYPE } from '../../core/constants';
import { getIRModuleSettings } from '../../core/storage/records';
import type { ProgramNode } from '../../core/types/people';
import { Loader, NotAllLoaded } from '../../core/ui';
import { PATIENCE } from '../../core/wait';
import { API } from '../API';
import { ALL_FILTERS, type FilterSwitches } from '../filterSwitches';
import type { IncidentTypeGroup } from '../types';

export interface Found extends Partial<FilterSwitches> {
  programs?: ProgramNode[];
  programsLoading?: boolean;
  /** Set while they could not be had. */
  retryPrograms?: () => void;
  types?: IncidentTypeGroup[];
  typesLoading?: boolean;
  retryTypes?: () => void;
  /** Classifications go by the words of Indiana. */
  isIndiana: boolean;
}
interface Props extends ScreenProps {
  children: (found: Found) => ReactNode;
  /** Where another family of reports has its switches. */
  filterSettings?: string;
}

/** What a filter screen offers to choose from. The fields appear once it is known which of them the agency wants. */
export class FilterLookUps extends API<Props, { isIndiana: boolean; isReady: boolean }> {
  protected override get paths() {
    // The base path is replaced only when the prop is undefined; all other paths stay those of the
    // base class.
    const { filterSettings = super.paths.filterSettings } = this.props;
    return { ...super.paths, filterSettings };
  }
  override startState() {
    // Every switch starts as true, so if the timer ends the wait before the agency's settings are
    // in, the fields show rather than stay hidden.
    return { ...ALL_FILTERS, isIndiana: false, isReady: false, incidentTypeIsLoading: true };
  }
  override componentDidMount() {
    void this.loadPrograms();
    void this.loadSwitches();
    void this.getPermissions();
    void this.rightsLoaded.then(this.loadTypes);
    this.after(PATIENCE, this.loadTypes);
    // By then every field shows; the agency's choice counts whenever it comes.
    this.after(PATIENCE, () => this.setState({ isReady: true }));
  }

  private loadPrograms() {
    return this.locationsAttendanceApi(this.loginUserInfo.loginId);
  }
  private async loadSwitches() {
    // These two roles skip the facility request and go straight to the stored settings. For the
    // others isReady waits for that request, unless the timer has set it already.
    const { roleId } = this.loginUserInfo;
    if (roleId !== ROLES.Administrator && roleId !== ROLES.Owner) await this.getIRFacilitySettingsAwait();
    const settings = await getIRModuleSettings();
    this.setState({ isReady: true, isIndiana: Boolean(settings && settings.isIndianaOpen) });
  }
  private hasAskedForTypes = false;
  private loadTypes() {
    // Both the rights and the timer lead here, and the first one wins. The flag is never reset, so
    // a retry calls retryTypes directly.
    if (this.hasAskedForTypes) return;
    this.hasAskedForTypes = true;
    void this.retryTypes();
  }
  private retryTypes() {
    // Sends 0 with the right to add reports and 1 without it. After the timer this goes by the
    // rights known at that moment.
    return this.getIncidentType(this.checkPermission(APP.INCIDENT_REPORTING_CENTER, TYPE.ADD) ? 0 : 1);
  }
  private retry() {
    // Asks again only for what failed; if both did, both requests run side by side.
    const { programs, types } = this.state.notLoaded ?? {};
    if (programs) void this.loadPrograms();
    if (types) void this.retryTypes();
  }

  override render() {
    const { isReady, isIndiana, notLoaded, locationsDataSource, incidentTypeDataSource } = this.state;
    if (!isReady) return <Loader />;
    return (
      <>
        {(notLoaded?.programs || notLoaded?.types) && <NotAllLoaded onRetry={this.retry} />}
        {this.props.children({
          ...this.state,
          isIndiana,
          programs: locationsDataSource,
          programsLoading: this.state.showLoaderOverall,
          retryPrograms: notLoaded?.programs ? this.loadPrograms : undefined,
          types: incidentTypeDataSource,
          typesLoading: this.state.incidentTypeIsLoading,
          retryTypes: notLoaded?.types ? this.retryTypes : undefined,
        })}
      </>
    );
  }
}
