import { act, renderHook, waitFor } from '@testing-library/react';
import type { FileAttachment } from 'app/attachments/state';
import { tellHubEvent } from 'app/foundation/hubEvents';
import { RouteKey } from 'app/foundation/navEvents';
import { ContactType } from 'app/foundation/sharedTypes';
import type { AppStore } from 'app/root/store';
import { setHasPhiEnabled } from 'app/session/auth';
import { CompanyHeaderName, selectMyCompany } from 'app/session/companies';
import { reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { useConversation } from './chat/useConversation';
import { sendNewMessage } from './compose/sendNewMessage';
import { messageApi } from './data/messageApi';
import { getMessagingArgs } from './data/messagingArgs';
import { createMessage } from './sending/createMessage';
import {
  createMessageReply,
  sendMessageAgain,
  setFileAsAttached,
} from './sending/createMessageReply';
import {
  changeMessageDraft,
  changeMessageFile,
  changeNewMessage,
  fetchMessageThreadsPage,
  getMessageDraft,
  getMessageFile,
  getOutgoingMessages,
  getStuckState,
  getThreadList,
  hasMoreThreads,
  threadApi,
  type UnansweredMessage,
} from './state';

const THREAD = { companyKey: 'north', messageThreadKey: 7 };
const PATH = '/messaging/north/messageThreads';

const thread = (MessageThreadKey: number, DateModifiedUtc = '2027-03-01T10:00:00Z') => ({
  MessageThreadKey,
  DateModifiedUtc,
});
const message = (MessageKey: number, Content = 'Hi', author = 'own') => ({
  MessageKey,
  Content,
  DateCreatedUtc: `2027-03-01T10:00:0${MessageKey}Z`,
  CreatedBy: { Key: author, Name: author },
});

const ENHANCED_SECURITY = 517;
const PAGES = 572;

beforeAll(lookWithoutPauses);

function begin(answers: Parameters<typeof answerCalls>[0], ...features: number[]) {
  const service = answerCalls(answers);
  const store = openNorth({ IsEnhancedMobileSecurity: true });
  store.dispatch({
    type: 'FETCH_FEATURES_FULFILLED',
    meta: { requestId: store.getState().auth.fetchFeaturesRequestId },
    payload: features.map((FeatureKey) => ({ FeatureKey, IsEnabled: true })),
  });
  store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: { UserKey: 'own' } });
  return { ...store, store, service };
}

const sinceOf = ({ url }: { url: URL }) => url.searchParams.get('dateModifiedAfterUtc');

// Also after a failure: whoever comes next would wait for ever.
afterEach(() => void jest.useRealTimers());

test('only what has changed is asked for, unless patient data were hidden meanwhile', async () => {
  const answers = [[thread(1), thread(2, '2027-03-02T10:00:00')], [thread(1)], [thread(3)]];
  const { dispatch, getState, service } = begin(
    { [`GET ${PATH}`]: () => json(answers.shift() ?? []) },
    ENHANCED_SECURITY,
  );
  const ask = () => {
    const { messageThreads } = threadApi.endpoints;
    return dispatch(messageThreads.initiate(getMessagingArgs(getState()), { forceRefetch: true }));
  };

  await ask();
  await ask();
  dispatch(setHasPhiEnabled(false));
  const { data } = await ask();
  dispatch(setHasPhiEnabled(true));
  await ask();

  const calls = service.callsTo(`GET ${PATH}`);
  expect(calls.map(sinceOf)).toEqual([null, '2027-03-02T10:00:00.000Z', null, null]);
  expect(calls.map(({ headers }) => headers.get('phiEnabled'))).toEqual([
    ...['true', 'true', 'false', 'true'],
  ]);
  expect(Object.keys(data?.threads ?? {})).toEqual(['3']);
});

