import type { ConflictReason } from 'app/conflicts/state';
import type { ScheduleEntryConflictDto, SwappedEntry } from '../state';

interface RowAlert {
  conflictReason: ConflictReason;
  extraConflictCount: number;
  /** What the assignment that is given away shows in place of its task's abbreviation. */
  conflictScheduleEntryDisplayNames: Record<string, string>;
  /** Of that assignment, where the reason is about its task. */
  scheduleEntryKey?: string;
}

/** What speaks first against a trade. */
export function alertOfRow(
  { AssignmentConflictReasons: [conflictReason, ...others] }: ScheduleEntryConflictDto,
  { ScheduleKey = '', DisplayName, Task }: SwappedEntry,
): RowAlert | undefined {
  if (!conflictReason) return undefined;
  const isAboutOwn = conflictReason.MessageData?.TaskKey === Task.TaskKey;
  return {
    conflictReason,
    extraConflictCount: others.length,
    conflictScheduleEntryDisplayNames: DisplayName ? { [ScheduleKey]: DisplayName } : {},
    scheduleEntryKey: isAboutOwn ? ScheduleKey : undefined,
  };
}
