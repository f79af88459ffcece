import { EntryType } from 'app/foundation/sharedTypes';
import type { ScheduleListItem } from '../data/listItem';

/** The fields that tell a row of a schedule from every other. */
type Identity = Pick<
  ScheduleListItem,
  | 'ScheduleEntryType'
  | 'SwapMarketItemKey'
  | 'ScheduleKey'
  | 'DailyCaseKey'
  | 'EncounterKey'
  | 'RequestKey'
  | 'RoomAssignmentKey'
> & { StaffMember?: { StaffMemberKey?: string }; Task?: { TaskKey?: string } };

/** The first entry of each identity stays. */
export function deduplicateScheduleEntries<Item extends Identity>(
  entries: readonly Item[],
): Item[] {
  const identities = new Set<string>();
  return entries.filter((entry) => {
    const identity = identityOf(entry);
    if (identities.has(identity)) return false;
    identities.add(identity);
    return true;
  });
}

function identityOf(entry: Identity): string {
  const { ScheduleEntryType, SwapMarketItemKey } = entry;
  if (ScheduleEntryType === EntryType.SwapMarketItem) {
    return [ScheduleEntryType, SwapMarketItemKey].join();
  }
  return [
    ScheduleEntryType,
    SwapMarketItemKey,
    entry.ScheduleKey,
    entry.DailyCaseKey,
    entry.EncounterKey,
    entry.RequestKey,
    entry.StaffMember?.StaffMemberKey,
    entry.RoomAssignmentKey,
    entry.Task?.TaskKey,
  ].join();
}
