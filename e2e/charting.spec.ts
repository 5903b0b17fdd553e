/*
 * Drives the charting form in a browser and checks both what the page shows and what reaches the
 * server. A test sets up the clock or a failing answer first, signs in, opens a service of one
 * person, picks a schedule and fills in the form. The page and the recorded requests in services
 * are then compared, so a message of success alone is not enough. Order matters: an answer given
 * to services.next must be waiting before the click that uses it, and services.forget separates
 * later requests from earlier ones.
 */
import { findService, provide, setTime } from './chartingSteps';
import { expect, test } from './fixtures';
import { button, changeProfile, hold, lose, loseAnswer } from './steps';

// Four in the afternoon is the "now" that the expected times rest on. Tests about the night call
// services.clock again before they sign in.
test.beforeEach(({ services }) => services.clock('2025-03-07T16:00:00-05:00'));

test('a charted service stands under its schedule with what was written', async ({ page, services, signedIn }) => {
  await signedIn();
  await findService(page, 'Lee, Grace', 'Full health check');
  await provide(page, '1 - 31 Mar');

  // Blood Sugar is still empty, so this save is refused with a message and the form stays open
  // behind it.
  await button(page, 'Save').click();
  await expect(page.getByText('Blood Sugar is required').last()).toBeVisible();
  await button(page, 'OK').click();
  // 200 lies above the upper limit of 150. The range is only a hint: the same value is expected in
  // the saved body below.
  await page.getByRole('textbox', { name: 'Blood Sugar' }).fill('200');
  await expect(page.getByText('(70 - 150)')).toBeVisible();

  await setTime(page, 'Service Start Time', '14:05');
  await button(page, /^Time Taken/).click();
  // Hours and minutes are two separate choices that add up: 1 Hr and 30 Min make 90 minutes, and
  // 14:05 plus 90 minutes is 15:35, shown as 3:35 PM.
  await page.getByRole('radio', { name: '1 Hr', exact: true }).click();
  await page.getByRole('radio', { name: '30 Min', exact: true }).click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('3:35 PM')).toBeVisible();
  // The angle brackets must arrive in the request as typed, neither escaped nor stripped.
  await page.getByRole('textbox', { name: 'Notes' }).fill('Felt <well>');

  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  await expect(page.getByText(/^Service Charted/)).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  // toMatchObject compares just the fields named here, so the body may hold more. A careTrackerId
  // of 0 goes with a new log; the test of an edited log expects another number.
  expect(saved).toMatchObject({
    ServiceStartTime: '14:05',
    ServiceEndTime: '15:35',
    ServiceTime: '3/7/2025 14:05',
    MinsTakenToComplete: 90,
    StatusId: 9,
    careTrackerId: 0,
    bloodSugar: '200',
    Notes: 'Felt <well>',
  });

  await page.getByText(/^Service Charted/).click();
  await expect(page.getByText('90 Mins')).toBeVisible();
});

test('nothing typed is lost when a save ends badly', async ({ page, services, signedIn }) => {
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  // A locator looks the field up anew at each use, so it still works after dialogs have opened and
  // closed over the form.
  const notes = page.getByRole('textbox', { name: 'Notes' });
  // The answer is queued before Save is clicked; the other way round the request could be gone
  // before its answer is set.
  const saveAnswered = async (answer: object) => {
    await services.next({ method: 'POST', path: '/caretracker/api/v2/caretracker/log', ...answer });
    await button(page, 'Save').click();
  };
  await notes.fill('Twice around the park');

  // Both statuses must end the same way, with the message and the text kept. A 401 is treated
  // differently and has its own test.
  for (const status of [500, 403]) {
    await saveAnswered({ status });
    await expect(page.getByText('Something Went Wrong')).toBeVisible();
    await button(page, 'Close').click();
    await expect(notes).toHaveValue('Twice around the park');
  }
  // Without an answer the message shows only for half a second: the phone's time goes in steps until then.
  const message = page.getByText('Something Went Wrong');
  // The helpers that act on the page take this path without the leading /caretracker, while
  // services.next takes it with that part.
  await lose(page, '/api/v2/caretracker/log');
  // pauseAt can only move the page's clock forward, so the moment has to lie after the four
  // o'clock set at the start.
  await page.clock.pauseAt('2025-03-07T17:00:00-05:00');
  await button(page, 'Save').click();
  // isVisible answers at once without waiting, so toPass repeats the step. At 100 ms a step, a
  // message of 500 ms can't be jumped over, and the real time between tries lets the request fail.
  await expect(async () => {
    await page.clock.runFor(100);
    expect(await message.isVisible()).toBe(true);
  }).toPass();
  await page.clock.resume();
  await expect(message).toBeHidden();

  // It may be charted all the same.
  await saveAnswered({ status: 202, body: 'Already charted today' });
  // The save before this one got no answer, so there is a question to confirm here. The second
  // save with the same 202 further down goes without it.
  await button(page, 'Yes').click();
  await expect(page.getByText('Already charted today')).toBeVisible();
  // Cancel leaves the server's objection standing and must bring the form back with its text.
  await button(page, 'Cancel').click();
  await expect(notes).toHaveValue('Twice around the park');
  await saveAnswered({ status: 202, body: 'Already charted today' });
  // Empties the record of requests, so that the poll below can only be satisfied by details loaded
  // after Ok.
  await services.forget();
  await button(page, 'Ok').click();
  await expect(page.getByText('Schedules')).toBeVisible();
  // The heading may be there before the request is made, hence a poll and not a single look.
  await expect.poll(async () => (await services.requests('service-details')).length).toBeGreaterThan(0);
});

