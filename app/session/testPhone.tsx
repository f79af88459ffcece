/*
 * Runs the whole app in a test, with a network that answers as for a nurse of two companies.
 * `startApp` sets up the answers, the store and the view in that order; `signInOnPhone` and
 * `openMainScreen` build on it and lead to a later point. The rest plays the person and the phone:
 * typing, leaving the app, a full disk, a silent service. `flush` belongs to the store built last,
 * and `forgetPhone` needs it after a test to leave nothing behind.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { forgetWaits } from 'app/foundation/patience';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { DozaraToast } from 'app/kit';
import { App } from 'app/root/App';
import { type AppStore, configureStore } from 'app/root/store';
import { type SecurityInfo, ServerAuthType } from 'app/session/auth';
import { handleOIDCLoginComplete } from 'app/session/lifecycle';
import { loadAllScreens } from 'app/session/navigation/screens';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, json, makeToken } from 'app/session/testSupport';

// Importing this module is enough to register the hook. Loading all the screens may take up to
// five minutes.
beforeAll(loadAllScreens, 300_000);

/** Somebody who must prove who they are, and has a PIN to do it with. */
export const LOCKED: SecurityInfo = {
  IsEnhancedSecurity: true,
  IsPinCreated: true,
  MobileAuthorizationType: ServerAuthType.PIN,
};
const FREE: SecurityInfo = {
  IsEnhancedSecurity: false,
  IsPinCreated: false,
  MobileAuthorizationType: ServerAuthType.NONE,
};

/**
 * With this switch on, `openMainScreen` expects no PIN to be asked for at the start.
 */
export const HIDES_IN_PLACE = FeatureKey.EnhancedMobileSecurityUpdates;

const COMPANIES = [
  { companyKey: 'north', name: 'North Hospital', isAccessible: true },
  { companyKey: 'south', name: 'South Hospital', isAccessible: true },
];

export interface Phone {
  security?: SecurityInfo;
  /** The feature switches that are on. */
  switches?: number[];
  /**
   * Laid over the usual answers: the same route replaces one, a new route is added.
   */
  answers?: Parameters<typeof answerCalls>[0];
}

/** Answers as the service does for a nurse of two companies. */
export function answerNurse({ security = FREE, switches = [], answers }: Phone) {
  const olderCompanies = COMPANIES.map(({ companyKey, name, isAccessible }) => ({
    CompanyKey: companyKey,
    Name: name,
    IsAccessible: isAccessible,
  }));
  return answerCalls({
    'GET /features': () => json(switches.map((FeatureKey) => ({ FeatureKey, IsEnabled: true }))),
    'GET /appInfo/version': () => json({ IsUpToDate: true }),
    'GET /user/getMobileUserInfo': () =>
      json({
        userKey: 'ann',
        isEnhancedSecurity: security.IsEnhancedSecurity,
        isPinCreated: security.IsPinCreated,
        mobileAuthorizationType: security.MobileAuthorizationType,
      }),
    'GET /company/assigned': () => json({ items: COMPANIES }),
    'GET /company': () => json(olderCompanies),
    'GET /navigation': () =>
      json({ isScheduledUser: true, isSwapMarketEnabled: true, isRequestEnabled: true }),
    'POST /user/pin/authenticate': ({ body }) => json(body.includes('1234')),
    ...answers,
  });
}

let flush = async () => {};

/** Draws the whole app on a phone whose owner signed in some time ago. */
export async function startApp({ isSignedIn = true, ...phone }: Phone & { isSignedIn?: boolean }) {
  const network = answerNurse(phone);
  const { store, persistor } = configureStore();
  flush = persistor.flush;
  // The saved state has to be back before the sign-in, or it could overwrite the tokens.
  await persistor.restored;
  if (isSignedIn) store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: ANNS_TOKENS });
  const view = await act(async () => render(<App store={store} persistor={persistor} />));
  return { store, network, view };
}

export const ANNS_TOKENS = {
  idToken: makeToken({ sub: 'ann', minutesLeft: 60 }),
  accessToken: makeToken({ sub: 'ann', minutesLeft: 60 }),
  refreshToken: 'refresh-1',
};

/** On the phone of somebody who signs in now. */
export async function signInOnPhone(phone: Phone) {
  const app = await startApp({ ...phone, isSignedIn: false });
  // The button shows that the app has started with nobody signed in; only then do the tokens
  // arrive and the login is completed.
  await screen.findByRole('button', { name: 'Log In' });
  app.store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: ANNS_TOKENS });
  await act(async () => void app.store.dispatch(handleOIDCLoginComplete()));
  return app;
}

/** As `startApp`, and on to the main screen of the first company. */
export async function openMainScreen(phone: Phone) {
  const app = await startApp(phone);
  if (phone.security?.IsEnhancedSecurity && !phone.switches?.includes(HIDES_IN_PLACE)) {
    await screen.findByText('Enter PIN');
    await typePin('1234');
  }
  await userEvent.click(await screen.findByText('North Hospital'));
  await waitFor(() => expect(routeOf(app.store)).toBe('HomeHome'));
  // Forgets the calls made on the way here, so a test counts from the main screen on.
  app.network.calls.length = 0;
  return app;
}

/** What the phone kept, and still says, belongs to the test that made it. */
export async function forgetPhone() {
  DozaraToast.closeAll();
  forgetWaits();
  // Flushed before clearing, as a write that comes later would bring the state into the next test.
  await flush();
  localStorage.clear();
}

/**
 * Never settles, for a service that takes a call and doesn't answer.
 */
export const silence = () => new Promise<Response>(() => {});

/** After a tenth of a second in place of five. */
export function losePatienceSoon() {
  // Keeps the real function from before the spy; calling the global one inside the mock would call
  // the mock again without end. Just a wait of exactly 5000 ms is shortened, to 100.
  const { setTimeout } = globalThis;
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation((run, ms) => setTimeout(run, ms === 5000 ? 100 : ms));
}

export const fillDisk = () =>
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('The disk is full');
  });

export async function leaveApp() {
  await setVisibility('hidden');
}

export async function returnToApp() {
  await setVisibility('visible');
}

async function setVisibility(state: DocumentVisibilityState) {
  // The state has to change before the event, because a listener that reads it would still find
  // the old one.
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
}

/** A phone shows no keyboard before the pad takes digits. */
export const keyboard = () => waitFor(() => expect(document.activeElement?.tagName).toBe('INPUT'));

export async function typePin(pin: string) {
  // Digits typed before the input has the focus would be lost.
  await keyboard();
  await userEvent.keyboard(pin);
}

export const routeOf = (store: AppStore) =>
  navigationSelectors.getCurrentRouteName(store.getState());
/**
 * Throws if the label isn't there yet or is there twice, so wait for it first.
 */
export const press = (label: string) => userEvent.click(screen.getByText(label));
