import { nameEntry } from 'app/schedule';
import type { SelectedCompany } from 'app/session/companies';
import { type CurrentTimePunch, readPunchTime } from '../state';

/** By its shift, and the day on which it began: whoever looks at the phone the next morning has begun another one. */
export const namePunch = (
  { StartDateTime, Task, ScheduleEntry }: CurrentTimePunch,
  company: SelectedCompany,
): string =>
  nameEntry(
    {
      Task: ScheduleEntry?.Task ?? Task,
      Date: readPunchTime(StartDateTime, company).formatAsYearMonthDay(),
    },
    company,
  );
