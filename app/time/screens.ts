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

/** For Home, which has the time clock's bar. */
export const homeClockScreens = {
  HomeChangeStaffTarget,
  ...clockInScreens,
  ...clockOutScreens,
  NoteEntryPage: lazy(() => import('./pages/NoteEntryPage'), 'NoteEntryPage'),
  TransferPage: lazy(() => import('./transfer/TransferPage'), 'TransferPage'),
};
