import * as StoreReview from 'expo-store-review';
import { whilePhoneAsks } from '../screen/phoneWindows';

export function isStoreReviewAvailable(): Promise<boolean> {
  return StoreReview.isAvailableAsync();
}

/** True once the store has had its turn: it tells nobody whether it asked, or what was answered. */
export async function requestStoreReview(): Promise<boolean> {
  await whilePhoneAsks(StoreReview.requestReview);
  return true;
}
