import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  useSwapBundlesPendingQuery,
  useSwapHistoryBundlesQuery,
  useSwapPendingOthersBundlesQuery,
} from '../api';
import { SwapsPage, swapsPageOptions } from './SwapsPage';

/** What waits for this person, as one of the two or as an administrator. */
export function SwapActionNeeded() {
  return <SwapsPage isActionNeeded query={useSwapBundlesPendingQuery(...useQuestion())} />;
}

/** What waits for somebody else. */
export function SwapPendingOthers() {
  return <SwapsPage query={useSwapPendingOthersBundlesQuery(...useQuestion())} />;
}

/** What became of the rest. */
export function SwapHistory() {
  return <SwapsPage query={useSwapHistoryBundlesQuery(...useQuestion())} />;
}

function useQuestion() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  return [{ companyKey }, ASKED_ON_OPENING] as const;
}

SwapActionNeeded.navigationOptions = swapsPageOptions;
SwapPendingOthers.navigationOptions = swapsPageOptions;
SwapHistory.navigationOptions = swapsPageOptions;
