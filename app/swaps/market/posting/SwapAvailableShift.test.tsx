import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { FeatureKey, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { navigate } from 'app/session/navigation';
import { back } from 'app/session/place';
import { forgetPhone, openMainScreen, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import type { SwappedEntry } from '../../state';

afterEach(forgetPhone);

const { MobilePriorityAvailableShifts, PriorityAvailableShiftValidationConfiguration } = FeatureKey;
const { OneWay, TwoWay } = SwapMarketSwapType;
const POST = 'POST /swap/swapMarketCreate';

const bypassed = {
  IsPriorityAvailableShiftOptionsEnabled: false,
  IsAllowBypassShiftRemovalThresholdEnabled: true,
  IsShiftRemovalThresholdOverrideEnabled: true,
  PriorityAvailableShiftsLabel: 'Urgent',
};
const chosen = { ...bypassed, IsPriorityAvailableShiftOptionsEnabled: true };
const EXPIRES = 'Posting will expire when shift ends';
const FIRST_COME = 'Force First Come, First Serve';
const BYPASS = 'Bypass Shift Removal Threshold';

const shift = {
  ScheduleKey: 'mine',
  Date: '2027-03-12T00:00:00',
  Task: { TaskKey: 'night', Name: 'Night', Abbreviation: 'N' },
  StaffMember: { StaffMemberKey: 'ann', LastName: 'Li', Abbreviation: 'ALI' },
} as SwappedEntry;

test('a note outlives an early "Back", and not "Cancel"', async () => {
  const { store } = await openMainScreen({});
  const note = () => screen.getByRole<HTMLTextAreaElement>('textbox', { name: 'Add Note' });
  async function open() {
    const params = { scheduleEntry: shift, swapMarketSwapType: OneWay, fromRoute: 'Home' };
    await act(() => store.dispatch(navigate('HomeSwapAvailableShift', { params })));
    await screen.findByText('You are posting:');
  }
  await open();
  await userEvent.type(note(), 'Any day');
  await act(async () => store.dispatch(back()));
  await open();
  expect(note().value).toBe('Any day');
  await press('Cancel');
  await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));
  await open();
  expect(note().value).toBe('');
});

test('a shift that is posted without a word back counts as posted', async () => {
  const item = { swapMarketItemKey: 'posted', currentUserIsAllowedToRemoveShift: true };
  const { store, network } = await openMainScreen({
    answers: { [POST]: () => new Response(''), 'GET /schedule/entry': () => json({ item }) },
  });
  const params = { scheduleEntry: shift, swapMarketSwapType: OneWay, fromRoute: 'Home' };
  await act(() => store.dispatch(navigate('HomeSwapAvailableShift', { params })));
  await press('Submit');
  await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));
  expect(network.callsTo(POST)).toHaveLength(1);
});

test.each([
  { name: 'no choice', priority: bypassed, way: OneWay, switches: [], warns: true },
  { name: 'a choice', priority: chosen, way: OneWay, switches: [BYPASS, FIRST_COME] },
  {
    name: 'a choice with rules of its own',
    priority: chosen,
    way: OneWay,
    more: [PriorityAvailableShiftValidationConfiguration],
    switches: [FIRST_COME, `${BYPASS} & Apply Urgent Validation Rules`],
  },
  { name: 'a trade', priority: chosen, way: TwoWay, switches: [] },
])('a company that bypasses its threshold leaves $name', async (given) => {
  const { store, network } = await openMainScreen({
    switches: [MobilePriorityAvailableShifts, ...(given.more ?? [])],
    answers: { [POST]: () => json({ Data: [{ ValidationStatus: { Key: 3 } }] }) },
  });
  const scheduleEntry = { ...shift, AvailableShiftPriority: given.priority };
  const params = { scheduleEntry, swapMarketSwapType: given.way, fromRoute: 'Home' };
  await act(() => store.dispatch(navigate('HomeSwapAvailableShift', { params })));
  await screen.findByText('You are posting:');

  const switches = screen.queryAllByRole('switch');
  expect(switches.map((one) => one.getAttribute('aria-label'))).toEqual(given.switches);
  expect(screen.queryByText(EXPIRES) !== null).toBe(given.warns ?? false);
  // The company has decided that it is bypassed: that switch can’t be moved.
  for (const one of switches) await userEvent.click(one);
  await press('Submit');
  await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));
  expect(JSON.parse(network.callsTo(POST)[0]?.body ?? '')).toMatchObject({
    SwapMarketSwapType: given.way,
    IsBypassShiftRemovalThreshold: true,
    IsForceFirstComeFirstServed: given.switches.length > 0,
    SwapMarketItemCreates: [
      { ScheduleEntryKey: 'mine', StaffKey: 'ann', TaskKey: 'night', Note: '' },
    ],
  });
});
