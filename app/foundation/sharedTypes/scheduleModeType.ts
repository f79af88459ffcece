export enum ScheduleModeType {
  List = 0,
  Month = 1,
}