test('a save without an answer gives the form back after half a minute, and its end is told later', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  // This failure is meant for the first save only; the one sent by "Try again" finds no prepared
  // answer and succeeds.
  await services.next({ method: 'POST', path: '/caretracker/api/v2/caretracker/log', status: 500 });
  // The save stays open until save.answer() is called, which happens after the form has been left.
  const save = await hold(page, '/api/v2/caretracker/log');
  const notes = page.getByRole('textbox', { name: 'Notes' });
  await notes.fill('Twice around the park');
  await button(page, 'Save').click();
  await expect(button(page, 'Close')).toBeHidden();
  // Moves the page's clock just past the half minute, without the test having to wait that long.
  await page.clock.runFor(31_000);
  await expect(page.getByText(/^No answer yet. It may have been saved/)).toBeVisible();
  await button(page, 'Close').click();
  await expect(notes).toHaveValue('Twice around the park');
  await button(page, 'Back').last().click();
  await expect(page.getByText('Schedules')).toBeVisible();
  // The 500 arrives now, when the form is gone. The offer therefore has to name the service and
  // the person, and show the notes, by itself.
  await save.answer();
  const offer = page.getByRole('alertdialog', { name: '"Walk outdoors, Dominic Ferraro" has not been saved' });
  await expect(offer.getByText('Twice around the park')).toBeVisible();
  await offer.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Success')).toBeVisible();
  await expect(page.getByText('Schedules')).toBeVisible();
  const logs = await services.bodies('/caretracker/api/v2/caretracker/log');
  // An array must match in length too: exactly two requests, the failed one and its repetition,
  // both with the same notes.
  expect(logs).toMatchObject([{ Notes: 'Twice around the park' }, { Notes: 'Twice around the park' }]);
});

test('a service that may be charted already is asked about, until its page has shown how it stands', async ({
  page,
  services,
  signedIn,
}) => {
  const LOG = '/api/v2/caretracker/log';
  const logs = () => services.requests('/caretracker/api/v2/caretracker/log', 'POST');
  const charted = page.getByText('Service Charted by Nora Whitfield');
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  // Unlike lose, this lets the save reach the server and drops only the answer: the page reports a
  // failure, yet the charted service appears after going back.
  await loseAnswer(page, LOG);
  await button(page, 'Save').click();
  await expect(page.getByText('Something Went Wrong')).toBeVisible();
  await expect(page.getByText('Something Went Wrong')).toBeHidden();
  await button(page, 'Back').last().click();
  await expect(charted).toHaveCount(1);

  // The page shows it, so this is another walk: nothing to ask.
  await provide(page, /^As Needed/);
  const save = await hold(page, LOG);
  await button(page, 'Save').click();
  // Waits until the request is really under way. If the clock ran before that, the half minute
  // could pass without a save to give up on.
  await save.asked;
  await page.clock.runFor(31_000);
  await button(page, 'Close').click();
  await button(page, 'Back').last().click();
  // Still one: the second walk is held back and not on the page, so the doubt about it remains and
  // the next save has to ask.
  await expect(charted).toHaveCount(1);

  await provide(page, /^As Needed/);
  await button(page, 'Save').click();
  await expect(page.getByText(/the service may already be charted/)).toBeVisible();
  // The held answer comes in while the question is open, and the question must give way to the
  // news that the service is charted.
  await save.answer();
  await expect(page.getByText(/^It is already charted, without your last changes/)).toBeVisible();
  // Nor does the form that was left say something else over it.
  await expect(page.getByRole('alert')).toHaveCount(0);
  await button(page, 'Close').click();
  await button(page, 'Back').last().click();
  await expect(charted).toHaveCount(2);
  // Two walks and two requests: the one whose answer was lost and the one held back. The third
  // form sent nothing.
  expect(await logs()).toHaveLength(2);
});

