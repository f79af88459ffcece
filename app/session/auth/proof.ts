import type { AppThunk, RootState } from 'app/foundation/state';
import { setHasPhiEnabled, setIsEnhancedSecurityAuthenticated, setSignInProof } from './actions';

/** What the person in front of the app has proved since it was last locked. */
export type Proof =
  | 'none'
  /** They signed in, and were away for a moment since. */
  | 'recentSignIn'
  | 'signIn'
  /** The PIN or the sensor. */
  | 'check';

export function getProof({ auth }: RootState): Proof {
  if (auth.isEnhancedSecurityAuthenticated) return 'check';
  if (!auth.signInProof) return 'none';
  return auth.signInProof === 'fresh' ? 'signIn' : 'recentSignIn';
}

/** Somebody's time in front of the app, with all that passed in front of it for a moment. After a lock it may be somebody else's. */
let presences: [object, ...object[]] = [{}];

/**
 * To be called the moment a proof is given, before anything is awaited. The answer tells whether it
 * still counts: a PIN that the service confirms late must not open the app to whoever holds it by then.
 */
export function holdProof(): () => boolean {
  const [given] = presences;
  return () => presences.includes(given);
}

/** Nothing that was proved until now counts any longer, nor what is still being checked. */
export const lockApp = (): AppThunk => (dispatch) => {
  presences = [{}];
  dispatch(forgetProofs());
};

/**
 * As above, for a person who may be back in a moment. What it gives takes the lock away again, for one who turns out
 * never to have left.
 */
export const lockForAbsence = (): AppThunk<() => void> => (dispatch, getState) => {
  const { auth } = getState();
  const before = presences;
  dispatch(lockApp());
  if (auth.signInProof) dispatch(setSignInProof('recent'));
  const absence = presences;

  return function unlock() {
    // It may have been locked anew since, or have lost its session.
    if (presences !== absence || getState().auth.userAuthInfo !== auth.userAuthInfo) return;
    // What was proved in between counts as well: the browser may have led back with a sign-in.
    presences = [...absence, ...before];
    dispatch(setHasPhiEnabled(auth.hasPhiEnabled));
    dispatch(setIsEnhancedSecurityAuthenticated(auth.isEnhancedSecurityAuthenticated));
    dispatch(setSignInProof(auth.signInProof));
  };
};

/** Leaves alone what is being checked: a sign-in in the browser ends while the app comes back. */
export const forgetProofs = (): AppThunk => (dispatch) => {
  dispatch(setHasPhiEnabled(false));
  dispatch(setIsEnhancedSecurityAuthenticated(false));
  dispatch(setSignInProof(undefined));
};
