/** How much script a browser loads, compressed, before the app shows anything. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

/** More makes the start slow on a phone's connection: load what is heavy when it is first drawn. */
export const MOST = 600 * 1024;

export function startSize(web) {
  const page = readFileSync(join(web, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/src="([^"]+\.js)"/g)].map(([, address]) => readFileSync(join(web, address)));
  if (scripts.length === 0) throw new Error('The page loads no script');
  return scripts.reduce((sum, script) => sum + gzipSync(script).length, 0);
}
