import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function openService(page: Page, person: string, service: string, shift = /^All/) {
  await button(page, 'Care Tracker').last().click();
  await page.getByText(shift).last().click();
  await page.getByText(person).last().click();
  await page.getByText(service).last().click();
  await expect(page.getByText('Schedules')).toBeVisible();
}

async function provide(page: Page, schedule: string | RegExp) {
  await page.getByText(schedule).last().click();
  await expect(page.getByText('Service Name')).toBeVisible();
}

async function setTime(page: Page, name: string, time: string) {
  await page.getByLabel(name).fill(time);
  await page.getByLabel(name).press('Enter');
}

const AFTERNOON = '2026-12-24T16:00:00-05:00';

test('a charted service stands under its schedule with what was written', async ({ page, services, signedIn }) => {
  await services.clock(AFTERNOON);
  await signedIn();
  await openService(page, 'Lee, Grace', 'Full health check');
  await provide(page, '1 - 31 Dec');

  await button(page, 'Save').click();
  await expect(page.getByText('Blood Sugar is required').last()).toBeVisible();
  await button(page, 'OK').click();
  await page.getByRole('textbox', { name: 'Blood Sugar' }).fill('200');
  await expect(page.getByText('(70 - 150)')).toBeVisible();

  await setTime(page, 'Service Start Time', '14:05');
  await button(page, /^Time Taken/).click();
  await page.getByRole('radio', { name: '1 Hr' }).click();
  await page.getByRole('radio', { name: '30 Min' }).click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('3:35 PM')).toBeVisible();
  await page.getByRole('textbox', { name: 'Notes' }).fill('Felt <well>');

  await button(page, 'Save').click();
  await expect(page.getByText('Success')).toBeVisible();
  await expect(page.getByText(/^Service Charted/)).toBeVisible();
  const [saved] = await services.requests('/caretracker/log', 'POST');
  expect(saved.body).toMatchObject({
    ServiceStartTime: '14:05',
    ServiceEndTime: '15:35',
    ServiceTime: '12/24/2026 14:05',
    MinsTakenToComplete: 90,
    StatusId: 9,
    careTrackerId: 0,
    bloodSugar: '200',
    Notes: 'Felt <well>',
  });

  await page.getByText(/^Service Charted/).click();
  await expect(page.getByText('90 Mins')).toBeVisible();
});
