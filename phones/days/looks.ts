import assert from 'node:assert/strict';
import { test } from 'node:test';
import { NORTHFIELD, OWEN, PRIYA } from '../../journeys/support/names.ts';
import { startService } from '../../service/server.ts';
import type { Platform } from '../native/nativeModules.ts';
import { createPerson } from '../people/person.ts';
import { LOOKS, NOW, startPhone } from '../phone.ts';
import { findCut, type Item, itemsOn } from '../screen/places.ts';

/** The narrowest that there are. */
const SIZE = { width: 320, height: 640 };
const APPROVE = 'Swaps:SwapDetails:Approve';

/** What phones once showed elsewhere than browsers do. */
export function tryLooks(platform: Platform) {
  test(`what belongs together stands together on ${platform}`, async (page) => {
    const { steer, url } = await startService({ clock: new Date(NOW).toISOString() });
    const date = '2026-06-18';
    const key = steer.addShift(PRIYA, NORTHFIELD, { date, task: 'ED D' });
    steer.addSwap(NORTHFIELD, { to: OWEN, shift: { key, date } });
    steer.changeRights(OWEN, NORTHFIELD, { isRequestBundlingAndWorkflowsEnabled: true });
    steer.addRequest(NORTHFIELD, { email: OWEN, task: 'ICU D', bundleKey: 'days', date });
    steer.changeTimeClock(NORTHFIELD, { isAttested: true });
    steer.changeRights(OWEN, NORTHFIELD, { isMealBreakSignOffEnabled: true });
    const { screen, ...phone } = startPhone(platform, url, { ...LOOKS[platform], size: SIZE });
    const owen = createPerson({ screen, ...phone }, url);
    const find = (name: string | RegExp, within?: Item) => {
      const found = itemsOn(screen).find(
        (item) => item.name.match(name)?.[0] === item.name && (!within || isOn(item, within)),
      );
      assert(found, `${name} isn't there`);
      return found;
    };

    await owen.signsIn(OWEN);
    await owen.sees(/^Adjust the first day/);
    await owen.taps('Clock In');
    await owen.sees('Successfully Clocked In');

    await page.test('messages stand close to each other', () => {
      const [above, below] = [find(/Adjust the first day.*/), find('Successfully Clocked In')];
      const distance = below.y - above.y - above.height;
      assert(distance < 40, `They are ${distance} points apart`);
    });

    await owen.taps('Tab:Swaps');
    await owen.sees(/^SwapsCard:|-Way Swap, /);

    await page.test('a credit goes below a name rather than break it', () => {
      assert.equal(find('Owen Pratt').words?.lines.length, 1);
      assert(find(/Credit: \d+/).y > find('Owen Pratt').y + 10);
    });

    await owen.taps(/1-Way Swap, .*June 18/);
    await owen.sees(APPROVE);

    await page.test('the count of unread messages stands on their icon', () => {
      const tab = find('Tab:Messages');
      const count = find(/\d+/, tab);
      assert(Math.abs(middleOf(count).x - middleOf(tab).x) < count.width + 10);
    });

    await page.test('a name is level with the chip beside it', () => {
      assertLevel(find('Priya Nair'), find('PNAI'));
    });

    await page.test('an iPhone has its titles in the middle', { skip: platform !== 'ios' }, () => {
      assert.equal(Math.round(middleOf(find('Swap Details')).x), screen.size.width / 2);
    });

    await page.test('a busy button has its spinner before its words', async () => {
      steer.hold({ path: 'swap/staffApprove/*' });
      await owen.taps(APPROVE);
      await owen.sees('Loading');
      const button = find(APPROVE);
      assert(find('Loading', button).x < find('Approve Swap', button).x);
    });

    await page.test('a month has its times whole', async () => {
      await owen.taps('Tab:Schedules');
      await owen.taps('Available Shifts');
      await owen.taps('Month');
      await owen.sees(/^June '26$/);
      assert.deepEqual(findCut(screen), []);
    });

    await page.test('a day stands between its lines', async () => {
      await owen.taps('Tab:Requests');
      await owen.taps('NavTab:RequestHistory');
      await owen.taps(/^Requests:History:2026-06-18.*ICU D/);
      await owen.taps('NavTab:RequestLogs');
      await owen.sees('June 18, 2026');
      const { x, width } = find('June 18, 2026');
      assert(x > 50 && x + width < SIZE.width - 50, 'It leaves no room for them');
    });

    await owen.taps('Tab:Home');
    await owen.taps('Clock Out');
    await owen.sees('Yes');

    await page.test('buttons beside each other are of one height', () => {
      const [no, yes] = ['No', 'Yes'].map((name) => find(`ClockOutAttestation:${name}`).height);
      assert.equal(no, yes);
    });

    await page.test('a long title has all the room beside an arrow', async () => {
      await owen.taps('No, Select Override');
      await owen.taps('TimeClock:Meal Break Override');
      await owen.sees('Select Meal Break Override');
      assert.equal(find('Select Meal Break Override').words?.lines.length, 1);
    });

    await page.test('a switch is level with its words', async () => {
      await owen.taps('Tab:Messages');
      await owen.taps('Header:More');
      await owen.taps('Settings');
      await owen.sees('Request Approved: E-mail');
      assertLevel(find('E-mail'), find('Request Approved: E-mail'));
    });
  });
}

const middleOf = ({ x, y, width, height }: Item) => ({ x: x + width / 2, y: y + height / 2 });

function assertLevel(item: Item, other: Item) {
  const distance = Math.abs(middleOf(item).y - middleOf(other).y);
  assert(distance < 1, `${other.name} is ${distance} points off`);
}

function isOn(item: Item, other: Item) {
  const { x, y } = middleOf(item);
  return x > other.x && x < other.x + other.width && y > other.y && y < other.y + other.height;
}
