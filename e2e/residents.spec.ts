/*
 * Browser journeys through the list of individuals and the hub of one person, checked by what the
 * screen shows and by the requests that `services` recorded. Data and failing answers are prepared
 * first, since an answer queued with `services.next` has to be there before the click that asks
 * for it. Two tables generate tests, one for the hub entries that rights allow, one for failed
 * loads. The assignment tests at the end share the helpers for dialogs and pickers.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, changeProfile, lose, loseAnswer, scroll } from './steps';

const openList = (page: Page) =>
  button(page, /^Individuals/)
    .first()
    .click();
/**
 * Body of the list request with no filter set, first page of 20. Tests compare it with toEqual and
 * spread it for filters, so a new request field has to be added here too.
 */
const everybody = { perpage: 20, start: 0, firstName: '', lastName: '', prHandle: false, locationId: 0 };

/**
 * Starts on a screen with the Individuals button and ends once the hub has drawn. 'Current
 * Medications' serves as the sign because it is in each of the three rights rows below, even the
 * one without extra rights.
 */
async function openHub(page: Page, person = 'Lee, Grace') {
  await openList(page);
  await page.getByText(person).click();
  await expect(button(page, 'Current Medications')).toBeVisible();
}

test('someone new on shift finds one of thousands and their allergies in five taps', async ({
  page,
  services,
  signedIn,
}) => {
  await services.seed('large');
  await signedIn();
  await openList(page);
  await expect(page.getByText('Abernathy, Walter')).toBeVisible();
  expect(await page.getByRole('button', { name: /^More about/ }).count()).toBeLessThanOrEqual(20);

  await button(page, 'Open Filters').click();
  await page.getByLabel('Last Name').click();
  await page.keyboard.type('Lee');
  await button(page, 'Apply Filter').click();
  await page.getByText('Lee, Grace').click();
  await button(page, 'Allergy').click();
  await expect(page.getByText('Penicillin')).toBeVisible();
  await expect(page.getByText('Grace Lee').last()).toBeVisible();
});

test('a filter lasts as long as its list', async ({ page, services, signedIn }) => {
  const stored = () => page.evaluate(() => localStorage.getItem('residentsFilters:key'));
  await signedIn();
  // A filter left over in storage: opening the list must ignore it, send the unfiltered body and
  // overwrite the entry with '[]'.
  await page.evaluate(() => localStorage.setItem('residentsFilters:key', '{"lastName":"Lee"}'));
  await openList(page);
  await expect(page.getByText('Abernathy, Walter')).toBeVisible();
  expect(await services.bodies('/resident/list')).toEqual([everybody]);
  expect(await stored()).toBe('[]');

  await button(page, 'Open Filters').click();
  await button(page, 'Program, Select Program').click();
  await button(page, 'Maple House').click();
  await page.getByLabel('Last Name').fill('Lee');
  await button(page, 'Apply Filter').click();
  await expect(page.getByText('Abernathy, Walter')).toBeHidden();
  await expect(page.getByText('Lee, Grace')).toBeVisible();
  expect((await services.bodies('/resident/list')).at(-1)).toEqual({ ...everybody, lastName: 'Lee', locationId: 7 });

  await button(page, 'Open Filters').click();
  await expect(button(page, 'Program, Maple House')).toBeVisible();
  await expect(page.getByLabel('Last Name')).toHaveValue('Lee');
  await page.getByLabel('Last Name').fill('abandoned');
  await button(page, 'Close').click();
  await button(page, 'Open Filters').click();
  await expect(page.getByLabel('Last Name')).toHaveValue('Lee');
  await button(page, 'Reset').click();
  await expect(page.getByText('Abernathy, Walter')).toBeVisible();
  // The whole history, one request each for opening, Apply and Reset. A fourth would mean that
  // closing or reopening the filters loads the list again.
  expect(await services.bodies('/resident/list')).toEqual([
    everybody,
    { ...everybody, lastName: 'Lee', locationId: 7 },
    everybody,
  ]);
});

