import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { getSelectedCompany } from 'app/session/companies';

export const getCurrentCompanyIsEnhancedSecurity = (state: RootState) =>
  getSelectedCompany(state)?.IsEnhancedMobileSecurity ?? false;

/** Whether patient data may be shown: a company without enhanced security never hides it. */
export function getHasPhiEnabled(state: RootState): boolean {
  return getSelectedCompany(state)?.IsEnhancedMobileSecurity === false || state.auth.hasPhiEnabled;
}

export const isPhiBlockedByAuth = (state: RootState) =>
  isFeatureEnabled(state, FeatureKey.EnhancedMobileSecurityUpdates) && !getHasPhiEnabled(state);