test('after midnight, work of the evening before is filed under its own day', async ({ page, services, signedIn }) => {
  // Replaces the afternoon set before the test; it has to happen before signing in, so that the
  // app starts at night.
  await services.clock('2025-03-07T02:15:00-05:00');
  await signedIn();
  await findService(page, 'Brooks, Imani', 'Walk outdoors', 'Night');
  await provide(page, /^As Needed/);
  await setTime(page, 'Service Start Time', '23:10');
  await setTime(page, 'Service End Time', '23:40');
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  // At 02:15 on 7 March, 23:10 of that day is still to come, so the start belongs to 6 March. From
  // 23:10 to 23:40 makes the 30 minutes.
  expect(saved).toMatchObject({ ServiceTime: '03/06/2025 23:10', MinsTakenToComplete: 30 });
});

test('vital signs outside their range are pointed out, and saved', async ({ page, signedIn }) => {
  await signedIn();
  await findService(page, 'Lee, Grace', 'Temperature on feeling unwell');
  await provide(page, /^As Needed/);
  const measure = (name: string, value: string) => page.getByRole('textbox', { name, exact: true }).fill(value);
  // The limits belong to the range: 155 gives no hint, 160 does.
  await measure('Systolic BP', '155');
  await expect(page.getByText('(90 - 155)')).toBeHidden();
  await measure('Systolic BP', '160');
  await expect(page.getByText('(90 - 155)')).toBeVisible();
  // A comma counts as a decimal point. Cut off to 98, the value would lie within 96.5 to 98.7 and
  // no hint would appear.
  await measure('Temperature', '98,9');
  await expect(page.getByText('(96.5 - 98.7)')).toBeVisible();
  const doubt = page.getByText("Are you sure you've entered a proper value for O2?");
  // There are two degrees: 92 is below 95 and only shows the range, while 85 also raises the doubt
  // about a typing mistake. Neither stops the save.
  await measure('O2', '92');
  await expect(page.getByText('(95 - 100)')).toBeVisible();
  await expect(doubt).toBeHidden();
  await measure('O2', '85');
  await expect(doubt).toBeVisible();
  await measure('Diastolic BP', '80');
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
});

test('an edited log opens as it was saved and stays one log', async ({ page, services, signedIn }) => {
  await signedIn();
  await findService(page, 'Lee, Grace', 'Full health check');
  await provide(page, '1 - 31 Mar');
  await button(page, 'Service Options').click();
  await page.getByRole('checkbox', { name: 'Finger prick' }).click();
  await button(page, 'Confirm').click();
  // The ticked option has a form of its own behind a numbered button; what is entered there must
  // come back as a reading tied to that option.
  await button(page, '1. Finger prick').click();
  await page.getByRole('textbox', { name: 'Strips left' }).fill('12');
  await button(page, 'Close').click();
  await page.getByRole('textbox', { name: 'Blood Sugar' }).fill('120');
  await page.getByRole('textbox', { name: 'Insulin Units' }).fill('4');
  await button(page, /^Specify Site/).click();
  await page.getByText('Thigh').click();
  await page.getByRole('textbox', { name: 'Notes' }).fill('Calm');
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();

  await button(page, /^Row actions/).click();
  await page.getByText('Edit', { exact: true }).last().click();
  await expect(page.getByRole('textbox', { name: 'Notes' })).toHaveValue('Calm');
  // The chosen site is part of the button's name, which shows that it was loaded with the log.
  await expect(button(page, 'Specify Site, Thigh')).toBeVisible();
  await page.getByRole('textbox', { name: 'Notes' }).fill('Calm, and hungry');
  // Without this the first body found would be that of the original save, not that of the edit.
  await services.forget();
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  expect(saved).toMatchObject({
    Notes: 'Calm, and hungry',
    insulinInjSite: 'Thigh',
    ServiceOption: [121],
    readings: [{ value: '12', optionId: 121 }],
  });
  // An id other than 0 means the existing log is sent again, and the single card below confirms
  // that no second one was made.
  expect(saved).not.toMatchObject({ careTrackerId: 0 });
  await expect(page.getByText(/^Service Charted/)).toHaveCount(1);
});

