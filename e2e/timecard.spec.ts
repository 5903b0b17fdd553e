/*
 * Plays a working day's time card in the browser, from clocking in through the checklist and the
 * clock-out to submitting, with most of the tests spent on what goes wrong on the way. A test
 * first prepares the services and the phone's position, then signs in, opens the time card and
 * presses what a person would press. Replies queued with services.next stand in for the usual
 * ones, and held replies wait for services.release. Queued replies and the clock therefore have to
 * be set before the step that asks for them. At the end, the recorded request bodies show what was
 * really sent, and how often.
 */
import { expect, test } from './fixtures';
import { button, hold, loseAnswer } from './steps';
import {
  arrive,
  beAtWork,
  beClockedIn,
  chooseWork,
  CLOCK_IN,
  CLOCK_OUT,
  header,
  pick,
  setDate,
  sheet,
  tile,
} from './timecardSteps';

test('arriving at work: one clock-in, as it stood on the screen', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  // The address shows that the position has arrived. A clock-in without one is refused, so the
  // press has to wait for it.
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await chooseWork(page);
  // Two quick presses must give one clock-in: the list compared below has exactly one entry, and a
  // second request would make it longer.
  await button(page, 'Clock In').dblclick();
  for (const text of ['Whitfield, Nora', '03/07/2025 2:05 PM', 'Friday', 'Maple House']) {
    await expect(sheet(page).getByText(text)).toBeVisible();
  }
  // The time sent is the one the sheet showed: 2:05 PM on 03/07/2025 goes out as 2025-03-07
  // 14:05:00.
  expect(await services.bodies(CLOCK_IN)).toEqual([
    {
      ohId: 7,
      jobCodeId: 31,
      isCustomCIODate: true,
      coordinates: '40.5,-74.25',
      address: '12 Juniper Lane, Harborview, NY 10999, USA',
      clockInDate: '2025-03-07 14:05:00',
      attendanceType: 'RegularWork',
      comment: '',
      isMobileEntry: true,
    },
  ]);
  await button(page, 'Done').click();
  await tile(page).click();
  await expect(header(page, 'Clock Out')).toBeVisible();
});

// Unlike its neighbours, this test does not call arrive, and it answers No when asked, so the form
// is filled in but has no position to send.
test('without a position nothing is sent', async ({ page, services, signedIn }) => {
  await signedIn();
  await tile(page).click();
  await button(page, 'No').click();
  await chooseWork(page);
  await button(page, 'Clock In').click();
  await expect(page.getByText('Location is Required.')).toBeVisible();
  expect(await services.requests(CLOCK_IN)).toEqual([]);
});

test('a closed pay period and an overlapping time card are refused, and the form stays', async ({
  page,
  services,
  signedIn,
}) => {
  await arrive(page, services);
  // Both replies are queued before the sign-in, so they are ready whenever the app asks. The
  // overlap check answers true, which means the chosen time collides with another card.
  await services.next({ path: '/main/api/cio/settings/get', body: { preventOverlapping: true } });
  await services.next({ path: '/main/api/timecard/isoverlapping', body: true });
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await chooseWork(page, /NIGHT/);
  await setDate(page, '2025-02-28');
  await expect(page.getByText('You are not allowed to clock in in previous pay period.')).toBeVisible();
  // In a closed period the button itself is gone, whereas an overlap is found only after pressing
  // it.
  await expect(button(page, 'Clock In')).toBeHidden();
  await setDate(page, '2025-03-02');
  await button(page, 'Clock In').click();
  await expect(page.getByText('The selected time is overlapping with other time card(s)!')).toBeVisible();
  await button(page, 'Close').click();
  // The refusal must cost no input: the job code and the chosen date are still there, and the
  // button can be pressed again.
  await expect(button(page, 'Select Job Code, NIGHT - (Night shift)')).toBeVisible();
  await expect(page.getByText('03/02/2025')).toBeVisible();
  await expect(button(page, 'Clock In')).toBeEnabled();
  // Only the date was changed, so the time of day stays: 2:05 PM now on 03/02/2025. One entry also
  // shows that the closed period never got as far as this check.
  expect(await services.bodies('isoverlapping')).toEqual([{ staffId: 12, clockInDate: '03/02/2025 02:05 PM' }]);
  expect(await services.requests(CLOCK_IN)).toEqual([]);
});

