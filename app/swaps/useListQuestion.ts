import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';

/** By which each of the lists of swaps and posted shifts is asked for: `useSwapHistoryBundlesQuery(...useListQuestion())`. */
export function useListQuestion() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  return [{ companyKey }, ASKED_ON_OPENING] as const;
}
