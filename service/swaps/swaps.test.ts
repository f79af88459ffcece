import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { serveNorthfield } from '../testing/northfield.ts';

const HOSPITAL = 'Northfield General Hospital';
const DAY = '2027-03-18';

type Person = 'maya.brooks' | 'owen.pratt' | 'samuel.whitlock';
type Row = { RequestKey: string; SwapDisplayStatus: number; ScheduleEntryKey: string };
type Bundles = { Data: { BundleKey: string; Swaps: Row[] }[] };
type Submitted = {
  IsValid: boolean;
  ErrorCode: string;
  Data: Record<string, Record<string, { Message: string }[]>>;
};

const service = serveNorthfield();

beforeEach(() => {
  for (const person of ['maya.brooks', 'owen.pratt']) {
    for (const day of ['2027-03-17', DAY, '2027-03-19']) {
      service.steer.removeShifts(`${person}@example.org`, HOSPITAL, day);
    }
  }
});

const call = <Answer>(who: Person, path: string, body?: object) =>
  service.call<Answer>(`${who}@example.org`, path, body);

const addShift = (who: Person, task: string, date = DAY) =>
  service.steer.addShift(`${who}@example.org`, HOSPITAL, { date, task });

const shiftsOf = (who: Person, date = DAY) => service.shiftsOf(`${who}@example.org`, date);

async function staffKeyOf(who: Person) {
  const path = `schedule?StartDate=${DAY}&EndDate=2027-04-01&ScheduleListMode=0`;
  const { items } = await call<{ items: { staffKey: string }[] }>(who, path);
  return items[0]?.staffKey;
}

const give = async (ScheduleKey: string, TwoWayScheduleKey: string | null = null, more = {}) =>
  call<Submitted>('maya.brooks', 'swap/submitSwapCart', {
    SwapRequests: [
      {
        BundleKey: `of ${ScheduleKey}`,
        ScheduleKey,
        NewStaffKey: await staffKeyOf('owen.pratt'),
        TwoWayScheduleKey,
        notes: 'Thank you',
      },
    ],
    ...more,
  });

const find = async (who: Person, list: string, shiftKey: string) =>
  (await call<Bundles>(who, `swap/${list}`)).Data.find(
    ({ Swaps }) => Swaps[0]?.ScheduleEntryKey === shiftKey,
  )?.Swaps[0];

test('two colleagues trade shifts, and find them on their schedules', async () => {
  const mine = addShift('maya.brooks', 'ED D');
  const theirs = addShift('owen.pratt', 'ED N', '2027-03-19');
  assert.equal((await give(mine, theirs)).IsValid, true);
  assert.equal((await find('maya.brooks', 'pendingOthersBundles', mine))?.SwapDisplayStatus, 5);
  const offer = await find('owen.pratt', 'pendingBundles', mine);
  assert.equal(offer?.SwapDisplayStatus, 3);
  assert.deepEqual(await shiftsOf('owen.pratt'), []);

  await call('owen.pratt', `swap/staffApprove/${offer.RequestKey}`, {});
  assert.deepEqual(await shiftsOf('owen.pratt'), [mine]);
  assert.deepEqual(await shiftsOf('maya.brooks', '2027-03-19'), [theirs]);
  assert.equal((await find('maya.brooks', 'historyBundles', mine))?.SwapDisplayStatus, 0);
});

test('a shift in intensive care changes hands once an administrator agrees as well', async () => {
  const mine = addShift('maya.brooks', 'ICU D');
  await give(mine);
  const offer = await find('owen.pratt', 'pendingBundles', mine);
  await call('owen.pratt', `swap/staffApprove/${offer?.RequestKey}`, {});
  assert.deepEqual(await shiftsOf('maya.brooks'), [mine]);

  assert.equal((await find('samuel.whitlock', 'pendingBundles', mine))?.SwapDisplayStatus, 4);
  await call('samuel.whitlock', `swap/adminApproveAndNotify/${offer?.RequestKey}`, {});
  assert.deepEqual(await shiftsOf('owen.pratt'), [mine]);
});

test('whoever has the day off is refused, and working twice at once needs an administrator', async () => {
  const mine = addShift('maya.brooks', 'ED D');
  const messages = ({ Data }: Submitted) => Data[`of ${mine}`]?.[mine]?.map((one) => one.Message);

  addShift('owen.pratt', 'VAC');
  const blocked = await give(mine, null, { EscalateValidationWarnings: true });
  assert.equal(blocked.IsValid, false);
  assert.deepEqual(messages(blocked), ['Owen Pratt has Vacation on that day.']);

  service.steer.removeShifts('owen.pratt@example.org', HOSPITAL, DAY);
  addShift('owen.pratt', 'OR L');
  const warned = await give(mine);
  assert.equal(warned.ErrorCode, 'AggregateWarning');
  assert.deepEqual(messages(warned), ['Owen Pratt works Operating Rooms Late at the same time.']);
  assert.equal((await give(mine, null, { EscalateValidationWarnings: true })).IsValid, true);
  assert.equal((await give(mine)).IsValid, false);
});

test('a night is split after midnight, and a colleague takes the second half', async () => {
  const mine = addShift('maya.brooks', 'OR N');
  const split = await call('maya.brooks', 'swap/submitSplitShift', {
    ScheduleKey: mine,
    SplitTime: '2027-03-19T02:00:00',
    FirstShiftActionType: 0,
    FirstShiftStaffKey: null,
    SecondShiftActionType: 2,
    SecondShiftStaffKey: await staffKeyOf('owen.pratt'),
  });
  assert.deepEqual(split, { IsValid: true, FirstShiftError: null, SecondShiftError: null });
  assert.deepEqual(await shiftsOf('maya.brooks'), [mine]);
  assert.equal((await shiftsOf('owen.pratt', '2027-03-19')).length, 1);
});
