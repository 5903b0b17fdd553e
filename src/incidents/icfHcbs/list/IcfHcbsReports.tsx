/*
 * Shows the incident reports of one family, ICF or HCBS as the variant says, and leads from a
 * report's menu to its sections. A loader stands until the rights have answered or the wait is
 * over; then the list is loaded, and again whenever the right to see private reports changes.
 * Returning to the screen or a late save reloads it too, unless a filter has just done so. A
 * choice in the menu goes straight on or fetches the report's detail first, and the `menu` object
 * in the state ties that answer to the opening that asked for it.
 */
import { StyleSheet, View } from 'react-native';
import type { Callback } from '../../../base/careRoutes';
import { TYPE } from '../../../core/constants';
import { onReturn } from '../../../core/navigation/onReturn';
import { lastFirst } from '../../../core/names';
import { alertDialog, Cardforerror, DrawingGuard, layout, Loader } from '../../../core/ui';
import { PATIENCE } from '../../../core/wait';
import { ReportList } from '../../list/ReportList';
import { ReportsFrame } from '../../list/ReportsFrame';
import { API } from '../API';
import { getIncidentReportDetail, isDone, TRY_AGAIN } from '../sections';
import type { IowaReportListRow } from '../types';
import { ActionMenuModal } from './ActionMenuModal';
import { type MenuItem, menuItems, needsDetail, type Section, wayTo } from './actionMenu';
import { dayOf, IcfHcbsReportCard } from './IcfHcbsReportCard';

/** What they save can change a report's stage and classification. */
const ICF_FORMS = ['icfReportAnIncident', 'icfSupervisorAction', 'icfPCQIDPFollowUp', 'icfNursingSection'] as const;
const HCBS_FORMS = ['HCBSReportAnIncident', 'HCBSSupervisorAction', 'HCBSPCQIDPFollowUp'] as const;

/** An opening of the menu: what comes late must not end up in the next one. */
interface Menu {
  report: IowaReportListRow;
}
interface State {
  /** The rights have answered, or have taken too long: the list is there. */
  tabs: boolean;
  /**
   * The value that the list was last asked with, kept to notice when the right changes.
   */
  showPrivateReportsPermission: boolean;
  menu?: Menu;
  /**
   * The section whose detail is on its way. While it is set, further choices in the menu are
   * ignored.
   */
  loadingSection?: Section;
}

/** The reports of the ICF or HCBS programs, whatever their stage, with a menu for each. */
export default class IcfHcbsReports extends API<object, State> {
  /** The list was loaded on the way back to this screen. */
  private isFresh = false;

  override startState() {
    // Private reports start as not shown, so a list loaded before the rights arrive asks without
    // them.
    return { tabs: false, showPrivateReportsPermission: false };
  }
  override componentDidMount() {
    this.atClose(onReturn(this.props.navigation, this.returned));
    this.onLateSave(this.variant.isIcf ? ICF_FORMS : HCBS_FORMS, this.returned);
    void this.getPermissions();
    // Whichever comes first, the rights or the timeout, shows the list; `showList` ignores the
    // second. Without the timeout, rights that stay away would leave the loader standing.
    void this.rightsLoaded.then(this.showList);
    this.after(PATIENCE, this.showList);
  }
  /** The rights may come, or change, at any time. */
  override componentDidUpdate() {
    const showPrivateReportsPermission = this.checkPermission(this.variant.rights.showPrivate, TYPE.VIEW);
    // Without this exit each update would set the state again and cause the next one.
    if (showPrivateReportsPermission === this.state.showPrivateReportsPermission) return;
    // Reloading in the callback makes `reload` read the new value. Before the tabs are there
    // nothing is loaded here, as `showList` will do it.
    this.setState({ showPrivateReportsPermission }, () => this.state.tabs && this.reload());
  }

  private showList() {
    if (!this.state.tabs) this.setState({ tabs: true }, this.reload);
  }
  private reload() {
    this._onRefreshIr(false, this.state.showPrivateReportsPermission);
  }
  /**
   * Coming back from the filter calls `filtered` first, which reloads and sets `isFresh`. The
   * return then skips its own reload and clears the flag, so the next return loads again.
   */
  private returned() {
    if (this.state.tabs && !this.isFresh) this.reload();
    this.isFresh = false;
  }
  private filtered() {
    this.isFresh = true;
    this.reload();
  }
  private more() {
    void this.unClassifiedIncedentReportsApi(true, this.state.showPrivateReportsPermission);
  }

