/*
 * Shows the residents in a paged list and leads from a row to the profile, or by its menu to the
 * profile or Pinloom. Opening clears the stored filter, then starts the first load and asks for
 * permissions. Loading more, refreshing and coming back from the filter screen all work on the
 * same state that the list is drawn from.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import { APP, TYPE } from '../core/constants';
import { lastFirst } from '../core/names';
import type { ResidentRow } from '../core/types/people';
import { actionSheet, colors, Icon, IconButton, layout, PagedList, ScreenHeader } from '../core/ui';
import { photoOf } from './people';
import { ResidentListRow } from './ResidentListRow';

/** The residents that the signed-in person may see, to find one of them. */
export default class ResidentList extends Links {
  override componentDidMount() {
    void this.open();
  }

  /** A filter lasts as long as the list that it was made for. */
  private async open() {
    // Awaited, so that the first load cannot start while the choices of an earlier visit are still
    // stored.
    await this.storeResidentFilters([]);
    this._onRefreshResidents();
    void this.getPermissions();
  }

  /** The filter screen has stored its choices. */
  returnData() {
    this._onRefreshResidents();
  }

  openResident({ residentId, imagePath }: ResidentRow) {
    this.resident(residentId, photoOf(imagePath));
  }
  openFeed({ residentId, imagePath }: ResidentRow) {
    this.goToPinloom(residentId, photoOf(imagePath));
  }

  async moreOptionsButtons(resident: ResidentRow) {
    // `run` is later called as a member of the action, which would make the action its `this`.
    // Both methods therefore depend on being bound to the screen.
    const actions = [{ text: 'Profile', run: this.openResident }];
    if (this.checkPermission(APP.PINLOOM, TYPE.VIEW)) actions.push({ text: 'Pinloom', run: this.openFeed });
    const chosen = await actionSheet({ about: lastFirst(resident), options: actions.map(({ text }) => text) });
    // The choice is an index into `actions`, whose order the sheet's texts share. Index 0 is
    // Profile, so the test is against undefined and not for truthiness.
    if (chosen !== undefined) actions[chosen].run(resident);
  }

  renderRow(resident: ResidentRow) {
    return (
      <ResidentListRow
        resident={resident}
        seesProfile={this.checkPermission(APP.RESIDENTPROFILE, TYPE.VIEW)}
        onOpen={this.openResident}
        onMenu={this.moreOptionsButtons}
      />
    );
  }

  override render() {
    // The refreshing flag may not be set yet and then counts as false. `isLoading` serves the
    // first load and further pages alike. The list counts as known to be empty only once
    // `nodataShow` is exactly true.
    const { residentsdataSource, residentRefreshing = false, isLoading, hasMoreRecords, nodataShow } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          title={this.resLabel(0)}
          left="drawer"
          onLeft={this.DrawerOpen}
          right={
            <IconButton label="Open Filters" onPress={this.residentSearch}>
              <Icon name="filter-list" size={28} color={colors.text} />
            </IconButton>
          }
        />
        <PagedList
          drawnFrom={this.state}
          rows={residentsdataSource}
          keyOf={this._keyExtractor}
          renderRow={this.renderRow}
          loading={isLoading}
          refreshing={residentRefreshing}
          hasMore={hasMoreRecords}
          loadingMore={isLoading}
          ahead={0.1}
          onRefresh={this._onRefreshResidents}
          onMore={this._residentOnScroll}
          empty={{
            icon: 'warning',
            text: `No ${this.resLabel(1)} found`,
            isKnown: nodataShow === true,
            onRetry: this._onRefreshResidents,
          }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: layout.screen });
