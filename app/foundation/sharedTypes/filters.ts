export enum FilterType {
  Staff = 0,
  StaffTag = 1,
  Task = 2,
  TaskTag = 3,
  ScheduleView = 4,
  AvailableShiftType = 5,
}

/** The two kinds of keys that a schedule view's filter holds. */
export enum ResourceType {
  Staff = 0,
  Task = 1,
}
