import { nameEntry } from 'app/schedule';
import type { SelectedCompany } from 'app/session/companies';
import { type CurrentTimePunch, readPunchTime } from '../state';

/**
 * By its task and when it began: whoever looks at the phone the next morning has begun another one. Which day's shift it
 * belongs to, the service doesn't tell: after midnight it's the one of the day before.
 */
export function namePunch(
  { StartDateTime, Task, ScheduleEntry }: CurrentTimePunch,
  company: SelectedCompany,
): string {
  const start = readPunchTime(StartDateTime, company);
  const time = start.formatAsTimeForCompany(company);
  const day = start.formatAsLongMonthDayAndYearForCompany(company);
  const task = nameEntry({ Task: ScheduleEntry?.Task ?? Task, Date: '' }, company);
  return [task, `from ${time} on ${day}`].filter(Boolean).join(', ');
}