test('a message without a text is an empty one, and one that is missing is counted', async () => {
  const { dispatch } = begin({
    [`GET ${PATH}/7/messages`]: () => json([null, { ...message(1), Content: null }]),
  });
  const { messages } = messageApi.endpoints;
  const { data } = await dispatch(messages.initiate({ ...THREAD, phiEnabled: false }));
  expect(data).toEqual({ items: [message(1, '')], missing: 1 });
});

test('pages follow each other to the last, and then bring what has changed on any of them', async () => {
  const threadOf = (day: string) => (key: number) => ({
    ...thread(key, `2027-03-${day}T10:00:00.000Z`),
    IsArchived: false,
  });
  const stored = [4, 3, 2, 1].map(threadOf('01'));
  const { dispatch, getState, service } = begin(
    {
      [`GET ${PATH}/page`]: ({ url }) => {
        const since = url.searchParams.get('dateModifiedAfterUtc') ?? '';
        const end = Number(url.searchParams.get('pageNumber')) * 2;
        const found = stored.filter((one) => one.DateModifiedUtc > since);
        return json({ MessageThreads: found.slice(end - 2, end), Count: found.length });
      },
    },
    PAGES,
  );
  const args = getMessagingArgs(getState());
  const getList = () => getThreadList(getState(), args);
  const ask = () =>
    dispatch(threadApi.endpoints.messageThreads.initiate(args, { forceRefetch: true }));
  const pagesAsked = () =>
    service.callsTo(`GET ${PATH}/page`).map(({ url }) => url.searchParams.get('pageNumber'));

  await ask();
  expect(hasMoreThreads(getList())).toBe(true);
  await Promise.all([
    dispatch(fetchMessageThreadsPage(args)),
    dispatch(fetchMessageThreadsPage(args)),
  ]);
  expect(hasMoreThreads(getList())).toBe(false);
  expect(pagesAsked()).toEqual(['1', '2']);

  stored.pop();
  stored.unshift(...[6, 5].map(threadOf('02')));
  stored.push({ ...threadOf('02')(1), IsArchived: true });
  await ask();
  expect(Object.keys(getList()?.threads ?? {})).toHaveLength(6);
  expect(getList()?.threads[1]?.isArchived).toBe(true);
  expect(hasMoreThreads(getList())).toBe(false);
  expect(pagesAsked()).toEqual(['1', '2', '1', '2']);
});

function openChat(store: AppStore) {
  const screen = navigationSelectors.getCurrentNavRoute(store.getState());
  const { result, unmount } = renderHook(() => useConversation(7), {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <RouteKey value={screen?.key ?? ''}>{children}</RouteKey>
      </Provider>
    ),
  });
  const contents = () => result.current.messages.currentData?.items.map(({ Content }) => Content);
  return { contents, outgoing: () => result.current.outgoing, unmount };
}

/** With the first message on screen. */
async function beginWriting(
  post: () => Response | Promise<Response>,
  read: (stored: object[]) => Response | Promise<Response> = (stored) => json(stored),
) {
  const stored = [message(1)];
  const app = begin({
    [`GET ${PATH}/7/readReceipts`]: () => json([]),
    [`GET ${PATH}/7/messages`]: () => read(stored),
    [`POST ${PATH}/7/messages`]: post,
  });
  const chat = openChat(app.store);
  await waitFor(() => expect(chat.contents()).toEqual(['Hi']));
  return { ...app, ...chat, stored };
}

