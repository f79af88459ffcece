import { recordCall, steered } from '../twin';

interface StoreReviewAnswer {
  isAvailable?: boolean;
  hasRun?: boolean;
}

export async function isStoreReviewAvailable(): Promise<boolean> {
  return steered<StoreReviewAnswer>('storeReview', {}).isAvailable ?? true;
}

export async function requestStoreReview(): Promise<boolean> {
  recordCall('storeReview', 'request');
  return steered<StoreReviewAnswer>('storeReview', {}).hasRun ?? true;
}
