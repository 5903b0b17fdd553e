/*
 * Shows the follow-ups of one alert as pages and lets the user add or delete one. open() loads
 * them on mounting, on each return to the screen, from the retry buttons and when the form calls
 * it. The answer arrives in the state as a list and two flags, and content() chooses from these
 * what to draw. The form gets the alert's id and open() itself, so that it can have the list
 * loaded after a save.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { onReturn } from '../../core/navigation/onReturn';
import {
  Button,
  Card,
  colors,
  Fact,
  Icon,
  layout,
  Loader,
  LoadFailed,
  Pager,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { FollowUpTask } from '../types';
import { followUpDue, followUpStatus } from './followUp';

/** What colleagues were asked to do about an alert, one card a page. */
export default class AddFollowUpslist extends API<ScreenProps<{ notiId?: Id }>> {
  /**
   * notiId carries the alert's id here, and add() passes it on as ucId. Without it the id is ''.
   */
  private alertId = this.params.notiId ?? '';

  override componentDidMount() {
    this.open();
    // Coming back from the form loads the list again, which is how a new follow-up gets its page.
    this.atClose(onReturn(this.props.navigation, this.open));
  }
  open() {
    void this.getAlertfollowUps(this.alertId);
  }
  add() {
    // returnApi is for a save that ends while the form isn't in front: the form then calls it
    // instead of navigating.
    this.go('Addfollowup', { ucId: this.alertId, returnApi: this.open });
  }

  followUpdata(followUp: FollowUpTask) {
    // Told from here, as it changes with time alone: the card would remember it.
    const status = followUpStatus(followUp.createdOn);
    return <FollowUpCard followUp={followUp} status={status} onDelete={this.deleteFollowUp} />;
  }

  override render() {
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Follow Ups"
          align="left"
          left="back"
          onLeft={this.prevScreen}
          right={{ title: 'Add Follow Up', onPress: this.add }}
        />
        {this.content()}
      </View>
    );
  }
  /**
   * Rows win over both flags, so cards already loaded stay on view during a reload for as long as
   * the state holds them. Without rows the order is loading, failure, then "No Record Found".
   */
  private content() {
    const { followuplists = [], nodataShowFollowups, followUpsLoading } = this.state;
    if (followuplists.length > 0) {
      return (
        <Pager
          items={followuplists as FollowUpTask[]}
          keyOf={({ service_Id }) => String(service_Id)}
          renderPage={this.followUpdata}
          style={styles.pager}
        />
      );
    }
    if (followUpsLoading) return <Loader onRetry={this.open} />;
    // An empty list alone doesn't prove that there are no follow-ups. Only nodataShowFollowups
    // says so; without it, and with no load under way, the load counts as failed.
    if (!nodataShowFollowups) return <LoadFailed onRetry={this.open} />;
    return (
      <View style={styles.none}>
        <Icon name="warning" size={56} color={colors.borderStrong} />
        <Text style={type.body}>No Record Found</Text>
      </View>
    );
  }
}

interface CardProps {
  followUp: FollowUpTask;
  status: string;
  onDelete: (id: Id, title: string) => void;
}

/**
 * Draws one follow-up from its props alone. Delete passes on service_Id, the same id that keys the
 * page, together with the title.
 */
function FollowUpCard({ followUp, status, onDelete }: CardProps) {
  // Staff named A and B read "A, B"; no serviceStaff gives ''.
  const staff = (followUp.serviceStaff ?? []).map(({ staffName }) => staffName).join(', ');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card>
        <View accessible accessibilityLabel={`Status is ${status}`} style={styles.status}>
          <Text style={type.bodyStrong}>Status</Text>
          <Text style={[type.bodyStrong, { color: status === 'New' ? colors.success : colors.danger }]}>{status}</Text>
        </View>
        <Fact title="Title" label={`Title is ${followUp.title}`}>
          {followUp.title}
        </Fact>
        <Fact title="Description" label={`Description is ${followUp.description}`}>
          {followUp.description}
        </Fact>
        <Fact title="Due Date">{followUpDue(followUp)}</Fact>
        <Fact title="Assigned To" label={`Assigned to ${staff}`}>
          {staff}
        </Fact>
        <Button
          title="Delete"
          onPress={() => onDelete(followUp.service_Id, followUp.title)}
          buttonStyle={{ backgroundColor: colors.danger }}
        />
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pager: { ...layout.column, flex: 1 },
  page: { padding: spacing.lg },
  status: { flexDirection: 'row', justifyContent: 'space-between' },
  none: { alignItems: 'center', gap: spacing.md, paddingTop: 72 },
});
