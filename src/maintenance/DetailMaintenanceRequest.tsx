/*
 * Shows one maintenance request with its facts, and leads to its status changes, review, history,
 * assignment, attachments and comments. The request is loaded by the `mrId` in the params and kept
 * in `mrDetails`, from which the whole page is drawn. It is fetched again when the person returns
 * to the screen, after a late save of a request form, and when the app comes to the front. What
 * the buttons offer depends on the request's status and on the person's permissions.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { REQUEST_FORMS } from './Requests';
import type { ScreenProps } from '../base/screenBase';
import { APP, TYPE } from '../core/constants';
import { onAppFront } from '../core/device/appFront';
import { lastFirst } from '../core/names';
import { onReturn } from '../core/navigation/onReturn';
import {
  alertDialog,
  BottomArea,
  Button,
  Card,
  colors,
  DrawingGuard,
  Fact,
  Icon,
  layout,
  Loadercomponent,
  LoadFailed,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../core/ui';
import type { Id } from '../core/userInfo';
import { API } from './API';
import { statusOptions } from './menu';
import { APPROVED, priorityText, shownDay, shownMoment } from './status';
import { StatusBadge } from './StatusBadge';
import type { MrDetails } from './types';

/** One request, and what can be done about it. */
export default class DetailMaintenanceRequest extends API<ScreenProps<{ mrId?: Id }>> {
  /**
   * Without this flag the first draw, which has no request yet, would show the failure text before
   * the load had begun.
   */
  override startState() {
    return { showLoaderOverallRequests: true };
  }
  /**
   * Permissions and request load side by side, neither waiting for the other. What `onReturn` and
   * `onAppFront` give back goes to `atClose`, so that it is dealt with when the screen closes.
   */
  override componentDidMount() {
    void this.getPermissions();
    this._onRefreshMr();
    this.atClose(onReturn(this.props.navigation, this._onRefreshMr));
    this.onLateSave(REQUEST_FORMS, this._onRefreshMr);
    this.atClose(onAppFront(this.lookAgain));
  }
  /**
   * Serves the first load, the return to the screen, a late save and the retry button. A missing
   * `mrId` is passed on as an empty string.
   */
  override _onRefreshMr(): void {
    void this.getMrDetail(this.params.mrId ?? '');
  }

  /** Colleagues may have gone on with it while the phone was put away. What is shown stays until the answer is there. */
  private async lookAgain(): Promise<void> {
    // With nothing on the page there is nothing to renew: the first load is still running, or its
    // failure already offers a retry.
    if (!this.state.mrDetails) return;
    // Taken before the request goes out. If another load named 'request' starts meanwhile,
    // `isWanted` turns false and this older answer is dropped instead of covering the newer one.
    const isWanted = this.startLoad('request');
    const mrDetails = await this.readRequest(this.params.mrId ?? '');
    // A missing answer is passed over without a message, and the page keeps what it had.
    if (mrDetails && isWanted()) this.setState({ mrDetails });
  }

  /**
   * The choices are worked out at each press from the request and what the person is allowed to do
   * with it; `offerActions` then presents them and takes it from there.
   */
  async onOptionSelect(request: MrDetails): Promise<void> {
    await this.offerActions(statusOptions(request, this.allowed(request)), request);
  }
  protected override reviewed() {
    alertDialog('Success', 'Marked reviewed successfully', [{ text: 'Done' }], { cancelable: true });
  }

