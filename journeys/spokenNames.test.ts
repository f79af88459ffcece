import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NOAH, OWEN } from './support/names.ts';
import { refuseObjections } from './support/objections.ts';
import { seen, shifts } from './support/visible.ts';
import { openMenu } from './support/ways.ts';

/** These lead out of the app, or to a page without the menu. */
const WAYS_OUT = /:(FullSite|HelpCenter|CustomerPortal|CallSupportPhone|SignOut|ProfileSwitching)$/;
const CONTROL =
  /^ *- '?(?:button|tab|menuitem|link|checkbox|radio|switch|textbox|combobox|alertdialog|dialog)\b(?: "(.*?)")?/;
/** Such as "Header:Refresh". */
const IDENTIFIER = /^[A-Z]\w*:\w/i;

/** What a screen reader can name no better than by nothing, or by what only test robots understand. */
async function badlyNamed({ page }: App): Promise<string[]> {
  const lines = (await page.locator('body').ariaSnapshot()).split('\n');
  return lines.filter((line) => {
    const control = line.match(CONTROL);
    return control && (!control[1] || IDENTIFIER.test(control[1]));
  });
}

/** Such as the day at the top of a list, which stays there while its own place moves on. */
async function titlesReadTwice({ page }: App): Promise<string[]> {
  const lines = (await page.locator('body').ariaSnapshot()).split('\n');
  const titles = lines.filter((line) => /^ *- heading /.test(line));
  return titles.filter((title, index) => titles.indexOf(title) < index);
}

test('every control of the main screens has a name that people understand, and every text can be read', async ({
  app,
}) => {
  await app.open();
  expect(await badlyNamed(app)).toEqual([]);
  await app.signIn(NOAH);
  await expect(shifts(app).first()).toBeVisible();

  async function openMenuAgain() {
    await app.letFingerRest();
    await openMenu(app);
  }
  async function check(screen: string) {
    expect(await badlyNamed(app), screen).toEqual([]);
    expect(await titlesReadTwice(app), screen).toEqual([]);
    await refuseObjections(app.page);
  }
  await openMenuAgain();
  const items = await app.page.getByRole('menuitem').all();
  const ids = await Promise.all(
    items.map(async (item) => (await item.isEnabled()) && item.getAttribute('data-testid')),
  );
  const screens = ids.filter((id): id is string => !!id && !WAYS_OUT.test(id));
  expect(screens.length).toBeGreaterThan(10);
  await check('menu');
  await app.page.keyboard.press('Escape');

  for (const screen of screens) {
    await openMenuAgain();
    await seen(app, screen).click();
    await expect(app.page.getByRole('menu')).toHaveCount(0);
    await expect(app.page.getByRole('progressbar')).toHaveCount(0);
    await check(screen);
    for (const tab of (await seen(app, /^NavTab:/).all()).slice(1)) {
      await tab.click();
      await expect(app.page.getByRole('progressbar')).toHaveCount(0);
      await check(screen);
    }
  }
});

test('the menu opens, moves and closes by keys alone', async ({ app }) => {
  const { page } = app;
  await app.open();
  await app.signIn(OWEN);
  const menu = page.getByRole('button', { name: 'Menu', exact: true }).filter({ visible: true });
  const item = (name: string) => page.getByRole('menuitem', { name, exact: true });

  await menu.press('Enter');
  await page.keyboard.press('Tab');
  await page.keyboard.press('End');
  await expect(item('Sign Out')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();

  await app.letFingerRest();
  await menu.press('Enter');
  await item('Requests').press('ArrowDown');
  await expect(item('Swaps')).toBeFocused();
  await page.keyboard.press('Space');
  await expect(page.getByRole('heading', { name: 'Swaps' })).toBeVisible();
});
