/**
 * What every journey starts with: the built app in a real browser, and local services of its own worker, put back
 * to their seeds before each test.
 */
import { type Page, test as playwright } from '@playwright/test';
import { join } from 'node:path';
import { controls, type Controls } from '../services/controls';
import { startServices } from '../services/server';
import { openSignedIn, useLocalServices, withoutSliding } from './signedIn';
import { serveSite } from './site';

interface TestParts {
  services: Controls;
  /** Opens the app with a person of "Demo Agency One" already signed in. */
  signedIn: (user?: string, path?: string) => Promise<void>;
  /** Opens it for somebody else at the same time, in a browser of their own. */
  colleague: (user: string) => Promise<Page>;
  /** Menus and windows come in as they do for people. */
  slides: boolean;
}
interface WorkerParts {
  running: Controls;
  site: string;
}

/** Every journey begins on this Friday, before anything is charted, whatever day it really is. */
const START = '2025-03-07T06:00:00-05:00';

export const test = playwright.extend<TestParts, WorkerParts>({
  running: [
    // eslint-disable-next-line no-empty-pattern -- the test runner reads the parameter's shape
    async ({}, give) => {
      const services = await startServices({ now: START });
      await give(controls(services.address));
      await services.close();
    },
    { scope: 'worker' },
  ],
  site: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, give) => {
      const site = await serveSite(process.env.JOURNEYS_SITE ?? join(__dirname, '..', 'dist', 'web'));
      await give(site.address);
      await site.close();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ site }, give) => give(site),
  services: async ({ running, context }, give) => {
    await running.reset();
    await context.clock.install({ time: START });
    await give({
      ...running,
      // The phone's clock goes with the agency's.
      clock: async (now = START) => {
        await context.clock.setSystemTime(now);
        return running.clock(now);
      },
    });
  },
  slides: [false, { option: true }],
  page: async ({ page, services, slides }, give) => {
    await useLocalServices(page, services);
    if (!slides) await withoutSliding(page);
    await give(page);
  },
  signedIn: async ({ page, site, services }, give) =>
    give(async (user, path) => {
      await openSignedIn(page, site, services, user, path);
      // The splash waits two seconds, which no journey needs to see again.
      await page.clock.runFor(2000);
    }),
  colleague: async ({ browser, site, services }, give) => {
    const opened: Page[] = [];
    await give(async (user) => {
      const page = await (await browser.newContext()).newPage();
      opened.push(page);
      await page.clock.install({ time: START });
      await useLocalServices(page, services);
      await withoutSliding(page);
      await openSignedIn(page, site, services, user);
      await page.clock.runFor(2000);
      return page;
    });
    await Promise.all(opened.map((page) => page.context().close()));
  },
});

export { expect } from '@playwright/test';
export { passwordOf } from './signedIn';
