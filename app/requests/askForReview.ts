import { FeatureKey } from 'app/foundation/sharedTypes';
import { askForReviewIf } from 'app/review';

/** After a decision, when people are in the mood for it. */
export const askForReview = askForReviewIf(FeatureKey.MobileInAppReviewRequests);
