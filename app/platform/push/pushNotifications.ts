import { requireNativeModule } from 'expo';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { whilePhoneAsks } from '../screen/phoneWindows';
import type { PhoneNotification, PushListener } from './phoneNotification';

const CHANNEL = 'Dozara';

Notifications.setNotificationHandler({
  // What comes without texts is for the app alone.
  async handleNotification({ request: { content } }) {
    const hasText = Boolean(content.title || content.body);
    return {
      shouldShowBanner: hasText,
      shouldShowList: hasText,
      shouldPlaySound: hasText,
      shouldSetBadge: hasText,
    };
  },
});

/** Android sorts notifications into channels, which people can silence one by one. Nothing on iOS. */
export async function createPushChannel(): Promise<string | undefined> {
  if (Platform.OS !== 'android') return undefined;
  const channel = await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: 'Dozara Channel',
    importance: Notifications.AndroidImportance.HIGH,
    enableLights: true,
    enableVibrate: true,
    showBadge: true,
  });
  return channel?.id ?? CHANNEL;
}

export const isPushAllowed = async (): Promise<boolean> =>
  isGranted(await Notifications.getPermissionsAsync());

/** The phone itself decides whether it still asks the person. */
export async function requestPushPermission(): Promise<boolean> {
  // Android asks only for an app that has a channel.
  await createPushChannel();
  const ios = { allowAlert: true, allowBadge: true, allowSound: true };
  return isGranted(await whilePhoneAsks(() => Notifications.requestPermissionsAsync({ ios })));
}

const isGranted = ({ granted, ios }: Notifications.NotificationPermissionsStatus) =>
  granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;

/** By which the phone's own push service knows the app. Rejects in a build without its project files. */
export const readPushToken = async (): Promise<string> =>
  (await Notifications.getDevicePushTokenAsync()).data;

interface FirebaseTokenModule {
  read: (pushToken: string) => Promise<string>;
  forget: () => Promise<void>;
}

/** Android's own push service is Firebase. iPhones have a token of it beside their own. */
const firebaseOfIphone = () =>
  Platform.OS === 'ios' ? requireNativeModule<FirebaseTokenModule>('FirebaseToken') : undefined;

/** The phone's own one in a build without the project file of Firebase. */
export const readFirebaseToken = async (pushToken: string): Promise<string> =>
  firebaseOfIphone()?.read(pushToken) ?? pushToken;

/** Until the returned function is called. The press that opened the app is told at once. */
export function watchPushNotifications({
  onArrival,
  onPress,
  onNewToken,
}: PushListener): () => void {
  const subscriptions = [
    Notifications.addNotificationReceivedListener((notification) => onArrival(read(notification))),
    Notifications.addNotificationResponseReceivedListener(({ notification }) => {
      Notifications.clearLastNotificationResponse();
      onPress(read(notification));
    }),
    Notifications.addPushTokenListener(({ data }) => onNewToken(data)),
  ];
  const opening = Notifications.getLastNotificationResponse();
  if (opening) {
    Notifications.clearLastNotificationResponse();
    onPress(read(opening.notification));
  }
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

/** The service knows the phone by these tokens: without them, nothing more comes for whoever used it. */
export async function forgetPushTokens(): Promise<void> {
  await Promise.all([
    Notifications.unregisterForNotificationsAsync(),
    firebaseOfIphone()?.forget(),
  ]);
}

export const clearShownNotifications = (): Promise<void> =>
  Notifications.dismissAllNotificationsAsync();

function read({ date, request }: Notifications.Notification): PhoneNotification {
  const { identifier, content, trigger } = request;
  const push = (trigger ?? {}) as Partial<Notifications.PushNotificationTrigger> & {
    payload?: Record<string, unknown>;
    remoteMessage?: Notifications.FirebaseRemoteMessage;
  };
  const clickAction = push.remoteMessage?.notification?.clickAction;
  return {
    // One that takes the place of another has the same identifier.
    id: `${identifier} ${date}`,
    // iOS keeps what came beside the texts elsewhere.
    data: { ...push.payload, ...content.data, ...(clickAction && { android: { clickAction } }) },
  };
}
