import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { serveNorthfield } from '../testing/northfield.ts';

const HOSPITAL = 'Northfield General Hospital';
const DAY = '2027-03-18';
const NEXT_DAY = '2027-03-19';

const PEOPLE = [
  'maya.brooks',
  'owen.pratt',
  'samuel.whitlock',
  'noah.finch',
  'priya.nair',
] as const;
type Person = (typeof PEOPLE)[number];
type Item = { SwapMarketItemKey: string; CurrentUserRequestItemStatus?: number };
type Detail = Item & Record<string, unknown> & { ExistingRequestKey: string };

const service = serveNorthfield();

beforeEach(() => {
  for (const person of PEOPLE.filter((name) => name !== 'samuel.whitlock')) {
    for (const day of ['2027-03-17', DAY, NEXT_DAY]) {
      service.steer.removeShifts(`${person}@example.org`, HOSPITAL, day);
    }
  }
});

const call = <Answer>(who: Person, path: string, body?: object) =>
  service.call<Answer>(`${who}@example.org`, path, body);

const addShift = (who: Person, task: string, date = DAY) =>
  service.steer.addShift(`${who}@example.org`, HOSPITAL, { date, task });

async function post(who: Person, ScheduleEntryKey: string, SwapMarketSwapType = 0) {
  const { Data } = await call<{ Data: { ValidationStatus: { Key: number } }[] }>(
    who,
    'swap/swapMarketCreate',
    { SwapMarketItemCreates: [{ ScheduleEntryKey, Note: 'Any day' }], SwapMarketSwapType },
  );
  return Data[0]?.ValidationStatus.Key;
}

const listed = async (who: Person, list: string) =>
  (await call<{ Data: Item[] }>(who, `swap/swapMarket/${list}`)).Data;

const itemOf = async (who: Person) => (await listed(who, 'history'))[0]?.SwapMarketItemKey;

const detail = (who: Person, key: string | undefined) =>
  call<Detail>(who, `schedule/swapMarketItemDetail?SwapMarketItemKey=${key}`);

const apply = (who: Person, SwapMarketItemKey: string | undefined, ScheduleEntryKey?: string) =>
  call<undefined | { IsValid: boolean; Data: unknown }>(who, 'swap/swapMarket/staffApplyForShift', {
    SwapMarketItemKey,
    ScheduleEntryKey,
    BundleKey: 'bundle',
    Note: '',
  });

const shiftsOf = (who: Person, date = DAY) => service.shiftsOf(`${who}@example.org`, date);

test('whoever comes first gets the shift, and the next one is told', async () => {
  const shift = addShift('maya.brooks', 'OR D');
  assert.equal(await post('maya.brooks', shift), 3);
  assert.equal(await post('maya.brooks', shift), 1);
  const key = await itemOf('maya.brooks');
  assert.equal((await detail('owen.pratt', key)).CurrentUserIsAllowedToApplyForShift, true);

  assert.equal(await apply('owen.pratt', key), undefined);
  assert.deepEqual(await shiftsOf('owen.pratt'), [shift]);
  assert.deepEqual(await shiftsOf('maya.brooks'), []);
  assert.equal((await apply('noah.finch', key))?.IsValid, false);
  await assert.rejects(detail('priya.nair', key), /404/);
  assert.equal((await listed('owen.pratt', 'history'))[0]?.CurrentUserRequestItemStatus, 3);
});

test('the one who posted it chooses, in intensive care an administrator', async () => {
  for (const [task, chooser] of [
    ['ED D', 'maya.brooks'],
    ['ICU D', 'samuel.whitlock'],
  ] as const) {
    const shift = addShift('maya.brooks', task);
    await post('maya.brooks', shift);
    const key = await itemOf('maya.brooks');
    await apply('owen.pratt', key);
    assert.deepEqual(await shiftsOf('owen.pratt'), []);

    assert.equal((await listed(chooser, 'actionNeeded'))[0]?.SwapMarketItemKey, key);
    const { Data } = await call<{ Data: { SwapMarketItemRequestKey: string }[] }>(
      chooser,
      `swap/swapMarket/selectStaff?SwapMarketItemKey=${key}`,
    );
    await call(chooser, 'swapMarket/approve', { ...Data[0], Note: 'Thank you' });
    assert.deepEqual(await shiftsOf('owen.pratt'), [shift]);
    service.steer.removeShifts('owen.pratt@example.org', HOSPITAL, DAY);
  }
});

