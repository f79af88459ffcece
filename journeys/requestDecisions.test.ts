/*
 * Decides about requests, as an approver or as the nurse who sent them, and checks that list,
 * request page and service agree afterwards. `openRequests` signs somebody in and opens their
 * list, and `rowOf` finds a request there by its day. The service is then made to hold or drop
 * answers, or a request is changed behind the app's back, so that what the app knows is out of
 * date. Two tables, `DECISIONS` and `PEOPLE`, repeat the same tests for several decisions and time
 * zones.
 */
import type { Locator } from '@playwright/test';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { CAMILA, KENJI, NORTHFIELD, OWEN, SAMUEL } from './support/names.ts';
import { button, buttonWith, seen } from './support/visible.ts';

const APPROVER = SAMUEL;
const NURSE = OWEN;
const APPROVE = { path: 'request/approve' };

/**
 * Leaves the name of the list open with `\w+`, so the same helper finds a row among the requests
 * to decide and in the history.
 */
const rowOf = (app: App, day: string) => seen(app, new RegExp(`^Requests:\\w+:${day}`));

async function openRequests(app: App, email: string) {
  await app.open();
  await app.signIn(email);
  await seen(app, 'Tab:Requests').click();
}

test('one of 400 requests is approved in two taps, however nervous, and the next ones are in view', async ({
  app,
  service,
}) => {
  for (let day = 0; day < 400; day++) {
    // Days beyond the end of a month roll over: `day` 54 asks for July 55, which is August 24. UTC
    // on both ways keeps `toISOString` from slipping to a neighbouring date.
    const date = new Date(Date.UTC(2026, 6, 1 + day)).toISOString().slice(0, 10);
    service.addRequest(NORTHFIELD, { date });
  }
  await openRequests(app, APPROVER);
  // The wheel turns whatever is under the mouse, so the mouse must be over the list first.
  await rowOf(app, '2026-07-01').hover();
  await app.page.mouse.wheel(0, 3000);
  const first = rowOf(app, '2026-08-24');
  await first.click();
  await expect(app.text('Pending Approval')).toBeVisible();
  await expect(app.text(/cannot be approved/)).toHaveCount(0);
  await app.takePicture('request');
  await seen(app, 'RequestSummary:Approve').dblclick();

  // The neighbour of the approved request is in view, so the list hasn't jumped back to its top.
  await expect(rowOf(app, '2026-08-25')).toBeInViewport();
  await expect(first).toHaveCount(0);
  // The list is fetched on opening and again after the decision. Approvals are counted after that,
  // and the double tap must have sent just one.
  await expect
    .poll(() => service.calls({ path: 'request/actionNeededWithChangeLog' }))
    .toHaveLength(2);
  expect(service.calls(APPROVE).map(({ body }) => body)).toEqual([
    expect.objectContaining({ ShouldNotifyNotificationList: false }),
  ]);
});

test('a request that can’t be read doesn’t look like nothing to decide', async ({
  app,
  service,
}) => {
  // The item has a key and nothing else, so it can't be shown. The page has to count it, because
  // an empty list would read as if nothing were waiting.
  const answer = { items: [{ requestKey: 'damaged' }], changeLogs: [], staff: {}, tasks: {} };
  service.answer({ path: 'request/actionNeededWithChangeLog' }, 200, answer, 'always');
  await openRequests(app, APPROVER);
  await expect(app.text("1 request can't be shown.")).toBeVisible();
  await expect(app.text(/No Requests/)).toHaveCount(0);
});

