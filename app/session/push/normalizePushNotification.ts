import type { PushNotificationData } from 'app/session/links';

/**
 * Android and iOS, and the two ways in which the service sends, each name the same things in their own
 * way. What isn't a key is left out.
 */
export function normalizePushNotification(
  data: Record<string, unknown>,
  applicationIdentifier: string,
): PushNotificationData {
  return {
    type: readKey(data.type) ?? readClickAction(data.android, applicationIdentifier),
    companyKey: readKey(data.companyKey),
    notificationCenterItemKey: readKey(data.notificationCenterItemKey),
    messageThreadKey: readKey(data.messageThreadKey),
    payPeriodSignOffProperties: {
      PayPeriodKey: readKey(readRecord(data.propertyBag).PayPeriodKey),
    },
  };
}

/** The app's identifier stands before the type there. */
function readClickAction(android: unknown, applicationIdentifier: string): string | undefined {
  const action = readKey(readRecord(android).clickAction);
  const prefix = `${applicationIdentifier}.`;
  return action?.startsWith(prefix) ? action.slice(prefix.length) : action;
}

function readKey(value: unknown): string | undefined {
  const key = typeof value === 'number' ? String(value) : value;
  return typeof key === 'string' && key.trim() !== '' ? key : undefined;
}

/** A record may come as the text of one. */
function readRecord(value: unknown): Record<string, unknown> {
  if (typeof value !== 'string') return (value ?? {}) as Record<string, unknown>;
  try {
    return JSON.parse(value) ?? {};
  } catch {
    return {};
  }
}
