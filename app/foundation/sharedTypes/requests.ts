export enum RequestType {
  Swap = 0,
  Add = 1,
  Delete = 2,
  Waitlist = 3,
}

export enum RequestStatusType {
  PendingStaffApproval = 0,
  PendingAdminApproval = 1,
  Approved = 2,
  DeniedByStaff = -1,
  DeniedByAdmin = -2,
  Canceled = -3,
  PendingRejected = -4,
  Returned = -5,
}

export enum RequestBundleEvent {
  Submitted = 0,
  Imported = 1,
  RejectedByAdmin = 2,
  Canceled = 3,
  ApprovedByAdmin = 4,
  ApprovedFromDeletedScheduleEntry = 5,
  PendingRejected = 6,
  PendingRejectionUndone = 7,
  ReturnedToSubmitter = 8,
  FormFieldUpdated = 9,
  Resubmitted = 10,
  AdvanceRequestInWorkflow = 11,
  ReassignRequestInWorkflow = 12,
}

export enum RequestNoteRequired {
  None = 0,
  Required = 1,
  Optional = 2,
}

/** Whether a day can be asked for. */
export enum RequestAvailabilityTypes {
  Valid = 0,
  Waitlist = 1,
  Conflict = 2,
  Invalid = 3,
}

/** How the days of a request are chosen. */
export enum RequestConfigurationTaskDateSelectionType {
  Both = 0,
  RangeOfDates = 1,
  SpecificDatesAndGuidedRequesting = 2,
}
