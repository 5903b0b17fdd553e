/*
 * Drives the on-call log in a browser: recording, changing and deleting calls, with their files,
 * comments and follow-ups. Most tests sign in, open the log and wait for its known number of
 * records, then compare both the page and the requests with what was entered. Filling in a call
 * leaves it unsaved, so that each test can add files or failures before saving. Refused or delayed
 * answers have to be set up before the step that causes the request.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, hold } from './steps';

const NAME = 'On Call Log';
const openLog = async (page: Page) => {
  await button(page, new RegExp(`^${NAME}`))
    .first()
    .click();
  // Waits until the list has loaded. The 23 records are what later counts build on, so a test that
  // needs a failed first load can't use this helper.
  await expect(page.getByText('Showing 10 of 23 records.')).toBeVisible();
};
/**
 * The same words may also stand on the page behind the picker, so the last match is taken. Which
 * role an option has depends on the field, with radio buttons as the usual case.
 */
const choose = (page: Page, field: RegExp, name: string, role: 'radio' | 'button' | 'checkbox' = 'radio') =>
  button(page, field)
    .click()
    .then(() => page.getByRole(role, { name, exact: true }).last().click());

/** Everything that a call needs, about Walter and Grace of Maple House. */
async function fillIn(page: Page) {
  await button(page, `Add ${NAME}`).click();
  await page.getByLabel('Date', { exact: true }).fill('2025-03-07');
  await page.getByLabel('Time', { exact: true }).fill('05:30');
  await choose(page, /^Program/, 'Maple House', 'button');
  await choose(page, /^Select Staff/, 'Marsh, Colin');
  await choose(page, /^Select Type/, 'Staffing');
  // Several people can be ticked here, so the choice needs a "Done" of its own and doesn't go
  // through `choose`.
  await button(page, /^Select Individual/).click();
  await page.getByRole('checkbox', { name: 'Walter Abernathy' }).click();
  await page.getByRole('checkbox', { name: 'Grace Lee' }).click();
  await button(page, 'Done').click();
  const text = page.getByLabel('Description', { exact: true });
  await text.fill('BP <90, ask ');
  await text.press('End');
  await text.pressSequentially('@Pri');
  await button(page, 'Priya Raman').click();
}

/**
 * Acts on the first menu in view: in the list that is the topmost record, on an opened call the
 * call's own.
 */
const pick = async (page: Page, entry: string) => {
  await button(page, /^More options/)
    .first()
    .click();
  await page.getByRole('menuitem', { name: entry }).click();
};

/**
 * The same tiny picture under whatever name is asked for, as the tests tell their attachments
 * apart by name.
 */
const photo = (name: string) => ({
  name,
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
});
/**
 * Expects the choice of sources to be open already and leaves it open, so several files can follow
 * one another before the caller closes it with "Cancel".
 */
async function attach(page: Page, name: string) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photos').click();
  await (await chooser).setFiles(photo(name));
  await expect(page.getByText(/^\d attached$/)).toBeVisible();
}

test('a supervisor records a call with a photo, opens it, comments on it and deletes it', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn('supervisor');
  await openLog(page);
  await fillIn(page);
  await button(page, 'Attach a file').click();
  await attach(page, 'stairs.png');
  await button(page, 'Cancel').click();
  await button(page, 'Save').click();
  await expect(page.getByText('On Call Log Saved Successfully.')).toBeVisible();
  // A new call goes out with id 0 and the people as one comma-separated string. The time is sent
  // as `5:30 AM`, while the list shows `05:30 AM`.
  expect(await services.bodies('/auth/api/oncall-logs/save')).toMatchObject([
    { id: 0, des: 'BP <90, ask @Priya Raman ', perSupportedIds: '11,12', logDateTime: '03/07/2025 5:30 AM' },
  ]);
  // The mention in the description must notify that one colleague.
  expect(await services.bodies('/invoke2/commentmention')).toMatchObject([{ notify: '15' }]);
  await button(page, 'Done').click();

  await button(page, /^Maple House Staffing 03\/07\/2025 05:30 AM/).click();
  await expect(page.getByText('Walter Abernathy, Grace Lee')).toBeVisible();
  await button(page, 'Open stairs.png').click();
  await expect(page.getByRole('dialog', { name: 'Preview' })).toBeVisible();
  await button(page, 'Close picture').click();

  await pick(page, 'Comment');
  await page.getByLabel('Write a comment').fill('She is fine now.');
  await button(page, 'Add').click();
  await expect(page.getByText('She is fine now.')).toHaveCount(1);
  // The field is emptied only after a comment was stored, so a second tap has nothing left to
  // send.
  await expect(page.getByLabel('Write a comment')).toHaveValue('');
  await button(page, 'Back').click();

  await pick(page, 'Delete');
  await button(page, 'OK').click();
  await expect(page.getByText('Selected Record Deleted Successfully')).toBeVisible();
  // The stored call made it 24 records, so 23 shows that the list was counted anew after the
  // deletion.
  await expect(page.getByText('Showing 10 of 23 records.')).toBeVisible();
  await expect(page.getByText('03/07/2025 05:30 AM')).toBeHidden();
});

