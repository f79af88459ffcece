import { ClockInLocations, clockInScreens, SelectReasonCode, SelectTask } from './clockIn/screens';
import { ClockOutSelectOverrideList, clockOutScreens, TimeClockHome } from './clockOut/screens';
import { EditTimePunch, ManageTimePunches } from './punches/screens';
import { HomeChangeStaffTarget } from './targets/screens';

export const timeClockScreens = { TimeClockHome };

/** Lent under the name of the stack. */
export const timePunchScreens = { ManageTimePunches };

/** Lent under their own names: what opens from a list of time punches. */
export const editTimePunchScreens = {
  EditTimePunch,
  SelectTask,
  SelectReasonCode,
  ClockInLocations,
  ClockOutSelectOverrideList,
};

/** For Home, which has the time clock's bar. */
export const homeClockScreens = { HomeChangeStaffTarget, ...clockInScreens, ...clockOutScreens };
