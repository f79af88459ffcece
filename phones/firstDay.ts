import { test } from 'node:test';
import { MAYA, NORTHFIELD } from '../journeys/support/names.ts';
import { startService } from '../service/server.ts';
import type { Platform } from './nativeModules.ts';
import { createPerson } from './person.ts';
import { NOW, startPhone } from './phone.ts';

const SHIFT = /^Schedule:Select:/;

/** Each platform has a test file, and with it a process of its own, as phones do. */
export function tryFirstDay(platform: Platform) {
  test(`the app starts on ${platform}, signs in, and its pages open`, async () => {
    const service = await startService({ clock: new Date(NOW).toISOString() });
    const phone = startPhone(platform, service.url);
    const maya = createPerson(phone, service.url);

    await maya.taps('Log In');
    await maya.signsIn(MAYA);
    await maya.taps(NORTHFIELD);
    await maya.tapsTwice(SHIFT, 'Tab:Requests');
    await maya.sees('Header:Assignment Detail');
    await maya.taps('ScheduleEntryDetails:Back');
    await maya.sees(SHIFT);

    await maya.taps('Tab:Requests');
    await maya.taps('Create Request');
    await maya.taps('GuidedRequest:Task');
    await maya.taps('Select:tasks:VAC');
    await maya.sees('Select a start and end date');

    await maya.taps('Tab:Swaps');
    await maya.sees(/^SwapsCard:/);
    await maya.taps('Tab:Messages');
    await maya.taps(/^MessageThread:/);
    await maya.sees('messageInput');
    await maya.taps('Tab:Schedules');
    await maya.taps('Daily Schedule');
    await maya.sees('Capacity Schedule');

    await maya.leavesAndReturns();
    await maya.taps('Navigation:Back');
    await maya.taps('Tab:Home');
    await maya.taps(SHIFT);
    await maya.taps('ScheduleEntryDetails:Back');
    await maya.sees(SHIFT);
  });
}
