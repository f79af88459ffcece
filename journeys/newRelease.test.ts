import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD } from './support/names.ts';
import { button, seen, shifts } from './support/visible.ts';

/** From now on the server has a new release alone, and answers like this when asked for files of the old one. */
async function release({ page }: App, missing: { status: number; body: string }) {
  const content = await (await page.request.get('/')).text();
  const newPage = content.replace(/index-[0-9a-f]{32}/, `index-${'0'.repeat(32)}`);
  let isLoadedAnew = false;
  await page.route('/**', async (route) => {
    isLoadedAnew ||= route.request().isNavigationRequest();
    if (isLoadedAnew) return route.continue();
    const isFile = route.request().url().endsWith('.js');
    return route.fulfill(isFile ? missing : { contentType: 'text/html', body: newPage });
  });
}

for (const { server, missing } of [
  { server: 'says so', missing: { status: 404, body: '' } },
  { server: 'sends the page instead', missing: { status: 200, body: '<!doctype html>' } },
]) {
  test(`a page of a release that is gone is there after an update: the server ${server}`, async ({
    app,
  }) => {
    // The file that isn't one.
    if (missing.body) app.expectError(/^$|Unexpected token/);
    await app.open();
    await app.signIn();
    await app.text(NORTHFIELD).click();
    await expect(shifts(app).first()).toBeVisible();

    await release(app, missing);
    await seen(app, 'Tab:Requests').click();
    await expect(app.text('Update Available')).toBeVisible();
    await button(app, 'Not Now').click();
    await button(app, 'Retry').click();
    await button(app, 'Update').click();

    await app.text(NORTHFIELD).click();
    await seen(app, 'Tab:Requests').click();
    await expect(app.text(/^No Requests Pending/)).toBeVisible();
    await expect(app.text('Update Available')).toHaveCount(0);
  });
}
