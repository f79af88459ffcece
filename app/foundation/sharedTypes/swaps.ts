export enum SwapDisplayStatusType {
  Approved = 0,
  AdminRejected = 1,
  StaffRejected = 2,
  PendingMyApprovalAsStaff = 3,
  PendingMyApprovalAsAdmin = 4,
  PendingNewStaffApproval = 5,
  PendingOldStaffApproval = 6,
  PendingBothStaffApproval = 7,
  PendingAdminApproval = 8,
  Invalid = 9,
}

/** Who keeps the credit of a swapped shift. */
export enum SwapType {
  CreditStaysOnOriginalStaffStrikeScheduleEntry = 0,
  CreditGoesToNewStaffStrikesOldShift = 1,
}

export enum SwapMarketItemStatusType {
  Open = 0,
  ClosedForRequesting = 1,
  Removed = 2,
  Completed = 3,
}

export enum SwapMarketItemRequestStatusType {
  PendingSelection = 0,
  PendingStaffApproval = 1,
  PendingAdminApproval = 2,
  ApprovedByStaff = 3,
  ApprovedByAdmin = 4,
  RejectedByStaff = 5,
  RejectedByAdmin = 6,
}

/** How whoever takes a shift of the swap market is chosen. */
export enum SwapMarketType {
  None = 0,
  FirstComeFirstServe = 1,
  StaffSelectMultiStaffQueue = 2,
  AdminSelectMultiStaffQueue = 3,
}

/** Whether a posting gives a shift away or asks for another in return. */
export enum SwapMarketSwapType {
  OneWay = 0,
  TwoWay = 1,
}
