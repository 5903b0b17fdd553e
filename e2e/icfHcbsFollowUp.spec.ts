/** Following up a report of an ICF home and of an HCBS center, section by section. */
import type { Page } from '@playwright/test';
import type { IowaReportDetail } from '../src/incidents/icfHcbs/detail';
import { expect, test } from './fixtures';
import { button, hold, lose, loseAnswer } from './steps';

/** Opens a section of the newest report, which nobody has followed up yet. */
async function openSection(page: Page, name: string | RegExp) {
  // Every report in the list may carry such a menu button, and Playwright refuses to click a
  // locator that matches more than one element, so first() is needed to settle on the top one.
  await button(page, /^Menu of/)
    .first()
    .click();
  await button(page, name).click();
}
/**
 * Waiting for the count means the list has loaded before a menu is opened. The default of 26 fits
 * the supervisor; somebody who sees fewer reports needs a count of their own.
 */
async function openReports(page: Page, family: 'ICF' | 'HCBS', count = 26) {
  await button(page, `Incident Reports ${family}`).first().click();
  await expect(page.getByText(`10 - ${count} Reports`)).toBeVisible();
}
/**
 * Values go in as yyyy-mm-dd and 24-hour time, whatever the screen shows later: 2025-03-05 is read
 * back as 03/05/2025 and 09:05 as 09:05 AM.
 */
async function enter(page: Page, label: string, value: string) {
  await page.getByLabel(label, { exact: true }).fill(value);
  await page.keyboard.press('Enter');
}
/**
 * fill replaces what the field holds, so writing twice to one field leaves the second text alone.
 */
const write = (page: Page, field: string, text: string) => page.getByPlaceholder(field, { exact: true }).fill(text);
/**
 * The answer is matched exactly because Playwright otherwise takes any part of a name and ignores
 * case: "No" would also find "Unknown". The question may be just a part of the group's name.
 */
const choose = (page: Page, question: string, answer: string) =>
  page.getByRole('radiogroup', { name: question }).getByRole('radio', { name: answer, exact: true }).click();
/** Only a saved section has the button; back leads past the form to the list. */
async function backToList(page: Page) {
  await expect(button(page, 'Edit')).toBeVisible();
  await button(page, 'Back').click();
  // The count is the default of openReports, so this helper suits tests that started with 26
  // reports and whose saves neither add nor remove one.
  await expect(page.getByText('10 - 26 Reports')).toBeVisible();
}

