/** Answers that come late, under another screen, or not at all. */
import { expect, test } from './fixtures';
import { addKey, signIn } from './shellSteps';
import { button, lose, loseAnswer } from './steps';
import {
  arrive,
  beAtWork,
  beClockedIn,
  chooseWork,
  CLOCK_IN,
  CLOCK_OUT,
  header,
  loseClockOut,
  pick,
  tile,
  pressClockIn,
} from './timecardSteps';

// The 401 is set up once the time card is open and right before the program is picked, so it is
// the request for that program's job codes that meets the ended session. Signing in and opening
// the card have succeeded by then.
test('a session that has ended leads to the sign-in, from a picker too', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  await services.next({ path: '/main/api/jobcode/list/short/12/7', status: 401 });
  await pick(page, 'Program', /Maple House/);
  await expect(button(page, 'Switch / Add New Organization')).toBeVisible();
});

test('a clock-in goes on when its screen is left, and says over the next one how it ended', async ({
  page,
  services,
  signedIn,
}) => {
  // `pressClockIn` comes back with the request under way and its answer held. Going back therefore
  // leaves an open clock-in behind, and the message has to appear over the screen with the tile,
  // because `answer` is called after that screen is visible.
  const sent = await pressClockIn(page, services, signedIn);
  await page.goBack();
  await expect(tile(page)).toBeVisible();
  await sent.answer();
  await expect(page.getByText('You are clocked in')).toBeVisible();
});

test('a clock-in that ends under another screen is told there, and shown on the way back', async ({
  page,
  services,
  signedIn,
}) => {
  const sent = await pressClockIn(page, services, signedIn);
  await button(page, 'Open Menu').click();
  await button(page, 'My Work').first().click();
  await expect(header(page, 'My Work')).toBeVisible();
  await sent.answer();
  await expect(page.getByText('You are clocked in')).toBeVisible();
  // "You are clocked in" is told over "My Work", while the result with its "Done" button must not
  // cover that screen. It has to wait on the time card, where going back finds it.
  await expect(button(page, 'Done')).toBeHidden();
  await page.goBack();
  await button(page, 'Done').click();
  await expect(tile(page)).toBeVisible();
});

test('a clock-in without an answer lets go after a while, and counts when the answer comes at last', async ({
  page,
  services,
  signedIn,
}) => {
  const sent = await pressClockIn(page, services, signedIn);
  // Runs the page's own clock through fifteen seconds, so that its wait for an answer ends without
  // the test taking that long.
  await page.clock.runFor(15_000);
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  await button(page, 'Close').click();
  await expect(button(page, 'Clock In')).toBeEnabled();
  // The failure has been shown and closed by now. The heading can turn to "Clock Out" here because
  // the page still takes in an answer that it had given up on.
  await sent.answer();
  await expect(header(page, 'Clock Out')).toBeVisible();
});

test('a clock-out is not sent again while nobody could say whether it counted', async ({
  page,
  services,
  signedIn,
}) => {
  await beAtWork(page, services, signedIn);
  await loseClockOut(page, services);
  // `loseClockOut` has already sent one request and left the page without any word on it. This
  // press has to find out how that one ended instead of posting again, so the count at the end
  // stays at one.
  await button(page, 'Clock Out').click();
  await expect(page.getByText('You are clocked out')).toBeVisible();
  expect(await services.requests(CLOCK_OUT, 'POST')).toHaveLength(1);
});

test('a clock-out that nobody could look for is told, with its comment, to whoever comes back', async ({
  page,
  services,
  signedIn,
}) => {
  await beAtWork(page, services, signedIn);
  await page.getByRole('textbox', { name: 'Comments' }).fill('Grace slept well.');
  await loseClockOut(page, services);
  // Waits until the button is free again, so that the event below starts a look of its own and
  // does not fall into what closing the failure set off.
  await expect(button(page, 'Clock Out')).toBeEnabled();
  // The event alone stands for coming back to the page: listeners run, but
  // `document.visibilityState` does not change. Nothing is pressed, so the message can come from
  // this look alone.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('You are clocked out')).toBeVisible();
  // `toMatchObject` compares the length of an array too, so a comment saved twice would fail here
  // as well.
  expect(await services.bodies('add-section')).toMatchObject([{ Details: 'Grace slept well.' }]);
});

