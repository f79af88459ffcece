import { act, screen, waitFor } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import {
  forgetPhone,
  leaveApp,
  openMainScreen,
  type Phone,
  press,
  returnToApp,
  routeOf,
} from 'app/session/testPhone';
import { type Call, json } from 'app/session/testSupport';

afterEach(forgetPhone);

const SHIFT = {
  scheduleEntryKey: 'shift-1',
  date: '2026-03-10',
  staffMemberKey: 'ada',
  taskKey: 'day',
};

const answerWith = (item: object) => () =>
  json({
    item: {
      date: '2026-03-10T00:00:00',
      task: { name: 'Day', abbreviation: 'D', style: {} },
      staffMember: { firstName: 'Ada', lastName: 'Moss', abbreviation: 'AM', style: {} },
      ...item,
    },
  });

async function openEntry(
  entry: (call: Call) => Response,
  params: object = {},
  answers: Phone['answers'] = {},
) {
  const app = await openMainScreen({ answers: { 'GET /schedule/entry': entry, ...answers } });
  await act(() =>
    app.store.dispatch(
      navigate('HomeScheduleEntryDetails', { params: { fromRoute: 'Home', ...SHIFT, ...params } }),
    ),
  );
  return app;
}

test('only the entry behind a link is asked for in the name of the other company', async () => {
  let isRefused = true;
  const { network } = await openEntry(() => (isRefused ? json({}, 502) : answerWith({})()), {
    linkKey: 'link-1',
    companyKey: 'south',
    originalDate: '2026-03-09',
  });
  await screen.findByText('Retry');
  isRefused = false;
  await press('Retry');
  await screen.findByText('Tuesday, March 10, 2026');

  const overrides = network.calls.map(({ url, headers }) => [
    url.pathname === '/schedule/entry',
    headers.get('X-Dozara-Override-CompanyKey'),
  ]);
  expect(new Set(overrides.map(String))).toEqual(new Set(['true,south', 'false,']));
  const [call] = network.callsTo('GET /schedule/entry');
  expect(Object.fromEntries(call?.url.searchParams ?? [])).toMatchObject({
    CompanyKey: 'north',
    Date: '2026-03-09',
    IsViewFromQuickLink: 'true',
    LinkKey: 'link-1',
  });
});

test('of a shift that two people share, the screen shows that of whom it is opened for', async () => {
  const { store } = await openEntry(({ url }) =>
    answerWith({ scheduleNote: `Of ${url.searchParams.get('StaffMemberKey')}` })(),
  );
  await screen.findByText('Of ada');
  const params = { ...SHIFT, fromRoute: 'Home' as const, staffMemberKey: 'bo' };
  await act(() => store.dispatch(navigate('HomeScheduleEntryDetails', { params })));
  await screen.findByText('Of bo');
});

test('a place that can’t be shown is told of among the others', async () => {
  await openEntry(
    answerWith({}),
    {},
    {
      'GET /navigation': () =>
        json({ isScheduledUser: true, isDisplayLocationsOnMobileScheduleEntriesEnabled: true }),
      'GET /locations': () => json({ items: [{ locationKey: 'w', name: 'West Wing' }, {}, null] }),
    },
  );
  await press('Multiple');
  await screen.findByText('West Wing');
  expect(screen.getAllByText("Can't be shown")).toHaveLength(2);
});

test('whoever comes back to an entry sees it as it is by then', async () => {
  let answer = answerWith({ scheduleNote: 'Ward 3' });
  await openEntry(() => answer());
  await screen.findByText('Ward 3');
  const start = Date.now();
  const now = jest.spyOn(Date, 'now');

  async function comeBackAfter(minutes: number) {
    await leaveApp();
    now.mockImplementation(() => start + minutes * 60_000);
    await returnToApp();
  }

  answer = answerWith({ scheduleNote: 'Ward 5' });
  await comeBackAfter(2);
  await screen.findByText('Ward 5');

  answer = () => json({}, 502);
  await comeBackAfter(4);
  await screen.findByText('Retry');
  expect(screen.getByText('Ward 5')).toBeTruthy();

  answer = () => json({}, 404);
  await press('Retry');
  await waitFor(() => expect(screen.queryByText('Ward 5')).toBeNull());
  now.mockRestore();
});

test.each([
  ['no entry', {}],
  ['an entry without its task', { item: { date: '2026-03-10T00:00:00' } }],
])('an answer with %s offers another try', async (_, answer) => {
  await openEntry(() => json(answer));
  expect(await screen.findByText('Retry')).toBeTruthy();
});

test.each([
  ['one’s own shift', { currentUserIsAllowedToSwap: true }, 1],
  ['a colleague’s', {}, 0],
])(
  'when nobody knows how it can be swapped, something is missing of %s',
  async (_, item, count) => {
    const { store } = await openEntry(
      answerWith(item),
      {},
      {
        'GET /navigation': () => json({ isScheduledUser: true, isSwapEnabled: true }),
        'GET /swap/swapOptions': () => json({}, 502),
      },
    );
    await screen.findByText('Tuesday, March 10, 2026');
    await waitFor(() => expect(JSON.stringify(store.getState().api.queries)).toMatch(/"rejected"/));
    await act(async () => {});
    expect(screen.queryAllByText(/could not be loaded/)).toHaveLength(count);
  },
);

test.each(['someday', null])(
  'the day %p is told once, not taken for today, and leads back',
  async (date) => {
    const { store } = await openEntry(answerWith({ date }));
    expect(await screen.findAllByText('Invalid Date')).toHaveLength(1);
    await press('OK');
    await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));
  },
);

test.each([
  ['in the hour that clocks leave out', '2026-03-08T02:30:00', '2:30 am'],
  ['with a zone, which does not count', '2026-03-10T19:05:00+09:00', '7:05 pm'],
  ['in the morning after a night', '2026-03-11T07:00:00', '7:00 am, next day'],
])('an end %s', async (_, endDateTimeLocal, text) => {
  const task = { name: 'Day', abbreviation: 'D', style: {}, showEndTime: true };
  await openEntry(answerWith({ endDateTimeLocal, task, timeDisplayFormat: 0 }));
  expect(await screen.findByText(text)).toBeTruthy();
});

test.each([
  ['h:mm a', '7:00 pm'],
  ['H:mm', '19:00'],
])('an entry that doesn’t say how goes by the company’s %s', async (timeFormat, text) => {
  const companies = ['North', 'South'].map((name) => ({
    companyKey: name.toLowerCase(),
    name: `${name} Hospital`,
    isAccessible: true,
    timeFormat,
    timeFormatType: timeFormat === 'H:mm' ? 1 : 0,
  }));
  await openEntry(
    answerWith({
      startDateTimeLocal: '2026-03-10T19:00:00',
      task: { name: 'Day', abbreviation: 'D', style: {}, showStartTime: true },
    }),
    {},
    { 'GET /company/assigned': () => json({ items: companies }) },
  );
  expect(await screen.findByText(text)).toBeTruthy();
});

test('whoever has left a shift hears that it was taken off the market, and finds it closed', async () => {
  const answer = Promise.withResolvers<Response>();
  const { store } = await openEntry(
    answerWith({ currentUserIsAllowedToRemoveShift: true, swapMarketItemKey: 'posted-1' }),
    {},
    { 'POST /swapMarket/remove': () => answer.promise },
  );
  await press('Remove from Available Shifts');
  await act(() => store.dispatch(navigate('UserSettings')));
  answer.resolve(json({}));
  await screen.findByText('Remove from Available Shifts: Done');
  await act(() => store.dispatch(navigate('Home')));
  expect(routeOf(store)).toBe('HomeHome');
});
