import { dayNamed } from '../calls/dayNamed.ts';
import { type Endpoints, inCompany } from '../calls/endpoint.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { Task } from '../hospital/tasks.ts';
import { timesOn } from '../schedule/planShift.ts';
import { taskRecord } from '../schedule/scheduleItems.ts';
import { isOpenAt, type Period } from '../selfScheduling/periodBook.ts';
import { daysOf, hasRoom, ownShifts, type PlaceRow, placesOn } from '../selfScheduling/places.ts';
import { type SelfScheduler, selfScheduler } from '../selfScheduling/scheduler.ts';
import { targetsFor } from '../selfScheduling/targets.ts';

/** Nothing comes in a body here: changes, too, say it all in their address. */
export const selfScheduling: Endpoints = {
  'GET selfscheduling/scheduleperiods': inCompany((question) => {
    const { book, now } = selfScheduler(question);
    return { items: book.periods.map((period) => periodRecord(period, now)) };
  }),
  'GET selfscheduling/scheduleperiod': inCompany((question) => {
    const { periodNamed, now } = selfScheduler(question);
    return { item: periodRecord(periodNamed(question.query('ScheduleViewPeriodKey')), now) };
  }),
  'GET selfscheduling/fetchNotificationDetails': inCompany((question) => {
    const { periodNamed, now } = selfScheduler(question);
    return periodRecord(periodNamed(question.query('SchedulePeriodKey')), now);
  }),

  'GET selfscheduling/availability': inCompany((question) => {
    const { rota, today, periodNamed } = selfScheduler(question);
    const period = periodNamed(question.query('SchedulePeriodKey'));
    const taskKey = question.optionalQuery('TaskKey');
    const isMeant = ({ task }: PlaceRow) => !taskKey || task.taskKey === taskKey;
    return {
      items: Object.fromEntries(
        daysOf(period).map((date) => [
          `${date}T00:00:00`,
          placesOn(rota, today, period, date).filter(isMeant).some(hasRoom),
        ]),
      ),
    };
  }),
  'GET selfscheduling/scheduleassignments': inCompany((question) => {
    const { rota, ownStaff, periodNamed, isPending } = selfScheduler(question);
    const period = periodNamed(question.query('ScheduleViewPeriodKey'));
    const shifts = ownShifts(rota, period, ownStaff);
    return {
      tasks: tasksOf(shifts),
      assignments: shifts.map((shift) => ({
        taskKey: shift.task.taskKey,
        date: `${shift.date}T00:00:00`,
        startTime: shift.start?.slice(11),
        endTime: shift.end?.slice(11),
        status: 0,
        isPending: isPending(shift),
      })),
    };
  }),
  'GET selfscheduling/plannedassignments': inCompany((question) => {
    const scheduler = selfScheduler(question);
    const { rota, today, ownStaff, periodNamed, isPending, book } = scheduler;
    const period = periodNamed(question.query('SchedulePeriodKey'));
    const date = dayNamed(question.query('Date'));
    const rows = placesOn(rota, today, period, date);
    // What somebody else has planned for the person can't be given back here.
    const elsewhere = rota
      .shiftsOn(date)
      .filter(({ staff, task }) => staff === ownStaff && task.unit !== period.unit);
    return {
      items: elsewhere.map((shift) => ({
        taskKey: shift.task.taskKey,
        startDateTime: shift.start,
        endDateTime: shift.end,
        numerator: 1,
        isDisabledFromDailySumValidation: false,
        isPending: isPending(shift),
      })),
      assignmentOptions: rows.map((row) => optionRecord(scheduler, row, date)),
      tasks: tasksOf([...elsewhere, ...rows]),
      isHideStaffCount: book.rules.isHideStaffCount,
    };
  }),
  'GET selfscheduling/quickselectoptions': inCompany((question) => {
    const { rota, periodNamed } = selfScheduler(question);
    const { unit } = periodNamed(question.query('SchedulePeriodKey'));
    const tasks = rota.tasks.filter((task) => task.unit === unit);
    return {
      items: tasks.map(({ taskKey, start, end }, index) => ({
        quickSelectOptionKey: keyOf('quickSelectOption', index + 1),
        taskKey,
        startTime: start && `${start}:00`,
        endTime: end && `${end}:00`,
      })),
      tasks: tasksOf(tasks.map((task) => ({ task }))),
    };
  }),
  'GET selfscheduling/staffTargets': inCompany((question) => {
    const scheduler = selfScheduler(question);
    const period = scheduler.periodNamed(question.query('SchedulePeriodKey'));
    return { items: targetsFor(scheduler, period) };
  }),

  'POST selfscheduling/claim': inCompany((question) => selfScheduler(question).claim() ?? {}),
  'POST selfscheduling/cancel': inCompany((question) => selfScheduler(question).cancel() ?? {}),
};

const periodRecord = (period: Period, now: string) => ({
  key: period.periodKey,
  scheduleViewKey: period.scheduleViewKey,
  scheduleViewAbbreviation: period.unit,
  startDate: `${period.start}T00:00:00`,
  endDate: `${period.end}T00:00:00`,
  releaseDateTime: period.opens,
  lockDateTime: period.closes,
  isOpen: isOpenAt(period, now),
});

function optionRecord({ ownStaff, isPending }: SelfScheduler, row: PlaceRow, date: string) {
  const { task, place, holders, taken, isBarred } = row;
  const own: Shift | undefined = holders.find(({ staff }) => staff === ownStaff);
  const { start, end } = timesOn(date, task.start, task.end);
  return {
    taskKey: task.taskKey,
    startDateTime: start,
    endDateTime: end,
    numerator: taken,
    denominator: place.needed,
    isDisabledFromDailySumValidation: isBarred,
    scheduleEntryKey: own?.shiftKey,
    isPending: own && isPending(own),
  };
}

const tasksOf = (rows: { task: Task }[]) =>
  Object.fromEntries(rows.map(({ task }) => [task.taskKey, taskRecord(task)]));
