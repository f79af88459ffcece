import type { Company } from '../hospital/companies.ts';
import type { Shift } from '../hospital/shifts.ts';
import { olderStaffMember, pascalCase } from './records.ts';
import { styleRecord } from './scheduleItems.ts';

/** A shift as older calls answer it. */
export const olderItem = ({ companyKey, timeFormat }: Company, shift: Shift) => ({
  CompanyKey: companyKey,
  ScheduleKey: shift.shiftKey,
  Date: `${shift.date}T00:00:00`,
  StartDateTimeLocal: shift.start,
  EndDateTimeLocal: shift.end,
  TimeDisplayFormat: timeFormat === 'H:mm' ? '24-Hour' : '12-Hour',
  IsCredit: shift.task.isCredit,
  Task: {
    TaskKey: shift.task.taskKey,
    Name: shift.task.name,
    Abbreviation: shift.task.abbreviation,
    ShowStartTime: shift.start !== undefined,
    ShowEndTime: shift.end !== undefined,
    Style: pascalCase(styleRecord(shift.task.style)),
  },
  StaffMember: olderStaffMember(shift.staff),
});
