/** One command to try the app: its local services, the app in the browser, and what to type. Ctrl-C ends both. */
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { ensurePackages } from './installed.mjs';

// Comes first because both children are started from files in node_modules.
ensurePackages();
const root = join(import.meta.dirname, '..');

/** The wanted port, or the next free one. */
const freePort = (wanted) =>
  new Promise((resolve) => {
    // Tries the port by listening on it: if 4600 is taken, the error leads on to 4601. The probe
    // is closed before the answer, so the child can take the port.
    const probe = createServer();
    probe.once('error', () => resolve(freePort(wanted + 1)));
    probe.listen(wanted, () => probe.close(() => resolve(wanted)));
  });

const children = [];
/**
 * The exit code doubles as the sign that everything is ending: `until` stops waiting and the exit
 * handlers stay quiet once it is set. The process itself ends when nothing keeps it running.
 */
const end = (code = 0) => {
  for (const child of children) child.kill('SIGTERM');
  process.exitCode = code;
};
process.on('SIGINT', () => end());
process.on('SIGTERM', () => end());

function begin(name, args, extra) {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', BROWSER: 'none', ...extra },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  children.push(child);
  let said = '';
  const keep = (text) => {
    // Keeps the last 4000 characters for the message when a child fails; until `ready`, nothing is
    // shown.
    said = (said + text).slice(-4000);
    if (ready) process.stdout.write(text);
  };
  child.stdout.on('data', keep);
  child.stderr.on('data', keep);
  child.on('exit', (code) => {
    if (process.exitCode !== undefined) return;
    console.error(`${said}\n${name} ended.`);
    // A child that ends by itself is a failure even with code 0 or after a signal (null), so both
    // become 1.
    end(code || 1);
  });
}

/**
 * A refused connection makes `fetch` throw, which here just means not yet.
 */
const answers = async (address) => {
  try {
    return (await fetch(address)).ok;
  } catch {
    return false;
  }
};
/**
 * Also returns when a child has died or Ctrl-C was pressed, so the code after it checks the exit
 * code again.
 */
const until = async (test) => {
  while (process.exitCode === undefined && !(await test())) await new Promise((resolve) => setTimeout(resolve, 250));
};

let ready = false;
const servicesPort = await freePort(Number(process.env.SERVICES_PORT || 4600));
const appPort = await freePort(Number(process.env.PORT || 8081));
const services = `http://localhost:${servicesPort}`;
const app = `http://localhost:${appPort}`;

console.log('Starting the local services and the app…');
begin('The local services', ['node_modules/tsx/dist/cli.mjs', 'services/main.ts'], {
  SERVICES_PORT: String(servicesPort),
});
begin('The app', ['node_modules/expo/bin/cli', 'start', '--port', String(appPort), '--offline'], {
  EXPO_PUBLIC_LOCAL_SERVICES: services,
});

// The first bundle takes a while; made now, the page opens at once.
await until(() => answers(`${services}/__control/requests`));
await until(() => answers(app));
const page = process.exitCode === undefined ? await (await fetch(app)).text() : '';
const bundle = page.match(/<script src="([^"]+)"/)?.[1];
// Reading the text to its end waits until the bundle is complete.
if (bundle) await (await fetch(new URL(bundle, app))).text();

if (process.exitCode === undefined) {
  ready = true;
  console.log(`
  Open              ${app}
  Registration key  1111-222333
  Name              staff
  Password          p&ss w0rd

  Ctrl-C ends everything.
`);
}
