import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { Log } from './log';

/**
 * What the service tells while the app runs, by hub and event, with its arguments. They come over the
 * real-time connection or inside push data, so any of them may be missing.
 */
interface HubEvents {
  realTimeHub: {
    BadgeCountsChanged: [companyKey?: string, userKey?: string];
    GroupMessageUpdated: [];
    /** From the app itself: what was told before, nobody has heard. */
    Connected: [];
  };
  messagingHub: {
    MessageThreadChanged: [companyKey?: string];
    MessageChanged: [companyKey?: string, messageThreadKey?: string];
    ReadReceiptChanged: [companyKey?: string, messageThreadKey?: string];
  };
  uploadedAttachmentHub: {
    VirusScanStatusChanged: [uploadedAttachmentKey?: string];
  };
  notificationCenterHub: {
    NotificationCenterItemChanged: [];
  };
}

type Arguments<Hub extends keyof HubEvents, Event extends keyof HubEvents[Hub]> = Extract<
  HubEvents[Hub][Event],
  unknown[]
>;
type Handler = (...args: (string | undefined)[]) => void;

const handlersByEvent = new Map<string, Set<Handler>>();
const nameOf = (hub: string, event: string) => `${hub}/${event}`;

/** Gives the function that ends it. */
export function onHubEvent<
  Hub extends keyof HubEvents,
  Event extends keyof HubEvents[Hub] & string,
>(hub: Hub, event: Event, handler: (...args: Arguments<Hub, Event>) => void): () => void {
  const name = nameOf(hub, event);
  const handlers = handlersByEvent.get(name) ?? new Set();
  let isOver = false;
  function hear(...args: (string | undefined)[]) {
    if (isOver) return;
    try {
      handler(...(args as Arguments<Hub, Event>));
    } catch (error) {
      Log.error(error);
    }
  }
  // Each subscription is its own, also for the same function: whoever comes next has heard nothing yet.
  const listener = event === GATHERED_BY_ITS_LISTENER ? hear : steadily(hear);
  handlersByEvent.set(name, handlers.add(listener));
  return () => {
    isOver = true;
    handlers.delete(listener);
  };
}

export function useHubEvent<
  Hub extends keyof HubEvents,
  Event extends keyof HubEvents[Hub] & string,
>(hub: Hub, event: Event, handler: (...args: Arguments<Hub, Event>) => void): void {
  const callLatestHandler = useEffectEvent(handler);

  useEffect(
    function listenWhileMounted() {
      return onHubEvent(hub, event, (...args) => callLatestHandler(...args));
    },
    [hub, event],
  );
}

const isAway = () => AppState.currentState === 'background';

/**
 * Takes `{ hub, event, payload }` as it came in, also as JSON text. Whatever else it is, nobody hears
 * of it. Nor does anybody while the app is in the background, where nothing is to call the service.
 */
export function tellHubEvent(received: unknown): void {
  if (isAway()) return;
  const { hub, event, payload } = (parsed(received) ?? {}) as Record<string, unknown>;
  if (typeof hub !== 'string' || typeof event !== 'string') return;

  const given = parsed(payload);
  const args = Array.isArray(given) ? given.map(textOf) : [];
  for (const listener of [...(handlersByEvent.get(nameOf(hub, event)) ?? [])]) listener(...args);
}

/** Which waits for the end of a burst, and then asks once. */
const GATHERED_BY_ITS_LISTENER = 'NotificationCenterItemChanged';
const PACE_MS = 1000;

/**
 * Listeners answer with questions to the service. So they hear what comes fifty times in a second at once, and from then
 * on once a second, the last of it included.
 */
function steadily(hear: Handler): Handler {
  /** What was heard within the last second, by its arguments, and whether it has come again since. */
  const heardLately = new Map<string, boolean>();

  return function listen(...args) {
    const news = JSON.stringify(args);
    if (heardLately.has(news)) {
      heardLately.set(news, true);
      return;
    }
    heardLately.set(news, false);
    setTimeout(function goOn() {
      const isDue = heardLately.get(news);
      if (isDue && isAway()) {
        setTimeout(goOn, PACE_MS);
        return;
      }
      heardLately.delete(news);
      if (isDue) listen(...args);
    }, PACE_MS);
    hear(...args);
  };
}

function parsed(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}

/** Keys are compared as texts, however they were sent. */
const textOf = (argument: unknown) =>
  typeof argument === 'string' || typeof argument === 'number' ? String(argument) : undefined;
