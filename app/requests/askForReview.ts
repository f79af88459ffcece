import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { tryRequestReview } from 'app/review';
import { isFeatureEnabled } from 'app/session/auth';

/** After a decision, when people are in the mood for it. */
export const askForReview: AppThunk = (dispatch, getState) => {
  if (isFeatureEnabled(getState(), FeatureKey.MobileInAppReviewRequests)) {
    dispatch(tryRequestReview());
  }
};
