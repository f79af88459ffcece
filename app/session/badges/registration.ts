import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { readAppIdentity, readDeviceIdentifier } from 'app/platform/device';
import { isFeatureEnabled } from 'app/session/auth';
import { Api } from 'app/session/server';

const PLATFORM_CODES = { android: 1, ios: 2 };

export const pushNotificationApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    pushNotificationUnsubscribe: build.mutation<
      unknown,
      { unsubscriptionRequest: { deviceIdentifier: string } }
    >({
      query: ({ unsubscriptionRequest }) => ({
        url: '/PushNotification/Unsubscribe',
        method: 'POST',
        body: unsubscriptionRequest,
      }),
      extraOptions: { failureToldBy: 'nobody' },
    }),
  }),
  overrideExisting: false,
});

/** Stops the service from sending this device notifications about the user who signs out. */
export const unregisterDevice = (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
  const deviceIdentifier = await readDeviceIdentifier();

  if (isFeatureEnabled(getState(), FeatureKey.MobilePushNotificationLibraryConsolidation)) {
    const { pushNotificationUnsubscribe } = pushNotificationApi.endpoints;
    return dispatch(
      pushNotificationUnsubscribe.initiate({ unsubscriptionRequest: { deviceIdentifier } }),
    );
  }

  const { applicationIdentifier, platform } = readAppIdentity();
  return Api._delete(
    'device',
    {
      DeviceIdentifier: deviceIdentifier,
      ApplicationIdentifier: applicationIdentifier,
      Platform: PLATFORM_CODES[platform],
    },
    // A device that the service doesn't know gets no notifications either.
    { resolveCondition: () => true },
  );
};

export const unsubscribePushNotifications = () => ({ type: 'UNSUBSCRIBE_PUSH_NOTIFICATIONS' });
