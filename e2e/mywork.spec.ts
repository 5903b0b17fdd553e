/*
 * Drives the work list in a browser, with its tasks, alerts and announcements, and checks what
 * reaches the services when something is completed, handed on or acknowledged. Tests that need a
 * special answer queue it before the step that asks for it, so that the next matching request
 * receives it. Message texts are shown inside a frame and have to be looked up there, not on the
 * page. Due dates are measured against the clock, which one test moves on to the next morning.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, scroll } from './steps';

const openWork = (page: Page) =>
  button(page, /^My Work/)
    .first()
    .click();
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * Serves both to prepare an answer and to read the requests, so the two can't drift apart.
 */
const LIST = '/main/api/task/list/';

test('a task is marked done with two hurried taps, and the dashboard counts one less', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn();
  await openWork(page);
  await button(page, 'Check the first-aid kit Due on 3/6/2025').click();
  await button(page, 'Mark Done').dblclick();
  await expect(page.getByText('Completed by Nora Whitfield at 03/07/2025 06:00 AM')).toBeVisible();
  await expect(button(page, 'Mark Done')).toBeHidden();
  // One entry, although the button was clicked twice. `TaskDate` is the day the task was due,
  // `TaskTime` the moment it was marked.
  expect(await services.bodies('/task-tracker/log')).toMatchObject([
    { TaskId: 901, TaskDate: '3/6/2025', StatusId: 1, ParentCtId: 0, TaskTime: '2025-03-07 06:00' },
  ]);

  await button(page, 'Go to comments').click();
  await page.getByLabel('Write a comment').fill('Gloves are low');
  // Refuses the next comment once. The text must stay in the field so that it can be sent again,
  // and the refused attempt must leave no comment behind, hence the count of one.
  await services.next({ path: '/comments/live/add-section', status: 500 });
  await button(page, 'Save Comment').click();
  await expect(page.getByLabel('Write a comment')).toHaveValue('Gloves are low');
  await button(page, 'Save Comment').click();
  await expect(page.getByText(/^Posted By {2}Nora Whitfield/)).toHaveCount(1);
  await button(page, 'Back').click();
  await button(page, 'Close').click();
  await page.goBack();
  // The count on the dashboard must be up to date after going back, without a reload by hand.
  await expect(page.getByText('3 open')).toBeVisible();
});

test('of hundreds of tasks only those in sight are drawn; a filter finds the reports of one house', async ({
  page,
  services,
  signedIn,
}) => {
  const task = (id: number) => ({
    id,
    title: `Task ${id}`,
    referenceType_Id: null,
    serviceSchedule: [{ schedule_Id: id, schTypeId: 0 }],
  });
  // Replaces one answer, with tasks 0 to 499. The filtered list further down comes from the
  // services' own data again.
  await services.next({ path: LIST, body: Array.from({ length: 500 }, (_, at) => task(at)) });
  await signedIn();
  await openWork(page);
  await expect(page.getByText('Task 3', { exact: true })).toBeVisible();
  // `count` doesn't wait, so a task has to be visible first. Otherwise an empty list would pass as
  // fewer than 60.
  expect(await page.getByText(/^Task \d+$/).count()).toBeLessThan(60);
  await scroll(page, 3000);
  // Exact, as "Task 40" is also the beginning of "Task 400" to "Task 409".
  await expect(page.getByText('Task 40', { exact: true })).toBeVisible();

  await button(page, 'Filter').click();
  await page.getByLabel('From Date').fill('2025-03-01');
  // From 1 March to 1 April are 31 days, one too many. 31 March makes it 30, which is just
  // allowed.
  await page.getByLabel('To Date').fill('2025-04-01');
  await button(page, 'Apply Filter').click();
  await expect(page.getByText('Date range must be less than or equal to 30 days')).toBeVisible();
  await button(page, 'OK').click();
  await page.getByLabel('To Date').fill('2025-03-31');
  await button(page, /^Type/).click();
  await button(page, 'Incident Report').click();
  await button(page, /^Program/).click();
  await button(page, 'Maple House').click();
  await button(page, 'Apply Filter').click();
  await expect(page.getByText('Write down what the witness said')).toBeVisible();
  await expect(page.getByText('Check the first-aid kit')).toBeHidden();
  await expect(tab(page, 'Custom')).toHaveAttribute('aria-selected', 'true');
  expect((await services.bodies(LIST)).at(-1)).toMatchObject({ LocationIds: 7, DateFrom: '03/01/2025 00:00' });
});

