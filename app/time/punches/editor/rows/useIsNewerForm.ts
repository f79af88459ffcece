import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';

/** It has places and overrides, and greys what isn't a value. */
export const useIsNewerForm = () => useIsOn(FeatureKey.MobileTimePunchesAndLocationsOverrides);
