/**
 * Figures to watch, each the median of several runs: how much is loaded, how soon a person can work, and how soon a
 * typed letter is drawn in the largest form on a slow phone. Not a test: it says what is, not what must be.
 */
import { chromium as browserType, type Browser, type Page } from '@playwright/test';
import { execSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from '../e2e/chromium';
import { openSignedIn, useLocalServices } from '../e2e/signedIn';
import { serveSite } from '../e2e/site';
import { openCareTracker, openService, shift } from '../e2e/steps';
import { controls } from '../services/controls';
import { startServices } from '../services/server';
import { startSize } from './startSize.mjs';

/**
 * An odd number, so that the median is a run that really took place.
 */
const RUNS = 7;
const SLOWDOWN = 4;

/**
 * Sorts a copy, so the caller's list keeps its order. Seven values give index 3, the fourth
 * smallest; an even count gives the upper of the two middle ones, and an empty list gives
 * undefined.
 */
const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];
/**
 * The recursive listing gives names relative to the folder and includes folders themselves, hence
 * the join and the filter.
 */
const files = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((name) => join(folder, name))
    .filter((file) => statSync(file).isFile());
const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} kB`;

const out = mkdtempSync(join(tmpdir(), 'bench-'));
/**
 * Waits for the export to end and throws when it fails, which ends the whole run. The export's own
 * output is dropped, so run the command by hand to see why it failed.
 */
const build = (platform: string) => {
  const folder = join(out, platform);
  execSync(`npx expo export -p ${platform} --output-dir "${folder}"`, {
    stdio: 'ignore',
    env: { ...process.env, EXPO_OFFLINE: '1', CI: '1' },
  });
  return folder;
};

/**
 * The web figures are sums of files gzipped one by one; the Android figure is the plain size on
 * disk, so the two can't be compared.
 */
function bundleSizes(web: string, android: string) {
  const scripts = files(web).filter((file) => file.endsWith('.js'));
  const total = (list: string[], size: (file: string) => number) => list.reduce((sum, file) => sum + size(file), 0);
  const packed = (file: string) => gzipSync(readFileSync(file)).length;
  console.log(`web, loaded at the start: ${kilobytes(startSize(web))} compressed`);
  console.log(`web, everything:          ${kilobytes(total(scripts, packed))} compressed`);
  const bytecode = files(android).filter((file) => /\.(hbc|js)$/.test(file));
  console.log(`Android bundle:           ${kilobytes(total(bytecode, (file) => statSync(file).size))}`);
}

/**
 * Each call opens a new context, so no storage or cache is left from an earlier run. A slowdown of
 * 1 is full speed, 4 makes the processor four times slower. The caller closes the context.
 */
async function slowPage(browser: Browser, slowdown: number): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, timezoneId: 'America/New_York' });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return page;
}

/** Notes for each key press how long the frame that shows its letter takes. */
const watchLetters = (page: Page) =>
  page.evaluate(() => {
    // The list hangs on the page's window because this function runs in the page; `letterTimes`
    // fetches it from there later. Loading another page would lose it.
    const letters: number[] = ((window as unknown as { letters: number[] }).letters = []);
    document.addEventListener(
      'keydown',
      () => {
        const pressed = performance.now();
        // An animation callback runs just before its frame is drawn, so the timeout set inside it
        // ends the measurement after that. Listening in the capture phase starts the clock before
        // handlers further down get the key.
        requestAnimationFrame(() => setTimeout(() => letters.push(performance.now() - pressed)));
      },
      { capture: true },
    );
  });
const letterTimes = (page: Page) => page.evaluate(() => (window as unknown as { letters: number[] }).letters);

async function main() {
  const web = build('web');
  bundleSizes(web, build('android'));
  const running = await startServices();
  const services = controls(running.address);
  const site = await serveSite(web);
  const browser = await browserType.launch({ executablePath: chromium() });

  const first: number[] = [];
  const dashboard: number[] = [];
  // Each run starts from reset services and measures twice, with a fresh page for the registration
  // and another for the signed-in start.
  for (let run = 0; run < RUNS; run += 1) {
    await services.reset();
    let page = await slowPage(browser, 1);
    await useLocalServices(page, services);
    let started = Date.now();
    await page.goto(site.address);
    await page.getByText('Add New Registration Key').waitFor();
    first.push(Date.now() - started);
    await page.context().close();

    page = await slowPage(browser, 1);
    await useLocalServices(page, services);
    // The clock starts before `openSignedIn`, so whatever that step does is part of the figure.
    started = Date.now();
    await openSignedIn(page, site.address, services);
    await page.getByRole('button', { name: 'Care Tracker' }).last().waitFor();
    dashboard.push(Date.now() - started);
    await page.context().close();
  }
  console.log(`page to registration:     ${median(first)} ms (2000 ms of it are the start-up's own)`);
  console.log(`page to dashboard:        ${median(dashboard)} ms (2000 ms of it are the start-up's own)`);

  // The large data and the slowdown come only now, so they don't touch the two start figures
  // above.
  await services.seed('large');
  const page = await slowPage(browser, SLOWDOWN);
  await useLocalServices(page, services);
  await openSignedIn(page, site.address, services);
  await openLargestForm(page);
  const notes = page.getByRole('textbox', { name: 'Notes' });
  await notes.click();
  // Watching starts once the form is open, so keys pressed on the way here aren't counted.
  await watchLetters(page);
  // 25 key presses, so the median is the 13th smallest time. The pause gives a letter time to be
  // drawn before the next one.
  await notes.pressSequentially('everything was well today', { delay: 150 });
  const letters = await letterTimes(page);
  console.log(
    `key press to letter:      ${median(letters).toFixed(0)} ms in the charting form, ${SLOWDOWN} times slowed`,
  );

  execSync('npx jest --config scripts/bench.jest.js', { stdio: ['ignore', 'inherit', 'ignore'] });

  await browser.close();
  await site.close();
  await running.close();
}

/** The health check of Grace Lee has nearly every section there is. */
async function openLargestForm(page: Page) {
  await openCareTracker(page);
  await shift(page, 'All').click();
  await openService(page, 'Lee, Grace', 'Full health check');
  // Picks the last entry that reads like `1 - 05 June`.
  await page
    .getByText(/^1 - \d\d \w+$/)
    .last()
    .click();
}

main()
  .catch((error) => {
    console.error(error);
    process.exitCode = 1;
  })
  .finally(() => {
    // Runs after success and failure alike. `process.exit()` without a code keeps the 1 set above,
    // and it also ends servers that a failed run left open.
    rmSync(out, { recursive: true, force: true });
    process.exit();
  });
