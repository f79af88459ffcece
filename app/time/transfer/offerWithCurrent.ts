import type { WithGaps } from 'app/foundation/records';
import type { Chosen } from '../newPunch/findChosen';
import type { CurrentTimePunchWithLocation, TimePunchClockInData } from '../state';

/** What the open punch is for, in the words of what can be chosen. */
export const readCurrentPunch = ({
  task,
  location,
  scheduleEntry,
}: CurrentTimePunchWithLocation): Chosen => ({
  task: { taskKey: task.taskKey, ...look(task) },
  location: location
    ? { locationKey: location.locationKey, locationName: location.name }
    : undefined,
  assignment: scheduleEntry
    ? { scheduleEntryKey: scheduleEntry.scheduleKey, ...look(scheduleEntry.task) }
    : undefined,
});

const look = (task?: Omit<CurrentTimePunchWithLocation['task'], 'taskKey'>) => ({
  abbreviation: task?.name ?? '',
  textColor: task?.style?.colorForegroundHex,
  backgroundColor: task?.style?.colorBackgroundHex,
});

/** What somebody works on may no longer be offered where they stand. They can stay with it all the same. */
export const offerWithCurrent = (
  offer: TimePunchClockInData,
  { task, location, assignment }: Chosen,
): TimePunchClockInData => ({
  ...offer,
  timeTasks: including(offer.timeTasks, task, 'taskKey'),
  allLocations: including(offer.allLocations, location, 'locationKey'),
  assignments: including(offer.assignments, assignment, 'scheduleEntryKey'),
});

function including<Item>(
  offered: WithGaps<Item>,
  own: Item | undefined,
  key: keyof Item,
): WithGaps<Item> {
  const { items } = offered;
  if (!own || items.some((item) => item[key] === own[key])) return offered;
  return { ...offered, items: [...items, own] };
}
