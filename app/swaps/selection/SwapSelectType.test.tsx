import { act, screen, waitFor } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import { back } from 'app/session/place';
import { forgetPhone, openMainScreen, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import type { SwappedEntry } from '../state';

afterEach(forgetPhone);

const scheduleEntry = {
  ScheduleKey: 'mine',
  Date: '2027-03-12T00:00:00',
  Task: { TaskKey: 'night', Name: 'Night', Abbreviation: 'N' },
  StaffMember: { StaffMemberKey: 'ann', LastName: 'Li', Abbreviation: 'ALI' },
} as SwappedEntry;

async function openChoice(
  answer: () => Response | Promise<Response>,
  isSwapEnabled = true,
  staff = () => json({}),
) {
  const { store, network } = await openMainScreen({
    answers: {
      'GET /navigation': () => json({ isScheduledUser: true, isSwapEnabled }),
      'GET /swap/swapOptions': answer,
      'GET /swap/skilledStaff': staff,
    },
  });
  await act(() => store.dispatch(navigate('SwapSelectType', { params: { scheduleEntry } })));
  const choices = () =>
    screen.queryAllByText(/^Swap \d-Way$/).map(({ textContent }) => textContent);
  return { store, network, choices, goBack: () => act(async () => store.dispatch(back())) };
}

test('among several ways the person chooses, once the service has named them', async () => {
  let isFailing = true;
  const { choices, store } = await openChoice(() =>
    isFailing ? json({}) : json({ ShowChooseStaff: true, ShowTwoWaySwap: true }),
  );
  isFailing = false;
  await waitFor(() => screen.getByRole('button', { name: 'Retry' }));
  expect(choices()).toEqual([]);
  await press('Retry');
  await waitFor(() => expect(choices()).toEqual(['Swap 1-Way', 'Swap 2-Way']));
  await press('Swap 1-Way');
  await waitFor(() => expect(routeOf(store)).toBe('SwapSelectStaff'));
  await waitFor(() => screen.getByRole('button', { name: 'Retry' }));
  expect(screen.queryByText('No Staff Available')).toBeNull();
});

test.each([
  ['can only be kept', { ShowChooseStaff: false }, true],
  ['stands where nobody swaps', { ShowChooseStaff: true }, false],
])('an assignment that %s says so', async (_, options, isSwapEnabled) => {
  await openChoice(() => json(options), isSwapEnabled);
  await waitFor(() => screen.getByText('This assignment can’t be swapped.'));
});

test('the only way is taken at once, and not again on the way back', async () => {
  const { choices, store, goBack } = await openChoice(() => json({ ShowChooseStaff: true }));
  await waitFor(() => expect(routeOf(store)).toBe('SwapSelectStaff'));
  await goBack();
  expect(routeOf(store)).toBe('SwapSelectType');
  expect(choices()).toEqual(['Swap 1-Way']);
});

test('an answer that comes late takes nobody along who has left', async () => {
  let send: (response: Response) => void = () => undefined;
  const { store, goBack } = await openChoice(() => new Promise((resolve) => (send = resolve)));
  await goBack();
  await act(async () => send(json({ ShowTwoWaySwap: true })));
  expect(routeOf(store)).toBe('HomeHome');
});

const canBeGiven = () => json({ ShowChooseStaff: true });
const isGone = () => json({}, 404);

test.each([
  ['nobody can take', canBeGiven, () => json({ Data: null }), 'No Staff Available'],
  [
    'somebody can take whom nobody knows',
    canBeGiven,
    () => json({ Data: [null, {}] }),
    "2 colleagues can't be shown.",
  ],
  [
    'somebody can take who has an assignment without a task',
    canBeGiven,
    () => json({ Data: [{ StaffMemberKey: 'ben', ScheduleEntry: { Task: null } }] }),
    "Something here can't be shown.",
  ],
  ['was deleted on the way', canBeGiven, isGone, /^This is no longer available/],
  ['was deleted before', isGone, isGone, /^This is no longer available/],
])('an assignment that %s', async (_, options, staff, says) => {
  await openChoice(options, true, staff);
  await screen.findByText(says);
});
