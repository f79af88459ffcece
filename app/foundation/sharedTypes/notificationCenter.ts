/** The numbers leave gaps between groups: requests, swaps, swap market, and so on. */
export enum NotificationCenterItemType {
  RequestApproved = 0,
  RequestDenied = 1,
  RequestPendingApproval = 2,
  RequestReturned = 3,

  SwapApproved = 10,
  SwapDenied = 11,
  SwapPendingApproval = 12,

  SwapMarketApproved = 20,
  SwapMarketDenied = 21,
  SwapMarketPendingApproval = 22,
  SwapMarketAdded = 23,
  SwapMarketRemoved = 24,

  AssignmentsAndChanges = 40,

  SchedulerNotifications = 50,
  ScheduleChange = 51,

  RequestCanceled = 60,
  RequestSubmissionRanges = 61,

  StaffSignOffWindowOpen = 70,
  StaffSignOffWindowClose = 71,
  SupervisorSignOffWindowOpen = 72,
  SupervisorSignOffWindowClose = 73,

  SelfSchedulingOpened = 80,
  SelfSchedulingClosed = 81,

  AutoClockOut = 90,
}
