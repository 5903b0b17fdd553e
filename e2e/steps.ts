/** The steps that several journeys share. */
import type { Page } from '@playwright/test';
import type { Controls } from '../services/controls';
import { expect } from './fixtures';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
export const shift = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) }).first();

export const openCareTracker = (page: Page) =>
  button(page, /^Care Tracker/)
    .first()
    .click();

/** From the list of people to one of their services. */
export async function openService(page: Page, person: string, service: string) {
  await button(page, new RegExp(person)).click();
  await button(page, new RegExp(service)).click();
  await expect(page.getByText('Schedules')).toBeVisible();
}

/** Moves the list under the finger. It asks for more only when its end stands still: wait for its rows before. */
export async function scroll(page: Page, by: number) {
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, by);
}

export async function drawSignature(page: Page) {
  const paper = page.getByRole('img', { name: /^Signature pad/ });
  // It takes no stroke before it knows its size.
  await expect(paper.locator('svg').first()).toBeVisible();
  // Nor does a stroke meet it where it was while its page was still sliding in: this waits until it stands.
  await paper.hover();
  const pad = (await paper.boundingBox())!;
  await page.mouse.move(pad.x + 60, pad.y + 120);
  await page.mouse.down();
  await page.mouse.move(pad.x + 140, pad.y + 60, { steps: 5 });
  await page.mouse.move(pad.x + 220, pad.y + 150, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByRole('img', { name: 'Signature pad, signed' })).toBeVisible();
}

/** The next request to this path never arrives. */
export const lose = (page: Page, path: string) => page.route(`**${path}**`, (route) => route.abort(), { times: 1 });

/** The server does what the next request to this path asks for, but its answer never arrives. */
export const loseAnswer = (page: Page, path: string) =>
  page.route(`**${path}`, async (route) => (await route.fetch(), route.abort()), { times: 1 });

/** Keeps the next request to this path under way until its answer is let through. */
export async function hold(page: Page, path: string) {
  let release = () => {};
  const released = new Promise<void>((done) => (release = done));
  const asked = page.waitForRequest(`**${path}`);
  await page.route(`**${path}`, async (route) => (await released, route.continue()), { times: 1 });
  return {
    asked,
    /** Ends when the page has done with the answer whatever it does. */
    answer: async () => {
      const answered = asked.then((request) => request.response());
      release();
      await (await answered)?.finished();
      await page.evaluate(() => new Promise((done) => requestIdleCallback(done)));
    },
  };
}

/** The person's profile comes with changes from now on. */
export async function changeProfile(services: Controls, changes: object) {
  const headers = { Authorization: 'Bearer T-staff' };
  const path = '/main/api/user/basicprofile_with_timezone';
  const profile = await (await fetch(services.address + path, { headers })).json();
  await services.next({ path, body: { ...profile, ...changes }, times: 20 });
}
