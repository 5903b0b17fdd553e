import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import { joinedName } from '../../core/names';
import type { Id, UserInfo } from '../../core/userInfo';
import { DrawingGuard, type IconName, layout, Loader, NotAllLoaded, spacing } from '../../core/ui';
import { FacesheetHeader } from './FacesheetHeader';

/**
 * One tab of a resident's facesheet: it reads once and shows. While it reads there is a loader, and whatever could
 * not be read is told above the rest, for nobody may take a failure for "none".
 */
export abstract class FacesheetTab extends Links<ScreenProps<{ id?: Id }>, { isReading: boolean }> {
  protected abstract readonly title: string;
  /** Beside the back arrow. */
  protected readonly icon?: IconName;
  /** Tabs whose request depends on the profile wait for it this long. */
  protected readonly startsAfter: number = 0;

  override startState() {
    return { isReading: true };
  }

  protected abstract read(residentId: Id): Promise<unknown>;
  /** Whether everything that was asked for has come. */
  protected abstract isComplete(): boolean;
  protected abstract content(): ReactNode;

  override componentDidMount() {
    if (this.params.id) void this.residentProfileApi(this.params.id);
    if (this.startsAfter) this.after(this.startsAfter, this.readAll);
    else void this.readAll();
  }

  async readAll() {
    this.setState({ isReading: true });
    await this.read(this.params.id ?? 'NO-ID');
    this.setState({ isReading: false });
  }

  protected get profile(): UserInfo {
    return this.state.LoginUserInfo as UserInfo;
  }

  /** Past the hub, to where it was opened. */
  closeFacesheet() {
    this.props.navigation.pop(2);
  }

  override render() {
    return (
      <View style={styles.screen}>
        <FacesheetHeader
          title={this.title}
          person={joinedName([this.state.fName, this.state.lName])}
          icon={this.icon}
          onBack={this.prevScreen}
          onClose={this.closeFacesheet}
        />
        {this.state.isReading ? (
          <Loader />
        ) : (
          <ScrollView contentContainerStyle={styles.page}>
            {!this.isComplete() && <NotAllLoaded onRetry={this.readAll} />}
            <DrawingGuard draw={() => this.content()} />
          </ScrollView>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  page: { ...layout.column, gap: spacing.md, padding: spacing.lg },
});
