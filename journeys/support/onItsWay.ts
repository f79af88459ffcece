import type { App } from './app.ts';

/**
 * What is sent there reaches the service only once the returned function is called. Unlike an answer that is
 * held, it can still be refused then.
 */
export async function keepOnItsWay({ page }: App, path: string): Promise<() => void> {
  const way = Promise.withResolvers<void>();
  await page.route(`**/api/${path}**`, async (call) => {
    await way.promise;
    await call.continue();
  });
  return way.resolve;
}
