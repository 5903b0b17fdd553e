import { act, fireEvent, screen } from '@testing-library/react-native';
import { draw } from '../../../testing/draw';
import { writeDate } from '../../datetime/format';
import { readFieldDate, readFieldTime, readPromptedDate, readPromptedTime, timeWindowTest } from './dateFieldReading';
import {
  DatePickerComponent,
  DatePickerComponentWithPlaceHolder,
  TimePickerComponent,
  TimePickerComponentWithPlaceHolder,
} from './dateFields';

/** The phone's wheel: a test turns it by hand. */
jest.mock('@react-native-community/datetimepicker', () => ({ __esModule: true, default: 'Wheel' }));

const now = new Date(2024, 0, 15, 12, 0, 30);
const at = (hour: number, minute: number, day = 15) => new Date(2024, 0, day, hour, minute);

beforeEach(() => {
  jest.useFakeTimers({ now });
});
afterEach(() => {
  act(() => jest.runAllTimers());
  jest.useRealTimers();
  jest.restoreAllMocks();
});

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
  expect(date && writeDate(date, 'MM/DD/YYYY')).toBe(expected);
});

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

test.each([
  ['03/07/2024', '03/07/2024'],
  ['03/07/2024 02:30', '03/07/2024'],
  ['03/07/2024 14:30', '01/15/2024'],
  ['2024-03-07', '01/15/2024'],
])('the prompted date field reads %p as %p', (value, expected) => {
  expect(writeDate(readPromptedDate(value), 'MM/DD/YYYY')).toBe(expected);
});

test.each([
  ['2:30 PM', '2:30 PM'],
  ['09:15', '9:15 AM'],
  ['03/07/2024 02:30', '2:30 AM'],
  ['later', '12:00 PM'],
])('the prompted time field reads %p as %p', (value, expected) => {
  expect(writeDate(readPromptedTime(value), 'h:mm A')).toBe(expected);
});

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
  expect(chosen).toEqual(['01/15/2024', '01/20/2024', '01/20/2024']);
  expect(screen.getByText('01/20/2024')).toBeOnTheScreen();
});

test('Confirm goes no further than the wheel', () => {
  const chosen = jest.fn();
  draw(<DatePickerComponent title="Born" maxDate="01/10/2024" onDateChange={chosen} />);
  press('Born');
  press('Confirm');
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
  expect(chosen).toEqual(['10:15 AM', '10:15 AM']);
});

test('the prompted date keeps what was picked until the screen clears it, and tells of a dismissal', () => {
  const close = jest.fn();
  const field = (dateValue: string) => (
    <DatePickerComponentWithPlaceHolder title="End" dateValue={dateValue} closepicker={close} maximumDate={false} />
  );
  const { redraw } = draw(field('03/07/2024'));
  redraw(field('05/05/2024'));
  expect(screen.getByText('03/07/2024')).toBeOnTheScreen();
  redraw(field(''));
  expect(screen.getByText('Select Date')).toBeOnTheScreen();
  press('End');
  press('Cancel');
  expect(close).toHaveBeenCalledTimes(1);
});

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
  press('Confirm');
  expect(chosen.mock.calls).toEqual([['12:40 PM']]);
});