test('an alert is handed on to colleagues, and "Back" leads to it again', async ({ page, services, signedIn }) => {
  await signedIn();
  await openWork(page);
  await tab(page, 'Alerts').click();
  await page.getByText('Grace Lee: blood pressure above range').click();
  await button(page, 'Follow-ups and comments').click();
  await button(page, 'Add Follow Up').click();
  await page.getByLabel('Task Name').fill('Take it again');
  await page.getByLabel('Description').fill('At noon');
  await button(page, /^Assign To/).click();
  await page.getByText('Raman, Priya').click();
  await page.getByText('Kern, Tobias').click();
  await button(page, 'Done').click();
  await page.getByLabel('Due Date').fill('2025-03-08');
  await button(page, 'Save').click();
  await expect(page.getByText('Priya Raman, Tobias Kern')).toBeVisible();
  // The ids stand in the order in which the colleagues were picked, and `reference_Id` ties the
  // task to the alert. The date field's `2025-03-08` goes out as `03/08/2025`.
  expect(await services.bodies('/core-task/create')).toMatchObject([
    { assignedto: [15, 13], duedate: '03/08/2025', reference_Id: 510 },
  ]);
  await button(page, 'Back').click();
  // A search on the page doesn't look into frames. So the text must be missing outside the frame,
  // and the next check finds it inside.
  await expect(page.getByText('Please take it again.')).toBeHidden();
  await expect(page.frameLocator('iframe').getByText('Please take it again.')).toBeVisible();
  // Coming back shows the alert that was already loaded and doesn't ask for it again.
  expect(await services.requests('/notification/detail/')).toHaveLength(1);
  await button(page, 'Close').click();
  await expect(page.getByText('Grace Lee: blood pressure above range')).toBeVisible();
});

test('a link in an alert signs the person in on the agency’s page', async ({ page, signedIn }) => {
  await signedIn();
  await button(page, 'Open Notifications').click();
  await page.getByText('Report 5201 waits for you').click();
  const opened = page.waitForEvent('popup');
  await page.frameLocator('iframe').getByText('Open the report').click();
  // The one-time code is added to the link without harming it: `from=alert` stays in front, `#top`
  // stays at the end, and the plus sign in the code is sent as `%2B`, as a bare one could be read
  // as a space.
  await (await opened).waitForURL(/\/user\/access\/5201\?from=alert&deviceAuthorizationOTP=once%2B\d+#top$/);
});

test('an announcement is acknowledged in the agency’s words', async ({ page, services, signedIn }) => {
  await signedIn();
  await button(page, 'Announcement').click();
  await page.getByText('Privacy on the phone').click();
  // "Done" moves down when the text above it gets its height.
  await expect(page.frameLocator('iframe').getByText('Never leave the phone open on a table.')).toBeInViewport();
  // Upper and lower case don't matter: "I AGREE" is accepted for "I Agree".
  await page.getByLabel('Please type "I Agree"').fill('I AGREE');
  await button(page, 'Done').click();
  await page.clock.runFor(500);
  await expect(page.getByText('Flu shots on Thursday')).toBeVisible();
  expect(await services.bodies('/announcement-response/save')).toMatchObject([
    { AnnouncementId: 137, UserId: 12, IsAcknowledged: true },
  ]);
});

test('a list left open overnight is the morning’s', async ({ page, services, signedIn }) => {
  await signedIn();
  await openWork(page);
  await expect(button(page, 'Test the smoke alarms Due Today')).toBeVisible();
  await services.clock('2025-03-08T06:00:00-05:00');
  // Nobody touches the page: the timers that run within this minute must bring the new day. What
  // was "Due Today" then carries its date, and the task of the 8th takes its place.
  await page.clock.runFor(60_000);
  await expect(button(page, 'Write down what the witness said Due Today')).toBeVisible();
  await expect(button(page, 'Test the smoke alarms Due on 3/7/2025')).toBeVisible();
});

test('a wide table in an alert can be moved under the finger', async ({ page, services, signedIn }) => {
  // 120 letters without a space can't wrap, so two such cells are wider than the screen.
  const cell = `<td>${'wide'.repeat(30)}</td>`;
  await services.next({
    path: '/main/api/notification/detail/',
    body: { subject: 'Missed doses', body: `<table><tr>${cell}${cell}</tr></table>`, ncId: 510 },
  });
  await signedIn();
  await button(page, 'Open Notifications').click();
  await page.getByText('Grace Lee: blood pressure above range').click();
  const table = page.frameLocator('iframe').locator('table');
  await expect(table).toBeVisible();
  // A browser limits `scrollLeft` to what can really be scrolled. Reading back exactly 500 shows
  // that the table itself moves, and by at least that much.
  expect(await table.evaluate((box) => (box.scrollTo(500, 0), box.scrollLeft))).toBe(500);
});
