/*
 * Draws the incident report screen: one tab for the reports still to be classified, one for the
 * others, and a bottom sheet for the report that was tapped. Opening first resets the stored stage
 * and status choices, then waits for the rights or for PATIENCE, whichever ends first, before
 * showLists() sets tabs and both lists load. Requests and paging come from the API base class;
 * unclassified(), classified() and page() turn its state into what a tab draws. Choices for the
 * classified list must be stored before it is asked for again, while those for the unclassified
 * one stay in state.
 */
import { StyleSheet, View } from 'react-native';
import { APP, ROLES, TYPE } from '../../core/constants';
import { onReturn } from '../../core/navigation/onReturn';
import { getIRModuleSettings, storeIRStatusStage } from '../../core/storage/records';
import { Cardforerror, DrawingGuard, layout, Loader, Tabs } from '../../core/ui';
import { PATIENCE } from '../../core/wait';
import { API } from '../API';
import { ALL_FILTERS } from '../filterSwitches';
import { reportKey } from '../reportPages';
import type { IRListRow } from '../types';
import { Cardincidentreports } from './Cardincidentreports';
import { afterTap, allStages, allStatus } from './choices';
import { Incidentbottomsheet } from './Incidentbottomsheet';
import { type ChoiceRow, ReportChoices, ReportList } from './ReportList';
import { ReportsFrame } from './ReportsFrame';

/**
 * Ids of the picked chips, in the order of the taps. A row is never left empty: [0] stands for
 * all.
 */
interface Choices {
  selectedStatus: number[];
  selectedStagesClass: number[];
  selectedStatusClass: number[];
}
/**
 * Only what this screen adds. The rows, paging flags and filter switches read below belong to the
 * state that API brings along.
 */
interface State extends Choices {
  /** The rights have answered, or have taken too long: the lists are there. */
  tabs: boolean;
  /** Counts how often the first tab was brought to the front again. */
  opening: number;
  /**
   * The last answer of checkPermission, kept so that componentDidUpdate can tell a change from any
   * other update. It goes along with each request for the classified list.
   */
  showPrivateReposrts: boolean;
  isIndianaIRFacility: boolean;
  /**
   * The report in the sheet; undefined keeps the sheet closed.
   */
  opened?: IRListRow;
  /** It was opened from the list of those that still have to be classified. */
  isOpenedNew?: boolean;
}

/**
 * What differs between the lists; page() adds what they share. A choice is false or undefined
 * while its filter switch is off, and page() drops it.
 */
interface Page {
  rows?: IRListRow[];
  choices: (ChoiceRow | false | undefined)[];
  refreshing?: boolean;
  loading?: boolean;
  hasMore?: boolean;
  onRefresh: () => void;
  onMore: () => void;
}

/** Reports that nobody has classified yet, and the others. */
export default class IncidentReports extends API<object, State> {
  /** The lists were loaded on the way back to this screen. */
  private isFresh = false;

  override startState() {
    return {
      tabs: false,
      opening: 0,
      showPrivateReposrts: false,
      isIndianaIRFacility: false,
      selectedStatus: [0],
      selectedStagesClass: [0],
      selectedStatusClass: [0],
    };
  }
  override componentDidMount() {
    // Until the tabs are there returned() loads nothing, so coming back during the wait starts no
    // request early.
    this.atClose(onReturn(this.props.navigation, this.returned));
    this.onLateSave(['reportAnIncident', 'supervisorAction'], this.returned);
    void this.open();
  }
  /** The rights may come, or change, at any time. */
  override componentDidUpdate() {
    const showPrivateReposrts = this.checkPermission(APP.IRC_SHOW_HIDE_REPORTS, TYPE.VIEW);
    // Without this comparison setState would run after every update and never come to rest. Before
    // the tabs are there nothing is loaded here, as reload() will read the new value from state.
    if (showPrivateReposrts === this.state.showPrivateReposrts) return;
    this.setState({ showPrivateReposrts }, () => this.state.tabs && this._onRefreshIr(true, showPrivateReposrts));
  }

