import { DozaraDate } from 'app/foundation/dates';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { DozaraToast } from 'app/kit';
import {
  getIsAuthorizingOIDC,
  setBlockScreenState,
  setHasPhiEnabled,
  setIsEnhancedSecurityAuthenticated,
  setLastBackgroundTime,
} from 'app/session/auth';
import { useEffect } from 'react';
import { AppState, type AppStateStatus, Platform } from 'react-native';
import { exclusiveLock } from './lock';
import { resumeApplication } from './resume';

/** Covers and locks the app as it leaves the foreground, and resumes the session when it is back. */
export function useAppStateHandler(): void {
  const dispatch = useThunkDispatch();

  useEffect(
    function watchAppState() {
      let wasInBackground = AppState.currentState === 'background';

      function onChange(next: AppStateStatus) {
        if (next === 'inactive') dispatch(coverForAppSwitcher());
        if (next === 'background') dispatch(lock());
        if (next === 'active') dispatch(wasInBackground ? unlock() : uncover());
        // iOS may pass through "inactive" on the way back, too.
        if (next !== 'inactive') wasInBackground = next === 'background';
      }

      const subscription = AppState.addEventListener('change', onChange);
      return () => subscription.remove();
    },
    [dispatch],
  );
}

/** iOS takes its picture of the app before it says that the app is in the background. */
const coverForAppSwitcher = (): AppThunk => (dispatch) => {
  if (Platform.OS === 'ios') dispatch(setBlockScreenState(true));
};

const uncover = (): AppThunk => (dispatch) => {
  if (Platform.OS === 'ios' && !exclusiveLock.isLocked()) dispatch(setBlockScreenState(false));
};

const lock = (): AppThunk => (dispatch) => {
  DozaraToast.closeAll();
  dispatch(setBlockScreenState(true));
  dispatch(setLastBackgroundTime(new DozaraDate()));
  dispatch(setHasPhiEnabled(false));
  dispatch(setIsEnhancedSecurityAuthenticated(false));
};

const unlock = (): AppThunk => (dispatch, getState) => {
  if (!getIsAuthorizingOIDC(getState())) dispatch(resumeApplication());
};
