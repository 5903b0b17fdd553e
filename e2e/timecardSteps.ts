/** On the way to a time card and in it. */
import type { Page } from '@playwright/test';
import type { Controls } from '../services/controls';
import { expect } from './fixtures';
import { button, hold, loseAnswer } from './steps';

export const CLOCK_IN = '/timecard/clockin';
export const CLOCK_OUT = '/timecard/clockout';

export const tile = (page: Page) => button(page, /^(Clock-In|Staff Time)/).first();
/**
 * With several dialogs open, the last one in the document is taken.
 */
export const sheet = (page: Page) => page.getByRole('dialog').last();
export const header = (page: Page, title: string) => page.getByRole('heading', { name: title, exact: true });
export const setDate = (page: Page, day: string) => page.getByLabel('Date', { exact: true }).fill(day);

export async function pick(page: Page, field: string, row: RegExp) {
  // The button's name is the field, a comma and then its value, as in "Select Job Code, DSP -
  // (Direct support)". Matching up to the comma finds it whatever is chosen.
  await button(page, new RegExp(`^${field},`)).click();
  await sheet(page).getByRole('button', { name: row }).click();
}

/** Friday afternoon at the front door. */
export async function arrive(page: Page, services: Controls) {
  // Call this before signing in, so that the location and the time are set when the page first
  // asks for them.
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 40.5, longitude: -74.25 });
  await services.clock('2025-03-07T14:05:00-05:00');
}

export async function chooseWork(page: Page, code = /DSP/) {
  // The program goes first because the job codes are listed for a program.
  await pick(page, 'Program', /Maple House/);
  await pick(page, 'Select Job Code', code);
}

/** At work since 2:05 PM. */
export async function beClockedIn(services: Controls, user = 'staff') {
  // Goes straight to the services, past the page, which learns of the shift when it next asks. The
  // token carries `user`, so that has to be the person who signs in.
  const answer = await fetch(`${services.address}/main/api${CLOCK_IN}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer T-${user}` },
    body: JSON.stringify({
      ohId: 7,
      jobCodeId: 31,
      isCustomCIODate: true,
      coordinates: '40.5,-74.25',
      address: '',
      clockInDate: '2025-03-07 14:05:00',
      attendanceType: 'RegularWork',
      comment: '',
      isMobileEntry: true,
    }),
  });
  expect(await answer.json()).toMatchObject({ status: 'success' });
}

/** In front of the clock-out, with no form to fill in. */
export async function beAtWork(page: Page, services: Controls, signedIn: () => Promise<unknown>) {
  await arrive(page, services);
  // A 204 carries no content, so no form stands before the clock-out. It has to be set up before
  // the tile is opened.
  await services.next({ path: '/main/api/clockout-config/get-form-list-by-match-criteria', status: 204 });
  await beClockedIn(services);
  await signedIn();
  await tile(page).click();
}

/** Clocks out without an answer, when nobody could say either whether it counted. */
export async function loseClockOut(page: Page, services: Controls) {
  await loseAnswer(page, CLOCK_OUT);
  await button(page, 'Clock Out').click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  // Set up between the failure and "Close", so that the look which closing sets off is the one to
  // fail.
  await services.next({ path: '/main/api/timecard/isclockedin', status: 500 });
  await button(page, 'Close').click();
}

/** Leaves "Clock In" pressed and its answer held back. */
export async function pressClockIn(page: Page, services: Controls, signedIn: () => Promise<unknown>) {
  await arrive(page, services);
  await signedIn();
  await tile(page).click();
  await expect(page.getByText('12 Juniper Lane')).toBeVisible();
  await chooseWork(page);
  // The hold must be in place before the press. Waiting for `asked` then makes sure that the
  // request is out; the caller ends it with `sent.answer()`.
  const sent = await hold(page, CLOCK_IN);
  await button(page, 'Clock In').click();
  await sent.asked;
  return sent;
}
