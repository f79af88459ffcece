import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import { telemetrySpans } from 'app/foundation/telemetry';
import {
  getIsEnhancedSecurityAuthenticated,
  isUserAuthenticated,
  navigateToLogout,
  setHasPhiEnabled,
  setIsEnhancedSecurityAuthenticated,
} from 'app/session/auth';
import { isUserInResetPinFlow, refreshCompany, updateUserInfo } from 'app/session/context';
import { navigate } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { checkForUpdates } from 'app/session/updates';
import { enterApp } from './enterApp';
import { wasAwayBriefly } from './lock/absence';
import { withLifecycleLock } from './lock/lock';
import { isWayIn } from './lock/passSecurity';
import { traced } from './traced';

let waiting: Promise<void> | undefined;

/**
 * After every return to the app, and whenever nobody has touched it for a while. While another
 * sequence runs it waits: the person who was let in by that one may have put the phone down since.
 */
export const resumeApplication = (): AppThunk<Promise<void>> => (dispatch) => {
  waiting ??= dispatch(
    withLifecycleLock(async () => {
      waiting = undefined;
      await dispatch(traced(telemetrySpans.appResume.primary, resumeSession()));
    }),
  );
  return waiting;
};

const resumeSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  Log.leaveBreadcrumb('Resuming application');
  dispatch(checkForUpdates());
  if (isWayIn(navigationSelectors.getCurrentRouteName(getState()))) return;
  if (!isUserAuthenticated(getState())) {
    await dispatch(navigateToLogout());
    return;
  }

  dispatch(updateUserInfo());
  dispatch(refreshCompany());
  // Whoever has just typed the PIN sees their data; everyone else reveals it again.
  if (!getIsEnhancedSecurityAuthenticated(getState())) dispatch(setHasPhiEnabled(false));

  const mayPass = await dispatch(isReplacingForgottenPin());
  // Whoever holds the phone now must not end there with a PIN of their own.
  if (isAtNewPin(getState())) await dispatch(navigate('BiometricsAndPinSecurity'));
  if (mayPass) dispatch(setIsEnhancedSecurityAuthenticated(true));
  else await dispatch(enterApp('resume'));
};

/** Somebody is changing their PIN. */
export function isAtNewPin(state: RootState): boolean {
  const screen = navigationSelectors.getCurrentRouteName(state);
  return screen === 'CreateNewPin' || screen === 'ConfirmNewPin';
}

/** They have just signed in anew because they forgot their PIN: it can't be asked of them. */
const isReplacingForgottenPin = (): AppThunk<Promise<boolean>> => async (_dispatch, getState) => {
  // A mark that can't be read, or not be removed, proves nothing.
  const isMarked = await isUserInResetPinFlow().catch(() => false);
  return (
    isMarked &&
    // Whoever has turned to something else may have signed in hours ago.
    isAtNewPin(getState()) &&
    wasAwayBriefly(getState()) &&
    isFeatureEnabled(getState(), FeatureKey.MobileUserSettingsResetSecurityPin)
  );
};
