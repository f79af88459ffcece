import { timeOfUtc } from 'app/foundation/dates';

/** As the service takes it. Nothing if there is none, or if one of them can't be read. */
export function newestTime(texts: string[]): string | undefined {
  const newest = texts.reduce((latest, text) => Math.max(latest, timeOfUtc(text)), 0);
  return newest > 0 ? new Date(newest).toISOString() : undefined;
}
