/*
 * Shows the calls page by page under the stored filter, with ways to add, filter, open or act on
 * one. Refreshing and scrolling on both end in loadCalls, which reads the filter, asks for a page
 * and hands the rows to showPage to put into state. The list starts over on mounting, on return to
 * the screen, after a late save elsewhere and after a delete. The menu and the rights come from
 * the classes it extends, and the rights are passed on to the screens it opens.
 */
import { View } from 'react-native';
import { countedPage } from '../base/rows';
import type { ScreenProps } from '../base/screenBase';
import { onReturn } from '../core/navigation/onReturn';
import { getOnCallLogFilters } from '../core/onCallLog/filters';
import { colors, Icon, IconButton, IonIcon, layout, ScreenHeader } from '../core/ui';
import { CallMenu } from './CallMenu';
import { isNarrowed, listQuery, PAGE_SIZE } from './listQuery';
import { OnCallLogList } from './OnCallLogList';
import { ON_CALL_LOG_API } from './requests';
import type { OnCallLogRecord, OnCallLogRow } from './types';

interface State {
  calls: OnCallLogRow[];
  /** The last page that came. */
  callsPage: number;
  /**
   * A guess from the size of the last page, not a count from the server.
   */
  hasMoreCalls: boolean;
  callsLoading: boolean;
  isFiltered: boolean;
  /** Whose calls alone are asked for. */
  person?: string;
}

/**
 * Tells showPage which state keys to write. They are plain strings, so renaming a key in State
 * means renaming it here too.
 */
const CALLS = { rows: 'calls', place: 'callsPage', more: 'hasMoreCalls', busy: ['callsLoading'] };

/** The calls that came in out of hours. Its filter is stored, and lasts until another one is. */
export default class OnCallLog extends CallMenu<ScreenProps, State> {
  override startState() {
    // Loading is true from the start, so the first render does not pass for an empty list and
    // loadMore does nothing before the first page is in.
    return { calls: [], callsPage: 0, hasMoreCalls: false, callsLoading: true, isFiltered: false };
  }
  override componentDidMount() {
    // Starts loading the rights and sets rightsOrTime, which openMenu and openCall wait for.
    super.componentDidMount();
    this.refresh();
    this.atClose(onReturn(this.props.navigation, this.refresh));
    this.onLateSave(['AddOrEditOnCallLog', 'OnCallLogDetail'], this.refresh);
  }

  refresh() {
    // Empties the list at once, so rows of the former filter do not stand under the new one while
    // it loads.
    this.setState({ calls: [], hasMoreCalls: false });
    void this.loadCalls(0);
  }
  loadMore() {
    // Reaching the end can be reported repeatedly; without this check the same page would be asked
    // for again. With page 2 as the last that came, it asks for 3.
    if (!this.state.callsLoading) void this.loadCalls(this.state.callsPage + 1);
  }
  /** A reload never waits for another: the newest answer counts. */
  private async loadCalls(page: number) {
    // Starting a load makes the earlier one unwanted. Its answer then becomes undefined in ask,
    // countedPage finds nothing, and the method ends without touching the rows.
    const isWanted = this.startLoad('calls');
    this.setState({ callsLoading: true });
    // Read again for each load, so a filter stored on another screen takes effect on the next
    // refresh.
    const filter = await getOnCallLogFilters();
    // Set before the calls arrive, and cleared when the filter names nobody.
    this.setState({ person: filter?.individuals?.[0]?.residentName });
    const found = await countedPage<OnCallLogRow>({
      shown: page > 0 ? this.state.calls : [],
      place: page,
      step: 1,
      size: PAGE_SIZE,
      countOf: ({ count }) => count,
      keyOf: ({ id }) => id,
      ask: async (place) => {
        const { status, data } = await ON_CALL_LOG_API.getOnCallLogList(listQuery(place, filter));
        // Any status but 200 is passed on as 0, so that only a 200 can count as a page.
        return isWanted() ? { status: status === 200 ? status : 0, body: data } : undefined;
      },
    });
    if (!found) return;
    const { page: rows, place } = found;
    // A full page is taken to mean there are more, so a total that exactly fills its pages costs
    // one further request. The place stored is the one countedPage ends at, not the page asked
    // for.
    this.showPage<OnCallLogRow>(CALLS, rows, {
      next: page > 0,
      place,
      more: rows?.length === PAGE_SIZE,
      keyOf: ({ id }) => id,
      also: { isFiltered: isNarrowed(listQuery(0, filter)) },
      // Only a failed further page is announced from here; for page 0 this does nothing.
      lost: () => page > 0 && this.showFailure(),
    });
  }

  add() {
    this.go('AddOrEditOnCallLog', { OCLPermissions: this.knownPermissions });
  }
  openFilter() {
    this.go('OnCallLogFilter');
  }
  protected afterDelete() {
    this.refresh();
  }
  /**
   * Waits so that the rights can be handed on. If they take too long, knownPermissions is
   * undefined and the next screen asks for them itself. The focus is checked after the wait, as
   * the person may have gone elsewhere meanwhile.
   */
  async openCall({ id }: OnCallLogRecord) {
    await this.rightsOrTime;
    if (!this.props.navigation.isFocused()) return;
    this.go('OnCallLogDetail', { id, OCLPermissions: this.knownPermissions });
  }

  override render() {
    const name = this.logName;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title={name}
          subtitle={this.state.person}
          left="back"
          onLeft={this.prevScreen}
          right={
            <>
              {this.permissions.addOnCallLogsPermission && (
                <IconButton label={`Add ${name}`} onPress={this.add}>
                  <Icon name="add" size={28} color={colors.accent} />
                </IconButton>
              )}
              <IconButton label="Open Filters" onPress={this.openFilter}>
                <IonIcon name="options" size={24} color={colors.text} />
              </IconButton>
            </>
          }
        />
        <OnCallLogList
          name={name}
          rows={this.state.calls}
          isLoading={this.state.callsLoading}
          hasMore={this.state.hasMoreCalls}
          isKnown={this.state.nodataShow === true}
          isFiltered={this.state.isFiltered}
          onRefresh={this.refresh}
          onMore={this.loadMore}
          onOpen={this.openCall}
          onMenu={this.openMenu}
        />
      </View>
    );
  }
}