test('the codes of one program are never offered for another', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  await chooseWork(page);
  // Held only after the first program's codes have been used, so the list that waits is the one
  // for the newly picked program.
  const codes = await hold(page, '/jobcode/list/short/12/9');
  await pick(page, 'Program', /Willow Court/);
  await button(page, 'Select Job Code, Select Job Code').click();
  // The loading sign proves that the sheet is open. Without it, the next check would pass simply
  // because nothing is shown yet.
  await expect(sheet(page).getByLabel('Loading')).toBeVisible();
  await expect(sheet(page).getByText('DSP')).toBeHidden();
  await codes.answer();
  // DSP is in the new program's list too, so it may appear, but only once that list has arrived.
  await expect(sheet(page).getByText('DSP')).toBeVisible();
});

test('whoever the agency asks for must be chosen, however late it says so', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  const setting = { programId: 7, jobCodeIds: [31], showIndividual: true, showFundingStream: true };
  const path = '/main/api/facility/get-person-based-individual-settings';
  const required = { isIndividualRequired: false, isFundingStreamRequired: true };
  await services.next({ path, body: [{ ...setting, ...required }], held: true });
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await chooseWork(page);
  // Pressed while the settings are still held, so the form does not yet know that a funding stream
  // is required. The press must wait for them and end in Required, not in a clock-in.
  await button(page, 'Clock In').click();
  await services.release();
  await expect(page.getByText('Required', { exact: true })).toBeVisible();
  await pick(page, 'Pick a Individual', /Lee, Grace/);
  // Picking an individual clears the mark, but the funding stream is still open, so the next press
  // has to bring it back.
  await expect(page.getByText('Required', { exact: true })).toBeHidden();
  await button(page, 'Clock In').click();
  await expect(page.getByText('Required', { exact: true })).toBeVisible();
  await pick(page, 'Funding Stream', /Private pay/);
  await button(page, 'Clock In').click();
  await expect(button(page, 'Done')).toBeVisible();
  // Three presses, one clock-in: toMatchObject also compares the length of the list, so an early
  // request would fail here.
  expect(await services.bodies(CLOCK_IN)).toMatchObject([{ residentId: 12, fsId: 72 }]);
});

test('leaving: the checklist, a save that fails, and the clock-out', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await beClockedIn(services);
  await services.clock('2025-03-07T22:35:00-05:00');
  await signedIn();
  await tile(page).click();
  // 22:35 less 8h 30m gives 14:05 as the time of the clock-in.
  await expect(page.getByText('Total Duration: 8h 30m.')).toBeVisible();
  await button(page, 'Clock Out').click();
  await expect(page.getByText('Please complete the required form(s): End of shift')).toBeVisible();
  await button(page, 'Close').click();

  const form = page.getByRole('link', { name: /End of shift/ });
  await form.click();
  await button(page, 'Submit').click();
  await expect(page.getByText('This field is required')).toHaveCount(2);
  await expect(page.getByLabel('Handover')).toBeInViewport();
  await page.getByLabel('Handover').fill('Grace slept well.');
  await page.getByLabel('Medication is locked away').click();
  // Fails one save only; the second Submit below reaches the usual reply.
  await services.next({ path: '/main/api/custom-data/save/*', status: 500 });
  await button(page, 'Submit').click();
  await expect(page.getByText('End of shift could not be saved.')).toBeVisible();
  await form.click();
  // What was typed has to outlast the failed save, even though the form was closed and opened
  // again.
  await expect(page.getByLabel('Handover')).toHaveValue('Grace slept well.');
  await button(page, 'Submit').click();
  await expect(page.getByText('Record saved successfully')).toBeVisible();
  // Here path is a string, so at(-1) gives its last character. Both saves end in 0, because the
  // failed one left no record that the second could change.
  expect((await services.requests('/custom-data/save/')).map(({ path }) => path.at(-1))).toEqual(['0', '0']);

  // The refresh fails while asking whether the person is clocked in. The error may show, but the
  // form must keep its Saved mark, or the checklist would block the clock-out again.
  await services.next({ path: '/main/api/timecard/isclockedin', status: 500 });
  await button(page, 'Refresh').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(form.getByLabel('Saved')).toBeVisible();

  await button(page, 'Clock Out').click();
  for (const text of ['Clock In', 'Clock Out', 'Duration', '8h 30m', '03/07/2025 10:35 PM']) {
    await expect(sheet(page).getByText(text, { exact: true })).toBeVisible();
  }
  expect(await services.bodies(CLOCK_OUT)).toMatchObject([{ clockOutDate: '2025-03-07 22:35:00', saveSubmit: false }]);
  // The first body lists every form with its state: 901, the one filled in, is marked as
  // submitted, while 902 carries no mark and does not stop the clock-out.
  const [statuses] = await services.bodies<{ formId: number; formSubmited?: true }[]>('time-entry-clock-out-form');
  expect(statuses.map(({ formId, formSubmited }) => [formId, formSubmited])).toEqual([
    [901, true],
    [902, undefined],
  ]);
});