test('a message stands there at once, is sent once, and leaves what was typed since', async () => {
  const arrival = Promise.withResolvers<void>();
  const chat = await beginWriting(() =>
    arrival.promise.then(() => {
      chat.stored.push(message(2, ' Bed 4? '));
      return json(null);
    }),
  );
  const { dispatch, getState, service, outgoing, contents } = chat;
  const send = () => act(async () => void dispatch(createMessageReply(THREAD, ' Bed 4? ')));
  act(() => void dispatch(changeMessageDraft(THREAD, ' Bed 4? ')));
  await send();
  await send();
  expect(outgoing()).toMatchObject([{ state: 'sending', content: ' Bed 4? ' }]);
  expect(getMessageDraft(getState(), THREAD)).toBe('');
  act(() => void dispatch(changeMessageDraft(THREAD, 'And')));

  arrival.resolve();
  await waitFor(() => expect(outgoing()).toEqual([]));
  expect(contents()).toEqual(['Hi', ' Bed 4? ']);
  expect(getMessageDraft(getState(), THREAD)).toBe('And');
  const calls = service.callsTo(`POST ${PATH}/7/messages`);
  expect(calls.map(({ body }) => JSON.parse(body))).toEqual([{ Content: ' Bed 4? ' }]);
});

test.each<[string, () => Response, string]>([
  ['that was refused', () => json({ Message: 'No' }, 400), 'refused'],
  ['that only a gateway has taken', () => json({}), 'unknown'],
])('a message %s stays for another try', async (_, answer, state) => {
  const answers = [answer];
  const chat = await beginWriting(() => {
    const failure = answers.shift();
    if (!failure) chat.stored.push(message(2, 'Now'));
    return failure?.() ?? json(null);
  });
  const { dispatch, service, outgoing, contents } = chat;
  await act(() => dispatch(createMessageReply(THREAD, 'Now')));
  await waitFor(() => expect(outgoing()).toMatchObject([{ state, reason: expect.any(String) }]));
  const again = () => dispatch(sendMessageAgain(THREAD, outgoing()[0]?.id ?? ''));
  await act(() => Promise.all([again(), again()]));
  await waitFor(() => expect(outgoing()).toEqual([]));
  expect(contents()).toEqual(['Hi', 'Now']);
  expect(service.callsTo(`POST ${PATH}/7/messages`)).toHaveLength(2);
});

test('a message that got no answer is only looked for, until it has had time enough to arrive', async () => {
  const chat = await beginWriting(() => json('', 504));
  const { dispatch, service, outgoing } = chat;
  const posts = () => service.callsTo(`POST ${PATH}/7/messages`).length;
  await act(() => dispatch(createMessageReply(THREAD, 'Now')));
  const again = () => act(() => dispatch(sendMessageAgain(THREAD, outgoing()[0]?.id ?? '')));
  await again();
  expect([outgoing()[0]?.state, posts()]).toEqual(['unknown', 1]);
  const inAMinute = Date.now() + 60_000;
  const now = jest.spyOn(Date, 'now').mockReturnValue(inAMinute);
  await again();
  now.mockRestore();
  expect([outgoing()[0]?.state, posts()]).toEqual(['unknown', 2]);
});

test('a message whose answer was lost is not sent twice', async () => {
  const chat = await beginWriting(() => {
    chat.stored.push(message(2, 'Now'));
    return json('', 504);
  });
  await act(() => chat.dispatch(createMessageReply(THREAD, 'Now')));
  await waitFor(() => expect(chat.outgoing()).toEqual([]));
  expect(chat.service.callsTo(`POST ${PATH}/7/messages`)).toHaveLength(1);
});

test('of two messages with the same text, the one that arrived doesn’t stand for the other', async () => {
  const chat = await beginWriting(() => {
    const isFirst = chat.service.callsTo(`POST ${PATH}/7/messages`).length === 1;
    if (!isFirst) chat.stored.push(message(2, 'Yes'));
    return isFirst ? json('', 504) : json(null);
  });
  const write = () => act(() => chat.dispatch(createMessageReply(THREAD, 'Yes')));
  await write();
  await write();
  await waitFor(() => expect(chat.contents()).toEqual(['Hi', 'Yes']));
  expect(chat.outgoing()).toMatchObject([{ state: 'unknown' }]);
});

