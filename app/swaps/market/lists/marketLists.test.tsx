import { act, screen } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen, press } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const posted = {
  SwapMarketItemKey: 'item',
  Date: '2027-03-10T00:00:00',
  Task: { TaskKey: 'day', Name: 'Day', Abbreviation: 'DAY' },
};

const LISTS = [
  ['ScheduleSwapMarketCondensed', 'GET /schedule/swapMarketSchedule'],
  ['SwapMarketHistory', 'GET /swap/swapMarket/history'],
] as const;

test.each(LISTS)(
  '%s has the shifts of nobody, and tells of those it lacks',
  async (route, path) => {
    const { store } = await openMainScreen({
      answers: {
        'GET /navigation': () =>
          json({ isScheduledUser: true, isViewEnabled: true, isSwapMarketEnabled: true }),
        [path]: () =>
          json({
            Data: [
              null,
              { ...posted, StaffMember: null },
              { ...posted, SwapMarketItemKey: 'taskless', Task: null },
            ],
          }),
        'GET /schedule/swapMarketItemDetail': () => json(posted),
      },
    });
    await act(() => store.dispatch(navigate(route)));
    await screen.findByText("1 shift can't be shown.");
    screen.getByText("Something here can't be shown.");
    await press('DAY');
    await screen.findByText('Task');
    expect(screen.getByText('Staff')).toBeTruthy();
  },
);

test('a month of posted shifts tells of those that it can’t place', async () => {
  const { store } = await openMainScreen({
    answers: {
      'GET /navigation': () => json({ isScheduledUser: true, isViewEnabled: true }),
      'GET /schedule/swapMarketSchedule': () =>
        json({ Data: [null, {}, { ...posted, Task: null }, posted] }),
    },
  });
  await act(() => store.dispatch(navigate('ScheduleSwapMarketCondensed')));
  await screen.findByText("1 shift can't be shown.");
  await press('Month');
  await screen.findByText("3 shifts can't be shown.");
});