test('what comes late skips no form and changes no time; a form saved again keeps its place', async ({
  page,
  services,
  signedIn,
}) => {
  await arrive(page, services);
  await beClockedIn(services);
  await services.clock('2025-03-07T22:35:00-05:00');
  await signedIn();
  // The job codes and the checklist both stay away until release, so the time is changed and Clock
  // Out pressed before either is known.
  await services.next({ path: '/main/api/jobcode/list/short/12/7', held: true });
  await services.next({ path: '/main/api/clockout-config/get-form-list-by-match-criteria', held: true });
  await tile(page).click();
  await page.getByLabel('Time', { exact: true }).fill('22:00');
  await page.keyboard.press('Enter');
  // 14:05 to 22:00 is 7h 55m, where the clock's own 22:35 would give 8h 30m.
  await expect(page.getByText('Total Duration: 7h 55m.')).toBeVisible();
  await button(page, 'Clock Out').click();
  await services.release();
  // The press came before the checklist did, yet it must still be stopped by the required form
  // once the list arrives.
  await expect(page.getByText('Please complete the required form(s): End of shift')).toBeVisible();
  await button(page, 'Close').click();
  // The late answers must not set the time back to the clock's: the total is still the one for
  // 22:00.
  await expect(page.getByText('Total Duration: 7h 55m.')).toBeVisible();

  for (const plate of ['ABC 123', 'ABC 124']) {
    await page.getByRole('link', { name: /Van check/ }).click();
    await page.getByLabel('License plate').fill(plate);
    // Waiting for the whole answer before the next round matters, because the second save can name
    // the existing record only after the first has been answered.
    const saved = page.waitForResponse('**/custom-data/save/**');
    await button(page, 'Submit').click();
    await (await saved).finished();
  }
  const saves = await services.requests('/custom-data/save/');
  // The first save goes to 0, a new record, and the second to 902, so the form is changed in place
  // and not added twice. The last path segment is compared whole, as it can have several digits.
  expect(saves.map(({ path }) => path.split('/').at(-1))).toEqual(['0', '902']);
  expect(saves[1].body).toMatchObject({ data: { plate: 'ABC 124', submit: true } });
});

test('a checklist form keeps the photo that was added', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await beClockedIn(services);
  await signedIn();
  await tile(page).click();
  const form = page.getByRole('link', { name: /Van check/ });
  await form.click();
  await page.getByLabel('License plate').fill('ABC 123');
  // The chooser event fires during the click, so the wait for it has to begin earlier.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add a photo').click();
  await (await chooser).setFiles('src/assets/img/success.png');
  await expect(page.getByRole('img', { name: 'New dents' })).toBeVisible();
  await button(page, 'Submit').click();
  await expect(page.getByText('Record saved successfully')).toBeVisible();
  expect(await services.bodies('/custom-data/save/')).toMatchObject([
    { data: { dents: expect.stringMatching(/^blob:/) } },
  ]);
  // Opening the form again after saving shows that the photo belongs to the record and not just to
  // the form while it was open.
  await form.click();
  await expect(page.getByRole('img', { name: 'New dents' })).toBeVisible();
});

