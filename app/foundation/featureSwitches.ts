import type { FeatureKey } from './sharedTypes';
import { type RootState, useAppSelector } from './state';

/** A switch that the service did not send is off. */
export function isFeatureEnabled(state: RootState, key: FeatureKey): boolean {
  return state.auth.features.find((feature) => feature.FeatureKey === key)?.IsEnabled ?? false;
}

export function useIsOn(key: FeatureKey): boolean {
  return useAppSelector((state) => isFeatureEnabled(state, key));
}
