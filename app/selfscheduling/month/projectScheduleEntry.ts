import { isDateText } from 'app/foundation/dates';
import { Log } from 'app/foundation/log';
import type { WithGaps } from 'app/foundation/records';
import { TaskVisibilityType } from 'app/foundation/sharedTypes';
import { readNamed } from '../answers/readNamed';
import {
  type OwnAssignment,
  type SelfSchedulingAssignments,
  type SelfSchedulingTask,
  SelfSchedulingType,
} from '../state';
import type { LabelledTask, SelfSchedulingCalendarEntry } from './types';

type TimeText = string | null | undefined;

/** What a person has in a period. A damaged record doesn't take the others along. */
export function projectScheduleEntries({
  assignments,
  tasks,
}: SelfSchedulingAssignments): WithGaps<SelfSchedulingCalendarEntry> {
  const named = readNamed(assignments, tasks);
  const items = named.items.filter(({ date }) => isDateText(date)).map(projectScheduleEntry);
  const missing = assignments.length - items.length;
  if (missing > 0) {
    Log.warnOnce(`${missing} assignments left out: their task or day can't be read`, {
      logTag: 'SelfScheduling',
    });
  }
  return { items, missing };
}

const projectScheduleEntry = ({
  taskKey,
  task,
  date,
  startTime,
  endTime,
  status,
  isPending,
}: OwnAssignment & { task: SelfSchedulingTask }): SelfSchedulingCalendarEntry => ({
  Type: SelfSchedulingType.DozaraEvent,
  TaskKey: taskKey,
  Date: date,
  StartDateTime: startTime ?? null,
  EndDateTime: endTime ?? null,
  Status: status,
  IsPending: isPending,
  Task: projectScheduleTaskFromDto(task, startTime, endTime),
});

/** The task as labels draw it. */
const projectScheduleTaskFromDto = (
  { taskKey, name, abbreviation, style }: SelfSchedulingTask,
  start: TimeText,
  end: TimeText,
): LabelledTask => ({
  TaskKey: taskKey,
  Name: name,
  Abbreviation: abbreviation,
  ShowStartTime: Boolean(start),
  ShowEndTime: Boolean(end),
  Style: {
    ColorForegroundHex: style?.colorForegroundHex,
    ColorBackgroundHex: style?.colorBackgroundHex,
  },
  VisibilityType: TaskVisibilityType.ShowEverywhere,
});

export const projectTaskFromDto = projectScheduleTaskFromDto;
