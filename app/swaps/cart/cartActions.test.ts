import { eventEmitter, SCHEDULE_CHANGED_EVENT } from 'app/foundation/appEvents';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import type { AppStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import {
  type CreateSwapEntry,
  getSwapCartState,
  isSwapCartBlocked,
  type SwappedEntry,
} from '../state';
import { addSwapCartEntry, addSwapCartNote, removeSwapCartItem } from './cartActions';
import { sendSwapCart } from './sendSwapCart';
import { submitSwapCartItems } from './submitSwapCartItems';

beforeAll(lookWithoutPauses);

const ann = { StaffMemberKey: 'ann', FirstName: 'Ann', LastName: 'Li', Abbreviation: 'ALI' };
const ben = { ...ann, StaffMemberKey: 'ben' };
const shift = (ScheduleKey: string, Credit?: number): SwappedEntry => ({
  ScheduleKey,
  Credit,
  Date: '2027-03-12',
  Task: { TaskKey: 'day', Name: 'Day', Abbreviation: 'D', ShowStartTime: true, ShowEndTime: true },
  StaffMember: ann,
});
const give = (scheduleEntry: SwappedEntry, twoWayScheduleEntry?: SwappedEntry) =>
  addSwapCartEntry({ scheduleEntry, newStaff: ben, twoWayScheduleEntry });

let store: AppStore;
beforeEach(() => {
  store = openNorth();
});

const cart = () => getSwapCartState(store.getState());
const submit = () => store.dispatch(submitSwapCartItems(cart().entries));
const held = () => cart().entries.map(({ scheduleEntry }) => scheduleEntry.ScheduleKey);
const fill = (...swaps: AppThunk<boolean>[]) => swaps.map((swap) => store.dispatch(swap));
const bundleOf = (scheduleKey: string) =>
  (
    cart().entries.find(
      ({ scheduleEntry }) => scheduleEntry.ScheduleKey === scheduleKey,
    ) as CreateSwapEntry
  ).bundleKey;

test('the most credit comes first, and of equals the older', () => {
  fill(give(shift('8', 8)), give(shift('12', 12)), give(shift('trade', 6), shift('b', 4)));
  fill(give(shift('10', 10)), give(shift('none')));
  expect(held()).toEqual(['12', 'trade', '10', '8', 'none']);
});

test('an assignment is in one swap alone, on either side', () => {
  expect(
    fill(give(shift('a'), shift('b')), give(shift('b')), give(shift('c'), shift('a'))),
  ).toEqual([true, false, false]);
  expect(held()).toEqual(['a']);
});

test('all is sent once, and what joined the cart meanwhile stays', async () => {
  const { callsTo } = answerCalls({
    'POST /swap/submitSwapCart': () => json({ IsValid: true }),
  });
  fill(give(shift('a')), give(shift('b'), shift('c')));
  store.dispatch(addSwapCartNote(bundleOf('a'), 'Thank you'));

  const sent = [submit(), submit()];
  fill(give(shift('late')));
  expect(await Promise.all(sent)).toMatchObject([{ end: 'done' }, undefined]);
  expect(held()).toEqual(['late']);

  const [call, ...more] = callsTo('POST /swap/submitSwapCart');
  expect(more).toEqual([]);
  const common = { NewStaffKey: 'ben', TwoWayNewStaffKey: 'ann' };
  expect(JSON.parse(call?.body ?? '')).toMatchObject({
    SwapRequests: [
      { ...common, ScheduleKey: 'a', TwoWayScheduleKey: null, notes: 'Thank you' },
      { ...common, ScheduleKey: 'b', TwoWayScheduleKey: 'c' },
    ],
    EscalateValidationWarnings: false,
  });
});

test('what is refused stays with its reasons until it is removed', async () => {
  fill(give(shift('a')), give(shift('b')));
  const [a, b] = [bundleOf('a'), bundleOf('b')];
  const reasons = { [a]: { a: [{ Message: 'Away' }] }, [b]: { b: [{ Message: 'Busy' }] } };
  answerCalls({ 'POST /swap/submitSwapCart': () => json({ IsValid: false, Data: reasons }) });
  await submit();
  store.dispatch(removeSwapCartItem(a));
  expect(held()).toEqual(['b']);
  expect(cart().submitResponse?.Data).toEqual({ [b]: reasons[b] });
  expect(isSwapCartBlocked(cart())).toBe(true);

  fill(give(shift('c')));
  expect(isSwapCartBlocked(cart())).toBe(false);
});

test.each([
  ['gone', () => new Response('', { status: 404 }), 'refused'],
  ['an empty answer', () => new Response('', { status: 200 }), 'unknown'],
])('%s is no success: the cart stays, and schedules look again', async (_, respond, end) => {
  fill(give(shift('open')));
  answerCalls({ 'POST /swap/submitSwapCart': respond });
  const lookAgain = jest.fn();
  eventEmitter.once(SCHEDULE_CHANGED_EVENT, lookAgain);
  expect(await submit()).toMatchObject({ end });
  expect([held(), cart().isSubmitting]).toEqual([['open'], false]);
  expect(lookAgain).toHaveBeenCalled();
});

test.each([
  { listed: ['a', 'b'], end: 'done', left: [] },
  // What is missing may still come: to send it again might send it twice.
  { listed: ['a'], end: 'unknown', left: ['a', 'b'] },
])('when the answer is lost, the lists tell whether all was sent: $end', async (one) => {
  fill(give(shift('a')), give(shift('b')));
  const Data = one.listed.map((key) => ({ BundleKey: bundleOf(key), Swaps: [{}] }));
  answerCalls({
    'POST /swap/submitSwapCart': () => new Response('', { status: 504 }),
    'GET /swap/pendingBundles': () => json({ Data: [] }),
    'GET /swap/pendingOthersBundles': () => json({ Data: [] }),
    'GET /swap/historyBundles': () => json({ Data }),
  });
  expect(await submit()).toMatchObject({ end: one.end });
  expect(held()).toEqual(one.left);
});

test('a swap whose answer was lost isn’t sent twice by whoever puts it together again', async () => {
  let listed: object[] = [];
  const { callsTo } = answerCalls({
    'POST /swap/submitSwapCart': () => new Response('', { status: 504 }),
    'GET /swap/pendingBundles': () => json({ Data: listed }),
    'GET /swap/pendingOthersBundles': () => json({ Data: [] }),
    'GET /swap/historyBundles': () => json({ Data: [] }),
  });
  fill(give(shift('again')));
  const first = bundleOf('again');
  expect(await submit()).toMatchObject({ end: 'unknown' });
  listed = [{ BundleKey: first, Swaps: [{}] }];
  store.dispatch(removeSwapCartItem(first));
  fill(give(shift('again')));
  expect(await submit()).toMatchObject({ end: 'done' });
  expect(callsTo('POST /swap/submitSwapCart')).toHaveLength(1);
});

test('an answer that comes once another company is open changes nothing there', async () => {
  const answer = Promise.withResolvers<Response>();
  answerCalls({ 'POST /swap/submitSwapCart': () => answer.promise });
  fill(give(shift('a')));
  const sent = submit();
  store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
  expect(held()).toEqual([]);
  fill(give(shift('b')));
  answer.resolve(json({ IsValid: false, Data: { [bundleOf('b')]: { b: [{ Message: 'Busy' }] } } }));
  expect(await sent).toMatchObject({ end: 'done', answer: { IsValid: false } });
  expect(isSwapCartBlocked(cart())).toBe(false);
});

test('swaps that an administrator would have to approve are left to the person', async () => {
  const { callsTo } = answerCalls({
    'POST /swap/submitSwapCart': () => json({ IsValid: false, ErrorCode: 'AggregateWarning' }),
  });
  const ask = jest.spyOn(DismissibleAlert, 'ask').mockResolvedValue('cancel');
  fill(give(shift('a')));
  await store.dispatch(sendSwapCart('cart'));
  expect(ask).toHaveBeenCalledTimes(1);
  expect(callsTo('POST /swap/submitSwapCart')).toHaveLength(1);
  expect(held()).toEqual(['a']);
});