test('a service cannot end later than now', async ({ page, services, signedIn }) => {
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  // Half an hour after the four o'clock of the clock. The owner in the next test may save the very
  // same time.
  await setTime(page, 'Service End Time', '16:30');
  await button(page, 'Save').click();
  // The s flag lets the dot cross line breaks in the message, and the minutes stay open because
  // the clock goes on running.
  await expect(page.getByText(/must not extend into the future.*03\/07\/2025 04:\d\d PM/s)).toBeVisible();
  expect(await services.requests('/caretracker/log', 'POST')).toHaveLength(0);
});

test('who may chart ahead of time can ask for an alert then', async ({ page, services, signedIn }) => {
  await signedIn('owner');
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  await setTime(page, 'Service End Time', '16:30');
  await page.getByRole('checkbox', { name: 'Yes, send me an alert' }).click();
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  expect(saved).toMatchObject({ ServiceEndTime: '16:30', notifyInFuture: true });
});

test('another day without a bowel movement is saved only after reading what to do', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn();
  await findService(page, 'Solberg, Henrik', 'Bowel movement');
  await provide(page, /^10:00 PM/);
  await button(page, /^BM Types/).click();
  await page.getByRole('checkbox', { name: 'No BM' }).click();
  await button(page, 'Done').click();
  // With "No BM" there is nothing to classify, so the question about the type must vanish.
  await expect(page.getByText('Bristol Stool Type')).toBeHidden();
  await button(page, 'Save').click();
  // The advice comes before the save is complete; success is expected only after OK. Note that
  // no_BM is sent as the text 'True', sendAlert as a boolean.
  await expect(page.getByText(/No BMs reading found from the last 3 day/)).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('Success')).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  expect(saved).toMatchObject({ bMRecord: { no_BM: 'True', sendAlert: true } });
});

test('a refusal needs its reason, and nothing else', async ({ page, services, signedIn }) => {
  await signedIn();
  await findService(page, 'Lee, Grace', 'Full health check');
  await button(page, 'Select Option').last().click();
  await page.getByText('Service Not Provided').click();
  // Blood Sugar is empty here as well, but a service not provided asks only for the reason.
  await button(page, 'Save').click();
  await expect(page.getByText('Please Select Reason').last()).toBeVisible();
  await button(page, 'OK').click();
  await button(page, /^Reason/).click();
  await page.getByText('Individual Absent').click();
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  expect(saved).toMatchObject({ StatusId: 13 });
});

test('at night the list, the service and the form lead to the day on which the work was done', async ({
  page,
  services,
  signedIn,
}) => {
  await services.clock('2025-03-07T02:15:00-05:00');
  await signedIn();
  // The night shift runs, so nobody has to choose it.
  await button(page, 'Care Tracker').last().click();
  await page.getByText('Solberg, Henrik').last().click();
  await page.getByText('Night check').last().click();
  await provide(page, /^11:30 PM/);
  await expect(page.getByText('2:15 AM').first()).toBeVisible();
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  await expect(page.getByText(/^Service.* at 02:15 AM/)).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  // Two days in one log: the work was done at 02:15 on 7 March, while ServiceDate keeps the
  // planned 23:30 of 6 March.
  expect(saved).toMatchObject({
    ServiceTime: '03/07/2025 02:15',
    ServiceDate: '2025-03-06T23:30:00',
    ShiftName: 'Night',
  });
});

test('a service is charted in the time of its place', async ({ page, services, signedIn }) => {
  const central = 12;
  // Has to come before signing in, so that the app starts with the changed profile.
  await changeProfile(services, { ohTimezones: [{ ohId: 7, locationId: 7, timeZoneId: central }] });
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  // 16:00 at five hours behind UTC is 21:00 UTC; Central time is six hours behind in early March,
  // which gives 15:00.
  expect(saved).toMatchObject({ ServiceStartTime: '15:00' });
});

