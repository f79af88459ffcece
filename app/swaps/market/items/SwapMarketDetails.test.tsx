import { act, screen, waitFor } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import { back } from 'app/session/place';
import { forgetPhone, openMainScreen, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const person = (name: string) => ({
  StaffMemberKey: name,
  FirstName: name,
  LastName: 'Moss',
  Abbreviation: name.toUpperCase(),
});
const requestOf = (name: string) => ({
  SwapMarketItemRequestKey: `request of ${name}`,
  StaffMember: person(name),
  CurrentUserCanSelectStaff: true,
});
const posted = {
  SwapMarketItemKey: 'item',
  Date: '2026-03-10T00:00:00',
  Task: { TaskKey: 'day', Name: 'Day', Abbreviation: 'DAY' },
  StaffMember: person('Ann'),
  SwapMarketSwapType: 0,
  ScheduleViews: [],
};

async function openShift(
  item: object,
  more = {},
  route:
    | 'ScheduleSwapMarketDetails'
    | 'NotificationCenterSwapMarketDetails' = 'ScheduleSwapMarketDetails',
) {
  const { store, network } = await openMainScreen({
    answers: {
      'GET /navigation': () =>
        json({ isScheduledUser: true, isViewEnabled: true, isSwapMarketEnabled: true }),
      'GET /swap/swapMarket/history': () => json({ Data: [] }),
      'GET /schedule/swapMarketItemDetail': () => json({ ...posted, ...item }),
      ...more,
    },
  });
  await act(() => store.dispatch(navigate('SwapMarketHistory')));
  await screen.findByText('No History to Display');
  const params = { swapMarketItemKey: 'item' };
  await act(() => store.dispatch(navigate(route, { params })));
  await screen.findByText('DAY');
  return { store, callsTo: network.callsTo };
}

test('of three equal shifts one is removed, and the lists are asked for again', async () => {
  const { store, callsTo } = await openShift(
    { ConsolidatedCount: 3, CurrentUserCanRemoveFromMarket: true },
    { 'POST /swapMarket/remove': () => new Response(null, { status: 204 }) },
  );
  expect(screen.getByText('Consolidated: There are 3 shifts posted.')).toBeTruthy();
  expect(screen.getByText('Removing will remove one shift.')).toBeTruthy();
  const asked = () => callsTo('GET /swap/swapMarket/history').length;
  const askedBefore = asked();
  await waitFor(() => press('Remove from Available Shifts'));
  await screen.findByText('Removed from Available Shifts');
  await waitFor(() => expect(routeOf(store)).toBe('SwapMarketHistory'));
  expect(callsTo('POST /swapMarket/remove').map(({ body }) => JSON.parse(body))).toEqual([
    { CompanyKey: 'north', SwapMarketItemKey: 'item', RemoveAllSplitHalves: false },
  ]);
  await waitFor(() => expect(asked()).toBeGreaterThan(askedBefore));
});

const request = { CurrentUserHasPendingApplication: true, ExistingRequestKey: 'request' };

test.each([
  ['Undo Application', { ...request, SwapMarketSwapType: 0 }, 'Application Withdrawn'],
  ['Undo Swap Offer', { ...request, SwapMarketSwapType: 1 }, 'Swap Offer Withdrawn'],
])('"%s" is answered by what was undone', async (button, item, words) => {
  await openShift(item, { 'POST /swapMarket/undo': () => new Response(null, { status: 204 }) });
  await waitFor(() => press(button));
  await screen.findByText(words);
});

test('a company’s own word is the name of its market, not of each shift in it', async () => {
  const rights = { isScheduledUser: true, isViewEnabled: true, isSwapMarketEnabled: true };
  const { store } = await openShift(
    { CurrentUserCanRemoveFromMarket: true },
    {
      'GET /navigation': () => json({ ...rights, swapMarketDisplayLabel: 'Extra Work' }),
      'GET /swap/swapMarket/actionNeeded': () => json({ Data: [] }),
    },
  );
  screen.getByText('Remove from Extra Work');
  screen.getByText('Available Shift Type');
  await act(() => store.dispatch(navigate('SwapMarketActionNeeded')));
  await screen.findByText(/^No Available Shifts/);
});

test('a note shows as it was written', async () => {
  const note = 'Ask <Ann> first, R&amp;D knows';
  await openShift({
    Notes: [{ SubmittedUserFirstName: 'Ben', SubmittedUserLastName: 'Moss', Note: note }],
  });
  expect(screen.getByText(`Ben Moss: ${note}`)).toBeTruthy();
});

test('the shift goes to the one who is shown, though another was chosen meanwhile', async () => {
  const requests = ['Ben', 'Cleo'].map(requestOf);
  let item = {};
  const { callsTo } = await openShift(
    { ShouldDisplaySelectStaff: true },
    {
      'GET /schedule/swapMarketItemDetail': () =>
        json({ ...posted, ShouldDisplaySelectStaff: true, ...item }),
      'GET /swap/swapMarket/selectStaff': () => json({ Data: requests }),
      'POST /swapMarket/approve': () => json({ ModelState: { '': ['Too late'] } }, 400),
    },
  );
  await waitFor(() => press('Select Staff'));
  await screen.findByText('Ben Moss');
  item = { IsPendingApproval: true, PendingStaffMember: person('Cleo') };
  await act(async () => screen.getByRole('button', { name: 'Select Staff: Ben Moss' }).click());
  await screen.findByText('New Staff');
  expect(screen.getByText('Ben Moss')).toBeTruthy();
  expect(screen.queryByText('Cleo Moss')).toBeNull();
  // He doesn't want it any more.
  requests.shift();
  await waitFor(() => press('Submit Swap Offer'));
  await press('Submit');
  await screen.findByText('Too late');
  expect(JSON.parse(callsTo('POST /swapMarket/approve')[0]?.body ?? '')).toEqual({
    CompanyKey: 'north',
    SwapMarketItemRequestKey: 'request of Ben',
  });
  await waitFor(() => expect(screen.queryByText('Ben Moss')).toBeNull());
  expect(screen.queryByText('Submit Swap Offer')).toBeNull();
});

test('offers that can’t be loaded are not “none”', async () => {
  const rights = { CurrentUserIsStaffMember: true, HasSwapOffers: true, SwapMarketSwapType: 1 };
  let isFailing = true;
  await openShift(rights, {
    'GET /availableShifts/twoWaySwapMarketOfferAssignments': () =>
      isFailing ? json({}, 500) : json({ items: [], staff: {}, tasks: {} }),
  });
  await waitFor(() => press('Review Swap Offers'));
  const retry = await screen.findByRole('button', { name: 'Retry' });
  expect(screen.queryByText('No Swap Offers')).toBeNull();
  isFailing = false;
  await act(async () => retry.click());
  await screen.findByText('No Swap Offers');
});

test('whoever follows a notice comes back to its shift from what is done about it', async () => {
  const notified = 'NotificationCenterSwapMarketDetails';
  const rights = { CurrentUserIsAllowedToApplyForShift: true, SwapMarketSwapType: 1 };
  const { store } = await openShift(rights, {}, notified);
  await waitFor(() => press('Select Swap (2-Way)'));
  expect(routeOf(store)).toBe('SelectSwapTwoWay');
  await act(async () => store.dispatch(back()));
  expect(routeOf(store)).toBe(notified);
});

test('whoever follows a notice chooses on its own page who gets the shift, and leaves no list behind', async () => {
  const notified = 'NotificationCenterSwapMarketDetails';
  const answers = { 'GET /swap/swapMarket/selectStaff': () => json({ Data: [requestOf('Ben')] }) };
  const { store } = await openShift({ ShouldDisplaySelectStaff: true }, answers, notified);
  await waitFor(() => press('Select Staff'));
  const choice = await screen.findByRole('button', { name: 'Select Staff: Ben Moss' });
  await act(async () => choice.click());
  await screen.findByText('New Staff');
  expect(routeOf(store)).toBe(notified);
  await act(async () => store.dispatch(back()));
  expect(routeOf(store)).not.toBe('ScheduleSwapMarketSelectStaff');
});
