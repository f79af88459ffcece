import { act, screen, waitFor } from '@testing-library/react';
import { configureStore } from 'app/root/store';
import { holdProof, lockApp, lockForAbsence, ServerAuthType } from 'app/session/auth';
import {
  forgetPhone,
  LOCKED,
  leaveApp,
  type Phone,
  press,
  returnToApp,
  signInOnPhone,
  startApp,
  typePin,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

const MINUTES = 60_000;
const NEWCOMER = {
  IsEnhancedSecurity: true,
  IsPinCreated: false,
  MobileAuthorizationType: ServerAuthType.UNDECIDED,
};

afterEach(async () => {
  jest.restoreAllMocks();
  globalThis.dozaraTwins = undefined;
  await forgetPhone();
});

/** By the phone's clock, which may have been set meanwhile. */
async function comeBackAfter(minutes: number, trulyPassed = 0) {
  const now = Date.now();
  await leaveApp();
  const passed = performance.now() + trulyPassed * MINUTES;
  if (trulyPassed) jest.spyOn(performance, 'now').mockReturnValue(passed);
  jest.spyOn(Date, 'now').mockReturnValue(now + minutes * MINUTES);
  await returnToApp();
}

const settle = () => act(() => new Promise((end) => setTimeout(end, 50)));

interface LateProof {
  security: Phone['security'];
  route: string;
  /** What the person does to prove who they are. */
  prove?: () => Promise<void>;
}

describe('a proof that the service confirms only after the phone was put down', () => {
  const cases: Record<string, LateProof> = {
    'a sign-in': { security: LOCKED, route: 'GET /user/getMobileUserInfo' },
    'a first PIN': {
      security: NEWCOMER,
      route: 'POST /user/pin',
      async prove() {
        await screen.findByText('Create PIN');
        await typePin('1234');
        await screen.findByText('Confirm PIN');
        await typePin('1234');
      },
    },
    'a chosen face': {
      security: NEWCOMER,
      route: 'POST /user/updatePreferredAuthType',
      async prove() {
        await screen.findByText('Use Face ID');
        await press('Use Face ID');
      },
    },
  };

  test.each(Object.entries(cases))('%s', async (name, { security, route, prove }) => {
    if (name === 'a chosen face') {
      globalThis.dozaraTwins = { answers: { biometrics: { sensor: 'face' } } };
    }
    const answer = Promise.withResolvers<void>();
    const { network } = await signInOnPhone({
      security,
      answers: {
        [route]: async ({ url }) => {
          await answer.promise;
          const { IsEnhancedSecurity, IsPinCreated, MobileAuthorizationType } = security ?? LOCKED;
          return url.pathname.endsWith('getMobileUserInfo')
            ? json({
                userKey: 'ann',
                isEnhancedSecurity: IsEnhancedSecurity,
                isPinCreated: IsPinCreated,
                mobileAuthorizationType: MobileAuthorizationType,
              })
            : json({ HasError: false });
        },
      },
    });
    await prove?.();
    await waitFor(() => expect(network.callsTo(route)).toHaveLength(1));

    await comeBackAfter(14 * 60);
    await act(async () => answer.resolve());
    await settle();
    expect(screen.queryByText('Select a Company')).toBeNull();
    await screen.findByText(security === LOCKED ? 'Enter PIN' : 'Please Log In Again');
  });
});

test('what passes in front of the app for a moment ends no proof, and none that is given meanwhile', () => {
  const { dispatch } = configureStore().store;
  const isBeforeStillProof = holdProof();
  const unlock = dispatch(lockForAbsence());
  expect(isBeforeStillProof()).toBe(false);

  // The browser has led back with a sign-in before the phone says that the app is in front.
  const isSignInStillProof = holdProof();
  unlock();
  expect([isBeforeStillProof(), isSignInStillProof()]).toEqual([true, true]);
  dispatch(lockApp());
  expect([isBeforeStillProof(), isSignInStillProof()]).toEqual([false, false]);
});

describe('somebody who signed in but has not chosen a PIN yet', () => {
  test.each([
    { minutes: 1, finds: 'Create PIN' },
    { minutes: 6, finds: 'Please Log In Again' },
    // Whoever holds the phone can set its clock.
    { minutes: -60, finds: 'Please Log In Again' },
    { minutes: 1, trulyPassed: 60, finds: 'Please Log In Again' },
  ])('after $minutes minutes away finds "$finds"', async ({ minutes, trulyPassed, finds }) => {
    await signInOnPhone({ security: NEWCOMER });
    await screen.findByText('Create PIN');
    await comeBackAfter(minutes, trulyPassed);
    await settle();
    await screen.findByText(finds);
  });

  test('signs in again at the next start', async () => {
    await startApp({ security: NEWCOMER });
    await screen.findByText('Please Log In Again');
    await screen.findByText('Log In');
  });
});
