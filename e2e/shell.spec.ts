/*
 * Journeys around the app's shell: registering a phone, signing in by password, code or provider,
 * expiring passwords, links, rights and the browser's back button. `signedIn` starts with a
 * session already in place, while openAgency leads to the sign-in form. Failing, held or lost
 * requests are arranged before the step that sends them, and long waits are crossed with
 * `page.clock`. What the screens show is compared with the requests in `services` and with the
 * browser's storage.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { addKey, dashboard, openAgency, signIn, tile } from './shellSteps';
import { tokenFor } from './signedIn';
import { button, hold, lose, openCareTracker } from './steps';

/** The form as it leaves the browser, encoding included. */
async function formSentBy(page: Page, action: () => Promise<void>) {
  // The wait has to be set up before the action and left unawaited: a request that goes out during
  // the click would otherwise be missed. A request without a body gives an empty string.
  const sent = page.waitForRequest(/\/oauth\/access/);
  await action();
  return (await sent).postData() ?? '';
}

test('a new phone is registered with an agency, and its staff get to work', async ({ page, services }) => {
  await page.goto('/');
  await expect(page.getByText('Add New Registration Key')).toBeVisible();
  await expect
    .poll(async () => (await services.requests()).map(({ path }) => path))
    .toEqual(['/main/api/v2/device/install', '/main/api/v2/device/get-registered-keys/']);

  // Six digits fail on length; seven zeros are long enough but refused as invalid. Both stay on
  // the phone, as the empty register-key log shows, whereas the ten nines get the same message
  // only after a request.
  for (const [key, message] of [
    ['111122', 'Registration key should be a minimum of 7 digits.'],
    ['0000000', 'Your key is not valid'],
  ]) {
    await addKey(page, key);
    await expect(page.getByRole('alert')).toHaveText(message);
  }
  expect(await services.requests('register-key')).toHaveLength(0);
  await addKey(page, '9999999999');
  await expect.poll(async () => (await services.requests('register-key')).length).toBe(1);
  await expect(page.getByRole('alert')).toHaveText('Your key is not valid');

  await addKey(page, '3333444555');
  await expect(page.getByText('Inactive')).toBeVisible();
  await addKey(page, '1111222333');
  await page.getByRole('button', { name: 'Login to Demo Agency One' }).click();

  await signIn(page, 'staff', 'wrong');
  await expect(page.getByRole('alert')).toHaveText('Wrong Username/Password');
  const form = await formSentBy(page, () => signIn(page, 'staff'));
  await dashboard(page);
  // Compared with the raw body, since an unescaped ampersand would end the password early: it has
  // to leave as %26, the space as %20.
  expect(form).toContain('password=p%26ss%20w0rd');
  expect(form).toContain('cellLock=false');
  expect(form).toContain('required_mfa_auth=yes');
  expect(await page.evaluate(() => sessionStorage.getItem('usertoken'))).toBe('Bearer T-staff');
  for (const count of ['58 Requests', '1 Message', '4 open', '5 checked-in']) {
    await expect(page.getByText(count, { exact: true })).toBeVisible();
  }

  // Going back may not complete as a navigation, so its error is swallowed; what counts is that
  // the sign-in form does not return.
  await page.goBack().catch(() => {});
  await expect(page.getByLabel('User Name')).toBeHidden();
});

test('a second step asks for a code, and a restart does not step around it', async ({ page }) => {
  await openAgency(page);
  await signIn(page, 'mfa');
  await expect(page.getByText('2-Step Verification')).toBeVisible();
  await page.reload();
  await page.getByRole('button', { name: 'Login to Demo Agency One' }).click();
  await signIn(page, 'mfa');

  const code = page.getByLabel('Verification code');
  const verify = page.getByRole('button', { name: 'Verify' });
  await code.fill('12345');
  await verify.click();
  await expect(page.getByRole('alert')).toHaveText('Verification code must be at least 6 characters long.');
  await code.fill('000000');
  await verify.click();
  await expect(page.getByRole('alert')).toHaveText('Wrong Username/Password');
  // As authenticators show it.
  await code.fill('123 456');
  // The blank typed in the middle is gone from what is sent, and the code travels together with
  // the Authorization value M-mfa.
  expect(await formSentBy(page, () => verify.click())).toContain('Authorization=M-mfa&code=123456');
  await dashboard(page);
});

