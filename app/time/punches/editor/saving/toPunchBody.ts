import type { EditTimePunchEvent, SelectedKeys } from 'app/time/state';

/** All that the service is told of a punch. What isn't set stays out, and the service leaves it as it is. */
export const toPunchBody = (
  CompanyKey: string,
  punch: EditTimePunchEvent,
  /** In this editing of this punch. */
  { selectedMealBreakOverrideKey, selectedLocationKey }: SelectedKeys = {},
) => ({
  CompanyKey,
  ScheduleEntryKey: punch.scheduleEntryKey,
  StaffMemberKey: punch.staffMemberKey,
  TimePunchEventKey: punch.timePunchEventKey ?? undefined,
  TimePunchEventRequestKey: punch.timePunchEventRequestKey ?? undefined,
  ScheduleTaskKey: punch.scheduleTask?.TaskKey,
  TimeClockTaskKey: punch.timeClockTask?.TaskKey,
  EffectiveStartDateTimeLocal: punch.effectiveStartDateTimeLocal ?? undefined,
  // Always sent: nothing would leave an end that was there.
  EffectiveEndDateTimeLocal: punch.effectiveEndDateTimeLocal || null,
  ReasonCodeKey: punch.timeClockReasonCodeKey ?? undefined,
  Note: punch.note ?? undefined,
  IsStruck: punch.isStruck,
  DstOptions: punch.dstOptions,
  TimePunchAttestationMessageKey: punch.timePunchAttestationMessageKey ?? undefined,
  ClockInNote: punch.clockInNote ?? undefined,
  ClockOutNote: punch.clockOutNote ?? undefined,
  MealBreakOverrideKey: selectedMealBreakOverrideKey,
  LocationKey: selectedLocationKey,
});

export type PunchBody = ReturnType<typeof toPunchBody>;
