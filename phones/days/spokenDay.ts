import assert from 'node:assert/strict';
import { test } from 'node:test';
import { GRACE } from '../../journeys/support/names.ts';
import { startService } from '../../service/server.ts';
import type { Platform } from '../native/nativeModules.ts';
import { createListener } from '../people/listener.ts';
import { createPerson } from '../people/person.ts';
import { describe, type Stop } from '../people/speech.ts';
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
    steer.answer({ path: 'company/assigned' }, 500, {}, 2);
    await ear.presses(/^Log In/);
    await person.answersBrowser(GRACE);

    await day.test('a list of companies that can’t be had is told', async () => {
      await ear.hears(/An Error Has Occurred/);
    });
    await ear.presses(/^Retry$/);
    await ear.presses(/^Northfield/);
    await ear.finds(/Grace Holm/);

    await day.test('a clock-in that failed is told', async () => {
      steer.answer({ path: 'timeclock/*', method: 'POST' }, 400, {}, 'always');
      await ear.presses(/^Clock In$/);
      await ear.hears(/Clock In Error/);
    });
    await ear.presses(/^OK$/);
    await day.test('after an alert, one is back at the button', () => ear.isLedTo(/^Clock In$/));

    await ear.presses(/^Search$/);
    await day.test('what the search covers can’t be reached', async () => {
      await ear.finds(/^Cancel$/);
      assert.deepEqual(
        ear.list().filter((stop) => /select date/.test(stop)),
        [],
      );
    });
    await ear.presses(/^Cancel$/);

    await ear.presses(/^More$/);
    await ear.finds(/^Schedule Settings$/);
    if (platform === 'ios') {
      // Not everybody knows the gesture of VoiceOver.
      await day.test('a sheet has a button to leave it', async () => {
        await ear.finds(/^Cancel$/);
      });
    }
    ear.goesBack();
    await day.test('after a sheet, one is back at the button', () => ear.isLedTo(/^More$/));

    await day.test('a tab has a kind', async () => {
      const { role } = await ear.finds(/^Requests$/);
      assert.equal(role, platform === 'ios' ? 'button' : 'tab');
    });

    await ear.presses(/Grace Holm/);
    if (platform === 'ios') {
      await day.test('a wheel says what it sets, and turns', async () => {
        await ear.presses(/^Split Shift$/);
        await ear.presses(/^Add a Split Time$/);
        const { view } = await ear.finds(/^Hour, 11$/);
        phone.screen.send(view, 'topAccessibilityAction', { actionName: 'increment' });
        await ear.finds(/^Hour, 12$/);
      });
      ear.goesBack();
      await ear.presses(/^Back$/);
    }

    await day.test('nothing is read twice', async () => {
      await ear.presses(/^Request To Remove$/);
      await ear.finds(/^Request Notes$/);
      const stops = ear.stops();
      /** A name before its control, or the whole before its parts. */
      const repeats = (stop: Stop, { words, role }: Stop) =>
        words !== '' &&
        (stop.words === words ? !role && stop.role : stop.words.startsWith(`${words}, `));
      assert.deepEqual(
        stops.filter((stop) => stops.some((other) => repeats(stop, other))).map(describe),
        [],
      );
    });

    await ear.presses(/^Requests/);
    await ear.presses(/^Create Request$/);
    await ear.presses(/^Task, /);
    await day.test('how many were found is told', async () => {
      await ear.types(/^Search$/, 'VAC');
      await ear.hears(/^1 /);
    });

    await ear.presses(/^Messages/);
    await ear.presses(/^More$/);
    await day.test('one is led into a menu', () => ear.isLedTo(/^More$/));
    ear.goesBack();

    await day.test('one hears who wrote a message', async () => {
      await ear.presses(CONVERSATION);
      await ear.finds(/^You: I’ll look at it tonight/);
      await ear.finds(/^\w+ \w+: Can we swap/);
      assert.deepEqual(
        ear.list().filter((stop) => stop.startsWith('“”')),
        [],
      );
    });

    await day.test('a message that wasn’t sent is told', async () => {
      steer.answer({ path: 'messaging/*', method: 'POST' }, 400, {}, 'always');
      await ear.types(/^Message$/, 'Can you take my shift?');
      await ear.presses(/^Send$/);
      await ear.hears(/not sent/i);
    });

    await day.test(
      'a wrong PIN is told each time, and nothing behind it can be reached',
      async () => {
        await person.leavesAndReturns();
        for (const pin of ['9999', '8888']) {
          await ear.types(/^Enter PIN$/, pin);
          await ear.hears(/Incorrect PIN/);
          assert(
            ear.stops().every(({ words }) => /PIN|^Back$/.test(words)),
            ear.list().join(' '),
          );
        }
      },
    );
  });
}