test('what was changed after a clock-out without an answer is saved with it, or said to be missing', async ({
  page,
  services,
  signedIn,
}) => {
  await beAtWork(page, services, signedIn);
  const comments = page.getByRole('textbox', { name: 'Comments' });
  await comments.fill('Grace slept well.');
  await loseClockOut(page, services);
  // Both changes come after the clock-out went out at 14:05. The new comment can still be saved,
  // but the time cannot be moved any more: the field says 14:04, and the message has to name 2:05
  // PM, the time that counted.
  await comments.fill('Grace slept well. BP 180/110, call the nurse');
  await page.getByLabel('Time', { exact: true }).fill('14:04');
  await page.keyboard.press('Enter');
  await button(page, 'Clock Out').click();
  await expect(page.getByText('You were clocked out at 2:05 PM, before your last changes.')).toBeVisible();
  await expect(button(page, 'Done')).toBeVisible();
  expect(await services.bodies('add-section')).toMatchObject([
    { Details: 'Grace slept well. BP 180/110, call the nurse' },
  ]);
  expect(await services.requests(CLOCK_OUT, 'POST')).toHaveLength(1);
});

// Registers one test for each way of finding out. The way is part of the title because Playwright
// wants titles in a file to be unique.
for (const way of ['Back', 'Refresh']) {
  test(`a clock-out without an answer gets its comment and checklist once after "${way}"`, async ({
    page,
    services,
    signedIn,
  }) => {
    await beAtWork(page, services, signedIn);
    const comments = page.getByRole('textbox', { name: 'Comments' });
    await comments.fill('Grace slept well.');
    await loseClockOut(page, services);
    await comments.fill('Grace slept well. Call the nurse');
    // "Refresh" looks again without leaving the time card, whereas "Back" leaves it and opens it
    // anew from the tile. What was typed before has to survive both.
    if (way === 'Refresh') await button(page, way).click();
    else {
      await page.goBack();
      await tile(page).click();
    }
    await expect(page.getByText('You are clocked out')).toBeVisible();
    await expect(header(page, 'Clock In')).toBeVisible();
    // A second visit gives a comment or checklist that is still kept the chance to go out again.
    // The address is waited for, so that the card has loaded before the requests are counted.
    await page.goBack();
    await tile(page).click();
    await expect(page.getByText('12 Juniper Lane')).toBeVisible();
    expect(await services.bodies('add-section')).toMatchObject([{ Details: 'Grace slept well. Call the nurse' }]);
    expect(await services.requests('time-entry-clock-out-form')).toHaveLength(1);
  });
}

test('the time card that shows a clock-out before its answer saves the comment, and the answer nothing more', async ({
  page,
  services,
  signedIn,
}) => {
  await beAtWork(page, services, signedIn);
  await page.getByRole('textbox', { name: 'Comments' }).fill('Grace slept well.');
  // The promise runs its callback at once, so `release` is the real resolver before anything can
  // call it. The empty function is there because TypeScript cannot see that assignment.
  let release = () => {};
  const released = new Promise<void>((done) => (release = done));
  // `route.fetch` passes the request on right away, so the clock-out counts at the server. The
  // page gets the response after `released`, which leaves a span in which the server knows more
  // than the page.
  await page.route(`**${CLOCK_OUT}`, async (route) => {
    const response = await route.fetch();
    await released;
    await route.fulfill({ response });
  });
  // Starts listening before the click and is awaited after `release`. A listener added later could
  // miss the response.
  const answered = page.waitForResponse(`**${CLOCK_OUT}`);
  await button(page, 'Clock Out').click();
  // The server must have the clock-out before the time card is opened again, or the card could
  // still show the shift as running.
  await expect.poll(() => services.requests(CLOCK_OUT, 'POST')).toHaveLength(1);
  await page.goBack();
  await tile(page).click();
  await expect(page.getByText('You are clocked out')).toBeVisible();
  release();
  // Waits for the whole body and then for an idle moment in the page, so that the late answer has
  // been dealt with before the counts. Counting sooner could pass before a second save had a
  // chance to go out.
  await (await answered).finished();
  await page.evaluate(() => new Promise((done) => requestIdleCallback(done)));
  expect(await services.bodies('add-section')).toMatchObject([{ Details: 'Grace slept well.' }]);
  expect(await services.requests('time-entry-clock-out-form')).toHaveLength(1);
});

