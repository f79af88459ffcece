/*
 * Lets calls fail in an app with a real store and its global dialogs, and checks what the person
 * gets to read. Queries and mutations go through the store, while older calls go through `Api` and
 * end in `handleUnhandledRejection`. Both must lead to one dialog at most and leave the screen
 * where it was. The last test covers the exception, a 403 for the navigation, which signs the
 * person out.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { handleUnhandledRejection } from 'app/foundation/errors';
import { ModalContainer } from 'app/kit';
import { PhoneEvents } from 'app/root/PhoneEvents';
import { type AppStore, configureStore } from 'app/root/store';
import { navigationApi } from 'app/session/navItems';
import { reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, json, makeToken, NO_NOTCH } from 'app/session/testSupport';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { Api } from './Api';

const { question, toldQuestion, change, repeatableChange } = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    question: build.query<unknown, void>({
      // All the endpoints call the same path, so that only their `extraOptions` and their kind
      // make a difference to what is told.
      query: () => '/thing',
      extraOptions: { expects: ['items'] },
    }),
    toldQuestion: build.query<unknown, void>({
      query: () => '/thing',
      extraOptions: { failureToldBy: 'caller' },
    }),
    change: build.mutation<unknown, void>({ query: () => ({ url: '/thing', method: 'POST' }) }),
    repeatableChange: build.mutation<unknown, void>({
      query: () => ({ url: '/thing', method: 'POST' }),
      extraOptions: { isRepeatable: true },
    }),
  }),
}).endpoints;

async function openApp() {
  const { store } = configureStore();
  const accessToken = makeToken({ minutesLeft: 60 });
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken, refreshToken: 'one' } });
  // The table expects this route to be unchanged after a failure, and the last test expects it to
  // give way to `Logout`.
  await store.dispatch(reset('RequestHome', { key: null }));
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={NO_NOTCH}>
        <PhoneEvents />
        <ModalContainer isGlobal />
      </SafeAreaProvider>
    </Provider>,
  );
  return store;
}

type Send = (store: AppStore) => Promise<unknown>;

/** Nobody catches these calls: what the app itself does then is told here. */
const uncaught =
  (call: () => Promise<unknown>): Send =>
  () =>
    call().catch((reason) => handleUnhandledRejection(1, reason));

/**
 * A dispatched endpoint resolves even when it fails, as long as nobody calls `unwrap`. So these
 * two need no `uncaught`, and their failures are told by way of the store. The older calls reject
 * instead.
 */
const query: Send = (store) => store.dispatch(question.initiate());
const mutation: Send = (store) => store.dispatch(change.initiate());
const olderQuestion = uncaught(() => Api._getJson('thing'));
const olderChange = uncaught(() => Api._postJson('thing'));

/**
 * The body is `{}` whatever the code. With 200 that still fails for `question`, which expects
 * `items`: the answer is a record, but lacks the field.
 */
const status = (code: number) => () => json({}, code);
const dropped = () => Promise.reject(new TypeError('Failed to fetch'));
/**
 * Answers 200 with a page instead of JSON, as a guest network does. For a change this leaves open
 * whether the service ever got it, hence `MAY_BE_DONE`.
 */
const webPage = () => new Response('<!doctype html><title>Guest network</title>');
const refusal = () => json({ ModelState: { Date: ['Choose a day'], Note: ['Too long'] } }, 400);

const MAY_BE_DONE = /may have gone through/;
const UNREACHABLE = /can't reach Dozara/;

// The last column holds the words of the dialog, and undefined means that none may appear. A lost
// answer reads differently by kind: a change may have gone through, while a question or a
// repeatable change only couldn't reach the service.
test.each<[string, Send, () => Response | Promise<Response>, RegExp | undefined]>([
  ['a refused query', query, refusal, /Choose a day\s+Too long/],
  ['a query that broke the service', query, status(500), /Something went wrong at Dozara/],
  ['a query without rights', query, status(403), /don't have access/],
  ['a query to a busy service', query, status(502), undefined],
  ['a query answered without its fields', query, status(200), /Something went wrong at Dozara/],
  [
    'a query whose caller tells',
    (store) => store.dispatch(toldQuestion.initiate()),
    status(500),
    undefined,
  ],
  ['a change that came too late', mutation, status(409), /Somebody else changed this/],
  ['a change without an answer', mutation, dropped, MAY_BE_DONE],
  [
    'a change that may be repeated',
    (store) => store.dispatch(repeatableChange.initiate()),
    dropped,
    UNREACHABLE,
  ],
  ['an older change that was refused', olderChange, refusal, /Choose a day\s+Too long/],
  ['an older change without rights', olderChange, status(403), /don't have access/],
  ['an older change of something gone', olderChange, status(404), /no longer available/],
  ['an older change that came too late', olderChange, status(409), /Somebody else changed this/],
  ['an older change that broke the service', olderChange, status(500), /went wrong at Dozara/],
  ['an older change behind a silent gateway', olderChange, status(504), MAY_BE_DONE],
  ['an older change without an answer', olderChange, dropped, MAY_BE_DONE],
  ['an older change answered by a proxy', olderChange, webPage, MAY_BE_DONE],
  ['an older question without an answer', olderQuestion, dropped, UNREACHABLE],
  [
    'an older question given up by its caller',
    uncaught(() => Api._getJson('thing', null, { signal: AbortSignal.abort() })),
    status(200),
    undefined,
  ],
])('%s is told once, and the screen stays', async (_name, send, answer, words) => {
  const store = await openApp();
  answerCalls({ 'GET /thing': answer, 'POST /thing': answer });

  // Sends twice at once, as a double press would. Mutations fail twice then and still may open
  // only one dialog. Two equal queries share a cache entry, and with it one request.
  await act(() => Promise.all([send(store), send(store)]));

  if (words) {
    expect(await screen.findAllByText(words)).toHaveLength(1);
    await userEvent.click(screen.getByText('OK'));
  }
  // A second dialog that had waited behind the first would show up after the press on OK. Rows
  // without words check here that none came at all.
  await waitFor(() => expect(screen.queryByRole('alertdialog')).toBeNull());
  expect(navigationSelectors.getCurrentRouteName(store.getState())).toBe('RequestHome');
});

test('who may not use the company is signed out and told so once', async () => {
  const store = await openApp();
  // 403 is also among the statuses that get a general alert for queries. Counting the titles below
  // makes sure that none stands beside the one that `refuseCompany` shows.
  answerCalls({ 'GET /navigation': () => json({}, 403) });

  await act(() =>
    store.dispatch(
      navigationApi.endpoints.navigationFetchNavigation.initiate({ companyKey: 'company-1' }),
    ),
  );

  expect(await screen.findByText(/Please Contact your administrator/)).toBeTruthy();
  expect(screen.getAllByText(/^API Error/)).toHaveLength(1);
  await waitFor(() =>
    expect(navigationSelectors.getCurrentRouteName(store.getState())).toBe('Logout'),
  );
});
