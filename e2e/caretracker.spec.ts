/*
 * Follows the charting of care from the list of people to their services, the detail of one
 * service and its log. The tests set the services' clock and single answers, then read from the
 * recorded requests which day, shift and filters the app asked for. Much of it turns on the night
 * shift, which runs from 23:00 to 07:00 and so belongs to two dates. Other tests hold, delay or
 * lose an answer, to see that the page neither mixes up two shifts nor takes a failure for an
 * empty list. Answers have to be arranged before the step that asks for them.
 */
import type { Controls } from '../services/controls';
import { expect, test } from './fixtures';
import { button, hold, lose, openCareTracker, openService, scroll, shift } from './steps';

const RESIDENTS = '/caretracker/api/v2/caretracker/residents';
const SERVICES = '/caretracker/api/v2/caretracker/res-services';
const DETAIL = '/caretracker/api/v2/caretracker/service-details';
const SHIFTS = '/main/api/facility/shifts/';

/**
 * Undefined as long as nothing was sent to the path. Inside expect.poll that only means another
 * try; a plain expect needs the request to be there already.
 */
const lastBody = async (services: Controls, path: string) => (await services.bodies(path)).at(-1);

test.beforeEach(({ services }) => services.clock('2025-03-07T16:00:00-05:00'));

test('an agency without shifts sees everybody due on the day', async ({ page, services, signedIn }) => {
  // Set up before signing in, so that the app can't get the ordinary shifts first. With none, the
  // day runs from 12:00AM to 11:59PM and shiftId is 0.
  await services.next({ path: SHIFTS, body: [] });
  await services.next({
    path: RESIDENTS,
    body: {
      count: 1,
      residents: [
        {
          residentId: 12,
          firstName: 'Grace  ',
          lastName: 'Lee',
          gender: 9,
          dob: '1963-09-30',
          imagePath: null,
          servicesCount: 3,
          asNeededCount: 1,
          total: 5,
        },
      ],
    },
  });
  await signedIn();
  await openCareTracker(page);
  await expect(page.getByText('Lee, Grace', { exact: true })).toBeVisible();
  await expect(page.getByText('3 Service(s) | 1 As Needed | 5 Scheduled')).toBeVisible();
  // Born on 30 September 1963, she is 61 on 7 March 2025. Subtracting the years alone would give
  // 62, which she only becomes in September.
  await expect(page.getByText('/ 61', { exact: true })).toBeVisible();
  // A request sent before the shifts were known would turn up in others.
  const [request, ...others] = await services.requests(RESIDENTS);
  expect(others).toHaveLength(0);
  expect(request.body).toEqual({
    jumpDate: '03/07/2025',
    dateFrom: '3/7/2025 12:00AM',
    dateTo: '3/7/2025 11:59PM',
    shiftId: 0,
    programId: 0,
    residentId: 0,
    assignedTo: 0,
    pageNo: 1,
    pageSize: 20,
    unAssignedProgramAccess: true,
  });
});

test('at night the list opens on the night that is under way', async ({ page, services, signedIn }) => {
  await services.clock('2025-03-07T02:15:00-05:00');
  await signedIn();
  await openCareTracker(page);
  await expect(shift(page, 'Night')).toHaveAttribute('aria-selected', 'true');
  await button(page, /Solberg, Henrik/).click();
  await expect(page.getByText('03:00AM')).toBeVisible();
  // At 02:15 on 7 March the night is the one that began on the 6th. The texts are compared letter
  // by letter, and the two dates are written differently: 03/06 with zeros, 3/7 without.
  const night = { dateFrom: '03/06/2025 23:00:00', dateTo: '3/7/2025 07:00:00', shiftId: 3 };
  // One request means that the list opened on the night at once, and not on another shift first.
  expect(await services.requests(RESIDENTS)).toHaveLength(1);
  expect(await lastBody(services, RESIDENTS)).toMatchObject(night);
  expect(await lastBody(services, SERVICES)).toMatchObject(night);
});

test('a slow answer for another shift never stands under the chosen one', async ({ page, services, signedIn }) => {
  await signedIn();
  await openCareTracker(page);
  await expect(button(page, /Solberg, Henrik/)).toBeVisible();
  const night = await hold(page, RESIDENTS);
  await shift(page, 'Night').click();
  // The night's request must be on its way before the day is chosen, or the two would not overlap.
  await night.asked;
  await shift(page, 'Day').click();
  const day = page.getByText('4 Service(s) | 1 As Needed | 3 Scheduled').first();
  await expect(day).toBeVisible();
  const late = [{ residentId: 99, firstName: 'Late', lastName: 'Answer' }];
  // Set up after the day's list has arrived, so that only the held request can take it. If the app
  // let the late answer through, its single person would replace the day's list.
  await services.next({ path: RESIDENTS, body: { count: 1, residents: late } });
  await night.answer();
  await expect(day).toBeVisible();
});

