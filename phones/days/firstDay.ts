import assert from 'node:assert/strict';
import { test } from 'node:test';
import { MAYA, NORTHFIELD, OWEN } from '../../journeys/support/names.ts';
import { startService } from '../../service/server.ts';
import type { Platform } from '../native/nativeModules.ts';
import { createPerson } from '../people/person.ts';
import { NOW, startPhone } from '../phone.ts';
import { findMisplaced } from '../screen/places.ts';

const TELLS_OF_NEWS = 1153;
const SHIFT = /^Schedule:Select:/;

/** Each platform has a test file, and with it a process of its own, as phones do. */
export function tryFirstDay(platform: Platform) {
  test(`the app starts on ${platform}, signs in, and its pages open`, async () => {
    const service = await startService({ clock: new Date(NOW).toISOString() });
    service.steer.setSwitch(TELLS_OF_NEWS, true);
    const phone = startPhone(platform, service.url);
    const maya = createPerson(phone, service.url);
    /** The page has come, and everything on it stands where the browser shows it too. */
    async function seesPage(name: string | RegExp) {
      await maya.sees(name);
      assert.deepEqual(findMisplaced(phone.screen), []);
    }

    await maya.signsIn(MAYA);
    await maya.taps(NORTHFIELD);
    await maya.tapsTwice(SHIFT, 'Tab:Requests');
    await seesPage('Header:Assignment Detail');
    await maya.taps('ScheduleEntryDetails:Back');
    await seesPage(SHIFT);

    await maya.taps('Tab:Requests');
    await maya.taps('Create Request');
    await maya.taps('GuidedRequest:Task');
    await maya.taps('Select:tasks:VAC');
    await seesPage('Select a start and end date');

    await maya.taps('Tab:Swaps');
    await seesPage(/^SwapsCard:/);
    await maya.taps('Tab:Messages');
    await maya.sees(/^MessageThread:/);
    // Without a notification, only the real-time hub tells of it.
    service.steer.addMessage(OWEN, NORTHFIELD, { to: [MAYA], content: 'Is bed 4 free?' });
    await seesPage('Is bed 4 free?');
    await maya.taps(/^MessageThread:/);
    await seesPage('messageInput');
    await maya.taps('Tab:Schedules');
    await maya.taps('Daily Schedule');
    await seesPage('Capacity Schedule');

    await maya.leavesAndReturns();
    await maya.taps('Navigation:Back');
    await maya.taps('Tab:Home');
    await maya.taps(SHIFT);
    await maya.taps('ScheduleEntryDetails:Back');
    await seesPage(SHIFT);
  });
}