for (const [provider, account] of [
  ['Google', 'ok'],
  ['Microsoft', 'ok'],
]) {
  test(`${provider} signs staff in, and an unknown account is told`, async ({ page }) => {
    await openAgency(page);
    const choose = async (kind: string) => {
      // Listening starts before the click, or a popup that opens at once would be missed. `kind`
      // picks the account link inside it, so one helper plays all three outcomes.
      const opened = page.waitForEvent('popup');
      await page.getByRole('button', { name: provider }).click();
      await (await opened).locator(`a[href*="account=${kind}"]`).click();
    };
    await choose('none');
    await expect(page.getByRole('button', { name: provider })).toBeEnabled();
    await choose('unknown');
    await expect(
      page.getByText('Email not found: Please contact your system administrator for assistance.'),
    ).toHaveCount(1);
    await choose(account);
    await dashboard(page);
  });
}

test('an expired password is replaced before anything else', async ({ page }) => {
  await openAgency(page);
  await signIn(page, 'expired');
  await expect(page.getByText('Update Password')).toBeVisible();
  await page.getByLabel('Enter New Password', { exact: true }).fill('Fresh-2468');
  await page.getByLabel('Confirm New Password', { exact: true }).fill('Fresh-2468');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await dashboard(page);
});

test('without a server the start ends in a next step, and the session is kept', async ({
  page,
  services,
  signedIn,
}) => {
  // Queued before signedIn because the app asks for the profile at its start. 'Try again' reaching
  // the dashboard without a sign-in form shows that the session outlived the error; a 401 to the
  // same request, further down, ends it.
  await services.next({ path: '/main/api/user/basicprofile_with_timezone', status: 500 });
  await signedIn('staff');
  await page.getByRole('button', { name: 'Try again' }).click();
  await dashboard(page);
});

test('a start that takes long offers other ways, and its late answer does not pull anybody back', async ({
  page,
  signedIn,
}) => {
  const profile = await hold(page, '/main/api/user/basicprofile_with_timezone');
  await signedIn('staff');
  // Waits until the profile request is really out and held; only then does the clock jump 10
  // seconds, past the point where the start offers 'Sign in'.
  await profile.asked;
  await page.clock.fastForward(10_000);
  await page.getByRole('button', { name: 'Sign in' }).click();
  await expect(page.getByText('Add New Registration Key')).toBeVisible();
  await profile.answer();
  await expect(page.getByText('Add New Registration Key')).toBeVisible();
});

test('a refused session leads to the sign-in without a word', async ({ page, services, signedIn }) => {
  await services.next({ path: '/main/api/user/basicprofile_with_timezone', status: 401 });
  await signedIn('staff');
  await expect(page.getByText('Add New Registration Key')).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem('usertoken'))).toBeNull();
});

test('a link takes over only a session that the server knows, and only when the person agrees', async ({
  page,
  services,
  signedIn,
}) => {
  const token = () => page.evaluate(() => sessionStorage.getItem('usertoken'));
  await signedIn('staff');
  await dashboard(page);

  // An unknown token changes nothing: the running session stays, no question has to be answered,
  // and the token is gone from the address.
  await page.goto('/Login/Bearer%20forged/DEMO1');
  await dashboard(page);
  expect(page.url()).not.toContain('forged');
  expect(await token()).toBe('Bearer T-staff');

  const other = await tokenFor(services, 'norights');
  // Encoded so that the token stays a single path segment. This session is known to the server,
  // yet it takes over only after Switch.
  await page.goto(`/Login/${encodeURIComponent(other)}/DEMO1`);
  await page.getByRole('button', { name: 'Switch' }).click();
  await dashboard(page);
  expect(await token()).toBe(other);
});