test('a page of the list that got lost is asked for again', async ({ page, services, signedIn }) => {
  await services.seed('large');
  await signedIn();
  await openList(page);
  const first = page.getByText('Abernathy, Walter');
  await expect(page.getByRole('button', { name: /^More about/ })).toHaveCount(20);
  const starts = async () => (await services.bodies<typeof everybody>('/resident/list')).map(({ start }) => start);

  await lose(page, '/main/api/resident/list');
  await scroll(page, 4000);
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await page.clock.runFor(1500);
  // The lost request is not in the server's log, and 1.5 seconds on the page's clock bring no
  // repeat by themselves; scrolling away and back is what asks for offset 20 again.
  expect(await starts()).toEqual([0]);
  await scroll(page, -4000);
  await expect(first).toBeInViewport();
  await scroll(page, 4000);
  await expect.poll(starts).toEqual([0, 20]);
});

test('an empty list says so, and a failed one does not', async ({ page, services, signedIn }) => {
  await services.seed('empty');
  await signedIn();
  // Queued after the sign-in and before the list opens, so that the first load fails and 'Try
  // again' gets the empty list.
  await services.next({ path: '/main/api/resident/list', status: 500 });
  await openList(page);
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('No Individual found')).toBeVisible();
});

const open = ['Current Medications', 'Bio', 'Special Instructions'];
for (const [rights, agencyType, entries] of [
  [
    { 58: 'r', 59: 'r', 60: 'r', 1609: 'r', 2237: 'r' },
    2,
    [
      'Basic Information',
      'Electronic Visit Information',
      'Allergy',
      'Diagnosis',
      'Current Medications',
      'Bio',
      'Contacts',
      'Service Contacts',
      'Special Instructions',
      'Staffing Ratio',
    ],
  ],
  [{ 530: 'r' }, 1, [...open, 'On Call Log']],
  [{}, 1, open],
] as const) {
  // Playwright refuses two tests of the same title in a file, and the agency type is not part of
  // this one: a row with the same rights and number of entries would clash.
  test(`the hub offers ${entries.length} entries with the rights ${JSON.stringify(rights)}`, async ({
    page,
    services,
    signedIn,
  }) => {
    await changeProfile(services, { alfTypeInt: agencyType });
    // Right 1 is granted in each case. The answer is set for 50 requests because the app may ask
    // for rights more than once, and one ordinary answer in between could change the hub.
    await services.next({ path: '/auth/api/permissions', body: { 1: 'r', ...rights }, times: 50 });
    await signedIn();
    await openHub(page);
    await expect(button(page, entries.at(-1)!)).toBeVisible();
    const hub = page.getByRole('button').filter({ visible: true });
    const names = await hub.evaluateAll((all) => all.map((one) => one.getAttribute('aria-label')));
    // The entries follow the last 'Close Profile'. If that button is at index 4 and three entries
    // are expected, slice(5, 8) must equal them; without the button lastIndexOf gives -1 and the
    // cut starts at 0.
    const from = names.lastIndexOf('Close Profile') + 1;
    expect(names.slice(from, from + entries.length)).toEqual(entries);
    expect(names.slice(from + entries.length).filter(Boolean)).toEqual([]);
  });
}

