import type { App } from './app.ts';

/**
 * A slow network: changes under this path reach the service only once the returned function is called. Unlike
 * an answer that is held, they can still be refused then. A "*" at the end stands for any rest.
 */
export async function keepOnItsWay({ page }: App, path: string): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>();
  await page.route(`**/api/${path.replace(/\*?$/, '**')}`, async function waitIfChange(route) {
    if (route.request().method() === 'POST') await promise;
    await route.continue();
  });
  return resolve;
}
