/*
 * Walks through the attendance screens in a browser, against services whose clock and next answers
 * a test can set and whose received requests it can read back. Every test starts with the clock at
 * 09:05 on 7 March 2025. All but the first reach the screen through openAttendance, which puts a
 * filter record in session storage before the screen reads it. Results are checked on both sides,
 * in the words on the page and in the bodies that were sent. A failure is arranged just before the
 * step that asks, and forget() comes first where only the next step's requests should count.
 */
import type { Page } from '@playwright/test';
import type { Controls } from '../services/controls';
import { expect, test } from './fixtures';
import { button, hold } from './steps';

const ATTENDANCE = '/attendance/api/attendance';
const COUNTS = `${ATTENDANCE}/dashboard/`;
const PRESENT = `${ATTENDANCE}/checkedInResidents/`;
const CHECK_OUT = `${ATTENDANCE}/checkout-multiple`;

const maple = { id: 7, label: 'Maple House', data: { currentId: 7, hasResidents: true, allowQrCodeAttendance: true } };
const waiver = { fS_Id: 71, title: 'Community Waiver', fs_IndicateNumberOfPeople: false };
/**
 * The whole day of program 7, as the counts are asked for when no time was chosen. The body also
 * needs an fsId, which each expectation adds for itself.
 */
const window = { programId: 7, date: '03/07/2025', searchTimeStart: '00:00', searchTimeEnd: '23:59' };

test.use({ permissions: ['geolocation'], geolocation: { latitude: 42.65, longitude: -73.76 } });
test.beforeEach(({ services }) => services.clock('2025-03-07T09:05:00-05:00'));

/**
 * Without a record the text 'null' is parsed, so the result is null and not an exception.
 */
const stored = (page: Page) =>
  page.evaluate(() => JSON.parse(sessionStorage.getItem('attendanceFilters:key') ?? 'null') as Record<string, unknown>);

/** Opens attendance with a program and funding stream that were chosen before. */
async function openAttendance(page: Page, filters: object = {}) {
  // The given filters come last and win: { date1: '03/06/2025' } replaces the day and leaves Maple
  // House and the waiver as they are.
  const record = { date1: '03/07/2025', selectedLocation: maple, selectedFundingStream: waiver, ...filters };
  // Session storage belongs to the page's origin, so the app must be open already: call signedIn()
  // first. Written after the click, the record could come too late for the screen.
  await page.evaluate((text) => sessionStorage.setItem('attendanceFilters:key', text), JSON.stringify(record));
  await button(page, /^Attendance/)
    .first()
    .click();
  await expect(button(page, 'Summary')).toBeVisible();
}

/**
 * Checks person 12 in behind the app's back, straight at the service. fetch resolves on an error
 * status too, so a refused check-in would only show later, as a person missing from the list.
 */
const checkIn = (services: Controls, notes: string) =>
  fetch(`${services.address}${ATTENDANCE}/scan-n-checkin/`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: 'Bearer T-staff' },
    body: JSON.stringify({
      date: '03/07/2025',
      startTime: '09:05 AM',
      programId: 7,
      geoLocation: { title: '', longitude: 0, latitude: 0 },
      residentIds: [12],
      fsId: 71,
      notes,
    }),
  });

test('whoever opens attendance for the first time chooses a program', async ({ page, services, signedIn }) => {
  const open = () =>
    button(page, /^Attendance/)
      .first()
      .click();
  await signedIn();
  await open();
  await expect(page.getByText('Select Program')).toBeVisible();
  // Closing without a choice leads back to the start page, and the next opening asks again.
  await button(page, 'Close').click();
  await expect(button(page, /^My Work/)).toBeVisible();

  await open();
  await page.getByPlaceholder('Search Program').fill('maple');
  await button(page, 'Search').click();
  await button(page, 'Maple House').click();
  await expect(button(page, 'Maple House program selected, press to change')).toBeVisible();
  await expect(page.getByText('Select Program')).toHaveCount(0);
  // The request leaves some time after the click, hence the poll. fsId is 0 because no funding
  // stream has been chosen yet; toEqual allows no further fields.
  await expect.poll(async () => (await services.bodies(COUNTS)).at(-1)).toEqual({ ...window, fsId: 0 });
  expect(await stored(page)).toMatchObject({ selectedLocation: { label: 'Maple House' }, date1: '03/07/2025' });
  await expect(page.getByLabel('1 Individuals Checked-In and Funding Streams assigned')).toBeVisible();
});

