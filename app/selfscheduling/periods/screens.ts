import { comingDetails, noBarYet } from 'app/session/navigation/screens';

export const periodListTabs = {
  OpenSelfSchedulingPeriods: comingDetails('Self Scheduling'),
  UpcomingSelfSchedulingPeriods: comingDetails('Self Scheduling'),
};
export const periodListBar = noBarYet;

export const SelfSchedulingCalendarTargets = comingDetails('Self Scheduling');
export const periodBar = noBarYet;

export const periodScreens = {
  SelfSchedulingInfoPage: comingDetails('Self Scheduling'),
  SelectAssignmentPage: comingDetails('Select Assignment'),
};
