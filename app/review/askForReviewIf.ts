import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import type { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { tryRequestReview } from './tryRequestReview';

/** After something that people are glad to have done, each with a switch of its own. */
export const askForReviewIf =
  (feature: FeatureKey): AppThunk =>
  (dispatch, getState) => {
    if (isFeatureEnabled(getState(), feature)) dispatch(tryRequestReview());
  };