  /**
   * A loaded request comes before the loader, so a refresh doesn't blank the page. Without one,
   * the flag decides between the loader and the failure text with its retry. `page` is handed to
   * `DrawingGuard` as a function, so it runs when the guard calls it, not as part of this render.
   */
  override render() {
    const { mrDetails, showLoaderOverallRequests } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Details"
          subtitle={this.params.mrId ? `MR# ${this.params.mrId}` : undefined}
          align="left"
          left="back"
          onLeft={this.prevScreen}
        />
        {mrDetails ? (
          <DrawingGuard draw={() => this.page(mrDetails)} fallback={null} />
        ) : showLoaderOverallRequests ? (
          <Loadercomponent showLoaderOverall />
        ) : (
          <LoadFailed text="The request could not be loaded." onRetry={this._onRefreshMr} />
        )}
      </View>
    );
  }

  /**
   * Takes the request as an argument, so it never has to deal with a missing one. "Mark As
   * Reviewed" needs a status other than 1 and the review permission, "Change Status" is left out
   * for an archived request, and the lock box code is drawn only for those with edit permission on
   * it.
   */
  private page(request: MrDetails) {
    // Converted with the program's id, so the time shown belongs to the program. Without a usable
    // date the last line of the page simply ends after "on".
    const changed = this.getDateObjectByTimeZone({ date: request.updatedOn, ohId: request.programId });
    return (
      <>
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.buttons}>
            {request.status !== 1 && this.checkPermission(APP.MAINTENANCE_REQUEST_REVIEW, TYPE.ADD) && (
              <Button
                type="outline"
                title="Mark As Reviewed"
                onPress={() => this.markAsReviewedConfirm(request.id)}
                containerStyle={styles.button}
              />
            )}
            <Button
              type="outline"
              title="History log"
              onPress={() => this.goToLogHistory(request)}
              containerStyle={styles.button}
            />
          </View>
          <Card>
            <Fact title="Status">
              <View style={styles.status}>
                <StatusBadge request={request} />
                {!request.isArchived && (
                  <Button title="Change Status" onPress={() => void this.onOptionSelect(request)} />
                )}
              </View>
            </Fact>
            <Fact title="Description">{request.description}</Fact>
            <Fact title="Area">{request.area}</Fact>
            <Fact title="Priority">{priorityText(request.priority)}</Fact>
            <Fact title="Request Type">{request.requestTypeName}</Fact>
            {this.checkPermission(APP.MAINTENANCE_REQUEST_LOCKBOXCODE, TYPE.EDIT) && (
              <Fact title="Lock Box Code">{request.lockBoxCode}</Fact>
            )}
            <Fact title="Request Number">{request.requestNumber}</Fact>
            <Fact title="Request Date / Time">{shownMoment(request.requestedDate)}</Fact>
            <Fact title="Needed By">{shownDay(request.neededDate)}</Fact>
          </Card>
          <Card>
            <Fact title="Program/Site">{request.title}</Fact>
            <Fact title="Program/Site Address">{request.address}</Fact>
            <Fact title="Phone">{request.phone}</Fact>
            <Fact title="Requested by">
              {lastFirst({ lastName: request.reqLastName, firstName: request.reqFirstName })}
            </Fact>
            <Fact title="Point of Contact">
              {Boolean(request.requestorMobile) && (
                <View style={styles.phone}>
                  <Icon name="phone" size={20} color={colors.textSoft} />
                  <Text style={type.body}>{request.requestorMobile}</Text>
                </View>
              )}
            </Fact>
          </Card>
          <Text style={type.small}>{`Last updated by ${lastFirst(request)} on ${changed || ''}`}</Text>
        </ScrollView>
        <BottomArea>
          <View style={styles.buttons}>
            {this.assignButton(request)}
            <Button
              type="outline"
              title="Attachment"
              onPress={() => this.goToAttacmentMaintenanceRequest(request)}
              containerStyle={styles.button}
            />
            <Button
              type="outline"
              title="Comments"
              onPress={() => this.goToCommentsRequest(request)}
              containerStyle={styles.button}
            />
          </View>
        </BottomArea>
      </>
    );
  }

  /** Who does the work is for everybody to see; giving it out is not. */
  private assignButton(request: MrDetails) {
    // `objService` must be an array here, even if empty; an entry in it means that somebody has
    // the work.
    const isAssigned = request.objService.length > 0;
    // Any status other than `APPROVED` gives no button, even with entries in `objService`. For an
    // approved request with two entries everybody gets the button, and with none only those who
    // may assign.
    if (request.status !== APPROVED || !(isAssigned || this.allowed().assign)) return null;
    // Existing assignments open their details, otherwise the form for a new one. The chosen method
    // is called as a plain function below, so it must already be bound to the instance.
    const open = isAssigned ? this.goToAssignDetailMaintenanceRequest : this.goToAddAssignRequests;
    return <Button title="Assign" onPress={() => open(request)} containerStyle={styles.button} />;
  }
}

/**
 * `status` has a minimum height so that its row doesn't shrink when an archived request has no
 * button beside the badge.
 */
const styles = StyleSheet.create({
  phone: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  page: { ...layout.column, gap: spacing.md, padding: spacing.lg },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: { flexGrow: 1 },
  status: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
