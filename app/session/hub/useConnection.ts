import { DozaraConfig } from 'app/foundation/config';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { getAccessToken } from 'app/session/auth';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { type ConnectionState, initialConnectionState, runConnection } from './runConnection';

/** Connected while somebody is signed in, looks at the app, and the service wants it. */
export function useConnection(): ConnectionState {
  const accessToken = useAppSelector(getAccessToken);
  const isOn = useIsOn(FeatureKey.MobileSignalrRealTimeUpdates);
  const isActive = useIsActive();
  const [state, setState] = useState(initialConnectionState);

  useEffect(
    function keepConnected() {
      if (!accessToken || !isOn || !isActive || !DozaraConfig.signalrUrl) return undefined;
      return runConnection(accessToken, setState);
    },
    [accessToken, isOn, isActive],
  );

  return state;
}

function useIsActive(): boolean {
  const [isActive, setIsActive] = useState(AppState.currentState === 'active');

  useEffect(function watchAppState() {
    const subscription = AppState.addEventListener('change', (next) =>
      setIsActive(next === 'active'),
    );
    return () => subscription.remove();
  }, []);

  return isActive;
}
