import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { useIsOn } from 'app/foundation/featureSwitches';
import { Log } from 'app/foundation/log';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { DozaraTelemetry } from 'app/foundation/telemetry';
import { getSelectedCompanyKey } from 'app/session/companies';
import { getCurrentUser } from 'app/session/users';
import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import type { AppStore } from './store';

/** Traces the app from the moment its feature switch is on, until the app ends. */
export function TelemetryProvider({ store, children }: PropsWithChildren<{ store: AppStore }>) {
  const isEnabled = useIsOn(FeatureKey.MobileOtel);

  function startTracing() {
    const telemetry = DozaraTelemetry.getInstance();
    if (!isEnabled || telemetry.isInitialized) return;
    telemetry
      .init({ applicationName: 'Dozara Mobile', readOwner: () => readOwner(store) })
      .catch((error) => Log.error(error instanceof Error ? error.message : error));
  }
  const startLatest = useEffectEvent(startTracing);
  useEffect(() => startLatest(), [isEnabled]);
  // A browser without a connection couldn't fetch what it takes.
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, startTracing);

  return children;
}

function readOwner(store: AppStore) {
  const state = store.getState();
  return {
    userKey: getCurrentUser(state)?.UserKey,
    companyKey: getSelectedCompanyKey(state) ?? undefined,
  };
}
