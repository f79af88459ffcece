import { DozaraDate, getNow, makeDateWithUTCString } from 'app/foundation/dates';
import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { isStoreReviewAvailable, requestStoreReview } from 'app/platform/device/storeReview';
import { getInAppReviewSettings, type InAppReviewSettings } from 'app/session/navItems';
import { getCurrentUser } from 'app/session/users';
import { readStaggeredDate } from './staggeredDate';

const BEFORE_ALL_USERS = '2017-01-01';

/**
 * Asks for a review in the store, for whoever has just got something done. False: this person isn't
 * asked now. Never rejects: no request or swap may fail because of it.
 */
export const tryRequestReview = (): AppThunk<Promise<boolean>> => async (_dispatch, getState) => {
  try {
    const settings = getInAppReviewSettings(getState());
    const createdAt = getCurrentUser(getState())?.CreationDateUtc;
    if (!settings || !(await isStoreReviewAvailable())) return false;
    if (!(await mayBeAsked(settings, createdAt))) return false;

    const hasRun = await requestStoreReview();
    if (hasRun) {
      Log.warn('App Review Prompt', { logTag: 'AppReview' });
      const now = getNow().toISOString();
      await storeDataInLocalStorage(LocalStorageSections.LastReviewPromptAttempt, now);
    }
    return hasRun;
  } catch {
    return false;
  }
};

async function mayBeAsked(settings: InAppReviewSettings, createdAt?: string): Promise<boolean> {
  const now = getNow();
  const firstLogin = createdAt
    ? makeDateWithUTCString(createdAt)
    : new DozaraDate(BEFORE_ALL_USERS);
  const staggeredDate = await readStaggeredDate(settings, now);
  const lastCrash = await readDate(LocalStorageSections.LastCrash);
  const lastPrompt = await readDate(LocalStorageSections.LastReviewPromptAttempt);
  const isLongSince = (date: DozaraDate | undefined, months: number) =>
    date === undefined || now.monthsSince(date) >= months;

  return (
    isLongSince(firstLogin, settings.MinMonthsSinceFirstLogin) &&
    isLongSince(lastCrash, settings.MinMonthsSinceLastCrash) &&
    isLongSince(lastPrompt, settings.MinMonthsSinceLastReviewPromptAttempt) &&
    (staggeredDate === undefined || staggeredDate.isBefore(now))
  );
}

async function readDate(key: LocalStorageSections): Promise<DozaraDate | undefined> {
  const text = await retrieveDataInLocalStorage(key);
  return text ? new DozaraDate(text) : undefined;
}
