import { EventEmitter } from 'eventemitter3';
import { useEffect, useEffectEvent } from 'react';

/** A failure that nobody else tells: an `UntoldFailure`. */
export const API_ERROR_EVENT = 'API_ERROR';
export const UNAUTHORIZED_ACCESS_EVENT = 'UNAUTHORIZED_ACCESS';
export const INSUFFICIENT_STORAGE_EVENT = 'INSUFFICIENT_STORAGE';
export const IDLE_TIMEOUT_EVENT = 'IDLE_TIMEOUT';
/** The app can't be shown before the person has proved who they are. */
export const PROOF_MISSING_EVENT = 'PROOF_MISSING';
export const NETWORK_UNREACHABLE_EVENT = 'NETWORK_UNREACHABLE';
/** The notice over the whole app is gone, and the keyboard went with it. */
export const CONNECTION_NOTICE_GONE_EVENT = 'CONNECTION_NOTICE_GONE';
export const RESUME_COMPLETE_EVENT = 'RESUME_COMPLETE';
export const REFRESH_SCHEDULE_EVENT = 'REFRESH_SCHEDULE';
/** The service has shifts otherwise now. */
export const SCHEDULE_CHANGED_EVENT = 'SCHEDULE_CHANGED';
/** Somebody pressed hidden patient data: they are to prove who they are. */
export const REVEAL_HIDDEN_DATA_EVENT = 'REVEAL_HIDDEN_DATA';
export const DISCONNECT_CALENDAR_EVENT = 'DISCONNECT_CALENDAR';

export interface UntoldFailure {
  error: unknown;
  title?: string;
}

/** Between parts of the app that don't know each other; nothing is kept for later listeners. */
export const eventEmitter = new EventEmitter();

// biome-ignore lint/suspicious/noExplicitAny: each event has its own payload
export function useEventListener(name: string, handler: (payload?: any) => void): void {
  const callLatestHandler = useEffectEvent(handler);

  useEffect(
    function listenWhileMounted() {
      const listener = (payload?: unknown) => callLatestHandler(payload);
      eventEmitter.on(name, listener);
      return () => {
        eventEmitter.off(name, listener);
      };
    },
    [name],
  );
}
