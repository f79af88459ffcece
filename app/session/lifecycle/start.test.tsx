import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { ModalManager } from 'app/kit';
import { getAccessToken, navigateToLogout } from 'app/session/auth';
import {
  ANNS_TOKENS,
  forgetPhone,
  HIDES_IN_PLACE,
  leaveApp,
  losePatienceSoon,
  press,
  returnToApp,
  routeOf,
  silence,
  startApp,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import { handleOIDCLoginComplete } from './enterApp';

afterEach(async () => {
  jest.restoreAllMocks();
  window.history.replaceState(null, '', '/');
  await forgetPhone();
});

const PING = 'GET /appinfo/ping';

test('a start asks for everything at once that needs no other answer', async () => {
  const held: Record<string, PromiseWithResolvers<Response>> = {};
  const hold = (route: string) => {
    held[route] = Promise.withResolvers<Response>();
    return { [route]: () => held[route]?.promise as Promise<Response> };
  };
  const { network } = await startApp({
    answers: { ...hold('GET /features'), ...hold('GET /user/getMobileUserInfo') },
  });
  const routes = () => network.routes().filter((route) => route !== PING);
  expect(routes()).toEqual(['GET /features']);

  held['GET /features']?.resolve(json([]));
  await waitFor(() =>
    expect(routes().slice(1).sort()).toEqual([
      'GET /appInfo/version',
      'GET /company/assigned',
      'GET /user/getMobileUserInfo',
    ]),
  );
  held['GET /user/getMobileUserInfo']?.resolve(json({ userKey: 'ann', isEnhancedSecurity: false }));
  await screen.findByRole('button', { name: 'North Hospital' });
  await waitFor(() => expect(routes().slice(4)).toEqual(['POST /device']));
});

test('nobody signed in: the sign-in screen, without a call for a session', async () => {
  const { network } = await startApp({ isSignedIn: false });
  await screen.findByRole('button', { name: 'Log In' });
  expect(network.routes().filter((route) => route !== PING)).toEqual([
    'GET /features',
    'GET /appInfo/version',
  ]);
});

describe('a start for which the service', () => {
  const SERVICE = {
    'GET /features': () => json([]),
    'GET /user/getMobileUserInfo': () => json({ userKey: 'ann', isEnhancedSecurity: false }),
    'GET /company/assigned': () => json({ items: [{ companyKey: 'north', name: 'North' }] }),
    'GET /navigation': () => json({ isScheduledUser: true }),
    'GET /company': () => json([{ CompanyKey: 'north', Name: 'North' }]),
  };
  const page = () => new Response('<html>Back soon</html>');

  test.each<{
    problem: string;
    route: keyof typeof SERVICE;
    answer: () => Response | Promise<Response>;
    link?: string;
  }>([
    { problem: 'is silent', route: 'GET /features', answer: silence },
    { problem: 'is silent', route: 'GET /user/getMobileUserInfo', answer: silence },
    { problem: 'is silent', route: 'GET /company/assigned', answer: silence },
    { problem: 'is silent', route: 'GET /navigation', answer: silence },
    {
      problem: 'is silent',
      route: 'GET /company',
      answer: silence,
      link: '/UniversalLinks/Company/north/Dashboard',
    },
    { problem: 'has some page', route: 'GET /features', answer: page },
    {
      problem: 'has an empty record',
      route: 'GET /user/getMobileUserInfo',
      answer: () => json({}),
    },
    { problem: 'has an empty record', route: 'GET /company/assigned', answer: () => json({}) },
    { problem: 'has nothing', route: 'GET /navigation', answer: () => json(null) },
  ])('$problem at "$route" can be tried again', async ({ route, answer, link = '/' }) => {
    window.history.replaceState(null, '', link);
    losePatienceSoon();
    let isBack = false;
    const { store } = await startApp({
      answers: { ...SERVICE, [route]: () => (isBack ? SERVICE[route] : answer)() },
    });
    const [tryAgain] = await screen.findAllByText('Retry');
    isBack = true;
    fireEvent.click(tryAgain as HTMLElement);
    await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));
  });
});

