import type { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { isFeatureEnabled } from 'app/session/auth';

export function useIsOn(feature: FeatureKey): boolean {
  return useAppSelector((state) => isFeatureEnabled(state, feature));
}
