import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { eventEmitter, RESUME_COMPLETE_EVENT } from 'app/foundation/appEvents';
import { tellHubEvent } from 'app/foundation/hubEvents';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { CompanyHeaderName } from 'app/session/companies';
import { setSelectedCompanyAndLoadUserContext } from 'app/session/context';
import { navigate } from 'app/session/navigation';
import { back } from 'app/session/place';
import { forgetPhone, openMainScreen, type Phone, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

const THREADS = '/messaging/north/messageThreads';
const RIGHTS = {
  isScheduledUser: true,
  isSwapMarketEnabled: true,
  isRequestEnabled: true,
  isSecureMessagingEnabled: true,
};

afterEach(forgetPhone);

const thread = (MessageThreadKey: number, IsArchived = false) => ({
  MessageThreadKey,
  Subject: `Thread ${MessageThreadKey}`,
  PreviewText: 'Hi',
  IsArchived,
  DateModifiedUtc: '2027-03-01T10:00:00Z',
  UserRecipients: [
    { Key: 'ben', Name: 'Ben' },
    { Key: 'ann', Name: 'Ann' },
  ],
  StaffTagRecipients: [{ TagKey: 3, Name: 'Anaesthetists' }],
});

async function openMessages(answers: Phone['answers'], switches: number[] = []) {
  const app = await openMainScreen({
    switches,
    answers: { 'GET /navigation': () => json(RIGHTS), ...answers },
  });
  await userEvent.click(screen.getByRole('tab', { name: 'Messages' }));
  return app;
}

test('a list or a page of it that failed comes with another try', async () => {
  const pages = [[thread(4), thread(3)], [thread(2)], [thread(1, true)]];
  const failing = new Set([1, 2]);
  const { network } = await openMessages(
    {
      [`GET ${THREADS}/page`]: ({ url }) => {
        const pageNumber = Number(url.searchParams.get('pageNumber'));
        if (failing.has(pageNumber)) return json({}, 500);
        return json({ MessageThreads: pages[pageNumber - 1], Count: 4 });
      },
    },
    [FeatureKey.MobileUpdatedMessageThreadsApi],
  );
  const tryAgain = async (pageNumber: number) => {
    const retry = await screen.findByText('Retry');
    failing.delete(pageNumber);
    await userEvent.click(retry);
  };
  await tryAgain(1);
  await screen.findByText('Thread 4');
  await tryAgain(2);
  await screen.findByText('Thread 2');
  await waitFor(() =>
    expect(network.callsTo(`GET ${THREADS}/page`).at(-1)?.url.search).toMatch(/3/),
  );
  expect(screen.queryByText('Thread 1')).toBeNull();
});

test('a conversation that its notification has overtaken shows once the service knows it', async () => {
  const threads: object[] = [];
  const { store } = await openMessages({
    [`GET ${THREADS}`]: () => json(threads),
    [`GET ${THREADS}/7/readReceipts`]: () => json([]),
    [`GET ${THREADS}/7/messages`]: () => json([]),
  });
  await screen.findByText('No Messages');
  await act(() => store.dispatch(navigate('Messages', { params: { messageThreadKey: 7 } })));
  await screen.findByText('This conversation is no longer available.');
  threads.push({ ...thread(7), CanUserReply: true });
  act(() => void eventEmitter.emit(RESUME_COMPLETE_EVENT));
  expect(await screen.findByLabelText('Message')).toHaveProperty('readOnly', false);
});

test('what others answer in the archive is told where the badge leads to', async () => {
  const answered = { ...thread(1, true), HasUnreadMessages: true };
  await openMessages({ [`GET ${THREADS}`]: () => json([thread(2), answered]) });
  await screen.findByText('Thread 2');
  await screen.findByText('1 unread conversation in the archive');
});

test('from its details a thread goes into the archive once, and the list is back', async () => {
  let isArchived = false;
  const { store, network } = await openMessages({
    [`GET ${THREADS}`]: () => json([thread(7, isArchived)]),
    [`POST ${THREADS}/7/archive`]: () => {
      isArchived = true;
      return json(thread(7, true));
    },
  });
  await screen.findByText('Thread 7');
  const params = { messageThreadKey: 7 };
  await act(() => store.dispatch(navigate('Messages', { params })));
  await act(() => store.dispatch(navigate('MessageThreadDetails', { params })));
  await screen.findByText('MEMBERS (3)');
  const members = screen.getAllByText(/^(Ben|Ann.*|Anaesthetists)$/).map((one) => one.textContent);
  expect(members.slice(-3)).toEqual(['Anaesthetists', 'Ann (You)', 'Ben']);

  await userEvent.dblClick(screen.getByText('Archive'));
  expect(routeOf(store)).toBe('NotificationCenterMessageThreads');
  const calls = network.callsTo(`POST ${THREADS}/7/archive`);
  expect(calls.map(({ body }) => JSON.parse(body))).toEqual([{ ArchiveThread: true }]);
  await screen.findByText('No Messages');
});

test('what was archived just before another company was chosen goes to its own', async () => {
  const { store, network } = await openMessages({
    [`GET ${THREADS}`]: () => json([thread(7)]),
    'GET /messaging/south/messageThreads': () => json([thread(8)]),
    [`POST ${THREADS}/archiveBulk`]: () => json([thread(7, true)]),
  });
  await screen.findByText('Thread 7');
  await press('Archive');
  await screen.findByText('1 Archived');
  const { dispatch, getState } = store;
  await act(() => setSelectedCompanyAndLoadUserContext(dispatch, getState, 'south'));
  await act(() => dispatch(navigate('Home')));

  await waitFor(() => expect(network.callsTo(`POST ${THREADS}/archiveBulk`)).toHaveLength(1));
  const [call] = network.callsTo(`POST ${THREADS}/archiveBulk`);
  expect(call?.headers.get(CompanyHeaderName)).toBe('north');
});

test.each([
  [
    'with the next message',
    async () =>
      act(() =>
        tellHubEvent({ hub: 'messagingHub', event: 'MessageChanged', payload: ['north', 7] }),
      ),
  ],
  [
    'with a reply that is refused',
    async () => {
      await userEvent.type(screen.getByLabelText('Message'), 'Wait');
      await userEvent.click(screen.getByRole('button', { name: 'Send' }));
    },
  ],
])('a conversation that is closed for replies while it’s open takes no more %s', async (_, go) => {
  let CanUserReply = true;
  const { store } = await openMessages({
    [`GET ${THREADS}`]: () => json([null, { ...thread(7), CanUserReply }]),
    [`GET ${THREADS}/7/readReceipts`]: () => json([]),
    [`GET ${THREADS}/7/messages`]: () =>
      json([
        null,
        {
          MessageKey: 1,
          Content: 'From nobody',
          CreatedBy: null,
          DateCreatedUtc: '2027-03-10T12:00:00Z',
        },
      ]),
    [`POST ${THREADS}/7/messages`]: () => json({}, 403),
  });
  await screen.findByText("1 conversation can't be shown.");
  await act(() => store.dispatch(navigate('Messages', { params: { messageThreadKey: 7 } })));
  await screen.findByText("1 message can't be shown.");
  await screen.findByText('From nobody');
  const isClosed = () => screen.getByLabelText<HTMLInputElement>('Message').readOnly;
  await waitFor(() => expect(isClosed()).toBe(false));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  CanUserReply = false;
  await go();
  await waitFor(() => expect(isClosed()).toBe(true));
});

test('a reply brings its conversation up to date, in the list too, and asks for no other', async () => {
  const FOLLOWED = `GET ${THREADS}?dateModifiedAfterUtc=2027-03-01T10%3A00%3A00.000Z`;
  let latest = { ...thread(7), CanUserReply: true };
  let isSlow = false;
  const { store, network } = await openMessages(
    {
      [`GET ${THREADS}/page`]: () =>
        isSlow ? new Promise(() => {}) : json({ MessageThreads: [latest, thread(6)], Count: 2 }),
      [`GET ${THREADS}`]: () => json([latest]),
      [`GET ${THREADS}/7/readReceipts`]: () => json([]),
      [`GET ${THREADS}/7/messages`]: () => json([]),
      [`POST ${THREADS}/7/messages`]: () => {
        latest = { ...latest, PreviewText: 'Bed 4', DateModifiedUtc: '2027-03-01T11:00:00Z' };
        return json(null);
      },
    },
    [FeatureKey.MobileUpdatedMessageThreadsApi],
  );
  await screen.findByText('Thread 7');
  await act(() => store.dispatch(navigate('Messages', { params: { messageThreadKey: 7 } })));
  const input = await screen.findByLabelText('Message');
  await waitFor(() => expect(input).toHaveProperty('readOnly', false));
  const asked = network.calls.length;
  await userEvent.type(input, 'Bed 4');
  await userEvent.click(screen.getByRole('button', { name: 'Send' }));
  const routesAfter = () =>
    network.calls.slice(asked).map(({ route, url }) => `${route}${url.search}`);
  await waitFor(() => expect(routesAfter()).toContain(FOLLOWED));
  expect(routesAfter().filter((route) => /messageThreads(\/page|\?|$)/.test(route))).toEqual([
    FOLLOWED,
  ]);

  isSlow = true;
  act(() => void store.dispatch(back()));
  await screen.findByText('Bed 4');
});

test('the badge hears of a new message wherever one is, and asks once with the list', async () => {
  let unreadMessages = 0;
  const { network } = await openMessages({
    [`GET ${THREADS}`]: () => json([thread(7)]),
    'GET /badgeCounts': () => json({ badgeCounts: { north: { unreadMessages } } }),
  });
  await screen.findByText('Thread 7');
  const counts = () => network.callsTo('GET /badgeCounts').length;
  const tell = (userKey: string) =>
    act(() =>
      tellHubEvent({
        hub: 'realTimeHub',
        event: 'BadgeCountsChanged',
        payload: ['north', userKey],
      }),
    );
  const hear = (number: number) => {
    unreadMessages = number;
    tell('ann');
    return screen.findAllByRole('tab', { name: `Messages, ${number} unread` });
  };
  const before = counts();
  // What waits for somebody else is no news here.
  tell('ben');
  await act(() => new Promise((end) => setTimeout(end, 100)));
  expect(counts()).toBe(before);
  await hear(1);
  expect(counts()).toBe(before + 1);
  await userEvent.click(screen.getByRole('tab', { name: 'Home' }));
  await hear(2);
});
