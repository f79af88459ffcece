import type { Shift } from '../hospital/shifts.ts';
import type { StaffMember } from '../hospital/staff.ts';
import type { Task } from '../hospital/tasks.ts';
import { styleRecord } from '../schedule/scheduleItems.ts';
import { olderTask } from './clockRecords.ts';
import { type ClockViewer, minutesFrom } from './clockViewer.ts';
import type { Punch, PunchFacts, PunchRequest } from './punchBook.ts';

type Kept = PunchFacts &
  Partial<Pick<Punch, 'clockedStart' | 'clockedEnd'>> & {
    punchKey?: number;
    requestKey?: number;
    created: string;
  };

/** All punches of one assignment, with what is to be put right about them. */
export function managedPunches(viewer: ClockViewer, shift: Shift, staff: StaffMember) {
  const { book, now, toMoment, company } = viewer;
  const isOfShift = (one: Punch | PunchRequest) => one.shift === shift && one.staff === staff;
  const kept: Kept[] = [...book.punches.filter(isOfShift), ...book.requests.filter(isOfShift)];
  const end = shift.end && toMoment(shift.end);
  const isMissing = kept.length === 0 && end !== undefined && end < now;

  const itemOf = (one: Kept) => {
    const minutes = one.start && one.end ? Math.round(minutesFrom(one.start, one.end)) : undefined;
    return {
      companyKey: company.companyKey,
      timePunchEventKey: one.punchKey,
      timePunchEventRequestKey: one.requestKey,
      staffMemberKey: staff.staffKey,
      scheduleKey: shift.shiftKey,
      createdDateTimeLocal: viewer.toWall(one.created),
      effectiveStartDateTimeLocal: viewer.toWall(one.start),
      effectiveEndDateTimeLocal: viewer.toWall(one.end),
      actualStartDateTimeLocal: viewer.toWall(one.clockedStart),
      actualEndDateTimeLocal: viewer.toWall(one.clockedEnd),
      taskKey: one.task?.taskKey,
      durationHours: minutes && Math.floor(minutes / 60),
      durationMinutes: minutes && minutes % 60,
      timeClockReasonCodeKey: one.reasonCodeKey,
      note: one.note ?? '',
      isStruck: one.isStruck,
      isTimeClockActualTimeDisplayEnabled: true,
      isViewOnly: false,
      timePunchAttestationMessageKey: one.attestationMessageKey,
    };
  };
  const missing = {
    isStruck: false,
    created: now,
    start: shift.start && toMoment(shift.start),
    end,
  };
  return {
    items: (isMissing ? [missing] : kept).map(itemOf),
    tasks: Object.fromEntries(book.rules.timeTasks.map((task) => [task.taskKey, newerTask(task)])),
    timeClockReasonCodes: Object.fromEntries(
      book.rules.reasonCodes.map(({ key, code }) => [key, { code }]),
    ),
  };
}

const newerTask = ({ taskKey, name, abbreviation, style }: Task) => ({
  taskKey,
  name,
  abbreviation,
  isPrintStart: true,
  isPrintEnd: true,
  style: styleRecord(style),
});

/** What the editor begins with; nothing is known of a punch that is to be added but its assignment. */
export function editedPunch(
  { book: { rules }, toWall }: ClockViewer,
  shift: Shift,
  found: (PunchFacts & { punchKey?: number; requestKey?: number }) | undefined,
) {
  const nameOf = <Item extends { key: number }>(items: Item[], key?: number) =>
    items.find((item) => item.key === key);
  const override = nameOf(rules.mealBreakOverrides, found?.mealBreakOverrideKey);
  return {
    TimePunchEventKey: found?.punchKey,
    TimePunchEventRequestKey: found?.requestKey,
    ScheduleEntryKey: shift.shiftKey,
    StaffMemberKey: shift.staff.staffKey,
    ScheduleTask: olderTask(shift.task),
    TimeClockTask: found?.task && olderTask(found.task),
    EffectiveStartDateTimeLocal: toWall(found?.start),
    EffectiveEndDateTimeLocal: toWall(found?.end),
    ReasonCode: nameOf(rules.reasonCodes, found?.reasonCodeKey)?.code,
    TimeClockReasonCodeKey: found?.reasonCodeKey,
    Note: found?.note,
    ClockInNote: found?.clockInNote,
    ClockOutNote: found?.clockOutNote,
    IsStruck: found?.isStruck ?? false,
    Location: found?.place && { Name: found.place.locationName },
    MealBreakOverride: override && { Name: override.label },
    TimePunchAttestationMessageKey: found?.attestationMessageKey,
    IsTimePunchAttestationEnabled: rules.isAttested,
  };
}