test('the comment of a clock-in that never arrived joins no later one', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await signedIn('sheets');
  // The address is waited for as well as the heading, so that a visit ends with a loaded card and
  // not just with its title.
  const open = async (title: string) => {
    await tile(page).click();
    await expect(header(page, title)).toBeVisible();
    await expect(page.getByText('12 Juniper Lane').first()).toBeVisible();
  };
  await open('Clock In');
  await page.getByRole('tab', { name: 'Admin' }).click();
  await pick(page, 'Select Job Code', /ADMIN/);
  await page.getByRole('textbox', { name: 'Comments' }).fill('Filing');
  // The loss is set up anew for each press, and the enabled button marks the end of one try before
  // the next begins. "Filing" thus goes through two failed clock-ins.
  for (let tries = 0; tries < 2; tries += 1) {
    await lose(page, CLOCK_IN);
    await button(page, 'Clock In').click();
    await button(page, 'Close').click();
    await expect(button(page, 'Clock In')).toBeEnabled();
  }
  await page.goBack();
  // This visit still finds "Clock In", which settles that neither try counted. The clock-in that
  // follows is made outside the page with an empty comment, and "Filing" must not be added to it.
  await open('Clock In');
  await page.goBack();
  // On the tablet at the door.
  await beClockedIn(services, 'sheets');
  await open('Clock Out');
  await expect(button(page, /^Clock Out/)).toBeVisible();
  expect(await services.bodies('add-section')).toEqual([]);
});

test('what belongs to a clock-out without an answer never goes out for the next person', async ({
  page,
  services,
  signedIn,
}) => {
  await beAtWork(page, services, signedIn);
  await page.getByRole('textbox', { name: 'Comments' }).fill('Grace slept well.');
  await loseClockOut(page, services);
  // The clock-out has to be left unsettled before logging out, with its comment still waiting. The
  // next person then signs in on the same page, where anything kept under no name would be found.
  await expect(button(page, 'Clock Out')).toBeEnabled();
  await button(page, 'Open Menu').click();
  await button(page, 'LogOut').click();
  await button(page, 'Switch / Add New Organization').click();
  await addKey(page, '1111222333');
  await button(page, 'Login to Demo Agency One').click();
  await signIn(page, 'sheets');
  // Not clocked in either, as if that clock-out had been hers.
  await tile(page).click();
  await expect(header(page, 'Clock In')).toBeVisible();
  // The card has to be loaded before the two empty lists mean anything, since opening it is what
  // could send the kept comment or checklist.
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  expect(await services.bodies('add-section')).toEqual([]);
  expect(await services.requests('time-entry-clock-out-form')).toEqual([]);
});

test('a clock-out without a network says that it was not sent, and goes out at the next press', async ({
  page,
  context,
  services,
  signedIn,
}) => {
  await beAtWork(page, services, signedIn);
  await page.getByRole('textbox', { name: 'Comments' }).fill('Grace slept well.');
  // Without a network the request cannot have reached the server, so the page may say outright
  // that nothing was sent. The single POST counted at the end belongs to the press made after the
  // line is back.
  await context.setOffline(true);
  await button(page, 'Clock Out').click();
  await expect(page.getByText('You are offline. Your clock-out was not sent.')).toBeVisible();
  await button(page, 'Close').click();
  await context.setOffline(false);
  await button(page, 'Clock Out').click();
  await expect(button(page, 'Done')).toBeVisible();
  expect(await services.bodies('add-section')).toMatchObject([{ Details: 'Grace slept well.' }]);
  expect(await services.requests(CLOCK_OUT, 'POST')).toHaveLength(1);
});

test('a time card left open all night clocks in at the time it is then', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  // Leaves a time typed by hand in the card before the night passes. The next morning both this
  // 14:01 and the old date have to give way to 03/08/2025 and 6:55 AM.
  await page.getByLabel('Time', { exact: true }).fill('14:01');
  await page.keyboard.press('Enter');
  await services.clock('2025-03-08T06:55:00-05:00');
  // Lets five minutes of the page's timers run, since nothing else here, neither a press nor an
  // event, tells the card that time has passed.
  await page.clock.runFor(300_000);
  await expect(page.getByText('03/08/2025')).toBeVisible();
  await expect(page.getByText('6:55 AM', { exact: true })).toBeVisible();
});

