/*
 * Holds the editor that the screens for writing and for changing a post share: text, tags and one
 * photo. A subclass calls `page` from its `render` and supplies `quality`, `tagPeople`, the save
 * action and the preview. Input reaches the screen's state through `write`, `returnData` and
 * `choosePhoto`, and `page` draws from that state. While a photo is being made ready,
 * `isPreparing` sets the save action's `loading` and puts a spinner where the preview goes.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import type { Change } from '../base/screenBase';
import type { Row, ScreenState } from '../base/screenState';
import { type PhotoSettings, pickPhoto } from '../core/files/picking';
import {
  AuthorPhoto,
  alertDialog,
  colors,
  Errormessagescomponent,
  FloatingButton,
  FormPage,
  type HeaderAction,
  layout,
  ScreenHeader,
  spacing,
  Text,
  TextInputMultiline,
  type,
} from '../core/ui';
import type { UserInfo } from '../core/userInfo';
import { INVITATION } from './CreatePostBar';

/**
 * 10,485,760 bytes. A photo of just this size still passes, as the test below is "greater than".
 */
const LARGEST_PHOTO = 10 * 1024 * 1024;

/** Ends when the person has read it. */
const refusePhoto = () =>
  new Promise<void>((read) =>
    alertDialog('Warning', 'Image size exceeds 10 MB. Please try a smaller image.', [{ text: 'OK', onPress: read }]),
  );

interface ComposerState {
  /** A photo was chosen and is being made ready: without it the post would go out as text alone. */
  isPreparing?: boolean;
}

interface Page {
  title: string;
  save: HeaderAction;
  /** Below the author. */
  place?: ReactNode;
  preview: ReactNode;
}

/** What writing a post and changing one have in common. */
export abstract class Composer<P = object, S = object> extends Links<P, S & ComposerState> {
  /**
   * Lets changes carry `isPreparing` as well. The base method knows only the fields of
   * `ScreenState`, hence the cast.
   */
  protected override update(change: Change<ScreenState & ComposerState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  protected abstract tagPeople(): void;
  /** Of a photo, from 0 to 1. */
  protected abstract readonly quality: number;

  /**
   * Asks again from the same source for as long as the chosen photo is too large. The promise ends
   * only when a photo is in the state or the picking ended without one, so a caller can wait for
   * the whole exchange.
   */
  protected async choosePhoto(from: PhotoSettings['from']): Promise<void> {
    const onChosen = () => this.update({ isPreparing: true });
    // A failure is told to the person here and leaves `picked` undefined, so it takes the same way
    // out as a picking that gave nothing.
    const picked = await pickPhoto({ from, quality: this.quality, format: 'jpeg', onChosen }).catch((error) => {
      this.handleException(error);
      this.showFailure('The photo could not be used');
    });
    // Comes before the exits below, so that neither a failure nor a refused photo leaves the page
    // with its spinner.
    this.update({ isPreparing: false });
    if (!picked) return;
    if (picked.size > LARGEST_PHOTO) {
      await refusePhoto();
      return this.choosePhoto(from);
    }
    const imageData = { uri: picked.uri, type: picked.type };
    // The three change together: `EditPost` draws a picture only while `avatarSource` is set, and
    // falls back on `alreadyImage`, which must not outlive a newly picked photo.
    this.update({ imageData, avatarSource: imageData, alreadyImage: '' });
  }
  selectPhotoTapped() {
    void this.choosePhoto('library');
  }
  /** The picked photo's address, to show it. */
  protected get pickedPhoto(): string {
    const { imageData } = this.state;
    // `imageData` can also be an empty string, as after `cancelImage` in `EditPost`. The empty
    // address returned then lets callers test it with `||` or `&&`.
    return typeof imageData === 'object' ? (imageData.uri as string) : '';
  }

  /** The tag picker hands its whole list back. */
  returnData(tags: unknown) {
    // Anything but a list counts as no tags.
    this.closeUpdatetags(Array.isArray(tags) ? (tags as Row[]) : []);
  }
  write(postText: string) {
    this.update({ postText });
  }

  private renderTagsEditPage() {
    const { tags } = this.state;
    if (!Array.isArray(tags) || tags.length === 0) return null;
    return (
      <View style={styles.tags}>
        {tags.map(({ individualId, individualName }) => (
          <Pressable key={individualId} accessibilityRole="button" onPress={this.tagPeople} style={styles.tag}>
            <Text style={styles.tagName}>#{individualName}</Text>
          </Pressable>
        ))}
      </View>
    );
  }

  protected page({ title, save, place, preview }: Page) {
    const { LoginUserInfo, postText, errormessageshow, posting, isPreparing } = this.state;
    const { imagePath, lastName = '', firstName = '' } = LoginUserInfo as UserInfo;
    // With no last name and "Grace" as first name the template gives " Grace"; `trim` takes the
    // space away.
    const name = `${lastName} ${firstName}`.trim();
    return (
      <View style={layout.screen}>
        <ScreenHeader
          align="left"
          left="back"
          onLeft={this.prevScreen}
          title={title}
          right={{ ...save, loading: Boolean(posting) || isPreparing }}
        />
        <FormPage
          footer={
            <FloatingButton
              icon="add"
              label="Add to the post"
              actions={[
                { title: 'Photo', icon: 'photo-camera', onPress: this.selectPhotoTapped },
                { title: this.resLabel(0), icon: 'group', onPress: this.tagPeople },
              ]}
            />
          }
        >
          <View style={styles.author}>
            <AuthorPhoto uri={imagePath} name={name} />
            <Text style={type.bodyStrong}>{name}</Text>
          </View>
          {place}
          <Errormessagescomponent errormessageshow={errormessageshow} />
          {this.renderTagsEditPage()}
          <TextInputMultiline placeholder={INVITATION} value={postText} onChangeText={this.write} style={styles.text} />
          {isPreparing ? (
            <View style={styles.coming}>
              <ActivityIndicator accessibilityLabel="The photo is coming" color={colors.accent} />
            </View>
          ) : (
            preview
          )}
        </FormPage>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  author: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  coming: { height: 240, justifyContent: 'center', backgroundColor: colors.border },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md },
  tag: { minHeight: 32, maxWidth: '100%', justifyContent: 'center' },
  tagName: { ...type.label, color: colors.accentPressed },
  text: {
    height: 'auto',
    minHeight: 140,
    // In a browser the box grows with its text as on phones.
    ...({ fieldSizing: 'content' } as object),
  },
});
