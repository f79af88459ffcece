import { recordCall, steered } from '../twin';
import type { PhoneNotification, PushListener } from './phoneNotification';

interface PushAnswer {
  /** What the person says when the phone asks, or has said before. */
  isAllowed?: boolean;
  /** Nothing: the build has no push service. */
  token?: string | null;
  /** iPhones have one beside their own. */
  firebaseToken?: string;
  /** The notification whose press opens the app. */
  opening?: PhoneNotification;
}

const answer = () => steered<PushAnswer>('pushNotifications', {});

export async function createPushChannel(): Promise<string | undefined> {
  recordCall('pushNotifications', 'createChannel');
  return 'Dozara';
}

export const isPushAllowed = async (): Promise<boolean> => answer().isAllowed ?? true;

export async function requestPushPermission(): Promise<boolean> {
  recordCall('pushNotifications', 'requestPermission');
  return isPushAllowed();
}

const TOKEN_KEY = 'dozara-browser-push-token';

/** As on a phone, the token stays until it's given up. */
export async function readPushToken(): Promise<string> {
  const { token = localStorage.getItem(TOKEN_KEY) ?? crypto.randomUUID() } = answer();
  if (token === null) throw new Error('This build has no push service');
  localStorage.setItem(TOKEN_KEY, token);
  return token;
}

export const readFirebaseToken = async (pushToken: string): Promise<string> =>
  answer().firebaseToken ?? pushToken;

export async function forgetPushTokens(): Promise<void> {
  recordCall('pushNotifications', 'forgetTokens');
  localStorage.removeItem(TOKEN_KEY);
}

export async function clearShownNotifications(): Promise<void> {
  recordCall('pushNotifications', 'clearShown');
}

/**
 * Nothing is pushed to a browser. To let a notification arrive, or be pressed:
 *   dispatchEvent(new CustomEvent('dozara-push', { detail: { press: { id: '1', data: { … } } } }))
 */
export function watchPushNotifications({
  onArrival,
  onPress,
  onNewToken,
}: PushListener): () => void {
  function listener(event: Event) {
    const { arrival, press, token } = (event as CustomEvent<PushEvent>).detail;
    if (arrival) onArrival(arrival);
    if (press) onPress(press);
    if (token) onNewToken(token);
  }
  window.addEventListener('dozara-push', listener);
  const { opening } = answer();
  if (opening) onPress(opening);
  return () => window.removeEventListener('dozara-push', listener);
}

interface PushEvent {
  arrival?: PhoneNotification;
  press?: PhoneNotification;
  token?: string;
}
