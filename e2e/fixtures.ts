/**
 * What every journey starts with: the built app in a real browser, and local services of its own worker, put back
 * to their seeds before each test.
 */
import { test as playwright, type Page } from '@playwright/test';
import { join } from 'node:path';
import { controls, type Controls } from '../services/controls';
import { startServices } from '../services/server';
import { serveSite } from './site';

interface TestParts {
  services: Controls;
  /** Opens the app with a person of "Demo Agency One" already signed in. */
  signedIn: (user?: string, path?: string) => Promise<void>;
}
interface WorkerParts {
  running: Controls;
  site: string;
}

export const passwordOf = (user: string) => (user === 'staff' ? 'p&ss w0rd' : `${user}-pass1!`);

async function tokenFor(services: Controls, user: string): Promise<string> {
  const fields = {
    client_Id: 'client-demo1',
    grant_type: 'password',
    username: user,
    password: passwordOf(user),
    cellLock: 'false',
    AppType: 'TLV',
    deviceId: 'journey',
    appVersion: '1.0.0',
    timezone: 'EST',
    required_mfa_auth: 'yes',
  };
  const answer = await fetch(`${services.address}/auth/oauth/access?CompanyId=DEMO1`, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded' },
    body: Object.entries(fields)
      .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
      .join('&'),
  });
  const { token_type, access_token } = (await answer.json()) as { token_type: string; access_token: string };
  if (!access_token) throw new Error(`${user} cannot sign in: ${answer.status}`);
  return `${token_type[0].toUpperCase()}${token_type.slice(1)} ${access_token}`;
}

export async function openSignedIn(page: Page, address: string, services: Controls, user = 'staff', path = '/') {
  const token = await tokenFor(services, user);
  await services.forget();
  await page.addInitScript((session) => {
    if (localStorage.getItem('journey')) return;
    localStorage.setItem('journey', 'begun');
    localStorage.setItem('installed:key', 'yes');
    localStorage.setItem('companyId:key', 'DEMO1');
    localStorage.setItem('clientId:key', 'client-demo1');
    localStorage.setItem('clientLogo:key', 'logo');
    localStorage.setItem('loginType:key', 'pasword');
    sessionStorage.setItem('usertoken', session);
  }, token);
  await page.goto(address + path);
}

export const test = playwright.extend<TestParts, WorkerParts>({
  running: [
    // eslint-disable-next-line no-empty-pattern -- the test runner reads the parameter's shape
    async ({}, give) => {
      const services = await startServices();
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
  services: async ({ running }, give) => {
    await running.reset();
    await give(running);
  },
  page: async ({ page, services }, give) => {
    await page.addInitScript((address) => {
      (window as { localServicesAddress?: string }).localServicesAddress = address;
    }, services.address);
    await give(page);
  },
  signedIn: async ({ page, site, services }, give) =>
    give((user, path) => openSignedIn(page, site, services, user, path)),
});

export { expect } from '@playwright/test';