test('a phone that wakes up without a line clocks nobody out at an old time', async ({ page, services, signedIn }) => {
  await beAtWork(page, services, signedIn);
  // The old time has to be on the card first; otherwise the test could pass without anything
  // having been replaced.
  await expect(page.getByText('2:05 PM', { exact: true })).toBeVisible();
  // The request for the current time fails on waking, so the card has to get from 2:05 PM to about
  // 10:35 PM without the server's help.
  await services.next({ path: '/main/api/location/0/currentdatetime', status: 500 });
  await services.clock('2025-03-07T22:35:00-05:00');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  // The servers tell no seconds.
  await expect(page.getByText(/^10:3[45] PM$/)).toBeVisible();
});

test('a clock-in that turns out to have counted is neither sent again nor denied', async ({
  page,
  services,
  signedIn,
}) => {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await chooseWork(page);
  await loseAnswer(page, CLOCK_IN);
  await button(page, 'Clock In').click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  // The clock-in counted but its answer was lost. With this look failing too, closing the failure
  // cannot settle the matter, and the next press has to find the shift without posting a second
  // time.
  await services.next({ path: '/main/api/timecard/isclockedin', status: 500 });
  await button(page, 'Close').click();
  await button(page, 'Clock In').click();
  await expect(header(page, 'Clock Out')).toBeVisible();
  await expect(page.getByText('You are not clocked in yet')).toBeHidden();
  expect(await services.requests(CLOCK_IN, 'POST')).toHaveLength(1);
});

test('a failure that is closed hours later leaves no old time behind', async ({ page, services, signedIn }) => {
  await beAtWork(page, services, signedIn);
  // `next` takes the whole path, so the prefix is put in front of the constant here.
  await services.next({ path: `/main/api${CLOCK_OUT}`, status: 500 });
  await button(page, 'Clock Out').click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  // Eight and a half hours pass while the failure is still open. The event reaches the page before
  // "Close", and the card underneath must not come back with 2:05 PM.
  await services.clock('2025-03-07T22:35:00-05:00');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await button(page, 'Close').click();
  await expect(page.getByText('10:35 PM', { exact: true })).toBeVisible();
});

test('a list that did not come is asked for when its field is opened again', async ({ page, services, signedIn }) => {
  await arrive(page, services);
  // Both failures are set up before the sign-in, so they are in place however early the lists are
  // asked for. Each uses up one request, which is why opening the fields in `chooseWork` can then
  // succeed.
  await services.next({ path: '/main/api/user/get-assigned-oh/12', status: 500 });
  await services.next({ path: '/main/api/jobcode/list/short/12/7', drop: true });
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await chooseWork(page);
  await expect(button(page, 'Select Job Code, DSP - (Direct support)')).toBeVisible();
});

test('a checklist form whose answer got lost counts, and is not saved as a second one', async ({
  page,
  services,
  signedIn,
}) => {
  await arrive(page, services);
  await beClockedIn(services);
  await signedIn();
  await tile(page).click();
  const form = page.getByRole('link', { name: /Van check/ });
  // The same form is submitted twice with different plates. The answer to the first save is lost,
  // yet the form has to be marked "Saved" and the page has to learn under which id it was stored.
  for (const plate of ['ABC 123', 'ABC 124']) {
    await form.click();
    await page.getByLabel('License plate').fill(plate);
    if (plate === 'ABC 123') await loseAnswer(page, '/custom-data/save/0');
    await button(page, 'Submit').click();
    await expect(form.getByLabel('Saved')).toBeVisible();
  }
  // The last part of the path is the id that a save is meant for. The first goes to 0, as nothing
  // is stored yet, and the second to 902, the stored form; another 0 would mean a second form.
  const saves = async () => (await services.requests('/custom-data/save/')).map(({ path }) => path.split('/').at(-1));
  await expect.poll(saves).toEqual(['0', '902']);
});
