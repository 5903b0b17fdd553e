/*
 * Draws the page for a new post on top of `Composer`, adding a stored position and, when `iscam`
 * is 1, a photo from the camera. Mounting starts `open`, which runs camera, position and tracking
 * in a fixed order. The position lands in the state as `locationDefaults`, from which `place`
 * draws a row that refreshes it when pressed.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { storedPosition } from '../base/storedPosition';
import { CachedImage, colors, Icon, radius, spacing, Text, touchTarget, type } from '../core/ui';
import { Composer } from './Composer';

type Params = ScreenProps<{ iscam?: number }>;

/** Writes a new post. */
export default class AddPost extends Composer<Params> {
  readonly quality = 0.8;

  override componentDidMount() {
    void this.open();
  }
  private async open() {
    // Started but not awaited yet, so the stored position is read while the photo is being chosen.
    // Without `iscam` 1 this is undefined, and the later await passes at once.
    const photographed = this.params.iscam === 1 ? this.choosePhoto('camera') : undefined;
    await this.getSavedLocation();
    // Two of the phone's own windows at once would get lost.
    await photographed;
    await this.turnOnTracking();
  }
  async getSavedLocation() {
    const locationDefaults = await storedPosition();
    // With nothing stored, the earlier `locationDefaults` stay, which `place` takes apart without
    // a check.
    if (locationDefaults) this.setState({ locationDefaults });
  }
  tagPeople() {
    this.tagIndividuals(this.state.tags);
  }

  private place() {
    const { currentLocation } = this.state.locationDefaults;
    if (!currentLocation) return null;
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityHint="Finds your position again"
        onPress={this.refreshLocation}
        style={styles.place}
      >
        <Icon name="place" size={20} color={colors.accent} />
        <Text style={styles.address}>{currentLocation}</Text>
        <Icon name="refresh" size={20} color={colors.textSoft} />
      </Pressable>
    );
  }

  override render() {
    const photo = this.pickedPhoto;
    return this.page({
      title: 'Create Post',
      save: { title: 'Post', onPress: this.upload_image_s3 },
      place: this.place(),
      preview: photo && (
        <CachedImage
          uri={photo}
          resizeMode="contain"
          contentPosition="top"
          accessibilityLabel="Chosen photo"
          style={styles.photo}
        />
      ),
    });
  }
}

const styles = StyleSheet.create({
  place: {
    minHeight: touchTarget,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: radius.round,
    backgroundColor: colors.surface,
  },
  address: { ...type.small, flexShrink: 1 },
  photo: { width: '100%', height: 480 },
});
