export enum TaskVisibilityType {
  ShowEverywhere = 0,
  ShowOnAdminOnly = 1,
  Personal = 2,
}
