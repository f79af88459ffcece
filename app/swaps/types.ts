/** Which ways of giving a shift away are offered for one entry; nothing before the answer. */
export interface SwapOptions {
  /** To a colleague of one's choice. */
  ShowChooseStaff?: boolean;
  /** For a shift of a colleague's. */
  ShowTwoWaySwap?: boolean;
  /** To whoever wants it. */
  ShowSendToAvailableShifts?: boolean;
  IsValidationEnabledForSwapSelection?: boolean;
}
