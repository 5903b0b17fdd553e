/*
 * Draws the foot of a comment thread: the chosen file, the letters left, the text input with its
 * mentions, and the buttons to attach and send. Text, file and `busy` all belong to the caller;
 * this component only shows them and passes events up. While `busy` is set, the input and the file
 * buttons are locked and the send button gives way to a sign of progress. The caller has to clear
 * `busy` again, after a failure as well, or the box stays locked.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import { Text } from '../basics/Text';
import { LettersLeft } from '../fields/LettersLeft';
import type { Mentionable } from '../fields/mentions';
import { MentionTextInput, type MentionTextInputProps } from '../fields/MentionTextInput';
import { Icon } from '../theme/icons';
import { colors, layout, spacing, touchTarget, type } from '../theme/tokens';
import { IconButton } from './ScreenHeader';

/** One file that goes with the comment. The screen picks it: pickers are no part of the widgets. */
interface OneFile {
  /** The chosen one. */
  name?: string;
  /**
   * This and `onPhoto` stay on offer when a file is chosen already; what a second choice does is
   * up to the screen.
   */
  onDocument: () => void;
  onPhoto: () => void;
  /**
   * Called from the row with the file's name, which is there only while `name` is not empty.
   */
  onRemove: () => void;
}

/**
 * The settings handed through to the input unchanged. A further one has to be added here before a
 * caller can give it.
 */
type Input<Item extends Mentionable> = Pick<
  MentionTextInputProps<Item>,
  'fetchMentionList' | 'isAxios' | 'search' | 'maxLength' | 'placeholder' | 'onChangeText' | 'onMentionSelect'
>;

interface Props<Item extends Mentionable> extends Input<Item> {
  text: string | undefined;
  /**
   * Its presence alone brings the two attach buttons; the row above the input needs a `name` too.
   * Without it only text can be written.
   */
  file?: OneFile;
  /** It is being sent: text and file stay as they are until that has ended. */
  busy?: boolean;
  onSend: () => void;
  /**
   * Names the paper plane for screen readers; it has no effect when `sendTitle` is given.
   */
  sendLabel?: string;
  /** A button with this word in place of the paper plane. */
  sendTitle?: string;
}

/** Where a comment is written in which "@" offers names. It stands at the foot of a `CommentThread`. */
export function MentionBox<Item extends Mentionable>(props: Props<Item>) {
  // `input` is what remains for `MentionTextInput`. It is spread after the default placeholder, so
  // a caller's own wins, but before `value` and `editable`, which therefore stay under this
  // component's control. `maxLength` also decides whether `LettersLeft` is drawn.
  const { text, file, busy = false, onSend, sendLabel = 'Save Comment', sendTitle, ...input } = props;
  return (
    <View style={styles.band}>
      {Boolean(file?.name) && (
        <View style={[styles.column, styles.file]}>
          <Icon name="attach-file" size={18} color={colors.textSoft} />
          <Text numberOfLines={1} style={styles.name}>
            {file!.name}
          </Text>
          <IconButton label="Remove the file" disabled={busy} onPress={file!.onRemove}>
            <Icon name="close" size={20} color={colors.textSoft} />
          </IconButton>
        </View>
      )}
      {input.maxLength !== undefined && (
        <LettersLeft limit={input.maxLength} text={text} style={[styles.column, styles.left]} />
      )}
      <View style={[styles.column, styles.bar]}>
        <MentionTextInput
          accessibilityLabel="Write a comment"
          placeholder="Write a comment"
          {...input}
          atFoot
          value={text}
          editable={!busy}
          containerStyle={styles.box}
          inputStyle={[styles.input, busy && styles.busy]}
        />
        {file && (
          <>
            <IconButton label="Attach a file" disabled={busy} onPress={file.onDocument}>
              <Icon name="attach-file" size={24} color={colors.accent} />
            </IconButton>
            <IconButton label="Attach a photo" disabled={busy} onPress={file.onPhoto}>
              <Icon name="photo-camera" size={24} color={colors.accent} />
            </IconButton>
          </>
        )}
        {sendTitle ? (
          <Button title={sendTitle} loading={busy} onPress={onSend} />
        ) : busy ? (
          <View style={styles.sending}>
            <ActivityIndicator accessibilityLabel="Sending" color={colors.accent} />
          </View>
        ) : (
          <IconButton label={sendLabel} onPress={onSend}>
            <Icon name="send" size={26} color={colors.accent} />
          </IconButton>
        )}
      </View>
    </View>
  );
}

/**
 * `column` comes first in each style list, so `file`, `left` and `bar` can override its padding
 * and alignment. `bar` aligns to the end to keep the buttons at the bottom while the text grows.
 * `sending` is a square of `touchTarget`, which holds room for the spinner in place of the paper
 * plane.
 */
const styles = StyleSheet.create({
  band: { borderTopWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  column: { ...layout.column, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.sm },
  file: { gap: spacing.sm, paddingLeft: spacing.lg },
  name: { ...type.label, flex: 1 },
  left: { paddingTop: spacing.sm, paddingHorizontal: spacing.xl },
  bar: { alignItems: 'flex-end', gap: spacing.xs, paddingVertical: spacing.sm },
  box: { flex: 1 },
  input: {
    minHeight: touchTarget,
    paddingHorizontal: spacing.lg,
    paddingVertical: 10,
    borderWidth: 0,
    borderRadius: 22,
    outlineColor: colors.accent,
    backgroundColor: colors.background,
    // In a browser the box grows with its text as on phones.
    ...({ fieldSizing: 'content' } as object),
  },
  busy: { color: colors.textSoft },
  sending: { width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
});
