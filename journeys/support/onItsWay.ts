import type { Request } from '@playwright/test';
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

/** No answer comes to the next change under this path, and it reaches the service only once the returned function is called. */
export async function loseAnswer({ page }: App, path: string): Promise<() => Promise<unknown>> {
  let lost: Request | undefined;
  await page.route(`**/api/${path}**`, async function loseFirst(route) {
    if (lost || route.request().method() !== 'POST') return route.continue();
    lost = route.request();
    await route.abort();
  });
  return () => page.request.fetch(lost as Request);
}
