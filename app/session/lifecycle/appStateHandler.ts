import { restartIdleTimer } from 'app/foundation/idleTimer';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { blurInAppSwitcher } from 'app/platform/protection/screenCapture';
import { isPhoneAsking } from 'app/platform/screen/phoneWindows';
import { forgetProofs, getIsAuthorizingOIDC, lockApp, lockForAbsence } from 'app/session/auth';
import { useEffect } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { hasNeverLeft, noteDeparture, wasAwayBriefly } from './lock/absence';
import { closeSheets, cover, uncover } from './lock/cover';
import { followKeptLink } from './openLink';
import { resumeApplication } from './resume';

/** Covers and locks the app as it leaves the foreground, and resumes the session when it is back. */
export function useAppStateHandler(): void {
  const dispatch = useThunkDispatch();

  useEffect(
    function watchAppState() {
      blurInAppSwitcher();
      let wasInBackground = AppState.currentState === 'background';

      function onChange(next: AppStateStatus) {
        if (next === 'background') dispatch(leave());
        else if (next === 'active') dispatch(wasInBackground ? comeBack() : uncover());
        // iOS shows the app among the others before it says that the app is in the background.
        else dispatch(cover());
        // It may also pass through "inactive" on the way back.
        if (next !== 'inactive') wasInBackground = next === 'background';
      }

      const subscription = AppState.addEventListener('change', onChange);
      return () => subscription.remove();
    },
    [dispatch],
  );
}

/** Takes back what the last `leave` has locked. */
let unlock = () => {};

const leave = (): AppThunk => (dispatch) => {
  dispatch(cover());
  dispatch(noteDeparture());
  unlock = () => {};
  if (isPhoneAsking()) return;
  unlock = dispatch(lockForAbsence());
  dispatch(closeSheets());
};

const comeBack = (): AppThunk => (dispatch, getState) => {
  // Overdue by now, it would resume the session a second time.
  restartIdleTimer();
  // The browser's sign-in ends by itself, and uncovers the app.
  if (getIsAuthorizingOIDC(getState())) return;
  const hasStayed = hasNeverLeft(getState());
  if (hasStayed) unlock();
  if (wasAwayBriefly(getState())) {
    if (hasStayed || isPhoneAsking()) {
      dispatch(uncover());
      // A notification may have been pressed in place of an answer.
      dispatch(followKeptLink());
      return;
    }
  } else {
    dispatch(isPhoneAsking() ? lockApp() : forgetProofs());
  }
  dispatch(resumeApplication());
};
