import {
  type CompanyDateConventions,
  makeDateWithTimeString,
  parseTimeString,
} from 'app/foundation/dates';

interface Times {
  startTime?: string | null;
  endTime?: string | null;
}

/** "7:00a-3:30p", or what is known of it. */
export function formatStartAndEndTime(
  { startTime, endTime }: Times,
  company: CompanyDateConventions,
): string | undefined {
  const write = (time: string) =>
    parseTimeString(time)
      ? makeDateWithTimeString(time).formatAsLowerAbbreviatedMeridiemForCompany(company, true)
      : time;
  const text = `${startTime ? write(startTime) : ''}${endTime ? `-${write(endTime)}` : ''}`;
  return text || undefined;
}