test('a shift is traded for the one that its holder chooses', async () => {
  const mine = addShift('maya.brooks', 'ED D');
  const theirs = addShift('owen.pratt', 'ED N', NEXT_DAY);
  await post('maya.brooks', mine, 1);
  const key = await itemOf('maya.brooks');
  assert.equal((await apply('owen.pratt', key))?.IsValid, false);
  await apply('owen.pratt', key, theirs);
  assert.equal(await post('owen.pratt', theirs), 1, 'what waits in a trade is not free');

  const offers = (path: string) =>
    call<{ items: { key: string; swapMarketItemRequestKey: string }[] }>(
      'maya.brooks',
      `availableShifts/twoWaySwapMarketOffer${path}?SwapMarketItemKey=${key}`,
    );
  assert.deepEqual(
    (await offers('Assignments')).items.map((item) => item.key),
    [theirs],
  );
  const { items } = await offers('AssignmentCart');
  assert.deepEqual(
    items.map((item) => item.key),
    [mine, theirs],
  );
  await call('maya.brooks', 'swapMarket/approveTwoWay', {
    SwapMarketItemRequestKey: items[0]?.swapMarketItemRequestKey,
  });
  assert.deepEqual(await shiftsOf('owen.pratt'), [mine]);
  assert.deepEqual(await shiftsOf('maya.brooks', NEXT_DAY), [theirs]);
});

test('in intensive care the poster chooses what they take in return, and an administrator agrees', async () => {
  const mine = addShift('maya.brooks', 'ICU D');
  const theirs = addShift('owen.pratt', 'ICU N', NEXT_DAY);
  await post('maya.brooks', mine, 1);
  const key = await itemOf('maya.brooks');
  await apply('owen.pratt', key, theirs);
  assert.deepEqual(await listed('samuel.whitlock', 'actionNeeded'), []);
  const staff = `swap/swapMarket/selectStaff?SwapMarketItemKey=${key}`;
  type Wishes = { Data: { SwapMarketItemRequestKey: string }[] };
  const [wish] = (await call<Wishes>('maya.brooks', staff)).Data;
  await call('maya.brooks', 'swapMarket/approveTwoWay', wish);
  assert.deepEqual(await shiftsOf('owen.pratt'), []);

  assert.equal((await listed('samuel.whitlock', 'actionNeeded'))[0]?.SwapMarketItemKey, key);
  await call('samuel.whitlock', 'swapMarket/approve', wish);
  assert.deepEqual(await shiftsOf('owen.pratt'), [mine]);
  assert.deepEqual(await shiftsOf('maya.brooks', NEXT_DAY), [theirs]);
});

test('an application can be taken back, and so can the shift', async () => {
  await post('maya.brooks', addShift('maya.brooks', 'ED D'));
  const key = await itemOf('maya.brooks');
  await apply('owen.pratt', key);
  const { ExistingRequestKey } = await detail('owen.pratt', key);
  await call('owen.pratt', 'swapMarket/undo', { SwapMarketItemRequestKey: ExistingRequestKey });
  assert.deepEqual(await listed('owen.pratt', 'history'), []);
  assert.deepEqual(await listed('maya.brooks', 'actionNeeded'), []);

  await call('maya.brooks', 'swapMarket/remove', { SwapMarketItemKey: key });
  assert.equal((await detail('maya.brooks', key)).IsSwapMarketItemRemoved, true);
  await assert.rejects(detail('owen.pratt', key), /404/);
});
