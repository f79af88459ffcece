import { countAll, findFirst, findOnly, type WithGaps } from 'app/foundation/records';
import {
  type ClockAssignment,
  findNearest,
  type NewPunch,
  type SelectedKeys,
  type TimeClockLocation,
  type TimePunchClockInData,
  type TimeTask,
} from '../state';

/** What a punch will be for. The page shows it, and this is what is sent. */
export interface Chosen {
  task?: TimeTask;
  location?: TimeClockLocation;
  assignment?: ClockAssignment;
}

/**
 * Whatever the person didn't choose, or can't have any more, is the first one offered. Where something offered can't be
 * shown, only they can say.
 */
export function findChosen(
  offer: TimePunchClockInData,
  { selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey }: SelectedKeys,
): Chosen {
  const { timeTasks, allLocations, assignments } = offer;
  return {
    task:
      timeTasks.items.find(({ taskKey }) => taskKey === selectedTaskKey) ?? findFirst(timeTasks),
    location:
      allLocations.items.find(({ locationKey }) => locationKey === selectedLocationKey) ??
      findNearest(offer),
    assignment:
      assignments.items.find(
        ({ scheduleEntryKey }) => scheduleEntryKey === selectedScheduleEntryKey,
      ) ?? findFirst(assignments),
  };
}

/** What the person has to choose before there is a punch to send. */
export const describeMissing = (
  { timeTasks }: TimePunchClockInData,
  { task }: Chosen,
): string | undefined => (timeTasks.items.length > 0 && !task ? 'Select a time task' : undefined);

export const hasChoice = (offered: WithGaps<unknown>): boolean =>
  countAll(offered) > 0 && findOnly(offered) === undefined;

/** Some time tasks go without an assignment. */
export const canBeAssigned = ({ task }: Chosen): boolean => !task?.isIneligibleForAssociation;

/** Whether the punch could be for anything but what is chosen. */
export const isAnythingElseOffered = (offer: TimePunchClockInData, chosen: Chosen): boolean =>
  hasChoice(offer.allLocations) ||
  hasChoice(offer.timeTasks) ||
  (canBeAssigned(chosen) && hasChoice(offer.assignments));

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
