/** Everything that has to hold before a change lands. The last line gives the true sums. */
import { spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ensureBrowser, ensurePackages } from './installed.mjs';
import { MOST, startSize } from './startSize.mjs';

ensurePackages();
const browser = ensureBrowser();
const root = join(import.meta.dirname, '..');
const reports = mkdtempSync(join(tmpdir(), 'tests-'));
const unitReport = join(reports, 'unit.json');
const journeysReport = join(reports, 'journeys.json');
const sums = { passed: 0, failed: 0 };

const environment = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', FORCE_COLOR: '0' };

/** Runs one command to its end and prints what it said as one block. */
const command = (line, extra = {}) =>
  new Promise((resolve) => {
    const started = Date.now();
    const child = spawn(`npx ${line}`, { cwd: root, shell: true, env: { ...environment, ...extra } });
    let said = '';
    child.stdout.on('data', (text) => (said += text));
    child.stderr.on('data', (text) => (said += text));
    child.on('close', (code) =>
      resolve({ worked: code === 0, said, seconds: Math.round((Date.now() - started) / 1000) }),
    );
  });

function tell(name, { worked, said, seconds }, quiet = worked) {
  console.log(`\n${worked ? '✓' : '✗'} ${name} (${seconds} s)${quiet ? '' : `\n${said.trimEnd()}`}`);
}

const read = (file) => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
};

/** A check counts as one test. */
async function check(name, line) {
  const result = await command(line);
  sums[result.worked ? 'passed' : 'failed'] += 1;
  tell(name, result);
  return result.worked;
}

function checkSize() {
  const size = startSize(join(root, 'dist', 'web'));
  const worked = size <= MOST;
  sums[worked ? 'passed' : 'failed'] += 1;
  const [is, most] = [size, MOST].map((bytes) => Math.round(bytes / 1024));
  console.log(`\n${worked ? '✓' : '✗'} script loaded at the start: ${is} kB compressed, ${most} at most`);
}

/** A runner counts its own tests; one that fails without naming a failed test counts as one failure. */
async function runner(name, line, report, count, extra) {
  const result = await command(line, extra);
  const { passed, failed } = count(read(report)) ?? { passed: 0, failed: 0 };
  sums.passed += passed;
  sums.failed += result.worked || failed ? failed : 1;
  tell(`${name}: ${passed} passed, ${failed} failed`, result);
}

// A test that was left out, or passed only at a second try, has not passed.
const unitSums = (report) =>
  report && {
    passed: report.numPassedTests,
    failed: report.numFailedTests + report.numPendingTests + report.numRuntimeErrorTestSuites,
  };
const journeySums = (report) =>
  report && {
    passed: report.stats.expected,
    failed: report.stats.unexpected + report.stats.flaky + report.stats.skipped,
  };

const webBuild = check('web app', 'expo export -p web --output-dir dist/web');
const size = webBuild.then((isBuilt) => isBuilt && checkSize());
const phones = webBuild.then(() =>
  check('Android and iOS bundles', 'expo export -p android -p ios --output-dir dist/phones'),
);
const checks = Promise.all([
  check('types on phones', 'tsc --noEmit -p tsconfig.json'),
  check('types in a browser', 'tsc --noEmit -p tsconfig.web.json'),
  check('lint', 'eslint . --max-warnings 0'),
  check('layout of the code', 'prettier --check .'),
  check('Android manifest', 'tsx scripts/androidManifest.mjs'),
]).then(() => runner('unit tests', `jest --ci --json --outputFile="${unitReport}"`, unitReport, unitSums));

// The journeys measure waits, so they don't share the machine with the bundlers.
await Promise.all([phones, checks, size]);
if (!(await webBuild) || !browser) {
  sums.failed += 1;
  console.log('\n✗ journeys: not run, there is no web app or no browser for them');
} else {
  await runner('journeys', 'playwright test -c e2e/playwright.config.ts', journeysReport, journeySums, {
    JOURNEYS_REPORT: journeysReport,
  });
}

rmSync(reports, { recursive: true, force: true });
console.log(`\n${sums.passed} passed, ${sums.failed} failed`);
process.exitCode = sums.failed || !sums.passed ? 1 : 0;