test('a call whose files were refused is stored once, and only they are sent again', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn('supervisor');
  await openLog(page);
  await fillIn(page);
  await button(page, 'Attach a file').click();
  for (const name of ['one.png', 'two.png', 'three.png']) await attach(page, name);
  await button(page, 'Cancel').click();
  // Refuses one upload of the three. The call itself and the other two files still get through.
  await services.next({ path: '/main/api/s3files/upload-url', status: 500 });
  await button(page, 'Save').click();
  await expect(page.getByText('Error uploading attachments. Please try again.')).toBeVisible();
  await button(page, 'Close').click();
  // Just the refused file is still waiting in the form, and can be removed.
  await expect(button(page, /^Remove /)).toHaveCount(1);
  // Clears the recorded requests, so that the checks below see the second attempt alone: one
  // upload, no second call and no second notification.
  await services.forget();
  await button(page, 'Save').click();
  await expect(page.getByText('On Call Log Saved Successfully.')).toBeVisible();
  expect(await services.requests('/main/api/s3files/upload-url')).toHaveLength(1);
  expect(await services.requests('/auth/api/oncall-logs/save')).toEqual([]);
  expect(await services.requests('/notify')).toEqual([]);
  await button(page, 'Done').click();
  // One more than 23: two attempts at saving have made a single record.
  await expect(page.getByText('Showing 10 of 24 records.')).toBeVisible();
});

test('a list that could not be loaded is no empty one; a filter narrows it until it is cleared', async ({
  page,
  services,
  signedIn,
}) => {
  // Has to be queued before the log is opened, as opening it asks for the list. "Try again" then
  // gets the regular answer.
  await services.next({ path: '/main/api/oncall-logs/list', status: 500 });
  await signedIn();
  await button(page, new RegExp(`^${NAME}`))
    .first()
    .click();
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Showing 10 of 23 records.')).toBeVisible();

  await button(page, 'Open Filters').click();
  await choose(page, /^Program/, 'Maple House', 'button');
  await choose(page, /^Select Type/, 'Medical');
  // Chosen after the type, "Fall" under "Medical"; both ids have to be in the request.
  await choose(page, /^Sub Type of Call/, 'Fall', 'button');
  await button(page, 'Filter').click();
  await expect(page.getByText('Showing 1 of 1 records.')).toBeVisible();
  await expect(page.getByText('Filters are on: not every call may be shown.')).toBeVisible();
  expect((await services.bodies('/oncall-logs/list')).at(-1)).toMatchObject({ ohId: 7, typeId: 501, subTypeId: 511 });

  await button(page, 'Open Filters').click();
  // The form must come back with the filter in force, or nobody could tell what narrows the list.
  await expect(button(page, 'Program, Maple House')).toBeVisible();
  await button(page, 'Clear').click();
  await expect(page.getByText('Showing 10 of 23 records.')).toBeVisible();
});

test('a follow-up is handed to the nurses, and marked as done', async ({ page, services, signedIn }) => {
  await signedIn();
  await openLog(page);
  // Takes whichever of the two comes first on the page: the person's name or the button of the
  // record.
  await page
    .getByText('Grace Lee')
    .or(button(page, /^Maple House Medical/))
    .first()
    .click();
  await button(page, 'Add a follow up').click();
  await button(page, 'Add').click();
  await expect(page.getByText('Please pick at least one role or user')).toBeVisible();
  await page.getByLabel('Task Title').fill('Check her blood pressure');
  await page.getByLabel('Description').fill('Lying and standing.');
  await choose(page, /^Assigned Role/, 'Nurse', 'button');
  await button(page, 'Confirm').click();
  await page.getByLabel('Due Date').fill('2025-03-08');
  await button(page, 'Add').click();
  await expect(page.getByText('New Task Added Successfully')).toBeVisible();
  // The due date goes out here as the field holds it, `2025-03-08`, whereas completing the task
  // sends `03/08/2025`.
  expect(await services.bodies('/core-task/create/0/3')).toMatchObject([
    { assignedto: [11], assigntype: 2, duedate: '2025-03-08', reference_Id: 812 },
  ]);

  // Adding the task must have brought it onto the page, or the click below would hit an older one.
  await expect(button(page, 'Incomplete')).toHaveCount(2);
  await button(page, 'Incomplete').last().click();
  await page.getByRole('menuitem', { name: 'Mark As Completed' }).click();
  await page.getByLabel('Time', { exact: true }).fill('05:30');
  await page.getByLabel('Hrs').fill('1');
  await page.getByLabel('Min').fill('15');
  await button(page, 'Done').click();
  await expect(page.getByText('Selected Task Completed Successfully')).toBeVisible();
  await expect(page.getByText('Completed', { exact: true })).toHaveCount(2);
  // One hour and 15 minutes are sent as 60 + 15 = 75. `TaskTime` is when it was done, `TaskDate`
  // the day it was due, so the two may differ.
  expect(await services.bodies('/task-tracker/log')).toMatchObject([
    { TaskTime: '03/07/2025 5:30 AM', TaskDate: '03/08/2025', TimeTaken: 75 },
  ]);
});