test('the same text once more is found, too, if the chat had the first before its answer came', async () => {
  const answer = Promise.withResolvers<void>();
  const news = Promise.withResolvers<void>();
  let isNewsHeld = false;
  const chat = await beginWriting(
    async () => {
      chat.stored.push(message(chat.stored.length + 1, 'Yes'));
      await answer.promise;
      return json(null);
    },
    async (stored) => {
      if (isNewsHeld) await news.promise;
      return json(stored);
    },
  );
  const write = () => act(async () => void chat.dispatch(createMessageReply(THREAD, 'Yes')));
  await write();
  act(() => tellHubEvent({ hub: 'messagingHub', event: 'MessageChanged', payload: ['north', 7] }));
  await waitFor(() => expect(chat.contents()).toEqual(['Hi', 'Yes']));
  isNewsHeld = true;
  await act(async () => answer.resolve());
  await write();
  news.resolve();
  await waitFor(() => expect(chat.contents()).toEqual(['Hi', 'Yes', 'Yes']));
  await waitFor(() => expect(getOutgoingMessages(chat.getState(), THREAD)).toEqual([]));
});

test.each([
  { gap: 'a new one', before: 0, state: 'unknown' },
  { gap: 'one from before', before: 1, state: 'refused' },
])('a message may be the one that can’t be shown: $gap leaves it $state', async (one) => {
  let missing = one.before;
  const chat = await beginWriting(
    () => {
      missing = 1;
      return json('', 500);
    },
    (stored) => json([...Array(missing).fill(null), ...stored]),
  );
  await act(() => chat.dispatch(createMessageReply(THREAD, 'Now')));
  expect(chat.outgoing()).toMatchObject([{ state: one.state }]);
});

test.each([
  { when: 'it turns up', isTriedAgain: false },
  { when: 'another try finds it', isTriedAgain: true },
])('a message that nobody could tell of is no longer doubted once $when', async (one) => {
  let isReachable = true;
  const chat = await beginWriting(
    () => {
      isReachable = false;
      chat.stored.push(message(2, 'Now'));
      return json('', 504);
    },
    (stored) => (isReachable ? json(stored) : json('', 503)),
  );
  await act(() => chat.dispatch(createMessageReply(THREAD, 'Now')));
  expect(chat.outgoing()).toMatchObject([{ state: 'unknown' }]);
  await act(() => chat.dispatch(sendMessageAgain(THREAD, chat.outgoing()[0]?.id ?? '')));
  expect(chat.outgoing()).toMatchObject([{ state: 'unknown' }]);
  expect(chat.service.callsTo(`POST ${PATH}/7/messages`)).toHaveLength(1);

  isReachable = true;
  if (one.isTriedAgain) {
    await act(() => chat.dispatch(sendMessageAgain(THREAD, chat.outgoing()[0]?.id ?? '')));
  }
  act(() => tellHubEvent({ hub: 'messagingHub', event: 'MessageChanged', payload: ['north', 7] }));
  await waitFor(() => expect(chat.outgoing()).toEqual([]));
  expect(getStuckState(chat.getState(), THREAD)).toBeUndefined();
  expect(chat.contents()).toEqual(['Hi', 'Now']);
  expect(chat.service.callsTo(`POST ${PATH}/7/messages`)).toHaveLength(1);
});

test('what others wrote into an open conversation leaves the badge once it was read', async () => {
  const stored = [message(1)];
  const { store, service } = begin({
    [`GET ${PATH}/7/readReceipts`]: () => json([]),
    [`GET ${PATH}/7/messages`]: () => json(stored),
  });
  const { contents } = openChat(store);
  await waitFor(() => expect(contents()).toEqual(['Hi']));
  const callsAfter = async (...news: ReturnType<typeof message>[]) => {
    stored.push(...news);
    act(() =>
      tellHubEvent({ hub: 'messagingHub', event: 'MessageChanged', payload: ['north', 7] }),
    );
    await waitFor(() => expect(contents()).toHaveLength(stored.length));
    return service.callsTo('GET /badgeCounts').length;
  };
  expect(await callsAfter(message(2, 'Own'))).toBe(0);
  expect(await callsAfter(message(3, 'Yes', 'ada'), message(4, 'Fine'))).toBe(1);
});