for (const [entry, path, fact] of [
  ['Allergy', '/main/api/assessment', 'Is Epipen required'],
  ['Diagnosis', '/main/api/assessment', 'Other Diagnosis'],
  ['Current Medications', '/main/api/medication/assessment-meds-list', 'Metformin'],
  ['Bio', '/main/api/profile/bio', 'piano'],
  ['Contacts', '/main/api/contacts/list', 'Daniel Lee'],
  ['Service Contacts', '/main/api/profile/programlist', 'Maple House'],
  ['Special Instructions', '/main/api/profile/med-additional-info', 'Speak to her right side.'],
  ['Staffing Ratio', '/main/api/assessment/', 'Transfers'],
]) {
  test(`${entry}: a failure never reads as "none"`, async ({ page, services, signedIn }) => {
    await signedIn();
    await openHub(page);
    let tries = 0;
    for (const fail of [
      () => services.next({ path, status: 403 }),
      () => services.next({ path, status: 500 }),
      () => lose(page, path),
    ]) {
      await fail();
      // `tries` is 0 in the first round, which opens the entry; rounds two and three press 'Try
      // again' on the same screen.
      await button(page, tries++ ? 'Try again' : entry).click();
      await expect(page.getByText('Not everything could be loaded.', { exact: false })).toBeVisible();
      await expect(page.getByText('--', { exact: true }).first()).toBeVisible();
      // A count of 0 holds at once on an empty screen, so the two waits before it matter: by now
      // the failure is drawn, and a 'No' here would pass off a failed load as a fact.
      await expect(page.getByText(/^(No|No Information Found)$/)).toHaveCount(0);
    }
    await button(page, 'Try again').click();
    await expect(page.getByText(fact, { exact: false }).first()).toBeVisible();
  });
}

test('without an address record the rest of the basic information is there', async ({ page, services, signedIn }) => {
  await signedIn();
  await openHub(page);
  await services.next({ path: '/main/api/assessment-reports/', body: { programNames: 'Maple House,Day Club' } });
  await button(page, 'Basic Information').click();
  await expect(page.getByText('Sep 30 1963')).toBeVisible();
  await expect(page.getByText('Day Club')).toBeVisible();
  await expect(page.getByText('--', { exact: true })).toHaveCount(3);
  await button(page, 'Close').click();
  await expect(page.getByText('Abernathy, Walter')).toBeVisible();
});

/**
 * The text is checked before the press, so an unexpected dialog fails the test rather than being
 * confirmed. The button is looked up inside the dialog, since the screen behind may have one of
 * the same name.
 */
async function answer(page: Page, text: string, name = 'OK') {
  await expect(page.getByRole('alertdialog')).toContainText(text);
  await page.getByRole('alertdialog').getByRole('button', { name }).click();
}
/**
 * `field` is the label followed by the current value, so it changes with each choice: 'Filter By
 * Role, Filter By Role' before the first, 'Filter By Role, Staff' after it. The exact match keeps
 * 'Staff' from hitting rows that merely contain the word.
 */
async function choose(page: Page, field: string, row: string) {
  await button(page, field).click();
  await page.getByRole('radio', { name: row, exact: true }).click();
}

