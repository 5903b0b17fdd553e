/** On the way to a service's form and in it. */
import type { Page } from '@playwright/test';
import { expect } from './fixtures';
import { openCareTracker, openService, shift } from './steps';

/** From the dashboard to one service of a person. */
export async function findService(page: Page, person: string, service: string, shiftName = 'All') {
  await openCareTracker(page);
  await shift(page, shiftName).click();
  await openService(page, person, service);
}

export async function provide(page: Page, schedule: string | RegExp) {
  await page.getByText(schedule).last().click();
  await expect(page.getByText('Service Name')).toBeVisible();
}

export async function setTime(page: Page, name: string, time: string) {
  await page.getByLabel(name).fill(time);
  await page.getByLabel(name).press('Enter');
}
