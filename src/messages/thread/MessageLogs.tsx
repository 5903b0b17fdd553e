/*
 * Lists what was logged for one thread, each entry with its date. Mounting and the retry both go
 * through `open`, which starts the request; the outcome is read back from `historyLogList` and
 * `logListIsLoading` in the state.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { colors, layout, PagedList, radius, ScreenHeader, spacing, Text, type } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { ThreadLog } from '../types';

/** Who was added to a thread and taken out of it. */
export default class MessageLogs extends API<ScreenProps<{ threadId?: Id }>> {
  override componentDidMount() {
    this.open();
  }
  open() {
    // Not awaited: the screen draws at once and follows the state.
    void this.logListApi(this.params.threadId ?? 0);
  }

  /**
   * `accessible` joins text and date, so a screen reader reads an entry in one go.
   */
  renderLog({ Details, PostedDate }: ThreadLog) {
    return (
      <View accessible style={styles.entry}>
        <Text style={type.body}>{Details}</Text>
        <Text style={styles.date}>On {this.postedOn({ PostedDate })}</Text>
      </View>
    );
  }

  override render() {
    // True until the state says otherwise, so the first drawing shows loading and not "No Log
    // Found". Only undefined takes the default; a false stays false.
    const { historyLogList, logListIsLoading = true } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader align="left" left="back" onLeft={this.prevScreen} title="Full message Log" />
        <PagedList
          drawnFrom={this.state}
          rows={historyLogList}
          keyOf={this._keyExtractor}
          renderRow={this.renderLog}
          loading={logListIsLoading}
          empty={{
            icon: 'insert-comment',
            text: 'No Log Found',
            isKnown: historyLogList !== undefined,
            onRetry: this.open,
          }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  entry: {
    gap: spacing.xs,
    marginHorizontal: spacing.md,
    marginTop: spacing.sm,
    padding: spacing.md,
    borderRadius: radius.sm,
    backgroundColor: colors.surface,
  },
  date: { ...type.small, alignSelf: 'flex-end', fontStyle: 'italic', color: colors.textSoft },
});
