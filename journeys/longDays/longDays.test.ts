import { keyOf } from '../../service/hospital/keys.ts';
import type { Service } from '../../service/server.ts';
import type { App } from '../support/app.ts';
import { expect, test } from '../support/journey.ts';
import { MAYA, NOAH, NORTHFIELD, OWEN, RIVERSIDE } from '../support/names.ts';
import { seen } from '../support/visible.ts';
import { changeCompany, openFromMenu } from '../support/ways.ts';
import { createScales, pass, type Weight } from './weigh.ts';

/** `ROUNDS=100` lets the app live for days. Without it, none begins. */
const ROUNDS = Number(process.env.ROUNDS ?? 0);
/** By then all that is needed has been loaded, and made once. */
const FIRST_ROUNDS = 3;

/** Of the heap, a part is the browser's own. Some questions come with every third round. */
const LEEWAY: Weight = { calls: 3, elements: 1.15, listeners: 1.15, stored: 1.05, heap: 1.3 };

type Live = (app: App, service: Service['steer']) => Promise<void>;

const TABS = ['Requests', 'Swaps', 'Messages', 'Schedules', 'Home'];

async function openTabs(app: App) {
  for (const tab of TABS) {
    await seen(app, `Tab:${tab}`).click();
    await expect(seen(app, `Tab:${tab}`)).toHaveAttribute('aria-selected', 'true');
  }
}

const DAYS: Record<string, { person: string; company?: string; live: Live }> = {
  'pages are opened and left': { person: NOAH, live: openTabs },
  'the phone is pocketed and taken out': {
    person: NOAH,
    async live(app, service) {
      for (const seconds of [3, 90, 4000]) {
        await app.toBackground();
        await pass(app, service, seconds);
        await app.toForeground();
        await expect(seen(app, 'Tab:Home')).toBeVisible();
      }
    },
  },
  'the connection is lost and found': {
    person: NOAH,
    async live(app, service) {
      await app.loseNetwork();
      service.dropHubConnections();
      await pass(app, service, 20);
      await app.findNetwork();
    },
  },
  'news arrive': {
    person: NOAH,
    async live(app, service) {
      const { userKey } = service.notices(NOAH, NORTHFIELD)[0] ?? {};
      for (let i = 0; i < 30; i += 1) {
        service.sendHubEvent(NOAH, 'BadgeCountsChanged', keyOf('company', 1), userKey);
      }
      await app.page.waitForTimeout(300);
    },
  },
  'somebody works in two companies': {
    person: MAYA,
    company: NORTHFIELD,
    async live(app) {
      for (const company of [RIVERSIDE, NORTHFIELD]) {
        await changeCompany(app, company);
        await openTabs(app);
      }
    },
  },
  'people share a phone': {
    person: OWEN,
    async live(app) {
      for (const person of [NOAH, OWEN]) {
        await openFromMenu(app, 'SignOut');
        await app.signIn(person);
        await openTabs(app);
      }
    },
  },
};

test.use({ trace: 'off' });
test.skip(ROUNDS === 0, 'They take minutes: ROUNDS=20 npm run journeys -- longDays');

for (const [day, { person, company, live }] of Object.entries(DAYS)) {
  test(`${day} all day long, and the app grows no heavier`, async ({ app, service }) => {
    test.setTimeout((ROUNDS + FIRST_ROUNDS) * 30_000);
    service.setSwitch(1153, true);
    // The browser tells of each call and connection that is cut off.
    app.expectError(/ERR_INTERNET_DISCONNECTED|WebSocket|Failed to fetch/);
    await app.open();
    await app.signIn(person);
    if (company) await app.text(company).click();
    const beConnected = () => expect.poll(() => service.hubConnections(person)).toHaveLength(1);
    await beConnected();
    const weigh = await createScales(app, service);

    const weights: Weight[] = [];
    for (let round = 0; round < FIRST_ROUNDS + ROUNDS; round += 1) {
      await live(app, service);
      weights.push(await weigh());
      await beConnected();
    }

    console.table(weights);
    const [before, after] = [weights[FIRST_ROUNDS - 1], weights.at(-1)] as [Weight, Weight];
    const names = Object.keys(LEEWAY) as (keyof Weight)[];
    const grown = names.filter((name) => after[name] > before[name] * LEEWAY[name]);
    expect(grown, JSON.stringify({ before, after })).toEqual([]);
  });
}