test.describe('on a phone', () => {
  test.use({ viewport: { width: 390, height: 844 } });

  test('an ICF report is followed up by supervisor, coordinator and nurse', async ({ page, services, signedIn }) => {
    // Triples the time limit, as three sections are filled in and saved in one run.
    test.slow();
    await signedIn('supervisor');
    await openReports(page, 'ICF');

    await openSection(page, 'Supervisor Action');
    await choose(page, 'Incident Nature', 'Unknown');
    await button(page, /^Select Administrative/).click();
    await page.getByRole('radio', { name: 'Novak, Oskar' }).click();
    await enter(page, 'Administrative Notification, Date', '2025-03-05');
    await enter(page, 'Administrative Notification, Time', '09:05');
    await write(page, 'Action steps taken', 'A mat has been laid.');
    await button(page, 'Save').click();
    // The same text may stand on the page more than once, and a check on several matches would
    // fail, hence last().
    for (const text of ['Unknown', 'Novak, Oskar', '03/05/2025', '09:05 AM', 'A mat has been laid.']) {
      await expect(page.getByText(text, { exact: true }).last()).toBeVisible();
    }
    // The section is saved a second time without a change. Waiting for the chosen name on the
    // button makes sure that the form has been filled from the stored values before they are sent
    // again.
    await button(page, 'Edit').click();
    await expect(button(page, 'Select Administrative, Novak, Oskar')).toBeVisible();
    await button(page, 'Save').click();
    await backToList(page);
    const [first, second] = await services.bodies('/submit-supervisor-action/');
    // Equal bodies show that reading a section into the form and writing it back changes nothing,
    // neither a date nor the chosen person.
    expect(second).toEqual(first);

    await openSection(page, /^PC/);
    // With a classification of Major and nothing else the save is refused and the form stays open.
    // Minor and the three remaining fields then let it through.
    await choose(page, 'Classification', 'Major');
    await button(page, 'Save').click();
    await expect(page.getByText('Required', { exact: true }).first()).toBeVisible();
    await choose(page, 'Classification', 'Minor');
    await write(page, 'Program Coordinator/Qualified Intellectual Disability Professional', 'Seen');
    await enter(page, 'Chief Programs Officer Notified, Date', '2025-03-06');
    await enter(page, 'Chief Programs Officer Notified, Time', '09:05');
    await button(page, 'Save').click();
    await expect(page.getByText('Seen', { exact: true })).toBeVisible();
    await backToList(page);

    await openSection(page, 'Nursing Section');
    await choose(page, 'Was 911 called?', 'Yes');
    await enter(page, '911, Call Time', '03:05');
    await expect(page.getByText('3:05 AM')).toBeVisible();
    await choose(page, 'Does incident report require next day nursing follow-up?', 'Yes');
    await write(page, 'Next day nursing follow-up', 'Walks as before.');
    await button(page, 'Save').click();
    // Text is matched without regard to case, so it is the leading zero that tells the saved 03:05
    // am from the 3:05 AM shown while the form was being filled in.
    await expect(page.getByText('03:05 am')).toBeVisible();
    await expect(page.getByText('Walks as before.')).toBeVisible();
    await backToList(page);

    // Asks the service directly, past the page, so that the check rests on what was stored and not
    // on what the screen still remembers.
    const stored = await fetch(`${services.address}/main/api/ir/icf/detail/3001/7001`, {
      headers: { Authorization: 'Bearer T-supervisor' },
    });
    const { auditTrail } = (await stored.json()) as IowaReportDetail;
    // The first section was saved twice, yet the trail is expected to hold three entries, in just
    // this order.
    expect(auditTrail?.map(({ sectionId }) => sectionId)).toEqual([2, 3, 4]);
  });

  test('two people in one section: what each wrote is kept, and one text of both is asked about', async ({
    page,
    services,
    signedIn,
    colleague,
  }) => {
    test.slow();
    const NEXT_DAY = 'Does incident report require next day nursing follow-up?';
    await signedIn('supervisor');
    // The colleague gets a page of their own, so both stay signed in side by side and can have the
    // same section open.
    const other = await colleague('lead');
    await openReports(page, 'ICF');
    // Who may not see private reports has fewer.
    await openReports(other, 'ICF', 23);
    // Both forms must be open before either is saved. Otherwise the second would start from the
    // first one's text, and there would be nothing to bring together.
    for (const one of [page, other]) await openSection(one, 'Nursing Section');
    await choose(page, 'First aid treatment necessary?', 'Yes');
    await write(page, 'What was rendered?', 'Ice on the hip');
    await choose(other, NEXT_DAY, 'Yes');
    await write(other, 'Next day nursing follow-up', 'Walks as before.');
    // The saves run one after the other, page first. The two wrote in different fields, so the
    // later save has to keep both texts and asks nothing; that is why the other page shows the two
    // of them.
    for (const one of [page, other]) {
      await button(one, 'Save').click();
      await expect(button(one, 'Edit')).toBeVisible();
    }
    for (const text of ['Ice on the hip', 'Walks as before.']) await expect(other.getByText(text)).toBeVisible();

    // The details were opened before the colleague's save.
    await expect(page.getByText('Walks as before.')).toBeHidden();
    for (const one of [page, other]) await button(one, 'Edit').click();
    // From here on both change the same field. The first save goes through, and the second must
    // ask before it replaces the text.
    await write(page, 'Next day nursing follow-up', 'Limps a little.');
    await button(page, 'Save').click();
    await expect(page.getByText('Limps a little.')).toBeVisible();
    await write(other, 'Next day nursing follow-up', 'Rests.');
    await button(other, 'Save').click();
    const question = other.getByText('Ingrid Vasquez has changed this meanwhile. Replace it?');
    await expect(question).toBeVisible();
    // The question also has to say which field is meant; last() passes over the same words in the
    // form.
    await expect(other.getByText(NEXT_DAY).last()).toBeVisible();
    await button(other, 'Cancel').click();
    await expect(other.getByPlaceholder('Next day nursing follow-up')).toHaveValue('Rests.');
    // Two saves from the first round and one from the second make three. The save that led to the
    // question has therefore sent nothing yet, and Cancel has not sent anything either.
    expect(await services.requests('/submit-nursing-section/')).toHaveLength(3);
    await button(other, 'Save').click();
    await button(other, 'Replace').click();
    await expect(other.getByText('Rests.')).toBeVisible();
    const sent = await services.bodies('/submit-nursing-section/');
    // The last body carries the first aid text that the other person wrote next to the sender's
    // own answer, so replacing one field does not wipe out the rest.
    expect(sent.at(-1)).toMatchObject({
      responses: { whatFirstAid: 'Ice on the hip' },
      nextDayNursingFollowUp: 'Rests.',
    });
  });

  test('each supervisor writes one review, also on a bad connection', async ({ page, services, signedIn }) => {
    await signedIn('supervisor');
    await openReports(page, 'ICF');
    // Has to be set up before the section is opened, since opening it is what asks for the list.
    await lose(page, '/supervisor-review/list/');
    await openSection(page, 'Supervisor Reviews');
    await expect(page.getByText('The list could not be loaded.')).toBeVisible();
    // While the list is unknown, nobody can tell whether this supervisor has already written a
    // review, so adding one must not be offered.
    await expect(button(page, 'Add')).toBeHidden();
    await button(page, 'Try again').click();
    await expect(page.getByText('No Review Added')).toBeVisible();

    await button(page, 'Add').click();
    await write(page, 'Staff Interviews', 'Both were there.');
    // Here the request does reach the service and just its answer is lost: the review is stored
    // although the page reports an error.
    await loseAnswer(page, '/supervisor-review/save');
    await button(page, 'Save').click();
    await expect(page.getByText('Something went wrong, Try again')).toBeVisible();
    await button(page, 'OK').click();
    // Saving again must find the review already there. One entry on the screen and one save
    // request in total show that it was not sent twice.
    await button(page, 'Save').click();
    await expect(page.getByText('Both were there.')).toHaveCount(1);
    await expect(button(page, 'Add')).toBeHidden();
    expect(await services.requests('/supervisor-review/save')).toHaveLength(1);

    await button(page, /^Row actions/).click();
    await page.getByRole('menuitem', { name: 'Delete' }).click();
    await button(page, 'Yes').click();
    await expect(page.getByText('No Review Added')).toBeVisible();
    // Deleting the review makes room for a new one, so the button that was hidden after saving
    // comes back.
    await expect(button(page, 'Add')).toBeVisible();
  });

  test('a year typed with two digits is not taken for one in antiquity', async ({ page, signedIn }) => {
    await signedIn('supervisor');
    await openReports(page, 'HCBS');
    await openSection(page, 'Administrative Notifications');
    const date = page.getByLabel('Chief Programs Officer Notified, Date', { exact: true });
    await date.focus();
    // The digits are typed key by key, because fill would set a complete date at once. 030525
    // gives month 03, day 05 and a year of 25, which a date field holds as 0025.
    await page.keyboard.type('030525');
    await page.keyboard.press('Enter');
    await expect(page.getByText('Please write the year with four digits.')).toBeVisible();
    await date.focus();
    await page.keyboard.type('03052025');
    await page.keyboard.press('Enter');
    await expect(page.getByText('03/05/2025', { exact: true }).last()).toBeVisible();
    await expect(page.getByText('03/05/0025')).toBeHidden();
  });

  test('the browser’s own "Back" asks before it discards what was typed', async ({ page, signedIn }) => {
    await signedIn('supervisor');
    await openReports(page, 'HCBS');
    await openSection(page, 'Supervisor Action');
    await write(page, 'Action steps taken', 'Not yet saved');
    // This goes through the browser's history and not through a button of the page, so the page
    // has to catch the step back itself.
    await page.goBack();
    await expect(page.getByText(/^What you have entered will be lost/)).toBeVisible();
    await button(page, 'Cancel').last().click();
    await expect(page.getByPlaceholder('Action steps taken')).toHaveValue('Not yet saved');
  });
});

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 820, height: 1180 } });

  test('an HCBS report is followed up and read', async ({ page, services, signedIn }) => {
    test.slow();
    await signedIn('supervisor');
    await openReports(page, 'HCBS');

    await openSection(page, 'Supervisor Action');
    // Yes calls for a date, and without one the save ends in a message. Changing the answer to No
    // lifts that demand, so the later save needs no date.
    await choose(page, 'Case Manager Notified?', 'Yes');
    await button(page, 'Save').click();
    await expect(page.getByText('Please select case manager notified date')).toBeVisible();
    await button(page, 'OK').click();
    await choose(page, 'Case Manager Notified?', 'No');
    await choose(page, 'Was 911 called?', 'Yes');
    await enter(page, '911, Call Date', '2025-03-06');
    await enter(page, '911, Call Time', '03:05');
    await button(page, 'Save').click();
    await expect(page.getByText('03:05 am')).toBeVisible();
    await button(page, 'Edit').click();
    await button(page, 'Save').click();
    await backToList(page);
    // The date entered travels in date911Called. The date inside when911Called is a different one,
    // and its time has no leading zero.
    const call = { date911Called: '03/06/2025', when911Called: '03/07/2025 3:05' };
    // The list must match in length too: the refused first attempt has sent nothing, and the
    // unchanged second save repeats the call's date and time.
    expect(await services.bodies('/submit-supervisor-action/')).toMatchObject([
      { responses: call },
      { responses: call },
    ]);

    await openSection(page, 'Administrative Notifications');
    await choose(page, 'Classification', 'Major');
    await button(page, 'Prevention Type, Select Prevention Type').click();
    await button(page, 'Unpreventable').click();
    await button(page, 'Save').click();
    await expect(page.getByText('Unpreventable')).toBeVisible();
    await backToList(page);

    // Holds back one answer to show that the section does not wait for it: the entry has to appear
    // while this request is still open. The center's name is looked for after the answer.
    const names = await hold(page, '/main/api/oh/get-by-service/2');
    await openSection(page, 'Incident Communication');
    await expect(page.getByText("Bridget O'Hara")).toBeVisible();
    await names.answer();
    await expect(page.getByText('Birch Day Center')).toBeVisible();
    await button(page, 'View').click();
    await expect(page.getByText('Incident Communication')).toBeHidden();
    await page.goBack();
    await expect(page.getByText('Demir, Yusuf')).toBeVisible();
  });
});
