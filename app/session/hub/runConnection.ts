import type { HubConnection } from '@microsoft/signalr';
import { DozaraConfig } from 'app/foundation/config';
import { tellHubEvent } from 'app/foundation/hubEvents';
import { Log } from 'app/foundation/log';
import { fetchAuthHeader } from 'app/session/server';
import { HEARD_EVENTS } from './signalREvents';

export interface ConnectionState {
  /** Until a first connection has started, and while a lost one is quickly made again. */
  loading: boolean;
  isConnected: boolean;
  connection?: Pick<HubConnection, 'on' | 'off' | 'invoke'>;
}

export const initialConnectionState: ConnectionState = { loading: true, isConnected: false };

const RETRY_MS = 5000;
const LONGEST_RETRY_MS = 60_000;
const QUICK_RETRIES = 3;

/** A network that lets no such connection through would otherwise keep the phone busy all day. */
export function retryDelay(failures: number): number {
  return Math.min(RETRY_MS * 2 ** Math.max(0, failures - QUICK_RETRIES), LONGEST_RETRY_MS);
}

const RECONNECT_MS = [0, 2000, 10_000, 30_000];
const SHORTEST_SPREAD_MS = 4000;

/**
 * A service that is started anew loses all of its phones in one moment. They would be back in one moment, too, each with
 * its questions.
 */
const spread = (delay: number) => delay + Math.random() * Math.max(delay, SHORTEST_SPREAD_MS);

/** What is lost sooner was no success: a hub may take phones and lose them again, all day long. */
const STEADY_MS = 60_000;

/**
 * Keeps one connection for one access token until the function that it gives is called. From then on
 * it announces nothing more, as another run may have begun.
 */
export function runConnection(
  accessToken: string,
  announce: (state: ConnectionState) => void,
): () => void {
  let isOver = false;
  /** Since a connection last stood for a minute: tries that failed, and connections that were soon lost. */
  let failures = 0;
  let connectedAt: number | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let connection: HubConnection | undefined;

  const announceIfRunning = (state: ConnectionState) => {
    if (!isOver) announce(state);
  };

  function announceConnected() {
    if (isOver) return;
    connectedAt = performance.now();
    announce({ loading: false, isConnected: true, connection });
    tellHubEvent({ hub: 'realTimeHub', event: 'Connected' });
  }

  function countLoss() {
    if (connectedAt === undefined) return;
    const wasSteady = performance.now() - connectedAt >= STEADY_MS;
    failures = wasSteady ? 1 : failures + 1;
    connectedAt = undefined;
  }

  /** The client begins anew with each loss, so it only makes good the first of several. */
  const reconnectPolicy = {
    nextRetryDelayInMilliseconds({ previousRetryCount }: { previousRetryCount: number }) {
      countLoss();
      const delay = RECONNECT_MS[previousRetryCount];
      return failures > 1 || delay === undefined ? null : spread(delay);
    },
  };

  function tryAgainLater() {
    retry = setTimeout(start, spread(retryDelay(failures)));
  }

  async function start() {
    try {
      connection ??= await build();
      if (isOver) return;
      await connection.start();
      if (isOver) return;
      Log.info('SignalR connection established');
      announceConnected();
    } catch (error) {
      if (isOver) return;
      // One report tells as much as hundreds.
      Log.warn(`SignalR Connection Error: ${redact(error)}`, { logToBugsnag: failures === 0 });
      failures += 1;
      tryAgainLater();
    }
  }

  async function build(): Promise<HubConnection> {
    // Fetched when it's first needed: most of the app does without.
    const { HttpTransportType, HubConnectionBuilder, LogLevel } = await import(
      '@microsoft/signalr'
    );
    const built = new HubConnectionBuilder()
      .withUrl(DozaraConfig.signalrUrl as string, {
        skipNegotiation: true,
        transport: HttpTransportType.WebSockets,
        async accessTokenFactory() {
          // Renews one that has run out; the new one begins a run of its own.
          await fetchAuthHeader();
          return accessToken;
        },
      })
      .withAutomaticReconnect(reconnectPolicy)
      // In a browser the token is part of the address, which the client writes into its log.
      .configureLogging({
        log(level, message) {
          if (level >= LogLevel.Debug) Log.debug(redact(message), { logTag: 'SignalR' });
        },
      })
      .build();

    built.onreconnecting(() => announceIfRunning(initialConnectionState));
    built.onreconnected(() => {
      Log.info('SignalR connection successfully reconnected');
      // The hub takes it for a new one, which is in no group yet.
      announceConnected();
    });
    // The client has given up, or the hub has sent it away.
    built.onclose(() => {
      Log.info('SignalR connection closed');
      if (isOver) return;
      announce({ loading: false, isConnected: false });
      countLoss();
      tryAgainLater();
    });
    for (const [event, names] of HEARD_EVENTS) {
      built.on(event, (...given) => {
        if (!isOver) tellHubEvent({ hub: 'realTimeHub', event, payload: inOrder(given, names) });
      });
    }
    return built;
  }

  start();

  return function end() {
    isOver = true;
    clearTimeout(retry);
    announce(initialConnectionState);
    connection?.stop().then(
      () => Log.info('SignalR connection stopped'),
      (error) => Log.warn(`Failed to close SignalR connection: ${redact(error)}`),
    );
  };
}

/** They may also come as one record. */
function inOrder(given: unknown[], names: string[]): unknown[] {
  const [first] = given;
  if (typeof first !== 'object' || first === null) return given;
  return names.map((name) => (first as Record<string, unknown>)[name]);
}

const redact = (message: unknown) => String(message).replace(/(access_token=)[^&\s]*/g, '$1…');