  // Ways on
  private report() {
    if (this.variant.isIcf) this.goToICFReportAnIncident();
    else this.goToHCBSReportAnIncident();
  }
  override goToFilterScreenIrList(selectedFilters: unknown, selectClasses: unknown, returnData: Callback): void {
    this.go(this.variant.filterRoute, { selectedFilters, selectClasses, returnData });
  }
  private openMenu(report: IowaReportListRow) {
    // Every opening makes a new object, even for the same report. `moveToOptionScreen` compares by
    // identity, so reopening a menu also outdates an earlier request.
    this.setState({ menu: { report }, loadingSection: undefined });
  }
  private closeMenu() {
    this.setState({ menu: undefined, loadingSection: undefined });
  }
  /**
   * Keeps the menu it started with, so that after the wait it can tell whether that opening still
   * stands.
   */
  private async moveToOptionScreen({ section }: MenuItem) {
    const { menu, loadingSection } = this.state;
    if (!menu || loadingSection) return;
    const route = this.props.route.name;
    const { report } = menu;
    if (!needsDetail(route, section)) {
      const way = wayTo(route, section, report, this.checkPermission);
      // The way is worked out before the menu closes, and the modal is told to close before the
      // next screen opens.
      this.closeMenu();
      return this.go(way.route, way.params);
    }
    this.setState({ loadingSection: section });
    const { id, documentId } = report;
    // A report without a `documentId` has no detail to ask for; it ends in the same alert as a
    // failed request.
    const detail = documentId ? await getIncidentReportDetail(this.variant, id, documentId) : undefined;
    // The menu was closed or another one opened meanwhile: leave the state alone, since it may
    // belong to the new opening.
    if (this.state.menu !== menu) return;
    this.closeMenu();
    // Somebody who has moved on to another screen gets neither an alert nor a jump.
    if (!this.props.navigation.isFocused()) return;
    if (!detail || !isDone(detail)) return alertDialog('Warning', TRY_AGAIN);
    const way = wayTo(route, section, report, this.checkPermission, detail.data);
    this.go(way.route, way.params);
  }

  private list() {
    const { state } = this;
    const { name, isIcf, rights } = this.variant;
    const rows = (state.unClassifiedIncidentReportsListDataSource ?? []) as unknown as IowaReportListRow[];
    const loading = state.showLoaderOverallUnclassifed === true;
    // A failed load counts as failed only with nothing to show; rows that are already there stay.
    const failed = state.notLoaded?.unclassified === true && rows.length === 0;
    // With no rows, ICF gives no count at all, while HCBS gives 0 once a load has ended well.
    // During loading or after a failure neither gives one.
    const isNone = rows.length === 0 && (isIcf || loading || failed);
    // The total is read from the first row, as each row carries the count of all matches; an empty
    // list has no total.
    return (
      <ReportList
        rows={rows}
        shown={isNone ? undefined : rows.length}
        total={rows[0]?.counts}
        isNarrowed={state.narrowed?.unclassified}
        onShowAll={() => void this.forgetFilter(this.reload)}
        onFilter={
          this.checkPermission(rights.filter, TYPE.VIEW)
            ? () => this.goToFilterScreenIrList([], 'unclassified', this.filtered)
            : undefined
        }
        drawnFrom={state}
        keyOf={({ id, residentId }) => `${id} ${residentId}`}
        loading={loading}
        refreshing={state.irRefreshingUnclassifed}
        loadingMore={state.isLoadingUnClassified}
        hasMore={state.hasMoreRecordsUnclassifed}
        firstRows={5}
        failed={failed}
        emptyText={`No Incident Report ${name} Found!`}
        onRefresh={this.reload}
        onMore={this.more}
        renderCard={(report) => <IcfHcbsReportCard report={report} onMenu={this.openMenu} />}
      />
    );
  }

  override render() {
    // `rightsKnown` is compared with false below, so rights that are still on their way do not
    // count as lost.
    const { tabs, rightsKnown, menu, loadingSection } = this.state;
    const { name, rights } = this.variant;
    return (
      <View style={styles.screen}>
        <ReportsFrame
          title={`Incident Reports ${name}`}
          onMenu={this.DrawerOpen}
          onNotifications={this.goToNotificationList}
          onReport={this.checkPermission(rights.report, TYPE.ADD) ? this.report : undefined}
          isRightsLost={rightsKnown === false}
          onRetryRights={this.getPermissions}
        >
          {tabs ? <DrawingGuard draw={this.list} fallback={<Cardforerror msg="Something went wrong" />} /> : <Loader />}
        </ReportsFrame>
        <ActionMenuModal
          visibleModal={menu !== undefined}
          title={menu ? lastFirst(menu.report) : ''}
          date={menu ? dayOf(menu.report.incidentDate) : ''}
          data={menuItems(this.props.route.name, this.checkPermission)}
          loading={loadingSection}
          onClose={this.closeMenu}
          callbackForMove={(item) => void this.moveToOptionScreen(item)}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: layout.screen });
