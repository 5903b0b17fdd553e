/** Finding out what happened to somebody. */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { button, lose, scroll } from './steps';

const LIST = '/main/api/IR/list/';
/**
 * Lists just the fields these tests read. Stages are one text even when there are several, such as
 * 2,3,4,5.
 */
type Body = Record<'reportStages' | 'irTypeId' | 'typeId', string> & { skip: number; isPrivate: boolean };

test.use({ viewport: { width: 390, height: 844 } });

const openReports = (page: Page) => button(page, 'Incident Reports').first().click();
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

test('a supervisor narrows the reports and reads one', async ({ page, services, signedIn }) => {
  await signedIn();
  await openReports(page);
  await expect(page.getByText('10 - 23 Reports')).toBeVisible();
  // The two requests may arrive in either order, so the pairs are sorted before they are compared.
  const asked = await services.bodies<Body>(LIST);
  // Both lists are asked for at once.
  expect(asked.map(({ reportStages, isPrivate }) => [reportStages, isPrivate]).sort()).toEqual([
    ['1', true],
    ['2,3,4,5', false],
  ]);

  await button(page, 'Filters').click();
  await expect(page.getByText('Classification')).toBeHidden();
  await button(page, 'Program, Select Program').click();
  await button(page, 'Maple House').click();
  await button(page, /^Incident Type/).click();
  await button(page, 'Injury').click();
  // Drops the requests recorded so far; otherwise those of the first, unfiltered load would be
  // counted as well.
  await services.forget();
  await button(page, 'Apply Filter').click();
  await expect(page.getByText('10 - 23 Reports')).toBeHidden();
  await expect(page.getByText(/^Filters are on/).first()).toBeVisible();
  // Both lists must carry the same filter. The program and the incident group both happen to have
  // the number 7; in irTypeId the group is told apart by its prefix.
  expect(await services.bodies(LIST)).toMatchObject(
    Array(2).fill({ programId: 7, irTypeId: 'group:7', typeGroupId: 7, typeId: '' }),
  );

  await button(page, /Lee, Grace/)
    .first()
    .click();
  await expect(page.getByText(/^Slipped on the wet floor/)).toBeVisible();
  await button(page, 'Close').click();

  // Reading a report and closing it must not lose the filter, so the choices are looked up in the
  // form again.
  await button(page, 'Filters').click();
  await expect(button(page, 'Program, Maple House')).toBeVisible();
  await expect(button(page, 'Incident Type, Injury')).toBeVisible();
  await services.forget();
  await button(page, 'Reset').click();
  await expect(page.getByText('10 - 23 Reports')).toBeVisible();
  await expect(page.getByText(/^Filters are on/)).toHaveCount(0);
  // After a reset the field has to be left out of the request altogether; sending it as null would
  // fail here.
  expect((await services.bodies(LIST))[0]).not.toHaveProperty('programId');
});

test('stages are chosen for one visit, in the order of the taps', async ({ page, services, signedIn }) => {
  const stored = () => page.evaluate(() => localStorage.getItem('IRStatusStage:key'));
  const stage = (name: string) => page.getByRole('switch', { name, exact: true });
  await signedIn();
  await openReports(page);
  await tab(page, 'Classified').click();
  await expect(page.getByText('10 - 20 Reports')).toBeVisible();
  // The later stage is tapped first on purpose. The request must say 4,2, and a sorted list would
  // give 2,4.
  await stage('AIR').click();
  await stage('Supervisor Action').click();
  await expect.poll(async () => (await services.bodies<Body>(LIST)).at(-1)?.reportStages).toBe('4,2');
  expect(await stored()).toBe('{"stage":[4,2],"status":[0]}');
  // A single stage and all stages exclude each other, so the first tap has to switch this one off.
  await expect(stage('All Stages')).not.toBeChecked();

  // Leaving for the home screen ends the visit. On return the stored choice is back to 0, which
  // shows as All Stages.
  await button(page, 'Open Menu').click();
  await button(page, 'Home').click();
  await openReports(page);
  await tab(page, 'Classified').click();
  await expect(stage('All Stages')).toBeChecked();
  expect(await stored()).toBe('{"stage":[0],"status":[0]}');
});

test('on a bad connection no report is missing, and none is said to be none', async ({ page, services, signedIn }) => {
  await signedIn();
  await lose(page, LIST);
  await openReports(page);
  await expect(page.getByText('The list could not be loaded.')).toBeVisible();
  // The pattern also fits a count ending in 0, such as 20 Reports, so it is of use just while no
  // list is shown.
  await expect(page.getByText(/No Incident Report Found|0 Reports/)).toBeHidden();
  await button(page, 'Try again').click();
  await expect(page.getByText('10 - 23 Reports')).toBeVisible();

  // Each row has one such button, which makes their number the number of rows loaded.
  await expect(button(page, /^Supervisor Action/)).toHaveCount(10);
  // Set before scrolling, because scrolling down is what asks for the next ten.
  await services.next({ path: LIST, status: 500 });
  await scroll(page, 4000);
  await expect(page.getByText(/^The next reports could not be loaded/)).toBeVisible();
  await expect(page.getByText('10 - 23 Reports')).toBeVisible();
  // Going up and down again triggers another attempt. It must fetch the same ten: 20 rows
  // afterwards, with none left out.
  await scroll(page, -2000);
  await scroll(page, 4000);
  await expect(page.getByText('20 - 23 Reports')).toBeVisible();
  await expect(button(page, /^Supervisor Action/)).toHaveCount(20);
  await services.next({ path: LIST, status: 500 });
  await scroll(page, 6000);
  // The last page fails too, and this time the button fetches it: 10, 20, then 23 of 23.
  await button(page, 'Show more').click();
  await expect(page.getByText('23 - 23 Reports')).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeHidden();
});

test('someone whose rights come late sees the private reports too', async ({ page, services, signedIn }) => {
  await signedIn('supervisor');
  await expect(button(page, 'Incident Reports').first()).toBeVisible();
  // Keeps the rights back until release is called, so the list is first loaded without them.
  await services.next({ path: '/auth/api/permissions', held: true, body: { 202: 'r', 222: 'r', 237: 'r' } });
  await openReports(page);
  // Moves the page's clock on by three seconds, so timers due in that time fire without a real
  // wait.
  await page.clock.runFor(3000);
  await tab(page, 'Classified').click();
  await expect(page.getByText('10 - 20 Reports')).toBeVisible();
  await services.release();
  // Nothing is tapped after the release: the list has to load again by itself and grow from 20 to
  // 22.
  await expect(page.getByText('10 - 22 Reports')).toBeVisible();
});
