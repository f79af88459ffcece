import type {
  ClockAssignment,
  NewPunch,
  SelectedKeys,
  TimeClockLocation,
  TimePunchClockInData,
  TimeTask,
} from '../state';

/** What a punch will be for. The page shows it, and this is what is sent. */
export interface Chosen {
  task?: TimeTask;
  location?: TimeClockLocation;
  assignment?: ClockAssignment;
}

/** Whatever the person didn't choose, or can't have any more, is the first one offered. */
export function findChosen(
  { timeTasks, allLocations, recommendedLocations, assignments }: TimePunchClockInData,
  { selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey }: SelectedKeys,
): Chosen {
  return {
    task: timeTasks?.find(({ taskKey }) => taskKey === selectedTaskKey) ?? timeTasks?.[0],
    location:
      allLocations?.find(({ locationKey }) => locationKey === selectedLocationKey) ??
      recommendedLocations?.[0] ??
      allLocations?.[0],
    assignment:
      assignments?.find(({ scheduleEntryKey }) => scheduleEntryKey === selectedScheduleEntryKey) ??
      assignments?.[0],
  };
}

export const keysOf = ({ task, location, assignment }: Chosen): SelectedKeys => ({
  selectedTaskKey: task?.taskKey,
  selectedLocationKey: location?.locationKey,
  selectedScheduleEntryKey: assignment?.scheduleEntryKey,
});

export const toPunch = (
  { task, location, assignment }: Chosen,
  startDateTime: NewPunch['startDateTime'],
): NewPunch | undefined =>
  task && {
    taskKey: task.taskKey,
    startDateTime,
    scheduleKey: assignment?.scheduleEntryKey,
    locationKey: location?.locationKey,
  };
