import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

/** Serves the exported app with build settings of our own: each worker has its own service. */
export async function serveApp(
  folder: string,
  settings: Record<string, string>,
  /** Browsers may keep the program, and with it what they have compiled. */
  { isKept = false } = {},
) {
  const page = (await readFile(join(folder, 'index.html'), 'utf8')).replace(
    '<head>',
    `<head><script>dozaraSettings = ${JSON.stringify(settings)}</script>`,
  );

  const server = createServer(async (request, response) => {
    const { pathname } = new URL(request.url ?? '/', 'http://localhost');
    const path = normalize(decodeURIComponent(pathname));
    // Like any host of a one-page app: an address that is no file shows the page.
    const file = extname(path) ? await readFile(join(folder, path)).catch(() => undefined) : page;
    response.writeHead(file === undefined ? 404 : 200, {
      'Content-Type': TYPES[extname(path) || '.html'] ?? 'application/octet-stream',
      ...(isKept && extname(path) && { 'Cache-Control': 'max-age=31536000, immutable' }),
    });
    response.end(file);
  });
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve));

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
}
