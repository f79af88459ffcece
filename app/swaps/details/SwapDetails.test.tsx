import { act, screen } from '@testing-library/react';
import { SwapDisplayStatusType, SwapType } from 'app/foundation/sharedTypes';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen, press } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const person = (Abbreviation: string, FirstName: string) => ({
  StaffMemberKey: Abbreviation,
  Abbreviation,
  FirstName,
  LastName: 'Moss',
});
const [ADA, BEN] = [person('AM', 'Ada'), person('BM', 'Ben')];

const half = (key: string, from: object, to: object) => ({
  RequestKey: key,
  BundleKey: 'trade',
  ScheduleEntryKey: `shift ${key}`,
  SwapDisplayStatus: SwapDisplayStatusType.PendingMyApprovalAsStaff,
  Status: 'Pending My Approval',
  Date: '2026-03-10T00:00:00',
  Task: { TaskKey: key, Name: `Task ${key}`, Abbreviation: `T${key}` },
  OldStaffMember: from,
  NewStaffMember: to,
  IsCredit: true,
  Credit: 12,
  SwapType: SwapType.CreditGoesToNewStaffStrikesOldShift,
  Note: 'Late <br/> shift before',
});

const [given, taken] = [half('1', ADA, BEN), half('2', BEN, ADA)];

/** As a notification does. */
async function openSwap(bundle: object | null, answers = {}) {
  const { store, network } = await openMainScreen({
    answers: {
      'GET /swap/2': () => json({ ...taken, IsApproveButtonDisplayed: true }),
      'GET /swap/pendingBundles': () => json({ Data: [bundle] }),
      ...answers,
    },
  });
  const params = { requestKey: '2', showActionButtons: true };
  await act(() => store.dispatch(navigate('NotificationCenterSwapDetails', { params })));
  return { store, callsTo: network.callsTo };
}

test('a trade that a notification opens is shown whole: nobody agrees to half of it', async () => {
  await openSwap({ BundleKey: 'trade', Swaps: [given, taken] });
  await screen.findByText('2-Way Swap');
  expect(screen.getAllByText(/^T\d$/).map(({ textContent }) => textContent)).toEqual(['T1', 'T2']);
  expect(screen.getByText('Late\nshift before', { normalizer: (text) => text })).toBeTruthy();
  expect(screen.getByText('Approve Swap')).toBeTruthy();
});

test.each([
  ['is missing', { BundleKey: 'trade', Swaps: [null, taken] }],
  ['has no shift', { BundleKey: 'trade', Swaps: [{ ...given, Task: null }, taken] }],
  ['is missing with all that was known of it', null],
])('a trade one half of which %s can’t be taken for a shift given away', async (_, bundle) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { store } = await openSwap(bundle);
  await screen.findByText(/something in it that can't be shown/);
  expect(screen.queryByText('Approve Swap')).toBeNull();

  await act(() => store.dispatch(navigate('SwapActionNeeded')));
  await screen.findByText("Something here can't be shown.");
  expect(screen.queryByText('1-Way Swap')).toBeNull();
});

test.each([
  ['waits for an answer', {}, 'pendingBundles'],
  ['is over', { SwapDisplayStatus: SwapDisplayStatusType.Approved }, 'historyBundles'],
  [
    'waits for others',
    { SwapDisplayStatus: SwapDisplayStatusType.PendingAdminApproval },
    'pendingOthersBundles',
  ],
])(
  'a swap that %s shows though its list fails, and is decided once that is there',
  async (_, swap, list) => {
    let isFailing = true;
    const { callsTo } = await openSwap(null, {
      'GET /swap/2': () => json({ ...taken, ...swap, IsApproveButtonDisplayed: true }),
      [`GET /swap/${list}`]: () =>
        isFailing ? json({}, 500) : json({ Data: [{ BundleKey: 'trade', Swaps: [given, taken] }] }),
    });
    await screen.findByText(/given in return could not be loaded/);
    expect(screen.getByText('T2')).toBeTruthy();
    expect(screen.queryByText('Approve Swap')).toBeNull();
    isFailing = false;
    await press('Retry');
    await screen.findByText('T1');
    expect(screen.getByText('Approve Swap')).toBeTruthy();
    const lists = ['pendingBundles', 'pendingOthersBundles', 'historyBundles'];
    expect(lists.filter((one) => callsTo(`GET /swap/${one}`).length)).toEqual([list]);
  },
);