  /**
   * The reset is awaited before anything can show the lists; otherwise the first classified
   * request could still read the choices of the visit before.
   */
  private async open() {
    void this.getPermissions();
    void this.showFilters();
    await this.resetStatusStagefilters();
    // Whichever of the two comes second finds tabs set and does nothing. Rights that come after
    // PATIENCE still count, through componentDidUpdate.
    void this.rightsLoaded.then(this.showLists);
    this.after(PATIENCE, this.showLists);
  }
  private async showFilters() {
    const { roleId } = this.loginUserInfo;
    if (roleId === ROLES.Administrator || roleId === ROLES.Owner) this.setState(ALL_FILTERS);
    else {
      void this.getIRFacilitySettingsAwait();
      // If the facility's settings are still loading after PATIENCE, ALL_FILTERS is used, so that
      // nobody waits for the filters without end.
      this.after(PATIENCE, () => this.state.showLoaderOverallFilters && this.setState(ALL_FILTERS));
    }
    const settings = await getIRModuleSettings();
    this.setState({ isIndianaIRFacility: Boolean(settings && settings.isIndianaOpen) });
  }
  /** The classified list's choice is for one visit. */
  resetStatusStagefilters() {
    // The same [0] as in startState, so the chips on show and the stored choices agree from the
    // start.
    return storeIRStatusStage({ stage: [0], status: [0] });
  }
  private showLists() {
    if (!this.state.tabs) this.setState({ tabs: true }, this.reload);
  }

  /**
   * False asks for the unclassified list, true for the classified one. Neither waits for the
   * other.
   */
  private reload() {
    this._onRefreshIr(false);
    this._onRefreshIr(true, this.state.showPrivateReposrts);
  }
  private returned() {
    // After filtered() the lists are already loading, so this one return skips the reload. The
    // flag is then used up: coming back from a report's details next time loads again.
    if (this.state.tabs && !this.isFresh) this.reload();
    this.isFresh = false;
  }
  /** The filter screen has stored its choices. They count for both lists. */
  private filtered() {
    this.isFresh = true;
    this.reload();
  }
  afterSaveIrReport() {
    // The number is the key of Tabs, so a new one makes React mount the tabs afresh with the first
    // in front. It does not load anything itself.
    this.setState(({ opening }) => ({ opening: opening + 1 }));
  }
  afterSupervisorActionReport() {
    this.afterSaveIrReport();
  }

  // Choices
  statusFilterUnClass(id: number) {
    this.choose('selectedStatus', id, () => this._onRefreshIr(false));
  }
  stagesFilterClass(id: number) {
    this.choose('selectedStagesClass', id, this.keepChoices);
  }
  statusFilterClass(id: number) {
    this.choose('selectedStatusClass', id, this.keepChoices);
  }
  private choose(row: keyof Choices, id: number, then: () => void) {
    // The updater reads the latest state, so two quick taps both count, and the request in then()
    // starts after the change. From [0], taps on 2, 4, 2 and 4 give [2], [2, 4], [4] and [0].
    this.setState((state) => ({ ...state, [row]: afterTap(state[row], id) }), then);
  }
  /** The list's request reads them from the phone. */
  private async keepChoices() {
    const { selectedStagesClass: stage, selectedStatusClass: status, showPrivateReposrts } = this.state;
    // The write has to end before the request starts, or the list would come back for the previous
    // choice.
    await storeIRStatusStage({ stage, status });
    this._onRefreshIr(true, showPrivateReposrts);
  }

  // Ways on
  private report() {
    void this.storeSignatureData({});
    this.goToReportAnIncident();
  }
  openSuperVisorAction(report: IRListRow) {
    const { irId, residentId } = report;
    this.go('supervisorAction', { irId, residentId, report, returnData: this.afterSupervisorActionReport });
  }
  openIRDetail(report: IRListRow) {
    this.goToMoreSupervisorInfo(report.irId, report.residentId, report);
  }
  private openSheet(opened: IRListRow, isOpenedNew: boolean) {
    // Clearing irDetail keeps the description of the report opened before from standing under this
    // one while its own is loading.
    this.setState({ opened, isOpenedNew, irDetail: undefined });
    void this.incedentReportDetailApi(opened.irId, opened.residentId);
  }
  private closeSheet() {
    this.setState({ opened: undefined });
  }

