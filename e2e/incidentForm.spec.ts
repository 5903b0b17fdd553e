/** From what somebody has just seen to a report that a supervisor has classified. */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, drawSignature, hold, scroll } from './steps';

/**
 * Serves both to read what was filed and to make the service fail on it, so the two must keep
 * using the same path.
 */
const FILED = '/main/api/ir/save-ir/0/';

test.use({ viewport: { width: 390, height: 844 } });

/**
 * Ends once a text of the first step is visible, so that the fields exist when the next helper
 * fills them.
 */
async function openForm(page: Page) {
  await button(page, 'Incident Reports').first().click();
  await button(page, 'Report An Incident').click();
  await expect(page.getByText('Date/Time Incident Reported')).toBeVisible();
}

async function enter(page: Page, label: string, value: string) {
  await page.getByLabel(label, { exact: true }).fill(value);
  await page.keyboard.press('Enter');
}

/**
 * The incident falls on the evening before the report, so date and time both differ between the
 * two pairs and a mix-up would show in what is sent.
 */
async function sayWhenAndWhere(page: Page) {
  await enter(page, 'Date Incident Occurred', '2025-03-06');
  await enter(page, 'Time Incident Occurred', '21:05');
  await enter(page, 'Date Incident Reported', '2025-03-07');
  await enter(page, 'Time Incident Reported', '05:50');
  await button(page, 'Program, Select Program').click();
  await button(page, 'Maple House').click();
  // The address arrives after the program has been chosen. Waiting for it keeps Next from being
  // pressed on a step that is still incomplete.
  await expect(page.getByPlaceholder('Enter Address')).toHaveValue(/Maple House Lane/);
  await button(page, 'Next').click();
}

/**
 * The field is given as a pattern because the button's name goes on after the field with what is
 * chosen. Several names are ticked in one opening, and Done closes the list.
 */
async function choose(page: Page, field: RegExp, ...names: string[]) {
  await button(page, field).click();
  for (const name of names) await page.getByRole('checkbox', { name, exact: true }).click();
  await button(page, 'Done').click();
}

async function sayWhoAndWhat(page: Page) {
  // Two individuals are chosen on purpose: what is sent and stored later has to cover both of
  // them.
  await choose(page, /^Individuals Involved/, 'Lee, Grace', 'Solberg, Henrik');
  await choose(page, /^Incident Types/, 'Fall');
  await choose(page, /^Staff Present/, 'Kern, Tobias');
  await button(page, 'Next').click();
}

/**
 * Stops before saving, as the tests differ in what they do on this last step.
 */
async function sayWhatHappened(page: Page) {
  await page.getByPlaceholder('Description').fill('Both slipped on the wet kitchen floor.');
  await page.getByPlaceholder("Staff's Initial Response").fill('Helped them up and called the nurse.');
}

test('by keyboard what comes up has the focus, and a key too many presses nothing', async ({ page, signedIn }) => {
  await signedIn('supervisor');
  await openForm(page);
  await expect(page.getByRole('heading', { name: 'Report An Incident' })).toBeFocused();
  // Focus and Enter stand in for a click, so that there is a known place for the focus to return
  // to once the warning is closed.
  await button(page, 'Next').focus();
  await page.keyboard.press('Enter');
  const warning = page.getByRole('alertdialog', { name: 'Warning' });
  // The window itself takes the focus and not its button. That is why a further Enter or Space
  // does not close a warning that has hardly been read.
  await expect(warning).toBeFocused();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Space');
  await expect(warning).toBeVisible();
  // Backwards the last button is reached, not the window again.
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Shift+Tab');
  await expect(button(page, 'OK')).toBeFocused();
  await page.keyboard.press('Escape');
  // A count of zero asks for the window to be gone from the page, where a check for hidden would
  // also accept one that is still there.
  await expect(warning).toHaveCount(0);
  await expect(button(page, 'Next')).toBeFocused();

  await sayWhenAndWhere(page);
  const marker = page.getByLabel('Step 2 of 3');
  // The button that was pressed belongs to the step just left, so the focus has to move to the new
  // step's marker.
  await expect(marker).toBeFocused();
  // A message that comes by itself leaves the form where it was scrolled to.
  await scroll(page, 2000);
  // This must hold first, or the last check of this test would prove nothing about scrolling.
  await expect(marker).not.toBeInViewport();
  // A real click would scroll the button into view and give it the focus. A dispatched event does
  // neither, so whatever moves afterwards was moved by the warning.
  await button(page, 'Next').dispatchEvent('click');
  await expect(warning).toBeFocused();
  await page.keyboard.press('Escape');
  // Giving focus to an element normally scrolls it into view. Here the marker gets the focus back
  // and still stays out of sight.
  await expect(marker).toBeFocused();
  await expect(marker).not.toBeInViewport();
});

