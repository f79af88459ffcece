import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { holdProof, navigateToLogout } from 'app/session/auth';
import { authenticatePin } from 'app/session/security';

/** Four digits are soon guessed by whoever has the time. */
const MOST_WRONG_TRIES = 10;

/**
 * True: it is the user's PIN. Too many wrong ones in a row sign them out, also across launches. Rejects
 * when the service can't be asked: that is no wrong PIN.
 */
export const checkPin =
  (pin: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isStillProof = holdProof();
    const earlierTries = await dispatch(readWrongTries());
    if (earlierTries >= MOST_WRONG_TRIES) {
      await dispatch(signOutGuesser());
      return false;
    }

    // Counted before the answer is known: ending the app in between must not give a free try.
    await dispatch(countWrongPins(earlierTries + 1));
    const isRight = await dispatch(authenticatePin(pin)).then(
      ({ value }) => value === true,
      async (error) => {
        await dispatch(countWrongPins(earlierTries));
        throw error;
      },
    );

    if (isRight) await dispatch(countWrongPins(0));
    else if (earlierTries + 1 >= MOST_WRONG_TRIES) await dispatch(signOutGuesser());

    if (!isStillProof()) throw new Error('The phone has been put down since the PIN was typed');
    return isRight;
  };

const readWrongTries = (): AppThunk<Promise<number>> => async (_dispatch, getState) => {
  const { wrongPinTries, isPinCountLost } = getState().auth;
  if (isPinCountLost && wrongPinTries !== undefined) return wrongPinTries;
  // Another tab of the browser may have counted as well.
  return Number(await retrieveDataInLocalStorage(LocalStorageSections.WrongPinTries).catch(warn));
};

/**
 * Kept on the phone for the next launch. A full one can't: then the saved session isn't kept either, until
 * the owner has typed the right PIN.
 */
export const countWrongPins =
  (count: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: 'COUNT_WRONG_PINS', payload: count });
    const isKept = await storeDataInLocalStorage(
      LocalStorageSections.WrongPinTries,
      String(count),
    ).then(() => true, warn);
    dispatch({ type: 'LOSE_PIN_COUNT', payload: count > 0 && !isKept });
  };

function warn(error: unknown): null {
  Log.warn(error, { logTag: 'Security' });
  return null;
}

const signOutGuesser = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(navigateToLogout());
  DismissibleAlert.alertCompat('Incorrect PIN', 'Too many wrong tries. Please log in again.');
};
