/** Getting something repaired. */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { tokenFor } from './signedIn';
import { button, lose, scroll } from './steps';

const root = '/main/api/maintenance-request';

const openRequests = (page: Page) =>
  button(page, /^Maintenance Requests/)
    .first()
    .click();
/** The screens below the one in front are there, too. */
const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });
/**
 * The entry must match exactly, since "Assign" would otherwise also find "Assignment Detail".
 */
const menu = async (page: Page, opener: string | RegExp, entry: string) => {
  await button(page, opener).click();
  await page.getByRole('menuitem', { name: entry, exact: true }).click();
};

test('a request is filed, approved, handed out, done, and all of it can be read', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn('supervisor');
  await openRequests(page);
  await expect(page.getByText('Showing 20 of 57 records.')).toBeVisible();

  await button(page, 'New Request').click();
  await page.getByLabel('Description', { exact: true }).fill('Tap drips');
  await page.getByRole('tab', { name: 'Urgent' }).click();
  await button(page, /^Request Type,/).click();
  await button(page, 'Plumbing').click();
  await button(page, /^Program\/Site,/).click();
  await button(page, 'Maple House').click();
  await page.getByRole('checkbox', { name: 'Me' }).click();
  // Choosing who asks also fills in the contact number. The check below waits for it, so that the
  // number is there when the request is saved.
  await button(page, /^Requested By,/).click();
  await button(page, 'Whitfield, Nora').click();
  await expect(page.getByLabel('Point of Contact')).toHaveValue('(603)555-0112');
  await button(page, 'Save').click();
  await expect(page.getByText('Request Saved Successfully.')).toBeVisible();
  await button(page, 'Done').click();
  // The choice of Urgent is expected as priority 1, while isUrgent stays false. A list of one
  // entry also means that the request was sent once.
  expect(await services.bodies(`${root}/save/0`)).toMatchObject([
    { programId: 7, requestedBy: 12, isUrgent: false, priority: 1, requestType: 4, requestorMobile: '(603)555-0112' },
  ]);
  expect(await services.requests('/mr-urgent/7')).toHaveLength(1);

  // The new request raises the total from 57 to 58, while the rows shown stay at 20.
  await expect(page.getByText('Showing 20 of 58 records.')).toBeVisible();
  await button(page, /Tap drips/).click();
  await menu(page, 'Change Status', 'Approve');
  await expect(shown(page, 'Approved')).toBeVisible();
  // The first Assign opens the form, and the one after the choice of a user sends it. Done in
  // between closes the list of users.
  await button(page, 'Assign').click();
  await button(page, /^Assigned To User,/).click();
  await page.getByRole('checkbox', { name: 'Whitfield, Nora' }).click();
  await button(page, 'Done').click();
  await button(page, 'Assign').click();
  await expect(page.getByText('Assignment Saved Successfully.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(shown(page, 'Assigned')).toBeVisible();

  // The phone goes to the one who does the work.
  const token = await tokenFor(services, 'staff');
  // The page reads its session when it starts, so the token is exchanged first and the page loaded
  // afterwards. Session storage outlasts a load within the same tab.
  await page.evaluate((session) => sessionStorage.setItem('usertoken', session), token);
  await page.goto('/');
  await openRequests(page);
  await button(page, /Tap drips/).click();
  await menu(page, 'Change Status', 'Mark Done');
  await page.getByLabel('Comment', { exact: true }).fill('New washer');
  // The double click stands for an impatient tap. The log below must still hold one entry, so the
  // second click may not complete the request again.
  await button(page, 'Mark Complete').dblclick();
  await expect(page.getByText('Request Completed Successfully.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(shown(page, 'Completed')).toBeVisible();
  expect(await services.bodies('/task-tracker/log')).toMatchObject([
    { StatusId: 1, TimeTaken: '', Notes: 'New washer' },
  ]);

  await button(page, 'History log').click();
  // Each step taken above has to have left its line, whoever of the two people took it.
  for (const line of ['Marked Completed', 'Request Assignment', 'Request Approved', 'Request Created']) {
    await expect(shown(page, line)).toBeVisible();
  }
});

test('on a bad connection no request is missing, and none is said to be none', async ({ page, services, signedIn }) => {
  await signedIn('supervisor');
  await lose(page, `${root}/list`);
  await openRequests(page);
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  // A list that failed to load is not an empty one, and saying so would mislead.
  await expect(page.getByText('No Request Found')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(page.getByText('Showing 20 of 57 records.')).toBeVisible();
  // Showing the list must not fetch the details of its rows; that is left until one of them is
  // opened.
  expect(await services.requests(`${root}/detail`)).toHaveLength(0);

  await menu(page, 'Maintenance Request Options, MR# 301', 'Delete');
  await button(page, 'Yes').click();
  // The row is gone and both numbers fall by one: 20 of 57 becomes 19 of 56, without a fresh page
  // filling the gap.
  await expect(page.getByText('Showing 19 of 56 records.')).toBeVisible();

  // Clears the record, so that the list requests checked at the end are those made after the
  // deletion.
  await services.forget();
  await lose(page, `${root}/list`);
  await scroll(page, 20_000);
  await expect(page.getByText('The next requests could not be loaded.')).toBeVisible();
  await expect(page.getByText('Showing 19 of 56 records.')).toBeVisible();
  await button(page, 'Show more').click();
  await expect(page.getByText('Showing 39 of 56 records.')).toBeVisible();
  // The next page has to start at 19, the number of rows still held. After the deletion the rest
  // has moved up by one, so starting at 20 would skip a request. 19 and 20 more give the 39 shown.
  // The lost attempt never reached the service and is missing from the record.
  expect((await services.bodies<{ skip: number }>(`${root}/list`)).map(({ skip }) => skip)).toEqual([19]);
});

test('a filter lasts, also over a new start', async ({ page, services, signedIn }) => {
  // The two chosen statuses travel in two forms, as a text and as a list of numbers, and both have
  // to agree.
  const asked = { ohId: 7, Status: '0,5', Statuses: [0, 5] };
  // Looks at the latest request, because choosing a filter follows a first load that had none.
  const last = async () => (await services.bodies(`${root}/list`)).at(-1);
  await signedIn('supervisor');
  await openRequests(page);
  await button(page, 'Filters').click();
  // The list is opened anew for each status, and the second choice must add to the first instead
  // of replacing it.
  for (const status of ['Approved', 'Deferred']) {
    await button(page, /^Status,/).click();
    await button(page, status).click();
  }
  await button(page, /^Program\/Site,/).click();
  await button(page, 'Maple House').click();
  await button(page, 'Apply Filter').click();
  await expect(button(page, 'Filters, on')).toBeVisible();
  await expect.poll(last).toMatchObject(asked);
  // Without this the request made before the reload would satisfy the last check, even if the
  // filter had been lost.
  await services.forget();
  await page.reload();
  await openRequests(page);
  await expect(button(page, 'Filters, on')).toBeVisible();
  // Somebody who comes back later may have forgotten the filter, so the page has to say that
  // requests may be missing.
  await expect(page.getByText('Filters are on: not every request may be shown.')).toBeVisible();
  await expect.poll(last).toMatchObject(asked);
});

test('whom no e-mail reaches has to be called, and a time picked first is today’s', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn('supervisor');
  await openRequests(page);
  await menu(page, 'Maintenance Request Options, MR# 302', 'Assign');
  await page.getByRole('tab', { name: 'External' }).click();
  await button(page, /^Assigned To Vendor,/).click();
  await page.getByRole('checkbox', { name: 'Old Mill Heating' }).click();
  await button(page, 'Done').click();
  const call = page.getByText('Old Mill Heating has no e-mail address: please call.');
  // The hint concerns e-mail, so it stays away until sending one has been ticked.
  await expect(call).toBeHidden();
  await page.getByRole('checkbox', { name: 'Send Email To Vendor' }).click();
  await button(page, 'Got it').click();
  await expect(call).toBeVisible();
  await button(page, 'Assign').click();
  await expect(page.getByText('Assignment Saved Successfully.')).toBeVisible();
  // The reminder has to stand in the closing message as well, since the form that showed it is
  // done with by then.
  await expect(page.getByRole('dialog').getByText(/^Old Mill Heating has no/)).toBeVisible();
  await button(page, 'Done').click();

  await menu(page, 'Maintenance Request Options, MR# 302', 'Assignment Detail');
  await button(page, 'Edit Assignment').click();
  // A time is entered while no date has been chosen. The form must add one, or there would be no
  // complete moment to save.
  await page.getByLabel('Scheduled Date, time').fill('15:30');
  await page.getByRole('tab', { name: 'Internal' }).click();
  await button(page, /^Assigned To Role,/).click();
  await page.getByRole('checkbox', { name: 'Nurse' }).click();
  await button(page, 'Done').click();
  await button(page, /^Assigned To User,/).click();
  await page.getByRole('checkbox', { name: 'Lindqvist, Hanna' }).click();
  await button(page, 'Done').click();
  // Role and user are both chosen. The form has to say that the user alone is then assigned, and
  // not everybody with that role.
  await expect(page.getByText(/^Only Hanna Lindqvist gets it/)).toBeVisible();
  await button(page, 'Update').click();
  await expect(page.getByText('Assignment Saved Successfully.')).toBeVisible();
  // One body is expected here although the test saves two assignments, because just the update
  // goes to this path. 15:30 becomes 3:30 PM; the pattern accepts any day.
  expect(await services.bodies(`${root}/save/302`)).toMatchObject([
    { ScheduleDate: expect.stringMatching(/^\d\d\/\d\d\/\d{4} 3:30 PM$/) },
  ]);
});

test.describe('while a menu slides in', () => {
  // The menu has to be moving for this test to mean something: the keys arrive before it has come
  // to rest.
  test.use({ slides: true });

  test('by keyboard a menu takes the keys at once, and gives them back to the dots', async ({ page, signedIn }) => {
    await signedIn('supervisor');
    await openRequests(page);
    const dots = button(page, /^Maintenance Request Options, MR# /).first();
    await dots.focus();
    await page.keyboard.press('Enter');
    const list = page.getByRole('menu', { name: 'Maintenance Request Options' });
    // The menu names the request it belongs to, which the screen behind it no longer makes plain
    // to somebody working by keyboard.
    await expect(list).toContainText(/MR# \d+, /);
    await page.keyboard.press('Escape');
    await expect(list).toHaveCount(0);
    await expect(dots).toBeFocused();

    // Goes to whatever has the focus, so it opens the menu again just because the dots got the
    // focus back above.
    await page.keyboard.press('Enter');
    await page.getByRole('menuitem', { name: 'Delete' }).press('Enter');
    const question = page.getByRole('alertdialog', { name: 'Just checking . . .' });
    await expect(question).toContainText(/MR# \d+, /);
    await page.keyboard.press('Escape');
    await expect(question).toHaveCount(0);
    // The menu entry that led to the question is gone by now, so the focus has to go back to the
    // dots that opened the menu.
    await expect(dots).toBeFocused();
  });
});

test('a new comment stays in view in a long thread, without all of it being loaded', async ({
  page,
  services,
  signedIn,
}) => {
  const headers = { Authorization: 'Bearer T-supervisor', 'Content-Type': 'application/json' };
  // The notes are written straight to the service, before the page opens. Each one is awaited, so
  // they are stored in the order 0 to 69.
  for (let at = 0; at < 70; at += 1) {
    const body = JSON.stringify({ section: 'mr-302', Details: `Note ${at}` });
    await fetch(`${services.address}/comments/live/add-section-conversion`, { method: 'POST', headers, body });
  }
  await signedIn('supervisor');
  await openRequests(page);
  await menu(page, 'Maintenance Request Options, MR# 302', 'Comment');
  await expect(page.getByText('Note 0', { exact: true })).toBeVisible();
  await page.getByRole('textbox', { name: 'Write a comment' }).fill('Bring a ladder');
  await button(page, 'Save Comment').click();
  // The new comment is placed after the notes loaded so far, that is after Note 39. Notes 40 to 69
  // have not been fetched.
  await expect(page.getByText('Note 39', { exact: true })).toBeInViewport();
  // A further page would be asked for by the next scroll event.
  await page.waitForTimeout(500);
  await expect(page.getByText('Bring a ladder', { exact: true })).toBeInViewport();
  // Had the page fetched the whole thread to reach its end, there would be more than two requests.
  expect(await services.requests('/section-conversations')).toHaveLength(2);
});
