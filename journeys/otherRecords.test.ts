import type { Service } from '../service/server.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { chooseDays, chooseTask } from './support/makeRequest.ts';
import { MAYA, NORTHFIELD, OWEN, SAMUEL } from './support/names.ts';
import { keepOnItsWay } from './support/onItsWay.ts';
import { button, seen, shifts } from './support/visible.ts';

const DAYS = ['2026-06-11', '2026-06-13'] as const;
const PEOPLE = [OWEN, MAYA] as const;

interface Case {
  name: string;
  path: string;
  person: string;
  prepare?: (service: Service['steer']) => void;
  /** The page of one of two records of a kind. Its day is that of `DAYS` unless `days` has others. */
  open: (app: App, day: string) => Promise<void>;
  days?: readonly [string, string];
  /** Left out: the same page. */
  openNext?: Case['open'];
  press: (app: App) => Promise<void>;
  /** Somebody else was quicker. */
  refuse?: (service: Service['steer']) => void;
  /** What is said of the first. */
  told: string;
  names: RegExp;
}

async function openWaiting(app: App, day: string) {
  await seen(app, 'Tab:Requests').click();
  await seen(app, new RegExp(`^Requests:ActionNeeded:${day}`)).click();
}

async function openTicket(app: App, day: string) {
  await seen(app, 'Tab:Requests').click();
  await seen(app, new RegExp(`^Request:ChangeLog:${day}`)).click();
}

function sendRequests(service: Service['steer'], isBundled = false) {
  for (const [position, date] of DAYS.entries()) {
    const request = { date, email: PEOPLE[position], bundleKey: isBundled ? date : undefined };
    for (let part = 0; part < (isBundled ? 2 : 1); part++) service.addRequest(NORTHFIELD, request);
  }
}

function giveShifts(service: Service['steer']) {
  service.changeRights(OWEN, NORTHFIELD, { pagerSettings: { maxMessageLength: 200 } });
  for (const date of DAYS) {
    service.removeShifts(OWEN, NORTHFIELD, date);
    service.addShift(OWEN, NORTHFIELD, { date, task: 'ED D' });
  }
}

async function openRemoval(app: App, day: string) {
  await seen(app, 'Tab:Home').click();
  await shifts(app, day).click();
  await button(app, 'Request To Remove').click();
  await app.page.getByRole('textbox', { name: 'Request Notes' }).fill('My son is ill');
}

const CASES: Case[] = [
  {
    name: 'a request',
    path: 'mobileRequest/addRequest',
    person: OWEN,
    prepare: giveShifts,
    async open(app) {
      await seen(app, 'Tab:Requests').click();
      await button(app, 'Create Request').click();
      await chooseTask(app, 'VAC');
      await chooseDays(app, 'Start Date', 'June 11', 'June 11');
    },
    openNext: openRemoval,
    press: (app) => button(app, 'Submit').click(),
    told: 'Request Submission Successful',
    names: /Vacation on June 11, 2026, Owen Pratt/,
  },
  {
    name: 'a shift that somebody wants to be taken off',
    path: 'mobileRequest/addRequest',
    person: OWEN,
    prepare: giveShifts,
    open: openRemoval,
    press: (app) => button(app, 'Submit').click(),
    told: 'Success! Your request was submitted',
    names: /on June 11, 2026, Owen Pratt/,
  },
  {
    name: 'a page to a colleague',
    path: 'sendPage/send',
    person: OWEN,
    prepare: giveShifts,
    async open(app, day) {
      await shifts(app, day).click();
      await button(app, 'Page').click();
      await app.page.getByRole('textbox', { name: 'Call Back Number' }).fill('5');
    },
    press: (app) => button(app, 'Send').click(),
    told: 'Page has successfully been sent',
    names: /on June 11, 2026, Owen Pratt/,
  },
  {
    name: 'a bundle',
    path: 'request/reject',
    person: SAMUEL,
    prepare: (service) => sendRequests(service, true),
    open: openWaiting,
    press: (app) => button(app, 'Reject').click(),
    told: 'Request Rejected',
    names: /Vacation on June 11, 2026, Owen Pratt/,
  },
  {
    name: 'a request that somebody else has decided',
    path: 'request/approve',
    person: SAMUEL,
    prepare: sendRequests,
    open: openWaiting,
    press: (app) => seen(app, 'RequestSummary:Approve').click(),
    refuse: (service) => service.answer({ path: 'request/approve' }, 400, {}),
    told: 'Request Not Approved',
    names: /Vacation on June 11, 2026, Owen Pratt/,
  },
  {
    name: 'a change to the schedule',
    path: 'request/promoteChangeLogTicketV2',
    person: SAMUEL,
    days: ['2026-06-21', '2026-06-19'],
    open: openTicket,
    async press(app) {
      await button(app, 'Publish').click();
      await app.text('Send').click();
    },
    told: 'Ticket Promoted',
    names: /June 21, 2026/,
  },
];

for (const { name, path, person, prepare, open, days = DAYS, press, ...end } of CASES) {
  test(`${name}: whoever has opened the next one by then hears which it was`, async ({
    app,
    service,
  }) => {
    prepare?.(service);
    await app.open();
    await app.signIn(person);
    await open(app, days[0]);
    const arrive = await keepOnItsWay(app, path);
    await press(app);
    while (await button(app, 'Back').count()) {
      await button(app, 'Back').first().click();
      await app.letFingerRest();
    }
    await (end.openNext ?? open)(app, days[1]);
    end.refuse?.(service);
    arrive();
    expect(await app.hears(end.told)).toMatch(end.names);
  });
}
