import { act, screen, waitFor } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import { back } from 'app/session/place';
import { forgetPhone, openMainScreen, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const MARKET = 4;
const CONDENSED_MARKET = 5;
const DAILY = 7;

test.each([MARKET, CONDENSED_MARKET, DAILY])(
  'on the page of its collection, and once it was viewed there, a link of type %s opens what it is for',
  async (ScheduleViewType) => {
    const icu = { Label: 'ICU by day', LinkKey: 'icu', ScheduleKey: 'icu', ScheduleViewType };
    const { store, network } = await openMainScreen({
      answers: {
        'GET /navigation': () => json({ isScheduledUser: true, isViewEnabled: true }),
        'GET /schedule/linkCollection': () =>
          json({
            Data: [{ Name: 'Wards', LinkCollectionSectionKey: '1', Links: [icu] }],
            IsExpandedMobileLinkCollectionNavigation: true,
          }),
        'GET /schedule/link': () => json({ items: [] }),
      },
    });
    await act(() => store.dispatch(navigate('ScheduleHome')));
    await screen.findByText('Wards');
    await press('Wards');
    await press('ICU by day');
    await waitFor(() => expect(routeOf(store)).toBe('ScheduleView'));
    await waitFor(() =>
      expect(network.callsTo('GET /schedule/link')[0]?.url.searchParams.get('LinkKey')).toBe('icu'),
    );

    for (const _page of ['schedule', 'collection']) await act(() => store.dispatch(back()));
    await waitFor(() => press('ICU by day'));
    await waitFor(() => expect(routeOf(store)).toBe('ScheduleView'));
  },
);
