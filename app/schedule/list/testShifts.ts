import { TimeDisplayFormatType } from 'app/foundation/sharedTypes';
import type { ScheduleListItem, StaffMember, Task } from '../data/listItem';

export const dayTask: Task = {
  TaskKey: 'day',
  Name: 'Day shift',
  Abbreviation: 'DAY',
  ShowStartTime: true,
  ShowEndTime: true,
};

export const ann: StaffMember = {
  StaffMemberKey: 'ann',
  FirstName: 'Ann',
  LastName: 'Chen',
  Abbreviation: 'AC',
};

export function makeShift(day: string, changes: Partial<ScheduleListItem> = {}): ScheduleListItem {
  return {
    CompanyKey: 'north',
    ScheduleKey: day,
    Date: `${day}T00:00:00`,
    StartDateTimeLocal: `${day}T07:00:00`,
    EndDateTimeLocal: `${day}T15:30:00`,
    Task: dayTask,
    StaffMember: ann,
    IsCredit: true,
    TimeDisplayFormat: TimeDisplayFormatType.Hour12,
    ...changes,
  };
}
