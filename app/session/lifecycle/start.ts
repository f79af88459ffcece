import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { navigateToLogout, setHasPhiEnabled } from 'app/session/auth';
import { isUserAuthenticated } from 'app/session/context';
import { navigationSelectors } from 'app/session/navigation';
import { checkForUpdates } from 'app/session/updates';
import { fetchCurrentUserAndSecurityInfo } from 'app/session/users';
import {
  ApplicationLifecycleWorkflowFactory,
  StatefulWorkflowExecutor,
} from 'app/session/workflow';
import { enterApp } from './enterApp';
import { handleLifecycleError } from './handleLifecycleError';
import { exclusiveLock, withLifecycleLock } from './lock';

/** A caller that manages the lifecycle lock itself is skipped while anyone holds it. */
export const initializeApplication =
  (callerManagesLock: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(checkForUpdates());

    if (!callerManagesLock) {
      await dispatch(withLifecycleLock(startSession()));
    } else if (exclusiveLock.isLocked()) {
      Log.leaveBreadcrumb('Ignored initializeApplicationInternal as the Mutex was locked');
    } else {
      await dispatch(startSession());
    }
  };

const startSession = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(setHasPhiEnabled(false));
  Log.leaveBreadcrumb('Initializing application');
  try {
    await runWorkflow(new ApplicationLifecycleWorkflowFactory(dispatch, getState).baseWorkflow);

    if (isUserAuthenticated(getState())) {
      await dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: true }));
      await dispatch(enterApp('start'));
    } else if (navigationSelectors.getCurrentRouteName(getState()) !== 'OIDCLogin') {
      await dispatch(navigateToLogout());
    }
  } catch (error) {
    await dispatch(handleLifecycleError(error, startSession()));
  }

  async function runWorkflow(steps: ApplicationLifecycleWorkflowFactory['baseWorkflow']) {
    const executor = new StatefulWorkflowExecutor(steps, dispatch, getState);
    if (await executor.execute()) return;
    const failure = executor.getFailureState();
    throw (
      failure?.error ?? `There was an issue processing step ${failure?.failedStep.workflowStepType}`
    );
  }
};
