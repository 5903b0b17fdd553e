/*
 * Checks the reading functions with tables of values, then the date and time pickers through their
 * buttons and a mocked wheel. The clock is frozen before a test, so that "now", "today" and the
 * limits are known; some tests then move it on. The wheel does nothing by itself: `turn` calls its
 * handler with a date, and the outcome is read from the callback's calls and the drawn text.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import moment from 'moment-timezone';
import { draw } from '../../../testing/draw';
import { writeDate } from '../../datetime/format';
import { readFieldDate, readFieldTime, readTimeOfDay, readWallTime, timeWindowTest } from './dateFieldReading';
import {
  DatePickerComponent,
  DatePickerComponentWithPlaceHolder,
  TimePickerComponent,
  TimePickerComponentWithPlaceHolder,
} from './dateFields';

/** The phone's wheel: a test turns it by hand. */
jest.mock('@react-native-community/datetimepicker', () => ({ __esModule: true, default: 'Wheel' }));

/**
 * Half a minute past noon on 15 January, as months count from 0. Thus 12:01 is future and 11:59 is
 * past.
 */
const now = new Date(2024, 0, 15, 12, 0, 30);
const at = (hour: number, minute: number, day = 15) => new Date(2024, 0, day, hour, minute);

beforeEach(() => {
  jest.useFakeTimers({ now });
});
afterEach(() => {
  // Pending timers have to run while the fake clock is still installed, and inside `act` because
  // they may set state.
  act(() => jest.runAllTimers());
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * The mock's default export is a plain string, so the wheel is drawn as an element of that name
 * and found by it.
 */
const wheel = () => screen.UNSAFE_getByType('Wheel' as never);
const turn = (date: Date) => act(() => wheel().props.onValueChange({}, date));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test.each([
  ['03/07/2024', '03/07/2024'],
  ['03/07/2024 14:30:00', '03/07/2024'],
  ['3/7/2024', '03/07/2024'],
  [at(9, 0), '01/15/2024'],
  ['', null],
  [null, null],
  ['soon', null],
  [new Date(NaN), null],
])('the date field reads %p as %p', (value, expected) => {
  const date = readFieldDate(value);
  // A null goes through `&&` unformatted, so the table can tell "no date" from a written one.
  expect(date && writeDate(date, 'MM/DD/YYYY')).toBe(expected);
});

// Without AM or PM the text is read on the 24-hour clock, so "00:05" is five past midnight. Empty
// and unreadable texts both fall back to the frozen noon.
test.each([
  ['2:30 PM', '2:30 PM'],
  ['02:30 pm', '2:30 PM'],
  ['14:30', '2:30 PM'],
  ['00:05', '12:05 AM'],
  ['12:05 AM', '12:05 AM'],
  [at(9, 5), '9:05 AM'],
  ['', '12:00 PM'],
  ['later', '12:00 PM'],
])('the time field reads %p as %p', (value, expected) => {
  expect(writeDate(readFieldTime(value), 'h:mm A')).toBe(expected);
});

// A zone behind the time is cut off, not converted: 23:30 with "+05:30" stays 23:30 on the same
// day. A time alone lands on the frozen day, 15 January.
test.each([
  ['03/07/2024', '03/07/2024 00:00'],
  ['5/9/2024', '05/09/2024 00:00'],
  ['03/07/2024 14:30', '03/07/2024 14:30'],
  ['06/14/2024 3:05', '06/14/2024 03:05'],
  ['5/9/2024 3:05 pm', '05/09/2024 15:05'],
  ['03/07/2024 02:30 PM EST', '03/07/2024 14:30'],
  ['2024-03-07', '03/07/2024 00:00'],
  ['2024-05-05T00:00:00Z', '05/05/2024 00:00'],
  ['2024-05-05T23:30:00.000+05:30', '05/05/2024 23:30'],
  ['2024-05-05 09:15', '05/05/2024 09:15'],
  ['2:30 PM', '01/15/2024 14:30'],
  ['09:15', '01/15/2024 09:15'],
  [at(9, 5), '01/15/2024 09:05'],
  ['later', null],
  ['13/45/2024', null],
  [new Date(NaN), null],
  ['', null],
])('%p is read as written: %p', (value, expected) => {
  const read = readWallTime(value);
  expect(read && writeDate(read, 'MM/DD/YYYY HH:mm')).toBe(expected);
});

// In New York the hour from 2:00 to 2:59 is missing on 10 March 2024. The times survive because
// they are put on 1 January: "03/10/2024 2:30" is read again as "01/01/2024 2:30". A date without
// a time gives midnight.
describe('on the day on which clocks go forward', () => {
  // This sets moment's zone, not that of plain dates. `void` drops the result, since a Jest hook
  // may return only a promise or nothing.
  beforeEach(() => void moment.tz.setDefault('America/New_York'));
  afterEach(() => void moment.tz.setDefault());
  test.each([
    ['2:30 AM', '2:30 AM'],
    ['02:30', '2:30 AM'],
    ['03/10/2024 2:30', '2:30 AM'],
    ['03/10/2024 02:59 PM EST', '2:59 PM'],
    ['2024-03-10T02:05:00.000-05:00', '2:05 AM'],
    ['03/10/2024', '12:00 AM'],
    ['0001-01-01T14:30:00', '2:30 PM'],
    ['later', null],
  ])('the time in %p is %p', (value, expected) => {
    // Noon in New York on that very day, so a time alone, which counts as today's, meets the
    // missing hour too.
    jest.setSystemTime(new Date('2024-03-10T16:00:00Z'));
    const read = readTimeOfDay(value);
    expect(read && writeDate(read, 'h:mm A')).toBe(expected);
  });
});

// Without a reference the limit is the frozen now. With 13:00 as reference, 12:01 turns from
// future into past and passes.
test.each([
  [at(12, 1), { allowPast: true }, 'Future Time Not Allowed.'],
  [at(12, 1), { allowFuture: true }, null],
  [at(11, 59), { allowFuture: true }, 'Past Time Not Allowed.'],
  [at(11, 59), { allowPast: true }, null],
  [at(12, 1), { allowPast: true, reference: '2024-01-15T13:00:00' }, null],
  [at(11, 59), {}, 'Past Time Not Allowed.'],
])('%p with %p: %p', (time, window, expected) => expect(timeWindowTest(time, window)).toBe(expected));

test('a date is handed on at each turn, at Confirm and, once held, at Cancel', () => {
  const chosen: string[] = [];
  draw(
    <DatePickerComponent
      title="Start"
      placeholder="Start date"
      dateValue=""
      onDateChange={(text) => chosen.push(text)}
    />,
  );
  press('Start');
  press('Cancel');
  expect(chosen).toEqual([]);
  press('Start');
  press('Confirm');
  expect(chosen).toEqual(['01/15/2024']);
  press('Start');
  turn(at(0, 0, 20));
  press('Cancel');
  // The turn reports the 20th, and Cancel reports the same date again instead of going back to the
  // 15th.
  expect(chosen).toEqual(['01/15/2024', '01/20/2024', '01/20/2024']);
  expect(screen.getByText('01/20/2024')).toBeOnTheScreen();
});

test('Confirm goes no further than the wheel', () => {
  const chosen = jest.fn();
  draw(<DatePickerComponent title="Born" maxDate="01/10/2024" onDateChange={chosen} />);
  press('Born');
  press('Confirm');
  // The field is empty and would start from today, the 15th; the latest day allowed pulls that
  // back to the 10th.
  expect(chosen.mock.calls).toEqual([['01/10/2024']]);
});

test('the date follows the screen, to nothing as well', () => {
  const field = (dateValue: string | Date) => <DatePickerComponent placeholder="Start date" dateValue={dateValue} />;
  const { redraw } = draw(field('01/02/2024'));
  redraw(field(at(8, 0, 9)));
  expect(screen.getByText('01/09/2024')).toBeOnTheScreen();
  redraw(field(''));
  expect(screen.getByText('Start date')).toBeOnTheScreen();
});

test('a refused time says why and leaves the last accepted one', () => {
  const chosen: string[] = [];
  draw(
    <TimePickerComponent title="Time" dateValue="9:00 AM" isPastTimeAllow onDateChange={(text) => chosen.push(text)} />,
  );
  press('Time');
  turn(at(10, 15));
  turn(at(17, 0));
  expect(screen.getByText('Future Time Not Allowed.')).toBeOnTheScreen();
  press('Confirm');
  // 17:00 lies after the frozen noon and is refused, so it is never handed on; Confirm repeats
  // 10:15.
  expect(chosen).toEqual(['10:15 AM', '10:15 AM']);
});

test('the prompted date shows what the screen holds, never today for an unreadable one, and tells of a dismissal', () => {
  const close = jest.fn();
  const field = (dateValue: string) => (
    <DatePickerComponentWithPlaceHolder title="End" dateValue={dateValue} closepicker={close} maximumDate={false} />
  );
  const { redraw } = draw(field('03/07/2024'));
  // Midnight UTC is still 4 May in zones west of Greenwich; the field has to show the day as
  // written.
  redraw(field('2024-05-05T00:00:00Z'));
  expect(screen.getByText('05/05/2024')).toBeOnTheScreen();
  redraw(field('some day'));
  expect(screen.getByText('Select Date')).toBeOnTheScreen();
  press('End');
  press('Cancel');
  expect(close).toHaveBeenCalledTimes(1);
});

// Here a turn is a draft until Confirm, unlike in the date field above, which reports at once.
test('a cancelled turn of the prompted time is taken back', () => {
  const chosen = jest.fn();
  draw(<TimePickerComponentWithPlaceHolder title="End" dateValue="9:15 AM" onDateChange={chosen} />);
  press('End');
  turn(at(16, 45));
  press('Cancel');
  expect(screen.getByText('9:15 AM')).toBeOnTheScreen();
  expect(chosen).not.toHaveBeenCalled();
  press('End');
  turn(at(16, 45));
  press('Confirm');
  expect(chosen.mock.calls).toEqual([['4:45 PM']]);
});

test('an empty field opens at the time it is then, however long the form has been open', () => {
  const chosen = jest.fn();
  draw(<TimePickerComponentWithPlaceHolder title="Start" dateValue={null} onDateChange={chosen} />);
  act(() => jest.advanceTimersByTime(40 * 60_000));
  press('Start');
  expect(writeDate(wheel().props.value, 'HH:mm')).toBe('12:40');
  // Two more minutes pass with the picker open, yet Confirm gives 12:40: the time is fixed at
  // opening, not at Confirm.
  act(() => jest.advanceTimersByTime(2 * 60_000));
  press('Confirm');
  expect(chosen.mock.calls).toEqual([['12:40 PM']]);
});

// The limit is passed as a function. A date worked out at drawing would still be the 15th a day
// later.
test('the latest day is asked for at each opening', () => {
  draw(<DatePickerComponentWithPlaceHolder title="Seen" dateValue="" maximumDate={() => new Date()} />);
  act(() => jest.advanceTimersByTime(24 * 3_600_000));
  press('Seen');
  expect(writeDate(wheel().props.maximumDate, 'MM/DD/YYYY')).toBe('01/16/2024');
});
