import { getNow } from 'app/foundation/dates';
import type { AppThunk, RootState } from 'app/foundation/state';
import { setLastBackgroundTime } from 'app/session/auth';
import { Platform } from 'react-native';

const BRIEF_SECONDS = 300;
const PASSING_SECONDS = 1;

/** On the clock that nobody can set. Some phones stop it while they sleep, so the date counts too. */
let leftAt = performance.now();

export const noteDeparture = (): AppThunk => (dispatch) => {
  leftAt = performance.now();
  dispatch(setLastBackgroundTime(getNow()));
};

/** Whoever left the app a moment ago is still the one who holds the phone. */
export const wasAwayBriefly = (state: RootState) => wasAwayWithin(state, BRIEF_SECONDS);

/**
 * Android says that the app is left whenever anything passes in front of it, such as what leads from a pressed
 * notification back to the app.
 */
export const hasNeverLeft = (state: RootState) =>
  Platform.OS === 'android' && wasAwayWithin(state, PASSING_SECONDS);

function wasAwayWithin({ auth }: RootState, seconds: number): boolean {
  const absences = [
    Date.now() - auth.lastBackgroundTime.toDate().getTime(),
    performance.now() - leftAt,
  ];
  return absences.every((milliseconds) => milliseconds >= 0 && milliseconds < seconds * 1000);
}