test('an assignment ends on a day and at a time, or is one-to-one', async ({ page, services, signedIn }) => {
  await signedIn();
  await openHub(page);
  await button(page, 'Service Contacts').click();
  await services.next({ path: '/main/api/onetoone', status: 500 });
  await page.getByText('Maple House').click();
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  await expect(page.getByText('No Service Contacts')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(button(page, 'Show Nora Whitfield')).toBeVisible();

  await button(page, 'Add').click();
  await choose(page, 'Filter By Role, Filter By Role', 'Staff');
  await choose(page, 'Select Staff, Select Staff for Assignment', 'Tobias Kern');
  await page.getByLabel('Select Date').fill('2024-03-25');
  await button(page, 'Assign').click();
  await answer(page, 'Please select the time until which the staff is assigned');
  await page.getByLabel('Select Time').fill('15:05');
  const oneToOne = page.getByRole('checkbox', { name: 'This is 1-to-1 Assignment' });
  // With day and time filled in, ticking the box gives two kinds of assignment at once, which is
  // turned down; the second click unticks it and leaves the day and time.
  await oneToOne.click();
  await button(page, 'Assign').click();
  await answer(page, "Please select 'Assigned Until' or 'One to One'");
  expect(await services.requests('/main/api/onetoone', 'POST')).toEqual([]);
  await oneToOne.click();
  // Where only the answer gets lost, nobody is asked to assign them again.
  await loseAnswer(page, '/main/api/onetoone');
  await button(page, 'Assign').click();
  await expect(button(page, 'Show Tobias Kern')).toBeVisible();
  // Day 2024-03-25 and time 15:05 are joined into one 12-hour text. toContainEqual, because the
  // log of this path also holds other requests, such as the loads of the list.
  expect(await services.bodies('/main/api/onetoone')).toContainEqual({
    programId: 7,
    residentId: 12,
    staffId: 13,
    assignedTill: '03/25/2024 3:05 PM',
    isOneToOne: false,
  });
});

test('staff are assigned to a resident, made the primary contact and taken off', async ({
  page,
  services,
  signedIn,
}) => {
  await signedIn();
  await openHub(page);
  await button(page, 'Service Contacts').click();
  await page.getByText('Maple House').click();
  await expect(button(page, 'Show Nora Whitfield')).toBeVisible();
  expect(await services.requests('/main/api/onetoone')).toHaveLength(1);

  await button(page, 'Add').click();
  await button(page, 'Assign').click();
  await answer(page, 'Staff is required');
  await choose(page, 'Filter By Role, Filter By Role', 'Staff');
  await choose(page, 'Select Staff, Select Staff for Assignment', 'Nora Whitfield');
  await button(page, 'Assign').click();
  await answer(page, 'Staff Already Assigned!');

  await services.next({ path: '/main/api/staff/assigned-list-short', status: 500 });
  await choose(page, 'Filter By Role, Staff', 'Nurse');
  await answer(page, 'Something went wrong');
  // The failed load of the nurses leaves the earlier choice and the earlier staff list usable.
  await button(page, 'Select Staff, Nora Whitfield').click();
  await page.getByRole('radio', { name: 'Tobias Kern' }).click();
  await expect(button(page, 'Select Staff, Tobias Kern')).toBeVisible();
  await page.getByRole('checkbox', { name: 'This is 1-to-1 Assignment' }).click();

  await services.next({ path: '/main/api/onetoone', method: 'POST', delayMs: 700, status: 500 });
  // The answer takes 700 ms, so the second click falls into the wait; exactly one POST may result
  // from both.
  await button(page, 'Assign').dblclick();
  await expect(page.getByText('Something went wrong, try again.')).toBeVisible();
  expect(await services.requests('/main/api/onetoone', 'POST')).toHaveLength(1);
  await button(page, 'Close').click();
  // The form kept its values after the error, and the one-to-one assignment goes out with
  // assignedTill null.
  await button(page, 'Assign').click();
  await expect(button(page, 'Show Tobias Kern')).toBeVisible();
  expect((await services.requests('/main/api/onetoone', 'POST')).at(-1)?.body).toEqual({
    programId: 7,
    residentId: 12,
    staffId: 13,
    assignedTill: null,
    isOneToOne: true,
  });

  // Relies on order: the assignment just made is the last row, Nora Whitfield's the first.
  await button(page, 'Primary').last().click();
  await answer(page, 'Do you want to Mark Primary this record?', 'Yes');
  await expect(button(page, 'Primary').last()).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, 'Primary').first()).not.toHaveAttribute('aria-pressed', 'true');

  await button(page, /^Row actions/)
    .last()
    .click();
  await page.getByRole('menuitem', { name: 'Unassign' }).click();
  await answer(page, 'Are you sure you want to UnAssign this staff?', 'Yes');
  await answer(page, 'Staff UnAssigned successfully');
  await expect(button(page, 'Show Tobias Kern')).toBeHidden();
  // The path ends in a number and then 12, the residentId from the POST above.
  expect((await services.requests('/main/api/onetoone', 'DELETE'))[0].path).toMatch(/\/onetoone\/\d+\/12$/);
});
