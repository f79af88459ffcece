import { getNow } from 'app/foundation/dates';
import type { AppThunk, RootState } from 'app/foundation/state';
import { setLastBackgroundTime } from 'app/session/auth';

const BRIEF_SECONDS = 300;

/** On the clock that nobody can set. Some phones stop it while they sleep, so the date counts too. */
let leftAt = performance.now();

export const noteDeparture = (): AppThunk => (dispatch) => {
  leftAt = performance.now();
  dispatch(setLastBackgroundTime(getNow()));
};

/** Whoever left the app a moment ago is still the one who holds the phone. */
export function wasAwayBriefly({ auth }: RootState): boolean {
  const absences = [
    Date.now() - auth.lastBackgroundTime.toDate().getTime(),
    performance.now() - leftAt,
  ];
  return absences.every((milliseconds) => milliseconds >= 0 && milliseconds < BRIEF_SECONDS * 1000);
}