test('an incident is reported, signed, classified and documented', async ({ page, services, signedIn }) => {
  test.slow();
  await signedIn('supervisor');
  await openForm(page);
  await sayWhenAndWhere(page);
  await sayWhoAndWhat(page);
  await sayWhatHappened(page);
  await button(page, 'Mark').click();
  // The position counts from the image's top left corner. One click makes one marked area, which
  // the total below confirms.
  await page.getByRole('img', { name: /^Body map/ }).click({ position: { x: 80, y: 120 } });
  await button(page, 'Close').click();
  await expect(page.getByText('Total Marked Areas (1)')).toBeVisible();

  await button(page, 'Signature').click();
  // The second click marks the texts of the pad's screen, which the mouse must not drag instead of drawing.
  await button(page, 'Sign Document').dblclick();
  await drawSignature(page);
  // The box is as wide as the line drawn. More than 150 pixels means a real stroke and not a dot
  // or a drag cut short.
  const stroke = page.getByRole('img', { name: 'Signature pad, signed' }).locator('path').last();
  expect((await stroke.boundingBox())!.width).toBeGreaterThan(150);
  // The first Save closes the signature pad, the second files the report.
  await button(page, 'Save').click();
  await button(page, 'Save').click();
  await expect(page.getByText('Incident Report Saved Successfully.')).toBeVisible();
  // A list of one entry also says that the report was sent once. 21:05 becomes 9:05 PM, and the
  // two individuals go as one text, 12,15.
  expect(await services.bodies(FILED)).toMatchObject([
    {
      IncidentDate: '03/06/2025 9:05 PM',
      ReportedDate: '03/07/2025 5:50 AM',
      ResidentIds: '12,15',
      IncidentTypes: '3',
      LocationId: 7,
      otherLocation: null,
      StaffPresent: '13',
      staffOptionType: 1,
    },
  ]);
  // The message may come before the signatures have arrived, so the count is asked for repeatedly
  // until it reaches two.
  await expect.poll(async () => (await services.requests('/api/signature/save/1013/')).length).toBe(2);
  await button(page, 'Done').click();

  await expect(page.getByText('10 - 25 Reports')).toBeVisible();
  await button(page, /^Supervisor Action/)
    .first()
    .click();
  await page.getByRole('radio', { name: 'Not Applicable' }).click();
  await page.getByPlaceholder('Supervisor Followup').fill('Seen');

  await button(page, 'Click to Upload Document').click();
  await page.getByPlaceholder('File Name').fill('Care plan');
  // The wait starts before the click and is not awaited yet. Awaiting it here would block the
  // click, and starting it afterwards could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Choose a File to Upload').click();
  // A name with two dots shows that just the last part counts as the ending: plan.v2 and .pdf.
  await (await chooser).setFiles({ name: 'plan.v2.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
  await expect(page.getByText('plan.v2.pdf')).toBeVisible();
  await button(page, 'Save').click();
  await expect(page.getByText('Document Uploaded Successfully.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(page.getByText('Care plan')).toBeVisible();
  const [{ FilePath }] = await services.bodies<{ FilePath: string }>('/document-save');
  // FilePath joins base name, key and ending with bars. The key is taken out because the upload
  // must have gone to a place that ends in the same key; otherwise the document would point to
  // nothing.
  const [, key] = /^plan\.v2\|([\d.]+)\|\.pdf\|ash$/.exec(FilePath)!;
  const places = (await services.bodies<{ path: string }>('/upload-url')).map(({ path }) => path);
  // The report may be opened for either of the two individuals, so both ids are accepted. Other
  // uploads may come before the document, hence the last place.
  expect(places.at(-1)).toMatch(new RegExp(`^244/Resident/(12|15)/ProfileDocument/${key}$`));

  await button(page, 'Pull My Signatures').click();
  await expect(page.getByText('Signature Saved Successfully.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(button(page, 'Pull My Signatures')).toBeHidden();

  // What was typed before is still there.
  await expect(page.getByPlaceholder('Supervisor Followup')).toHaveValue('Seen');
  await button(page, 'Save').click();
  await expect(page.getByText('Supervisor Action Saved Successfully.')).toBeVisible();
  await button(page, 'Done').click();
  // Once the supervisor's action is saved the report leaves this list: 25 before, 24 now.
  await expect(page.getByText('10 - 24 Reports')).toBeVisible();
  expect(await services.bodies('/IR/set-followup')).toMatchObject([{ reportStatus: 6, Reportable: 'Not Applicable' }]);
});

test('a lost connection loses nothing of a report, and it is filed once', async ({ page, services, signedIn }) => {
  await signedIn('relief');
  await openForm(page);
  await sayWhenAndWhere(page);
  await sayWhoAndWhat(page);
  await sayWhatHappened(page);
  await expect(button(page, 'Save As Private')).toBeVisible();
  // Holds because a plain text passed to button has to match the whole name; otherwise "Save"
  // would also find "Save As Private".
  await expect(button(page, 'Save')).toBeHidden();

  // Fails a single request, so the second attempt can succeed without anything being reset.
  await services.next({ path: FILED, status: 500 });
  await button(page, 'Save As Private').click();
  await expect(page.getByText('Something went wrong, try again.')).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByPlaceholder('Description')).toHaveValue('Both slipped on the wet kitchen floor.');
  await button(page, 'Save As Private').click();
  await expect(page.getByText('Incident Report Saved Successfully.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(page.getByText('10 - 25 Reports')).toBeVisible();
  const [first, second] = await services.bodies<{ Residents: { isPrivate: boolean }[] }>(FILED);
  // Equal bodies show that the failed attempt left everything in the form as it was. Both
  // individuals are marked private, not just the first.
  expect(second).toEqual(first);
  expect(second.Residents.map(({ isPrivate }) => isPrivate)).toEqual([true, true]);
});

test('the address is that of the program chosen last, and "Back" goes step by step', async ({ page, signedIn }) => {
  await signedIn();
  await openForm(page);
  // Must be in place before the program is chosen, or its request would already be answered.
  const first = await hold(page, '/main/api/oh/detail/7');
  await button(page, 'Program, Select Program').click();
  await button(page, 'Maple House').click();
  // Makes sure the first request is really under way, so that the second choice overtakes it and
  // the answers come in the wrong order.
  await first.asked;
  await button(page, 'Program, Maple House').click();
  await button(page, 'Willow Court').click();
  const address = page.getByPlaceholder('Enter Address');
  await expect(address).toHaveValue(/Willow Court/);
  // The late answer belongs to a program that is no longer chosen and must not overwrite the
  // address.
  await first.answer();
  await expect(address).toHaveValue(/Willow Court/);

  await page.getByRole('checkbox', { name: 'Other Program' }).click();
  await expect(address).toHaveValue('');
  // Going over to another program empties the address and also the choice. sayWhenAndWhere below
  // relies on this, as it looks for the button by this very name.
  await expect(button(page, 'Program, Select Program')).toBeVisible();
  await button(page, 'Next').click();
  await expect(page.getByText('Please provide either Incident Occurred or Incident Discovery details.')).toBeVisible();
  await button(page, 'OK').click();

  await sayWhenAndWhere(page);
  await expect(button(page, /^Incident Types/)).toBeVisible();
  const question = page.waitForEvent('dialog');
  // The timer lets evaluate return before the reload begins; void keeps the timer's id from being
  // handed back. Dismissing the browser's question keeps the page, and with it what was entered.
  await page.evaluate(() => void setTimeout(() => location.reload()));
  await (await question).dismiss();
  // The first step back goes from step two to step one without a question. The next one would
  // leave the form and has to ask.
  await page.goBack();
  await expect(address).toHaveValue(/Maple House/);
  await page.goBack();
  await button(page, 'Cancel').click();
  await expect(address).toHaveValue(/Maple House/);
  // After Cancel a further step back must ask again, so cancelling may not use up the place in the
  // history.
  await page.goBack();
  await button(page, 'Yes').click();
  await expect(button(page, 'Report An Incident')).toBeVisible();
});