test('pages follow the scrolling; one that was lost is asked for again', async ({ page, services, signedIn }) => {
  await services.seed('large');
  await services.clock('2025-03-07T16:00:00-05:00');
  await signedIn();
  await openCareTracker(page);
  const first = button(page, /Abernathy, Walter/);
  // One page holds 20 people, the pageSize of the request.
  await expect(page.getByText(/Service\(s\)/)).toHaveCount(20);
  // Page 1 is here already, so the failure meets page 2.
  await services.next({ path: RESIDENTS, status: 500 });
  await scroll(page, 4000);
  await expect(page.getByRole('alert')).toBeVisible();
  // Away from the end and back again: reaching the end a second time is what asks for the lost
  // page.
  await scroll(page, -4000);
  await expect(first).toBeInViewport();
  await scroll(page, 4000);
  const pages = async () => (await services.bodies<{ pageNo: number }>(RESIDENTS)).map(({ pageNo }) => pageNo);
  // Page 2 appears twice and page 3 not at all. Going on to 3 after the failure would leave out
  // twenty people without a word.
  await expect.poll(pages).toEqual([1, 2, 2]);
});

test('a failure is not shown as nothing to do', async ({ page, services, signedIn }) => {
  await services.next({ path: RESIDENTS, status: 500 });
  await signedIn();
  await openCareTracker(page);
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  await expect(page.getByText(/No .* found/)).toHaveCount(0);
  await button(page, 'Try again').click();
  // The list of people failed with a status; this request gets no answer at all. Both must read as
  // a failure.
  await lose(page, SERVICES);
  await button(page, /Lee, Grace/).click();
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  await expect(page.getByText(/No Service Found/)).toHaveCount(0);
  // An empty list that did arrive. Only now may the page say that there is no service.
  await services.next({ path: SERVICES, body: [] });
  await button(page, 'Try again').click();
  await expect(page.getByText('No Service Found with this date 3/7/2025')).toBeVisible();
});

