/** The kind of a record in a schedule list, carried in its `ScheduleEntryType`. */
export enum EntryType {
  ScheduleEntry = 'ScheduleEntry',
  DailyCase = 'DailyCase',
  Capacity = 'Capacity',
  Swap = 'Swap',
  Request = 'Request',
  UnassignedTask = 'UnassignedTask',
  SwapMarketItem = 'SwapMarketItem',
}
