import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { NORTHFIELD, OWEN } from './support/names.ts';
import { buttonWith, seen, shifts } from './support/visible.ts';
import { openFromMenu, openMessages } from './support/ways.ts';

/**
 * Safari remembers the place where a row of pages stopped by its number, and goes there again whenever the row changes.
 * Older ones don't tell when a movement has ended.
 */
function stopAsInSafari() {
  addEventListener('scrollend', (event) => event.stopImmediatePropagation(), true);

  const stoppedAt = new WeakMap<Element, number>();
  const placesIn = (row: Element) => {
    const { left } = row.getBoundingClientRect();
    const places = [...row.querySelectorAll('*')]
      .filter((element) => getComputedStyle(element).scrollSnapAlign.startsWith('start'))
      .map((element) => Math.round(element.getBoundingClientRect().left - left + row.scrollLeft));
    return [...new Set(places)].sort((one, other) => one - other);
  };

  function noteStop({ target: row }: Event) {
    if (!(row instanceof Element) || !getComputedStyle(row).scrollSnapType.startsWith('x')) return;
    if (!stoppedAt.has(row)) new MutationObserver(() => stopAgain(row)).observe(row, WHOLE_ROW);
    const place = placesIn(row).indexOf(Math.round(row.scrollLeft));
    if (place >= 0) stoppedAt.set(row, place);
    else stoppedAt.delete(row);
  }
  const WHOLE_ROW = { childList: true, subtree: true };

  function stopAgain(row: Element) {
    const offset = placesIn(row)[stoppedAt.get(row) ?? -1];
    if (offset !== undefined) row.scrollLeft = offset;
  }
  addEventListener('scroll', noteStop, true);
}

declare global {
  var goBackAsInSafari: () => void;
}

/** On the way back, Safari passes over what a page has added to the history by itself, and over the page below that. */
function keepHistoryAsInSafari() {
  const pushState = history.pushState.bind(history);
  const arePressed = [true];
  let place = 0;
  history.pushState = (...entry) => {
    const { isTrusted = false, type = '' } = window.event ?? {};
    place += 1;
    arePressed.splice(place, arePressed.length, isTrusted && ['click', 'keydown'].includes(type));
    pushState(...entry);
  };
  globalThis.goBackAsInSafari = () => {
    let next = place;
    while (next > 0 && !arePressed[next]) next -= 1;
    next -= 1;
    history.go(next - place);
    place = next;
  };
}

const month = ({ page }: App) => page.getByText(/^[A-Z][a-z]{2} '\d\d$/).filter({ visible: true });

/** In a browser, a row of pages is what can be scrolled far to the side. */
const inRow = <T>({ page }: App, act: (row: Element) => T) =>
  page
    .getByRole('gridcell')
    .filter({ visible: true })
    .first()
    .evaluateHandle((day) => {
      let row: Element | null = day;
      while (row && row.scrollWidth < 10 * row.clientWidth) row = row.parentElement;
      return row as Element;
    })
    .then((row) => row.evaluate(act as never) as Promise<Awaited<T>>);

/** Where the months stood while somebody looked at them. */
const watchMonths = (app: App) =>
  inRow(app, async (row) => {
    const offsets = new Set<number>();
    for (let frame = 0; frame < 60; frame++) {
      await new Promise(requestAnimationFrame);
      offsets.add(Math.round(row.scrollLeft / row.clientWidth));
    }
    return [...offsets];
  });

test('a month stays until somebody turns to another, or swipes there', async ({ app }) => {
  await app.page.addInitScript(stopAsInSafari);
  await app.open();
  await app.signIn();
  await app.text(NORTHFIELD).click();
  await expect(shifts(app).first()).toBeVisible();
  await app.text(/^Month$/).click();
  await expect(month(app)).toHaveText("Jun '26");
  const [june, ...others] = await watchMonths(app);
  expect(others).toEqual([]);

  await inRow(app, (row) => row.scrollBy({ left: row.clientWidth, behavior: 'smooth' }));
  await expect(month(app)).toHaveText("Jul '26");
  expect(await watchMonths(app)).toEqual([(june ?? 0) + 1]);

  await app.page.getByRole('button', { name: 'Next month' }).filter({ visible: true }).click();
  await expect(month(app)).toHaveText("Aug '26");
  expect(await watchMonths(app)).toEqual([(june ?? 0) + 2]);
});

test('"Back" of the browser leads through the app, and asks before what was typed is lost', async ({
  app,
}) => {
  await app.page.addInitScript(keepHistoryAsInSafari);
  const goBack = () => app.page.evaluate(() => goBackAsInSafari());
  await app.open();
  await app.signIn();
  await app.text(NORTHFIELD).click();
  await openFromMenu(app, 'UserSettings');
  await app.text(/^Contact Information$/).click();
  await app.page.getByLabel('Mobile #', { exact: true }).fill('555-0199');
  await goBack();
  await expect(app.text('Changes Not Saved')).toBeVisible();
  await seen(app, 'Alert:Cancel').click();
  await expect(app.page.getByLabel('Mobile #', { exact: true })).toHaveValue('555-0199');
});

test('the field for a message is as high as what is written there', async ({ app, service }) => {
  service.addMessage('Ada Abbott', NORTHFIELD, { to: [OWEN], subject: 'Beds', content: 'Free?' });
  // What Safari doesn't know.
  await app.page.addInitScript(() => {
    addEventListener('DOMContentLoaded', () => {
      document.head.append(Object.assign(document.createElement('style'), { textContent: FIXED }));
    });
    const FIXED = 'textarea { field-sizing: fixed !important }';
  });
  await openMessages(app, OWEN);
  await buttonWith(app, 'Beds').click();
  const field = seen(app, 'messageInput');
  const height = async () => (await field.boundingBox())?.height;
  expect(await height()).toBe(44);
  await field.fill('Bed 4\nBed 5\nBed 6');
  expect(await height()).toBe(85);
  await field.fill('');
  expect(await height()).toBe(44);
});
