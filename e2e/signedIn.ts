/** A page with somebody already at work, for journeys that begin after the sign-in and for measuring. */
import type { Page } from '@playwright/test';
import type { Controls } from '../services/controls';

export const passwordOf = (user: string) => (user === 'staff' ? 'p&ss w0rd' : `${user}-pass1!`);

export async function tokenFor(services: Controls, user: string): Promise<string> {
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
    sessionStorage.setItem('companyId:key', 'DEMO1');
    sessionStorage.setItem('clientId:key', 'client-demo1');
    sessionStorage.setItem('clientLogo:key', 'logo');
    sessionStorage.setItem('loginType:key', 'pasword');
    sessionStorage.setItem('usertoken', session);
  }, token);
  await page.goto(address + path);
}

/** The app asks these services instead of the ones on the usual port. */
export const useLocalServices = (page: Page, services: Controls) =>
  page.addInitScript((address) => {
    (window as { localServicesAddress?: string }).localServicesAddress = address;
  }, services.address);

/** Menus and windows come in at once: on a busy machine a row can slide away between the press and its release. */
export const withoutSliding = (page: Page) =>
  page.addInitScript(() =>
    addEventListener('DOMContentLoaded', () => {
      const style = document.createElement('style');
      style.textContent = '* { animation-duration: 1ms !important }';
      document.head.append(style);
    }),
  );
