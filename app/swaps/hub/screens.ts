import { comingDetails } from 'app/session/navigation/screens';

/** Wherever a list stands that can be filtered: elsewhere the Swaps tab would take over. */
export const filterScreens = {
  SwapFilter: comingDetails('Filter'),
  FilterTask: comingDetails('Filter Tasks'),
  FilterStaff: comingDetails('Filter Staff'),
  FilterScheduleView: comingDetails('Filter Schedules'),
  FilterAvailableShiftType: comingDetails('Filter Types'),
};
