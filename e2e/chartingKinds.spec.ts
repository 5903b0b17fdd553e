/** Each kind of service comes back from storage as it was charted; the form can be filled in by keyboard. */
import type { Page } from '@playwright/test';
import { findService, provide, setTime } from './chartingSteps';
import { expect, test } from './fixtures';
import { button } from './steps';

test.beforeEach(({ services }) => services.clock('2025-03-07T16:00:00-05:00'));

/**
 * Person, service, schedule and the steps that fill in the form. The loop at the end makes one
 * test of each row, so a new kind of service only needs a new row.
 */
const everyKind: [string, string, string | RegExp, (page: Page) => Promise<void>][] = [
  [
    'Lee, Grace',
    'Full health check',
    '1 - 31 Mar',
    async (page) => {
      // The lists share one pattern: open, tick, close. Only the button that closes them differs,
      // "Confirm" or "Done", and it is therefore passed in.
      const tick = async (list: string | RegExp, entry: string, done: string) => {
        await button(page, list).click();
        await page.getByRole('checkbox', { name: entry }).click();
        await button(page, done).click();
      };
      await tick('Service Options', 'Finger prick', 'Confirm');
      await button(page, '1. Finger prick').click();
      // A fraction, so that rounding on the way to storage or back would show up in the
      // comparison.
      await page.getByRole('textbox', { name: 'Strips left' }).fill('12.5');
      await page.getByRole('tab', { name: 'Prompts' }).click();
      await page.getByRole('checkbox', { name: 'Washed hands' }).click();
      await button(page, 'Close').click();
      await page.getByRole('textbox', { name: 'Steps' }).fill('800');
      await tick(/^Prompts/, 'Feels well', 'Confirm');
      await tick('Service Triggers', 'Poor sleep', 'Done');
      await tick('Service Warnings', 'Confused', 'Done');
      await page.getByRole('textbox', { name: 'Blood Sugar' }).fill('120');
      await page.getByRole('textbox', { name: 'Insulin Units' }).fill('4');
      await button(page, /^Specify Site/).click();
      await page.getByText('Thigh').click();
      await button(page, /^Sub Category/).click();
      await page.getByText('Left Lateral').click();
      await setTime(page, 'Service Start Time', '10:05');
      await page.getByRole('checkbox', { name: /another location/ }).click();
      await page.getByRole('textbox', { name: 'Service Location/Address' }).fill('Park');
      // The ampersand, the quotes and the line break are characters that escaping could change
      // between the first save and the second.
      await page.getByRole('textbox', { name: 'Notes' }).fill('Calm & "well"\nAte late');
    },
  ],
  [
    'Lee, Grace',
    'Temperature on feeling unwell',
    /^As Needed/,
    async (page) => {
      // 98.25 has two decimals, which must survive the round trip. The keys are the names of the
      // fields, and exact keeps a name from matching a longer one.
      const values = { 'Systolic BP': '120', 'Diastolic BP': '80', Pulse: '61', Temperature: '98.25', O2: '97' };
      for (const [name, value] of Object.entries(values)) {
        await page.getByRole('textbox', { name, exact: true }).fill(value);
      }
    },
  ],
  ['Brooks, Imani', 'Weight', /^09:30 AM/, (page) => page.getByRole('textbox', { name: 'Weight' }).fill('150.5')],
  [
    'Solberg, Henrik',
    'Bowel movement',
    /^02:00 PM/,
    async (page) => {
      await button(page, /^BM Types/).click();
      await page.getByRole('checkbox', { name: 'Small' }).click();
      await page.getByRole('checkbox', { name: 'Soft' }).click();
      await button(page, 'Done').click();
      await button(page, /^Bristol Stool Type/).click();
      await page.getByRole('radio', { name: /^Type 4/ }).click();
      await button(page, 'Done').click();
    },
  ],
  [
    'Abernathy, Walter',
    'Skin check',
    /^07:30 PM/,
    async (page) => {
      await button(page, 'Mark').click();
      const body = page.getByRole('img', { name: /body/i });
      // Positions count from the upper left corner of the picture. Two separate points must give
      // two marks, which the total confirms before saving.
      await body.click({ position: { x: 80, y: 90 } });
      await body.click({ position: { x: 200, y: 150 } });
      await page.getByText('Done', { exact: true }).click();
      await expect(page.getByText('Total Marked Areas (2)')).toBeVisible();
    },
  ],
];
for (const [person, service, schedule, fill] of everyKind) {
  // The service is the only part of the title that varies, and Playwright refuses equal titles in
  // one file, so a service can stand in the table only once.
  test(`"${service}", edited and saved unchanged, stays as it was stored`, async ({ page, services, signedIn }) => {
    await signedIn();
    await findService(page, person, service);
    await provide(page, schedule);
    await fill(page);
    await button(page, 'Save').click();
    await expect(page.getByText('Success')).toBeVisible();
    await button(page, /^Row actions/).click();
    await page.getByText('Edit', { exact: true }).last().click();
    // Nothing is touched between opening the log and saving it: any difference in the second body
    // comes from loading or from the form itself.
    await button(page, 'Save').click();
    await expect(page.getByText('Success')).toBeVisible();
    // The same moment may be written as 3/7/2025 or 03/07/2025, so ServiceTime is compared as a
    // date and not as text.
    const [first, second] = (await services.bodies<{ ServiceTime: string }>('/caretracker/log', 'POST')).map(
      (body) => ({ ...body, ServiceTime: new Date(body.ServiceTime) }),
    );
    // Everything but the id must be equal. any(Number) would accept 0 too, so the next line rules
    // out that a new log was made.
    expect(second).toEqual({ ...first, careTrackerId: expect.any(Number) });
    expect(second).not.toMatchObject({ careTrackerId: 0 });
  });
}

test('by keyboard a refused save leads to what is missing, and a reading out of range is said once it is typed', async ({
  page,
  signedIn,
}) => {
  await signedIn();
  await findService(page, 'Lee, Grace', 'Full health check');
  await provide(page, '1 - 31 Mar');
  await button(page, 'Save').press('Enter');
  await button(page, 'OK').press('Enter');
  await expect(button(page, 'OK')).toBeHidden();
  // Once the dialog is closed, the focus must be on the message, so that a single Tab leads into
  // the field it speaks of.
  await expect(page.locator(':focus')).toContainText('Blood Sugar is required');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('textbox', { name: 'Blood Sugar' })).toBeFocused();

  // The range appears in two ways: as text while typing, and as an alert for screen readers only
  // when the field is left. Otherwise half-typed numbers would be announced.
  const alarm = page.getByRole('alert').filter({ hasText: '(70 - 150)' });
  await page.keyboard.type('200');
  await expect(page.getByText('(70 - 150)')).toBeVisible();
  await expect(alarm).toBeHidden();
  await page.keyboard.press('Tab');
  await expect(alarm).toBeVisible();
});
