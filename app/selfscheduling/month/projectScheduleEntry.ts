import { DozaraDate } from 'app/foundation/dates';
import { Log } from 'app/foundation/log';
import { TaskVisibilityType } from 'app/foundation/sharedTypes';
import {
  type SelfSchedulingAssignments,
  type SelfSchedulingTask,
  type SelfSchedulingTasks,
  SelfSchedulingType,
} from '../state';
import type { LabelledTask, SelfSchedulingCalendarEntry } from './types';

type TimeText = string | null | undefined;

/** What a person has in a period. A damaged record doesn't take the others along. */
export function projectScheduleEntries({ assignments, tasks }: SelfSchedulingAssignments) {
  const entries = assignments
    .map((assignment) => projectScheduleEntry(assignment, tasks))
    .filter((entry) => entry !== undefined);
  const missing = assignments.length - entries.length;
  if (missing > 0) {
    Log.warnOnce(`${missing} assignments left out: their task or day can't be read`, {
      logTag: 'SelfScheduling',
    });
  }
  return entries;
}

function projectScheduleEntry(
  { taskKey, date, startTime, endTime, status, isPending }: Assignment,
  tasks: SelfSchedulingTasks,
): SelfSchedulingCalendarEntry | undefined {
  const task = tasks[taskKey];
  if (!task || !isDay(date)) return undefined;
  return {
    Type: SelfSchedulingType.DozaraEvent,
    TaskKey: taskKey,
    Date: date,
    StartDateTime: startTime ?? null,
    EndDateTime: endTime ?? null,
    Status: status,
    IsPending: isPending,
    Task: projectScheduleTaskFromDto(task, startTime, endTime),
  };
}

function isDay(text: string | null): boolean {
  try {
    return Boolean(text && new DozaraDate(text));
  } catch {
    return false;
  }
}

type Assignment = SelfSchedulingAssignments['assignments'][number];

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
