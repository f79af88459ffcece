/*
 * Tells the service by which token it reaches this phone, and takes that back at sign-out. A
 * feature switch picks one of two ways: the older remembers its token in a module variable, the
 * newer keeps its progress in the store. Registering, unregistering and forgetting tokens share
 * one queue, so they don't overlap unless one of them hangs. As somebody may sign out during any
 * wait, the registering steps check afterwards whether their sign-in still stands.
 */
import { withReason } from 'app/foundation/errors';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import { readAppIdentity, readDeviceIdentifier } from 'app/platform/device/device';
import {
  clearShownNotifications,
  createPushChannel,
  forgetPushTokens,
  isPushAllowed,
  readFirebaseToken,
  readPushToken,
  requestPushPermission,
} from 'app/platform/push/pushNotifications';
import { isUserAuthenticated } from 'app/session/auth';
import { Api } from 'app/session/server';
import { inTurn } from './inTurn';
import {
  getPushNotificationListenerState,
  getPushNotificationState,
  PushNotificationListenerState as ListenerState,
  PushNotificationPermission,
  type PushNotificationState,
  type PushTokens,
  pushNotificationApi,
  resetPushNotificationState,
  setPushNotificationChannelId,
  setPushNotificationListenerState,
  setPushNotificationPermission,
  setPushTokens,
} from './state';

/**
 * The service takes the platform as a number: an iPhone sends 2.
 */
const PLATFORM_CODES = { android: 1, ios: 2 };
const LOG_OPTIONS = { logTag: 'Push' };

/** Of one sign-in. What is still under way when it ends counts for nothing in the next. */
interface Registration {
  /** What the service knows this phone by, registered in the older way. */
  token?: string;
  /** Whoever said no is not asked again. */
  hasAsked?: boolean;
}

/**
 * Replaced as a whole at sign-out, never emptied. A step still under way keeps the old object, so
 * a token it writes late doesn't reach the next person's registration.
 */
let registration: Registration = {};

export const isConsolidated = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.MobilePushNotificationLibraryConsolidation);

/** To be called whenever the person is back in front of the app: what failed before is tried again. */
export const keepRegistered = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // subscribe turns away a state of Error or Subscribed, so an outdated one has to be reset first.
  // In the older way a failure leaves no token behind, and that alone lets the next return try
  // again.
  if (isConsolidated(getState())) {
    if (await isOutdated(getPushNotificationState(getState()))) {
      dispatch(resetPushNotificationState());
    }
    await dispatch(subscribe());
  } else if (!registration.token) {
    await dispatch(registerDevice());
  }
};

/** It failed, or the person has allowed notifications since, in the phone's own settings. */
async function isOutdated({ listenerState, permission }: PushNotificationState): Promise<boolean> {
  // Someone who refuses still ends up as Subscribed, with permission Denied. Only for that pair is
  // the phone asked whether the setting has changed.
  if (listenerState === ListenerState.Error) return true;
  const isRefused = permission === PushNotificationPermission.Denied;
  return listenerState === ListenerState.Subscribed && isRefused && isPushAllowed();
}

/** The phone may get another token while the app runs. */
export const takeNewToken =
  (token: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const known = isConsolidated(getState())
      ? getPushNotificationState(getState()).tokens?.apnsToken
      : registration.token;
    // With no known token there is nothing to replace: a later registration reads the current one
    // itself.
    if (!known || known === token) return;
    // Both memories are cleared, whichever way is in use, since keepRegistered would otherwise
    // take the old registration for a finished one.
    registration.token = undefined;
    dispatch(resetPushNotificationState());
    await dispatch(keepRegistered());
  };

const registerDevice = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  inTurn(async () => {
    const own = registration;
    // A call that queued behind a successful one finds the token here and sends nothing.
    if (own.token || !isStaying(getState())) return;
    try {
      const token = await dispatch(getPermissionedPushToken());
      // The person may have refused, which gives an empty token, or begun to sign out while the
      // question was on the screen.
      if (!token || !isStaying(getState())) return;
      await Api._postJson('device', {
        ...(await describeDevice()),
        PushToken: token,
        OSVersion: readAppIdentity().osVersion,
      });
      // Set only after the service has accepted it, so a failed request is repeated at the next
      // return.
      own.token = token;
      Log.leaveBreadcrumb('Successfully Registered for push token');
    } catch (error) {
      Log.warn(withReason('Failed to send push token to server', error), LOG_OPTIONS);
    }
  });

