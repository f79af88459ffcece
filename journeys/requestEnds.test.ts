/*
 * Sends a vacation request and leaves before its outcome is settled: for a message, for another
 * company, or by putting the phone down. `service.hold` keeps the answer back until the person is
 * elsewhere, and `release` lets it arrive there. The app then offers `See Request`, which leads
 * back to the open question. The tests check that neither the request nor what was begun in the
 * meantime is lost.
 */
import { keyOf } from '../service/hospital/keys.ts';
import type { App } from './support/app.ts';
import { expect, test } from './support/journey.ts';
import { begin, chooseDays, chooseTask } from './support/makeRequest.ts';
import { MAYA, NORTHFIELD, RIVERSIDE } from './support/names.ts';
import { button, seen } from './support/visible.ts';
import { changeCompany } from './support/ways.ts';

const SUBMIT = { path: 'mobileRequest/addRequest' };

test.use({ now: '2026-03-02T05:00:00-05:00' });

/**
 * Ticked in a message that is being written, it later shows whether the draft has survived.
 */
const contact = ({ page }: App) => page.getByRole('checkbox', { name: 'Ben Berger' });

// Each case asks for two days of which one needs a decision, so the question speaks of 1.
for (const { of, days, question } of [
  { of: 'a day in conflict', days: ['March 17', 'March 18'], question: /1 ran into conflicts/ },
  { of: 'a shift to split', days: ['March 24', 'March 25'], question: /1 will result in a split/ },
]) {
  test(`whoever writes a message by then is told of ${of}, and goes there when they like`, async ({
    app,
    service,
  }) => {
    await begin(app);
    await chooseTask(app, 'VAC');
    await chooseDays(app, 'Start Date', ...days);
    service.hold(SUBMIT);
    await button(app, 'Submit').click();
    await seen(app, 'Tab:Messages').click();
    await button(app, 'Compose Message').click();
    await contact(app).click();
    service.release();
    await button(app, 'See Request').click();
    await expect(app.text(question)).toBeVisible();
    await seen(app, 'Tab:Messages').click();
    // The visit to the request must not have cost the message its recipient.
    await expect(contact(app)).toBeChecked();
  });
}

// `back` is the button that leaves the question without sending anything. It has a different name
// for a conflict than for a full day.
for (const { of, day, found, back } of [
  { of: 'days in conflict', day: 'March 17', found: /1 ran into conflicts/, back: 'Edit' },
  { of: 'a full day', day: 'March 12', found: /Would you like to join/, back: 'Cancel' },
]) {
  test(`whoever has opened another company by then finds their request for ${of} as it was`, async ({
    app,
    service,
  }) => {
    await app.open();
    await app.signIn(MAYA);
    await app.text(NORTHFIELD).click();
    await seen(app, 'Tab:Requests').click();
    await button(app, 'Create Request').click();
    await chooseTask(app, 'VAC');
    // The same day as start and end makes a request for a single day.
    await chooseDays(app, 'Start Date', day, day);
    service.hold(SUBMIT);
    await button(app, 'Submit').click();
    // The company changes while Northfield's answer is still held, so it arrives in the wrong
    // place and has to name the company it belongs to.
    await changeCompany(app, RIVERSIDE);
    await seen(app, 'Tab:Messages').click();
    service.release();
    await app.hears(NORTHFIELD);
    // Nothing else leads there: it waits until the person has time.
    await app.page.clock.fastForward('00:10:00');
    await button(app, 'See Request').click();
    await expect(app.text(found)).toBeVisible();
    await app.text(back).last().click();
    // The form is back with its task and can be sent at once, so nothing needs to be filled in
    // anew.
    await expect(seen(app, 'GuidedRequest:Task')).toHaveText(/VAC/);
    await expect(button(app, 'Submit')).toBeEnabled();
  });
}

test('whoever puts the phone down in another company is asked there again whether to wait', async ({
  app,
}) => {
  await app.open();
  await app.signIn(MAYA);
  await app.text(NORTHFIELD).click();
  await seen(app, 'Tab:Requests').click();
  await button(app, 'Create Request').click();
  await chooseTask(app, 'VAC');
  await chooseDays(app, 'Start Date', 'March 12', 'March 12');
  await button(app, 'Submit').click();
  await expect(app.text(/is full on/)).toBeVisible();
  // The link leaves for another company while the question about the full day is still open. The
  // empty list proves the arrival there.
  await app.openLink(`/UniversalLinks/Company/${keyOf('company', 2)}/Requests`);
  await expect(app.text(/^No Requests Pending/)).toBeVisible();
  await app.toBackground();
  await app.page.clock.fastForward('00:10:00');
  await app.toForeground();
  // After ten minutes in the background the way back must still be offered, also from the other
  // company.
  await button(app, 'See Request').click();
  await expect(app.text(/is full on/)).toBeVisible();
  await app.text('OK').last().click();
  await app.hears('Request Submission Successful');
});

test('whoever goes back by themselves finds what to decide, with nothing over the buttons', async ({
  app,
  service,
}) => {
  await begin(app);
  await chooseTask(app, 'VAC');
  await chooseDays(app, 'Start Date', 'March 17', 'March 18');
  service.hold(SUBMIT);
  await button(app, 'Submit').click();
  await seen(app, 'Tab:Messages').click();
  service.release();
  await expect(button(app, 'See Request')).toBeVisible();
  await seen(app, 'Tab:Requests').click();
  // The notice has lost its purpose once the request is on screen. It gets five seconds to leave
  // before the buttons are used.
  await expect(button(app, 'See Request')).toHaveCount(0, { timeout: 5000 });
  // Two days were asked for and one is in conflict, so one is left to proceed with.
  await button(app, 'Proceed (1)').click();
  // The 17th, which is in conflict, stays behind.
  expect(await app.hears('Request Submission Successful')).toContain('on March 18, 2026, ');
});
