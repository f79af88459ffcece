import type { Task } from '../hospital/tasks.ts';
import { olderStyle } from '../schedule/records.ts';
import { taskRecord } from '../schedule/scheduleItems.ts';
import type { ClockViewer } from './clockViewer.ts';
import { ATTESTATION_MESSAGE_KEY, type Punch } from './punchBook.ts';

export const olderTask = ({ taskKey, name, abbreviation, style, start, end }: Task) => ({
  TaskKey: taskKey,
  Name: name,
  Abbreviation: abbreviation,
  Style: olderStyle(style),
  ShowStartTime: start !== undefined,
  ShowEndTime: end !== undefined,
});

/** The open punch for the bar. */
export function punchRecord({ book: { rules } }: ClockViewer, punch: Punch) {
  const { task, shift, errors } = punch;
  return {
    TimePunchEventKey: punch.punchKey,
    StartDateTime: punch.start,
    Task: task && olderTask(task),
    ScheduleEntry: shift && { ScheduleKey: shift.shiftKey, Task: olderTask(shift.task) },
    HasError: errors !== undefined,
    Errors: errors && { GeoVerification: errors },
    IsTimePunchAttestationEnabled: rules.isAttested,
    TimePunchAttestationMessageKey: rules.isAttested ? ATTESTATION_MESSAGE_KEY : null,
    TimePunchAttestationMessage: rules.isAttested ? rules.attestationMessage : null,
    IsUnplanned: shift === undefined,
  };
}

/** The same for the page that transfers it. */
export const punchWithPlace = ({ toWall }: ClockViewer, { start, place, task, shift }: Punch) => ({
  startDateTime: toWall(start),
  location: place && { locationKey: place.locationKey, name: place.locationName },
  task: task && taskRecord(task),
  scheduleEntry: shift && { scheduleKey: shift.shiftKey, task: taskRecord(shift.task) },
});

/** One line of what somebody worked. */
export const punchSummary = (
  { toWall }: ClockViewer,
  { task, place, shift, start, end }: Punch,
) => ({
  timeTaskAbbreviation: task?.abbreviation,
  timeTaskTextColor: task?.style.foreground,
  timeTaskBackgroundColor: task?.style.background,
  locationAbbreviation: place?.locationName,
  assignmentAbbreviation: shift?.task.abbreviation,
  assignmentTextColor: shift?.task.style.foreground,
  assignmentBackgroundColor: shift?.task.style.background,
  startDate: toWall(start),
  endDate: toWall(end),
});
