/** Ways through the sign-in that several journeys begin with. */
import type { Page } from '@playwright/test';
import { expect } from './fixtures';
import { passwordOf } from './signedIn';

export const tile = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

/**
 * Serves as both a wait and a check; it returns a promise, so callers must await it.
 */
export const dashboard = (page: Page) => expect(tile(page, /^My Work/)).toBeVisible();

export async function addKey(page: Page, key: string) {
  await page.getByRole('button', { name: 'Add registration key' }).click();
  await page.getByLabel('Registration key', { exact: true }).fill(key);
  await page.getByRole('button', { name: 'Save' }).click();
}

/**
 * Stops at the agency's sign-in form with nobody signed in, so signIn can follow directly.
 */
export async function openAgency(page: Page) {
  await page.goto('/');
  await addKey(page, '1111222333');
  await page.getByRole('button', { name: 'Login to Demo Agency One' }).click();
}

export async function signIn(page: Page, user: string, password = passwordOf(user)) {
  await page.getByLabel('User Name').fill(user);
  await page.getByLabel('Password').fill(password);
  // Without exact, the name would also match buttons such as "Login to Demo Agency One".
  await page.getByRole('button', { name: 'Login', exact: true }).click();
}