test.each([
  { hub: 'realTimeHub', event: 'BadgeCountsChanged', payload: ['north', 'own'] },
  { hub: 'messagingHub', event: 'MessageChanged', payload: ['north', 7] },
])(
  'a chat whose questions are told as $event asks less and less, until something is new',
  async (news) => {
    jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] });
    const stored = [message(1)];
    const { store, service } = begin({
      [`GET ${PATH}/7/readReceipts`]: () => json([]),
      [`GET ${PATH}/7/messages`]: () => {
        setTimeout(() => tellHubEvent(news));
        return json(stored);
      },
    });
    const { contents, unmount } = openChat(store);
    const questionsIn = async (seconds: number) => {
      const before = service.callsTo(`GET ${PATH}/7/messages`).length;
      await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
      return service.callsTo(`GET ${PATH}/7/messages`).length - before;
    };
    expect(await questionsIn(10)).toBeLessThan(7);
    expect(await questionsIn(60)).toBeLessThan(8);
    stored.push(message(2, 'Yes', 'ada'));
    await questionsIn(10);
    expect(contents()).toEqual(['Hi', 'Yes']);
    expect(await questionsIn(4)).toBeGreaterThan(0);
    unmount();
    jest.useRealTimers();
  },
);

test.each([200, 500])('a chat first asks what was read (%i), and hears of news', async (status) => {
  const stored = [message(1)];
  const { store, service } = begin({
    [`GET ${PATH}/7/readReceipts`]: () => json([], status),
    [`GET ${PATH}/7/messages`]: () => json(stored),
  });
  const { contents } = openChat(store);
  await waitFor(() => expect(contents()).toEqual(['Hi']));
  const routes = service.routes().filter((route) => route.includes(PATH));
  expect(routes).toEqual([`GET ${PATH}/7/readReceipts`, `GET ${PATH}/7/messages`]);

  stored.push(message(2, 'Yes'));
  const tell = (key: number) =>
    tellHubEvent({ hub: 'messagingHub', event: 'MessageChanged', payload: ['north', key] });
  act(() => tell(8));
  act(() => tell(7));
  await waitFor(() => expect(contents()).toEqual(['Hi', 'Yes']));
  expect(service.callsTo(`GET ${PATH}/7/messages`)).toHaveLength(2);

  // What nobody sees must not count as read.
  await act(() => store.dispatch(reset('EnhancedSecurityInfoEntry', { key: null })));
  act(() => tell(7));
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(service.callsTo(`GET ${PATH}/7/messages`)).toHaveLength(2);
});

test.each([
  ['a minute ago', '10:01', '2027-03-01T10:00:01.000Z', 14],
  ['hours ago', '14:00', '2027-03-01T10:00:03.000Z', 0],
])('the scan of a file that was sent %s is followed for little', async (_, now, since, looks) => {
  jest.useFakeTimers({
    doNotFake: ['queueMicrotask', 'nextTick'],
    now: new Date(`2027-03-01T${now}:00Z`),
  });
  const scanned = { UploadedAttachmentKey: 'file', UploadedAttachmentVirusScanningStatus: 0 };
  const { store, service } = begin({
    [`GET ${PATH}/7/readReceipts`]: () => json([]),
    [`GET ${PATH}/7/messages`]: () => json([message(1), { ...message(2), ...scanned }, message(3)]),
  });
  const { unmount } = openChat(store);
  const anHourLater = () => act(() => jest.advanceTimersByTimeAsync(3_600_000));
  await anHourLater();
  const calls = service.callsTo(`GET ${PATH}/7/messages`);
  expect(calls).toHaveLength(1 + looks);

  act(() => tellHubEvent({ hub: 'messagingHub', event: 'MessageChanged', payload: ['north', 7] }));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(service.callsTo(`GET ${PATH}/7/messages`).slice(0, 2).map(sinceOf)).toEqual([null, since]);
  unmount();
  jest.useRealTimers();
});

