import { withReason } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { readAppIdentity } from 'app/platform/device/device';
import { getMdmKey } from 'app/session/server';
import {
  fetchAppInfo,
  fetchAppUpdateSkipCount,
  fetchDisableAppUpdatePrompts,
  incrementAppUpdateSkipCount,
  setAppUpdateSkipCount,
} from './actions';
import { openDozaraInAppStore } from './appStore';

const MUST_UPDATE = 'You must update before continuing to the app.';
const MAY_UPDATE = 'There is a newer version of Dozara available. Update now?';
const LAST_CHANCE = '\n\nUpdate will be required with next app launch';

let running: Promise<void> | undefined;
let prompt: AlertInstance | undefined;

/**
 * Never fails, and never runs twice at once: a second caller joins the check that is under way, but for one
 * whose prompt has just been closed, which is over without an answer.
 */
export const checkForUpdates = (): AppThunk<Promise<void>> => (dispatch) => {
  if (running && !prompt?.isClosed) return running;

  prompt = undefined;
  const check = dispatch(runCheck())
    .catch((error) => {
      Log.warn(withReason('Error with app update check', error), { logTag: 'Updates' });
    })
    .finally(() => {
      if (running === check) running = undefined;
    });
  running = check;
  return check;
};

/** For a start that is ready to go on: it waits for the person's answer, but never for the service's. */
export async function updatePromptAnswered(): Promise<void> {
  if (prompt) await isAccepted(prompt);
}

const runCheck = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const [mdmKey] = await Promise.all([
    getMdmKey(getState()),
    dispatch(fetchAppInfo(readAppIdentity().version)),
    dispatch(fetchDisableAppUpdatePrompts()),
  ]);
  const { appInfo, disableAppUpdatePrompts } = getState().appInfo;
  // A page of some proxy on the way is no word of the service.
  if (typeof appInfo?.IsUpToDate !== 'boolean') return;
  const isCurrent = appInfo.IsUpToDate || disableAppUpdatePrompts;

  if (mdmKey) {
    if (!isCurrent && appInfo.CurrentVersionSkipAllowance === 0) await demandManagedUpdate();
  } else if (isCurrent) {
    await dispatch(setAppUpdateSkipCount(0));
  } else {
    await dispatch(offerUpdate(appInfo.CurrentVersionSkipAllowance ?? 0));
  }
};

const offerUpdate =
  (allowance: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(fetchAppUpdateSkipCount());
    const { skipCount } = getState().appInfo;
    const mayPass = skipCount < allowance;
    const message = skipCount + 1 === allowance ? MAY_UPDATE + LAST_CHANCE : MAY_UPDATE;

    const question = ask(mayPass ? message : MUST_UPDATE, mayPass);
    const isUpdating = await isAccepted(question);
    // Putting the phone down puts off nothing.
    if (question.isClosed) return;
    try {
      await dispatch(incrementAppUpdateSkipCount());
    } finally {
      if (isUpdating) openDozaraInAppStore();
    }
  };

/** The device's management installs the update; until then the prompt comes back at every press. */
async function demandManagedUpdate(): Promise<void> {
  if (await isAccepted(ask(MUST_UPDATE, false))) demandManagedUpdate();
}

function ask(message: string, mayPass: boolean): AlertInstance {
  prompt = DismissibleAlert.alert('Update Available', message, {
    cancelable: false,
    isForAnybody: true,
    okLabel: 'Update',
    showCancel: mayPass,
    cancelLabel: 'Not Now',
  });
  return prompt;
}

const isAccepted = ({ promise }: AlertInstance): Promise<boolean> =>
  promise.then(
    () => true,
    () => false,
  );
