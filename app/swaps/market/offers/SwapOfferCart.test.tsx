import { act, screen, waitFor } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import { back } from 'app/session/place';
import { forgetPhone, openMainScreen, press } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const half = (key: string, more = {}) => ({
  key,
  date: '2026-03-10T00:00:00',
  taskKey: 'day',
  staffKey: 'ann',
  newStaffKey: 'ben',
  ...more,
});
const person = (staffKey: string, firstName: string) => ({
  staffKey,
  firstName,
  lastName: 'Moss',
  abbreviation: firstName,
});
const staff = { ann: person('ann', 'Ann'), ben: person('ben', 'Ben') };
const tasks = { day: { taskKey: 'day', name: 'Day', abbreviation: 'DAY' } };

async function openOffer(items: (object | null)[], more = {}) {
  const answer = { items, staff, tasks };
  const { store, network } = await openMainScreen({
    answers: {
      'GET /navigation': () =>
        json({ isScheduledUser: true, isViewEnabled: true, isSwapMarketEnabled: true }),
      'GET /availableShifts/twoWaySwapMarketOfferAssignmentCart': () => json(answer),
      ...more,
    },
  });
  const params = { swapMarketItemKey: 'posted', twoWayScheduleKey: 'offered' };
  await act(() => store.dispatch(navigate('ScheduleSwapOfferCart', { params })));
  return { store, callsTo: network.callsTo, goBack: () => act(() => store.dispatch(back())) };
}

test('an offer is shown although the answer lacks a task and a person, and is accepted by its name', async () => {
  const { callsTo } = await openOffer(
    [
      half('posted', { newStaffKey: 'gone' }),
      half('offered', { taskKey: 'gone', swapMarketItemRequestKey: 'request' }),
    ],
    { 'POST /swapMarket/approveTwoWay': () => json({ ModelState: { '': ['Too late'] } }, 400) },
  );
  await screen.findByText('DAY');
  // It can't be pressed before anybody has seen it.
  await waitFor(() => press('Submit Swap Offer'));
  await screen.findByText('Too late');
  const [call, ...more] = callsTo('POST /swapMarket/approveTwoWay');
  expect(more).toEqual([]);
  expect(JSON.parse(call?.body ?? '')).toMatchObject({ SwapMarketItemRequestKey: 'request' });
});

test('the offers that can’t be shown are counted beside the others', async () => {
  const { store } = await openMainScreen({
    answers: {
      'GET /navigation': () =>
        json({ isScheduledUser: true, isViewEnabled: true, isSwapMarketEnabled: true }),
      'GET /availableShifts/twoWaySwapMarketOfferAssignments': () =>
        json({ items: [null, half('dateless', { date: null }), half('offered')], staff, tasks }),
    },
  });
  const params = { swapMarketItemKey: 'posted' };
  await act(() => store.dispatch(navigate('ScheduleReviewSwapOffers', { params })));
  await screen.findByText("1 swap offer can't be shown.");
  expect(screen.getByText("Something here can't be shown.")).toBeTruthy();
  expect(screen.getByText('DAY')).toBeTruthy();
});

test('nobody goes back to accept another offer before it’s known what became of this one', async () => {
  let refuse = (_: Response) => {};
  const answer = new Promise<Response>((resolve) => {
    refuse = resolve;
  });
  const items = [half('posted', { swapMarketItemRequestKey: 'request' })];
  const { goBack } = await openOffer(items, { 'POST /swapMarket/approveTwoWay': () => answer });
  await screen.findByText('DAY');
  await waitFor(() => press('Submit Swap Offer'));
  await goBack();
  expect(screen.getByText('DAY')).toBeTruthy();
  refuse(json({ ModelState: { '': ['Too late'] } }, 400));
  await screen.findByText('Too late');
  await goBack();
  expect(screen.queryByText('DAY')).toBeNull();
});

test('whoever is elsewhere by then hears whose offer they accepted', async () => {
  const answer = Promise.withResolvers<Response>();
  const items = [half('posted'), half('offered', { swapMarketItemRequestKey: 'request' })];
  const { store } = await openOffer(items, {
    'POST /swapMarket/approveTwoWay': () => answer.promise,
  });
  await screen.findByText('Submit Swap Offer');
  await waitFor(() => press('Submit Swap Offer'));
  await act(() => store.dispatch(navigate('Schedule')));
  answer.resolve(new Response(null, { status: 204 }));
  await screen.findByText('Swap Offer Accepted');
  expect(screen.getByText('Day on March 10, 2026, Ann Moss')).toBeTruthy();
});

test.each([
  ['that was withdrawn', [], 'No Swap Offer'],
  ['without a name', [half('posted')], 'This offer is no longer available.'],
  [
    'of which one half is missing',
    [half('posted', { swapMarketItemRequestKey: 'request' }), null],
    /something in it that can't be shown/,
  ],
])('an offer %s can’t be accepted', async (_, items, words) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await openOffer(items);
  await screen.findByText(words);
  expect(screen.queryByText('Submit Swap Offer')).toBeNull();
});
