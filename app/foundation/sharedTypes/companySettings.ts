export enum WeekDisplayType {
  MonSun = 0,
  SunSat = 1,
}

export const WeekDisplayTypeLabels = [
  { value: WeekDisplayType.MonSun, label: 'Monday-Sunday' },
  { value: WeekDisplayType.SunSat, label: 'Sunday-Saturday' },
];

export enum DateFormatType {
  UnitedStates = 0,
  International = 1,
}

/** The service sends 0 and 1 for these. */
export enum TimeDisplayFormatType {
  Hour12 = '12-Hour',
  Hour24 = '24-Hour',
}

/** Minutes between two choices of a time picker. */
export enum TimePickerIntervalType {
  Five = 5,
  Ten = 10,
  Fifteen = 15,
  Thirty = 30,
}

/** `UsersOnly`: required of those who may add and edit only their own punches. */
export enum TimePunchNoteRequirementType {
  None = 0,
  UsersOnly = 1,
  All = 2,
}

export enum TimeClockTabAccessType {
  None = 0,
  Admin = 1,
  ViewOnlyAll = 2,
  ViewOnlyIndividual = 3,
  AddEditIndividual = 4,
  AddEditIndividualAdmin = 5,
}

/** Which of two equal local times is meant in the hour that a clock change repeats. */
export enum DstSelectionType {
  Unset = 0,
  Before = 1,
  After = 2,
}
