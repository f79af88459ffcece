import { FeatureKey } from 'app/foundation/sharedTypes';
import { askForReviewIf } from 'app/review';

/** After a decision, or a swap that was sent. */
export const askForReview = askForReviewIf(FeatureKey.MobileInAppReviewSwaps);
