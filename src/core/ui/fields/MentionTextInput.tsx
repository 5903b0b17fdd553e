import { useCallback, useEffect, useRef, useState } from 'react';
import {
  FlatList,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { Id } from '../../userInfo';
import { completeMention, keywordAt, mentionedItems, type Mentionable, suggestions } from './mentions';
import { Text } from '../basics/Text';
import { colors, fonts, layout, shadows, spacing, touchTarget } from '../theme/tokens';

export interface MentionTextInputProps<Item extends Mentionable> {
  value?: string;
  /** Gives the people to mention, or an answer that holds them. A new function is asked again. */
  fetchMentionList?: () => unknown;
  /** The list is the `data` of what was fetched. */
  isAxios?: boolean;
  /** Who is offered for what is typed behind the "@"; whose name holds it when not given. */
  search?: (items: readonly Item[], keyword: string) => readonly Item[];
  onChangeText?: (text: string) => void;
  /** After each change: the text, the suggestion that was tapped if one was, and everyone whom the text mentions. */
  onMentionSelect?: (text: string, tapped: Id | null, ids: Id[], items: Item[]) => void;
  placeholder?: string;
  accessibilityLabel?: string;
  numberOfLines?: number;
  maxLength?: number;
  editable?: boolean;
  /** What lies above the box gives way to it. */
  atFoot?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** The focus leaves the box before a tap on a name counts. */
const LEAVING = 250;

/** A box for notes in which "@" offers names. */
export function MentionTextInput<Item extends Mentionable>(props: MentionTextInputProps<Item>) {
  const {
    value = '',
    fetchMentionList,
    isAxios = false,
    onChangeText,
    onMentionSelect,
    placeholder = 'Type here...',
    search = (all, keyword) => suggestions(keyword, all),
    atFoot = false,
  } = props;
  const { items, askAgain } = useMentionList<Item>(fetchMentionList, isAxios);
  const input = useRef<TextInput>(null);
  const [written, setWritten] = useState({ text: value, cursor: value.length, from: value });
  const [moveTo, setMoveTo] = useState<number>();

  if (value !== written.from)
    setWritten({ ...(value === written.text ? written : { text: value, cursor: value.length }), from: value });

  const { text, cursor } = written;
  const keyword = keywordAt(text, cursor);
  const typing = useTyping();
  const offered = keyword === undefined || !typing.isOn ? [] : search(items, keyword);

  const tell = (next: string, tapped: Id | null) => {
    onChangeText?.(next);
    const mentioned = mentionedItems(next, items);
    onMentionSelect?.(
      next,
      tapped,
      mentioned.map(({ id }) => id),
      mentioned,
    );
  };

  const type = (next: string) => {
    // The new cursor is reported only after the text; what stands behind it has not changed.
    const nextCursor = Math.max(0, next.length - (text.length - cursor));
    setWritten({ ...written, text: next, cursor: nextCursor });
    if (next[nextCursor - 1] === '@') askAgain();
    typing.begin();
    tell(next, null);
  };

  const pick = (item: Item) => {
    const done = completeMention(text, cursor, item.text);
    if (!done || done.text.length > (props.maxLength ?? Infinity)) return;
    setWritten({ ...written, ...done });
    setMoveTo(done.cursor);
    input.current?.focus();
    tell(done.text, item.id);
  };

  return (
    <View style={[styles.box, props.containerStyle]}>
      {offered.length > 0 && (
        <View style={[styles.panel, atFoot && Platform.OS === 'android' && styles.withinBox]}>
          <FlatList
            data={offered}
            keyExtractor={({ id }) => String(id)}
            keyboardShouldPersistTaps="always"
            nestedScrollEnabled
            renderItem={({ item }) => (
              <Pressable
                accessibilityRole="button"
                onPress={() => pick(item)}
                onFocus={typing.stay}
                onBlur={typing.leave}
                style={styles.row}
              >
                <Text style={styles.name}>{item.text}</Text>
              </Pressable>
            )}
          />
        </View>
      )}
      <TextInput
        ref={input}
        multiline
        value={text}
        onChangeText={type}
        onFocus={typing.stay}
        onBlur={typing.leave}
        selection={moveTo === undefined ? undefined : { start: moveTo, end: moveTo }}
        onSelectionChange={({ nativeEvent: { selection } }) => {
          setMoveTo(undefined);
          setWritten((now) => (now.cursor === selection.end ? now : { ...now, cursor: selection.end }));
        }}
        placeholder={placeholder}
        placeholderTextColor="#888"
        accessibilityLabel={props.accessibilityLabel ?? placeholder}
        numberOfLines={props.numberOfLines ?? 4}
        maxLength={props.maxLength}
        editable={props.editable}
        style={[styles.input, props.inputStyle]}
      />
    </View>
  );
}

/** Names are offered to whoever is typing: over a box that was left they would take taps meant for what lies below. */
function useTyping() {
  const [isOn, setIsOn] = useState(false);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stay = useCallback(() => clearTimeout(leaving.current), []);
  useEffect(() => stay, [stay]);
  return {
    isOn,
    begin: () => setIsOn(true),
    stay,
    leave: () => {
      stay();
      leaving.current = setTimeout(() => setIsOn(false), LEAVING);
    },
  };
}

function useMentionList<Item extends Mentionable>(fetchList: (() => unknown) | undefined, inData: boolean) {
  const [items, setItems] = useState<Item[]>([]);
  const [tries, setTries] = useState(0);
  const isLost = useRef(false);
  useEffect(() => {
    let wanted = true;
    const load = async () => {
      const answer = await fetchList?.();
      const list = inData ? (answer as { data?: unknown } | null | undefined)?.data : answer;
      if (!wanted) return;
      isLost.current = !Array.isArray(list);
      // Somebody without a name can't be written into a text.
      setItems(Array.isArray(list) ? list.filter((item) => item?.text) : []);
    };
    load().catch(() => {
      // Without names to offer, the box still takes text.
      if (wanted) isLost.current = true;
    });
    return () => {
      wanted = false;
    };
  }, [fetchList, inData, tries]);
  /** Names that did not come. */
  const askAgain = () => {
    if (!isLost.current) return;
    isLost.current = false;
    setTries(tries + 1);
  };
  return { items, askAgain };
}

const styles = StyleSheet.create({
  box: { zIndex: 10 },
  input: {
    minHeight: 60,
    maxHeight: 120,
    padding: spacing.md,
    ...layout.field,
    fontFamily: fonts.regular,
    fontSize: 16,
    lineHeight: 22,
    color: colors.text,
    textAlignVertical: 'top',
  },
  panel: {
    position: 'absolute',
    bottom: '100%',
    marginBottom: 1.5,
    width: 225,
    maxHeight: 200,
    zIndex: 10,
    borderWidth: 1,
    borderColor: '#ccc',
    borderRadius: 10,
    backgroundColor: colors.surface,
    boxShadow: shadows.raised,
    overflow: 'hidden',
  },
  // Android scrolls nothing that lies outside of the view that holds it.
  withinBox: { position: 'relative', bottom: 'auto' },
  row: {
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.borderStrong,
  },
  name: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 22 },
});
