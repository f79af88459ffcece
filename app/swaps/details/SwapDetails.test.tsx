import { act, screen } from '@testing-library/react';
import { SwapDisplayStatusType, SwapType } from 'app/foundation/sharedTypes';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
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

test('a trade that a notification opens is shown whole: nobody agrees to half of it', async () => {
  const [given, taken] = [half('1', ADA, BEN), half('2', BEN, ADA)];
  const { store } = await openMainScreen({
    answers: {
      'GET /swap/2': () => json({ ...taken, IsApproveButtonDisplayed: true }),
      'GET /swap/pendingBundles': () =>
        json({ Data: [{ BundleKey: 'trade', Swaps: [given, taken] }] }),
      'GET /swap/pendingOthersBundles': () => json({ Data: [] }),
      'GET /swap/historyBundles': () => json({ Data: [] }),
    },
  });
  const params = { requestKey: '2', showActionButtons: true };
  await act(() => store.dispatch(navigate('NotificationCenterSwapDetails', { params })));

  await screen.findByText('2-Way Swap');
  expect(screen.getAllByText(/^T\d$/).map(({ textContent }) => textContent)).toEqual(['T1', 'T2']);
  expect(screen.getByText('Late\nshift before', { normalizer: (text) => text })).toBeTruthy();
  expect(screen.getByText('Approve Swap')).toBeTruthy();
});
