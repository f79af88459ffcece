import { isDateText } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import { selfschedulingApi } from '../api';
import {
  type OwnAssignment,
  SelfSchedulingAssignmentActionType,
  type SelfSchedulingTask,
} from '../state';
import { toTimeOfDay } from './timeOfDay';

export interface ChosenAssignment {
  task: SelfSchedulingTask;
  /** As the service wrote them: times of day, or date-times. */
  startTime?: string | null;
  endTime?: string | null;
}

interface Change {
  action: SelfSchedulingAssignmentActionType;
  companyKey: string;
  periodKey: string;
  /** "YYYY-MM-DD" */
  date: string;
}

/** At once: until the month was asked for again, a day that was just taken would look free. */
export const showInMonth = (
  { action, companyKey, periodKey: scheduleViewPeriodKey, date }: Change,
  { task, startTime, endTime }: ChosenAssignment,
): AppThunk => {
  const changed = { taskKey: task.taskKey, date, startTime, endTime };
  const isChanged = (one: OwnAssignment | null) =>
    isDateText(one?.date) && nameOf(one) === nameOf(changed);
  return (dispatch) => {
    const period = { companyKey, scheduleViewPeriodKey };
    const { updateQueryData } = selfschedulingApi.util;
    const show = updateQueryData('selfSchedulingFetchScheduleAssignments', period, (month) => {
      const others = month.assignments.filter((one) => !isChanged(one));
      const isTaken = action === SelfSchedulingAssignmentActionType.Claim;
      month.assignments = isTaken ? [...others, changed] : others;
      month.tasks[task.taskKey] ??= task;
    });
    dispatch(show);
  };
};

const nameOf = ({ taskKey, date, startTime, endTime }: OwnAssignment) =>
  [taskKey, date.slice(0, 10), toTimeOfDay(startTime), toTimeOfDay(endTime)].join();
