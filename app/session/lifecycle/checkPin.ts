import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { authenticatePin, navigateToLogout } from 'app/session/auth';

/** Four digits are soon guessed by whoever has the time. */
const MOST_WRONG_TRIES = 10;

/**
 * True: it is the user's PIN. Too many wrong ones in a row sign them out, also across launches. Rejects
 * when the service can't be asked: that is no wrong PIN.
 */
export const checkPin =
  (pin: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { lastBackgroundTime } = getState().auth;
    const wrongTries = Number(await retrieveDataInLocalStorage(LocalStorageSections.WrongPinTries));
    // Counted before the answer is known: ending the app in between must not give a free try.
    await countWrongPins(wrongTries + 1);
    const isRight = await dispatch(authenticatePin(pin)).then(
      ({ value }) => value === true,
      async (error) => {
        await countWrongPins(wrongTries);
        throw error;
      },
    );

    if (isRight) await countWrongPins(0);
    else if (wrongTries + 1 >= MOST_WRONG_TRIES) await dispatch(signOutGuesser());

    if (getState().auth.lastBackgroundTime !== lastBackgroundTime) {
      throw new Error('The phone has been put down since the PIN was typed');
    }
    return isRight;
  };

/** A full phone can't count, but its owner still gets in. */
export async function countWrongPins(count: number): Promise<void> {
  try {
    await storeDataInLocalStorage(LocalStorageSections.WrongPinTries, String(count));
  } catch (error) {
    Log.warn(error, { logTag: 'Security' });
  }
}

const signOutGuesser = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(navigateToLogout());
  DismissibleAlert.alertCompat('Incorrect PIN', 'Too many wrong tries. Please log in again.');
};
