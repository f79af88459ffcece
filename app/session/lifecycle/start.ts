import { clearDataInLocalStorage, LocalStorageSections } from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { telemetrySpans } from 'app/foundation/telemetry';
import { hasSession, setHasPhiEnabled } from 'app/session/auth';
import { keepLaunchLink } from 'app/session/links';
import { reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { checkForUpdates } from 'app/session/updates';
import { enterApp } from './enterApp';
import { handleLifecycleError } from './handleLifecycleError';
import { withLifecycleLock } from './lock/lock';
import { traced } from './traced';
import { ApplicationLifecycleWorkflowFactory } from './workflow/applicationLifecycleWorkflow';
import { StatefulWorkflowExecutor } from './workflow/StatefulWorkflowExecutor';

/** Once per launch, as soon as the feature switches are known. */
export const initializeApplication = (): AppThunk<Promise<void>> =>
  withLifecycleLock(
    traced(telemetrySpans.appStart, async (dispatch) => {
      Log.leaveBreadcrumb('Initializing application');
      dispatch(setHasPhiEnabled(false));
      // The mark of an earlier launch must not open the lock of this one.
      clearDataInLocalStorage(LocalStorageSections.IsUserInResetPinFlow);
      dispatch(checkForUpdates());
      await dispatch(keepLaunchLink());
      await dispatch(startSession());
    }),
  );

const startSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // A session that has ended is being signed out already.
  if (navigationSelectors.getCurrentRouteName(getState()) !== 'Launch') return;

  const { baseWorkflow } = new ApplicationLifecycleWorkflowFactory(dispatch, getState);
  const executor = new StatefulWorkflowExecutor(baseWorkflow, dispatch, getState);
  if (!(await executor.execute())) {
    const { error, failedStep } = executor.getFailureState() ?? {};
    const reason = error ?? `There was an issue processing step ${failedStep?.workflowStepType}`;
    await dispatch(handleLifecycleError(reason, startSession()));
  } else if (hasSession(getState())) {
    // The first call brings a new access token, or ends the session.
    await dispatch(enterApp('start'));
  } else {
    await dispatch(reset('OIDCLogin', { key: null }));
  }
};