test.each([
  { news: 'nothing has changed', change: undefined, posts: 1 },
  { news: 'the words have changed', change: { content: 'Bed 5' }, posts: 0 },
])('a message is sent $posts times if $news while its file is asked about', async (is) => {
  const { dispatch, service } = begin({});
  const name = 'north';
  const recipients = [{ key: 'ada', name: 'Ada', contactType: ContactType.User }];
  const file = { name: 'list.pdf', uploadedAttachmentKey: 'key' } as FileAttachment;
  dispatch(changeNewMessage(name, { recipients, file, content: 'Bed 4' }));
  const ask = async () => {
    if (is.change) dispatch(changeNewMessage(name, is.change));
    return true;
  };
  await dispatch(sendNewMessage({ companyKey: 'north', name, recipients, routeKey: '', ask }));
  expect(service.callsTo('POST /messaging/north/messages/create')).toHaveLength(is.posts);
});

test('a new message whose answer was lost is looked for before it is sent again', async () => {
  const fromAda = (PreviewText: string) => ({
    ...thread(4),
    PreviewText,
    HasUnreadMessages: true,
    UserRecipients: [{ Key: 'ada', Name: 'Ada' }],
  });
  // The same words were sent before.
  const stored: object[] = [{ ...fromAda('Hi'), MessageThreadKey: 3, HasUnreadMessages: false }];
  let isReachable = true;
  const { dispatch, getState, service } = begin({
    [`GET ${PATH}`]: () => (isReachable ? json(stored) : json('', 500)),
    'POST /messaging/north/messages/create': () => {
      isReachable = false;
      stored.push(fromAda('Hi'), {
        ...fromAda('Hi'),
        MessageThreadKey: 5,
        HasUnreadMessages: false,
      });
      return json('', 504);
    },
  });
  await dispatch(threadApi.endpoints.messageThreads.initiate(getMessagingArgs(getState())));
  const toAda = { userKeys: ['ada'], groupKeys: [], staffTagKeys: [] };
  const send = (content: string, earlier?: UnansweredMessage, sendAsEmail = false) =>
    dispatch(createMessage('north', { ...toAda, content, sendAsEmail }, earlier));
  const posts = () => service.callsTo('POST /messaging/north/messages/create');

  const first = await send('Hi', undefined, true);
  const unanswered = 'unanswered' in first ? first.unanswered : undefined;
  expect(await send('Hi', unanswered)).toMatchObject({ end: 'unknown' });
  isReachable = true;
  expect(await send('Hi', unanswered)).toMatchObject({ answer: { MessageThreadKey: 5 } });
  expect(posts()).toHaveLength(1);
  await send('Another', unanswered);
  expect(posts()).toHaveLength(2);
});

test.each([
  { name: 'nobody has looked at the threads before', isSeen: false, PreviewText: 'Hi' },
  { name: 'there is a new one with other words', isSeen: true, PreviewText: 'Is it you?' },
  { name: 'there is one that can’t be shown', isSeen: true, PreviewText: undefined },
])('a new message without an answer may have arrived where $name', async (one) => {
  const stored: (object | null)[] = [];
  const UserRecipients = [{ Key: 'ada', Name: 'Ada' }];
  const { dispatch, getState } = begin({
    [`GET ${PATH}`]: () => json(stored),
    'POST /messaging/north/messages/create': () => {
      const { PreviewText } = one;
      stored.push(PreviewText ? { ...thread(4), PreviewText, UserRecipients } : null);
      return json('', 500);
    },
  });
  const { messageThreads } = threadApi.endpoints;
  if (one.isSeen) await dispatch(messageThreads.initiate(getMessagingArgs(getState())));
  const toAda = { userKeys: ['ada'], groupKeys: [], staffTagKeys: [], sendAsEmail: false };
  const outcome = await dispatch(createMessage('north', { ...toAda, content: 'Hi' }));
  expect(outcome).toMatchObject({ end: 'unknown' });
});