test('a decision that comes too late, or gets no answer, is told as it is', async ({
  app,
  service,
}) => {
  const requestKey = service.addRequest(NORTHFIELD, { date: '2026-07-01' });
  service.addRequest(NORTHFIELD, { date: '2026-07-02' });
  await openRequests(app, APPROVER);

  await rowOf(app, '2026-07-01').click();
  await expect(app.text('Pending Approval')).toBeVisible();
  // Denies the request in the service while the app still shows it as pending. The page says
  // `Denied` for -2 once the app has learned of it.
  service.changeRequest(NORTHFIELD, requestKey, { status: -2 });
  // The second tap must not take back the question that the first one asks.
  await seen(app, 'RequestSummary:Reject').dblclick();
  await app.text('OK').click();
  await expect(app.text('Request Not Rejected')).toBeVisible();
  // The question before it may still be leaving.
  await app.text('OK').last().click();
  await expect(app.text('Denied')).toBeVisible();
  await expect(seen(app, 'RequestSummary:Reject')).toHaveCount(0);
  await seen(app, 'Navigation:Back').click();

  await rowOf(app, '2026-07-02').click();
  // The browser itself sends a dropped call once more.
  service.drop(APPROVE, 'always');
  await seen(app, 'RequestSummary:ApproveNotify').click();
  await expect(app.text(/^No answer came from Dozara/)).toBeVisible();
});

/**
 * Each entry is one decision with the person who makes it, the list they start from and the call
 * it sends. The outcomes differ: an approved request leaves the approver's list, while one taken
 * back stays in the nurse's history as canceled. Hence each entry brings its own `isShown`.
 */
const DECISIONS = [
  {
    name: 'approved',
    email: APPROVER,
    tab: 'NavTab:RequestActionNeeded',
    list: { path: 'request/actionNeededWithChangeLog' },
    path: 'request/approve',
    press: 'Approve Request',
    done: 'Request Approved',
    isShown: (row: Locator) => expect(row).toHaveCount(0),
  },
  {
    name: 'taken back',
    email: NURSE,
    tab: 'NavTab:RequestHistory',
    list: { path: 'request/history' },
    path: 'request/undo',
    press: 'Undo Request',
    done: 'Request Undone',
    isShown: (row: Locator) => expect(row).toHaveAccessibleName(/canceled/),
  },
];

for (const { name, email, tab, list, path, press, done, isShown } of DECISIONS) {
  test(`a request is ${name} once, also by whoever comes back and presses again`, async ({
    app,
    service,
  }) => {
    service.addRequest(NORTHFIELD, { email: NURSE, date: '2026-07-01' });
    await openRequests(app, email);
    await seen(app, tab).click();
    // The decision stays unanswered through both rounds, so the second press happens while the
    // first is still under way.
    service.hold({ path });
    for (let time = 0; time < 2; time++) {
      await rowOf(app, '2026-07-01').click();
      await button(app, press).click();
      // Only the first round goes back to the list. After the second press the request stays open
      // until the answer arrives.
      if (time === 0) await seen(app, 'Navigation:Back').click();
    }
    service.release();
    await app.hears(done);
    await isShown(rowOf(app, '2026-07-01'));
    // Both presses share one call, and the second must not end in a failure message either.
    expect(service.calls({ path })).toHaveLength(1);
    await expect(app.text(/^Request Not/)).toHaveCount(0);
  });

  test(`a request that was just ${name} stays so, whatever a list says that was asked for before`, async ({
    app,
    service,
  }) => {
    service.addRequest(NORTHFIELD, { email: NURSE, date: '2026-07-01' });
    await openRequests(app, email);
    await seen(app, tab).click();
    const row = rowOf(app, '2026-07-01');
    await expect(row).toBeVisible();
    // The refresh below asks for the list before the decision, but its answer is kept until after
    // it. That old list still has the request undecided.
    service.hold(list, 'always');
    await seen(app, 'Header:Refresh').click();
    await row.click();
    await button(app, press).click();
    await app.hears(done);
    await isShown(row);
    // Counted before the release, so that the poll can tell when the app has asked for the list
    // once more.
    const asked = service.calls(list).length;
    service.release();
    await expect.poll(() => service.calls(list).length).toBeGreaterThan(asked);
    await app.letFingerRest();
    // The same check as before the release: the outdated answer must not have brought the old
    // state back.
    await isShown(row);
  });
}

