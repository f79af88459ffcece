import { countGaps } from 'app/foundation/records';
import type { RecentAndAssociatedTimePunches, TimePunchSummary } from '../state';

/** Punches that follow each other, for the same task at the same place. */
export type PunchSection = readonly [TimePunchSummary, ...TimePunchSummary[]];

/** In the order in which they were made. */
export function toPunchSections({
  mostRecentPunch,
  associatedTimePunchResults,
}: RecentAndAssociatedTimePunches): PunchSection[] {
  const punches = countGaps(associatedTimePunchResults).items.toReversed();
  if (mostRecentPunch) punches.push(mostRecentPunch);

  const sections: [TimePunchSummary, ...TimePunchSummary[]][] = [];
  for (const punch of punches) {
    const latest = sections.at(-1);
    if (latest && isOfSameKind(latest[0], punch)) latest.push(punch);
    else sections.push([punch]);
  }
  return sections;
}

const isOfSameKind = (one: TimePunchSummary, other: TimePunchSummary) =>
  one.timeTaskAbbreviation === other.timeTaskAbbreviation &&
  // The service leaves it out, or leaves it empty.
  (one.locationAbbreviation || '') === (other.locationAbbreviation || '');
