import { DozaraDate } from 'app/foundation/dates';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { DozaraToast } from 'app/kit';
import { blurInAppSwitcher } from 'app/platform/screenCapture';
import {
  getIsAuthorizingOIDC,
  setHasPhiEnabled,
  setIsEnhancedSecurityAuthenticated,
  setLastBackgroundTime,
} from 'app/session/auth';
import { useEffect } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { cover, uncover } from './cover';
import { isDocumentPickerOpen } from './documentPicker';
import { wasAwayBriefly } from './idleTimer';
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

const leave = (): AppThunk => (dispatch) => {
  DozaraToast.closeAll();
  dispatch(cover());
  dispatch(setLastBackgroundTime(new DozaraDate()));
  if (!isDocumentPickerOpen()) dispatch(lock());
};

const comeBack = (): AppThunk => (dispatch, getState) => {
  // The browser's sign-in ends by itself, and uncovers the app.
  if (getIsAuthorizingOIDC(getState())) return;
  if (isDocumentPickerOpen() && wasAwayBriefly(getState())) {
    dispatch(uncover());
    return;
  }
  dispatch(lock());
  dispatch(resumeApplication());
};

const lock = (): AppThunk => (dispatch) => {
  dispatch(setHasPhiEnabled(false));
  dispatch(setIsEnhancedSecurityAuthenticated(false));
};
