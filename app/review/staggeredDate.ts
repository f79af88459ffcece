import { DozaraDate, makeDateWithUTCString } from 'app/foundation/dates';
import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import type { InAppReviewSettings } from 'app/session/navItems';

/**
 * Before the day from which everybody may be asked, each phone of a company draws a week of its own, so
 * that the reviews don't come all at once. Nothing from that day on.
 */
export async function readStaggeredDate(
  { SeededUserEffectiveDateUTC, SeededGroupCount }: InAppReviewSettings,
  now: DozaraDate,
): Promise<DozaraDate | undefined> {
  const effectiveDate = makeDateWithUTCString(SeededUserEffectiveDateUTC);
  if (!now.isBefore(effectiveDate)) return undefined;

  const draw = {
    [LocalStorageSections.SeedAppReviewEffectiveDate]: effectiveDate.toISOString(),
    [LocalStorageSections.SeedGroupCount]: String(SeededGroupCount),
  };
  const drawnDate = await retrieveDataInLocalStorage(
    LocalStorageSections.SeededAppReviewElgibilityDate,
  );
  if (drawnDate && (await isStored(draw))) return new DozaraDate(drawnDate);

  const weeksEarlier = Math.floor(Math.random() * (SeededGroupCount + 1));
  const date = effectiveDate.subWeeks(weeksEarlier);
  await store({
    ...draw,
    [LocalStorageSections.SeededAppReviewElgibilityDate]: date.toISOString(),
  });
  return date;
}

async function isStored(values: Record<string, string>): Promise<boolean> {
  const stored = await Promise.all(Object.keys(values).map(retrieveDataInLocalStorage));
  return Object.values(values).every((value, index) => value === stored[index]);
}

async function store(values: Record<string, string>): Promise<void> {
  await Promise.all(
    Object.entries(values).map(([key, value]) => storeDataInLocalStorage(key, value)),
  );
}
