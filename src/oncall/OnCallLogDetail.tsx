/*
 * Shows one call with its facts, files and follow-ups, and offers the actions of the menu it
 * inherits. Mounting, pulling down, retrying, returning to the screen and a late save from one of
 * three forms all load the call. Each of these except mounting also raises a counter that is
 * passed to the files and follow-ups, so that they reload along with it. After a deletion the
 * screen goes back or, if it is already closed, tells the list.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { onReturn } from '../core/navigation/onReturn';
import type { Id } from '../core/userInfo';
import { Card, layout, Loader, LoadFailed, ScreenHeader, spacing } from '../core/ui';
import { RefreshScrollView } from '../core/ui/lists/RefreshScrollView';
import { Attachments } from './attachments/Attachments';
import { CallFacts, LastUpdate } from './CallFacts';
import { CallMenu } from './CallMenu';
import { FollowUpList } from './followups/FollowUpList';
import { ListingCard } from './ListingCard';
import { ON_CALL_LOG_API } from './requests';
import type { CoreTask, OCLPermissions, OnCallLogRecord } from './types';

interface Params {
  id: Id;
  /** Left out while they are not known. */
  OCLPermissions?: OCLPermissions;
}
interface State {
  call?: OnCallLogRecord;
  isLoading: boolean;
  /** Counts the times at which all was asked for: files and follow-ups are loaded anew with it. */
  round: number;
}

/** One call in full, with its files and what is still to be done about it. */
export default class OnCallLogDetail extends CallMenu<ScreenProps<Params>, State> {
  override startState() {
    return { isLoading: true, round: 0 };
  }
  override componentDidMount() {
    // Has to stay: without it, this override would skip what the base classes do on mounting.
    super.componentDidMount();
    void this.loadCall();
    // What onReturn hands back goes to atClose, so that the listening ends with the screen.
    this.atClose(onReturn(this.props.navigation, this.refresh));
    this.onLateSave(['AddOrEditOnCallLog', 'AddOCLFollowUp', 'FollowUpComplete'], this.refresh);
  }

  refresh() {
    // Counts from the latest state, so two refreshes in a row take round from 0 to 2 and neither
    // is lost.
    this.setState(({ round }) => ({ round: round + 1 }));
    void this.loadCall();
  }
  /** What is shown stays until the new answer is there: a file may be on its way. */
  private async loadCall() {
    const isWanted = this.startLoad('call');
    this.setState({ isLoading: true });
    const { status, data } = await ON_CALL_LOG_API.getOnCallLogDetail(this.params.id);
    if (!isWanted()) return;
    // The call comes as the first entry of a list. An empty list leaves it undefined, which counts
    // as a failure even with status 200.
    const call = status === 200 && Array.isArray(data) ? data[0] : undefined;
    this.setState((before) => ({ call: call ?? before.call, isLoading: false }));
    // If no call was ever loaded, content() shows the failure in place of the page. The message is
    // for a page that still shows the older call.
    if (!call && this.state.call) this.showFailure();
  }
  protected afterDelete() {
    // The list was there again before the call was gone.
    if (this.isClosed) return this.tellList();
    // Going back waits until this screen is in front, so that it doesn't take away one opened
    // above it.
    this.whenInFront(this.prevScreen);
  }
  addFollowUp(tasks: readonly CoreTask[]) {
    const known = tasks.map(({ service_Id }) => service_Id);
    this.go('AddOCLFollowUp', { data: this.params.id, known });
  }
  completeFollowUp(data: CoreTask) {
    this.go('FollowUpComplete', { data, callId: this.params.id });
  }
  openThisMenu() {
    if (this.state.call) void this.openMenu(this.state.call);
  }

  override render() {
    return (
      <View style={layout.screen}>
        <ScreenHeader title={`${this.logName} Detail`} left="back" onLeft={this.prevScreen} />
        {this.content()}
      </View>
    );
  }
  private content() {
    const { call, isLoading, round } = this.state;
    // Only without a call does isLoading decide between loader and failure. With one, the page
    // stays and isLoading just drives the refresh sign.
    if (!call) {
      return isLoading ? (
        <Loader />
      ) : (
        <LoadFailed text={`The ${this.logName} could not be loaded.`} onRetry={this.refresh} />
      );
    }
    return (
      <RefreshScrollView refreshing={isLoading} onRefresh={this.refresh} contentContainerStyle={styles.page}>
        <Card>
          <ListingCard data={call} onMenu={this.openThisMenu} />
          <CallFacts call={call} people={this.resLabel(0)} />
        </Card>
        {this.permissions.viewAttachment && (
          <Attachments data={call} OCLPermissions={this.permissions} round={round} onSessionEnd={this.toldOfEnd} />
        )}
        <FollowUpList id={call.id} round={round} onAdd={this.addFollowUp} onComplete={this.completeFollowUp} />
        <LastUpdate call={call} />
      </RefreshScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...layout.column, gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xxl },
});
