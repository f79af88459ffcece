import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { type AlertAnswer, DismissibleAlert } from 'app/kit';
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
let openPrompt: Promise<AlertAnswer> | undefined;

/** Never fails, and never runs twice at once: a second caller joins the check that is under way. */
export const checkForUpdates = (): AppThunk<Promise<void>> => (dispatch) => {
  running ??= dispatch(runCheck())
    .catch((error) => {
      Log.warn('Error with app update check', { logTag: 'Updates' }, error);
    })
    .finally(() => {
      running = undefined;
    });
  return running;
};

/** For a start that is ready to go on: it waits for the person's answer, but never for the service's. */
export async function updatePromptAnswered(): Promise<void> {
  await openPrompt;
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

    const answer = await ask(mayPass ? message : MUST_UPDATE, mayPass);
    // Putting the phone down puts off nothing.
    if (answer === 'closed') return;
    try {
      await dispatch(incrementAppUpdateSkipCount());
    } finally {
      if (answer === 'ok') openDozaraInAppStore();
    }
  };

/** The device's management installs the update; until then the prompt comes back at every press. */
async function demandManagedUpdate(): Promise<void> {
  if ((await ask(MUST_UPDATE, false)) === 'ok') demandManagedUpdate();
}

function ask(message: string, mayPass: boolean): Promise<AlertAnswer> {
  openPrompt = DismissibleAlert.ask('Update Available', message, {
    cancelable: false,
    isForAnybody: true,
    okLabel: 'Update',
    showCancel: mayPass,
    cancelLabel: 'Not Now',
  });
  return openPrompt;
}