test('an older conversation that no page has shown yet is not taken for a new message', async () => {
  const toAda = (key: number, DateLastMessageSentUtc: string) => ({
    ...thread(key),
    PreviewText: 'Hi',
    DateLastMessageSentUtc,
    UserRecipients: [{ Key: 'ada', Name: 'Ada' }],
  });
  const latest = toAda(4, '2027-03-02T10:00:00Z');
  const { dispatch, getState } = begin(
    {
      [`GET ${PATH}/page`]: () => json({ MessageThreads: [latest], Count: 2 }),
      [`GET ${PATH}`]: () => json([latest, toAda(9, '2027-02-01T10:00:00Z')]),
      'POST /messaging/north/messages/create': () => json('', 504),
    },
    PAGES,
  );
  await dispatch(threadApi.endpoints.messageThreads.initiate(getMessagingArgs(getState())));
  const message = { userKeys: ['ada'], groupKeys: [], staffTagKeys: [], sendAsEmail: false };
  const outcome = await dispatch(createMessage('north', { ...message, content: 'Hi' }));
  expect(outcome).toMatchObject({ end: 'unknown' });
});

test('a new message whose answer was lost is known by its author where words are hidden', async () => {
  const stored: object[] = [];
  const UserRecipients = [{ Key: 'ada', Name: 'Ada' }];
  const { dispatch, getState, service } = begin(
    {
      [`GET ${PATH}`]: () => json(stored),
      [`GET ${PATH}/4/messages`]: () => json([message(1, '******')]),
      'POST /messaging/north/messages/create': () => {
        stored.push({ ...thread(4), PreviewText: '******', UserRecipients });
        return json('', 504);
      },
    },
    ENHANCED_SECURITY,
  );
  dispatch(setHasPhiEnabled(false));
  await dispatch(threadApi.endpoints.messageThreads.initiate(getMessagingArgs(getState())));
  const toAda = { userKeys: ['ada'], groupKeys: [], staffTagKeys: [], sendAsEmail: false };
  const outcome = await dispatch(createMessage('north', { ...toAda, content: 'Hi' }));
  expect(outcome).toMatchObject({ end: 'done', answer: { MessageThreadKey: 4 } });
  // Nobody has read what they were not shown.
  const asked = service.callsTo(`GET ${PATH}/4/messages`);
  expect(asked.map(({ headers }) => headers.get('phiEnabled'))).toEqual(['false']);
});

test('what is written in one company goes there, whichever is open by then', async () => {
  const { dispatch, service } = begin({});
  dispatch(selectMyCompany({ CompanyKey: 'south' }));
  const toAda = { userKeys: ['ada'], groupKeys: [], staffTagKeys: [], sendAsEmail: false };
  await dispatch(createMessage('north', { ...toAda, content: 'Hi' }));
  await dispatch(createMessageReply(THREAD, 'Now'));
  const sent = service.calls.filter(({ route }) => route.startsWith('POST /messaging'));
  expect(sent.map(({ headers }) => headers.get(CompanyHeaderName))).toEqual(['north', 'north']);
});

test('a file that is sent leaves the text, and a text leaves the file', async () => {
  const { dispatch, getState } = begin({});
  const file = { name: 'plan.pdf', uploadedAttachmentKey: 'up' } as FileAttachment;
  dispatch(changeMessageDraft(THREAD, 'See bed 4'));
  await dispatch(setFileAsAttached(THREAD, file));
  expect(getMessageDraft(getState(), THREAD)).toBe('See bed 4');

  dispatch(changeMessageFile(THREAD, file));
  await dispatch(createMessageReply(THREAD, 'See bed 4'));
  expect(getMessageDraft(getState(), THREAD)).toBe('');
  expect(getMessageFile(getState(), THREAD)).toEqual(file);
});
