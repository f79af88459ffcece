import { comingDetails } from 'app/session/navigation/screens';

export const clockInScreens = {
  ClockInPage: comingDetails('Time Clock'),
  ClockInTimeTasks: comingDetails('Time Task'),
  ClockInAssignments: comingDetails('Assignment'),
  NoteEntryPage: comingDetails('Time Clock'),
};

/** Also chosen for a punch that is put right, and so in every stack with one. */
export const ClockInLocations = comingDetails('Location');

/** Likewise. */
export const SelectTask = comingDetails('Select Task');
export const SelectReasonCode = comingDetails('Reason Code');
