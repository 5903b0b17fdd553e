/** The lists of those who came and of those who left. */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { layout, ScreenHeader } from '../core/ui';
import { AttendanceScreen } from './AttendanceScreen';
import { PeopleList } from './PeopleList';
import type { AttendanceResidentRow } from './types';

/**
 * The subclass supplies the texts, the drawing of a row and, through selectWorkingLocation, the
 * loading. The rows are those the state holds under 'checkInNotRes', so a subclass has to load its
 * people under that name.
 */
export abstract class AttendanceList<S = object> extends AttendanceScreen<object, S> {
  protected abstract title(): string;
  /** What an empty list says. */
  protected abstract showMsg(): string;
  protected abstract dataRander(row: AttendanceResidentRow, index: number): ReactElement;
  /** Between the filters and the list. */
  protected controls(): ReactElement | null {
    return null;
  }
  protected windows(): ReactElement | null {
    return null;
  }

  /**
   * Loads again by the record in the state, without reading the stored one. Before a record has
   * come there is nothing to load by, and the call does nothing.
   */
  refreshScreen() {
    const { attendanceFilters: filters } = this.state;
    if (filters) this.selectWorkingLocation(filters);
  }

  /**
   * Undefined rows mean that the list is not known yet, an empty array that nobody is on it. The
   * controls stay away in both cases.
   */
  override render() {
    const rows = this.rowsOf('checkInNotRes');
    return (
      <View style={layout.screen}>
        <ScreenHeader title={this.title()} left="back" onLeft={this.prevScreen} />
        {this.filterBar()}
        {this.streamNote()}
        <PeopleList
          drawnFrom={this.state}
          rows={rows}
          isKnown={rows !== undefined}
          showMsg={this.showMsg()}
          renderRow={this.dataRander}
          loading={this.state.showLoaderOverall}
          onRefresh={this.refreshScreen}
          bar={rows?.length ? this.controls() : null}
        />
        {this.windows()}
      </View>
    );
  }
}
