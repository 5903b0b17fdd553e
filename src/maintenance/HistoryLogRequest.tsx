/*
 * Shows the recorded history of one maintenance request as a list of cards. `open` starts the
 * inherited load, which fills `historyLogList` and ends `isLoading`; the retry buttons call it as
 * well. `render` picks between entries, loader and failure, and `entries` has each row put into
 * words by `told`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { Card, colors, Icon, layout, Loader, LoadFailed, ScreenHeader, spacing, Text, type } from '../core/ui';
import { API } from './API';
import { actorOf, hasReassignment, told } from './history';
import type { MrDetails } from './types';

/** What happened to a request, as the server recorded it. */
export default class HistoryLogRequest extends API<ScreenProps<{ mrDetails: MrDetails }>> {
  override startState() {
    return { isLoading: true };
  }
  override componentDidMount() {
    this.open();
  }
  private open() {
    void this.logRequestListApi(this.params.mrDetails.id);
  }

  /** In the time of the request's program. */
  private dateOf(date?: string): string {
    // A date that can't be converted gives an empty string, so callers can put the result straight
    // into a sentence.
    return this.getDateObjectByTimeZone({ date, ohId: this.params.mrDetails.programId }) || '';
  }

  override render() {
    // An empty array is truthy and goes to `entries`, which says "No Log Found". A failed load
    // leaves `historyLogList` undefined, and that leads to the failure text once `isLoading` is
    // false.
    const { historyLogList: history, isLoading } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="History Log"
          subtitle={`MR# ${this.params.mrDetails.id}`}
          align="left"
          left="back"
          onLeft={this.prevScreen}
        />
        {history ? (
          this.entries()
        ) : isLoading ? (
          <Loader onRetry={this.open} />
        ) : (
          <LoadFailed text="The history could not be loaded." onRetry={this.open} />
        )}
      </View>
    );
  }

  private entries() {
    const history = this.state.historyLogList ?? [];
    // Worked out over the whole history before any card is drawn, because a single entry can't
    // tell whether there was a reassignment elsewhere.
    const isReassigned = hasReassignment(history);
    if (history.length === 0) {
      return (
        <View style={styles.none}>
          <Icon name="chat-bubble-outline" size={56} color={colors.borderStrong} />
          <Text style={type.body}>No Log Found</Text>
        </View>
      );
    }
    return (
      <ScrollView contentContainerStyle={styles.page}>
        {history.map((entry, index) => {
          // `dateOf` is handed over so that dates inside the wording follow the program's time
          // like the card's own. An empty `status` or `details` gets no line.
          const { status, details } = told(entry, isReassigned, this.dateOf);
          return (
            <Card key={index}>
              <View>
                <Text style={type.bodyStrong}>{`Updated By ${actorOf(entry)}`}</Text>
                <Text style={styles.date}>{`On  ${this.dateOf(entry.createdOn)}`}</Text>
              </View>
              {Boolean(status) && <Text style={type.body}>{status}</Text>}
              {Boolean(details) && <Text style={type.body}>{details}</Text>}
            </Card>
          );
        })}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  none: { alignItems: 'center', gap: spacing.md, paddingTop: 72 },
  page: { ...layout.column, gap: spacing.md, padding: spacing.lg },
  date: { ...type.small, textAlign: 'right', color: colors.textSoft },
});
