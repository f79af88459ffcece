import { makeDateWithUTCString } from 'app/foundation/dates';

/** In milliseconds; not a number when there is no date, or none that can be read. */
export function timeOfUtc(text: string | null | undefined): number {
  if (!text) return Number.NaN;
  try {
    return makeDateWithUTCString(text).toDate().getTime();
  } catch {
    return Number.NaN;
  }
}

/** As the service takes it. Nothing if there is none, or if one of them can't be read. */
export function newestTime(texts: string[]): string | undefined {
  const newest = texts.reduce((latest, text) => Math.max(latest, timeOfUtc(text)), 0);
  return newest > 0 ? new Date(newest).toISOString() : undefined;
}