test('whoever lives elsewhere stays with a call that is changed', async ({ page, services, signedIn }) => {
  await signedIn();
  await openLog(page);
  // Opens the second record of the list, as `nth` counts from zero, and goes straight on to its
  // choice of people.
  const edit = async () => {
    await button(page, /^More options/)
      .nth(1)
      .click();
    await page.getByRole('menuitem', { name: 'Edit' }).click();
    await button(page, /Walter Abernathy/).click();
  };
  // Waits for the list to come back, with the number of records unchanged: a changed call must not
  // become a new one.
  const save = async () => {
    await button(page, 'Save').click();
    await button(page, 'Done').click();
    await expect(page.getByText('Showing 10 of 23 records.')).toBeVisible();
  };
  await edit();
  // Leaves the people as they are, which must not drop anybody from the call.
  await button(page, 'Back').last().click();
  await save();
  await edit();
  await page.getByRole('checkbox', { name: 'Grace Lee' }).click();
  await button(page, 'Back').last().click();
  // Not even when the people can't be had a second time.
  await services.next({ path: '/main/api/resident/assigned/', status: 500 });
  await choose(page, /^Select Type/, 'Medical');
  // The failed load has to be on the screen before saving, otherwise the save might not be tested
  // under that condition at all.
  await expect(button(page, 'Try again')).toBeVisible();
  await save();
  const sent = await services.bodies<{ perSupportedIds: string }>('/oncall-logs/save');
  // 19 is nobody the test ticks, but was on the call before. It must be in both saves, while
  // ticking one more person adds 12 to the second.
  expect(sent.map(({ perSupportedIds }) => perSupportedIds)).toEqual(['11,19', '11,12,19']);
});

test('a PDF is attached to a stored call, and shown in the browser', async ({ page, services, signedIn }) => {
  await signedIn();
  await openLog(page);
  await button(page, /^Maple House Medical/)
    .first()
    .click();
  await button(page, 'Add an attachment').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Files').click();
  const pdf = Buffer.from('%PDF-1.4\n1 0 obj<<>>endobj\ntrailer<<>>\n%%EOF');
  // The dot within the name is deliberate: only the last part is the extension, and the name has
  // to stay whole in the button that opens the file.
  await (await chooser).setFiles({ name: 'report.final.pdf', mimeType: 'application/pdf', buffer: pdf });
  await button(page, 'Open report.final.pdf').click();
  // A `blob:` address means that the frame shows data the page has already fetched, not a link to
  // the service.
  await expect(page.locator('iframe[title="PDF"]')).toHaveAttribute('src', /^blob:/);
  await button(page, 'Close preview').click();

  // What only calls itself a PDF is not run.
  await services.next({ path: '/files/', body: '<script>alert(1)</script>' });
  // The name still ends in `.pdf` and just the content differs, so the refusal must rest on the
  // content. It also shows that opening fetches the file again.
  await button(page, 'Open report.final.pdf').click();
  await expect(page.getByText('Failed to load PDF.')).toBeVisible();
});

test('a file that arrives after its form was left shows with the call', async ({ page, signedIn }) => {
  await signedIn();
  await openLog(page);
  await button(page, /^Maple House Medical/)
    .first()
    .click();
  await pick(page, 'Edit');
  await expect(page.getByText('Edit On Call Log')).toBeVisible();
  // Keeps the request that records the file unanswered until `answer` is called.
  const record = await hold(page, '/api/file/save/');
  await button(page, 'Add an attachment').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Photos').click();
  await (await chooser).setFiles(photo('stairs.png'));
  // Makes sure that the request is under way. Leaving the form any earlier would test an upload
  // that had been given up.
  await record.asked;
  await button(page, 'Back').click();
  // The call is shown with its older file while the new one is still pending. The new one must
  // then appear on its own, without the call being opened again.
  await expect(page.getByText('bathroom floor.png')).toBeVisible();
  await record.answer();
  await expect(page.getByText('stairs.png')).toBeVisible();
});