test('whoever comes back later sees what was decided meanwhile', async ({ app, service }) => {
  const requestKey = service.addRequest(NORTHFIELD, { email: NURSE, date: '2026-07-01' });
  await openRequests(app, NURSE);
  await seen(app, 'NavTab:RequestHistory').click();
  await expect(rowOf(app, '2026-07-01')).toHaveAccessibleName(/pending/);
  await app.toBackground();
  // Status 2 is shown as approved. The change happens while the app is in the background, so only
  // the return after eight hours can bring it in, without a tap on refresh.
  service.changeRequest(NORTHFIELD, requestKey, { status: 2 });
  await app.page.clock.fastForward('08:00:00');
  await app.toForeground();
  await expect(rowOf(app, '2026-07-01')).toHaveAccessibleName(/approved/);
});

/**
 * One day, September 6, 2026, as each person should read it: month first, day first, or year
 * first. A day lost to the time zone would show as the 5th.
 */
const PEOPLE = [
  { zone: 'America/New_York', email: NURSE, company: NORTHFIELD, shown: '9/6/2026' },
  {
    zone: 'America/Santiago',
    email: CAMILA,
    company: 'Clínica del Valle',
    shown: '6/9/2026',
  },
  {
    zone: 'Asia/Tokyo',
    email: KENJI,
    company: 'North Harbour Medical',
    shown: '2026-09-06',
  },
];

for (const { zone, email, company, shown } of PEOPLE) {
  test.describe(zone, () => {
    test.use({ timezoneId: zone });

    test('a nurse sees what became of a request, and takes it back', async ({ app, service }) => {
      // In Santiago this day has no midnight.
      service.addRequest(company, { email, date: '2026-09-06' });
      await openRequests(app, email);
      await seen(app, 'NavTab:RequestHistory').click();
      const row = rowOf(app, '2026-09-06');
      await expect(row).toContainText(shown);
      // The slash of a zone name would read as a folder in the picture's name: `America/New_York`
      // becomes `America New_York`.
      await app.takePicture(`history in ${zone.replace('/', ' ')}`);

      await row.click();
      await buttonWith(app, 'Undo Request').click();
      await expect(row).toHaveAccessibleName(/canceled/);
      await row.click();
      await expect(app.text('Canceled')).toBeVisible();
      await expect(buttonWith(app, 'Undo Request')).toHaveCount(0);
      // A new request started from the canceled one takes over its day.
      await buttonWith(app, 'ADD VAC').click();
      await expect(app.text('Sunday, September 6, 2026')).toBeVisible();
    });
  });
}

test('who has read that a colleague was quicker finds the request gone from the list', async ({
  app,
  service,
}) => {
  const key = service.addRequest(NORTHFIELD, { date: '2026-07-01' });
  const lists = () => service.calls({ path: 'request/actionNeededWithChangeLog' });
  await openRequests(app, APPROVER);
  const row = rowOf(app, '2026-07-01');
  // Waits for the status before going back, so the request has really been read by then.
  const readAndReturn = async (status: string) => {
    await row.click();
    await expect(app.text(status)).toBeVisible();
    await button(app, 'Back').click();
  };
  await readAndReturn('Pending Approval');
  await expect(row).toBeVisible();
  // Reading a request that is still pending gives no reason to fetch the list again.
  expect(lists()).toHaveLength(1);

  service.changeRequest(NORTHFIELD, key, { status: -2 });
  // For some seconds the page is taken for what was just read.
  await app.page.clock.runFor(11_000);
  await readAndReturn('Denied');
  await expect(row).toBeHidden();
  // The second fetch comes from reading `Denied`, which contradicts the list. Nobody has tapped
  // refresh.
  expect(lists()).toHaveLength(2);
});
