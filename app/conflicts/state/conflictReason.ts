/** What the service does about a conflict. */
export enum ConflictAction {
  None = 0,
  Allow = 1,
  Warn = 2,
  Block = 3,
  BlockWorkingWarnUnavailable = 4,
}

/** Why an assignment can't be made, or not for certain. */
export interface ConflictReason {
  /** Ready words, in place of those that the type and data give. */
  Message?: string | null;
  /** An `AssignmentConflictType`, or one that is newer than this app. */
  ConflictType: number;
  ConflictAction?: ConflictAction | null;
  MessageData?: ConflictMessageData | null;
}

type Text = string | number | null;

/** Each type has its own part of it. Dates and times are texts to be shown as they come. */
export interface ConflictMessageData {
  StaffMemberKey?: string | null;
  TaskKey?: string | null;
  MissingTaskKey?: string | null;
  ConflictingScheduleEntryKey?: string | null;
  Date?: Text;
  StartTime?: Text;
  EndTime?: Text;
  IsUnavailable?: boolean | null;
  IsCredentialPending?: boolean | null;
  IsConstraintOnExistingAssignment?: boolean | null;
  IsPublished?: boolean | null;
  CredentialName?: Text;
  LocationName?: Text;
  DailySumGroupName?: Text;
  HoursOffAfterShift?: Text;
  HoursOffAfterSeries?: Text;
  NumberOfSeries?: Text;
  StaffTargetName?: Text;
  StaffTargetTarget?: Text;
  StaffTargetDiff?: Text;
  MaxStaffCount?: Text;
  StaffCountOver?: Text;
  CustomErrorMessage?: Text;
  ErrorMessage?: Text;
}