test('staff see only what they may open, and sign out to their agency’s sign-in', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn('norights');
  await dashboard(page);
  await expect.poll(async () => (await services.requests('/auth/api/permissions')).length).toBeGreaterThan(1);
  const names = () => page.getByRole('button').evaluateAll((all) => all.map((one) => one.getAttribute('aria-label')));
  await expect.poll(names).toEqual(['Open Menu', 'Open Notifications', 'Announcement', 'My Work, 0 open', 'Refresh']);
  await page.getByLabel('Open Menu').click();
  // getByRole passes over what is hidden from assistive technology, so this also shows that the
  // dashboard behind the open menu is out of reach.
  await expect.poll(names).toEqual(['Home', 'My Work', 'Settings', 'LogOut', 'Close drawer']);

  await page.getByRole('button', { name: 'LogOut' }).click();
  await expect(page.getByRole('button', { name: 'Switch / Add New Organization' })).toBeVisible();
  // The request still carries the token, so the token has to be read before the session is erased.
  const [signOut] = await services.requests('/auth/api/v2/device/sign-out');
  expect(signOut.headers.authorization).toBe('Bearer T-norights');
  const kept = await page.evaluate(() => ({ ...localStorage, ...sessionStorage }) as Record<string, string>);
  expect(kept).toMatchObject({ 'companyId:key': 'DEMO1' });
  // The agency's companyId stays, while what belongs to the person goes. The key is wrapped in an
  // array so that it is taken literally and not parsed as a path.
  for (const key of ['userInfo', 'usertoken', 'loginType:key']) expect(kept).not.toHaveProperty([key]);
});