test('yesterday’s record never books anybody on yesterday', async ({ page, services, signedIn }) => {
  await signedIn();
  await openAttendance(page, { date1: '03/06/2025' });
  await expect(page.getByText('03/06/2025')).toHaveCount(0);
  await button(page, 'Check In').click();
  await expect(button(page, 'Scan')).toBeVisible();
  // A body without a date gives an empty array, which flatMap drops. If no body had a date, the
  // set would be empty and the comparison below would fail, so the test can't pass on nothing.
  const days = (await services.bodies<{ date?: string }>(ATTENDANCE)).flatMap((body) => body?.date ?? []);
  expect(new Set(days)).toEqual(new Set(['03/07/2025']));

  // A tablet at the door stays on overnight.
  await services.clock('2025-03-08T07:00:00-05:00');
  // Lets the page's own timers run for a minute, so that the screen can notice the new day without
  // being touched.
  await page.clock.runFor(60_000);
  await expect(page.getByText('03/08/2025').last()).toBeVisible();
});

test('people are checked out together, once, with what was noted in the morning', async ({
  page,
  services,
  signedIn,
}) => {
  await checkIn(services, 'late bus');
  // Seven hours on from the check-in: the checkout must say 04:10 PM and still carry the start of
  // 09:05 AM.
  await services.clock('2025-03-07T16:10:00-05:00');
  await signedIn();
  await openAttendance(page);
  await button(page, 'Check out').click();
  await page.getByLabel('select Grace Lee').click();

  // A failure keeps the choice.
  await services.next({ path: CHECK_OUT, status: 500 });
  const checkOut = button(page, 'checkout all selected Individuals');
  await checkOut.click();
  await expect(page.getByText('Something went wrong, try again.')).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByLabel('select Grace Lee')).toBeChecked();

  // Drops the failed attempt from the record, or it would be counted with the double click below.
  await services.forget();
  await checkOut.dblclick();
  await expect(page.getByText('1 Individual checked Out')).toBeVisible();
  // A second request from the double click would land in others, which has to stay empty.
  const [sent, ...others] = await services.bodies<{ items: object[] }>(CHECK_OUT);
  expect(others).toEqual([]);
  expect(sent).toMatchObject({ endTime: '04:10 PM', isScan: false, fsId: 71, programId: 7 });
  expect(sent.items).toEqual([expect.objectContaining({ startTime: '09:05 AM', fsId: 71, notes: 'late bus' })]);
  await button(page, 'Done').click();
  await expect(page.getByText('Grace Lee')).toHaveCount(0);

  await button(page, 'Back').click();
  await button(page, 'Summary').click();
  await expect(page.getByText('Grace Lee')).toBeVisible();
  await expect(page.getByText(/on 04:10 PM$/)).toBeVisible();
});

test('the first tick moves nobody under the finger', async ({ page, signedIn }) => {
  await page.setViewportSize({ width: 320, height: 780 });
  await signedIn('owner');
  await openAttendance(page);
  await button(page, 'Check out').click();
  const box = page.getByLabel('select Dominic Ferraro');
  // The address comes late, and takes a line.
  await expect(page.getByLabel(/press to refresh the location$/).last()).toBeVisible();
  // Measured only once the address is there; its extra line would otherwise pass for a move caused
  // by the tick.
  const before = await box.boundingBox();
  await box.click();
  // This button comes with the first tick. Waiting for it makes sure that the second measurement
  // sees the page after the change.
  await expect(button(page, 'Remove all Individuals')).toBeVisible();
  expect(await box.boundingBox()).toEqual(before);
});

test('a list that could not be loaded does not say that nobody is there', async ({ page, services, signedIn }) => {
  await signedIn();
  await openAttendance(page);
  // Answers one request only, so 'Try again' further down gets the ordinary list.
  await services.next({ path: PRESENT, status: 500 });
  await button(page, 'Check out').click();
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  await expect(page.getByText(/^No Individual/)).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(page.getByText('Dominic Ferraro')).toBeVisible();
});

