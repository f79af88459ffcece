import {
  useSwapBundlesPendingQuery,
  useSwapHistoryBundlesQuery,
  useSwapPendingOthersBundlesQuery,
} from '../api';
import { useListQuestion } from '../useListQuestion';
import { SwapsPage, swapsPageOptions } from './SwapsPage';

/** What waits for this person, as one of the two or as an administrator. */
export function SwapActionNeeded() {
  return <SwapsPage isActionNeeded query={useSwapBundlesPendingQuery(...useListQuestion())} />;
}

/** What waits for somebody else. */
export function SwapPendingOthers() {
  return <SwapsPage query={useSwapPendingOthersBundlesQuery(...useListQuestion())} />;
}

/** What became of the rest. */
export function SwapHistory() {
  return <SwapsPage query={useSwapHistoryBundlesQuery(...useListQuestion())} />;
}

SwapActionNeeded.navigationOptions = swapsPageOptions;
SwapPendingOthers.navigationOptions = swapsPageOptions;
SwapHistory.navigationOptions = swapsPageOptions;
