/*
 * Lets a person narrow and order the list of trips by staff, time frame, dates and sort direction.
 * Every field writes to one working copy, which goes to the parent on “Save” and is dropped on
 * closing. A time frame fills in both dates, while a date picked by itself removes the time frame,
 * so the highlighted one fits the dates shown. “Clear” resets the copy and tells the parent at
 * once.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { LoadedList } from '../../core/loadedLists';
import {
  BottomBar,
  ChipRow,
  DateAndTime,
  DatePickerComponent,
  Field,
  layout,
  ModalLayer,
  spacing,
} from '../../core/ui';
import { getDateBySegments, type Period, type Segment } from '../dates';
import type { StaffEntry } from '../types';
import { HeaderMileageLog } from './HeaderMileageLog';
import { ALL_STAFF, StaffDropDown } from './pickers';
import { TimeSegments } from './TimeSegments';

export type SortOrder = 'ASC' | 'DESC';

/** What narrows and orders the list. */
export interface PersonalFilter extends Period {
  /** Missing once a date was picked by itself. */
  selectedSegments?: Segment;
  /**
   * Undefined leaves the order to the server.
   */
  sortBy?: SortOrder;
  selectedStaff?: StaffEntry;
}

interface Props {
  /** The list's own, as the filter opens. */
  filter: PersonalFilter;
  staffList?: LoadedList<StaffEntry>;
  onSave: (filter: PersonalFilter) => void;
  /** The list is back to today, in the server's order, at once. */
  onClear: () => void;
  onClose: () => void;
}

/**
 * The constant assertion keeps the keys as “ASC” and “DESC” instead of plain strings, so a picked
 * key fits SortOrder.
 */
const orders = [
  { key: 'ASC', label: 'Asc' },
  { key: 'DESC', label: 'Desc' },
] as const;

/** Works on a copy: only "Save" hands it over. */
export function MileageLogPersonalFilter({ filter, staffList, onSave, onClear, onClose }: Props) {
  // Taken from the prop once, when the filter is mounted; later changes to the prop do not
  // overwrite what the person is editing.
  const [working, setWorking] = useState(filter);
  // Builds on the copy of the current drawing, so a second call in the same handler would undo the
  // first. Whatever changes together has to go into one call, as a time frame does with its two
  // dates.
  const change = (changes: Partial<PersonalFilter>) => setWorking({ ...working, ...changes });
  const dateSegment = (selectedSegments: Segment) =>
    change({ selectedSegments, ...getDateBySegments(selectedSegments) });
  /** Some pickers hand back the date they had: that is no choice. */
  const pickDate = (field: keyof Period) => (date: string) => {
    // With “This Week” chosen, getting the same start date back keeps the time frame. Another date
    // removes it and leaves the other end of the period as it was.
    if (date !== working[field]) change({ [field]: date, selectedSegments: undefined });
  };
  const clear = () => {
    // The copy is reset as well as the list, so a “Save” after “Clear” hands over today and not
    // the earlier choice. The sort order becomes undefined, which is neither of the two chips.
    change({ selectedSegments: 'today', ...getDateBySegments('today'), sortBy: undefined, selectedStaff: ALL_STAFF });
    onClear();
  };
  return (
    <ModalLayer open place="full" onClose={onClose}>
      <View role="dialog" aria-label="Personal Vehicle Filter" style={styles.page}>
        <HeaderMileageLog
          left={null}
          align="left"
          title="Personal Vehicle Filter"
          onClose={onClose}
          closeLabel="Close Filters"
        />
        <ScrollView contentContainerStyle={styles.fields}>
          <Field title="Staff">
            <StaffDropDown
              list={staffList}
              staff={working.selectedStaff}
              selectedStaffUpdate={(selectedStaff) => change({ selectedStaff })}
            />
          </Field>
          <TimeSegments isFilterScreen selectedSegments={working.selectedSegments} dateSegment={dateSegment} />
          <DateAndTime>
            <DatePickerComponent
              placeholder="Start Date"
              dateValue={working.startDate}
              onDateChange={pickDate('startDate')}
            />
            <DatePickerComponent
              placeholder="End Date"
              dateValue={working.endDate}
              onDateChange={pickDate('endDate')}
            />
          </DateAndTime>
          <Field title="Sort by Mileage Date">
            <ChipRow
              label="Sort by Mileage Date"
              items={orders}
              selected={working.sortBy}
              onPick={(sortBy) => change({ sortBy })}
            />
          </Field>
        </ScrollView>
        <BottomBar
          other={{ title: 'Clear', onPress: clear }}
          main={{ title: 'Save', onPress: () => onSave(working) }}
        />
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  page: layout.screen,
  fields: { ...layout.column, gap: spacing.xl, padding: spacing.lg },
});