test('people are found by name, ticked across searches and checked in', async ({ page, services, signedIn }) => {
  await signedIn();
  await openAttendance(page, { selectedLastName: 'Abernathy' });
  await button(page, 'Check In').click();
  await button(page, 'Check-In Individuals').click();
  const first = page.getByPlaceholder('Individual First Name');
  // Walter is ticked before the search for 'Gr' and must still count afterwards: the button says
  // 2, though the search was for Grace.
  await page.getByLabel('press to select or unselect Walter Abernathy').click();
  await first.fill('Gr');
  await first.press('Enter');
  await page.getByLabel('press to select or unselect Grace Lee').click();
  // The stored last name, Abernathy, is missing here on purpose: a search by first name must not
  // be narrowed by it as well.
  expect((await services.bodies(`${ATTENDANCE}/search-for-attendance`)).at(-1)).toEqual({
    perpage: 20,
    start: 0,
    firstName: 'Gr',
    programId: 7,
    date: '03/07/2025',
    fsId: 71,
  });
  // Fifteen minutes pass between the ticks and the button, yet both items below are expected to
  // start at 09:05 AM.
  await services.clock('2025-03-07T09:20:00-05:00');
  await button(page, 'Check In (2)').click();
  await expect(page.getByText('2 Individuals checked in')).toBeVisible();
  const [sent] = await services.bodies<{ items: object[] }>(`${ATTENDANCE}/checkin`);
  // The funding stream goes with each person: Walter is sent with 72, although 71 is the chosen
  // one.
  expect(sent.items).toMatchObject([
    { residentId: 11, fsId: 72, startTime: '09:05 AM' },
    { residentId: 12, fsId: 71, startTime: '09:05 AM' },
  ]);
});

test('filters are applied once, and no time to come can be chosen', async ({ page, services, signedIn }) => {
  await signedIn();
  await openAttendance(page);
  await button(page, 'Open Filters').click();
  // It is 09:05, so 18:30 today still lies ahead and is refused. The request below ends at 23:59,
  // which shows that the refused time was not kept.
  await page.getByLabel(/^To time is/).fill('18:30');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Future Time Not Allowed.')).toBeVisible();
  await page.getByLabel(/^selected date is/).fill('2025-03-06');
  await services.forget();
  // The second click must not lead on past the attendance screen, so Summary has to be there
  // afterwards.
  await button(page, 'Apply Filter').dblclick();
  await expect(button(page, 'Summary')).toBeVisible();
  await expect(page.getByText('03/06/2025')).toBeVisible();
  expect((await services.bodies(COUNTS)).at(-1)).toMatchObject({ date: '03/06/2025', searchTimeEnd: '23:59' });
  await button(page, 'Open Filters').click();
  await button(page, 'Reset').click();
  await expect(button(page, 'Summary')).toBeVisible();
  await expect(page.getByText('03/07/2025')).toBeVisible();
});

test('a home of more than a thousand can be scrolled and ticked', async ({ page, services, signedIn }) => {
  const rows = Array.from({ length: 1700 }, (_, at) => ({
    id: at + 1,
    name: `Person ${at + 1}`,
    fsId: 71,
    checkInTime: '08:00 AM',
  }));
  await signedIn();
  await openAttendance(page);
  await services.next({ path: PRESENT, body: rows });
  await button(page, 'Check out').click();
  // Exact, because 'Person 1' is also the beginning of 'Person 10' and 'Person 100'.
  await expect(page.getByText('Person 1', { exact: true })).toBeVisible();
  await page.mouse.move(200, 600);
  for (let step = 0; step < 20; step++) await page.mouse.wheel(0, 2000);
  // Three digits or more: Person 100 and up, none of which belongs to the first rows of the list.
  const shown = page.getByText(/^Person \d{3,}$/);
  await expect(shown.first()).toBeVisible();
  // Rows come and go until the list stands still.
  await expect(async () => {
    const box = page.getByLabel(`select ${await shown.nth(3).textContent()}`, { exact: true });
    // The row may be gone between reading its name and clicking it. The short timeouts give up
    // quickly, and toPass starts again with a row that is there now.
    await box.click({ timeout: 1000 });
    await expect(box).toBeChecked({ timeout: 1000 });
  }).toPass();
});

test('an answer for another day never stands under the chosen one', async ({ page, services, signedIn }) => {
  await signedIn();
  await openAttendance(page);
  await button(page, 'Check out').click();
  await expect(page.getByText('Dominic Ferraro')).toBeVisible();
  const choose = async (day: string) => {
    await button(page, 'Open Filters').last().click();
    await page.getByLabel(/^selected date is/).fill(day);
    await button(page, 'Apply Filter').click();
  };
  // Keeps back the next request for the list: asked resolves when it has been sent, answer() lets
  // it go on.
  const late = await hold(page, PRESENT);
  await choose('2025-03-06');
  await late.asked;
  await choose('2025-03-07');
  await expect(page.getByText('Dominic Ferraro')).toBeVisible();
  await late.answer();
  await expect(page.getByText('Dominic Ferraro')).toBeVisible();
  await expect(page.getByText('Imani Brooks')).toHaveCount(0);
  // The first opening, the held 6 March and the return to 7 March. The return asks anew instead of
  // waiting for the held answer.
  expect(await services.requests(PRESENT)).toHaveLength(3);
});