test('a clock-in whose answer got lost is not sent again', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await chooseWork(page);
  // The server does carry out this clock-in; only its answer is dropped. The app sees an error
  // although the person is now clocked in.
  await loseAnswer(page, CLOCK_IN);
  await button(page, 'Clock In').click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  await button(page, 'Close').click();
  // After the error the app has to go by the server's state and offer the clock-out, since
  // offering Clock In again would invite a second card.
  await expect(header(page, 'Clock Out')).toBeVisible();
  expect(await services.requests(CLOCK_IN, 'POST')).toHaveLength(1);
});

test('a clock-out whose answer got lost counts, with its comment', async ({ page, services, signedIn }) => {
  await beAtWork(page, services, signedIn);
  await page.getByRole('textbox', { name: 'Comments' }).fill('Grace slept well.');
  await loseAnswer(page, CLOCK_OUT);
  await button(page, 'Clock Out').click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByText('You are clocked out')).toBeVisible();
  // The comment travels in a request of its own, so it must still be sent although the clock-out's
  // answer never came.
  expect(await services.bodies('add-section')).toMatchObject([{ Details: 'Grace slept well.' }]);
  await button(page, 'Done').click();
  await expect(tile(page)).toBeVisible();
  expect(await services.requests(CLOCK_OUT, 'POST')).toHaveLength(1);
});

test('a press that ends in a refused time sends nothing', async ({ page, services, signedIn }) => {
  await beAtWork(page, services, signedIn);
  // The time is typed but not confirmed with Enter. Pressing Clock Out moves the focus away from
  // the field, so the same press both settles the time and asks for the clock-out; the refused
  // time must win.
  await page.getByLabel('Time', { exact: true }).fill('23:30');
  await button(page, 'Clock Out').click();
  await expect(page.getByText('Future Time Not Allowed.')).toBeVisible();
  await expect(button(page, 'Clock Out')).toBeEnabled();
  expect(await services.requests(CLOCK_OUT, 'POST')).toEqual([]);
  // A second press does go through, which shows that the refusal did not leave the form stuck.
  await button(page, 'Clock Out').click();
  await expect(button(page, 'Done')).toBeVisible();
});

test('the menu leads back to the time card as it is now', async ({ page, services, signedIn }) => {
  await beAtWork(page, services, signedIn);
  await page.getByLabel('Time', { exact: true }).fill('14:01');
  await page.getByRole('textbox', { name: 'Comments' }).fill('Grace slept well.');
  const goBy = async (entry: string) => {
    // The menu button may be called Menu or Open Menu, and hidden screens can hold one as well, so
    // only the visible one is pressed.
    await button(page, /^(Open )?Menu$/)
      .filter({ visible: true })
      .click();
    await button(page, entry).first().click();
  };
  await goBy('My Work');
  await expect(header(page, 'My Work')).toBeVisible();
  // The clock moves on while another screen is open. Coming back must show 5:30 PM, not the typed
  // 14:01, but keep the comment.
  await services.clock('2025-03-07T17:30:00-05:00');
  await goBy('Clock In/Out');
  await expect(page.getByText('5:30 PM', { exact: true })).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Comments' })).toHaveValue('Grace slept well.');
  await button(page, 'Clock Out').click();
  await expect(button(page, 'Done')).toBeVisible();
  expect(await services.bodies(CLOCK_OUT)).toMatchObject([{ clockOutDate: '2025-03-07 17:30:00' }]);
});

test('paperwork with time sheets needs its comment', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await signedIn('sheets');
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await page.getByRole('tab', { name: 'Admin' }).click();
  await pick(page, 'Select Job Code', /ADMIN/);
  await button(page, 'Clock In').click();
  await expect(page.getByText('Required', { exact: true })).toBeVisible();
  await page.getByRole('textbox', { name: 'Comments' }).fill('Filing');
  await button(page, 'Clock In').click();
  await expect(button(page, 'Done')).toBeVisible();
  const [body] = await services.bodies<object>(CLOCK_IN);
  expect(body).toMatchObject({ attendanceType: 'Admin', comment: 'Filing' });
  // toMatchObject ignores extra fields, so the ones that do not belong to this kind of attendance
  // need their own check for absence.
  for (const field of ['ohId', 'trainingId', 'trainType']) expect(body).not.toHaveProperty(field);
  // The comment is sent a second time as a section, whose name is cio- followed by digits.
  expect(await services.bodies('add-section')).toEqual([
    expect.objectContaining({ section: expect.stringMatching(/^cio-\d+$/), Details: 'Filing' }),
  ]);
});

