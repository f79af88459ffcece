import type { FeatureKey } from './sharedTypes';
import { type RootState, useAppSelector } from './state';

type Features = RootState['auth']['features'];

let known: { features: Features; isOn: Map<FeatureKey, boolean> } | undefined;

/** A switch that the service did not send is off. */
export function isFeatureEnabled({ auth: { features } }: RootState, key: FeatureKey): boolean {
  // Each change of the store asks for dozens of them.
  if (known?.features !== features) known = { features, isOn: readSwitches(features) };
  return known.isOn.get(key) ?? false;
}

/** Of a switch that was sent twice, the first counts. */
function readSwitches(features: Features): Map<FeatureKey, boolean> {
  const entries = features.map(({ FeatureKey, IsEnabled }) => [FeatureKey, IsEnabled] as const);
  return new Map(entries.reverse());
}

export function useIsOn(key: FeatureKey): boolean {
  return useAppSelector((state) => isFeatureEnabled(state, key));
}