  // The two lists
  private unclassified() {
    const { state } = this;
    const rows = state.unClassifiedIncidentReportsListDataSource;
    return this.page('unclassified', 'Unclassified', {
      rows,
      choices: [this.statuses(state.selectedStatus, this.statusFilterUnClass)],
      refreshing: state.irRefreshingUnclassifed,
      loading: state.isLoadingUnClassified,
      hasMore: state.hasMoreRecordsUnclassifed,
      onRefresh: () => this._onRefreshIr(false),
      // True asks for the page after the rows already there; pulling down to refresh starts again
      // from the first.
      onMore: () => void this.unClassifiedIncedentReportsApi(true),
    });
  }
  private classified() {
    const { state } = this;
    const stages = state.stageFilterCheck && {
      label: 'Stages',
      items: allStages,
      selected: state.selectedStagesClass,
      onPick: this.stagesFilterClass,
    };
    return this.page('classified', 'Classified', {
      rows: state.classifiedIncidentReportsListDataSource,
      choices: [stages, this.statuses(state.selectedStatusClass, this.statusFilterClass)],
      refreshing: state.irRefreshingClassified,
      loading: state.isLoadingClassified,
      hasMore: state.hasMoreRecordsClassified,
      onRefresh: () => this._onRefreshIr(true, state.showPrivateReposrts),
      onMore: () => void this.classifiedIncedentReportsApi(true, state.showPrivateReposrts),
    });
  }
  private statuses(selected: number[], onPick: (id: number) => void) {
    return this.state.statusFilterCheck && { label: 'Status', items: allStatus, selected, onPick };
  }
  private page(key: 'classified' | 'unclassified', title: string, list: Page) {
    const { state } = this;
    const { rows = [], choices, loading, refreshing, hasMore, onRefresh, onMore } = list;
    // A failed load counts only while there is nothing to show; rows that are there stay on show.
    const failed = state.notLoaded?.[key] === true && rows.length === 0;
    const mayFilter = this.checkPermission(APP.IRC_SHOW_FILTERS, TYPE.VIEW);
    // One switch that is on is enough for the way to the filter screen, but the right to filter is
    // needed as well.
    const hasFilters =
      state.classificationFilter ||
      state.incidentTypeFilter ||
      state.incidentDateRangeFilter ||
      state.programSiteFilter;
    const mayClassify = key === 'unclassified' && this.checkPermission(APP.IRC_SUPERVISOR, TYPE.VIEW);
    return {
      key,
      title,
      above: <ReportChoices choices={mayFilter ? choices.filter((row) => row !== undefined && row !== false) : []} />,
      // After a failed first page the count is withheld, so the bar does not claim 0 reports. Ten
      // rows whose first has a count of 23 read "10 - 23".
      draw: () => (
        <ReportList
          rows={rows}
          shown={refreshing || failed ? undefined : rows.length}
          total={rows[0]?.count}
          isNarrowed={state.narrowed?.[key]}
          onShowAll={() => void this.forgetFilter(this.reload)}
          onFilter={mayFilter && hasFilters ? () => this.goToFilterScreenIrList([], key, this.filtered) : undefined}
          drawnFrom={state}
          keyOf={(report, at) => reportKey(report) ?? String(at)}
          loading={refreshing}
          refreshing={refreshing}
          loadingMore={loading}
          hasMore={hasMore}
          firstRows={key === 'classified' ? 4 : 5}
          failed={failed}
          onRefresh={onRefresh}
          onMore={onMore}
          renderCard={(report) => (
            <Cardincidentreports
              report={report}
              isIndiana={state.isIndianaIRFacility}
              onOpen={(opened) => this.openSheet(opened, key === 'unclassified')}
              onClassify={mayClassify ? this.openSuperVisorAction : undefined}
            />
          )}
        />
      ),
    };
  }

  private lists() {
    return (
      <Tabs
        key={this.state.opening}
        eager
        color="#F6501C"
        navigation={this.props.navigation}
        pages={[this.unclassified(), this.classified()]}
      />
    );
  }

  override render() {
    const { tabs, rightsKnown, opened, isOpenedNew, irDetail, isIndianaIRFacility } = this.state;
    // Runs with nothing opened, too; the empty object keeps the destructuring from throwing.
    const { updatedOn: date, residentId } = opened ?? {};
    // The same rule as in page(): only reports from the unclassified list can be classified. The
    // sheet serves both lists, so it has to remember where the report came from.
    const mayClassify = isOpenedNew && this.checkPermission(APP.IRC_SUPERVISOR, TYPE.VIEW);
    return (
      <View style={styles.screen}>
        <ReportsFrame
          title="Incident Reports"
          onMenu={this.DrawerOpen}
          onNotifications={this.goToNotificationList}
          onReport={this.checkPermission(APP.IRC_ICF, TYPE.ADD) ? this.report : undefined}
          isRightsLost={rightsKnown === false}
          onRetryRights={this.getPermissions}
        >
          {tabs ? (
            <DrawingGuard draw={this.lists} fallback={<Cardforerror msg="Something went wrong" />} />
          ) : (
            <Loader />
          )}
        </ReportsFrame>
        <Incidentbottomsheet
          report={opened}
          description={irDetail?.formObj.description}
          updated={this.getDateObjectByTimeZone({ date, residentId })}
          isIndiana={isIndianaIRFacility}
          onClose={this.closeSheet}
          onInfo={this.openIRDetail}
          onClassify={mayClassify ? this.openSuperVisorAction : undefined}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: layout.screen });