test('a training is named with its kind', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await page.getByRole('tab', { name: 'Training' }).click();
  await pick(page, 'Select Job Code', /TRAINING/);
  await pick(page, 'Select Assigned Training', /Safe lifting/);
  await button(page, 'Clock In').click();
  await expect(button(page, 'Done')).toBeVisible();
  expect(await services.bodies(CLOCK_IN)).toMatchObject([
    { attendanceType: 'Training', trainType: 1, trainingId: 501, trainingType: 'General' },
  ]);
});

test('whoever may submit does so after the clock-out, and never comes back to it', async ({
  page,
  services,
  signedIn,
}) => {
  await arrive(page, services);
  // An empty 204 instead of the list means there are no forms to fill in, so the clock-out is not
  // held up by a checklist.
  await services.next({ path: '/main/api/clockout-config/get-form-list-by-match-criteria', status: 204 });
  await beClockedIn(services, 'submits');
  await signedIn('submits');
  await tile(page).click();
  await button(page, 'Clock Out').click();
  await services.next({ path: '/main/api/timecard/submit', status: 500 });
  await button(page, 'Submit').click();
  await button(page, 'Close').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Submit Successful.')).toBeVisible();
  const body = { ids: expect.stringMatching(/^\d+$/), status: 'Submit', isMobileEntry: true };
  // The failed submit and its repeat are both recorded, and they must be alike: trying again sends
  // the same card with the same status.
  expect(await services.bodies('/timecard/submit', 'PUT')).toEqual([body, body]);
  await button(page, 'Done').click();
  await expect(tile(page)).toBeVisible();
  // Going back in the history must not reopen a clock-out that is already done.
  await page.goBack();
  await expect(header(page, 'Clock Out')).toBeHidden();
});

test('left open overnight, the time card begins with the new day, where the phone is then', async ({
  page,
  services,
  signedIn,
}) => {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await chooseWork(page);
  const show = (visibilityState: string) =>
    page.evaluate((state) => {
      // The property is put on the document itself, where it hides the browser's own value. It has
      // to be configurable, or the second call, with visible, would throw.
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);
  await show('hidden');
  // Time and place both change while the page is hidden, so only its return to view can make the
  // form take them up.
  await services.clock('2025-03-08T06:55:00-05:00');
  await page.context().setGeolocation({ latitude: 41.25, longitude: -73.5 });
  await show('visible');
  // Waiting for the new date ensures that the press happens after the form has caught up.
  await expect(page.getByText('03/08/2025')).toBeVisible();
  await button(page, 'Clock In').click();
  await expect(button(page, 'Done')).toBeVisible();
  expect(await services.bodies(CLOCK_IN)).toMatchObject([
    { clockInDate: '2025-03-08 06:55:00', coordinates: '41.25,-73.5' },
  ]);
});

test('a required individual that cannot be chosen is told', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  const asks = { showIndividual: true, isIndividualRequired: true, showFundingStream: false };
  const path = '/main/api/facility/get-person-based-individual-settings';
  await services.next({ path, body: [{ programId: 7, jobCodeIds: [31, 32], ...asks }] });
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  const people = '/main/api/resident/list/get-auth-residents-short-Paging';
  // Two replies are queued for the same path and used in turn: the first load of individuals
  // fails, the next one succeeds but is empty.
  await services.next({ path: people, status: 500 });
  await services.next({ path: people, body: [] });
  await chooseWork(page);
  await button(page, 'Clock In').click();
  await expect(page.getByText('The individuals could not be loaded.')).toBeVisible();
  await button(page, 'Close').click();
  // Pressing again after the failure loads the list anew, and an empty list gets a message of its
  // own, so the person learns which of the two is in the way.
  await button(page, 'Clock In').click();
  await expect(page.getByText('This program has no individuals to choose from.')).toBeVisible();
  expect(await services.requests(CLOCK_IN)).toEqual([]);
});
