/*
 * Shows the assignment of a request and leads to the form that changes it. Mounting asks for the
 * permissions, the request and, where there is a task, its assignment; the answers arrive through
 * state, from which render chooses the failure notice, the page or the loader. The same refresh is
 * registered for a return to this screen and for late saves of the request forms, so that the page
 * follows what was changed there.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { REQUEST_FORMS } from '../Requests';
import type { ScreenProps } from '../../base/screenBase';
import { tidyText } from '../../core/names';
import { onReturn } from '../../core/navigation/onReturn';
import {
  Button,
  Card,
  DrawingGuard,
  Fact,
  layout,
  Loadercomponent,
  LoadFailed,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../../core/ui';
import { API } from '../API';
import { assigneeNames } from '../assignment';
import { shownMoment } from '../status';
import type { Assignment, MrDetails } from '../types';

/** Who does the work on a request, and until when. */
export default class AssignDetailMaintenanceRequest extends API<ScreenProps<{ mrDetails: MrDetails }>> {
  override startState() {
    // Starts as loading: with no request in state yet, a false here would make render show the
    // failure notice first.
    return { showLoaderOverallRequests: true };
  }
  override componentDidMount() {
    void this.getPermissions();
    this._onRefreshMr();
    this.atClose(onReturn(this.props.navigation, this._onRefreshMr));
    this.onLateSave(REQUEST_FORMS, this._onRefreshMr);
  }
  /** Both are needed to change it. */
  override _onRefreshMr(): void {
    const { id, objService } = this.params.mrDetails;
    // The id of the first service is the task id. A request without one has no assignment to read,
    // so only the request itself is loaded.
    const taskId = objService?.[0]?.service_Id;
    if (taskId) void this.getAssignDetail(taskId);
    void this.getMrDetail(id);
  }

  override render() {
    const { mrDetails: request, assginDetails: assignment, isAssignmentLost, showLoaderOverallRequests } = this.state;
    // Tells a request that has no task from one whose assignment is still on its way: the first
    // gets its page at once, the second keeps the loader until the assignment is there.
    const isAssigned = Boolean(request?.objService[0]?.service_Id);
    // A missing request counts as lost only once loading has ended. A lost assignment counts at
    // once, even if the request did arrive.
    const isLost = isAssignmentLost || (!request && !showLoaderOverallRequests);
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Assignment Details"
          subtitle={`MR# ${this.params.mrDetails.id}`}
          align="left"
          left="back"
          onLeft={this.prevScreen}
        />
        {isLost ? (
          <LoadFailed text="The assignment could not be loaded." onRetry={this._onRefreshMr} />
        ) : request && (assignment || !isAssigned) ? (
          <DrawingGuard draw={() => this.page(request, assignment)} fallback={null} />
        ) : (
          <Loadercomponent showLoaderOverall />
        )}
      </View>
    );
  }

  /**
   * Without an assignment the page holds the edit button at most, and that only for those who may
   * assign.
   */
  private page(request: MrDetails, assignment?: Assignment) {
    const changed = assignment && this.getDateObjectByTimeZone({ date: assignment.updatedOn, ohId: request.programId });
    return (
      <ScrollView contentContainerStyle={styles.page}>
        {this.allowed().assign && (
          <Button
            title="Edit Assignment"
            onPress={() => this.goToEditAssignRequests(request, assignment)}
            containerStyle={styles.edit}
          />
        )}
        {assignment && (
          <>
            <Card>
              <Fact title="Assign To">{assigneeNames(assignment)}</Fact>
              <Fact title="Reason For Delay">{request.reasonForDelay}</Fact>
              <Fact title="Due Date">{shownMoment(assignment.schedule?.[0]?.dueDate)}</Fact>
              <Fact title="Scheduled Date">{shownMoment(request.scheduleDate)}</Fact>
            </Card>
            <Text style={type.small}>{`Last updated by ${tidyText(assignment.updateByName)} on ${changed || ''}`}</Text>
          </>
        )}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...layout.column, gap: spacing.md, padding: spacing.lg },
  edit: { alignSelf: 'flex-end' },
});
