import { EntryType } from 'app/foundation/sharedTypes';

/** A row of a schedule, with the fields that tell it from every other. */
export interface ScheduleListItem {
  /** Absent for an ordinary shift. */
  ScheduleEntryType?: EntryType;
  SwapMarketItemKey?: string;
  ScheduleKey?: string;
  DailyCaseKey?: string;
  EncounterKey?: string;
  RequestKey?: string;
  RoomAssignmentKey?: string;
  StaffMember?: { StaffMemberKey?: string };
  Task?: { TaskKey?: string };
  Date: string;
}

/** The first entry of each identity stays. */
export function deduplicateScheduleEntries<Item extends ScheduleListItem>(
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

function identityOf(entry: ScheduleListItem): string {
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