const subscribe = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { Uninititialized, Unsubscribed, Subscribing, Subscribed } = ListenerState;
  const state = getPushNotificationListenerState(getState());
  if (state !== Uninititialized && state !== Unsubscribed) return;

  // Set before joining the queue, so a second call meets Subscribing and leaves instead of
  // queueing the same work.
  dispatch(setPushNotificationListenerState(Subscribing));
  await inTurn(async () => {
    const own = registration;
    // True while the sign-in is the same, nobody is signing out and the state is still
    // Subscribing. It is asked again after waits, so that a late answer isn't written into the
    // state of whoever comes next.
    const isMeant = () =>
      own === registration &&
      isStaying(getState()) &&
      getPushNotificationListenerState(getState()) === Subscribing;
    if (!isMeant()) return;
    try {
      const apnsToken = await dispatch(getPermissionedPushToken());
      if (!isMeant()) return;
      // Without a token nothing is sent, yet the state still becomes Subscribed below. That keeps
      // a refusal from starting all this again at each return.
      if (apnsToken) {
        const tokens = { token: await readFirebaseToken(apnsToken), apnsToken };
        if (!isMeant()) return;
        // Stored before the request, so takeNewToken can already compare while it is under way.
        dispatch(setPushTokens(tokens));
        await dispatch(sendSubscription(tokens));
      }
      const channelId = await createPushChannel();
      if (!isMeant()) return;
      if (channelId) dispatch(setPushNotificationChannelId(channelId));
      dispatch(setPushNotificationListenerState(Subscribed));
    } catch (error) {
      Log.warn(withReason('Failed to subscribe to push notifications', error), LOG_OPTIONS);
      if (isMeant()) dispatch(setPushNotificationListenerState(ListenerState.Error));
    }
  });
};

const sendSubscription =
  ({ token, apnsToken }: PushTokens): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const { applicationIdentifier, osVersion } = readAppIdentity();
    const subscriptionRequest = {
      deviceIdentifier: await readDeviceIdentifier(),
      pushToken: token,
      osVersion,
      applicationIdentifier,
      apnsPushToken: apnsToken,
    };
    const { pushNotificationSubscribe } = pushNotificationApi.endpoints;
    // The dispatched mutation resolves even when the request fails. unwrap turns that into a
    // rejection, which subscribe needs in order to reach its Error state.
    return dispatch(pushNotificationSubscribe.initiate({ subscriptionRequest })).unwrap();
  };

/** An empty one: the person doesn't want to be notified. */
const getPermissionedPushToken = (): AppThunk<Promise<string>> => async (dispatch) => {
  const ask = registration.hasAsked ? isPushAllowed : requestPushPermission;
  // Noted before the answer comes: the queue moves on from a step that takes over ten seconds, and
  // the next one must not ask while the first question is still open.
  registration.hasAsked = true;
  const isAllowed = await ask();
  const { Granted, Denied } = PushNotificationPermission;
  dispatch(setPushNotificationPermission(isAllowed ? Granted : Denied));
  return isAllowed ? readPushToken() : '';
};

/**
 * Signing out counts as gone already, or a registration could follow the unregistering and undo
 * it.
 */
const isStaying = (state: RootState) => isUserAuthenticated(state) && !state.auth.isSigningOut;

/** Stops the service from sending this device notifications about the user who signs out. */
export const unregisterDevice = (): AppThunk<Promise<unknown>> => (dispatch, getState) =>
  inTurn(async () => {
    if (!isConsolidated(getState())) {
      return Api._delete(
        'device',
        await describeDevice(),
        // A device that the service doesn't know gets no notifications either.
        { resolveCondition: () => true },
      );
    }
    const { pushNotificationUnsubscribe } = pushNotificationApi.endpoints;
    const deviceIdentifier = await readDeviceIdentifier();
    // Not unwrapped, so a request that fails here resolves with its error and doesn't throw.
    return dispatch(
      pushNotificationUnsubscribe.initiate({ unsubscriptionRequest: { deviceIdentifier } }),
    );
  });

/**
 * Registering and unregistering in the older way both describe the phone through this, so the
 * service can match the two.
 */
async function describeDevice() {
  const { applicationIdentifier, platform } = readAppIdentity();
  return {
    DeviceIdentifier: await readDeviceIdentifier(),
    ApplicationIdentifier: applicationIdentifier,
    Platform: PLATFORM_CODES[platform],
  };
}

/** Also where the service couldn't be told: nothing may come, or be left, for the next one to read. */
export async function giveUpPushNotifications(): Promise<void> {
  // Comes before any wait, so a subscription under way stops counting at once. Forgetting the
  // tokens then takes its turn behind that step, while the shown notifications are cleared without
  // waiting.
  registration = {};
  await Promise.all([clearShownNotifications(), inTurn(forgetPushTokens)]);
}
