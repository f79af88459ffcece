import { lazy } from 'app/session/navigation/screens';
import { ClockOutSelectOverrideList, clockOutScreens } from './clockOut/screens';
import { ClockInLocations, clockInScreens } from './newPunch/screens';
import { EditTimePunch, ManageTimePunches, SelectReasonCode, SelectTask } from './punches/screens';
import { HomeChangeStaffTarget } from './targets/screens';

export const timeClockScreens = {
  TimeClockHome: lazy(() => import('./TimeClockWebPage'), 'TimeClockWebPage'),
};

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

/** Wherever one's own schedule is, which has the bar of the targets below it. */
export const staffTargetScreens = { HomeChangeStaffTarget };

/** For Home, which has the time clock's bar. */
export const homeClockScreens = {
  ...clockInScreens,
  ...clockOutScreens,
  NoteEntryPage: lazy(() => import('./pages/NoteEntryPage'), 'NoteEntryPage'),
  TransferPage: lazy(() => import('./transfer/TransferPage'), 'TransferPage'),
};
