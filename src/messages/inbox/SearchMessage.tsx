/*
 * Looks up typed words in the user's conversations and lists the hits; a tap on a hit opens its
 * conversation. The text starts from the route's parameters, and a first search runs on mount
 * without waiting for a submit. Typing only changes the state, which a search then reads when it
 * is submitted or retried. An answer is kept only while no newer search has begun.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { colors, layout, PagedList, radius, ScreenHeader, SearchLine, spacing, Text, type } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { SearchHit } from '../types';

interface State {
  messageSearch: string;
  /** Missing when the search failed. */
  hits?: SearchHit[];
  isSearching: boolean;
}

/** Finds words in one's conversations. */
export default class SearchMessage extends API<
  ScreenProps<{ searchText?: string; allThreads?: { ThreadId: Id }[] }>,
  State
> {
  override startState() {
    return { messageSearch: this.params.searchText ?? '', isSearching: true };
  }
  override componentDidMount() {
    void this.search();
  }

  type(messageSearch: string) {
    this.setState({ messageSearch });
  }
  async search() {
    const isNewest = this.startLoad('search');
    // An empty list, not undefined: undefined is how a failed search is told to the list below,
    // through isKnown.
    this.setState({ hits: [], isSearching: true });
    const hits = await this.searchMessageApi(this.state.messageSearch, this.params.allThreads ?? []);
    // An older, slower search must neither overwrite newer hits nor end the loading of the newer
    // one.
    if (isNewest()) this.setState({ hits, isSearching: false });
  }

  /**
   * The hit's th_id becomes the ThreadId of the detail screen. Only the first entry of text is
   * drawn; when there is none, the fixed wording keeps the row readable and tappable.
   */
  displayData({ fields: { th_id: ThreadId, text } }: SearchHit) {
    return (
      <Pressable
        accessibilityRole="button"
        onPress={() => this.goToMessageDetail({ ThreadId })}
        style={({ pressed }) => [styles.hit, pressed && styles.pressed]}
      >
        <Text style={type.body}>{text?.[0] ?? 'Open the conversation'}</Text>
      </Pressable>
    );
  }

  override render() {
    const { messageSearch, hits, isSearching } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader left="back" onLeft={this.prevScreen} title="Message Search" />
        <View style={layout.column}>
          <SearchLine
            value={messageSearch}
            placeholder="Search Messages"
            needsText
            onChangeText={this.type}
            onSubmit={this.search}
          />
        </View>
        <PagedList
          drawnFrom={this.state}
          rows={hits}
          keyOf={this._keyExtractor}
          renderRow={this.displayData}
          firstRows={5}
          loading={isSearching}
          empty={{
            icon: 'warning',
            text: "We couldn't found anything.",
            isKnown: hits !== undefined,
            onRetry: this.search,
          }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  hit: {
    marginHorizontal: spacing.md,
    marginTop: spacing.sm,
    padding: spacing.lg,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
  pressed: { backgroundColor: colors.accentSoft },
});
