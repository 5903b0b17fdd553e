/** What the other scripts need on a machine that has only Node.js: the packages, and a browser for the journeys. */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { createRequire } from 'node:module';

const root = join(import.meta.dirname, '..');
/**
 * True only for exit code 0; a command that can't be started has the status null and counts as
 * failed. Windows needs the shell because npm and npx are command scripts there.
 */
const run = (command, args, options = {}) =>
  spawnSync(command, args, { cwd: root, stdio: 'inherit', shell: process.platform === 'win32', ...options }).status ===
  0;

export function ensurePackages() {
  const lock = readFileSync(join(root, 'package-lock.json'), 'utf8');
  const mark = join(root, 'node_modules', '.installed-lock');
  // The mark is a copy of the lock file as last installed, so any change to the lock installs
  // again. It is written only after success, so a broken install is repeated.
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  console.log('Installing packages…');
  if (!run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'])) {
    console.error('The packages could not be installed; see above.');
    process.exit(1);
  }
  writeFileSync(mark, lock);
}

const onPath = (names) =>
  (process.env.PATH ?? '').split(delimiter).some((folder) => names.some((name) => existsSync(join(folder, name))));

/** True when the journeys have a browser. */
export function ensureBrowser() {
  if (
    process.env.CHROMIUM ||
    onPath(['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'])
  )
    return true;
  // Loaded here and not imported at the top, because the packages may be missing until
  // `ensurePackages` has run.
  const { chromium } = createRequire(join(root, 'package.json'))('@playwright/test');
  // The path is where Playwright expects its browser, whether or not it was downloaded.
  if (existsSync(chromium.executablePath())) return true;
  if (run('npx', ['playwright', 'install', 'chromium'])) return true;
  console.error('The journeys need a browser: install Chromium, or name one in the setting CHROMIUM.');
  return false;
}
