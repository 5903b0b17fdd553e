/** Serves the built app as a web server would: files as they are, every other address the start page. */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

export async function serveSite(folder: string): Promise<{ address: string; close(): Promise<void> }> {
  if (!existsSync(join(folder, 'index.html')))
    throw new Error('The web app is not built yet: npx expo export -p web --output-dir dist/web');
  const server = createServer((request, response) => {
    // The query is cut off before the file is looked up: "/clock?x=1" becomes "/clock", and when
    // no such file exists the start page is sent with status 200.
    const path = normalize(decodeURIComponent((request.url ?? '/').split('?')[0]));
    const wanted = join(folder, path);
    const file =
      wanted.startsWith(folder) && existsSync(wanted) && statSync(wanted).isFile()
        ? wanted
        : join(folder, 'index.html');
    response.writeHead(200, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' });
    createReadStream(file).pipe(response);
  }).listen(0, '127.0.0.1');
  // Port 0 lets the system choose a free port, which can be read only once the server is
  // listening.
  await new Promise((resolve) => server.once('listening', resolve));
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((resolve) => {
        // The callback waits for open connections to end, and a browser may keep some alive;
        // dropping them right after lets close finish.
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
