import { comingDetails, comingPage } from 'app/session/navigation/screens';

export const timeClockScreens = { TimeClockHome: comingPage('Time', 'clock-o') };

/** Lent under the name of the stack. */
export const timePunchScreens = { ManageTimePunches: comingDetails('Manage Time Punches') };

/** Lent under their own names: what opens from a list of time punches. */
export const editTimePunchScreens = {
  EditTimePunch: comingDetails('Edit Time Punch'),
  SelectTask: comingDetails('Select Task'),
  SelectReasonCode: comingDetails('Reason Code'),
};

/** For Home, which has the time clock's bar. */
export const clockInScreens = {
  HomeChangeStaffTarget: comingDetails('Change Staff Target'),
  ClockInPage: comingDetails('Clock In'),
  ClockOutPage: comingDetails('Clock Out'),
  TransferPage: comingDetails('Transfer'),
  ClockInTimeTasks: comingDetails('Time Task'),
  ClockInLocations: comingDetails('Location'),
  ClockInAssignments: comingDetails('Assignment'),
  ClockOutAttestation: comingDetails('Clock Out'),
  ClockOutSelectOverride: comingDetails('Meal Break Override'),
  ClockOutSelectOverrideList: comingDetails('Meal Break Override'),
  NoteEntryPage: comingDetails('Note'),
};