test('the browser’s back button goes back through the screens', async ({ page, signedIn }) => {
  await signedIn('owner');
  await tile(page, /^Individuals/).click();
  await expect(page.getByText('Abernathy, Walter')).toBeVisible();
  await page.goBack();
  await dashboard(page);
  await page.getByLabel('Open Menu').click();
  await page.getByRole('button', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Update Password' }).click();
  await expect(page.getByLabel('Enter your Current Password')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Update Password' })).toBeVisible();
  // One step from Settings to the dashboard: the menu that led there has left no entry of its own
  // in the history.
  await page.goBack();
  await dashboard(page);
});

test('the browser’s back button closes what lies over a screen before it leaves it', async ({ page, signedIn }) => {
  await signedIn('staff');
  await dashboard(page);
  await page.getByLabel('Open Menu').click();
  await expect(button(page, 'Close drawer')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Close drawer')).toBeHidden();
  await dashboard(page);

  await openCareTracker(page);
  await button(page, 'filters').click();
  await button(page, /^Program/).click();
  await expect(page.getByRole('dialog', { name: 'Select Program' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog', { name: 'Select Program' })).toBeHidden();
  // Two steps at once, as by a long press on the button: the sheet, and the screen under it.
  await button(page, /^Program/).click();
  await expect(page.getByRole('dialog', { name: 'Select Program' })).toBeVisible();
  // `history.go(-2)` makes one jump over two entries, which two goBack calls would not. It uses up
  // the sheet and the filters, so a single step back afterwards reaches the dashboard.
  await page.evaluate(() => history.go(-2));
  await expect(button(page, 'filters')).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'Select Program' })).toBeHidden();
  await page.goBack();
  await dashboard(page);
});

test('a password being saved cannot be left behind unseen', async ({ page, signedIn }) => {
  await signedIn('near');
  await page.getByRole('button', { name: 'Change Password' }).click();
  await page.getByLabel('Enter New Password', { exact: true }).fill('Fresh-2468');
  await page.getByLabel('Confirm New Password', { exact: true }).fill('Fresh-2468');
  // Held so that going back falls between the request and its answer; the success message must
  // still be seen afterwards.
  const save = await hold(page, '/api/staff/update-password/');
  await page.getByRole('button', { name: 'Save' }).click();
  await save.asked;
  await page.goBack();
  await save.answer();
  await expect(page.getByText('Your password is successfully updated')).toBeVisible();
});

test('without an answer a registered phone does not look like a new one', async ({ page }) => {
  // Set before goto, since the keys are asked for at the start. The failed load has to show an
  // error with a retry, because an empty answer would mean a phone without agencies.
  await lose(page, '/api/v2/device/get-registered-keys/');
  await page.goto('/');
  await expect(page.getByText('Your agencies could not be loaded.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Your agencies could not be loaded.')).toBeHidden();
});

test('blocked staff are signed out once, and whoever signs in next stays', async ({ page, signedIn }) => {
  await signedIn('blocked');
  await expect(page.getByText('Your access is suspended due to incomplete training.')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Switch / Add New Organization' }).click();
  await addKey(page, '1111222333');
  await page.getByRole('button', { name: 'Login to Demo Agency One' }).click();
  await signIn(page, 'staff');
  // Checked on both sides of the time jump: a sign-out timer left from the blocked session would
  // pass here and fail after it.
  await dashboard(page);
  // The time after which the blocked person would have been signed out.
  await page.clock.runFor(5000);
  await dashboard(page);
});

test('a password near its end is announced, and can be changed at once', async ({ page, signedIn }) => {
  await signedIn('near');
  await expect(page.getByText(/Your password will expire in 5 day\(s\)/)).toBeVisible();
  await page.getByRole('button', { name: 'Change Password' }).click();
  await page.getByLabel('Enter New Password', { exact: true }).fill('Fresh-2468');
  await page.getByLabel('Confirm New Password', { exact: true }).fill('Fresh-2468');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await dashboard(page);
});

test('a password that expires at work leaves two ways: a new one, or signing out', async ({
  page,
  services,
  signedIn,
}) => {
  const status = { status: 'Expired', details: { daysUntilExpiry: 0 } };
  // The session itself is valid here; it is this status answer that forces the new password.
  await services.next({ path: '/main/api/user/password-expiration-status', body: status });
  await signedIn('staff');
  await expect(page.getByLabel('Enter New Password', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Close' })).toHaveCount(0);
  // The form has no Close, so going back is the other way out: it signs the person out, and the
  // token is removed.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Switch / Add New Organization' })).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem('usertoken'))).toBeNull();
});

test('the Tab key stays out of the closed menu, and Space ticks a box', async ({ page, signedIn }) => {
  await signedIn('owner');
  await tile(page, /^Individuals/).click();
  await button(page, 'Open Filters').click();
  const box = page.getByRole('checkbox', { name: 'Priority Handling in Emergency' });
  await expect(box).not.toBeChecked();
  await box.focus();
  await page.keyboard.press('Space');
  await expect(box).toBeChecked();

  const passed = new Set<string | null>();
  for (let stop = 0; stop < 60; stop += 1) {
    await page.keyboard.press('Tab');
    passed.add(await page.evaluate(() => document.activeElement?.getAttribute('aria-label') ?? null));
  }
  // Focus starts on this box and the first Tab leaves it, so finding it again shows that the focus
  // went all the way round; only then does the absence of LogOut mean anything.
  expect([...passed]).toContain('Priority Handling in Emergency');
  expect([...passed]).not.toContain('LogOut');
});

test('by keyboard the open menu is the only way on, and the way back leads to where one was', async ({
  page,
  signedIn,
}) => {
  await signedIn('owner');
  await dashboard(page);
  await button(page, 'Open Menu').focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await expect(button(page, 'Home')).toBeFocused();
  await page.keyboard.press('Escape');
  // Closing gives the focus back to the button that opened the menu; the tile below gets it back
  // in the same way after a step back through the history.
  await expect(button(page, 'Open Menu')).toBeFocused();

  await tile(page, /^Individuals/).focus();
  await page.keyboard.press('Enter');
  await expect(page.getByText('Abernathy, Walter')).toBeVisible();
  await page.goBack();
  await expect(tile(page, /^Individuals/)).toBeFocused();
});

test('rights that fail to load take no tile away, and come by themselves', async ({ page, services, signedIn }) => {
  const path = '/auth/api/permissions';
  await services.next({ path, status: 500, times: 3 });
  await signedIn('staff');
  await dashboard(page);
  await expect.poll(async () => (await services.requests(path)).filter(({ status }) => status === 500).length).toBe(3);
  await expect(tile(page, 'My Trainings')).toBeHidden();
  // No click here: after the three failed answers, running the clock alone brings the next request
  // and with it the tile.
  await page.clock.runFor(5000);
  await expect(tile(page, 'Care Tracker')).toBeVisible();

  await openCareTracker(page);
  await expect(button(page, 'menu')).toBeVisible();
  // Empties the log of requests. The very first one also ended with 500, so without this the poll
  // on index 0 would pass before the new failure has happened.
  await services.forget();
  await services.next({ path, status: 500 });
  await page.goBack();
  await expect.poll(async () => (await services.requests(path))[0]?.status).toBe(500);
  // Rights loaded earlier outlive a failed reload, so the tile stays.
  await expect(tile(page, 'Care Tracker')).toBeVisible();
});
