import { type RootState, useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { isPhiBlockedByAuth } from 'app/session/navItems';
import { useMemo } from 'react';
import type { OfMessaging } from './threadCalls';

export const getMessagingArgs = (state: RootState): OfMessaging => ({
  companyKey: getSelectedCompanyOrThrow(state).CompanyKey,
  phiEnabled: !isPhiBlockedByAuth(state),
});

/** For all questions of a screen: with it, they are asked anew whenever patient data are hidden or shown. */
export function useMessagingArgs(): OfMessaging {
  const companyKey = useAppSelector((state) => getSelectedCompanyOrThrow(state).CompanyKey);
  const phiEnabled = useAppSelector((state) => !isPhiBlockedByAuth(state));
  return useMemo(() => ({ companyKey, phiEnabled }), [companyKey, phiEnabled]);
}
