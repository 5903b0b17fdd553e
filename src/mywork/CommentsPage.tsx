import { View } from 'react-native';
import { type Comment, CommentBox, CommentThread, layout, ScreenHeader } from '../core/ui';

interface Props {
  /** The screen's state, as far as the thread's requests fill it. */
  state: { threadLost?: boolean; newcomment?: boolean; postComment?: string };
  comments: readonly Comment[];
  loading?: boolean;
  onRetry: () => void;
  onType: (text: string) => void;
  onSend: () => void;
  onBack: () => void;
}

/** A thread on a screen of its own. */
export const CommentsPage = ({ state, comments, loading, onRetry, onType, onSend, onBack }: Props) => (
  <View style={layout.screen}>
    <ScreenHeader title="Comments" align="left" left="back" onLeft={onBack} />
    <CommentThread
      comments={comments}
      loading={loading}
      failed={state.threadLost}
      onRetry={onRetry}
      followEnd={state.newcomment}
    >
      <CommentBox text={state.postComment} onChangeText={onType} onSend={onSend} />
    </CommentThread>
  </View>
);