test('services of a date range keep their distance', async ({ page, signedIn }) => {
  await signedIn();
  await findService(page, 'Lee, Grace', 'Full health check');
  const chartAt = async (start: string) => {
    await setTime(page, 'Service Start Time', start);
    await button(page, 'Save').click();
  };
  await provide(page, '1 - 31 Mar');
  await page.getByRole('textbox', { name: 'Blood Sugar' }).fill('120');
  await chartAt('09:00');
  await expect(page.getByText(/^Service Charted/)).toBeVisible();
  await provide(page, '1 - 31 Mar');
  await page.getByRole('textbox', { name: 'Blood Sugar' }).fill('130');
  // 11:00 is two hours after 09:00 and is refused. 13:00 is exactly four hours after it and
  // passes, so the limit itself is allowed.
  await chartAt('11:00');
  const refusal = 'Charting cannot occur with less than a 4 hours gap between daily occurrences';
  await expect(page.getByText(refusal)).toBeVisible();
  await button(page, 'OK').click();
  // The refusal leaves the form filled in, so only the start has to be changed.
  await chartAt('13:00');
  await expect(page.getByText('Success')).toBeVisible();
});

test('a save in a session that is over leads to the sign-in', async ({ page, services, signedIn }) => {
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  await services.next({ method: 'POST', path: '/caretracker/api/v2/caretracker/log', status: 401 });
  await button(page, 'Save').click();
  await expect(button(page, 'Switch / Add New Organization')).toBeVisible();
  await expect(page.getByText('Not saved: your session has ended.')).toBeVisible();
  // The token must be gone from the session storage too, not just the page changed.
  expect(await page.evaluate(() => sessionStorage.getItem('usertoken'))).toBeNull();
});

test('a service saved at the moment of signing out is not filed for whoever comes next', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  // With the clock stopped, the save can't get past anything that waits for a timer, which leaves
  // room to change the session between click and request.
  await page.clock.pauseAt('2025-03-07T17:00:00-05:00');
  await button(page, 'Save').click();
  // Puts another user's token in place, as if someone else had signed in meanwhile. The five
  // seconds that follow give the pending save its chance to go out.
  await page.evaluate(() => sessionStorage.setItem('usertoken', 'Bearer T-owner'));
  await page.clock.runFor(5000);
  await page.clock.resume();
  await expect(page.getByText('Success')).toBeHidden();
  expect(await services.requests('/caretracker/log', 'POST')).toEqual([]);
});

test('a log that cannot be loaded is not replaced by an empty one', async ({ page, services, signedIn }) => {
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  // Editing loads the log from this path, while opening the charted card uses a GET on the log
  // itself. That is why the failure is prepared twice.
  await services.next({ path: '/caretracker/api/caretracker/get-ctservice-provided-log', status: 500 });
  await button(page, /^Row actions/).click();
  await page.getByText('Edit', { exact: true }).last().click();
  await expect(page.getByText('Something went wrong.')).toBeVisible();
  await button(page, 'OK').click();
  // With Save on offer, a form that never got its content could overwrite the stored log.
  await expect(button(page, 'Save')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(button(page, 'Save')).toBeVisible();
  await button(page, 'Back').last().click();
  await services.next({ method: 'GET', path: '/caretracker/api/v2/caretracker/log', status: 500 });
  await page.getByText(/^Service Charted/).click();
  await button(page, 'Try again').click();
  await expect(page.getByText('Charted by Nora Whitfield for 04:00 PM')).toBeVisible();
});

test('a mentioned colleague is told of the note', async ({ page, services, signedIn }) => {
  await signedIn();
  await findService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await provide(page, /^As Needed/);
  await page.getByRole('textbox', { name: 'Notes' }).click();
  await page.keyboard.type('Told @pri');
  await button(page, 'Priya Raman').click();
  await page.keyboard.type('at noon');
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  const [saved] = await services.bodies('/caretracker/log', 'POST');
  // "at noon" was typed without a space before it, so the space comes with the chosen name. Tags
  // carries the colleague's id as text.
  expect(saved).toMatchObject({ Notes: 'Told @Priya Raman at noon', Tags: '15' });
});
