/*
 * Drives the app in a browser against local services and checks that one person's token, name and
 * agency do not spill over into another's session, whether two people share a tab in turn or work
 * in two tabs at once. Slow answers are staged with hold or with a held reply, which lets a test
 * act while a request is under way and let it finish afterwards. The outcome is read from
 * sessionStorage, from the screen or from the requests that the services recorded. Tests that
 * chart a walk set the services' clock before anybody signs in.
 */
import type { Page } from '@playwright/test';
import type { Controls } from '../services/controls';
import { expect, test } from './fixtures';
import { addKey, dashboard, openAgency, signIn } from './shellSteps';
import { useLocalServices } from './signedIn';
import { button, hold, openCareTracker, openService, shift } from './steps';

async function openWalk(page: Page) {
  await openCareTracker(page);
  await shift(page, 'All').click();
  await openService(page, 'Ferraro, Dominic', 'Walk outdoors');
  await page
    .getByText(/^As Needed/)
    .last()
    .click();
}
/** Charts a walk and gives the saved log's request. */
async function chartWalk(page: Page, services: Controls) {
  // Success has to be on the screen before the requests are read, or the newest POST could be
  // missing. With no POST at all the result is undefined, which is why callers write saved?.
  await openWalk(page);
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  return (await services.requests('/caretracker/log', 'POST')).at(-1);
}

test('a sign-in answered late does not replace whoever signed in meanwhile', async ({ page, services }) => {
  await services.clock('2025-03-07T16:00:00-05:00');
  await openAgency(page);
  // The hold takes one request only: staff's sign-in waits, while the later one by norights to the
  // same path goes through.
  const late = await hold(page, '/auth/oauth/access?CompanyId=DEMO1');
  await signIn(page, 'staff');
  await late.asked;
  await button(page, 'Switch / Add New Organization').click();
  await button(page, 'Login to Demo Agency One').click();
  await signIn(page, 'norights');
  await dashboard(page);
  // This returns once the page has received the late answer and gone idle, so a token written by
  // it would already be in sessionStorage below.
  await late.answer();
  expect(await page.evaluate(() => sessionStorage.getItem('usertoken'))).toBe('Bearer T-norights');
});

test('back at an agency’s sign-in, the password goes to that agency', async ({ page, services }) => {
  await openAgency(page);
  await signIn(page, 'staff');
  await dashboard(page);
  await page.getByLabel('Open Menu').click();
  await button(page, 'LogOut').click();
  await button(page, 'Switch / Add New Organization').click();
  await addKey(page, '2222333444');
  await button(page, 'Login to Demo Agency Two').click();
  await expect(page.getByText('DemoAgencyTwo')).toBeVisible();
  await page.goBack();
  await page.goBack();
  await signIn(page, 'staff');
  await dashboard(page);
  // Both sign-ins in this test are for DEMO1, so only the newest request tells where the password
  // went after going back.
  expect((await services.requests('/oauth/access')).at(-1)?.query).toMatchObject({ CompanyId: 'DEMO1' });
});

test('two people in two tabs chart under their own names', async ({ page, context, services, signedIn }) => {
  await services.clock('2025-03-07T16:00:00-05:00');
  await signedIn('staff');
  await dashboard(page);
  const other = await context.newPage();
  // Init scripts run at the next navigation, so this must come before openAgency loads the page.
  await useLocalServices(other, services);
  await openAgency(other);
  await signIn(other, 'owner');
  await dashboard(other);
  const profile = (tab: Page) => tab.evaluate(() => JSON.parse(sessionStorage.getItem('userInfo') ?? '{}').loginId);
  expect(await profile(page)).not.toBe(await profile(other));
  const saved = await chartWalk(page, services);
  expect(saved?.headers.authorization).toBe('Bearer T-staff');
  expect(saved?.body).toMatchObject({ LoggedInUserName: 'Nora Whitfield' });
});

test('signing out ends the session in every tab that holds it', async ({ page, context, services, signedIn }) => {
  await signedIn();
  await dashboard(page);
  const copy = await context.newPage();
  await useLocalServices(copy, services);
  // A new tab starts with an empty sessionStorage, so the session is copied over by hand, before
  // the app's own scripts run.
  const held = await page.evaluate(() => ({ ...sessionStorage }) as Record<string, string>);
  await copy.addInitScript(
    (all) => Object.entries(all).forEach(([key, text]) => sessionStorage.setItem(key, text)),
    held,
  );
  await copy.goto('/');
  await dashboard(copy);
  const stranger = await context.newPage();
  await useLocalServices(stranger, services);
  await stranger.addInitScript(() => sessionStorage.setItem('usertoken', 'Bearer T-owner'));
  await stranger.goto('/');
  await dashboard(stranger);

  await page.getByLabel('Open Menu').click();
  await button(page, 'LogOut').click();
  for (const tab of [page, copy]) await expect(button(tab, 'Switch / Add New Organization')).toBeVisible();
  // Checked last, after both tabs of the ended session have left: a tab with another token stays
  // at work.
  await dashboard(stranger);
});

test('the agency’s words for one person, answered late, leave the next one their name', async ({ page, services }) => {
  await services.clock('2025-03-07T16:00:00-05:00');
  await openAgency(page);
  await signIn(page, 'staff');
  await dashboard(page);
  // Set only once the dashboard is open, so that the one held request is the one Refresh sends.
  const words = await hold(page, '/get-all-label-list?**');
  await button(page, 'Refresh').click();
  await words.asked;
  await page.getByLabel('Open Menu').click();
  await button(page, 'LogOut').click();
  await signIn(page, 'owner');
  await dashboard(page);
  // What the dashboard loads anew when it opens would put the name right again.
  const own = async () =>
    (await services.requests('get-all-label-list')).filter(({ headers }) => headers.authorization === 'Bearer T-owner');
  // Once the owner's three requests are out, the late answer for staff is let through, with no
  // further load expected to hide its effect.
  await expect.poll(async () => (await own()).length).toBe(3);
  await words.answer();
  const saved = await chartWalk(page, services);
  expect(saved?.headers.authorization).toBe('Bearer T-owner');
  expect(saved?.body).toMatchObject({ LoggedInUserName: 'Adaeze Okonjo' });
});

test('a server that fails to tell the password’s expiry throws nobody out of their work', async ({
  page,
  services,
  signedIn,
}) => {
  await services.clock('2025-03-07T16:00:00-05:00');
  const path = '/main/api/user/password-expiration-status';
  await services.next({ path, status: 504, held: true });
  await signedIn('staff');
  await dashboard(page);
  await openWalk(page);
  await page.getByRole('textbox', { name: 'Notes' }).fill('Twice around the park');
  // The wait is set up before the release, since a response that came first would be missed.
  const answered = page.waitForResponse(`**${path}`);
  await services.release();
  await (await answered).finished();
  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  expect((await services.requests('/caretracker/log', 'POST')).at(-1)?.body).toMatchObject({
    Notes: 'Twice around the park',
  });
});