test('another try for the feature switches that gets no answer can be given up for the next', async () => {
  losePatienceSoon();
  const answers = { refused: () => json({}, 502), none: silence, given: () => json([]) };
  let service: keyof typeof answers = 'refused';
  const { network } = await startApp({
    isSignedIn: false,
    answers: { 'GET /features': () => answers[service]() },
  });
  const notice = await screen.findByLabelText('Dozara Is Not Available');
  const retry = () => within(notice).getByRole('button');
  // The first report of the network brings a try of its own.
  await waitFor(() => expect(network.callsTo('GET /features')).toHaveLength(2));

  service = 'none';
  fireEvent.click(retry());
  await waitFor(() => expect(retry().ariaBusy).toBe('true'));
  await waitFor(() => expect(retry().ariaBusy).toBe('false'));
  service = 'given';
  fireEvent.click(retry());
  await screen.findByRole('button', { name: 'Log In' });
});

test('a start that the phone cut off while the app was away goes on by itself', async () => {
  const cutOff = Promise.withResolvers<Response>();
  const answers = [cutOff.promise];
  await startApp({
    isSignedIn: false,
    answers: { 'GET /features': () => answers.shift() ?? json([]) },
  });
  await leaveApp();
  await returnToApp();
  cutOff.reject(new TypeError('The network connection was lost'));
  await screen.findByRole('button', { name: 'Log In' });
});

test('whoever signs out no longer waits for the company that they had chosen', async () => {
  await startApp({ answers: { 'GET /user/staff': silence } });
  losePatienceSoon();
  fireEvent.click(await screen.findByRole('button', { name: 'North Hospital' }));
  await screen.findByText('Retry');
  await press('Sign Out');
  await screen.findByRole('button', { name: 'Log In' });
  expect(screen.queryByText('Retry')).toBeNull();
});

test('a start that fails keeps the session and can be tried again', async () => {
  const answers = [json({}, 502), json({}, 502)];
  const { store, network } = await startApp({
    answers: {
      'GET /user/getMobileUserInfo': () =>
        answers.shift() ?? json({ userKey: 'ann', isEnhancedSecurity: false }),
    },
  });
  await screen.findByText(/went wrong at Dozara/);

  // Nobody is there to answer.
  await act(async () => ModalManager.dismissAll());
  await waitFor(() => expect(network.callsTo('GET /user/getMobileUserInfo')).toHaveLength(2));
  await waitFor(() => expect(screen.getAllByRole('alertdialog')).toHaveLength(1));
  await screen.findByText(/went wrong at Dozara/);
  expect(getAccessToken(store.getState())).toBeTruthy();

  await press('Retry');
  await screen.findByText('Select a Company');
});

test('a session that the service has ended leads to the sign-in, with a word about it', async () => {
  const { store } = await startApp({
    answers: {
      'GET /user/getMobileUserInfo': () => json({}, 401),
      'POST /token': () => json({ error: 'invalid_grant' }, 400),
    },
  });
  await screen.findByText('Your session has expired. Please log in again.');
  await press('Ok');
  await waitFor(() => expect(routeOf(store)).toBe('OIDCLogin'));
  expect(getAccessToken(store.getState())).toBeUndefined();
});

test('whoever has nothing but a refresh token waits for new tokens, and may try again', async () => {
  localStorage.setItem('@Dozara:RefreshToken', 'refresh-1');
  const { accessToken: access_token, refreshToken: refresh_token } = ANNS_TOKENS;
  let isProviderBack = false;
  const { store } = await startApp({
    isSignedIn: false,
    answers: {
      'POST /token': () => (isProviderBack ? json({ access_token, refresh_token }) : json({}, 502)),
      'GET /user/getMobileUserInfo': ({ headers }) =>
        headers.has('authorization')
          ? json({ userKey: 'ann', isEnhancedSecurity: false })
          : json({}, 401),
    },
  });
  await screen.findByText(/can't reach Dozara/);
  isProviderBack = true;
  // Who reads that first is no quicker.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  await press('Retry');
  await screen.findByText('Select a Company');
  expect(getAccessToken(store.getState())).toBe(access_token);
});

test('whoever signs in after a sign-out without a connection gets the feature switches first', async () => {
  const answers = [() => json([]), () => Promise.reject(new TypeError('dropped'))];
  const switches = [{ FeatureKey: HIDES_IN_PLACE, IsEnabled: true }];
  const { store } = await startApp({
    answers: { 'GET /features': () => answers.shift()?.() ?? json(switches) },
  });
  await screen.findByText('Select a Company');
  await act(() => store.dispatch(navigateToLogout()));
  await screen.findByRole('button', { name: 'Log In' });

  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: ANNS_TOKENS });
  await act(() => store.dispatch(handleOIDCLoginComplete()));
  await screen.findByText('Select a Company');
  expect(isFeatureEnabled(store.getState(), HIDES_IN_PLACE)).toBe(true);
});
