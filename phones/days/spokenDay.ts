import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GRACE } from '../../journeys/support/names.ts';
import { startService } from '../../service/server.ts';
import type { Platform } from '../native/nativeModules.ts';
import { createListener } from '../people/listener.ts';
import { createPerson } from '../people/person.ts';
import { NOW, startPhone } from '../phone.ts';

const CONVERSATION = /, \d+\/\d+\/\d+, /;

/** A day of somebody who doesn't see the screen. */
export function trySpokenDay(platform: Platform) {
  test(`a nurse uses the app on ${platform} by ear`, async (day) => {
    const service = await startService({ clock: new Date(NOW).toISOString() });
    const { steer } = service;
    const phone = startPhone(platform, service.url);
    const ear = createListener(phone);
    const person = createPerson(phone, service.url);
    await ear.presses(/^Log In/);
    await person.answersBrowser(GRACE);
    await ear.presses(/^Northfield/);
    await ear.finds(/Grace Holm/);

    await day.test('a clock-in that failed is told', async () => {
      steer.answer({ path: 'timeclock/*', method: 'POST' }, 500, {}, 'always');
      await ear.presses(/^Clock In$/);
      await ear.hears(/No Answer/);
    });
    await ear.presses(/^OK$/);

    await day.test('what opens can be left without choosing', async () => {
      await ear.presses(/^More$/);
      await ear.finds(/^Schedule Settings$/);
      const hasEscape = phone.screen.views().some(({ props }) => props.onAccessibilityEscape);
      const names = ear.stops().map(({ words }) => words);
      if (platform === 'ios') assert(hasEscape || names.some((name) => /Cancel|Close/.test(name)));
    });
    if (platform === 'android') phone.tell('hardwareBackPress', null);
    await ear.presses(/^Refresh$/);

    await day.test('nothing is read twice', async () => {
      await ear.presses(/Grace Holm/);
      await ear.presses(/^Request To Remove$/);
      await ear.finds(/^Request Notes$/);
      const names = ear.stops().map(({ words }) => words);
      assert.deepEqual(
        names.filter((name) =>
          names.some((other) => other !== '' && name.startsWith(`${other}, `)),
        ),
        [],
      );
    });

    await day.test('one hears who wrote a message', async () => {
      await ear.presses(/^Messages/);
      await ear.presses(CONVERSATION);
      await ear.finds(/^I’ll look at it tonight/);
      const isOwn = ({ words }: { words: string }) => /\b(You|Me|Sent|Grace)\b/.test(words);
      assert(ear.stops().some(isOwn), ear.list().join(' '));
    });

    await day.test('a message that may not have been sent is told', async () => {
      steer.answer({ path: 'messaging/*', method: 'POST' }, 500, {}, 'always');
      await ear.types(/^Message$/, 'Can you take my shift?');
      await ear.presses(/^Send$/);
      await ear.hears(/not sent/i);
    });

    await day.test('a wrong PIN is told, and nothing behind it can be reached', async () => {
      await person.leavesAndReturns();
      await ear.types(/^Enter PIN$/, '9999');
      await ear.finds(/Incorrect PIN/);
      assert(
        ear.stops().every(({ words }) => /PIN|^Back$|^$/.test(words)),
        ear.list().join(' '),
      );
      await ear.hears(/Incorrect PIN/);
    });
  });
}