test('services that cannot be shown yet do not look like none', async ({ page, services, signedIn }) => {
  await signedIn();
  await openCareTracker(page);
  await shift(page, 'All').click();
  // Neither of these two is the list of services itself, yet without them it can't be shown. One
  // press of 'Try again' has to fetch again whatever failed.
  await services.next({ path: '/main/api/user/residents-with-programs', status: 500 });
  await services.next({ path: '/auth/api/permissions', status: 500 });
  await button(page, /Lee, Grace/).click();
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  await button(page, 'Try again').click();
  // Only now, so that it meets the detail of the service and not an earlier step.
  await services.next({ path: DETAIL, status: 500 });
  await button(page, /Morning routine/).click();
  await expect(page.getByText('The service could not be loaded.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(button(page, /^08:00 AM/)).toBeVisible();
});

test('the list opens with the kind of assignee that the agency usually looks at', async ({
  page,
  services,
  signedIn,
}) => {
  // The setting comes 400 ms late. The list has to wait for it: asking first with assignedTo 0 and
  // then with 1 would make two requests and show the wrong people for a moment.
  await services.next({ path: '/main/api/caretracker/setting', body: { assignedTo: 1 }, delayMs: 400 });
  await signedIn();
  await openCareTracker(page);
  await expect(page.getByText(/Service\(s\)/).first()).toBeVisible();
  const [request, ...others] = await services.requests(RESIDENTS);
  expect(others).toHaveLength(0);
  expect(request.body).toMatchObject({ assignedTo: 1, programId: 0, residentId: 0, serviceId: 0 });
  await button(page, 'filters').click();
  await expect(button(page, 'Select an Assignee, Assigned to Me')).toBeVisible();
});

test('filters narrow the list, come back when reopened, and can be taken off', async ({ page, services, signedIn }) => {
  await signedIn();
  await openCareTracker(page);
  await button(page, 'filters').click();
  await button(page, /^Program,/).click();
  await button(page, 'Birch Day Center').click();
  await button(page, /Select an Assignee/).click();
  await page.getByRole('button', { name: 'Assigned to Me', exact: true }).click();
  await button(page, 'Apply Filter').click();

  // One list in the stack, not a second one over the first.
  await expect(page.locator('[aria-label="filters"]')).toHaveCount(1);
  const chosen = { programId: 44, assignedTo: 1, residentId: 0, serviceId: 0, unAssignedProgramAccess: true };
  // Filters that were not touched are sent as 0, which means no restriction.
  await expect.poll(() => lastBody(services, RESIDENTS)).toMatchObject(chosen);
  // The list of an agency without shifts does send a jumpDate; this one must not.
  expect(await lastBody(services, RESIDENTS)).not.toHaveProperty('jumpDate');

  // Opened a second time, the form has to show what is in force, not start out empty.
  await button(page, 'filters').click();
  await expect(button(page, 'Program, Birch Day Center')).toBeVisible();
  await button(page, 'Reset').click();
  const none = { programId: 0, assignedTo: 0, residentId: 0, serviceId: 0 };
  await expect.poll(() => lastBody(services, RESIDENTS)).toMatchObject(none);
});

test('one person is found by last name', async ({ page, services, signedIn }) => {
  await signedIn();
  await openCareTracker(page);
  await button(page, 'Search Individual By Last Name').click();
  const search = page.getByPlaceholder('Search Individuals By Last Name');
  await search.fill('Nobody');
  await search.press('Enter');
  await expect(page.getByText('No Individual Found')).toBeVisible();
  await search.fill('Lee');
  await search.press('Enter');
  // The same name also stands in the list behind, so the search is confined to the topmost dialog.
  await page.getByRole('dialog').last().getByRole('button', { name: 'Lee, Grace' }).click();
  // The search by name ends in an id: the list is asked for person 12, not for everybody called
  // Lee.
  await expect.poll(() => lastBody(services, RESIDENTS)).toMatchObject({ residentId: 12 });
  await expect(page.getByText(/Service\(s\)/)).toHaveCount(1);
  await button(page, 'Show everybody').click();
  await expect.poll(() => page.getByText(/Service\(s\)/).count()).toBeGreaterThan(1);
});

test('services are narrowed by category and by the beginning of a word', async ({ page, signedIn }) => {
  await signedIn();
  await openCareTracker(page);
  await shift(page, 'All').click();
  await button(page, /Lee, Grace/).click();
  const walk = button(page, /Walk outdoors/);
  await expect(walk).toBeVisible();
  await page.getByRole('tab', { name: 'Medical' }).click();
  await expect(walk).toHaveCount(0);
  const search = page.getByPlaceholder('Search service...');
  // Medical is still the chosen tab and hides the walk, but the search finds it all the same.
  // Capitals don't matter, and any word of the name may begin with the text: 'OUT' fits
  // 'outdoors'.
  await search.fill('OUT');
  await expect(walk).toBeVisible();
  await expect(button(page, /Morning routine/)).toHaveCount(0);
  // The same word without its first letter: text from the middle of a word finds nothing.
  await search.fill('utdoors');
  await expect(walk).toHaveCount(0);
  await button(page, 'Clear search').click();
  await expect(button(page, /Morning routine/)).toBeVisible();
});

test('what was charted stands under its time, can be read and taken back', async ({ page, services, signedIn }) => {
  const charted = page.getByText('Service Charted by Nora Whitfield');
  await signedIn();
  await openCareTracker(page);
  await shift(page, 'Day').click();
  await openService(page, 'Lee, Grace', 'Morning routine');
  await button(page, /^08:00 AM/).click();
  // Until the new log has arrived, the time that still looks open must not be charted again.
  const detail = await hold(page, DETAIL);
  await button(page, 'Save').click();
  // Saved, but the new log is still held back. A second tap here would chart the same service
  // twice.
  await expect(button(page, /^08:00 AM/)).toBeDisabled();
  await detail.answer();
  await charted.click();
  await expect(page.getByText('Service Log')).toBeVisible();
  await expect(page.getByText('Services Provided', { exact: true })).toBeVisible();
  await button(page, 'Back').last().click();

  const undo = async () => {
    await button(page, /^Row actions/).click();
    await page.getByText('Undo', { exact: true }).click();
  };
  // A fault of the service and a missing right must end alike: the entry stays, the message can be
  // closed, and no 'Processing' is left over the page.
  for (const refusal of [{ status: 500 }, { status: 403 }]) {
    await services.next({ path: '/caretracker/api/v2/caretracker/undo-log/', ...refusal });
    await undo();
    await expect(page.getByText('Something went wrong')).toBeVisible();
    await button(page, 'OK').click();
    await expect(charted).toBeVisible();
    await expect(page.getByText('Processing')).toHaveCount(0);
  }
  await services.forget();
  await undo();
  await expect(charted).toHaveCount(0);
  await expect(button(page, /^08:00 AM/)).toBeVisible();
  // Undoing also brings the list of services behind the detail up to date, once, and for the same
  // day and shift as before: shift 1, from 07:00.
  await expect.poll(() => lastBody(services, SERVICES)).toMatchObject({ shiftId: 1, dateFrom: '3/7/2025 07:00:00' });
  expect(await services.requests(SERVICES)).toHaveLength(1);
});

test('skin marks are measured on the drawing itself and shown again with the log', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn();
  await openCareTracker(page);
  await shift(page, 'All').click();
  await openService(page, 'Abernathy, Walter', 'Skin check');
  await button(page, /^07:30 PM/).click();
  await button(page, 'Mark').click();
  // Positions count from the upper left corner of the drawing. Three marks are set and the last is
  // taken back, so two remain to be saved.
  for (const position of [
    { x: 82, y: 120 },
    { x: 238, y: 150 },
    { x: 10, y: 10 },
  ]) {
    await page.getByLabel(/^Body map/).click({ position });
  }
  await button(page, 'Undo Last').click();
  await button(page, 'Close').last().click();
  await expect(page.getByText('Total Marked Areas (2)')).toBeVisible();
  await button(page, 'Save').click();
  await page.getByText('Service Charted by Nora Whitfield').click();
  await expect(page.getByLabel('Body map, 2 marked areas')).toBeVisible();
  const mark = { f: 0, r: 4, sw: 5, type: 0 };
  const [saved] = await services.bodies('/caretracker/api/v2/caretracker/log', 'POST');
  // lx and ly repeat the position of the mark before: 0, 0 for the first, and 82, 120 for the
  // second. The mark that was taken back leaves no trace.
  expect(saved).toMatchObject({
    skin: [
      { ...mark, lx: 0, ly: 0, x: 82, y: 120 },
      { ...mark, lx: 82, ly: 120, x: 238, y: 150 },
    ],
  });
});

test('a service due tomorrow waits for tomorrow', async ({ page, services, signedIn }) => {
  await signedIn();
  await openCareTracker(page);
  await page.locator('input[type=date]').fill('2025-03-08');
  await shift(page, 'All').click();
  await openService(page, 'Lee, Grace', 'Morning routine');
  expect(await lastBody(services, DETAIL)).toMatchObject({ jumpDate: '03/08/2025' });
  await expect(page.getByText(/^08:00 AM/).last()).toBeVisible();
  // The time is there to be read, but it is no button as long as its day has not come.
  await expect(button(page, /^08:00 AM/)).toHaveCount(0);

  // Ten minutes past the due time on the day itself. The service is left and opened anew, and now
  // the same time can be pressed.
  await services.clock('2025-03-08T08:10:00-05:00');
  await button(page, 'Back').last().click();
  await button(page, /Morning routine/).click();
  await button(page, /^08:00 AM/).click();
  await expect(page.getByText('Provide Service')).toBeVisible();
});

test('a phone set to another zone still lists the agency’s night', async ({ page, services, signedIn }) => {
  await services.clock('2025-03-07T00:30:00-05:00');
  // The phone says 21:30 on 6 March while the agency has 00:30 on the 7th. Going by the phone it
  // would not be night yet, so the bounds below can only come from the agency's time.
  await page.clock.setFixedTime('2025-03-06T21:30:00-05:00');
  await signedIn();
  await openCareTracker(page);
  await expect(button(page, /Abernathy, Walter/)).toBeVisible();
  expect(await lastBody(services, RESIDENTS)).toMatchObject({
    dateFrom: '03/06/2025 23:00:00',
    dateTo: '3/7/2025 07:00:00',
  });
});

test('whose services they are is told as soon as it can be', async ({ page, services, signedIn }) => {
  await signedIn();
  await openCareTracker(page);
  // The person's own record fails, so the name has to come from what the list already knew.
  await services.next({ path: '/main/api/v2/resident/', status: 500 });
  await button(page, /Lee, Grace/).click();
  await expect(page.getByText('Grace Lee')).toBeVisible();
});

test('midnight does not change the night that is being charted', async ({ page, services, signedIn }) => {
  await services.clock('2025-03-06T23:20:00-05:00');
  await signedIn();
  await openCareTracker(page);
  await openService(page, 'Solberg, Henrik', 'Night check');
  // At 23:20 the night has begun on the current date and ends on the next one; at 02:15 it would
  // be the other way round. The bounds must stay the same on both sides of midnight.
  const night = { startDate: '3/6/2025 23:00:00', endDate: '03/07/2025 07:00:00' };
  expect(await lastBody(services, DETAIL)).toMatchObject(night);
  await page.getByText(/^11:30 PM/).click();
  await expect(page.getByText('Service Name')).toBeVisible();
  await services.clock('2025-03-07T00:10:00-05:00');
  // Without this the request from before midnight would satisfy the check below, even if going
  // back asked for nothing.
  await services.forget();
  await page.goBack();
  await expect.poll(() => lastBody(services, DETAIL)).toMatchObject(night);
});

test('after midnight a look at another day does not lead the next person to the night before', async ({
  page,
  services,
  signedIn,
}) => {
  await services.clock('2025-03-06T23:20:00-05:00');
  await signedIn();
  await openCareTracker(page);
  await expect(button(page, /Solberg, Henrik/)).toBeVisible();
  await services.clock('2025-03-07T00:30:00-05:00');
  await button(page, /Solberg, Henrik/).click();
  // The list has a date field too; the last one belongs to the person who was opened over it.
  const day = page.locator('input[type=date]').last();
  await day.fill('2025-03-05');
  await expect.poll(() => lastBody(services, SERVICES)).toMatchObject({ dateFrom: '03/05/2025 23:00:00' });
  await button(page, 'Close').last().click();
  await button(page, /Brooks, Imani/).click();
  // At 00:30 the night in progress is the one that began on 6 March. Neither the 5 March looked at
  // for Henrik nor the new calendar day may decide what is asked for Imani.
  const night = { jumpDate: '03/06/2025', dateFrom: '3/6/2025 23:00:00', dateTo: '03/07/2025 07:00:00' };
  await expect.poll(() => lastBody(services, SERVICES)).toMatchObject(night);
});

test('a list left open overnight goes on with the new day', async ({ page, services, signedIn }) => {
  await services.clock('2025-03-06T14:50:00-05:00');
  await signedIn();
  await openCareTracker(page);
  await expect(button(page, /Solberg, Henrik/)).toBeVisible();
  await services.clock('2025-03-07T08:10:00-05:00');
  // Five minutes on the page's clock, enough for its timers to come due after the night.
  await page.clock.fastForward('05:00');
  await expect.poll(() => lastBody(services, RESIDENTS)).toMatchObject({ dateFrom: '3/7/2025 07:00:00' });
  await openService(page, 'Solberg, Henrik', 'Morning routine');
  await page.getByText(/^08:00 AM/).click();
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  // The service was due at 08:00, but what is saved is the time of charting, 08:10, on the new day
  // and not on the day the list was opened.
  expect(saved).toMatchObject({ ServiceTime: '3/7/2025 08:10' });
});

test('after the night neither a quick tap nor the next shift leads to the day before', async ({
  page,
  services,
  signedIn,
}) => {
  await services.clock('2025-03-06T23:20:00-05:00');
  await signedIn();
  await openCareTracker(page);
  await expect(button(page, /Solberg, Henrik/)).toBeVisible();
  await services.clock('2025-03-07T07:30:00-05:00');
  // At 07:30 the night is over, and Day has to mean 7 March. Kept from the evening before, the
  // date would lead to the shift of the 6th.
  await shift(page, 'Day').click();
  await expect.poll(() => lastBody(services, RESIDENTS)).toMatchObject({ dateFrom: '3/7/2025 07:00:00' });

  await services.clock('2025-03-08T08:10:00-05:00');
  // The answer about the time takes 800 ms, so the tap below comes before the app can know that it
  // is 8 March.
  await services.next({ path: '/main/api/location/0/currentdatetime', delayMs: 800 });
  // What the browser reports when somebody comes back to the app.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await button(page, /Solberg, Henrik/).click();
  // The tap has to wait for the new time. Sent at once, the request would still ask for 7 March.
  await expect.poll(() => lastBody(services, SERVICES)).toMatchObject({ dateFrom: '3/8/2025 07:00:00' });
});
