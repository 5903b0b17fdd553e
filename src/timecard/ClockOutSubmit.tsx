/*
 * Shows the facts of one time card and sends its id to the server when the button is pressed. The
 * answer becomes a sentence in the state, and while that sentence isn't empty the message box is
 * open. Closing the box runs closeModal, which moves on after a success and frees the button. The
 * guard against double sending therefore lasts from the tap until the box is closed, not just
 * until the answer arrives.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { onBackKey } from '../core/device/backKey';
import { Button, Icon, layout, Loaderwithmsgcomponent, ScreenHeader, spacing, Text, type } from '../core/ui';
import { API } from './API';
import { CardFact, ClockOutFact, factsCard, TimeFact, UserAvatar } from './CardFacts';
import type { TimeCardRecord } from './types';

interface State {
  isSubmitting: boolean;
  /** How it ended, in words. */
  result: string;
  /**
   * Stays false without an answer too. It picks the look of the message box and decides where
   * closing it leads.
   */
  isSubmitted: boolean;
}

/** Submits the time card that a clock-out has closed. Every way out leads to the dashboard. */
export default class ClockOutSubmit extends API<ScreenProps<{ clockOutDetail: TimeCardRecord }>, State> {
  /** The next drawing shows the button busy; until then this keeps a second tap away. */
  private isSent = false;

  override startState() {
    return { isSubmitting: false, result: '', isSubmitted: false };
  }

  /**
   * What onBackKey returns is handed to atClose, so the key handler lasts no longer than the
   * screen.
   */
  override componentDidMount() {
    this.atClose(onBackKey(this.toDashboard));
  }

  toDashboard(): void {
    this.go('DashboardScreen');
  }

  async submit(): Promise<void> {
    if (this.isSent) return;
    this.isSent = true;
    this.setState({ isSubmitting: true });
    const answer = await this.clockOutStaffSubmit(this.params.clockOutDetail.id);
    // A missing answer gives undefined here and counts as a failure, as does any status other than
    // the number 200.
    const isSubmitted = answer?.status === 200;
    // Once the screen is closed its message box can't be seen, so a refusal goes through
    // showFailure.
    if (this.isClosed && answer && !isSubmitted) this.showFailure('The time card was not submitted.');
    // isSubmitting stays true, which keeps the button busy behind the box until closeModal resets
    // it.
    this.setState({ isSubmitted, result: isSubmitted ? 'Submit Successful.' : 'Something went wrong!' });
  }
  /** Leads on after a success; after a failure it can be tried again. */
  closeModal(): void {
    if (this.state.isSubmitted) this.toDashboard();
    // Has to be freed along with isSubmitting: if it stayed set, submit would return at once and a
    // second try would do nothing.
    this.isSent = false;
    this.setState({ isSubmitting: false, result: '' });
  }

  override render() {
    const card = this.params.clockOutDetail;
    const { isSubmitting, isSubmitted, result } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader left="drawer" title="Clock Out" />
        <ScrollView contentContainerStyle={styles.page}>
          <UserAvatar />
          <View style={styles.place}>
            <Icon name="location-on" size={22} />
            <Text style={styles.address}>{card.clockOutAddress}</Text>
          </View>
          <View style={factsCard}>
            <TimeFact title="Clock In" time={card.clockInDate} />
            <ClockOutFact card={card} />
            <CardFact icon="edit" title="Program">
              {card.programTitle}
            </CardFact>
            <CardFact icon="briefcase" title="Job Code">
              {card.jobCodeTitle}
            </CardFact>
            <CardFact icon="clock-o" title="Duration">
              {card.totalTime}
            </CardFact>
          </View>
          <Button title="Submit" loading={isSubmitting} onPress={this.submit} />
        </ScrollView>
        <Loaderwithmsgcomponent
          showLoaderOverall={result !== ''}
          checkinMsg={result}
          errorMsg={!isSubmitted}
          closeLoader={this.closeModal}
          closeLoaderSuccess={this.closeModal}
        />
      </View>
    );
  }
}

/**
 * flexShrink lets a long address wrap beside the icon where it would otherwise run past the edge.
 */
const styles = StyleSheet.create({
  page: { ...layout.column, gap: spacing.lg, padding: spacing.lg },
  place: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  address: { ...type.body, flexShrink: 1 },
});
