/*
 * Loads the post named by `postId` and then opens it in the page that `Composer` draws. The field
 * `details` steers the screen: a loader while 'coming', the editor when 'there', and a message
 * with a retry when 'lost'. The retry runs `loadPost` again, and only the editor has a save
 * action.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import {
  CachedImage,
  colors,
  Icon,
  IconButton,
  layout,
  LoadFailed,
  Loader,
  radius,
  ScreenHeader,
  spacing,
} from '../core/ui';
import type { Id } from '../core/userInfo';
import { Composer } from './Composer';

type Params = ScreenProps<{ postId?: Id }>;

interface State {
  /** Saving before the post is there would take its tags and its picture away. */
  details: 'coming' | 'there' | 'lost';
}

/** Changes a post, or sends a denied one in again. */
export default class EditPost extends Composer<Params, State> {
  readonly quality = 1;

  override startState(): State & { postId: Id } {
    // Starts as 'coming' because the first drawing happens before `componentDidMount` asks for the
    // post.
    return { postId: this.params.postId ?? 0, details: 'coming' };
  }
  override componentDidMount() {
    void this.loadPost();
  }
  async loadPost() {
    // Needed for the retry, where it still says 'lost': the loader takes the place of the message.
    this.setState({ details: 'coming' });
    const isThere = await this.postDetail(this.params.postId ?? 0);
    this.setState({ details: isThere ? 'there' : 'lost' });
  }
  tagPeople() {
    this.updateIndividuals(this.state.tags);
  }
  save() {
    this.upload_image_s3_on_PostUpdate(this.params.postId ?? 0);
  }
  cancelImage() {
    // All three must go. `preview` tests `avatarSource`, and an `alreadyImage` left behind would
    // still be an address to fall back on.
    this.setState({ avatarSource: '', imageData: '', alreadyImage: '' });
  }

  /**
   * A photo picked just now wins over the one the post had: `pickedPhoto` is empty until
   * `imageData` is an object, and only then does `||` pass on to `alreadyImage`.
   */
  private preview() {
    const { avatarSource, alreadyImage } = this.state;
    if (!avatarSource) return null;
    return (
      <View>
        <CachedImage
          uri={this.pickedPhoto || alreadyImage}
          accessibilityLabel="The post's photo"
          style={styles.photo}
        />
        <View style={styles.remove}>
          <IconButton label="Remove photo" onPress={this.cancelImage}>
            <Icon name="close" size={24} color={colors.text} />
          </IconButton>
        </View>
      </View>
    );
  }

  override render() {
    const { details } = this.state;
    if (details === 'there')
      return this.page({
        title: 'Edit Post',
        save: { title: 'Update', onPress: this.save },
        preview: this.preview(),
      });
    return (
      <View style={layout.screen}>
        <ScreenHeader align="left" left="back" onLeft={this.prevScreen} title="Edit Post" />
        {details === 'lost' ? <LoadFailed text="Something Went Wrong" onRetry={this.loadPost} /> : <Loader />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  photo: { width: '100%', aspectRatio: 1, backgroundColor: colors.border },
  remove: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    borderRadius: radius.round,
    backgroundColor: colors.surface,
  },
});
