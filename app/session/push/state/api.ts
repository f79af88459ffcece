/*
 * Adds four POST mutations to the app's shared API. Subscribing and unsubscribing are started from
 * thunks, and their failures are marked as told by nobody; the two test messages are sent through
 * hooks, and their callers tell of a failure.
 */
import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';

interface Subscription {
  deviceIdentifier: string;
  pushToken: string;
  osVersion: string;
  applicationIdentifier: string;
  /**
   * The phone's own token, next to Firebase's in pushToken. On Android both are the same.
   */
  apnsPushToken: string;
}

interface TestMessage {
  userKey?: string;
  companyKey?: string;
  title: string;
}

interface TestNotice {
  userKey?: string;
  companyKey?: string;
  /**
   * Must be given, if only as null, while the two keys above may be left out.
   */
  notificationCenterItemKey: number | null;
  deviceIdentifier: string;
}

/**
 * post('Subscribe', request) gives the url '/PushNotification/Subscribe'.
 */
const post = (name: string, body: object) => ({
  url: `/PushNotification/${name}`,
  method: 'POST',
  body,
});

/**
 * Injecting extends the shared API object itself, so these endpoints use its reducer and
 * middleware and need no setup of their own in the store.
 */
export const pushNotificationApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    pushNotificationSubscribe: build.mutation<unknown, { subscriptionRequest: Subscription }>({
      query: ({ subscriptionRequest }) => post('Subscribe', subscriptionRequest),
      extraOptions: { failureToldBy: 'nobody' },
    }),
    pushNotificationUnsubscribe: build.mutation<
      unknown,
      { unsubscriptionRequest: Pick<Subscription, 'deviceIdentifier'> }
    >({
      // The identifier is enough, so this works without any push token at hand.
      query: ({ unsubscriptionRequest }) => post('Unsubscribe', unsubscriptionRequest),
      extraOptions: { failureToldBy: 'nobody' },
    }),
    pushNotificationTestMessage: build.mutation<unknown, { testMessageRequest: TestMessage }>({
      query: ({ testMessageRequest }) => post('TestMessage', testMessageRequest),
      extraOptions: TOLD_BY_CALLER,
    }),
    pushNotificationTestNotificationCenterMessage: build.mutation<
      unknown,
      { testNotificationCenterMessageRequest: TestNotice }
    >({
      query: ({ testNotificationCenterMessageRequest }) =>
        post('TestNotificationCenterMessage', testNotificationCenterMessageRequest),
      extraOptions: TOLD_BY_CALLER,
    }),
  }),
  overrideExisting: false,
});

export const {
  usePushNotificationTestMessageMutation,
  usePushNotificationTestNotificationCenterMessageMutation,
} = pushNotificationApi;
